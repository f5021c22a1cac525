/*
 * Looks up entries of the design mode tables by name or category; where several match, the first
 * counts.
 */
#include "game/boutique_gameplay/session/config.h"

#include <algorithm>

const MYDModelCanvasData& MYDConfig::GetModelCanvasData(const std::string& modelName) const {
  // Returned by reference, so it has to outlive the call.
  static const MYDModelCanvasData none;
  const auto found = std::ranges::find(mydDatabase.list, modelName, &MYDModelCanvasData::modelName);
  return found == mydDatabase.list.end() ? none : *found;
}

const MYDCanvasThemeData& MYDConfig::GetCanvasData(const std::string& modelName,
                                                   const std::string& theme) const {
  static const MYDCanvasThemeData none;
  // An unknown model gives the empty record, which has no themes, so the search ends in none as
  // well.
  const auto& themes = GetModelCanvasData(modelName).themes;
  const auto found = std::ranges::find(themes, theme, &MYDCanvasThemeData::themeName);
  return found == themes.end() ? none : *found;
}

const CanvasTypeSettings* MYDCanvasConfig::GetCanvasTypeSettings(MyGame::Category category) const {
  const auto found = std::ranges::find(canvasTypeSettings, category, &CanvasTypeSettings::canvasType);
  // Points into the vector, so it holds only while the vector is unchanged.
  return found == canvasTypeSettings.end() ? nullptr : &*found;
}
