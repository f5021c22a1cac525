#pragma once
// The scene "CatalogScene": one catalogue on its model, over the screen that opened it.
//
//   CatalogSceneHandler::Open(7, "catalog_thumb");
//
// The model stands far from what other cameras see. Her picture is taken when she has changed, and shown by the panel.
#include <memory>
#include <string>
#include <vector>

#include "engine/render/camera.h"
#include "game/catalog_system/data/catalog_data.h"

class CatalogInterface;
class CharacterModel;
class MainCameraHandler;

class CatalogSceneHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogSceneHandler)
  static inline engine::Ref<CatalogSceneHandler> Instance;

  // Open, or on its way.
  static bool IsOpen();
  // Nothing happens while one is open. The button and the page are for the reports.
  static void Open(int catalogId, const char* buttonName, int page = 0);
  // In place of the open one.
  static void UnloadAndLoadCatalog(int catalogId);
  static void CloseIfOpen();

  // The rows by categories, and in each by looks.
  static CatalogRows InDisplayOrder(CatalogRows rows);
  // The canvas under which a catalogue's bundle is kept: Top for one with tops and no dress, else Dress.
  static ItemCanvas CanvasOf(const CatalogRows& rows);

  // --- Set by the scene ---
  engine::Ref<CatalogInterface> catalogInterface;
  engine::Ref<engine::Object> modelPivotPosition;
  engine::Ref<engine::Camera> environmentCamera;
  engine::Ref<MainCameraHandler> mainCameraHandler;
  float animationDuration = 1.5f;

  CharacterModel* Model() const;
  ItemCanvas ContentCanvas() const { return canvas_; }
  // What the level that was chosen last makes of an item.
  bool IsHot(const std::string& item) const;
  bool IsPerfect(const std::string& item) const;

  // Puts it on the model, or behind her.
  void ApplyItem(const CatalogDataInfo& row);
  // Gives her back the catalogue's own place; false when the item is not the place where she stands.
  bool LeavePlace(const CatalogDataInfo& row);
  void ScaleInModel() { Zoom(8); }
  void ScaleOutModel() { Zoom(43); }

  void OnCreate() override;
  void OnStart() override;
  void OnLateUpdate() override;
  void OnDestroy() override;

 private:
  void InitHotPerfectItems();
  engine::Routine LoadAsync(const CatalogDataInfo& first);
  void SpawnCharacterModel(const std::string& pose, const std::string& skintone);
  void ApplyBG(const std::string& item);
  void Zoom(float size);
  void OnBackButtonHandler();

  std::vector<std::string> hotItems, perfectItems;
  engine::Ref<CharacterModel> characterModel;
  ItemCanvas canvas_ = ItemCanvas::Dress;
  std::string place_;  // the item behind her; empty for the catalogue's own
  std::unique_ptr<engine::Surface> picture_;
  bool isPictureOld_ = false;
};
