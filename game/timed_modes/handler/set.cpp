// From the remote configuration to a set.
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/object/object.h"
#include "engine/resources/resources.h"
#include "game/content/content_server.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/timed_modes/content/stored_bundle.h"
#include "game/timed_modes/handler/levels_loader.h"
#include "game/timed_modes/mode_handler.h"

using namespace engine;

namespace TimedModes {

COMPONENT_BASE(ModeHandler, Component, ())

namespace {

// "https://content.example.org", without a path.
std::string ContentHost() {
  // The search for the slash begins behind the two of the scheme, so it finds the one that starts
  // the path. An address without a path is kept whole, since a failed find makes substr take
  // everything.
  const std::string& address = ContentServer::AssetBundleBaseUrl();
  return address.substr(0, address.find('/', address.find("//") + 2));
}

}  // namespace

ModeHandler::ModeHandler(const ModeNames& names)
    : names(names), configSet(names.setIdKey, names.configFile) {}
ModeHandler::~ModeHandler() = default;

void ModeHandler::OnCreate() {
  loader_ = GetInChildren<LevelsLoader>();
  // From here on the mode's levels are answered by this handler.
  LevelSource::Set(names.mode, this);
}

void ModeHandler::OnDestroy() {
  // Another handler may have taken the place already, and its registration must not be removed.
  if (Of(names.mode) == this) LevelSource::Set(names.mode, nullptr);
}

void ModeHandler::OnStart() {
  AssetBundleBaseUrl = ContentHost() + names.serverPath;
  // Later sources win: the built-in configuration is read first, then the saved copy over it, and
  // the remote one when it arrives.
  configSet.setJson(Resources::Text(names.builtInConfig).value_or(""));
  configSet.LoadData();
  // Offline with a known set there is no reason to wait, so the search starts with the last saved
  // configuration.
  if (!Device::IsOnline() && Saved().eventSetID != -1) ApplyConfig("");
  RemoteConfigManager::WhenLoaded(this, [this] { StartRoutine(TakeRemoteConfig()); });
}

// On a slow network it comes when the player is inside the last set already, and may name another.
Routine ModeHandler::TakeRemoteConfig() {
  // The home screen is the place where a set can be changed; until it is open, or while another
  // mode is current, the check decides whether to wait another frame.
  auto isInside = [this] { return isAvailable_ && Current() == this && !OpenScreen<HomeScreen>(); };
  while (isInside()) co_await NextFrame();
  OnRemoteConfigLoadedAction();
}

// A set lasts until the server names another: an answer without any must not end the progress in it.
void ModeHandler::OnRemoteConfigLoadedAction() {
  // The empty fallback leaves the configuration as it is, yet still starts the search if no set is
  // available.
  ApplyConfig(RemoteConfigManager::FetchString(names.remoteKey, ""));
  isLoadedConfigration = true;
}

void ModeHandler::LoadValuesForOffline() {
  // Until the server has spoken its last word counts: another set would end the progress in this one.
  if (RemoteConfigManager::HasFetchCompleted) OnRemoteConfigLoadedAction();
  else ApplyConfig("");
}

// An empty text means "use what is known". The search starts anew unless the same bundle is
// already available or being sought, so repeated calls with an unchanged configuration do no harm
// to a running level.
void ModeHandler::ApplyConfig(const std::string& text) {
  LogInfo("{}Remote Config {}", names.tag, text);
  // Copied before the new text is read, as the comparison below needs the old id, name and
  // version.
  const SetConfig before = configSet;
  configSet.setJson(text);
  // An empty text brought nothing new to save.
  if (!text.empty()) configSet.SaveData();
  if (!configSet.bundleUrl.empty())
    AssetBundleBaseUrl = ContentServer::SanitizeBundleUrl(configSet.bundleUrl);
  // A level of this set may be running.
  if (configSet.NamesTheSameBundle(before) && (isAvailable_ || search_.IsRunning())) return;

  // Whatever still works on the old set is stopped before its chapters are replaced; the loader in
  // particular holds references into them.
  search_.Stop();
  loader_->Abandon();
  isAvailable_ = false;
  search_ = StartRoutine(checkAndDownloadMetaAssetBundle());
}

Routine ModeHandler::checkAndDownloadMetaAssetBundle() {
  const std::string name = configSet.eventSetBundleName;
  // Must be asked before the bundle is read, because TakeSet leads to CheckAndReset, which stores
  // the new id.
  const bool isSameSet = Saved().eventSetID == configSet.eventSetId;
  // An id below 1 means that no set is live, and the routine only reports its end.
  if (configSet.eventSetId < 1) {
    co_await NextFrame();  // whoever has asked is not listening yet
  } else if (!StoredBundle::IsPlainName(name)) {
    LogError("{}QORV_ERROR: no bundle may be called \"{}\"", names.tag, name);
    co_await NextFrame();
  } else {
    // Another set may use the same bundle name. The stored copy then belongs to the old set, and
    // its version says nothing about the new one: an old version 5 would pass for a wanted 2.
    if (!isSameSet && Saved().bundleName == name) StoredBundle::Forget(name);
    // If ReadSet throws, the old bundle stays in metaBundle_ and the load counts as failed.
    // TakeSet comes last because it reads the texts from the new bundle.
    StoredBundle meta(name, configSet.eventSetBundleVersion, [this](std::unique_ptr<Bundle> bundle) {
      ReadSet(*bundle);
      metaBundle_ = std::move(bundle);
      TakeSet();
    });
    co_await meta.LoadLocal();
    // The folder is the one ApplyConfig has settled, either from the configuration or the one set
    // at the start.
    if (!meta.isLoaded) co_await meta.Download(AssetBundleBaseUrl);
    // Only the set already in progress may fall back on an old copy; for a new set the stored
    // content would be that of another.
    if (!meta.isLoaded && isSameSet) co_await meta.LoadStored();  // an older version is better than none
    if (!meta.isLoaded) LogError("{}QORV_ERROR: exception loading levels data: no set {}", names.tag, name);
  }
  // Called on each way through, with or without a set, so listeners must look at whether one is
  // available.
  OnSetLoadComplete();
}

void ModeHandler::TakeSet() {
  for (int index = 0; index < ChapterCount(); ++index) {
    ChapterMeta& chapter = Chapter(index);
    const int id = chapter.config.eventId;
    // IndexOf gives the first chapter with an id, so of two with id 12 the first may run and the
    // second is marked as faulty.
    const std::string fault = IndexOf(id) == index ? chapter.config.Fault() : "another has the same id";
    chapter.isSound = fault.empty();
    if (!chapter.isSound) LogError("{}QORV_ERROR: chapter {} does not run: {}", names.tag, id, fault);
    else if (auto texts = metaBundle_->GetText(Lower(chapter.localisationFile)))
      TextLocalization::Load(*texts, chapter.localisationFile, id);
  }
  // The new set may have fewer chapters than the last one.
  if (selected >= ChapterCount()) selected = 0;
  // Set before CheckAndReset, which does nothing while no set is available.
  isAvailable_ = true;
  CheckAndReset();
}

void ModeHandler::CheckAndReset() {
  if (!isAvailable_) return;
  const SavedSet saved = Saved();
  // A bundle of another name is no longer needed and is deleted from storage before its name is
  // overwritten below.
  if (saved.bundleName != configSet.eventSetBundleName) StoredBundle::Forget(saved.bundleName);
  // The end of each set is told once.
  if (std::exchange(saved.eventSetID, configSet.eventSetId) != configSet.eventSetId)
    saved.endPopupShown = false;
  saved.bundleName = configSet.eventSetBundleName;
  // The progress is reset for the set before the chapters that have their levels are fitted to
  // them, and everything is saved once at the end.
  ResetProgression();
  for (int index = 0; index < ChapterCount(); ++index)
    if (Chapter(index).levelsData) SyncProgressionToLoadedLevelsData(index);
  GameDataManager::SavePlayerData(false);
}

void ModeHandler::ForgetBundle(const std::string& name) { StoredBundle::Forget(name); }

// --- Its chapters ---

ChapterMeta* ModeHandler::ChapterAt(int index) const {
  // A faulty chapter is treated like one that does not exist, so callers need only check for null.
  return index >= 0 && index < ChapterCount() && Chapter(index).isSound ? &Chapter(index) : nullptr;
}

int ModeHandler::IndexOf(int eventId) const {
  // Faulty chapters are found too, since TakeSet uses this to decide which of them are sound.
  for (int index = 0; index < ChapterCount(); ++index)
    if (Chapter(index).config.eventId == eventId) return index;
  return -1;
}

const ChapterConfig& ModeHandler::Config() const {
  // The empty configuration lets callers read fields without asking whether a chapter is selected.
  static const ChapterConfig none;
  return Selected() ? Selected()->config : none;
}

Sprite* ModeHandler::Picture(const std::string& name, Sprite* otherwise) const {
  // The name is put in lower case for the lookup. No set, an empty name and a missing picture all
  // give the fallback.
  Sprite* picture = metaBundle_ && !name.empty() ? metaBundle_->GetSprite(Lower(name)).Get() : nullptr;
  return picture ? picture : otherwise;
}

std::string ModeHandler::TitleKey(int index) const {
  const ChapterMeta* chapter = ChapterAt(index);
  // For event 12 the key is "12_" and the mode's title key; without a chapter it is the title key
  // alone.
  return chapter ? fmt::format("{}_{}", chapter->config.eventId, names.titleKey) : names.titleKey;
}

std::string ModeHandler::FrontPatchColor(int index) const {
  const ChapterMeta* chapter = ChapterAt(index);
  // A chapter that names no colour gets the standard one, as does an index without a chapter.
  return chapter && !chapter->levelSelectFrontPatchColor.empty() ? chapter->levelSelectFrontPatchColor
                                                                 : "#E73A71";
}

}  // namespace TimedModes
