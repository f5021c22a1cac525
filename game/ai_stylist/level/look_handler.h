#pragma once
// Finds the items of a ready-made look, and has the styling screen put them on.
#include <optional>
#include <string>

#include "engine/object/component.h"
#include "game/gamedata/look/ai_looks.h"

namespace Qorv::AIStylist {

class AIStylist2DLookHandler : public engine::Component, public LookOnModel {
 public:
  COMPONENT_TYPE(AIStylist2DLookHandler)
  static inline engine::Ref<AIStylist2DLookHandler> Instance;

  // By what stands before the number, in any letter case. None, with a warning, for an unknown one.
  static MyGame::Category GetCategoryFromFileName(const std::string& fileName);

  // Begins to load the items of all the level's looks, once.
  void Initialize();
  // The look takes the place of all that she wears.
  void Wear(const std::string& aiLookName);
  // From now on it counts: the check mark, the way to "Done", the best score.
  static void CountAsUsed();

  // The groom who was there before the look.
  void RestoreGroomAfterAI();

 private:
  void OnCreate() override { Instance = this; }
  engine::Routine LoadAIStylistItems();
  void SnapshotGroomBeforeAI();
  void GetItemsByAiLookName(const std::string& aiLookName);

  bool isInitialized = false;
  std::optional<int> groomBefore_;
};

}  // namespace Qorv::AIStylist
