/*
 * Supplies a back end that works on local settings alone, and lets another be set in its place.
 * Its routines answer through the caller's reference, so that string must outlive them.
 */
#include "platform/back_end/back_end.h"

#include <fmt/format.h>

#include <random>

#include "engine/settings/settings.h"

using engine::Routine;
using engine::Settings;

namespace platform {

namespace {

// Needs nothing but this machine. The setting "back_end_fault" makes it fail, to try that out.
class LocalBackEnd : public BackEndService {
 public:
  Routine Start(std::string& fault) override {
    fault = Settings::GetText("back_end_fault");
    co_return;
  }
  Routine GetInstallationId(std::string& id) override {
    id = Settings::GetText("installation_id");
    if (!id.empty()) co_return;
    std::random_device chance;
    // Three numbers of 32 bits, each padded to eight hex digits, give 24 characters: 42 becomes
    // 0000002a.
    id = fmt::format("{:08x}{:08x}{:08x}", chance(), chance(), chance());
    Settings::SetText("installation_id", id);
    // Saved at once, so that the next start finds the same id.
    Settings::Save();
  }
};

std::shared_ptr<BackEndService>& Service() {
  static std::shared_ptr<BackEndService> service = std::make_shared<LocalBackEnd>();
  return service;
}

}  // namespace

BackEndService& BackEnd() { return *Service(); }
void SetBackEnd(std::shared_ptr<BackEndService> service) { Service() = std::move(service); }

}  // namespace platform
