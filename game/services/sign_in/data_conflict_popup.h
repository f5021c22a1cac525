#pragma once
// Shows the progress in the cloud beside that of this device, and lets the player choose:
// the template "ProgressFoundPopup".
#include <functional>
#include <optional>
#include <string>

#include "engine/object/component.h"

namespace engine {
class Image;
class Label;
class Object;
class Sprite;
}  // namespace engine

// What a player sees of a saved game.
struct DataConflict {
  int coins = 0, diamonds = 0, levels = 0;

  // Of the player's state as JSON, none when that cannot be read; that of the running game.
  static std::optional<DataConflict> Of(const std::string& savedGame);
  static DataConflict OfThisDevice();
};

// One side of the popup.
class RestoreInfoUI : public engine::Component {
 public:
  COMPONENT_TYPE(RestoreInfoUI)
  engine::Ref<engine::Label> coinCount, diamondCount, levelCount;
  void SetInfo(const std::optional<DataConflict>& progress);
};

class DataConflictPopup : public engine::Component {
 public:
  COMPONENT_TYPE(DataConflictPopup)
  engine::Ref<RestoreInfoUI> cloudInfo, deviceInfo;
  // The looks of the two buttons when this device is further than the cloud.
  engine::Ref<engine::Image> continueImage, restoreImage;
  engine::Ref<engine::Sprite> continueSprite, restoreSprite;
  engine::Ref<engine::Label> continueText, restoreText;

  // Asks the player on a screen, unless the question is there already, and carries out the choice. It calls
  // back when that is done and no popup about it is left. The source names the occasion in reports: "auto" at
  // the first start, or "sign_in_popup".
  static void Open(engine::Object* screen, const std::string& source, std::function<void()> onSettled = {});

  void OnYes();
  void OnNo();
  // Leaves the question open: nothing goes to the cloud, and the next start asks again.
  void Close();

 private:
  void OnCreate() override;
  void Show(const std::optional<DataConflict>& cloud, const DataConflict& device);
  void Keep();

  std::string source_;
  std::function<void()> onSettled_;
  int deviceLevels_ = 0;
};
