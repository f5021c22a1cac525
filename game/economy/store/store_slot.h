#pragma once
// What the store is made of: tiles, and a header over each section of them.
#include <string>

#include "engine/ui/label.h"

class StoreSlot : public engine::Component {
 public:
  COMPONENT_TYPE(StoreSlot)
  // Of tiles and sections. The numbers are stored.
  enum class Type { NONE = 0, COIN = 1, DIAMOND = 2, WATCHVIDEO = 5, MOREGAMES = 6, SWAPCURRENCY = 8 };
  Type slotType = Type::NONE;

  // Shows what the tile offers.
  virtual void InitSlot() = 0;
  // Its tap.
  virtual void OnClickBuyProduct() = 0;
};
DESCRIBE_ENUM(StoreSlot::Type, NONE, COIN, DIAMOND, WATCHVIDEO, MOREGAMES, SWAPCURRENCY)

class ScrollHeader : public engine::Component {
 public:
  COMPONENT_TYPE(ScrollHeader)
  StoreSlot::Type HeaderType = StoreSlot::Type::NONE;
  engine::Ref<engine::Label> m_headerText;

  const std::string& HeaderText() const { return m_headerText->Text(); }
  void UpdateHeader(const std::string& text) { m_headerText->SetText(text); }
};
