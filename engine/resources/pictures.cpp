// Loads pictures as textures and sprites.
#include <algorithm>
#include <filesystem>
#include <map>
#include <memory>
#include <utility>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/render/atlas.h"
#include "engine/render/packed_texture.h"
#include "engine/render/picture_size.h"
#include "engine/resources/resources.h"

namespace engine {

namespace {

// What a table beside the pictures says about one of them.
// "kit/kit.json" tells of "kit/coin" and "kit/icons/play".
struct PictureFacts {
  Edges slices;
  float pixelsPerUnit = 100;
  glm::vec2 pivot{0.5f, 0.5f};
};
DESCRIBE(PictureFacts, slices, pixelsPerUnit, pivot)

using FactsTable = std::map<std::string, PictureFacts>;

// For "kit/icons/play.png" this looks for "play" in "kit/icons/icons.json", then for "icons/play"
// in "kit/kit.json". The nearer entry wins, and without one the defaults hold.
PictureFacts FactsOf(const std::string& file) {
  static std::map<std::string, FactsTable> tables;
  std::filesystem::path picture = std::filesystem::path(file).replace_extension();
  auto folder = picture.parent_path();
  // The table is in the picture's folder or in the one above.
  for (int level = 0; level < 2; ++level, folder = folder.parent_path()) {
    std::string path = (folder / folder.filename()).generic_string() + ".json";
    // A table that does not exist leaves an empty entry, so the disk is asked about each path only
    // once.
    auto [table, isNew] = tables.try_emplace(path);
    if (isNew && Files::Exists(path))
      Guard(path, [&] { table->second = FromJson<FactsTable>(Files::ReadText(path).value_or("{}")); });
    auto facts = table->second.find(picture.lexically_relative(folder).generic_string());
    if (facts != table->second.end()) return facts->second;
  }
  return {};
}

// A picture's file, not yet decoded.
struct PictureFile {
  std::string path;
  Bytes content;
  glm::ivec2 size;

  explicit PictureFile(const std::string& resource)
      : path(Resources::Find(resource, {".png", ".webp", ".jpg"})) {
    if (path.empty()) throw ResourceError::Missing("picture", resource);
    content = Files::Read(path).value_or(Bytes());
    // The size is needed before any decoding, because it decides whether ReadSprite shares a
    // texture.
    const auto claimed = SizeClaimed(content);
    if (!claimed) throw ResourceError(path + " is damaged");
    size = *claimed;
  }

  // The first decoding takes the content that has been read.
  std::unique_ptr<Texture> AsTexture() && {
    // The first call takes the bytes and leaves the shared buffer empty, so they do not stay in
    // memory; later calls read the file again. The shared pointer lets copies of the function see
    // that the bytes are gone.
    auto file = [path = path, read = std::make_shared<Bytes>(std::move(content))] {
      return read->empty() ? Files::Read(path).value_or(Bytes()) : std::exchange(*read, {});
    };
    return std::make_unique<PackedTexture>(path, std::vector<Band>{{0, size, 0}}, std::move(file));
  }
};

struct LoadedSprite {
  std::unique_ptr<Texture> own;  // small pictures share theirs
  std::unique_ptr<Sprite> sprite;
};

LoadedSprite ReadSprite(const std::string& path) {
  PictureFile file(path);
  const PictureFacts facts = FactsOf(file.path);
  const std::string name = std::filesystem::path(path).filename().generic_string();
  LoadedSprite loaded;
  // The longer side decides: a long, thin picture gets a texture of its own even if its area is
  // small.
  if (std::max(file.size.x, file.size.y) > Atlas::largestShared) {
    loaded.own = std::move(file).AsTexture();
    loaded.sprite = Sprite::Whole(*loaded.own, name, facts.pixelsPerUnit);
  } else {
    // The function carries its own copy of the file's bytes, so it does not depend on the local
    // variable.
    loaded.sprite = Atlas::Add(
        file.size, [file] { return DecodeAs(file.size, file.content, file.path); }, name,
        facts.pixelsPerUnit);
  }
  // Neither branch passes these on, so they are set here for both.
  loaded.sprite->border = facts.slices;
  loaded.sprite->pivot = facts.pivot;
  return loaded;
}

Referable* LoadSprite(const std::string& path) {
  // The map is never deleted and its entries do not move, so sprites can be handed out as plain
  // pointers. If ReadSprite throws, nothing is stored and the next request reads again.
  static auto& loaded = *new std::map<std::string, LoadedSprite>;
  auto found = loaded.find(path);
  if (found == loaded.end()) found = loaded.emplace(path, ReadSprite(path)).first;
  Sprite* sprite = found->second.sprite.get();
  // This is asked for on every request, not just the first, since a packed texture may have given
  // up its pixels in the meantime. Nobody waits for the result here.
  sprite->texture->Unpack();
  return sprite;
}

Referable* LoadTexture(const std::string& path) {
  // This map is separate from that of the sprites: a path requested as both is loaded twice.
  // Textures never go into the atlas, however small they are.
  static auto& loaded = *new std::map<std::string, std::unique_ptr<Texture>>;
  auto found = loaded.find(path);
  if (found == loaded.end()) found = loaded.emplace(path, PictureFile(path).AsTexture()).first;
  found->second->Unpack();
  return found->second.get();
}

const bool arePicturesKnown =
    Resources::Register(typeid(Sprite), &LoadSprite) && Resources::Register(typeid(Texture), &LoadTexture);

}  // namespace

}  // namespace engine
