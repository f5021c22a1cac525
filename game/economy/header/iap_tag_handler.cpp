#include "game/economy/header/iap_tag_handler.h"

#include "game/persistence/saved_properties.h"

COMPONENT(IAPTagHandler, (tagObject, tagType), ())

void IAPTagHandler::OnEnable() {
  tagObject->SetActive((tagType == IAPTag::Owned ? SavedProperties::OwnTagOn : SavedProperties::FreeTagOn) ==
                       1);
}
