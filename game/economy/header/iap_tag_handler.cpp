/*
 * Shows its tag only while the saved switch of its kind is exactly 1, read anew at each enable.
 */
#include "game/economy/header/iap_tag_handler.h"

#include "game/persistence/saved.h"

COMPONENT(IAPTagHandler, (tagObject, tagType), ())

void IAPTagHandler::OnEnable() {
  tagObject->SetActive((tagType == IAPTag::Owned ? Saved::OwnTagOn : Saved::FreeTagOn) == 1);
}
