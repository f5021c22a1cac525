#pragma once
// "Owned" and "free" tags on items, each of which the remote configuration can switch off.
#include "engine/object/object.h"

class IAPTagHandler : public engine::Component {
 public:
  COMPONENT_TYPE(IAPTagHandler)
  enum class IAPTag { Owned, Free };

  engine::Ref<engine::Object> tagObject;
  IAPTag tagType = IAPTag::Owned;

  void OnEnable() override;
};
DESCRIBE_ENUM(IAPTagHandler::IAPTag, Owned, Free)
