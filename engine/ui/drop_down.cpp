/*
 * Keeps one chosen index into a list of texts, and shows the texts as rows copied from a template
 * while the list is open. Open builds the rows and listens for presses anywhere; Close hides the
 * list and ends that listening. A new index goes through SetValueQuietly, which keeps it in range
 * and writes the label.
 */
#include "engine/ui/drop_down.h"

#include <algorithm>

#include "engine/ui/scroll_view.h"

namespace engine {

COMPONENT_DERIVED(DropDown, Control, (options_, value_, label_, list_, row_), (Open, Close, SetValue))

void DropDown::OnEnable() {
  Control::OnEnable();
  Close();
  SetValueQuietly(value_);
}

void DropDown::OnDisable() {
  Close();
  Control::OnDisable();
}

void DropDown::SetOptions(std::vector<std::string> options) {
  options_ = std::move(options);
  // The old index is fitted to the new list. Listeners are not told, even when it moves.
  SetValueQuietly(value_);
  if (IsOpen()) MakeRows();
}

void DropDown::SetValue(int value) {
  int before = value_;
  SetValueQuietly(value);
  if (value_ != before) changed(value_);
}

void DropDown::SetValueQuietly(int value) {
  // With three options 7 becomes 2. With none the range is 0 to 0, so the index is 0 and the label
  // is emptied.
  value_ = std::clamp(value, 0, std::max(0, static_cast<int>(options_.size()) - 1));
  if (label_) label_->SetText(options_.empty() ? "" : options_[value_]);
}

bool DropDown::IsOpen() const { return list_ && list_->IsActive(); }

void DropDown::Open() {
  if (!list_ || IsOpen()) return;
  MakeRows();
  list_->SetActive(true);
  Pointer::anyPressed.Add(this, [this](const Pointer& pointer) {
    // The control itself counts as inside: otherwise a press on it would close the list and
    // OnClick would open it again.
    const Object* pressed = Pointer::ObjectAt(pointer.position);
    while (pressed && pressed != GetObject() && pressed != list_.Get()) pressed = pressed->Parent();
    if (!pressed) Close();
  });
}

void DropDown::Close() {
  Pointer::anyPressed.RemoveAll(this);
  if (list_) list_->SetActive(false);
}

void DropDown::MakeRows() {
  for (const Ref<Object>& row : std::exchange(rows_, {}))
    if (row) row->Destroy();
  if (!row_) return;
  const ScrollView* scroll = list_->Get<ScrollView>();
  Object* holder = scroll && scroll->content ? scroll->content->GetObject() : list_.Get();
  for (int i = 0; i < static_cast<int>(options_.size()); ++i) {
    Object* row = Object::Copy(row_.Get(), holder);
    rows_.push_back(row);
    row->SetActive(true);
    if (Label* label = row->GetInChildren<Label>()) label->SetText(options_[i]);
    if (Button* button = row->GetInChildren<Button>())
      button->clicked.Add(this, [this, i] {
        // Closing comes first: when a listener of changed calls SetOptions, the rows are not
        // rebuilt while the click of one is still being handled.
        Close();
        SetValue(i);
      });
  }
}

}  // namespace engine
