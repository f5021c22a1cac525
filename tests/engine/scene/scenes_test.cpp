#include "engine/scene/scenes.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// What is open, with a star behind the active one.
std::string Open() {
  std::string names;
  for (Scene* scene : Scenes::Open()) names += scene->name + (scene == Scenes::Active() ? "* " : " ");
  return names;
}

TEST(Scenes, AreOpenedAndClosedInOrderBetweenFrames) {
  for (const char* name : {"Home", "Shop", "Popup"})
    Scenes::Define(name, [name] { Object::Make(std::string(name) + "Root"); });
  struct Step {
    std::function<void()> ask;
    const char* open;
  };
  const auto add = LoadMode::Additive;
  const Step steps[] = {
      {[] { Scenes::Load("Home"); }, "Home* "},
      {[&] { Scenes::Load("Popup", add), Scenes::Load("Shop", add), Scenes::Load("Popup", add); },
       "Home* Popup Shop Popup "},
      // The first of two, and nothing for what is not open.
      {[] { Scenes::Unload("Popup"), Scenes::Unload("Nowhere"); }, "Home* Shop Popup "},
      {[] { Scenes::Unload("Home"); }, "Shop* Popup "},
      {[&] { Scenes::Unload("Popup"), Scenes::Load("Popup", add); }, "Shop* Popup "},
      // An unknown name leaves everything as it is, and what was asked for after it is done.
      {[&] { Scenes::Load("Nowhere"), Scenes::Load("Home", add); }, "Shop* Popup Home "},
      {[] { Scenes::Load("Shop"); }, "Shop* "},
  };
  for (const Step& step : steps) {
    std::string before = Open();
    step.ask();
    EXPECT_EQ(Open(), before);
    World::EndFrame();
    EXPECT_EQ(Open(), step.open);
  }
  ASSERT_EQ(Scenes::Active()->Roots().size(), 1u);
  EXPECT_EQ(Scenes::Active()->Roots()[0]->name, "ShopRoot");
}

}  // namespace
