#pragma once
// The stylist within one level: which looks it has, and which of them the player has chosen.
#include <functional>
#include <string>

#include "engine/object/component.h"
#include "game/ai_stylist/config/ai_stylist_config.h"

namespace Qorv::AIStylist {

class AIStylistManager : public engine::Component {
 public:
  COMPONENT_TYPE(AIStylistManager)
  static inline engine::Ref<AIStylistManager> Instance;

  static const AIStylistConfig& CurrentConfig() { return AIStylistConfigManager::Instance().CurrentConfig(); }
  static int GetCurrentLevelNumber() { return AIStylistConfigManager::GetCurrentLevelNumber(); }
  // Null in a level without the stylist.
  static const AIVideoInfos* CurrentEntry();
  // Empty while none is chosen, and outside the styling screen.
  static std::string CurrentLook() { return Instance ? Instance->currentAiLookName : ""; }
  // The player wears it, and it counts.
  static bool IsLookUsed();

  // Fetches the bundles of the chosen level's theme, and tells whether all of them are there.
  static engine::Routine EnsureThemeBundlesDownloaded(std::function<void(bool)> onComplete = {});

  void Choose(const std::string& look) { previousAiLookName = std::exchange(currentAiLookName, look); }
  std::string currentAiLookName, previousAiLookName;

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;
  static engine::Routine PreloadAllThumbnailsAtLevelStart();
};

}  // namespace Qorv::AIStylist
