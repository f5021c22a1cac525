/*
 * Picks a reporting agent by the configured type and hands it its settings. Failures are logged
 * and leave the present agent as it was, so tracerAgent may still be null afterwards and has to be
 * tested before use.
 */
#include "game/foundation/diagnostics/anr_tracer.h"

#include "engine/core/log.h"
#include "engine/resources/resources.h"

using namespace ANRDiagnostics;

void TracerAgent::Initialize(const TracerConfig& newConfig, bool sandbox) {
  // Keeps a copy, so the agent does not depend on the life of the loaded resource.
  config = newConfig;
  isSandbox = sandbox;
  engine::LogInfo("{} Initialising", engine::NameOf(Type()));
}

void ANRTracer::Initialize(bool isSandbox) {
  const auto* config = engine::Resources::Get<ANRTracerConfig>(ANRTracerConfig::ResourcePath);
  if (!config) return engine::LogError("[ANR TRACER]: AnrTracerConfig not configured");
  if (!config->currentConfig)
    return engine::LogError("[ANR TRACER]: AnrTracerConfig not configured with tracer config");
  if (config->currentConfig->agentType == AgentType::BACKTRACE)
    tracerAgent = std::make_unique<BackTraceTracerAgent>();
  // Runs for an agent from an earlier call too: a type other than BACKTRACE creates none, but the
  // present agent still receives the new settings.
  if (tracerAgent) tracerAgent->Initialize(*config->currentConfig, isSandbox);
}
