#pragma once
// The short forms of layout files.
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// An element name that stands for an object with components. Its attributes are their fields.
struct Tag {
  std::string_view name;
  std::vector<std::string_view> components;
  bool isInterface = true;  // has a rectangle even where nothing around it has one
};

// Null for an unknown name.
const Tag* FindTag(std::string_view name);
std::vector<std::string> TagNames();

}  // namespace engine
