/*
 * Connect deletes the journal and ReportImpression appends to it, so whatever is reported before
 * Connect is lost.
 */
#include "platform/attribution/local_attribution.h"

#include "engine/files/files.h"
#include "engine/files/places.h"

namespace platform {

namespace {
std::shared_ptr<AttributionService>& Current() {
  static std::shared_ptr<AttributionService> service = std::make_shared<LocalAttribution>();
  return service;
}
}  // namespace

AttributionService& Attribution() { return *Current(); }
void SetAttribution(std::shared_ptr<AttributionService> service) { Current() = std::move(service); }

std::string LocalAttribution::Path() { return engine::Places::Persistent() + "/attribution.jsonl"; }
void LocalAttribution::Connect(const std::string&, AppStore) { engine::Files::Delete(Path()); }
void LocalAttribution::ReportImpression(const std::string& json) {
  // The newline is added here, so the JSON must hold no line break itself to stay one line.
  engine::Files::Append(Path(), json + "\n");
}

}  // namespace platform
