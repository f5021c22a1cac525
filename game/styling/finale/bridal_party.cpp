/*
 * Plays the finale in which the player's figure is joined by a party or by the companion she has
 * chosen. Begin starts two routines side by side: one shows a curtain with words, the other sets
 * the stage behind it, and they are matched only by their durations. Once the figures have come to
 * rest, hands are joined and the button for going on appears. That button, or a countdown in its
 * stead, takes the picture and then leaves the scene. Names, partner and scales set while the
 * figures are placed are read again later by the reports and the joining of hands.
 */
#include "game/styling/finale/bridal_party.h"

#include <algorithm>

#include "engine/core/random.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"
#include "engine/time/clock.h"
#include "engine/tween/objects.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/context.h"
#include "game/analytics/events/level_start_end.h"
#include "game/character/character_model.h"
#include "game/character/companions/non_playing_character_model.h"
#include "game/character/filters/post_effects.h"
#include "game/character/limb.h"
#include "game/character/model/unpack_figures.h"
#include "game/character/sprites.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/finale_transition.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/styling/finale/arrangement.h"
#include "game/styling/finale/belongings.h"
#include "game/styling/in_game_script.h"
#include "game/styling/views/full_screen.h"
#include "game/ui/motion/celebration.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

COMPONENT(BridalParty,
          (bridalPartyFooter, nextButton, confettiManager, wings, transitionDuration, bridalPartySetupDelay,
           idleTime, portraitPosition, portraitFieldOfView),
          (OnClickNextFromBridal))

namespace {

constexpr const char* kCurtain = "TransitionAnimation";
// The key under which the countdown is started and cancelled; both must use the same.
constexpr const char* kIdle = "SwitchScreen";
// By how much whoever was chosen to come along steps nearer to take her hand.
constexpr float kCloser = 0.43f;

Object& Model() { return *Level().m_playerCharacter->GetObject(); }

const EventData& PartyLevel() {
  return GameDataManager::EventsContest(CurrentLevel::mode).Level(CurrentLevel::id);
}

std::vector<BridalPartyLayout> PartyLayouts() {
  const auto* resource = Resources::Get<BridalPartyLayouts>("BridalPartyLayouts");
  // Without the resource the list is empty. Then no layout is found, and the finale goes on
  // without a party.
  return resource ? resource->layouts : std::vector<BridalPartyLayout>();
}

// One model for each companion of the level, by chance; without those who have nothing to wear.
std::vector<std::string> InviteCompanions() {
  std::vector<std::string> models;
  for (const Companion& companion : PartyLevel().bridalPartyCompanions) {
    // There is nothing to draw from, and the index below would read past the end.
    if (companion.variations.empty()) continue;
    const std::string& model =
        companion.variations[Random::Range(0, static_cast<int>(companion.variations.size()))];
    // AttireOf takes the first look of each model without a test, so a model without looks must
    // not get into the list.
    if (!GameDataManager::CompanionLooks().GetLooksByModel(model).empty()) models.push_back(model);
  }
  if (models.empty())
    LogInfo(
        "Oops!!! No bridal party arranged for this event. Configure it in contest XML & optimise it to JSON. "
        "EVENT # : {}",
        CurrentLevel::id);
  return models;
}

// Two of one model wear the same clothes. The second keeps her own skin and hair, or they would be twins.
std::vector<std::string> AttireOf(const std::vector<std::string>& companions, int place) {
  const std::string& model = companions[place];
  // A copy, so that taking away skin and hair does not change the table for others.
  std::vector<std::string> attire = GameDataManager::CompanionLooks().GetLooksByModel(model).front().attire;
  // The comparison is with the first companion only, which is enough since Arrange refuses more
  // than two.
  if (place > 0 && model == companions.front())
    std::erase_if(attire, [](const std::string& item) {
      return item.starts_with("skintone_") || item.starts_with("hair_");
    });
  return attire;
}

}  // namespace

void BridalParty::Begin() {
  StartRoutine(ShowBridalPartyTransition(0.05f));
  StartRoutine(StartBridalParty());
}

// ---------------------------------------------------------------------------------------------- the curtain

Routine BridalParty::ShowBridalPartyTransition(float loadDelay) {
  co_await Seconds(loadDelay);
  LevelLoader::LoadLevelAdditive(kCurtain);
  // Runs by itself, so that the wait before the text does not lengthen the curtain.
  StartRoutine(ShowTransitionText());
  co_await Seconds(transitionDuration);
  LevelLoader::UnloadAdditive(kCurtain);
  // Set only when the curtain has gone.
  Level().onCompanionScreen = true;
}

Routine BridalParty::ShowTransitionText() {
  co_await Seconds(0.5);
  std::vector<std::string> companions;
  // Takes the first variation of each companion, while InviteCompanions draws its own by chance.
  // The words therefore do not depend on that draw.
  for (const Companion& companion : PartyLevel().bridalPartyCompanions)
    if (!companion.variations.empty()) companions.push_back(companion.variations.front());
  // Kept in a variable because layout points into it until the texts are picked.
  const auto layouts = PartyLayouts();
  const BridalPartyLayout* layout = PresetFor(layouts, Level().m_playerCharacter->modelId, companions);
  // Whom the player has brought, or that she came alone, only neutral words know.
  if (Level().IsCompanionMode) {
    // Replaces whatever preset was found. If there is no layout of this name, the curtain stays
    // without words.
    const auto neutral =
        std::ranges::find(layouts, "chosen by the player", &BridalPartyLayout::CustomLayoutName);
    layout = neutral == layouts.end() ? nullptr : &*neutral;
  }
  // The controller belongs to the curtain and may not be there; the text is then left out and the
  // finale runs on.
  if (!layout || !TransitionScreenController::Instance) co_return;
  if (const auto keys = PickTransitionTexts(*layout); !keys.empty())
    TransitionScreenController::Instance->ShowTransitionTexts(keys, 0.7f);
}

// ---------------------------------------------------------------------------------------------- the party

Routine BridalParty::StartBridalParty() {
  co_await Seconds(bridalPartySetupDelay);
  InGameScript& level = Level();
  level.previewPanel->SetActive(false);
  if (level.beforeAndAfterObject) level.beforeAndAfterObject->SetActive(false);
  PhotoFilters::PostEffectController::SplitAction.Raise(0);
  level.fullScreenHandler->fullScreenButton->SetActive(false);
  level.screenShotCamera->GetObject()->SetActive(true);
  bridalPartyFooter->SetActive(true);
  // Awaited before anyone comes in, because it changes the camera by which OffStage measures the
  // starting points.
  if (IsMakeupLevel()) co_await PrepareThePortrait();

  const std::vector<std::string> companions = InviteCompanions();
  // Filled before the first report, which sends these names along.
  std::ranges::transform(companions, std::back_inserter(bridalPartyCompanionNames), GetCharacterName);
  Report(GameAction::shown);
  // The figures have to be unpacked before Spawn makes them. A chosen companion is a picture
  // already in the level and needs none of this.
  if (!level.IsCompanionMode) co_await UnpackFigures(companions);
  // Whatever keeps the party away, the player goes on.
  float seconds = 0;
  Guard("bridal party", [&] {
    seconds = level.IsCompanionMode ? JoinTheCompanion()
                                    : UpdateBridalPartyLayout(companions, PartyLevel().bridalPartyLayoutName);
  });
  // Waits for the entrances, but at least until the curtain has gone. With a transition of 5 and a
  // setup delay of 2 seconds the minimum is 3.2, which ends 5.2 or more after Begin, while the
  // curtain goes at about 5.05.
  co_await Seconds(std::max(seconds, transitionDuration - bridalPartySetupDelay + 0.2f));

  // Only now, with everyone in place, can hands meet.
  TakeHands();
  confettiManager->PlayRandomConfetti();
  // The countdown starts when the panel has opened, so the time spent on entrances does not use it
  // up.
  nextButton->EnablePanel([this](bool isOpen) {
    if (isOpen) CheckForTimer();
  });
}

// Nobody has dressed her: she borrows the clothes that she wears as a guest in other levels.
Routine BridalParty::PrepareThePortrait() {
  Level().screenShotCamera->GetObject()->SetLocalPosition(portraitPosition);
  Level().screenShotCamera->fieldOfView = portraitFieldOfView;
  CharacterModel& model = *Level().m_playerCharacter;
  std::vector<std::string> clothes =
      GameDataManager::CompanionLooks().GetAttire(Level().EventType(), model.modelId);
  // Of the borrowed clothes only dress, top and bottom are kept; the rest of the look stays as the
  // player made it.
  std::erase_if(clothes, [](const std::string& item) {
    return !item.starts_with("dress_") && !item.starts_with("top_") && !item.starts_with("bottom_");
  });
  const RoutineHandle dressing = StartRoutine(model.Wear(clothes));
  // Waits two seconds at most. Dressing that takes longer goes on while the finale does too.
  co_await Until([dressing, end = Time::Now() + 2] { return !dressing.IsRunning() || Time::Now() > end; });
}

// Three cases: alone in the middle, beside the companion, or hand in hand with her. The last needs
// a free limb on the player's figure.
float BridalParty::JoinTheCompanion() {
  const bool isAlone = RunState::goAloneCompanion;
  const auto* hand = Model().GetInChildren<Limb>();
  const bool areHandInHand = !isAlone && hand && hand->IsFree();
  glm::vec2 scale = Model().LocalScale();
  if (areHandInHand) {
    // Mirrors the figure. TakeHands later recognises this case by the negative scale.
    scale.x = -scale.x;
    // The step it answers is not used, because the place for this pair is fixed below.
    MakeRoom(*Level().m_playerCharacter, true);
  }
  const glm::vec2 place(isAlone ? 0 : -1.15f, Model().LocalPosition().y);
  const Entrance entrance{{place, scale, Ease::Linear, 1.5f, 2.5f}, CharacterIntroAnimation::SlideFromLeft};
  IntroduceCharacter(Model(), entrance);
  Object& companion = *Level().companionRenderer->GetObject();
  companion.SetActive(true);
  // Put out of sight on the right before SetCompanionPosition, so that she is not seen at her old
  // place.
  companion.SetLocalPosition({OffStage(), companion.LocalPosition().y, 0});
  Level().SetCompanionPosition(true);
  if (areHandInHand) {
    Level().companionRenderer->sortingOrder = Limb::kHeldOrder;
    CloseTheCompanionsHand();
    // Ends movements already running on her, since two of them would pull at the same x. The new
    // one takes 1.5 seconds after a wait of 2.5, the same figures as the player's entrance, and
    // stops nearer: for a position of 1.5 at 1.07.
    Tweens::Kill(&companion);
    tween::MoveX(&companion, Level().companionPosition.x - kCloser, 1.5f).Delay(2.5f).Ease(Ease::Linear);
  }
  // Counts the player's entrance alone: 1.5 + 2.5 = 4 seconds.
  return Arrangement{entrance, {}}.Seconds();
}

// Until somebody takes it, it hangs open. A companion is one picture, so there is another of her.
void BridalParty::CloseTheCompanionsHand() {
  const Ref<Sprite> open = Level().companionRenderer->sprite;
  if (!open) return;
  // The picture may arrive later, and until then the open hand stays. If there is none of that
  // name, it stays for good.
  StartRoutine(AssetBundleAPIBehaviour::Instance().GetContentPiece(
      ItemCanvas::Companion, open->name + "_hand", [](Ref<Sprite> sprite) {
        if (sprite) Level().companionRenderer->sprite = sprite;
      }));
}

float BridalParty::UpdateBridalPartyLayout(const std::vector<std::string>& companions,
                                           const std::string& customName) {
  CharacterModel& model = *Level().m_playerCharacter;
  auto arrangement = Arrange(PartyLayouts(), model.modelId, companions, customName);
  // Nothing has been moved or raised yet, so the player's figure simply stays where it is.
  if (!arrangement) return 0;
  // Goes before MakeRoom, which sets some drawing orders outright and takes others from the
  // wheelchair as it is then.
  model.RaiseLayers(100);
  if (const float aside = MakeRoom(model, companions.size() == 1); aside > 0) {
    // Everyone moves by the same amount, so the distance between them holds: with a step of 0.55
    // places at -1 and 1.2 become -1.55 and 0.65.
    arrangement->player.to.Postition.x -= aside;
    for (Entrance& companion : arrangement->companions) companion.to.Postition.x -= aside;
  }
  IntroduceCharacter(Model(), arrangement->player);
  // Each companion gets a wing layer of her own, -5 and then -6. One that cannot be made is
  // skipped, and the others still come in.
  for (int i = 0; i < std::ssize(companions); ++i)
    if (Object* companion = Spawn(companions[i], AttireOf(companions, i), -5 - i)) {
      IntroduceCharacter(*companion, arrangement->companions[i]);
      if (companions.size() == 1) partner_ = companion;
    }
  return arrangement->Seconds();
}

// Looks at the signs of the scales to see who is turned to whom. Without a limb on the player's
// figure nothing happens.
void BridalParty::TakeHands() {
  auto* hand = Model().GetInChildren<Limb>();
  if (!hand) return;
  // The companion is a picture and has no limb to give, hence the null.
  if (Level().IsCompanionMode && Model().LocalScale().x < 0) hand->Take(nullptr);
  // Beside a groom whom the player has chosen, whoever else has come is a guest.
  const bool hasGroom = HasSprite(Level().m_playerCharacter->groom);
  // A negative product means that one of the two is mirrored and the other not, as with 1 and -1.
  // Only a pair has a partner_, so in a group of three no hands are joined.
  if (partner_ && !hasGroom && partner_->LocalScale().x * Model().LocalScale().x < 0)
    hand->Take(partner_->GetInChildren<Limb>());
}

// Null if the model cannot be made. Wings are put on their layer only after dressing, because the
// figure is asked whether it wears them.
Object* BridalParty::Spawn(const std::string& model, const std::vector<std::string>& attire, int wingLayer) {
  CharacterModel* figure = CharacterModel::Make(model, Level().m_gamelayArea.Get());
  if (!figure) return nullptr;
  if (auto* man = figure->Get<NonPlayingCharacterModel>()) {
    man->DressUp(attire);
    for (const std::string& item : wings)
      if (man->HasDressUpItem(item)) man->SetDressUpItemLayer(item, wingLayer);
  } else {
    figure->DressUp(attire);
  }
  figure->GetObject()->name = model;
  return figure->GetObject();
}

// Half the width of the view at depth 0 plus half a gown, but at least 7. With a half height of 5,
// an aspect of 0.5 gives 6.5 and so 7, while an aspect of 1 gives 9. It is measured at each call
// because the camera can have been moved for the portrait.
float BridalParty::OffStage() {
  constexpr float kHalfOfAGown = 4;
  const Camera& view = *Level().screenShotCamera;
  return std::max(
      7.f, view.HalfHeightAt(-view.GetObject()->WorldPosition().z) * Camera::Main()->Aspect() + kHalfOfAGown);
}

// Puts the figure at its goal first and then, for a slide, back to the edge at the same height. So
// an entrance of None is already finished, and PopIn happens on the spot.
void BridalParty::IntroduceCharacter(Object& character, const Entrance& entrance) {
  const CharacterTransform& to = entrance.to;
  character.SetLocalScale({to.Scale, 1});
  character.SetLocalPosition({to.Postition, 0});
  using enum CharacterIntroAnimation;
  if (entrance.introAnimation == None) return;
  if (entrance.introAnimation != PopIn)
    character.SetLocalPosition(
        {entrance.introAnimation == SlideFromLeft ? -OffStage() : OffStage(), to.Postition.y, 0});
  Tween intro = entrance.introAnimation == PopIn
                    ? tween::PunchScale(&character, character.LocalScale() * 1.2f, to.TransformTime)
                    : tween::MoveX(&character, to.Postition.x, to.TransformTime);
  intro.Delay(to.TransformDelay).Ease(to.TransformEase);
}

// ---------------------------------------------------------------------------------------------- next

void BridalParty::CheckForTimer() {
  // Cancelled first, so that opening the panel again does not leave two countdowns running.
  CancelCalls(kIdle);
  CallRepeating(kIdle, 2, 1, [this] { SwitchScreen(); });
}

void BridalParty::SwitchScreen() {
  // While a video plays the test stops before the subtraction, so the countdown pauses. An
  // idleTime of 10 moves on at the tenth counted call.
  if (QorvAdHelper::isWatchingVideo || --idleTime > 0) return;
  // Set before going on, so that it is in place for whatever is reported from there.
  QorvFireBaseEvents::transitionToEndScreen = "auto_time_over";
  OnClickNextFromBridal();
}

// The countdown and the button both go first, so that neither can start a second picture while
// this one is being taken.
void BridalParty::OnClickNextFromBridal() {
  CancelCalls(kIdle);
  nextButton->GetObject()->SetActive(false);
  Report(GameAction::next);
  StartRoutine(TakePictureAndGo());
}

Routine BridalParty::TakePictureAndGo() {
  // The picture must be finished before the scene is left, since it shows the figures on this
  // stage.
  co_await Level().CaptureScreen();
  Level().SendToClient();
}

void BridalParty::Report(GameAction action) const {
  QorvFireBaseEvents::LogBridalParty(action, GetCharacterName(Level().m_playerCharacter->modelId),
                                     bridalPartyCompanionNames);
}
