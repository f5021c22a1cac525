/*
 * Declares a popup whose close button and back key both end in OnClickClose, told apart by
 * buttonName.
 */
#pragma once
// Introduces the stylist, once.
#include <string>

#include "engine/object/component.h"

namespace Qorv::AIStylist {

class AIStylistFTUEPopup : public engine::Component {
 public:
  COMPONENT_TYPE(AIStylistFTUEPopup)
  void OnClickClose(const std::string& buttonName);
  void OnBackButtonTap() { OnClickClose("back"); }
};

}  // namespace Qorv::AIStylist
