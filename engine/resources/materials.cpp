/*
 * Builds materials from JSON files and registers their loader with Resources. On the first request
 * for a path the loader calls Read, which parses the file, takes out the shader's name and passes
 * the rest to SetValues. Set then picks the kind of each value by its JSON type.
 */
#include "engine/resources/materials.h"

#include <filesystem>
#include <map>
#include <memory>
#include <nlohmann/json.hpp>

#include "engine/files/files.h"
#include "engine/resources/resources.h"

namespace engine {
namespace {

void Set(Material& material, const std::string& name, const Json& value) {
  // Integers come first, since is_number() holds for them too: 2 is set as an int, 2.0 as a float.
  if (value.is_number_integer()) {
    material.Set(name, value.get<int>());
  } else if (value.is_number()) {
    material.Set(name, value.get<float>());
  } else if (value.is_array() && value.size() >= 2 && value.size() <= 4) {
    // Parts that the list lacks stay 0: [1, 2] becomes (1, 2, 0, 0).
    glm::vec4 parts{0};
    for (std::size_t i = 0; i < value.size(); ++i) parts[int(i)] = value[i].get<float>();
    material.Set(name, parts);
  } else if (value.is_string()) {
    std::string text = value;
    // Only text that is no colour is taken for a texture's path.
    if (auto color = Color::Parse(text)) material.Set(name, *color);
    else material.Set(name, static_cast<Texture*>(&Resources::Need(typeid(Texture), text)));
  } else {
    throw ResourceError(name + " is neither a number, a colour, a list of numbers nor a texture");
  }
}

std::unique_ptr<Material> Read(const std::string& path) {
  std::string file = Resources::Find(path, {".json"});
  if (file.empty()) throw ResourceError::Missing("material", path);
  try {
    Json tree = ParseJson(Files::ReadText(file).value_or(""));
    auto material =
        std::make_unique<Material>(tree.value("shader", ""), std::filesystem::path(path).filename());
    // Otherwise SetValues would treat the shader's name as a colour or a texture.
    tree.erase("shader");
    SetValues(*material, tree);
    return material;
  } catch (const std::exception& error) {
    throw ResourceError(file + ": " + error.what());
  }
}

const bool areMaterialsKnown =
    Resources::Register(typeid(Material), [](const std::string& path) -> Referable* {
      // The map is never deleted, so the pointers stay valid. When Read throws, nothing is stored
      // and the next request tries again.
      static auto* materials = new std::map<std::string, std::unique_ptr<Material>>;
      auto found = materials->find(path);
      return found != materials->end() ? found->second.get()
                                       : materials->emplace(path, Read(path)).first->second.get();
    });

}  // namespace

void SetValues(Material& material, const Json& values) {
  for (const auto& [name, value] : values.items()) Set(material, name, value);
}

}  // namespace engine
