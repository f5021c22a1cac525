/*
 * Checks what the Playtest driver lets a player do and see. Layouts are defined under
 * "scenes/Test" and loaded as "Test", then tapped, read or pictured. Why turns the PlayerError of
 * a refused tap into its message, so successes and refusals can be compared as plain strings.
 */
#include "engine/testing/playtest.h"

#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/ui/button.h"

using namespace engine;

namespace {

std::string Why(const std::function<void()>& deed) {
  try {
    deed();
  } catch (const PlayerError& error) {
    return error.what();
  }
  return "it can";
}

TEST(Playtest, TouchesOnlyWhatAPlayerCanReach) {
  Playtest game;
  Layouts::Define("scenes/Test", R"(<scene><canvas name="Canvas">
    <button name="Open" at="0 0 200 200"/>
    <button name="Covered" at="0 500 200 200"/>
    <image name="Popup" at="0 480 300 300"/>
    <button name="Disabled" interactable="no" at="0 900 200 200"/>
    <box name="Drawer" active="no"><button name="Hidden" at="0 1200 200 200"/></box>
    <button name="Outside" at="1200 0 200 200"/>
    <text name="Words" text="hello" at="500 0 200 200"/>
  </canvas></scene>)");
  game.Load("Test");
  int clicks = 0;
  Button::anyClicked.Add([&](Button&) { ++clicks; });
  struct Case {
    const char *name, *why;
  };
  // Outside has its centre at 1200 + 100 = 1300 across. The 1820 is 1920 - 100, so the message
  // counts heights from the bottom, while the layout counts them from the top.
  for (auto [name, why] :
       {Case{"Open", "it can"}, Case{"Covered", "Canvas/Covered cannot be pressed: Canvas/Popup covers it"},
        Case{"Disabled", "Canvas/Disabled cannot be pressed: it is disabled"},
        Case{"Hidden", "Canvas/Drawer/Hidden cannot be pressed: Canvas/Drawer is hidden"},
        Case{"Outside", "Canvas/Outside cannot be pressed: it is outside the screen, at 1300 1820"},
        Case{"Opn", "there is no object Opn; did you mean Open?"}})
    EXPECT_EQ(Why([&] { game.Tap(name); }), why);
  // Only the tap on Open may click; the refused ones must not reach a button.
  EXPECT_EQ(clicks, 1);
  EXPECT_EQ(game.TextOf("Words"), "hello");
}

TEST(Playtest, ShowsTheScreen) {
  Playtest game;
  Layouts::Define("scenes/Test",
                  R"(<scene><canvas><image color="#FF0000" at="0 0 540 1920"/></canvas></scene>)");
  game.Load("Test");
  Pixels look = game.Look();
  EXPECT_EQ(look.width, 1080);
  // The red image ends at 540, so 100 lies on it and 900 beside it.
  EXPECT_EQ(look.At(100, 100)[0], 255);
  EXPECT_EQ(look.At(900, 100)[0], 0);
}

}  // namespace
