#pragma once
// Reports of hangs to a diagnostics service outside of the game. No such service is part of this build: an
// agent for one derives from TracerAgent and overrides what the service takes.
#include <exception>
#include <map>
#include <memory>
#include <string>

#include "engine/core/describe.h"

namespace ANRDiagnostics {

DEFINE_ENUM(AgentType, NONE, BUGSNAG, BACKTRACE)

struct TracerConfig {
  std::string appKey;  // of the service; never logged
  AgentType agentType = AgentType::NONE;
};
DESCRIBE(TracerConfig, appKey, agentType)

// Reports nothing by itself.
class TracerAgent {
 public:
  virtual ~TracerAgent() = default;
  virtual AgentType Type() const { return AgentType::NONE; }
  virtual bool IsInitialised() const { return false; }
  virtual void Initialize(const TracerConfig& config, bool isSandbox);

  // A step that later reports show on the way to them.
  virtual void LogBreadCrumb(const std::string& /*message*/) {}
  virtual void LogCustomData(const std::string& /*name*/,
                             const std::map<std::string, std::string>& /*data*/) {}
  virtual void LogException(const std::exception&) {}
  virtual void SetUser(const std::string& /*userId*/, const std::string& /*email*/,
                       const std::string& /*userName*/) {}

 protected:
  TracerConfig config;
  bool isSandbox = false;
};

class BackTraceTracerAgent : public TracerAgent {};

}  // namespace ANRDiagnostics

// The resource "ANRTracerConfig".
struct ANRTracerConfig {
  static constexpr const char* ResourcePath = "ANRTracerConfig";
  std::shared_ptr<ANRDiagnostics::TracerConfig> currentConfig;
};
DESCRIBE(ANRTracerConfig, currentConfig)

struct ANRTracer {
  // Starts the agent that the configuration names. One without an agent of its own keeps the present one.
  static void Initialize(bool isSandbox);
  // Null until one is started.
  static inline std::unique_ptr<ANRDiagnostics::TracerAgent> tracerAgent;
};
