/*
 * Lists the levels of one chapter and starts the one that is tapped. Creation hooks the screen to
 * two loading events and tries to fill the list at once; the first attempt that finds the level
 * data fills it, and a flag turns later ones away. Each card looks its level up through the mode
 * handler of its screen, while the played count from Progress() decides which cards are open when
 * levels go in order. ProgressBlock calls in for the scrolling, the star flight and the closing
 * word.
 */
#include "game/timed_modes/screens/levels_screen.h"

#include <fmt/format.h>

#include <cmath>

#include "engine/scene/scenes.h"
#include "engine/tween/tween.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/devices.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/library/special_event_utility.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/level_choice.h"
#include "game/timed_modes/content/levels_data.h"
#include "game/timed_modes/screens/chapter_info.h"
#include "game/timed_modes/screens/progress_block.h"

using namespace engine;
using Qorv::GameManager;

namespace TimedModes {

COMPONENT_DERIVED(ChapterLevelCard, LevelButton, (), (clickedButton))
COMPONENT_BASE(LevelsScreen, OEventsListsManager,
               (progressBlock, info, starAnim, bgImage, head, replayLevelsPatch, promptReplayMessage))

// --- A card ---

LevelsScreen& ChapterLevelCard::Screen() const { return static_cast<LevelsScreen&>(*list); }

void ChapterLevelCard::initObject(int index, const std::string&) {
  ModeHandler& mode = Screen().Mode();
  id = index;
  // The row is only a place in the mode's order, so id and levelID may differ; at() throws for a
  // row past the end.
  levelID = mode.GetLevelOrder().at(static_cast<std::size_t>(index));
  levelNo->SetText(fmt::format("{:02}", index + 1));
  m_TagText->SetText(TextLocalization::GetText(mode.EventType(levelID)));
  mode.HandleEventsData(levelID, *txtEvent, *txtDescription);
  // A header still unpacking for the level this card showed before would otherwise land on the new
  // one.
  StopRoutines();
  StartRoutine(ShowHeader());

  const int played = list->Progress().played;
  const auto look = mode.GetEventInfo(levelID, false);
  // In a chapter played in order the count outranks the look: a level below it that is not cracked
  // is completed with 0. This comes before the score and isCracked are read for the card.
  if (Screen().IsPlayedInOrder() && id < played && !look->isCracked) look->levelComplete(0);
  score = look->score;
  scorePatch->SetActive(look->isCracked && score > 0);
  txtScore->SetText(fmt::format("{}", std::nearbyint(score)));
  tapToContinueButton->SetActive(id == 0 && played == 0);
  wasPlayed = look->isCracked;
  ShowLock();
}

Routine ChapterLevelCard::ShowHeader() {
  const ModeHandler& mode = Screen().Mode();
  // While the picture unpacks the header shows no sprite, and only afterwards is the level's own
  // one asked for; without it the level ID and the mode's name choose the header.
  if (auto unpacking = mode.GetLevelsData()->UnpackHeader(levelID)) {
    header->Show(nullptr);
    co_await unpacking;
  }
  if (Sprite* own = mode.GetEventHeader(levelID)) header->Show(own);
  else header->Show(levelID, mode.names.mode);
}

bool ChapterLevelCard::isActive() const {
  // With 3 levels played in order, cards 0 to 3 answer: three to replay and the next one.
  return !Screen().IsPlayedInOrder() || id <= list->Progress().played;
}

void ChapterLevelCard::clickedButton() {
  LevelsScreen& screen = Screen();
  if (!isActive()) return screen.DisplayOopsPanel();
  if (!LevelChoice::MayStart(id)) return;
  const ListProgress progress = screen.Progress();
  // By the level, not by its place: on the screen of a variant those that are done stand last.
  LevelChoice::SetSource(wasPlayed ? "level_select_replay" : screen.StartSource());
  LevelChoice::Choose(id, levelID);
  GameDatas::SetTagText(m_TagText->Text());
  // So that the list comes back to this level.
  if (progress.played >= progress.levels) screen.Mode().Progress()->SetLastLevelsPlayed(id + 1);
  screen.ReportLevelSelect(GameAction::tap, screen.PlayButtonName());
  // Asked only after the choice and the report, so a tap without a network is still reported but
  // starts nothing.
  if (!NetworkChecks::NetworkAvailable(true)) return;
  screen.loadingPatchGameObject->SetActive(true);
  GameManager::StartLevel();
}

// --- How the screen comes ---

void LevelsScreen::OnCreate() {
  Mode().OnLevelDataDownloadComplete.Add(this, &LevelsScreen::OnLevelsDataReady);
  Mode().OnSetLoadComplete.Add(this, &LevelsScreen::TryInitLevelSelectContent);
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    HandleBackButton();
    return true;
  });
  CurrentLevel::Enter(Mode().names.mode);
  OEventsListsManager::OnCreate();
  HandleCatalogButtonStatus();
  ShowColours();
  TryInitLevelSelectContent();
  if (!levelSelectContentInitialized_) loadingPatchGameObject->SetActive(Mode().IsLevelBundleLoading());
}

void LevelsScreen::OnStart() {
  OEventsListsManager::OnStart();
  if (levelSelectContentInitialized_) AutoOpenInfoPopup();
}

void LevelsScreen::ShowColours() {
  const ChapterMeta* chapter = Mode().Selected();
  // A colour that cannot be parsed leaves the background as it is.
  if (auto ground = Color::Parse(chapter ? chapter->levelSelectBgColor : "")) bgImage->SetColor(*ground);
  const Color colour =
      Qorv::SpecialEvent::SpecialEventUtility::GetColorFromHexString(Mode().FrontPatchColor(Mode().selected));
  // Moves a channel 22% of the way to full, so 0.5 becomes 0.61.
  const auto lighter = [](float channel) { return channel + (1 - channel) * 0.22f; };
  for (const Ref<Image>& image : head)
    image->SetColor({lighter(colour.r), lighter(colour.g), lighter(colour.b), 1});
  // The last image also takes the unlightened colour, so head must hold at least one.
  head.back()->SetGradient(colour);
}

void LevelsScreen::TryInitLevelSelectContent() {
  if (levelSelectContentInitialized_ || !Mode().EnsureLevelsDataLoaded(false)) return;
  levelSelectContentInitialized_ = true;
  AddButtonToContest();
  ReportLevelSelect(GameAction::shown, "");
}

void LevelsScreen::OnLevelsDataReady() {
  if (IsLevelsDataReady()) TryInitLevelSelectContent();
  FinishLevelsDataLoadAttempt([this] { return IsLevelsDataReady(); },
                              [this] { return Mode().IsLevelBundleLoading(); });
}

// --- The column ---

ListProgress LevelsScreen::Progress() const {
  const auto progress = Mode().Progress();
  return {Mode().MaxLevels(), progress ? progress->levelsPlayed : 0,
          progress ? progress->lastLevelPlayed : 0};
}

void LevelsScreen::AddButtonToContest() {
  OEventsListsManager::AddButtonToContest();
  const auto [levels, played, last] = Progress();
  if (last >= levels) LevelChoice::SetSource("level_select_replay");
  // The last level counts from 1 and rows from 0: after level 5, row 4 is the level just played
  // and row 5 the next.
  ScrollTo(TopOfRow(OpensAtLastPlayed() ? last - 1 : last));
}

float LevelsScreen::TopOfRow(int row) const {
  constexpr float kClosingWord = 280;
  return OEventsListsManager::TopOfRow(row, kClosingWord);
}

void LevelsScreen::PlaceClosingPatch(const Box& cell) {
  for (Object* patch : {replayLevelsPatch.Get(), promptReplayMessage.Get()})
    ScrollerClass::Place(*patch->GetRect(), cell);
}

void LevelsScreen::UpdateUIPatch() {
  const ChapterProgress progress = *Mode().Progress();
  const bool lacksStars = progress.TotatlStars() < static_cast<float>(Mode().Config().Mega().starsRequired);
  replayLevelsPatch->SetActive(Mode().IsCompleted(Mode().selected));
  promptReplayMessage->SetActive(lacksStars && progress.IsPlayedThrough());
}

// Shows the row just played, rests, then glides on to the next. With a time of 2 it waits two
// seconds and moves for one; after the last level, or if the list was moved by more than a pixel
// meanwhile, it stays.
Routine LevelsScreen::scrollToPos(float time) {
  const auto [levels, played, last] = Progress();
  ScrollTo(TopOfRow(last - 1));
  const float shown = scrollContent->AnchoredPosition().y;
  co_await Seconds(time);
  const bool hasPlayerMovedIt = std::abs(scrollContent->AnchoredPosition().y - shown) > 1;
  if (last < levels && !hasPlayerMovedIt)
    Tween::To(this, shown, TopOfRow(last), time / 2, [this](float y) { ScrollTo(y); });
}

void LevelsScreen::CelebrateStars(int count) {
  StartRoutine(scrollToPos(2));
  // Rows share a pool of cards: with 8 of them, level 11 is row 10 and uses card 2. The maximum
  // keeps the index at 0 when no level has been played.
  const Ref<Object>& row = PrefabPool[std::max(Progress().lastPlayed - 1, 0) % PrefabPool.size()];
  starAnim->StartAnimation(MyGame::CurrencyType::Diamond, count, row->Get<LevelButton>()->scorePatch.Get(),
                           nullptr, {}, {});
}

void LevelsScreen::expandContainerAfterComplete() {
  if (Devices::IsTablet() && IsPlayedInOrder()) Scroll();
}

// --- Ways on ---

void LevelsScreen::OpenLastPlayedLevel() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  OEventsListsManager::OpenLastPlayedLevel();
  GameDatas::SetTagText(ScrollerClass::ThemeOf(Progress().played).value_or(""));
  m_oopsPanel->SetActive(false);
  GameManager::StartLevel();
}

void LevelsScreen::OnClickInfoButton() { info->OnEnablePanel(false); }

void LevelsScreen::AutoOpenInfoPopup() {
  // The picture is tested first, so a chapter without one does not use up its first visit.
  if (ChapterInfo::HasPicture(Mode()) && Mode().TakeFirstVisit()) info->OnEnablePanel(true);
}

// ProgressBlock waits on this before it offers a reward, so a cover left out here would hide a
// gift.
bool LevelsScreen::IsCovered() const {
  return Scenes::Open().size() > 1 || loadingPatchGameObject->IsActive() || info->GetObject()->IsActive() ||
         BackButtonScript::IsCovered(*this);
}

// Each press takes off one layer, the level info first; home comes only when nothing is left to
// close.
void LevelsScreen::HandleBackButton() {
  if (LevelInfoPopup::Instance) return LevelInfoPopup::Instance->CloseButtonHandler("backbutton");
  if (progressBlock->CloseOpenPopup()) return;
  if (info->GetObject()->IsActive()) return info->OnClickCloseButton();
  ReportLevelSelect(GameAction::tap, "back_button");
  GoStraightTo(Place::home);
}

}  // namespace TimedModes
