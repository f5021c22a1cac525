/*
 * Reads the command line from left to right: help and version stand alone, and the other options
 * take the next argument as their value. The first one that cannot be read ends the work without a
 * result.
 */
#include "engine/app/options.h"

#include <fmt/core.h>

#include <cstdio>

namespace engine {

const char* const Options::explanation = R"(Options:
  --scene NAME     starts with this scene
  --shot FILE.png  writes a picture of it when everything has come to rest, and ends
  --size WxH       size of the window or picture in pixels
  --script FILE    plays taps from a file and writes its pictures into the folder pictures
  --data DIR       keeps saved games and settings there
  --help           shows this
  --version        shows the version
)";

std::optional<Options> Options::Read(std::span<char*> arguments) {
  Options options;
  for (std::size_t i = 0; i < arguments.size(); ++i) {
    std::string_view name = arguments[i];
    if (name == "--help" || name == "-h") {
      options.help = true;
      continue;
    }
    if (name == "--version") {
      options.version = true;
      continue;
    }
    // The field to fill. Null means --size, which needs parsing, or an unknown name, refused
    // below.
    std::string* text = name == "--scene"    ? &options.scene
                        : name == "--shot"   ? &options.shot
                        : name == "--script" ? &options.script
                        : name == "--data"   ? &options.data
                                             : nullptr;
    if (!text && name != "--size") {
      fmt::print(stderr, "There is no option {}\n{}", name, explanation);
      return std::nullopt;
    }
    // Steps on to the value, whatever it looks like: after --scene, even --help is taken as a
    // scene's name.
    if (++i == arguments.size()) {
      fmt::print(stderr, "{} lacks its value\n", name);
      return std::nullopt;
    }
    if (text) {
      *text = arguments[i];
    } else if (std::sscanf(arguments[i], "%dx%d", &options.size.x, &options.size.y) != 2 ||
               options.size.x < 1 || options.size.y < 1 || options.size.x > 16384 || options.size.y > 16384) {
      fmt::print(stderr, "\"{}\" is no size such as 1080x1920\n", arguments[i]);
      return std::nullopt;
    }
  }
  // An option given twice keeps its last value, since each one overwrites the field.
  return options;
}

}  // namespace engine
