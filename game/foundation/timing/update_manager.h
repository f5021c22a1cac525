#pragma once
// The frame as events, for whatever is no component or joins and leaves often.
#include "engine/core/event.h"
#include "engine/object/component.h"

// One lives for the whole run; it stands in the first scene.
class UpdateManager : public engine::Component {
 public:
  COMPONENT_TYPE(UpdateManager)
  static inline engine::Ref<UpdateManager> instance;

  static inline engine::Event<> OnUpdateAction;
  static inline engine::Event<> OnLateUpdateAction;
  static inline engine::Event<> OnFixedUpdateAction;

  void OnCreate() override;
  void OnUpdate() override { OnUpdateAction.Raise(); }
  void OnLateUpdate() override { OnLateUpdateAction.Raise(); }
  void OnFixedUpdate() override { OnFixedUpdateAction.Raise(); }
};
