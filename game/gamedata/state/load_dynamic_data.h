#pragma once
// Marks at every start that the home screen has its work of a first visit before it.
#include "engine/object/component.h"

class LoadDynamicData : public engine::Component {
 public:
  COMPONENT_TYPE(LoadDynamicData)
  static inline engine::Ref<LoadDynamicData> dynamicData;

  // Keeps the coin tables in the settings, unless some are there already.
  static void updateMethod();

  void OnCreate() override;
  void OnStart() override;
};
