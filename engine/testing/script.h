#pragma once
#include <string>

namespace engine {

// Plays a file of steps without a window, one a line, and tells what it does:
//
//   # The way into the first level
//   scene Home
//   wait 1
//   tap Play
//   choose Style diary            taps the button that says so, and goes back until there is one
//   drag LevelList 0 300          interface units, x right and y up
//   type Name Anna
//   back
//   until Result Next Card        waits until Result shows, and taps Next meanwhile, or else Card
//   shot home.png
//
// Pictures go into a folder. False when a step fails: what was seen then is kept there as failed.png.
bool PlayScript(const std::string& file, const std::string& pictures = "pictures");

}  // namespace engine
