// Loads pictures as textures and sprites.
#include <filesystem>
#include <map>
#include <memory>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/texture.h"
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
  std::unique_ptr<Texture> texture;
  std::unique_ptr<Sprite> sprite;
};

Picture Read(const std::string& path) {
  std::string file = Resources::Find(path, {".png", ".webp", ".jpg"});
  if (file.empty()) throw ResourceError::Missing("picture", path);
  Pixels pixels = Pixels::Decode(Files::Read(file).value_or(Bytes()), file);
  if (pixels.Empty()) throw ResourceError(file + " is damaged");
  PictureFacts facts = FactsOf(file);
  Picture picture;
  picture.texture = Texture::Make(std::move(pixels), path);
  picture.sprite = Sprite::Whole(*picture.texture, std::filesystem::path(path).filename().generic_string(),
                                 facts.pixelsPerUnit);
  picture.sprite->border = facts.slices;
  picture.sprite->pivot = facts.pivot;
  return picture;
}

const Picture& Load(const std::string& path) {
  static auto* pictures = new std::map<std::string, Picture>;
  auto found = pictures->find(path);
  return found != pictures->end() ? found->second : pictures->emplace(path, Read(path)).first->second;
}

const bool registered =
    Resources::Register(typeid(Sprite),
                        [](const std::string& path) -> Referable* { return Load(path).sprite.get(); }) &&
    Resources::Register(typeid(Texture),
                        [](const std::string& path) -> Referable* { return Load(path).texture.get(); });

}  // namespace
}  // namespace engine
