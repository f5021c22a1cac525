// Loads pictures as textures and sprites.
#include <filesystem>
#include <map>
#include <memory>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/atlas.h"
#include "engine/resources/resources.h"

namespace engine {

namespace {

// What a table beside the pictures says about one of them. "kit/kit.json" tells of "kit/coin" and
// "kit/icons/play".
struct PictureFacts {
  Edges slices;
  float pixelsPerUnit = 100;
  glm::vec2 pivot{0.5f, 0.5f};
};
DESCRIBE(PictureFacts, slices, pixelsPerUnit, pivot)

using FactsTable = std::map<std::string, PictureFacts>;

PictureFacts FactsOf(const std::string& file) {
  static std::map<std::string, FactsTable> tables;
  std::filesystem::path picture = std::filesystem::path(file).replace_extension();
  auto folder = picture.parent_path();
  // The table is in the picture's folder or in the one above.
  for (int level = 0; level < 2; ++level, folder = folder.parent_path()) {
    std::string path = (folder / folder.filename()).generic_string() + ".json";
    auto [table, isNew] = tables.try_emplace(path);
    if (isNew && Files::Exists(path))
      Guard(path, [&] { table->second = FromJson<FactsTable>(Files::ReadText(path).value_or("{}")); });
    auto facts = table->second.find(picture.lexically_relative(folder).generic_string());
    if (facts != table->second.end()) return facts->second;
  }
  return {};
}

struct Picture {
  Pixels pixels;
  PictureFacts facts;
};

Picture Read(const std::string& path) {
  std::string file = Resources::Find(path, {".png", ".webp", ".jpg"});
  if (file.empty()) throw ResourceError::Missing("picture", path);
  Pixels pixels = Pixels::Decode(Files::Read(file).value_or(Bytes()), file);
  if (pixels.Empty()) throw ResourceError(file + " is damaged");
  return {std::move(pixels), FactsOf(file)};
}

std::unique_ptr<Sprite> ReadSprite(const std::string& path) {
  Picture picture = Read(path);
  auto sprite = Atlas::Add(picture.pixels, std::filesystem::path(path).filename().generic_string(),
                           picture.facts.pixelsPerUnit);
  sprite->border = picture.facts.slices;
  sprite->pivot = picture.facts.pivot;
  return sprite;
}

std::unique_ptr<Texture> ReadTexture(const std::string& path) {
  return Texture::Make(Read(path).pixels, path);
}

// Loads each picture once.
template <class T, std::unique_ptr<T> (*read)(const std::string&)>
Referable* Load(const std::string& path) {
  static auto* loaded = new std::map<std::string, std::unique_ptr<T>>;
  auto found = loaded->find(path);
  return (found != loaded->end() ? found : loaded->emplace(path, read(path)).first)->second.get();
}

const bool registered = Resources::Register(typeid(Sprite), &Load<Sprite, ReadSprite>) &&
                        Resources::Register(typeid(Texture), &Load<Texture, ReadTexture>);

}  // namespace
}  // namespace engine
