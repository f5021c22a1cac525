// What a level of the selected chapter is made of. Without its levels data it answers like a new level.
#include <fmt/format.h>

#include <algorithm>

#include "engine/ui/label.h"
#include "game/foundation/texts/text_localization.h"
#include "game/timed_modes/content/levels_data.h"
#include "game/timed_modes/mode_handler.h"

using namespace engine;
using MyGame::Category;
using Texts = std::vector<std::string>;

namespace TimedModes {

namespace {

// Null both when the levels data is not loaded and when it has no such level, so callers need one
// check for both.
const ChapterLevel* Find(const ModeHandler& mode, int level) {
  return mode.IsLevelsDataReady() ? mode.GetLevelsData()->Level(level) : nullptr;
}

// The empty table stands in while no levels are loaded, which lets the row getters below forward
// without a check of their own. The reference points into the levels data otherwise, so it must
// not outlive it.
const EventsContestScriptableObject& TableOf(const ModeHandler& mode) {
  static const EventsContestScriptableObject none;
  return mode.Levels() ? *mode.Levels() : none;
}

// The chapter's own text; else that of the regular level, or for a new level that of the game's own tables.
std::string TextKey(const ModeHandler& mode, int index, const char* text, int level) {
  // An index that names no usable chapter falls back to an empty one, so a key comes out even for
  // index -1.
  static const ChapterMeta none;
  const ChapterMeta& chapter = mode.ChapterAt(index) ? *mode.ChapterAt(index) : none;
  const ChapterConfig& config = chapter.config;
  const std::string plain = fmt::format("{}{}_{}", mode.names.textPrefix, text, level);
  // For event 12, prefix "x_", text "eventname" and level 3, the plain key is "x_eventname_3" and
  // the chapter's own is "12_x_eventname_3".
  const std::string own = fmt::format("{}_{}", config.eventId, plain);
  // A lookup that gives back the key itself counts as no text, and the search goes on.
  if ((config.newHeadersAndTitles || config.HasOwnLevels()) && TextLocalization::GetText(own) != own)
    return own;
  // A chapter with its own levels has no regular level to borrow a text from, so the plain key is
  // the last choice.
  if (config.HasOwnLevels()) return plain;
  // A versus level that stands for regular level 57 gives "mp_eventname_57". Without the levels
  // data the chapter's level number itself goes into the key.
  const ChapterLevel* found = chapter.levelsData ? chapter.levelsData->Level(level) : nullptr;
  return fmt::format("{}{}_{}", found && found->isVersus ? "mp_" : "", text,
                     found ? found->getActualLevel() : level);
}

}  // namespace

// --- Texts and pictures ---

std::string ModeHandler::LevelNameKey(int level) const { return LevelNameKey(selected, level); }
std::string ModeHandler::LevelNameKey(int index, int level) const {
  return TextKey(*this, index, "eventname", level);
}
std::string ModeHandler::LevelDescriptionKey(int level) const {
  return TextKey(*this, selected, "eventdescription", level);
}

std::string ModeHandler::NameOfLevelIn(int eventId, int level) const {
  // An id that no chapter has gives -1; the chapter is then null and the result is the general
  // title key.
  const int index = IndexOf(eventId);
  const ChapterMeta* chapter = ChapterAt(index);
  const std::string key = LevelNameKey(index, level);
  // Without its levels nobody knows which regular level it is.
  const bool isKnown = chapter && (chapter->levelsData || key.starts_with(fmt::format("{}_", eventId)));
  // A key that was only built, but has no text behind it, is replaced by the chapter's title, so
  // the caller gets a name it can show.
  return isKnown && TextLocalization::Exists(key) ? key : TitleKey(index);
}

void ModeHandler::HandleEventsData(int level, Label& name, Label& description) const {
  name.SetKey(LevelNameKey(level));
  description.SetKey(LevelDescriptionKey(level));
}

Sprite* ModeHandler::GetEventHeader(int level) const {
  const ChapterLevel* found = Find(*this, level);
  // Only a chapter with its own headers or its own levels has a header picture here; for the
  // others the answer is null even when the level is known.
  const bool isOwn = found && (Config().newHeadersAndTitles || Config().HasOwnLevels());
  return isOwn ? GetLevelsData()->Picture(found->eventHeaderBg) : nullptr;
}

Sprite* ModeHandler::GetEventHeaderInfo(int level) const {
  // Unlike the header, this picture does not depend on whether the chapter has its own headers or
  // levels.
  const ChapterLevel* found = Find(*this, level);
  return found ? GetLevelsData()->Picture(found->eventHeaderInfoBg) : nullptr;
}

// --- Its row ---

EventsContestScriptableObject* ModeHandler::Levels() const {
  // The pointer leads into the levels data of the selected chapter, so it should be asked for anew
  // after a change of chapter and not kept.
  return IsLevelsDataReady() ? &GetLevelsData()->table : nullptr;
}
std::vector<int> ModeHandler::GetLevelOrder() const {
  return IsLevelsDataReady() ? GetLevelsData()->specialeventLevelOrder : std::vector<int>();
}

// This getter and the ones below read the row from the loaded table, or from the empty table while
// nothing is loaded.
MyGame::SubCategory ModeHandler::GetSubCategory(int level) const { return TableOf(*this).SubCategory(level); }
std::string ModeHandler::EventType(int level) const { return TableOf(*this).EventType(level); }
MyGame::LevelType ModeHandler::GetLevelType(int level) const { return TableOf(*this).GetLevelType(level); }
std::string ModeHandler::ModelId(int level) const { return TableOf(*this).ModelId(level); }
int ModeHandler::GetRudeDizaTimer(int level) const { return TableOf(*this).GetRudeDizaTimer(level); }
std::vector<Texts> ModeHandler::GetBotScoresList(int level) const {
  return TableOf(*this).BestScoreList(level, 1);
}
Texts ModeHandler::GetMakeOverLook(int level) const { return TableOf(*this).GetMakeOverLook(level); }

// --- What the chapter says about it ---

bool ModeHandler::IsMultiplayerGame(int level) const {
  const ChapterLevel* found = Find(*this, level);
  return found && found->isVersus;
}

int ModeHandler::GetActualLevelNumber(int level) const {
  // A level that is not found stands for itself, so the caller gets a usable number before the
  // levels are loaded.
  const ChapterLevel* found = Find(*this, level);
  return found ? found->getActualLevel() : level;
}

Texts ModeHandler::GetTaggedItemsForLevel(int level, const std::string& tag) const {
  const ChapterLevel* found = Find(*this, level);
  return found ? GetLevelsData()->TaggedItems(*found, tag) : Texts();
}

Texts ModeHandler::GetCustomerRequests(int level) const {
  const ChapterLevel* found = Find(*this, level);
  return found ? GetLevelsData()->Requests(*found) : Texts();
}

const AssetBundleLevelInfoData* ModeHandler::GetAssetBundleLevelInfo(int number) const {
  // The number counts from 1 and is capped at the count of levels: with 10 levels, 11 asks for
  // Level(9) just as 10 does.
  LevelsData* data = GetLevelsData();
  // The content of the next level is asked for during the last one too.
  const ChapterLevel* found =
      data ? data->Level(std::min<int>(number, std::ssize(data->levels)) - 1) : nullptr;
  return found ? data->getAssetBundleInfo(*found) : nullptr;
}

const Texts* ModeHandler::GetOutfitFilter(int level, Category category) const {
  const ChapterLevel* found = Find(*this, level);
  // Null means that the level sets no filter for this category, which differs from a filter with
  // an empty list. The pointer leads into the levels data.
  return found && found->outfitsRequired.contains(category) ? &found->outfitsRequired.at(category) : nullptr;
}

OutfitDatas* ModeHandler::GetOutfitData(Category category) const {
  return IsLevelsDataReady() ? GetLevelsData()->getOutfitData(category) : nullptr;
}

std::vector<Table>* ModeHandler::GetSourceTable(Category category) {
  return IsLevelsDataReady() ? GetLevelsData()->GetSourceTable(category) : nullptr;
}

float ModeHandler::getCoinMultiplerFromConfig(int level) const {
  const std::vector<float>& factors = Config().coin_multiplier_per_level;
  // A level outside the list gives -1, so a caller can tell "no factor given" from a real factor,
  // even one of 0. The lower bound is checked first because the cast would turn a negative level
  // into a huge index.
  return level >= 0 && level < std::ssize(factors) ? factors[static_cast<std::size_t>(level)] : -1;
}

}  // namespace TimedModes
