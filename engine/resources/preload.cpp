/*
 * Starts loading the pictures that a template's top elements name in their attributes, then waits
 * for them; a value counts as a path if it contains a slash.
 */
#include "engine/resources/preload.h"

#include <pugixml.hpp>
#include <vector>

#include "engine/resources/resources.h"

namespace engine {

Routine PreloadPicturesOf(std::string templatePath) {
  pugi::xml_document file;
  file.load_file(Resources::Find(templatePath, {".xml"}).c_str());
  std::vector<std::shared_ptr<Completion>> loads;
  for (pugi::xml_node element : file.document_element())
    for (pugi::xml_attribute attribute : element.attributes())
      if (const std::string value = attribute.value(); value.find('/') != value.npos)
        loads.push_back(PreloadPicture(value));
  // By now all loads have been started, so none waits for another to begin.
  for (const auto& load : loads) co_await load;
}

}  // namespace engine
