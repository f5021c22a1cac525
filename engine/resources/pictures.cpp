// Loads pictures as textures and sprites.
#include "engine/resources/pictures.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <memory>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/atlas.h"
#include "engine/resources/preload.h"
#include "engine/resources/resources.h"
#include "engine/scene/background.h"
#include "engine/time/clock.h"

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

std::string FileOf(const std::string& path) { return Resources::Find(path, {".png", ".webp", ".jpg"}); }
Pixels Decode(const std::string& file) { return Pixels::Decode(Files::Read(file).value_or(Bytes()), file); }

Picture Read(const std::string& path) {
  std::string file = FileOf(path);
  if (file.empty()) throw ResourceError::Missing("picture", path);
  Pixels pixels = Decode(file);
  if (pixels.Empty()) throw ResourceError(file + " is damaged");
  return {std::move(pixels), FactsOf(file)};
}

std::unique_ptr<Sprite> MakeSprite(const std::string& path, const Picture& picture) {
  auto sprite = Atlas::Add(picture.pixels, std::filesystem::path(path).filename().generic_string(),
                           picture.facts.pixelsPerUnit);
  sprite->border = picture.facts.slices;
  sprite->pivot = picture.facts.pivot;
  return sprite;
}

struct LoadedSprite {
  std::unique_ptr<Sprite> sprite;
  std::int64_t lastAsked = 0;  // the frame
};
using LoadedSprites = std::map<std::string, LoadedSprite>;

LoadedSprites& Sprites() {
  static auto* loaded = new LoadedSprites;
  return *loaded;
}

// Of the large pictures that nobody refers to, only those asked for last are kept.
void GiveUpUnused(int keptPixels) {
  LoadedSprites& loaded = Sprites();
  constexpr int kFramesWithoutRef = 30;  // a request holds its result so for a while
  std::multimap<std::int64_t, LoadedSprites::iterator, std::greater<>> unused;
  for (auto one = loaded.begin(); one != loaded.end(); ++one) {
    const auto& [sprite, lastAsked] = one->second;
    if (std::max(sprite->width, sprite->height) > Atlas::largestShared && !sprite->IsReferredTo() &&
        lastAsked + kFramesWithoutRef < Time::Frame())
      unused.emplace(lastAsked, one);
  }
  std::int64_t pixels = 0;
  for (auto [lastAsked, one] : unused)
    if ((pixels += one->second.sprite->width * one->second.sprite->height) > keptPixels) loaded.erase(one);
}

void Keep(const std::string& path, const Picture& picture) {
  constexpr int kKeptPixels = 2'000'000;
  GiveUpUnused(kKeptPixels);
  Sprites().emplace(path, LoadedSprite{MakeSprite(path, picture), Time::Frame()});
}

Referable* LoadSprite(const std::string& path) {
  if (!Sprites().contains(path)) Keep(path, Read(path));
  auto found = Sprites().find(path);
  found->second.lastAsked = Time::Frame();
  return found->second.sprite.get();
}

Referable* LoadTexture(const std::string& path) {
  static auto& loaded = *new std::map<std::string, std::unique_ptr<Texture>>;
  auto found = loaded.find(path);
  if (found == loaded.end()) found = loaded.emplace(path, Texture::Make(Read(path).pixels, path)).first;
  return found->second.get();
}

const bool registered =
    Resources::Register(typeid(Sprite), &LoadSprite) && Resources::Register(typeid(Texture), &LoadTexture);

}  // namespace

std::shared_ptr<Completion> PreloadPicture(const std::string& path) {
  const std::string file = FileOf(path);
  if (file.empty() || Sprites().contains(path)) return nullptr;
  auto pixels = std::make_shared<Pixels>();
  return Background::Run([=] { *pixels = Decode(file); },
                         [=] {
                           if (!pixels->Empty() && !Sprites().contains(path))
                             Keep(path, {std::move(*pixels), FactsOf(file)});
                         });
}

void GiveUpUnusedPictures() { GiveUpUnused(0); }

}  // namespace engine
