#pragma once
// What elements take over from the file and the elements around them. For engine/layout only.
#include <glm/vec2.hpp>
#include <map>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/values.h"
#include "engine/layout/document.h"

namespace engine {

// The values that a file declares on its root element, as its user set them: "{icon}" stands for one.
using FileValues = std::map<std::string, std::string, std::less<>>;

struct Frame {
  std::shared_ptr<const Document> document;
  std::shared_ptr<const FileValues> values;
  // Interface units for one measured unit: drawings are 1080 wide, canvases 768.
  float unit = Length::perPixel;
  // The size that the parent was drawn with, in interface units.
  glm::vec2 drawn{768, 768 * 1920 / 1080.0f};

  // An attribute with its values filled in; none when it is not there.
  std::optional<std::string> Read(pugi::xml_node element, const char* attribute) const;
  std::string Fill(pugi::xml_node element, pugi::xml_attribute attribute) const;
  // Whether an element is built at all: if="{icon}" and unless="{icon}" leave it out.
  bool Wants(pugi::xml_node element) const;
  static bool IsYes(std::string_view text) {
    return !text.empty() && text != "no" && text != "false" && text != "0";
  }
  // The same frame with what the element itself changes for its content: units="768".
  Frame Inside(pugi::xml_node element) const;
  void Report(pugi::xml_node element, std::string_view attribute, std::string_view message) const {
    document->Report(element, attribute, message);
  }
};

}  // namespace engine
