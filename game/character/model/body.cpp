// The body under the clothes, and where the model stands.
#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/sprites.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/models.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;
using MyGame::Category;
using MyGame::LevelType;

namespace {

// The loading screen waits for the pose; after so many seconds the template's own body will do.
constexpr double kPosePatience = 5;

// On the same scale as the top, which LoadModelSkin puts at 10 for nearly every model: "brdm_a"
// gets 9, one step below it, and a model not named here gets 10, level with it.
int InnerwearBottomOrder(const std::string& model) {
  if (model == "brd_wh") return 1;
  return model == "brdm_a" || model == "brdind_a" || model == "brdmex_a" || model == "bms_e" ? 9 : 10;
}

// Whatever is missing, be it the layer, the data or the picture, the layer keeps what it shows.
void PutInnerwearOn(SpriteRenderer* layer, const char* folder, const InnerwearData& innerwear) {
  if (!layer || innerwear.IsEmpty()) return;
  auto* sprite = Resources::Get<Sprite>(folder + innerwear.name);
  if (!sprite) return;
  // The third number is a scale and not a depth; 0 stands for full size. So {0.1, -0.4, 0.8} is
  // drawn at 0.8, and {0.1, -0.4, 0} at 1.
  const glm::vec3& place = innerwear.coordination;
  layer->sprite = sprite;
  layer->GetObject()->SetLocalPosition({place.x, place.y, 0});
  layer->GetObject()->SetLocalScale(glm::vec3(place.z == 0 ? 1 : place.z));
}

}  // namespace

void CharacterModel::LoadModelSkin(const std::string& modelName) {
  const LevelType level = QorvPlayerState::GetLevelType();
  SetOrder(undergarmentTop, modelName == "gay_a" ? 11 : 10);
  SetOrder(undergarmentBottom, InnerwearBottomOrder(modelName));
  SetOrder(defaultEyes, 40);
  SetOrder(defaultLips, 40);
  // Above the eyes and lips at 40 on either kind of level.
  SetOrder(getDefaultHairSpriteRenderer(), level == LevelType::Makeup ? 54 : 44);
  SetOrder(defaultShoe, level == LevelType::RudeDiza ? 2 : 12);
  Activate(defaultShoe, level == LevelType::RudeDiza);
}

// The callback runs once, whichever comes first, the pose or the end of the patience. Both share
// it, and the first takes it out: if the pose comes after two seconds, the call at five finds
// nothing left to do.
void CharacterModel::LoadModelPose(const std::string& skintoneID, Callback loadDoneCallback) {
  auto waiting = std::make_shared<Callback>(std::move(loadDoneCallback));
  auto done = [waiting] {
    if (Callback call = std::exchange(*waiting, {})) call();
  };
  LoadItem(Category::Skintone, skintoneID, Route::Look, ItemCanvas::Skintone, done);
  // An unknown id ends LoadItem at once; the callback is then used up, and no timer is needed.
  if (*waiting) CallLater("GiveUpPose", kPosePatience, done);
}

void CharacterModel::LoadInnerwear(int innerID) {
  for (Category part : {Category::InnerwearTop, Category::InnerwearBottom})
    LoadItem(part, EventInfo::GetMultipleItemData(part, innerID));
}

void CharacterModel::LoadGroom(int groomId) {
  LoadItem(Category::Groom, EventInfo::GetMultipleItemData(Category::Groom, groomId));
}

void CharacterModel::SetupDefaultInnerwear() {
  using Config = DefaultInnerwearCoordinationConfig;
  const auto* config = Resources::Get<Config>("DefaultInnerwearCoordinationConfig");
  // The model id has to be the name of a CharacterPose value, because the coordinates are looked
  // up by that value.
  const auto known = TypeOf<MyGame::CharacterPose>().ValueOf(modelId);
  if (!known) return LogError("[CharacterModel:] QORV_ERROR: there is no model {}", modelId);
  if (!config) return;
  const auto pose = static_cast<MyGame::CharacterPose>(*known);
  const MyGame::SubCategory theme = CurrentLevel::Theme();
  PutInnerwearOn(undergarmentTop.Get(), Config::TOP_SPRITE_PATH, config->GetCoordinate(true, theme, pose));
  PutInnerwearOn(undergarmentBottom.Get(), Config::BOTTOM_SPRITE_PATH,
                 config->GetCoordinate(false, theme, pose));
}

void CharacterModel::SetActiveDefaultCrown(bool active) { Activate(defaultCrown, active); }

void CharacterModel::SetPosition() {
  Object& model = *GetObject();
  if (const VersusStage* versus = Versus()) {
    model.SetLocalScale(glm::vec3(5.9f));
    // With companions on show the height is -0.5420815 + 3.8, about 3.258.
    model.SetLocalPosition({0, -0.5420815f + (versus->ShowsCompanions() ? 3.8f : 0), 127.4f});
  } else {
    // The mark may stand anywhere in the id.
    model.SetLocalScale(glm::vec3(modelId.find("_groom") != modelId.npos ? 0.87f : 0.935f));
    model.SetLocalPosition(modelPosition);
  }
}

// Makes room beside an open companion canvas, or for the before and after view. Only x is
// replaced, by a fixed value, so a second call moves nothing further; outside a versus stage
// SetPosition brings the model back to modelPosition.
void CharacterModel::SetModelForFullScreen(bool isBeforeAndAfterActive) {
  const StylingStage* styling = Styling();
  if (!styling || !styling->HasCompanionCanvas()) return;
  if (!styling->IsCompanionOpen() && !isBeforeAndAfterActive) return;
  const glm::vec3 place = GetObject()->LocalPosition();
  GetObject()->SetLocalPosition({-1.15f, place.y, place.z});
}
