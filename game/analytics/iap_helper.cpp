// Reports whether the device is online each time a scene with this component opens.
#include "engine/device/device.h"
#include "engine/object/component.h"
#include "game/analytics/report.h"

class QorvIAPHelper : public engine::Component {
 public:
  COMPONENT_TYPE(QorvIAPHelper)

  void OnEnable() override {
    analytics::Report("internet").Add("status", engine::Device::IsOnline() ? "1" : "0").Send();
  }
};
COMPONENT(QorvIAPHelper, (), ())
