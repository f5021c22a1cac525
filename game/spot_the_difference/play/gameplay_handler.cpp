/*
 * Runs one level from loading to its result. LoadLevel resets the counters and starts the routine
 * ShowLevel, which fades in the pictures, lays the markers and then opens the level for taps.
 * OnTap turns each tap into a find or a lost life, and calls GameOver once the level is won or the
 * lives are gone. An index into spots_ is also the index of the difference in the level's
 * spotInfos, and level_ stays on the level shown while the saved one may already be the next.
 */
#include "game/spot_the_difference/play/gameplay_handler.h"

#include <algorithm>

#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "engine/tween/interface.h"
#include "game/analytics/events/spot_the_difference.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/strings.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/spot_the_difference/bundles/level_bundle_loader.h"
#include "game/spot_the_difference/levels/progression.h"
#include "game/spot_the_difference/play/picture_space.h"
#include "game/spot_the_difference/screens/gameplay_canvas_ui.h"
#include "game/spot_the_difference/screens/how_to_play_popup.h"

using namespace engine;

namespace QorvPlugin::STD {

COMPONENT(GameplayHandler, (imageA, imageB, spotPrefab, wrongSpotPool, gameplayCanvas), ())

namespace {

const LevelInfo& Levels() { return LevelsConfig::Get().levelInfo; }
STDLevelBundleLoader& Loader() { return *STDLevelBundleLoader::instance; }

void Report(const char* status, int level, const char* button = "") {
  QorvFireBaseEvents::LogDisplayMiniGameGamePlay_STD("tap", status, "no", level, button);
}

}  // namespace

void GameplayHandler::OnCreate() {
  Instance = this;
  level_ = CurrentLevel();
  for (std::size_t picture : {0u, 1u})
    Pictures()[picture]->Get<TapArea>()->clicked.Add(
        this, [this, picture](const Pointer& at) { OnTap(picture, at); });
}

void GameplayHandler::OnStart() {
  UpdateTotalLevels(Levels().Count());
  if (!HowToPlaySTDPopup::FTUE_POPUP_SHOWN()) gameplayCanvas->ShowHowToPlayPopup(true);
  LoadLevel();
  Report("start", level_);
}

// --- From level to level ---

void GameplayHandler::LoadLevel() {
  gamePlayState = GamePlayState::Start;
  // Leaves spots_ empty until ShowLevel fills it again; taps and hints do nothing meanwhile.
  for (const Markers& markers : std::exchange(spots_, {}))
    for (const Ref<Spot>& marker : markers) marker->GetObject()->Destroy();
  for (Image* picture : Pictures()) {
    // A fade still running from the level before would raise the alpha again after it is set to 0.
    Tweens::Kill(picture);
    picture->SetAlpha(0);
  }
  level_ = CurrentLevel();
  foundDifferences = 0;
  prize_ = HeldPrize(LevelsConfig::Get().rewards.currencyType);
  lives = Levels().maxLives;
  UpdateFreeHintValue(0);
  gameplayCanvas->ShowLevel();
  // Ends a routine still waiting for the level before, which would otherwise add its markers to
  // this one.
  loading_.Stop();
  loading_ = StartRoutine(ShowLevel());
}

Routine GameplayHandler::ShowLevel() {
  const Level& level = GetCurrentLevelData();
  const std::array names{level.imageAName, level.imageBName};
  const Ref<Bundle> bundle = STDLevelBundleLoader::instance ? Loader().GetAssetBundle(level_) : nullptr;
  if (bundle)
    for (const std::string& name : names) bundle->Unpack(name);
  co_await Seconds(0.2);
  for (std::size_t i = 0; i < names.size(); ++i) {
    const Ref<Sprite> picture = bundle ? bundle->GetSprite(names[i]) : nullptr;
    // Leaves the state at Start and the level without markers, so that taps have no effect.
    if (!picture) co_return LogError("[GameplayHandler]: Level {} has no picture {}", level_, names[i]);
    Pictures()[i]->SetSprite(picture.Get());
    tween::Fade(Pictures()[i], 1, 0.25f);
  }
  // Added in the order of spotInfos, because OnTap uses the index from SpotAt to find the markers.
  for (const SpotInfo& spotInfo : level.spotInfos) AddSpot(spotInfo);
  gamePlayState = GamePlayState::InProgress;
}

void GameplayHandler::AddSpot(const SpotInfo& spotInfo) {
  Markers markers;
  for (std::size_t i = 0; i < markers.size(); ++i) {
    Object* marker = Object::Copy(spotPrefab.Get(), Pictures()[i]->GetObject());
    marker->name = fmt::format("Spot_{}", spots_.size());
    Cover(marker, spotInfo);
    markers[i] = marker->Get<Spot>();
  }
  spots_.push_back(markers);
}

void GameplayHandler::RestartLevel() {
  Report("restart", CurrentLevel());
  LoadLevel();
}

void GameplayHandler::StartNextLevel() {
  // Has to come before LoadLevel, which sets the finds to 0 and so would turn a win into a loss.
  // The step to the next level is not made here: LoadLevel shows whichever level is saved.
  Report(IsLevelWon() ? "win_next" : "lose_next", CurrentLevel());
  LoadLevel();
}

void GameplayHandler::StartLevel(int level) {
  Loader().Request(this, level, [this](int fetched) {
    ResetLevel(fetched);
    RestartLevel();
  });
}

void GameplayHandler::SkipLevel() {
  if (gamePlayState == GamePlayState::End) return;
  // Counts this skip first: with a limit of 2, the first and second are free and the third is not.
  // Here the result decides just which event is logged.
  const bool isFree = ++Saved::SkipLevelCounterSTD <= Tunables::DefaultSTDFreeSkipCounter;
  Report("skip", level_, "skip_level");
  const int next = level_ < Levels().Count() ? level_ + 1 : 1;
  Loader().Request(this, next, [this](int fetched) {
    // Skipping the last level thereby marks all levels as played, which ResetLevel alone would not
    // do. ResetLevel then sets the level whose pictures have really come, which can differ from
    // the one asked for.
    CompleteLevel(Levels().Count());
    ResetLevel(fetched);
    LoadLevel();
    Report("start", level_, "skip_level");
    Loader().StartDownloadNextLevel(fetched + 1);
  });
  QorvFireBaseEvents::TapScreenButton_STD(isFree ? "skip_free" : "skip_video_prompt", totalHintUsed, level_);
  QorvPlayerState::Save(false);
}

// --- Taps ---

void GameplayHandler::OnTap(std::size_t picture, const Pointer& pointer) {
  if (CurrentGamePlayState() != GamePlayState::InProgress || spots_.empty()) return;
  gameplayCanvas->CloseSkipLevelPopup();
  const glm::vec2 place = PlaceAt(Pictures()[picture]->GetRect(), pointer.position);
  if (const auto id = GetCurrentLevelData().SpotAt(place)) {
    // Tapping a difference that was already found costs no life.
    if (spots_[*id][0]->IsSpotted()) return;
    SpotSelected(*id, picture);
  } else {
    // Nor does a tap on a wrong mark that still shows: each covers a circle of radius 0.5 around
    // its tap for one second, so a quick double tap costs one life.
    if (std::ranges::any_of(wrongSpots_, [&](const SpotInfo& mark) { return mark.Covers(place); })) return;
    SpawnWrongSpot(place);
  }
  Report("in_progress", level_);
  if (lives <= 0 || IsLevelWon()) GameOver();
}

void GameplayHandler::SpotSelected(std::size_t id, std::size_t picture) {
  ++foundDifferences;
  // Both pictures show the find, while the canvas gets the marker in the picture that was tapped.
  for (const Ref<Spot>& marker : spots_[id]) marker->ShowFound();
  PlaySFX(SFXType::SPOT_FOUND);
  gameplayCanvas->OnDifferenceFound(*spots_[id][picture]->GetObject());
}

void GameplayHandler::SpawnWrongSpot(glm::vec2 place) {
  const SpotInfo& wrong = wrongSpots_.emplace_back(place);
  for (Image* picture : Pictures()) {
    Object* mark = wrongSpotPool->GetObject(picture->GetObject());
    mark->SetParent(picture->GetObject(), false);
    Cover(mark, wrong);
    mark->SetActive(true);
    CallLater("WrongSpot", 1, [this, mark] { wrongSpotPool->ReturnObject(mark); });
  }
  // Every mark waits the same second, so the first in the list is the one whose time is up.
  // Clearing the list elsewhere would leave this call to erase from an empty vector.
  CallLater("WrongSpot", 1, [this] { wrongSpots_.erase(wrongSpots_.begin()); });
  PlaySFX(SFXType::WRONG_SPOT);
  lives = std::max(lives - 1, 0);
  gameplayCanvas->UpdateLives(lives, true);
}

// One find is enough to go on, also without lives.
void GameplayHandler::GameOver() {
  Loader().Withdraw();  // a skip that is still on its way would take this level's pictures
  gamePlayState = GamePlayState::End;
  // Four finds at an amount of 5 make a prize of 20. The step to the next level is handed over
  // with the prize, so without finds the saved level stays and is played again.
  if (foundDifferences > 0)
    prize_.GrowTo(foundDifferences * LevelsConfig::Get().rewards.amount,
                  [] { CompleteLevel(Levels().Count()); });
  // The state is already End, so taps in this second change nothing.
  CallLater("Result", 1, [this] { gameplayCanvas->ShowLevelCompletePopup(); });
}

void GameplayHandler::AddLives(int newLives) {
  // With finds, GameOver has handed on the step to the next level; as play goes on here, the saved
  // level is put back. If it has not moved, ResetLevel changes nothing.
  if (foundDifferences > 0) ResetLevel(level_);
  QorvFireBaseEvents::LogDisplayMiniGameGamePlay_STD("tap", "continue", "yes", level_, "");
  lives = newLives;
  gameplayCanvas->UpdateLives(lives, false);
  gamePlayState = GamePlayState::InProgress;
}

std::vector<SpotInfo> GameplayHandler::FoundSpots() const {
  std::vector<SpotInfo> found;
  for (std::size_t id = 0; id < spots_.size(); ++id)
    if (spots_[id][0]->IsSpotted()) found.push_back(GetCurrentLevelData().spotInfos[id]);
  return found;
}

// --- Hints ---

void GameplayHandler::UpdateFreeHintValue(int used) {
  freeHintUsed = used;
  totalHintUsed = 0;
  // With one free hint, this shows 1 at the start of a level, and turns the count off once it is
  // used.
  gameplayCanvas->ToggleFreeHintCount(Levels().totalFreeHint - used, used < Levels().totalFreeHint);
}

void GameplayHandler::ShowHint() {
  // Looks at the stored state and not at CurrentGamePlayState(), so a pause does not hold back a
  // hint.
  if (gamePlayState == GamePlayState::End || spots_.empty()) return;
  const bool isFree = freeHintUsed < Levels().totalFreeHint;
  if (isFree) UpdateFreeHintValue(freeHintUsed + 1);
  // The two markers of a difference change together, so the one in picture A answers for both.
  const auto unseen = std::ranges::find_if(
      spots_, [](auto& both) { return !both[0]->IsSpotted() && !both[0]->IsHintActive(); });
  if (unseen == spots_.end()) return;
  QorvFireBaseEvents::TapScreenButton_STD(isFree ? "hint" : "hint_video", ++totalHintUsed, level_);
  // A hint that was not taken yet is given again.
  if (std::ranges::none_of(spots_, [](auto& both) { return both[0]->IsHintActive(); }))
    for (const Ref<Spot>& marker : *unseen) marker->ShowHintEffect();
  PlaySFX(SFXType::HINT_SPOT);
}

void GameplayHandler::DEBUG_ShowAllSpot() {
  for (const Markers& markers : spots_)
    for (const Ref<Spot>& marker : markers) marker->ToggleSpriteAlpha();
}

// --- Pauses ---

bool GameplayHandler::IsCovered() const {
  return gameplayCanvas->HasPopup() || Scenes::IsOpen(Strings::SCENE_POPUP) ||
         Scenes::IsOpen(Strings::SCENE_NO_INTERNET);
}

void GameplayHandler::OnUpdate() {
  // Renewed on each update while something covers the game, so the wait counts from the last
  // covered one.
  if (IsCovered()) lastCovered_ = Time::Now();
}

// The tap that closes a popup is not meant for the pictures.
GamePlayState GameplayHandler::CurrentGamePlayState() const {
  constexpr double kAfterAPopup = 0.5;
  // Covered last at 12.0, the game takes taps again from 12.5; a negative lastCovered_ means that
  // it never was covered. The pause is worked out on each call and not stored, so nothing has to
  // be restored afterwards, and Start and End pass through unchanged.
  const bool isPaused = IsCovered() || (lastCovered_ >= 0 && Time::Now() < lastCovered_ + kAfterAPopup);
  return gamePlayState == GamePlayState::InProgress && isPaused ? GamePlayState::Pause : gamePlayState;
}

}  // namespace QorvPlugin::STD
