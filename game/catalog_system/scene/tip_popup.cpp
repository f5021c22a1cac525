/*
 * Shows a tip and, when it is closed, calls back whoever asked for it, which may bring up the next
 * one.
 */
#include "game/catalog_system/scene/tip_popup.h"

#include <utility>

COMPONENT(CatalogTipPopup, (descriptionText, mainPanel), (OnClickCloseButton))

void CatalogTipPopup::ShowTip(const std::string& localizeKey, std::function<void()> onCloseCallback,
                              bool next) {
  OnCloseEvent = std::move(onCloseCallback);
  continueNext = next;
  descriptionText->SetKey(localizeKey);
  GetObject()->SetActive(true);
  mainPanel->SetActive(true);
}

void CatalogTipPopup::OnClickCloseButton() {
  (continueNext ? mainPanel.Get() : GetObject())->SetActive(false);
  // The stored callback is emptied before it runs, so a callback that calls ShowTip can store its
  // successor without losing it.
  if (auto callback = std::exchange(OnCloseEvent, {})) callback();
}
