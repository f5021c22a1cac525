/*
 * Edits one line of UTF-8 text and keeps its label, hint and caret in step. At most one field has
 * the focus, held in a variable that all fields share; Focus makes the previous field leave first.
 * Typing and deleting build a new text and pass it to SetText, which redraws and raises changed
 * only when the text differs.
 */
#include "engine/ui/text_field.h"

#include <glib.h>

#include <glm/common.hpp>

#include "engine/ui/keyboard.h"

namespace engine {

COMPONENT_DERIVED(TextField, Control, (text_, mostLetters_, label_, hint_, caret_), (Focus))

namespace {

Ref<TextField> focused;

// Takes the next letter off a text; empty for a broken byte.
std::string_view NextLetter(std::string_view& text) {
  // GLib answers broken or cut-off bytes with values above the Unicode range. At least one byte is
  // taken off either way, so the loop in Type ends. The text must not be empty.
  bool broken = g_utf8_get_char_validated(text.data(), static_cast<gssize>(text.size())) >= 0x110000;
  std::string_view letter =
      text.substr(0, broken ? 0 : g_utf8_skip[static_cast<unsigned char>(text.front())]);
  text.remove_prefix(broken ? 1 : letter.size());
  return letter;
}

int CountLetters(std::string_view text) {
  int count = 0;
  // Counts the bytes that begin a letter: a two-byte "é" adds one.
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
  // A press on this field keeps the focus, any other press ends it. Leave removes the listener
  // again.
  Pointer::anyPressed.Add(this, [this](const Pointer& pointer) {
    if (Pointer::ClickTargetAt(pointer.position) != this) Leave();
  });
  ShowText();
}

void TextField::Leave() {
  if (focused != this) return;
  // Cleared before ShowText, which hides the caret by it, and before ended, whose listeners may
  // focus another field.
  focused = nullptr;
  Pointer::anyPressed.RemoveAll(this);
  ShowText();
  ended(text_);
}

void TextField::Type(std::string_view typed) {
  std::string text = text_;
  int letters = CountLetters(text);
  while (!typed.empty()) {
    std::string_view letter = NextLetter(typed);
    char32_t code = letter.empty() ? 0 : g_utf8_get_char(letter.data());
    // Broken bytes come as 0 and are dropped here with the control characters. Refused letters do
    // not count towards the limit.
    if (code < ' ' || (filter && !filter(code))) continue;
    if (mostLetters_ > 0 && letters >= mostLetters_) break;
    text += letter;
    ++letters;
  }
  // One call for the whole piece, so changed is raised at most once.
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
  if (const Rect* caret = caret_->GetRect(); caret && label_) {
    // A blank at the end of a full line stands out of it.
    const Box area = label_->GetRect().Area();
    const glm::vec2 end = glm::clamp(label_->End(), area.min, area.max);
    // Moves the caret by the distance between its middle and the end of the text, wherever its
    // pivot is. The 0 as fourth component below leaves out the label's translation, since this is
    // a distance and no place.
    const glm::vec2 away = end - caret->BoundsIn(label_->GetRect()).Center();
    const glm::mat4& world = label_->GetObject()->WorldMatrix();
    caret_->SetWorldPosition(caret_->WorldPosition() + glm::vec3(world * glm::vec4(away, 0, 0)));
  }
}

}  // namespace engine
