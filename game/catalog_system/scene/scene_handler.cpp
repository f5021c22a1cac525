/*
 * Opens and closes the catalogue scene and runs it while it is shown. Open checks the id, selects
 * the catalogue and loads the scene on top of the current one. OnStart then begins LoadAsync,
 * which fetches the bundles, spawns the model and lets the panel make its cards. Cards send chosen
 * items back through ApplyItem and LeavePlace. Changes to the model or the zoom set isPictureOld_,
 * and OnLateUpdate answers with a new picture for the panel.
 */
#include "game/catalog_system/scene/scene_handler.h"

#include <algorithm>
#include <utility>

#include "engine/core/log.h"
#include "engine/render/screen.h"
#include "engine/tween/tween.h"
#include "game/analytics/events/catalogues.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/catalog_system/scene/panel.h"
#include "game/character/character_model.h"
#include "game/character/model/unpack_figures.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/ui/cameras/main_camera_handler.h"

using namespace engine;
using MyGame::Category;
using Qorv::GameManager;

COMPONENT(CatalogSceneHandler,
          (catalogInterface, modelPivotPosition, environmentCamera, mainCameraHandler, animationDuration),
          (ScaleInModel, ScaleOutModel))

namespace {

constexpr const char* kScene = Strings::SCENE_CATALOG_SCENE;
constexpr const char* kFirstLook = "default_1";

// The figures' canvas, about as large as it is shown: a much larger picture would shrink to jagged edges.
std::unique_ptr<Surface> MakeModelPicture() {
  // Four fifths of the screen's height, at most 1775, with the width in the ratio 800 to 1420. A
  // screen 2000 high gives 901 by 1600, and the cap gives 1000 by 1775. The multiplication has to
  // come before the division, since 800 / 1420 alone is 0 in integers.
  const int height = std::min(Screen::Size().y * 4 / 5, 1775);
  return std::make_unique<Surface>(height * 800 / 1420, height, "catalogue model");
}

}  // namespace

// --- Opening and closing ---

bool CatalogSceneHandler::IsOpen() { return Scenes::WillBeOpen(kScene); }

void CatalogSceneHandler::Open(int catalogId, const char* buttonName, int page) {
  if (IsOpen()) return;
  // A remote table may name a catalogue that this version does not have.
  const CatalogData& data = GameManager::catalogConfig->catalogData;
  if (!data.GetCatalogDataStore(catalogId) || data.GetCatalogDataInfoList(catalogId).empty()) {
    // Otherwise the scene clears this flag when it is created or destroyed. Here no scene will
    // come, so it is cleared by hand. The selection is still untouched at this point.
    RunState::CatalogThumbClicked = false;
    return LogError("[CatalogSceneHandler:] QORV_ERROR: there is no catalogue {}", catalogId);
  }
  // Must be done before the scene starts, because OnStart closes it again when no item is
  // selected.
  GameManager::InitCurrentSelectedCatalogItem(catalogId, "");
  LevelLoader::LoadLevelAdditive(kScene);
  QorvFireBaseEvents::DisplayCatalogStoreEvent("tap", page, buttonName);
}

// Open does nothing while IsOpen holds, so the close has to come first and must already show in
// the answer of WillBeOpen.
void CatalogSceneHandler::UnloadAndLoadCatalog(int catalogId) {
  CloseIfOpen();
  Open(catalogId, "more_catalog_thumb");
}

void CatalogSceneHandler::CloseIfOpen() {
  if (IsOpen()) LevelLoader::UnloadAdditive(kScene);
}

void CatalogSceneHandler::OnCreate() {
  Instance = this;
  // The answer is true even when the panel refuses to close, during the opening for example, so
  // the key is taken in either case.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonHandler();
    return true;
  });
  CallLater("DisableCatalogThumbClicked", 1, [] { RunState::CatalogThumbClicked = false; });
  // The lists must be filled before LoadAsync makes the cards, which ask IsHot and IsPerfect for
  // their tags.
  InitHotPerfectItems();
  // Without a level the setting keeps its former value.
  if (const GameMode mode = CurrentLevel::mode; mode != GameMode::NONE)
    Saved::HandleOutfitUnlockByViedo =
        mode == GameMode::Multiplayer ? Saved::ShowWatchVideoMP : Saved::ShowWatchVideoSD;
}

void CatalogSceneHandler::OnStart() {
  if (!GameManager::CurrentSelectedCatalogItem) return CloseIfOpen();
  // The same look goes to InitSidePanelContent later. The two must agree, because a card is
  // highlighted at the opening only if it belongs to that look and is also the selected item.
  GameManager::InitCurrentSelectedCatalogItem(GameManager::CurrentSelectedCatalogItem->catalogid, kFirstLook);
  StartRoutine(LoadAsync(*GameManager::CurrentSelectedCatalogItem));
}

// Covers a scene that goes before the delayed call from OnCreate has run.
void CatalogSceneHandler::OnDestroy() { RunState::CatalogThumbClicked = false; }

void CatalogSceneHandler::OnBackButtonHandler() {
  if (catalogInterface->HandleBackButton()) catalogInterface->OnLockedPanelCloseClick();
}

// --- The items ---

CatalogRows CatalogSceneHandler::InDisplayOrder(CatalogRows rows) {
  // The pair compares categories first and the sequence second, so category 1 with sequence 9
  // stands before category 2 with sequence 1. Rows equal in both keep the order of the table, and
  // the caller's list is not changed, as the rows are taken by value.
  std::ranges::stable_sort(rows, {},
                           [](const auto* row) { return std::pair(row->Category(), row->SequenceOrder()); });
  return rows;
}

// The words are looked for anywhere in the item ids. Items "top_3" and "skirt_1" give Top, a
// further "dress_2" turns that into Dress, and a catalogue with neither word is Dress as well.
ItemCanvas CatalogSceneHandler::CanvasOf(const CatalogRows& rows) {
  auto has = [&](const char* word) {
    return std::ranges::any_of(rows,
                               [=](const auto* row) { return row->item.find(word) != std::string::npos; });
  };
  return has("top") && !has("dress") ? ItemCanvas::Top : ItemCanvas::Dress;
}

void CatalogSceneHandler::InitHotPerfectItems() {
  const GameMode mode = CurrentLevel::mode;
  // Without a level the lists are those of level 1. In multiplayer the event's id takes the place
  // of the level's.
  const int level = mode == GameMode::NONE          ? 1
                    : mode == GameMode::Multiplayer ? GameDatas::MultiPlayerEventID
                                                    : CurrentLevel::id;
  hotItems = GameDataManager::GetHotItemsForLevel(level, mode);
  perfectItems = GameDataManager::GetPefectItemsForLevel(level, mode);
}

bool CatalogSceneHandler::IsHot(const std::string& item) const { return std::ranges::count(hotItems, item); }
bool CatalogSceneHandler::IsPerfect(const std::string& item) const {
  return std::ranges::count(perfectItems, item);
}

Routine CatalogSceneHandler::LoadAsync(const CatalogDataInfo& first) {
  const CatalogData& data = GameManager::catalogConfig->catalogData;
  const CatalogRows rows = InDisplayOrder(data.GetCatalogDataInfoList(first.catalogid));
  const std::string pose(NameOf(first.model)), skintone = CatalogConfig::GetDefaultSkintone(pose);
  // Set before anything is loaded, because the bundle, the thumbnails and the items on the model
  // are all looked up under this canvas.
  canvas_ = CanvasOf(rows);
  catalogInterface->ResetToDefaultBg();
  mainCameraHandler->SetCameraOrtho(first.model, Devices::deviceType());
  mainCameraHandler->SetCameraPosition(false, first.model, Devices::deviceType());

  // Unpacking runs beside the bundle downloads and is only waited for just before the model is
  // made.
  const RoutineHandle figure = StartRoutine(UnpackFigures({pose}));
  auto& content = AssetBundleAPIBehaviour::Instance();
  if (const CatalogDataStore* store = data.GetCatalogDataStore(first.catalogid))
    co_await content.LoadCatalogBundle(canvas_, store->name);
  co_await content.LoadCatalogBundle(
      ItemCanvas::Skintone, GameDataManager::GetOutfitData(Category::Skintone).GetAssetBundleName(skintone));
  co_await figure;
  // The model has to stand before the cards are made: the cards of the first look dress it at
  // once, and ApplyItem passes over a model that is not there.
  SpawnCharacterModel(pose, skintone);
  catalogInterface->InitSidePanelContent(rows, kFirstLook);
}

void CatalogSceneHandler::ApplyItem(const CatalogDataInfo& row) {
  // A background goes straight to the panel's image and is no part of the model's picture, so no
  // new picture is needed.
  if (row.Category() == Category::BG) return ApplyBG(row.item);
  if (characterModel) characterModel->ApplyModelItems(row.Category(), row.item, canvas_);
  isPictureOld_ = true;
}

void CatalogSceneHandler::ApplyBG(const std::string& item) {
  // An item without an outfit record changes nothing, and place_ keeps its value.
  if (!GameDataManager::GetOutfitInfo(Category::BG, item)) return;
  place_ = item;
  StartRoutine(AssetBundleAPIBehaviour::Instance().GetContentPiece(
      canvas_, item, [this](Ref<Sprite> sprite) { catalogInterface->ApplyBg(sprite.Get()); }));
}

// This makes a second tap on a background take it away. With place_ at "bg_4", a tap on "bg_4"
// clears it and returns true, and the next tap returns false, so the card applies it again.
bool CatalogSceneHandler::LeavePlace(const CatalogDataInfo& row) {
  if (row.item != place_) return false;
  place_.clear();
  catalogInterface->ResetToDefaultBg();
  return true;
}

// --- The model ---

CharacterModel* CatalogSceneHandler::Model() const { return characterModel.Get(); }

void CatalogSceneHandler::SpawnCharacterModel(const std::string& pose, const std::string& skintone) {
  characterModel = CharacterModel::Make(pose, modelPivotPosition.Get());
  // The catalogue still opens without a model. ApplyItem and OnLateUpdate both check for one.
  if (!characterModel) return;
  characterModel->LoadModelSkin(pose);
  characterModel->LoadModelPose(skintone);
  characterModel->GetObject()->SetLocalPosition(glm::vec3(0));
  characterModel->InitMaskInteraction();
  isPictureOld_ = true;
}

// She is never seen half dressed. What hangs behind her follows late in the frame, so the picture waits for the next.
void CatalogSceneHandler::OnLateUpdate() {
  // While she is dressing the flag stays set, so the question is asked again each frame until she
  // is ready. Several changes in one frame lead to a single picture.
  if (!isPictureOld_ || !characterModel || characterModel->IsDressing()) return;
  // Cleared before the delayed call, so that a change made in between sets it again and gets a
  // picture of its own.
  isPictureOld_ = false;
  CallLater("TakePicture", 0, [this] {
    // Made at the first picture and used again for the later ones, so its size follows the screen
    // as it was then.
    if (!picture_) picture_ = MakeModelPicture();
    environmentCamera->SetTarget(picture_.get());
    environmentCamera->Render();
    catalogInterface->ShowModel(picture_->Picture());
  });
}

void CatalogSceneHandler::Zoom(float size) {
  Tween::To(this, environmentCamera->size, size, animationDuration, [this](float shown) {
    environmentCamera->size = shown;
    // The panel shows a still picture, so each step of the zoom needs a new one to be seen.
    isPictureOld_ = true;
  });
}
