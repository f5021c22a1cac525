/*
 * Plays small scripts from the temporary folder against scenes defined in the tests. The outcome
 * is judged by what PlayScript returns, by the label that the buttons change, by the log and by
 * the pictures left on disk.
 */
#include "engine/testing/script.h"

#include <gtest/gtest.h>

#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/testing/playtest.h"

using namespace engine;

namespace {

TEST(Script, PlaysUntilAStepFails) {
  Playtest game;
  Layouts::Define("scenes/Test", R"xml(<scene><canvas>
    <text name="Word" text="one"/>
    <button name="Next" at="0 0 200 200" on-click="Label.SetText(two)"/>
  </canvas></scene>)xml");
  const std::string script = Places::Temporary() + "/tour.txt", pictures = Places::Temporary() + "/pictures";
  Files::Write(script, "# The way\nscene Test\nwait 0.5\ntap Next\nshot next.png\n");
  EXPECT_TRUE(PlayScript(script, pictures));
  EXPECT_EQ(game.TextOf("Word"), "two");
  EXPECT_TRUE(Files::Exists(pictures + "/next.png"));

  Files::Write(script, "scene Test\ntap Nowhere\nshot never.png\n");
  EXPECT_FALSE(PlayScript(script, pictures));
  EXPECT_TRUE(game.HasLogged("tour.txt:2: tap Nowhere: there is no object Nowhere"));
  EXPECT_FALSE(Files::Exists(pictures + "/never.png"));

  // A plain file now stands where shut.png would need a folder, which makes the picture impossible
  // to write.
  Files::Write(pictures + "/file", "no folder");
  Files::Write(script, "scene Test\nshot file/shut.png\n");
  EXPECT_FALSE(PlayScript(script, pictures));
  EXPECT_TRUE(
      game.HasLogged("tour.txt:2: shot file/shut.png: " + pictures + "/file/shut.png cannot be written"));
}

TEST(Script, ChoosesTheRowThatSaysSo) {
  Playtest game;
  Layouts::Define("scenes/Test", R"xml(<scene><canvas>
    <text name="Word" text="none"/>
    <button name="Row" at="0 0 200 200" on-click="Label.SetText(first)"><text text="Red"/></button>
    <button name="Row" at="0 300 200 200" on-click="Label.SetText(second)"><text text="Blue"/></button>
  </canvas></scene>)xml");
  const std::string script = Places::Temporary() + "/choice.txt";
  // Both buttons are called Row, so only the text inside can tell them apart. Blue belongs to the
  // one that sets "second".
  Files::Write(script, "scene Test\nchoose Blue\n");
  EXPECT_TRUE(PlayScript(script, Places::Temporary()));
  EXPECT_EQ(game.TextOf("Word"), "second");
}

}  // namespace
