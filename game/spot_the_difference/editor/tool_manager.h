#pragma once
// The scene "STD_LevelEditor", in which a designer moves, adds and removes the differences of a level.
#include "engine/ui/drop_down.h"
#include "game/spot_the_difference/levels/levels_config.h"

namespace QorvPlugin::STD::Editor {

// A marker on picture A. A press selects it, a drag moves it within the picture, the mouse wheel sizes it.
class SpotPos : public engine::PointerTarget {
 public:
  COMPONENT_TYPE(SpotPos)
  engine::Color selectedColor, unSelectedColor;

  const SpotInfo& Spot() const { return spot_; }
  void Place(const SpotInfo& spot);
  void ChangeColor(bool onSelected);

  unsigned Takes() const override { return Clicks | Drags | Scrolls; }
  void OnPress(const engine::Pointer&) override;
  void OnDrag(const engine::Pointer& pointer) override;
  void OnScroll(const engine::Pointer&, glm::vec2 steps) override;

 private:
  SpotInfo spot_;
};

class ToolManager : public engine::Component {
 public:
  COMPONENT_TYPE(ToolManager)
  static constexpr std::size_t kMostSpots = 10;

  engine::Ref<engine::Image> imageA, imageB;
  engine::Ref<engine::Object> spotPosPrefab;
  engine::Ref<engine::Button> removeSpotButton;
  engine::Ref<engine::Label> levelNumText, levelNameText, spotCountText;
  engine::Ref<engine::DropDown> levelSelectDropdown;

  // Drops what was not saved; the two below save it first.
  void LoadLevel(int index);
  void LoadPreviousLevel() { Turn(-1); }
  void LoadNextLevel() { Turn(1); }

  void AddSpot();
  void RemoveSpot();
  void SpotSelected(SpotPos* spotPos);
  // Takes the markers into the level, and writes the whole table into the data folder, as the game reads it.
  void SavePosition();

 private:
  void OnStart() override;
  void Turn(int by);
  void ShowPictures();

  Level* currentLevel = nullptr;
  std::vector<engine::Ref<SpotPos>> cachedSpotPosList;  // in the order of the level's spots
  engine::Ref<SpotPos> currentSelectedSpotPos;
};

}  // namespace QorvPlugin::STD::Editor
