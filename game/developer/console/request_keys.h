#pragma once
// Shows the keys of a customer's requests over the game, to find their rows in the tables. It hides when
// another screen opens, since they may no longer be those of its level.
#include <map>
#include <string>
#include <vector>

#include "engine/object/object.h"

class DevConsoleShowCR : public engine::Component {
 public:
  COMPONENT_TYPE(DevConsoleShowCR)

  // A key has one label, however often it is shown.
  void ShowCRKey(const std::string& key);
  void ShowCRKey(const std::vector<std::string>& keys);

 private:
  void OnCreate() override;

  engine::Ref<engine::Object> textPrefab, parent;
  std::map<std::string, engine::Ref<engine::Object>> crTextcaches;
};
