// Scenes may carry the components of two outside trackers. This build has neither service.
#include "engine/object/component.h"

class FBHandler : public engine::Component {
 public:
  COMPONENT_TYPE(FBHandler)
};
COMPONENT(FBHandler, (), ())

class QorvTenjinHandler : public engine::Component {
 public:
  COMPONENT_TYPE(QorvTenjinHandler)
  void OnCreate() override { GetObject()->SurviveSceneLoads(); }
};
COMPONENT(QorvTenjinHandler, (), ())
