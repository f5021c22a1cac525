#pragma once
// Components of which one lives for the whole run.
#include "engine/object/object.h"

// Makes the first component of its kind the one, which survives scene loads; the objects of later ones are
// destroyed. Call it in OnCreate. Answers whether this is the one.
template <class T>
bool BecomeTheOne(engine::Ref<T>& instance, T* component) {
  if (instance && instance != component) {
    component->GetObject()->Destroy();
    return false;
  }
  instance = component;
  component->GetObject()->SurviveSceneLoads();
  return true;
}
