#include "engine/ui/text_field.h"

#include "engine/ui/keyboard.h"

namespace engine {

COMPONENT_DERIVED(TextField, Control, (text_, mostLetters_, label_, hint_, caret_), (Focus))

namespace {

Ref<TextField> focused;

// Reads the next letter and moves on. Broken bytes are skipped.
char32_t NextLetter(std::string_view& text) {
  while (!text.empty()) {
    auto first = static_cast<unsigned char>(text.front());
    std::size_t length = first < 0x80 ? 1 : first >= 0xf0 ? 4 : first >= 0xe0 ? 3 : first >= 0xc0 ? 2 : 0;
    if (length == 0 || length > text.size()) {
      text.remove_prefix(1);
      continue;
    }
    char32_t letter = length == 1 ? first : first & (0x7f >> length);
    for (std::size_t i = 1; i < length; ++i) letter = letter << 6 | (text[i] & 0x3f);
    text.remove_prefix(length);
    return letter;
  }
  return 0;
}

int CountLetters(std::string_view text) {
  int count = 0;
  for (char byte : text) count += (byte & 0xc0) != 0x80;
  return count;
}

}  // namespace

TextField* TextField::Focused() { return focused.Get(); }

void TextField::OnEnable() {
  Control::OnEnable();
  ShowText();
}

void TextField::OnDisable() {
  Leave();
  Control::OnDisable();
}

void TextField::SetText(std::string_view text) {
  if (text_ == text) return;
  text_ = text;
  ShowText();
  changed(text_);
}

void TextField::Focus() {
  if (focused == this) return;
  if (focused) focused->Leave();
  focused = this;
  ShowText();
}

void TextField::Leave() {
  if (focused != this) return;
  focused = nullptr;
  ShowText();
  ended(text_);
}

void TextField::Type(std::string_view typed) {
  std::string text = text_;
  int letters = CountLetters(text);
  for (std::string_view rest = typed; !rest.empty();) {
    std::string_view before = rest;
    char32_t letter = NextLetter(rest);
    if (letter < ' ' || (filter && !filter(letter))) continue;
    if (mostLetters_ > 0 && letters >= mostLetters_) break;
    // Broken bytes in front of the letter were skipped: they are not part of it.
    std::size_t length = letter < 0x80 ? 1 : letter < 0x800 ? 2 : letter < 0x10000 ? 3 : 4;
    text += before.substr(before.size() - rest.size() - length, length);
    ++letters;
  }
  SetText(text);
}

void TextField::DeleteLast() {
  std::string text = text_;
  while (!text.empty() && (text.back() & 0xc0) == 0x80) text.pop_back();
  if (!text.empty()) text.pop_back();
  SetText(text);
}

void TextField::ShowText() {
  if (hint_) hint_->SetActive(text_.empty() && focused != this);
  if (label_) label_->SetText(text_);
  if (!caret_) return;
  caret_->SetActive(focused == this);
  if (Rect* caret = caret_->GetRect(); caret && label_) {
    const Rect& label = label_->GetRect();
    caret->SetAnchoredX(std::min(label_->PreferredWidth(), label.Size().x));
  }
}

}  // namespace engine
