#pragma once
#include <string>

#include "engine/object/component.h"

class OEventsListsManager;

// What stands on a row of a list of levels. A list has few of them, and each shows one level after another.
class PooledButton : public engine::Component {
 public:
  // Shows the level at a position of the list, with the translated name of its theme.
  virtual void initObject(int index, const std::string& tagName) = 0;

  engine::Ref<OEventsListsManager> list;  // whose pool it is in
};
