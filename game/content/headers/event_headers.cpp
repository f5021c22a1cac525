/*
 * Finds the header picture of a level, hands it to whoever shows it, and fetches the pictures that
 * are missing. HeaderBundle::Of turns a level into a header name and a mode with the help of the
 * configs. LoadEventHeader answers with a shipped sprite at once, or lets the downloader open the
 * stored bundle. StartDownloadBundles lists what is neither shipped nor stored and fetches it one
 * by one. Only SinglePlayer and Multiplayer have configs, so levels of the special modes are
 * translated to one of these first.
 */
#include "game/content/headers/event_headers.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/content/local_bundles.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/state/game_datas.h"

using namespace engine;

namespace EventHeaders {

COMPONENT(EventHeadersDownloader, (), ())

EventHeadersConfig* EventHeadersConfig::Of(GameMode mode) {
  if (mode == GameMode::SinglePlayer)
    return Resources::Get<EventHeadersConfig>("EventHeaderConfigs/EventHeadersConfig_SP");
  if (mode == GameMode::Multiplayer)
    return Resources::Get<EventHeadersConfig>("EventHeaderConfigs/EventHeadersConfig_MP");
  // Callers must expect null here; MissingHeaders even uses it to recognise a mode whose levels
  // need translating.
  return nullptr;
}

const EventHeaderInfo* EventHeadersConfig::GetEventHeaderInfo(const std::string& name) const {
  auto found = std::ranges::find(eventHeaderInfos, name, &EventHeaderInfo::name);
  // The pointer leads into the config's own list, so it must not be kept longer than the config.
  return found == eventHeaderInfos.end() ? nullptr : &*found;
}

HeaderBundle HeaderBundle::Of(int level, GameMode mode) {
  if (mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge) {
    const LevelSource* source = LevelSource::Of(mode);
    if (!source) return {};
    // Both calls on the source need the level as the special mode counts it, so level is
    // overwritten last.
    mode = source->IsMultiplayerGame(level) ? GameMode::Multiplayer : GameMode::SinglePlayer;
    level = source->GetActualLevelNumber(level);
  }
  return {EventHeadersHandler::GetBundlename(level, mode), mode};
}

std::string EventHeadersHandler::GetBundlename(int level, GameMode mode) {
  const EventHeadersConfig* config = EventHeadersConfig::Of(mode);
  if (!config) return {};
  // Versus levels are listed by their number.
  int listed = mode == GameMode::Multiplayer ? level + 1 : level;
  // Level 6 of Multiplayer looks for the entry with 7, level 6 of SinglePlayer for the one with 6.
  // The first match counts, and without one the name is empty.
  auto found = std::ranges::find(config->eventHeaderInfos, listed, &EventHeaderInfo::level);
  return found == config->eventHeaderInfos.end() ? std::string() : found->name;
}

HeaderBundle HeaderBundle::OfSelectedLevel() {
  switch (CurrentLevel::mode) {
    case GameMode::SpecialEvents: return Of(GameDatas::SpecialEventID, CurrentLevel::mode);
    case GameMode::SpecialChallenge: return Of(GameDatas::SpecialChallengeID, CurrentLevel::mode);
    default: return Of(CurrentLevel::id, CurrentLevel::mode);
  }
}

bool HeaderBundle::IsAvailable() const {
  const EventHeadersConfig* config = EventHeadersConfig::Of(mode);
  const EventHeaderInfo* info = config ? config->GetEventHeaderInfo(name) : nullptr;
  // A name that the config does not list is not available, even if a file of that name is in
  // storage.
  return info &&
         (!info->localEventHeaderSprite.empty() || Files::Exists(LocalBundles::PathInStorage(File())));
}

std::string HeaderBundle::ShippedPicture() const {
  // IsAvailable has to come first: it makes sure that config and entry exist before both are used
  // unchecked. A header that is only in storage gives an empty path.
  return IsAvailable() ? EventHeadersConfig::Of(mode)->GetEventHeaderInfo(name)->localEventHeaderSprite : "";
}

EventHeadersDownloader& EventHeadersDownloader::Instance() {
  if (!instance_) {
    Object* object = Object::Make("EventHeadersDownloader");
    object->SurviveSceneLoads();
    instance_ = object->Add<EventHeadersDownloader>();
  }
  return *instance_;
}

// --- Showing ---

void EventHeadersHandler::LoadEventHeader(const std::string& name, GameMode mode, OnHeader callback) {
  HeaderBundle header{name, mode};
  // Here and for a shipped picture the callback runs before LoadEventHeader returns; only a stored
  // bundle answers later.
  if (!header.IsAvailable()) return callback(name, nullptr);
  const std::string shipped = header.ShippedPicture();
  if (!shipped.empty()) return callback(name, Resources::Get<Sprite>(shipped));
  auto& downloader = EventHeadersDownloader::Instance();
  downloader.StartRoutine(downloader.LoadBundle(header, std::move(callback)));
}

Routine EventHeadersDownloader::LoadBundle(HeaderBundle header, EventHeadersHandler::OnHeader callback) {
  std::string path = LocalBundles::PathInStorage(header.File());
  auto& known = loaded_[header.name];
  // Requests for the same header share one load, so its bundle is not opened twice.
  if (!known) known = Bundle::Load(path);
  // A copy is held over the wait, because another request may erase the entry meanwhile and leave
  // the reference known dangling.
  auto load = known;
  co_await load;
  if (!load->result) {
    // What does not open is fetched anew.
    Files::Delete(path);
    // With the file and the entry gone, the header counts as missing for the next
    // StartDownloadBundles, and a later request does not meet the failed load again.
    loaded_.erase(header.name);
  }
  callback(header.name, load->result ? load->result->GetSprite(header.name).Get() : nullptr);
}

// --- Downloading ---

std::vector<HeaderBundle> EventHeadersDownloader::MissingHeaders(GameMode firstMode) {
  // The order of this list is the order of download. The first mention of a name keeps its place,
  // and empty, available or repeated names are left out.
  std::vector<HeaderBundle> missing;
  auto add = [&](const HeaderBundle& header) {
    if (!header.name.empty() && !header.IsAvailable() &&
        std::ranges::find(missing, header.name, &HeaderBundle::name) == missing.end())
      missing.push_back(header);
  };
  // A special mode has no config of its own, so its levels are translated one by one, in order,
  // and their headers come before all others.
  if (const LevelSource* source = LevelSource::Of(firstMode); source && !EventHeadersConfig::Of(firstMode))
    for (int level = 0, end = static_cast<int>(source->GetLevelOrder().size()); level < end; ++level)
      add(HeaderBundle::Of(level, firstMode));
  // If firstMode is SinglePlayer, its config is gone through twice, and add drops the repeats.
  for (GameMode mode : {firstMode, GameMode::SinglePlayer, GameMode::Multiplayer})
    if (const EventHeadersConfig* config = EventHeadersConfig::Of(mode))
      for (const EventHeaderInfo& info : config->eventHeaderInfos) add({info.name, mode});
  return missing;
}

void EventHeadersDownloader::StartDownloadBundles(GameMode mode) {
  // The former run ends even if nothing is missing now, so two runs never fetch side by side.
  run_.Stop();
  auto missing = MissingHeaders(mode);
  if (!missing.empty()) run_ = StartRoutine(Download(std::move(missing)));
}

// A server that lacks a header may have the others, but one that lacks several is not asked for all.
Routine EventHeadersDownloader::Download(std::vector<HeaderBundle> headers) {
  constexpr int kMayLack = 3;
  int lacking = 0;
  BundleDownload download;
  for (const HeaderBundle& header : headers) {
    // The list was made at the start, and a header may have become available since.
    if (header.IsAvailable()) continue;
    co_await download.FetchPatiently(header.File());
    if (download.result == BundleDownload::Result::Saved) continue;
    // Stalled or Full ends the run at once. Failed, which means that the patient attempts were
    // used up, is forgiven three times in a run; the fourth ends it, and successes in between do
    // not reset the count.
    if (download.result != BundleDownload::Result::Failed || ++lacking > kMayLack) co_return;
  }
}

}  // namespace EventHeaders
