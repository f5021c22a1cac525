/*
 * Sets up one contestant's model, companion and background and, after each frame's updates, aims a
 * camera so that the subject fits a window of the interface. InitCharacterModel has to come first,
 * because the companion's place and the item places read the model it makes. ShowIn then supplies
 * the window, from which OnLateUpdate derives scale, camera and background anew each time. Subject
 * decides what must fit, so a companion, a record or the end of the close-up changes the framing
 * at the next update.
 */
#include "game/results/compare/look_stage.h"

#include "engine/render/screen.h"
#include "engine/resources/resources.h"
#include "engine/tween/objects.h"
#include "engine/tween/scene.h"
#include "game/character/backdrop.h"
#include "game/character/character_model.h"
#include "game/character/sprites.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/companions.h"
#include "game/gamedata/look/default_looks.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/results/opponent/bot_preloader_assets.h"

using namespace engine;

COMPONENT(LookStage, (isPlayer, camera, figures, background, companion, winGlow, outOfFocus, loserShade), ())

namespace {

// On the models' canvas. The hem of a wide gown may leave a narrow window.
constexpr Box kFigure{{-3.2f, -7.1f}, {3.2f, 7.1f}};
constexpr float kBesideHer = 4.4f, kRecord = -3.7f;  // how far a companion or a groom reaches, and a record
constexpr Box kFace{{-0.95f, 3.3f}, {0.95f, 7.2f}};
constexpr float modelOffsetXPos = 14;

// Until her look brings its own. A tone belongs to one model; the level's own always fits.
std::string OpponentsSkin() {
  // With CurrentSkintone 3 this asks for "skintone_3"; an unknown tone, or one without coordinates
  // for the current model, gives way to the default.
  const std::string tone = "skintone_" + std::to_string(RunState::CurrentSkintone);
  const OutfitInfo* layout = GameDataManager::GetOutfitInfo(MyGame::Category::Skintone, tone);
  return layout && layout->GetCoordinates(RunState::CurrentModelName) ? tone : GameDatas::defaultSkintone;
}

}  // namespace

void LookStage::InitCharacterModel() {
  isCloseUp_ = QorvPlayerState::GetLevelType() == MyGame::LevelType::Makeup;
  // The callback holds the background's reference and not the stage, and tests it before use,
  // since the picture may arrive later.
  Qorv::GameManager::GetBGSprite(CurrentLevel::mode, CurrentLevel::id, [shown = background](Sprite* sprite) {
    // The look's own background may have come first.
    if (shown && !shown->sprite) shown->sprite = sprite;
  });

  model_ = CharacterModel::Make(isPlayer ? CustomerFigure() : RivalFigure(), figures.Get(), isPlayer);
  model_->LoadModelSkin(RunState::CurrentModelName);
  model_->LoadModelPose(isPlayer ? GameDatas::defaultSkintone : OpponentsSkin());
  model_->HandleDefaultHairVisibility();
  // Also under a look: one that lacks a garment must not leave her bare.
  model_->LoadInnerwear(RunState::CurrentInnerWear);
  // The player's model loads its own pictures, while the rival takes those that BotPreLoaderAssets
  // has gathered. Without a preloader the rival gets none in this step.
  if (isPlayer) model_->ActualImageLoader();
  else if (const auto& preloader = BotPreLoaderAssets::Instance)
    model_->ActualImageLoader(preloader->botSpriteHolderList);
  model_->UpdateList();
  HideModelFromScreen();
}

// Reads the model's id, so the model must exist. Without a config, a companion picture or an entry
// for this theme, pose and picture, the companion stays where it is.
void LookStage::SetupCompanionCoordinates() {
  const auto* config = Resources::Get<CompanionCoordinatesConfig>("CompanionCoordinatesConfig");
  if (!config || !companion->sprite) return;
  const CompanionCoorindateData place = config->GetCoordinate(
      CurrentLevel::Theme(), MyGame::GameVariables::GetCharacterPoseByModelName(model_->modelId),
      companion->sprite->name);
  if (place.IsEmpty()) return;
  companion->GetObject()->SetLocalPosition(place.coordinationForCompare);
  companion->GetObject()->SetLocalScale(place.scaleForCompare);
}

// Places the camera at once instead of waiting for the next late update, so it does not show an
// old framing first. With null the camera is off and OnLateUpdate returns immediately.
void LookStage::ShowIn(Rect* window) {
  window_ = window;
  camera->SetEnabled(window);
  OnLateUpdate();
}

void LookStage::HideModelFromScreen() {
  // A slide still running would go on moving the figures after they have been put aside, to the
  // left for the player and to the right for the opponent.
  Tweens::Kill(figures.Get());
  figures->SetLocalPosition({isPlayer ? -modelOffsetXPos : modelOffsetXPos, 0, 0});
}

void LookStage::MoveModelIn(float seconds) {
  Tweens::Kill(figures.Get());
  tween::MoveX(figures.Get(), 0, seconds).Ease(Ease::OutCubic);
}

// Needs a model and a window. Corners 0 and 2 are opposite ones, the lowest and the highest, so
// the clamp moves a place outside of the window to its nearest edge.
glm::vec3 LookStage::ScreenPlaceOf(MyGame::Category category) const {
  const glm::vec2 place = camera->WorldToScreen(model_->GetItemPosition(category, false));
  // A close-up does not show all that was scored.
  const auto corners = window_->WorldCorners();
  return glm::clamp(glm::vec3(place, 0), corners[0], corners[2]);
}

// An empty optional equals neither true nor false, so it puts out the glow and also takes the
// background back to the default colour.
void LookStage::ShowVerdict(std::optional<bool> hasWon) {
  winGlow->GetObject()->SetActive(hasWon == true);
  tween::Tint(background.Get(), hasWon == false ? loserShade : Color(), 0.3f);
}

Box LookStage::Subject() const {
  if (isCloseUp_) return kFace;
  Box subject = kFigure;
  if (companion->sprite || (model_ && HasSprite(model_->groom))) subject.max.x = kBesideHer;
  if (model_ && HasSprite(model_->music)) subject.min.x = kRecord;
  // Mirrored figures swap the sides on which companion and record stand. With a companion, -3.2 to
  // 4.4 becomes -4.4 to 3.2. The face needs no such turn, being as wide on both sides.
  const bool isMirrored = figures->LocalScale().x < 0;
  return isMirrored ? Box{{-subject.max.x, subject.min.y}, {-subject.min.x, subject.max.y}} : subject;
}

void LookStage::OnLateUpdate() {
  if (!window_) return;
  const glm::vec2 screen = Screen::Size();
  const auto corners = window_->WorldCorners();
  const Box window{corners[0], corners[2]}, subject = Subject();
  const glm::vec2 fits = window.Size() / subject.Size();
  // The smaller ratio lets the whole subject fit both ways. A window of 640 by 1420 pixels gives
  // 100 pixels per unit for the plain figure, which is 6.4 by 14.2 units.
  const float pixelsPerUnit = std::min(fits.x, fits.y);
  // A window without width or height would lead to a division by zero below.
  if (pixelsPerUnit <= 0) return;

  // She stands on the window's lower edge; of a face, the upper edge counts.
  const float bottom = isCloseUp_ ? subject.max.y - window.max.y / pixelsPerUnit
                                  : subject.min.y - window.min.y / pixelsPerUnit;
  camera->viewPosition = {window.min.x / screen.x, 0};
  camera->viewSize = {window.Size().x / screen.x, 1};
  // The view takes the full screen height, so the size is half of that height in units: 1920
  // pixels at 100 per unit give 9.6. With the window's lower edge at pixel 200, bottom is -9.1,
  // and her feet at -7.1 land on that edge.
  camera->size = screen.y / pixelsPerUnit / 2;
  camera->GetObject()->SetLocalPosition({subject.Center().x, bottom + camera->size, -10});

  const glm::vec2 middle(subject.Center().x, bottom + camera->size);
  const float width = window.Size().x / pixelsPerUnit;
  // The background gets the middle and the half extents of what the camera sees, so it has to be
  // fitted again whenever the window or the subject changes.
  const PaintedPlace::Fit place = PaintedPlace::Behind(1, middle, {width / 2, camera->size});
  background->GetObject()->SetLocalScale(glm::vec3(place.scale));
  background->GetObject()->SetLocalPosition({0, place.y + PaintedPlace::kMiddle * place.scale, 0});
  outOfFocus->Cover(isCloseUp_ ? 1 : 0);
}
