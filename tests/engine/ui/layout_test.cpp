/*
 * Builds trees of rects in code and compares where they end up, written as text: left, top, width
 * and height within the parent. The first tests cover a single rect's anchors, pivot and offsets;
 * the later ones give a parent a layout and check how it places its children. A layout is applied
 * either by rebuilding one group on demand or, for a canvas, by arranging the whole interface as
 * happens before drawing. Sizes are chosen so that the expected numbers can be worked out by hand.
 */
#include "engine/ui/layout.h"

#include <fmt/core.h>
#include <gtest/gtest.h>

#include "engine/render/screen.h"
#include "engine/ui/canvas.h"

using namespace engine;

namespace {

// Leaves anchors and pivot as they are made, which puts the child in the middle of its parent.
Rect& Add(Rect& parent, const char* name, glm::vec2 size) {
  Rect* rect = Object::Make(name, parent.GetObject())->Add<Rect>();
  rect->SetSize(size);
  return *rect;
}

// Without a parent there is nothing to stretch to, so the size delta is the size itself.
Rect& Root(glm::vec2 size) {
  Rect* rect = Object::Make("root")->Add<Rect>();
  rect->SetSizeDelta(size);
  return *rect;
}

// Left, top (from the upper edge), width, height in the parent.
std::string Place(const Rect& rect) {
  Box box = rect.BoundsIn(*rect.Parent()), parent = rect.Parent()->Area();
  // Thousandths are enough to compare, and adding 0 turns -0 into 0, which would otherwise be
  // printed as "-0".
  auto round = [](float value) { return std::round(value * 1000) / 1000 + 0.0f; };
  return fmt::format("{:g} {:g} {:g} {:g}", round(box.min.x - parent.min.x), round(parent.max.y - box.max.y),
                     round(box.Size().x), round(box.Size().y));
}

// Children in their order in the tree; inactive ones are left out, as the layouts leave them out
// too.
std::string Places(const Rect& parent) {
  std::string all;
  for (const Object* child : parent.GetObject()->Children())
    if (child->IsActive()) all += (all.empty() ? "" : ", ") + Place(*child->GetRect());
  return all;
}

TEST(Rect, EachValueCanBeSetAloneInAnyOrder) {
  Rect& parent = Root({200, 100});
  Rect& rect = Add(parent, "child", {50, 20});
  EXPECT_EQ(Place(rect), "75 40 50 20");
  // The anchor goes to the corner while the pivot is still the middle, so half of the rect sticks
  // out: 200 - 25 = 175 and 0 - 10 = -10. Moving the pivot to {1, 1} then brings it inside.
  rect.SetPreset(AnchorPreset::TopRight);
  EXPECT_EQ(Place(rect), "175 -10 50 20");
  rect.SetPivot({1, 1});
  EXPECT_EQ(Place(rect), "150 0 50 20");
  // Upwards is positive, so -5 moves the rect down and its distance from the top grows to 5.
  rect.SetAnchoredPosition({-10, -5});
  EXPECT_EQ(Place(rect), "140 5 50 20");
  rect.SetPreset(AnchorPreset::StretchStretch);
  rect.SetOffsetMin({10, 20});
  // Offsets count from the parent's edges: left 10, right 200 - 30 = 170, bottom 20, top 100 - 40
  // = 60. That is 160 by 40, with 40 left above.
  rect.SetOffsetMax({-30, -40});
  EXPECT_EQ(Place(rect), "10 40 160 40");
  // On a stretched rect the size is kept as a difference to the parent, here 100 - 200 = -100.
  // When the parent grows to 300, the rect becomes 200 wide.
  rect.SetSize({100, 50});
  EXPECT_EQ(rect.Size(), glm::vec2(100, 50));
  parent.SetSizeDelta({300, 100});
  EXPECT_EQ(rect.Size(), glm::vec2(200, 50));
  // Anchors outside the parent are kept as given and match no preset.
  rect.SetAnchors({1.5f, 0}, {1.5f, 0});
  EXPECT_EQ(rect.Preset(), AnchorPreset::None);
}

TEST(Rect, PresetsAreReadBackAsTheyWereSet) {
  Rect& rect = Root({10, 10});
  for (int preset = 1; preset <= 16; ++preset) {
    rect.SetPreset(AnchorPreset(preset));
    EXPECT_EQ(rect.Preset(), AnchorPreset(preset));
  }
}

TEST(Rect, StaysWhereItIsWhenItsObjectIsMovedOrGetsAnotherParent) {
  Rect& first = Root({200, 200});
  Rect& second = Root({50, 50});
  second.GetObject()->SetLocalPosition({1000, 0, 0});
  Rect& rect = Add(first, "child", {20, 20});
  rect.SetPreset(AnchorPreset::TopLeft);
  rect.GetObject()->SetWorldPosition({30, 40, 0});
  // The parent's upper left corner lies at (-100, 100) in the world, so the rect's middle at (30,
  // 40) is 130 to the right of it and 60 below.
  EXPECT_EQ(rect.AnchoredPosition(), glm::vec2(130, -60));
  rect.GetObject()->SetParent(second.GetObject());
  EXPECT_EQ(rect.GetObject()->WorldPosition(), glm::vec3(30, 40, 0));
  EXPECT_EQ(rect.Size(), glm::vec2(20, 20));
}

TEST(Layout, LinesPlaceTheirChildren) {
  struct Case {
    const char* what;
    std::function<void(HorizontalLayout&)> set;
    const char* places;
  };
  // The two visible children are 60 wide together and leave 140 of the 200. In the middle that
  // starts them at 70; shared out, each slot gets 70 more, so the second starts at 20 + 70 = 90.
  // When the layout sets sizes it uses the preferred 30 and 60, and a height of 0 as none is asked
  // for. Filling the line adds (200 - 90) / 2 = 55 to each.
  const Case cases[] = {
      {"one beside the other", [](auto&) {}, "0 0 20 10, 20 0 40 10"},
      {"spacing and padding",
       [](auto& line) {
         line.SetSpacing(5), line.SetPadding({3, 3, 2, 2});
       },
       "3 2 20 10, 28 2 40 10"},
      {"aligned in the middle", [](auto& line) { line.SetAlign(AnchorPreset::MiddleCenter); },
       "70 45 20 10, 90 45 40 10"},
      {"aligned at the lower right", [](auto& line) { line.SetAlign(AnchorPreset::BottomRight); },
       "140 90 20 10, 160 90 40 10"},
      {"reversed", [](auto& line) { line.SetReversed(true); }, "40 0 20 10, 0 0 40 10"},
      {"room is shared without resizing", [](auto& line) { line.SetExpand(true, false); },
       "0 0 20 10, 90 0 40 10"},
      {"sized to what they ask for", [](auto& line) { line.SetControl(true, true); }, "0 0 30 0, 30 0 60 0"},
      {"sized to fill the line", [](auto& line) { line.SetControl(true, true), line.SetExpand(true, true); },
       "0 0 85 100, 85 0 115 100"},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.what);
    Rect& root = Root({200, 100});
    Add(root, "a", {20, 10}).GetObject()->Add<LayoutElement>()->SetPreferredWidth(30);
    // Must take no room and no spacing, or the places of "b" would shift.
    Add(root, "hidden", {99, 99}).GetObject()->SetActive(false);
    Add(root, "b", {40, 10}).GetObject()->Add<LayoutElement>()->SetPreferredWidth(60);
    one.set(*root.GetObject()->Add<HorizontalLayout>());
    Layout::RebuildNow(root);
    EXPECT_EQ(Places(root), one.places);
  }
}

TEST(Layout, ShrinksBetweenPreferredAndLeastSizes) {
  Rect& root = Root({100, 10});
  for (float least : {20.0f, 60.0f}) {
    auto* element = Add(root, "child", {10, 10}).GetObject()->Add<LayoutElement>();
    element->SetMinWidth(least);
    element->SetPreferredWidth(100);
  }
  root.GetObject()->Add<HorizontalLayout>()->SetControl(true, false);
  Layout::RebuildNow(root);
  // The least sizes take 80 of the 100, the preferred ones would take 200. The 20 left over are
  // 1/6 of the 120 wanted, so each child gets 1/6 of its own gap: 20 + 80 / 6 and 60 + 40 / 6.
  EXPECT_EQ(Places(root), "0 0 33.333 10, 33.333 0 66.667 10");
}

TEST(Layout, GridsFillRowsOrColumns) {
  struct Case {
    const char* what;
    std::function<void(GridLayout&)> set;
    const char* places;
  };
  // Three columns take 3 * 10 + 2 * 2 = 34 of the 40; a fourth would need 46. Aligned to the
  // right, the block starts at 40 - 34 = 6, and the shorter last row starts there too instead of
  // moving to the edge by itself.
  const Case cases[] = {
      {"as many columns as fit", [](auto&) {}, "0 0 10 10, 12 0 10 10, 24 0 10 10, 0 12 10 10, 12 12 10 10"},
      {"fixed columns", [](auto& grid) { grid.SetColumns(2); },
       "0 0 10 10, 12 0 10 10, 0 12 10 10, 12 12 10 10, 0 24 10 10"},
      {"fixed rows, column after column", [](auto& grid) { grid.SetRows(2), grid.SetColumnsFirst(true); },
       "0 0 10 10, 0 12 10 10, 12 0 10 10, 12 12 10 10, 24 0 10 10"},
      {"aligned as a whole", [](auto& grid) { grid.SetAlign(AnchorPreset::TopRight); },
       "6 0 10 10, 18 0 10 10, 30 0 10 10, 6 12 10 10, 18 12 10 10"},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.what);
    Rect& root = Root({40, 100});
    // The grid's cell size replaces this one, as the expected 10 by 10 shows.
    for (int i = 0; i < 5; ++i) Add(root, "cell", {1, 1});
    auto* grid = root.GetObject()->Add<GridLayout>();
    grid->SetCellSize({10, 10});
    grid->SetSpacing({2, 2});
    one.set(*grid);
    Layout::RebuildNow(root);
    EXPECT_EQ(Places(root), one.places);
  }
}

TEST(Layout, FollowsChangesBeforeTheNextDrawing) {
  Screen::SetSize(1080, 1920);
  Object* canvas = Object::Make("canvas");
  canvas->Add<Canvas>();
  Rect& list = Add(*canvas->GetRect(), "list", {100, 0});
  list.GetObject()->Add<VerticalLayout>();
  list.GetObject()->Add<SizeFitter>()->SetFit(Fit::Free, Fit::Preferred);
  Rect& first = Add(list, "first", {100, 10});
  Rect& second = Add(list, "second", {100, 20});
  Interface::Arrange();
  EXPECT_EQ(list.Size().y, 30);
  EXPECT_EQ(Place(second), "0 10 100 20");
  // Setting a child's height must reach both the place of its sibling and the height of the list,
  // and does so at the next arranging.
  first.SetHeight(50);
  Interface::Arrange();
  EXPECT_EQ(list.Size().y, 70);
  EXPECT_EQ(Place(second), "0 50 100 20");
  first.GetObject()->Destroy();
  Interface::Arrange();
  EXPECT_EQ(Places(list), "0 0 100 20");
  // What is moved by hand stays there while nothing changes in its group.
  second.SetAnchoredX(500);
  // A newcomer outside the list must not make the list run its layout again, which would put
  // "second" back to its column.
  Add(*canvas->GetRect(), "elsewhere", {5, 5});
  Interface::Arrange();
  EXPECT_EQ(second.AnchoredPosition().x, 500);
}

}  // namespace
