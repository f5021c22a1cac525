/*
 * Turns picture files into sprites, from three kinds of places: saved profile pictures, packed
 * resources, and loose item files that are first copied into the player's folder. The pixels are
 * decoded, checked for being empty and put into the atlas under the bare file name. A failure on
 * the way ends as a null sprite. For loose items the path also decides the folder: SourceOf and
 * getBodyPose choose it by category, level theme and current model.
 */
#include "game/results/pictures/resource_loader.h"

#include <algorithm>
#include <array>
#include <map>
#include <vector>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/atlas.h"
#include "engine/resources/resources.h"
#include "engine/scene/background.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/library/byte_buffer.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/ui/helpers/sprite_xt.h"

using namespace engine;
using Loaded = ResourceLoader::Loaded;

namespace {

// "Hair_1" for "Hair/Hair_1.png".
std::string SpriteName(const std::string& path) { return Split(Split(path, '/').back(), '.').front(); }

// Empty pixels stand for a failed decoding and become null here, before the atlas is touched.
Loaded SpriteOf(Pixels pixels, const std::string& path) {
  return pixels.Empty() ? nullptr : Atlas::Add(std::move(pixels), SpriteName(path));
}

Loaded LoadResource(const std::string& path, const char* extension) {
  const std::string file = Resources::Find(path, {extension, ".webp"});
  const auto bytes = file.empty() ? std::nullopt : Files::Read(file);
  return bytes ? SpriteOf(Pixels::Decode(*bytes, file), path) : nullptr;
}

// The parts of an image path, in lower case.
struct ItemFile {
  std::string category, name;

  // "Dress/Dress_612" gives the category "dress" and the name "dress_612.png.bytes". A path
  // without a slash leaves the category empty, so it matches none of the words asked for.
  explicit ItemFile(const std::string& path) {
    const std::vector<std::string> parts = Split(Lower(path), '/');
    if (parts.size() > 1) category = parts[parts.size() - 2];
    // Asks Is, so the category must be set before this line. "bg/bg_12" becomes a JPEG, while
    // "bg/bg_12_thumb" stays a PNG.
    const bool isJpeg = Is("bg") && parts.back().find("thumb") == std::string::npos;
    name = parts.back() + (isJpeg ? ".jpg.bytes" : ".png.bytes");
  }
  bool Is(std::string_view word) const { return category.find(word) != std::string::npos; }
};

}  // namespace

Pixels ResourceLoader::DecodeProfile(std::span<const std::uint8_t> bytes, const std::string& path) {
  constexpr int kTooSmall = 8;
  Pixels pixels = Pixels::Decode(bytes, path);
  // The shorter side decides: 8 by 600 is dropped, 9 by 9 is kept.
  if (std::min(pixels.width, pixels.height) <= kTooSmall) return {};
  return pixels;
}

Pixels ResourceLoader::ReadProfile(const std::string& path) {
  const auto bytes = Files::Read(path);
  return bytes ? DecodeProfile(*bytes, path) : Pixels();
}

void ResourceLoader::Develop(const std::string& path, int width, std::function<void(Loaded, int)> developed) {
  // Both lambdas copy these pointers: the first fills them after Develop has returned, the second
  // reads them. Without a picture, the width passed on stays 0.
  const auto photo = std::make_shared<Atlas::Prepared>();
  const auto fullWidth = std::make_shared<int>();
  Background::Run(
      [=] {
        Pixels pixels = ReadProfile(path);
        if (pixels.Empty()) return;
        *fullWidth = pixels.width;
        // Pictures are only made smaller. 1200 by 1600 at width 300 becomes 300 by 400. The lower
        // bound of 1 matters for very flat ones: 2000 by 9 at width 100 would round down to height
        // 0.
        if (width > 0 && pixels.width > width)
          pixels = pixels.Scaled(width, std::max(width * pixels.height / pixels.width, 1));
        *photo = Atlas::Prepare(std::move(pixels));
      },
      [=] { developed(Atlas::AddPrepared(std::move(*photo), SpriteName(path)), *fullWidth); });
}

Loaded ResourceLoader::Load(const std::string& path) {
  Loaded sprite = LoadResource(path, ".png");
  if (!sprite) LogError("QORV_ERROR: {} Load Texture failed. Reason: there is no such picture", path);
  return sprite;
}

Loaded ResourceLoader::LoadJPG(const std::string& filePath) { return LoadResource(filePath, ".jpg"); }

// "Dress/Dress_612" only gets its ending and keeps its letter case. "Hair/Hair_1" for the model
// "brd_c" becomes "Modern/brd_a/hair/hair_1.png.bytes". For a background the event type takes the
// place of "Modern".
std::string ResourceLoader::SourceOf(const std::string& path, std::string_view eventType) {
  const ItemFile item(path);
  const bool isPosed = std::ranges::any_of(std::array{"hair", "skintone", "eyes", "lips", "bg"},
                                           [&](const char* word) { return item.Is(word); });
  if (!isPosed) return path + ".png.bytes";
  return fmt::format("{}/{}/{}/{}", item.Is("bg") ? eventType : "Modern", getBodyPose(item.category),
                     item.category, item.name);
}

Loaded ResourceLoader::loadPersistantFile(const std::string& path) {
  // The copy is named by the lower-case file name without its category, so item names must differ
  // between categories.
  const std::string copy = Files::Inside(Places::Persistent(), ItemFile(path).name);
  if (copy.empty()) return nullptr;
  LogInfo("filePath:::>>>>>>>>>>>>>>>{}", copy);
  // An empty copy is what a full storage left.
  if (Files::Size(copy) == 0) {
    const std::string source =
        SourceOf(path, GameDataManager::EventsContest(CurrentLevel::mode).EventType(CurrentLevel::id));
    LogInfo("sourcePath>>>>>>>>>>>>>>>>>>>>>:::{}", source);
    const std::string shipped = Places::Shipped(source);
    const auto bytes = shipped.empty() ? std::nullopt : Files::Read(shipped);
    // When the shipped file is missing or unreadable, or the copy cannot be written, the caller
    // gets null and no decoding is tried.
    if (!bytes || !Files::Write(copy, *bytes)) return nullptr;
  }
  ByteBuffer::Initialize(1);  // nothing else needs it, so it starts small
  Loaded sprite = SpriteXT::CreateSprite(copy);
  if (sprite) sprite->name = SpriteName(path);
  return sprite;
}

// For hair, eyes, lips and backgrounds the model is looked up in its family: "brd_c" and "none"
// both give "brd_a". For another canvas, such as skintone, the model's own name is the folder. The
// canvas is compared exactly, so it must come in lower case, as SourceOf passes it.
std::string ResourceLoader::getBodyPose(std::string_view canvasCat) {
  static const std::map<std::string, std::vector<std::string>> models = {
      {"brd_a",
       {"brd_a", "brd_b", "brd_c", "brd_d", "brdind_a", "brdind_b", "brdm_a", "brdmex_a", "brdtur_a",
        "brdbra_a", "none"}},
      {"bms_a", {"bms_a", "bms_b", "bms_c"}},
      {"fg_a", {"fg_a", "fg_b"}},
      {"mob_a", {"mob_a"}},
      {"mobt_a", {"mobt_a"}},
      {"gay_a", {"gay_a"}}};
  const std::string& model = RunState::CurrentModelName;
  if (canvasCat != "hair" && canvasCat != "eyes" && canvasCat != "lips" && canvasCat != "bg") return model;
  for (const auto& [pose, family] : models)
    if (std::ranges::count(family, model) > 0) return pose;
  return {};
}
