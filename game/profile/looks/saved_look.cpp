/*
 * Makes looks out of the picture files of finished levels, and does what the album needs with one:
 * naming, sharing, choosing its level again and reporting. Each look carries its level twice. The
 * id leads to texts and names, the position decides whether the level is listed and which one is
 * chosen for a replay.
 */
#include "game/profile/looks/saved_look.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "engine/files/files.h"
#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/level_choice.h"
#include "game/levels/list/scroller_class.h"
#include "game/results/pictures/picture_files.h"
#include "game/timed_modes/mode_handler.h"
#include "platform/share/share_sheet.h"

using namespace engine;

std::vector<SavedLook> SavedLook::AllOf(GameMode mode) {
  std::vector<SearchedFile> files = SearchedFile::AllOf(mode);
  // Looks of one event stay together, in the order of their sequence; equal ones keep the order in
  // which they were found.
  std::ranges::stable_sort(files, {},
                           [](const SearchedFile& file) { return std::pair(file.event, file.sequence); });
  // The flag is also added as a number below: id 4 is looked up as 5 for versus and as 4 for
  // single player.
  const bool isVersus = mode == GameMode::Multiplayer, isOrdered = isVersus || mode == GameMode::SinglePlayer;
  std::vector<SavedLook> looks;
  for (const SearchedFile& file : files) {
    // The order of versus levels holds ids + 1.
    const int level =
        isOrdered ? GameDataManager::GetIndexLevelOrder(mode, file.level + isVersus) : file.level;
    // Modes without such an order keep all their looks.
    if (!isOrdered || LevelRules::IsLevelVisibleInMode(mode, level))
      looks.push_back({file.filePath, mode, file.level, level, file.score, file.event});
  }
  return looks;
}

std::string SavedLook::NameKey() const {
  switch (m_gameMode) {
    case GameMode::SinglePlayer: return fmt::format("eventname_{}", levelId);
    case GameMode::Multiplayer: return fmt::format("mp_eventname_{}", levelId);
    case GameMode::MakeYourDress: return "myd_eventname";
    default: break;
  }
  const bool isEvent = m_gameMode == GameMode::SpecialEvents;
  const char* modeKey = isEvent ? "tile_special_events" : "tile_special_challenge";
  const auto* handler = TimedModes::ModeHandler::Of(m_gameMode);
  // The handler names the level if it knows the event. Otherwise the name found through the
  // pictures counts, and the mode's own title is the last resort.
  if (event > 0) {
    if (handler && handler->IndexOf(event) >= 0) return handler->NameOfLevelIn(event, levelId);
    const std::string name = LookPictures::NameOfLevel(m_gameMode, event, levelId);
    return name.empty() ? modeKey : name;
  }
  // It does not tell its chapter: the selected one names it, if its levels are there.
  if (handler && handler->IsLevelsDataReady()) return handler->LevelNameKey(levelId);
  // For level 3 this is "se_eventname_3" or "mpc_eventname_3". It is tested first, since not every
  // level needs to have such a text.
  const std::string plain = fmt::format("{}_eventname_{}", isEvent ? "se" : "mpc", levelId);
  if (TextLocalization::Exists(plain)) return plain;
  return modeKey;
}

std::string SavedLook::ScoreText(const std::string& suffix) const {
  return Translated("scoretext", std::to_string(score) + suffix);
}

// Other programs get a copy, under a name that they take for a picture.
void SavedLook::Share() const {
  const auto png = Files::Read(filePath);
  const std::string copy = Formats::ScreenShotName();
  // When reading or writing fails, no share sheet opens.
  if (png && Files::Write(copy, *png))
    platform::ShowShareSheet(
        {copy, TextLocalization::Get("share_text"), TextLocalization::Get("share_subject")});
}

bool SavedLook::ChooseLevel() const {
  if (m_gameMode != GameMode::SinglePlayer || !LevelRules::IsLevelVisibleInMode(m_gameMode, level))
    return false;
  // Nothing is changed before the checks above have passed, so a refusal leaves the running mode
  // and level alone.
  CurrentLevel::mode = GameMode::SinglePlayer;
  Qorv::GameManager::SetVuvudorEdade(false, SE_EVENT_TYPE::None);
  LevelChoice::Choose(level);
  // A level without a theme sets an empty tag, so that the last level's does not stay.
  GameDatas::SetTagText(ScrollerClass::ThemeOf(level).value_or(""));
  return true;
}

// Positions count from 0, so the album passes the position + 1.
void SavedLook::Report(const char* action, int levelNumber) const {
  analytics::Report("profile_my_looks")
      .Add("content_name", QorvFireBaseEvents::GameModeEventName(m_gameMode))
      .Add("level", levelNumber)
      .Add("level_name", TextLocalization::GetText(NameKey()))
      .Add("action", action)
      .Send();
}
