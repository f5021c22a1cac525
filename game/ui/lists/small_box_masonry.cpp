/*
 * Builds a list whose boxes stand in two columns of differing heights. The list's parent is first
 * made a vertical stack that grows with its content; a row with two columns is then put into it,
 * and the caller's function is asked for each box with its variant and column. That function is
 * expected to size its box with ApplyRootSize, because the columns take their height from the
 * boxes' layout elements.
 */
#include "game/ui/lists/small_box_masonry.h"

#include "engine/ui/layout.h"

using namespace engine;

namespace {

void Stack(LineLayout& layout, float spacing) {
  layout.SetSpacing(spacing);
  layout.SetAlign(AnchorPreset::TopCenter);
  layout.SetControl(true, true);
  layout.SetExpand(false, false);
}

// An element that is as wide as this, and as high as what is in it.
LayoutElement& SetWidth(Object& object, float width) {
  auto& element = *object.GetOrAdd<LayoutElement>();
  element.SetMinWidth(width);
  element.SetPreferredWidth(width);
  element.SetFlexibleHeight(0);
  return element;
}

Object* MakeColumn(std::string_view name, Object* host) {
  Object* column = Object::Make(name, host);
  Stack(*column->Add<VerticalLayout>(), SmallBoxMasonry::Gap);
  SetWidth(*column, SmallBoxMasonry::ColWidth).SetFlexibleWidth(0);
  column->Add<SizeFitter>()->SetFit(Fit::Free, Fit::Preferred);
  return column;
}

}  // namespace

void SmallBoxMasonry::ConfigureThumbnailParent(Object* parent) {
  if (!parent) return;
  // A VerticalLayout that is already there is kept and only set up again; another kind makes room
  // for one.
  if (auto* other = parent->Get<LayoutGroup>(); other && !dynamic_cast<VerticalLayout*>(other)) {
    other->SetEnabled(false);
    parent->Remove(other);
  }
  auto& layout = *parent->GetOrAdd<VerticalLayout>();
  Stack(layout, BlockSpacing);
  layout.SetPadding({.bottom = 10});
  parent->GetOrAdd<SizeFitter>()->SetFit(Fit::Free, Fit::Preferred);
}

void SmallBoxMasonry::SpawnAlternatingColumns(
    Object* parent, int count, const std::function<void(int, SmallBoxVariant, Object*)>& spawnAt) {
  if (!parent || !spawnAt || count < 1) return;
  Object* host = Object::Make("MasonryColumns", parent);
  Stack(*host->Add<HorizontalLayout>(), Gap);
  // Two columns and the gap between them: 2 * 350 + 16 = 716 units.
  SetWidth(*host, 2 * ColWidth + Gap);
  host->Add<SizeFitter>()->SetFit(Fit::Preferred, Fit::Preferred);
  Object* columns[] = {MakeColumn("MasonryColLeft", host), MakeColumn("MasonryColRight", host)};
  // Even indices go left, odd ones right. Left gets tall, short and right gets short, tall, so
  // after every four boxes both columns are equally high again: 410 + 16 + 300 = 726.
  for (int i = 0; i < count; ++i) spawnAt(i, VariantForIndex(i), columns[i % 2]);
}

void SmallBoxMasonry::ApplyRootSize(Object* root, SmallBoxVariant variant) {
  if (!root) return;
  const float height = HeightFor(variant);
  auto& element = SetWidth(*root, ColWidth);
  element.SetIgnored(false);
  element.SetMinHeight(height);
  element.SetPreferredHeight(height);
  element.SetFlexibleWidth(0);
  if (auto* aspect = root->Get<AspectFitter>()) aspect->SetEnabled(false);

  Rect& rect = *root->GetRect();
  // Inside a layout group the parent places the box from the element's values above, so it only
  // has to be told of the change.
  if (root->Parent() && root->Parent()->Get<LayoutGroup>()) return Layout::Changed(rect);
  rect.SetPreset(AnchorPreset::TopCenter);
  rect.SetPivot({0.5f, 1});
  rect.SetSizeDelta({ColWidth, height});
}
