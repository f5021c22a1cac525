#pragma once
// Ready-made looks of the people beside the bride.
#include <string>
#include <vector>

#include "engine/core/json.h"

namespace pugi {
class xml_node;
}

struct CompanionLook {
  std::string themeName, modelName;
  std::vector<std::string> attire;  // item ids

  CompanionLook() = default;
  // From the authoring files: three parts in order, the items joined with "|".
  explicit CompanionLook(const pugi::xml_node& companion);
};
DESCRIBE(CompanionLook, themeName, modelName, attire)

struct CompanionLookList {
  std::vector<CompanionLook> companionLooks;
  void Add(CompanionLook companionLook) { companionLooks.push_back(std::move(companionLook)); }
};
DESCRIBE(CompanionLookList, companionLooks)

struct CompanionLooksScriptableObject {
  std::vector<CompanionLook> companionLookList;

  std::vector<CompanionLook> GetLooksByModel(const std::string& model) const;
  std::vector<CompanionLook> GetLooksByTheme(const std::string& theme) const;
  // What the first look of a model wears; the theme only helps the log when there is none.
  std::vector<std::string> GetAttire(const std::string& theme, const std::string& model) const;
};
DESCRIBE(CompanionLooksScriptableObject, companionLookList)
