/*
 * Backs the shared state of the running game: the level's tag and header picture, the JSON
 * switches, the end screen's rotations and a few services of the device. Each switch has an Update
 * function through which built-in and remote texts both pass, so the later valid text replaces the
 * earlier one as a whole. The rotations live in the player preferences, while tag, picture and
 * switches are static and last only for the run.
 */
#include "game/gamedata/state/game_datas.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/render/texture.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/services/player_prefs.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/owners.h"
#include "game/persistence/saved.h"

using engine::Json;

Json GameDatas::DynamicClearButtonData, GameDatas::DynamicVAZEVisibilityData,
    GameDatas::DynamicInstaButtonVisibilityData, GameDatas::DynamicPlayAndEarnToggleData,
    GameDatas::HPTagColorData, GameDatas::DynamicItemReductionData, GameDatas::AlsoPlayData;

// --- The level ---

std::string& GameDatas::startSource{RunState::LEVELSTARTSOURCE};

// Kept out of the header so that readers have to go through tagText, which fills in the default.
static std::string levelTag;

// The default is written into the tag itself on the first read. The result refers to that one
// string, so a reference held over SetTagText shows the new tag.
const std::string& GameDatas::tagText() {
  if (levelTag.empty()) levelTag = "default";
  return levelTag;
}
void GameDatas::SetTagText(std::string tag) { levelTag = std::move(tag); }

// An event's own header comes first. Without one, the event's level is translated into the
// single-player or versus level behind it, and that one's header is loaded. Where nothing is
// found, the former picture stays.
void GameDatas::AssignEventHeaderSprite(int level, ::GameMode mode) {
  if (mode == ::GameMode::SpecialEvents || mode == ::GameMode::SpecialChallenge) {
    const LevelSource* source = LevelSource::Of(mode);
    if (!source) return;
    if (engine::Sprite* own = source->GetEventHeader(level)) {
      mainEventHeaderSprite = own;
      return;
    }
    // The mode has to be settled before the next line overwrites the level, because the source is
    // asked by the event's own number.
    mode = source->IsMultiplayerGame(level) ? ::GameMode::Multiplayer : ::GameMode::SinglePlayer;
    level = source->GetActualLevelNumber(level);
  } else if (mode != ::GameMode::SinglePlayer && mode != ::GameMode::Multiplayer) {
    return;
  }
  Qorv::Ask().loadLevelHeader(level, mode, [](engine::Sprite* header) {
    if (header) mainEventHeaderSprite = header;
  });
}

// --- Switches ---

// An empty text leaves a switch as it is, and so does one that is no JSON.
static void Take(const char* name, const std::string& text, Json& data) {
  // Parsing ends before the assignment, so a text that fails to parse leaves the old data whole.
  if (!text.empty()) engine::Guard(name, [&] { data = engine::ParseJson(text); });
}
// For the log only. Take still gets the original text, since "NULL" in place of an empty one would
// count as something to parse.
static const std::string& OrNull(const std::string& text) {
  static const std::string null = "NULL";
  return text.empty() ? null : text;
}

void GameDatas::UpdateVazeVisibleValues(const std::string& text) {
  engine::LogInfo("SCORE_SCENE : DynamicVAZEVisibilityData = {}", OrNull(text));
  Take("VazeVisibiltyData", text, DynamicVAZEVisibilityData);
}
void GameDatas::UpdateInstaButtonVisibleValues(const std::string& text) {
  engine::LogInfo("SCORE_SCENE : DynamicInstaButtonVisibilityData = {}", OrNull(text));
  Take("InstaButtonVisibiltyData", text, DynamicInstaButtonVisibilityData);
}
void GameDatas::UpdateClearButtonData(const std::string& text) {
  engine::LogInfo("HELP UpdateClearButtonData {}", text);
  Take("ClearButtonConfig", text, DynamicClearButtonData);
}
void GameDatas::UpdatePlayAndEarnValues(const std::string& text) {
  Take("PlayAndEarnToggleData", text, DynamicPlayAndEarnToggleData);
}
void GameDatas::UpdateHotPerfectColorValues(const std::string& text) {
  Take("HPTagColorData", text, HPTagColorData);
}
void GameDatas::UpdateItemReductionValues(const std::string& text) {
  Take("ItemReductionData", text, DynamicItemReductionData);
}

// Calling this again later would put the built-in values over those that the remote configuration
// has brought.
void GameDatas::LoadSwitches() {
  UpdateVazeVisibleValues(BuiltInTables::LoadTextAssets("VazeVisibiltyData"));
  UpdateInstaButtonVisibleValues(BuiltInTables::LoadTextAssets("InstaButtonVisibiltyData"));
  UpdateHotPerfectColorValues(BuiltInTables::LoadTextAssets("HPTagColorData"));
  UpdateClearButtonData(BuiltInTables::LoadTextAssets("ClearButtonConfig"));
  UpdateItemReductionValues(BuiltInTables::LoadTextAssets("ItemReductionData"));
  UpdatePlayAndEarnValues(BuiltInTables::LoadTextAssets("PlayAndEarnToggleData"));
}

// --- Rotations of the end screen ---

static int StoredIndex(const char* key) {
  // Reading has a side effect: the first read stores 0, so the key exists from then on.
  if (!PlayerPrefsWrapper::HasKey(key)) PlayerPrefsWrapper::SetInt(key, 0);
  return PlayerPrefsWrapper::GetInt(key, 0);
}
static void StoreIndex(const char* key, int index) {
  if (index >= 0) PlayerPrefsWrapper::SetInt(key, index);
}

int GameDatas::CurrentEndScreenPromoIndex() { return StoredIndex("EndScreenPromoIndex"); }
void GameDatas::SetCurrentEndScreenPromoIndex(int index) { StoreIndex("EndScreenPromoIndex", index); }
// The keys of the three rotations follow no common pattern. Getter and setter must use the same
// one, and a renamed key loses the player's stored place.
int GameDatas::CurrentEndScreenMiniGamePromoIndex() {
  return StoredIndex("CurrentEndScreenMiniGamePromoIndex");
}
void GameDatas::SetCurrentEndScreenMiniGamePromoIndex(int index) {
  StoreIndex("CurrentEndScreenMiniGamePromoIndex", index);
}
int GameDatas::CurrentEndScreenAlsoPlayPromoIndex() { return StoredIndex("EndScreenAlsoPlayPromoIndex"); }
void GameDatas::SetCurrentEndScreenAlsoPlayPromoIndex(int index) {
  StoreIndex("EndScreenAlsoPlayPromoIndex", index);
}

// --- The device ---

bool GameDatas::DiskSpaceAvailable() { return engine::Device::FreeStorage() > 20; }

void GameDatas::ShowStorageFull() {
  const bool isShown = engine::Scenes::ArgumentOf(Strings::SCENE_POPUP) == Strings::POPUP_NOT_ENOUGH_SPACE;
  // The flag covers the time between the request and the popup's appearance: a second call finds
  // it true and stops. It is set only when the popup is not already the scene's argument, and has
  // to be cleared on closing before this can show the popup again.
  if (isShown || std::exchange(isStoragePopupActive, true)) return;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_NOT_ENOUGH_SPACE);
}

int GameDatas::GetSDKLevel() {
  constexpr int kAndroid14 = 34;
  return kAndroid14;
}

// The stroke is a combining mark that must follow a whole UTF-8 character, not each byte. For the
// bytes C3 A9 31 ("é1"), A9 is a continuation byte, so nothing is added after C3; strokes follow
// A9 and 31. An empty text stays empty.
std::string GameDatas::StrikeThrough(std::string_view text) {
  constexpr std::string_view kStroke = "\u0336";
  std::string struck;
  for (std::size_t i = 0; i < text.size(); ++i) {
    struck += text[i];
    bool isCharacterOver = i + 1 == text.size() || (text[i + 1] & 0xC0) != 0x80;
    if (isCharacterOver) struck += kStroke;
  }
  return struck;
}

void GameDatas::ManageNoAdByVideo() {
  // Incremented before it is read, so both reports include the video just watched.
  int count = ++Saved::WatchedVideCount_NoAds;
  GAHelper::UserProperty("watched_video", count);
  QorvFireBaseEvents::WatchRewardsAdsCount(count);
}
