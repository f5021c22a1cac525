#pragma once
// Choosing the model's skin tone: in a level's tray, and on the design screen before a level.
#include <functional>

#include "engine/core/event.h"
#include "engine/ui/image.h"
#include "game/boutique_gameplay/session/config.h"

class ModelThumbnail : public engine::Component {
 public:
  COMPONENT_TYPE(ModelThumbnail)
  using Callback = std::function<void(const MYDSkintonesData&)>;
  engine::Ref<engine::Image> thumbnailIcon;
  engine::Ref<engine::Object> selectionImage;

  // A card for each skin tone of the present model. In a level a tap puts it on.
  static void MakeAll(engine::Object& parent, const Callback& selectionCallBack = {});
  void SelectThumbnail();

 private:
  void UpdateUI();

  MYDSkintonesData _modelData;
  Callback _selectionCallBack;
};

class SkintoneSelection : public engine::Component {
 public:
  COMPONENT_TYPE(SkintoneSelection)
  // Another tone was chosen.
  static inline engine::Event<> UpdateUIAction;
  engine::Ref<engine::Object> contentParent;
  engine::Ref<engine::Image> currentModelImage;

  void OnNextClicked();
  void OnStart() override;

 private:
  void SelectionCallback(const MYDSkintonesData& tone);
};
