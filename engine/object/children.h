#pragma once
#include "engine/object/object.h"

namespace engine {

// Empties a list before it is filled anew.
inline void DestroyChildren(Object& parent) {
  while (!parent.Children().empty()) parent.Children().back()->Destroy();
}

}  // namespace engine
