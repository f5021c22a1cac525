/*
 * Reads companion looks from XML nodes and searches the list of them by model or theme. Both list
 * searches share one filter that is told which text field to compare, and they return copies in
 * list order, so a caller may change the result freely. GetAttire goes by the model alone.
 */
#include "game/gamedata/look/companion_looks.h"

#include <algorithm>
#include <pugixml.hpp>

#include "engine/core/log.h"
#include "engine/core/text.h"

CompanionLook::CompanionLook(const pugi::xml_node& companion) {
  std::string texts[3];
  int part = 0;
  // Only elements count as parts, so comments and loose text between them do not shift the order.
  // Parts after the third are ignored, and missing ones stay empty. A third part "veil_1|shoes_2"
  // becomes two items.
  for (pugi::xml_node child : companion.children())
    if (child.type() == pugi::node_element && part < 3) texts[part++] = engine::Trim(child.text().get());
  themeName = texts[0];
  modelName = texts[1];
  attire = engine::Split(texts[2], '|');
}

// The member pointer picks the field, and the comparison is exact, including upper and lower case.
static std::vector<CompanionLook> With(const std::vector<CompanionLook>& looks,
                                       std::string CompanionLook::*field, const std::string& value) {
  std::vector<CompanionLook> found;
  std::ranges::copy_if(looks, std::back_inserter(found),
                       [&](const CompanionLook& look) { return look.*field == value; });
  return found;
}

std::vector<CompanionLook> CompanionLooksScriptableObject::GetLooksByModel(const std::string& model) const {
  return With(companionLookList, &CompanionLook::modelName, model);
}
std::vector<CompanionLook> CompanionLooksScriptableObject::GetLooksByTheme(const std::string& theme) const {
  return With(companionLookList, &CompanionLook::themeName, theme);
}

std::vector<std::string> CompanionLooksScriptableObject::GetAttire(const std::string& theme,
                                                                   const std::string& model) const {
  auto look = std::ranges::find(companionLookList, model, &CompanionLook::modelName);
  if (look != companionLookList.end()) return look->attire;
  engine::LogInfo("companionArr is null for {} with model {}", theme, model);
  return {};
}
