/*
 * Opens a zip of assets and hands out its sprites, sounds and texts by path or short name. Reading
 * runs in a fixed order: Archive opens the zip, Verify reads each file once and notes the
 * pictures, and ReadManifest turns the manifest into entries. Contents are read again when they
 * are asked for: sprites and sounds are then kept in their entry, and pages in pages_. Pages share
 * the archive with the bundle, and its mutex lets one reader at a time into the zip. Errors inside
 * the archive are thrown as BadBundle.
 */
#include "engine/bundles/bundle.h"

#include <zip.h>

#include <functional>
#include <mutex>
#include <nlohmann/json.hpp>

#include "engine/audio/sound_clip.h"
#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/render/bands.h"
#include "engine/render/packed_texture.h"
#include "engine/scene/background.h"

namespace engine {

namespace {

// No asset of ours comes near this size: a file that claims more is damaged, or means harm.
constexpr zip_uint64_t largestFile = 64 << 20;
// The same for what is unpacked: no page of the packer's and no figure is this large, and no bundle this full.
constexpr std::uint64_t largestArchive = 256 << 20;
// A page may have 8388608 pixels, and the pages of a bundle 134217728 together.
constexpr std::uint64_t pixelsOfAPage = 2048 * 4096, pixelsOfABundle = 16 * pixelsOfAPage;

// "sounds/click.ogg" gives "click". Without a slash, npos + 1 is 0 and the whole text stays;
// without a dot nothing is cut off the end.
std::string_view ShortName(std::string_view path) {
  path = path.substr(path.rfind('/') + 1);
  return path.substr(0, path.rfind('.'));
}

struct BadBundle : std::runtime_error {
  using std::runtime_error::runtime_error;
};

}  // namespace

// The zip that holds it. A file stays open and is read piece by piece: a level has a hundred of them.
struct Bundle::Archive {
  // The zip reads straight from these bytes without a copy, so they must stay unchanged for as
  // long as it is open.
  Bytes content;  // of one that is no file
  zip_t* zip = nullptr;
  std::map<std::string, std::vector<Band>> pictures;  // by file; empty for what is none
  mutable std::mutex reading;                         // the library leaves that to its user

  explicit Archive(Bytes bytes) : content(std::move(bytes)) {
    Open([&](zip_error_t* error) {
      return zip_source_buffer_create(content.data(), content.size(), 0, error);
    });
  }
  explicit Archive(const std::string& path) {
    Open([&](zip_error_t* error) { return zip_source_file_create(path.c_str(), 0, -1, error); });
  }
  // Throws when the zip cannot be opened, so an Archive that was made has one.
  void Open(const std::function<zip_source_t*(zip_error_t*)>& makeSource) {
    zip_error_t error;
    zip_error_init(&error);
    zip_source_t* source = makeSource(&error);
    zip = source ? zip_open_from_source(source, ZIP_RDONLY | ZIP_CHECKCONS, &error) : nullptr;
    // The zip takes over the source only when opening succeeds; otherwise it still has to be freed
    // here.
    if (!zip && source) zip_source_free(source);
    // Copied first, because the text may belong to the error that is cleaned up next.
    std::string reason = zip_error_strerror(&error);
    zip_error_fini(&error);
    if (!zip) throw BadBundle(reason);
  }
  ~Archive() {
    // Closes without writing anything back.
    if (zip) zip_discard(zip);
  }

  Bytes Read(const std::string& file) const {
    // Pages read through the shared archive later on, perhaps while another file is being read.
    const std::lock_guard lock(reading);
    zip_stat_t facts;
    if (zip_stat(zip, file.c_str(), 0, &facts) != 0) throw BadBundle("lacks " + file);
    // Checked before memory is taken for the size the zip claims.
    if (facts.size > largestFile) throw BadBundle(file + " is too large");
    Bytes bytes(facts.size);
    zip_file_t* open = zip_fopen(zip, file.c_str(), 0);
    zip_int64_t read = open ? zip_fread(open, bytes.data(), bytes.size()) : -1;
    // The checksum is compared at the end of the file, which only one more read finds.
    char more;
    bool whole = open && read == static_cast<zip_int64_t>(bytes.size()) && zip_fread(open, &more, 1) == 0;
    if (open) zip_fclose(open);
    if (!whole) throw BadBundle(file + " is damaged");
    return bytes;
  }

  // Compares every file with its checksum, and notes what the pictures claim to be.
  void Verify() {
    std::uint64_t size = 0;
    for (zip_int64_t i = 0, files = zip_get_num_entries(zip, 0); i < files; ++i) {
      const char* name = zip_get_name(zip, static_cast<zip_uint64_t>(i), 0);
      const std::string file = name ? name : "";
      const Bytes bytes = Read(file);
      // Counts what was really unpacked, and stops at the first file that goes over the limit.
      size += bytes.size();
      if (size > largestArchive) throw BadBundle("is too large");
      pictures.emplace(file, BandsOf(bytes));
    }
  }

  // Answers from what Verify noted, so the size of a page is known without unpacking it again.
  const std::vector<Band>& Picture(const std::string& file) const {
    const auto found = pictures.find(file);
    if (found == pictures.end()) throw BadBundle("lacks " + file);
    if (found->second.empty()) throw BadBundle(file + " is no picture");
    return found->second;
  }
};

Bundle::~Bundle() = default;

// It touches nothing shared, so any thread may do it.
template <class Content>
std::unique_ptr<Bundle> Bundle::Read(Content content, const std::string& source) {
  // Content is either the bytes or a path, and so picks the constructor of Archive. Whatever fails
  // on the way becomes a log entry and null, so callers never get a half-read bundle.
  try {
    std::unique_ptr<Bundle> bundle(new Bundle);
    bundle->archive_ = std::make_shared<Archive>(std::move(content));
    bundle->archive_->Verify();
    bundle->ReadManifest(source);
    return bundle;
  } catch (const std::exception& error) {
    LogError("The bundle {} cannot be read: {}", source, error.what());
    return nullptr;
  }
}

std::unique_ptr<Bundle> Bundle::Open(Bytes content, const std::string& name) {
  return Read(std::move(content), name);
}

std::unique_ptr<Bundle> Bundle::Open(const std::string& path) {
  if (Files::Exists(path)) return Read(path, path);
  LogError("There is no bundle {}", path);
  return nullptr;
}

std::shared_ptr<Bundle::Request> Bundle::Load(const std::string& path) {
  auto request = std::make_shared<Request>();
  // Carries the bundle from the job to the function that runs after it; both hold this place
  // together.
  auto opened = std::make_shared<std::unique_ptr<Bundle>>();
  Background::Run([opened, path] { *opened = Open(path); },
                  [opened, request] {
                    request->result = std::move(*opened);
                    request->Finish(request->result != nullptr);
                  });
  return request;
}

void Bundle::ReadManifest(const std::string& source) {
  Bytes text = archive_->Read("manifest.json");
  Json manifest = ParseJson(AsText(text));
  name = manifest.at("name").get<std::string>();
  for (const Json& asset : manifest.at("assets")) {
    std::string path = asset.at("path").get<std::string>();
    Entry entry;
    // A picture names the page it lies on and its place there; anything else names a file of its
    // own.
    entry.picture = asset.contains("page");
    entry.file = asset.at(entry.picture ? "page" : "file").get<std::string>();
    if (entry.picture) {
      const Json& rect = asset.at("rect");
      for (int i = 0; i < 4; ++i) ReadJson(entry.rect[i], rect.at(i));
      const Json& trim = asset.at("trim");
      // The packer counts left, top, right, bottom.
      entry.trim = {trim.at(0).get<float>(), trim.at(2).get<float>(), trim.at(1).get<float>(),
                    trim.at(3).get<float>()};
      entry.density = asset.value("density", 1.f);
      // Written this way round, it turns down NaN as well as 0 and less.
      if (!(entry.density > 0)) throw BadBundle(path + " has no density");
    }
    // Asked before the asset is added, or it would find itself. "ui/ok.png" and "old/ok.png" are
    // both "ok" and give the warning.
    if (Find(ShortName(path), entry.picture))
      LogWarning("{}: two assets are named {}", source, ShortName(path));
    shortNames_.emplace(ShortName(path), path);
    paths_.push_back(path);
    // The path is moved only now, since the lines before still use it.
    entries_.emplace(std::move(path), std::move(entry));
  }
}

// A picture may share its name with a sound or a text.
Bundle::Entry* Bundle::Find(std::string_view asset, bool picture) {
  if (auto found = entries_.find(asset); found != entries_.end())
    return found->second.picture == picture ? &found->second : nullptr;
  // A name with a dot loses folder and ending, so "a/click.wav" also finds "b/click.ogg". One
  // without a dot is compared as it stands: "click" finds it, "b/click" does not.
  auto [first, last] = shortNames_.equal_range(asset.find('.') == asset.npos ? asset : ShortName(asset));
  for (; first != last; ++first)
    if (Entry& entry = entries_.at(first->second); entry.picture == picture) return &entry;
  return nullptr;
}

Texture* Bundle::Page(const std::string& file) {
  // The empty entry is made before the checks. If one of them throws, it stays, and later calls
  // get null without trying again.
  auto [page, isNew] = pages_.try_emplace(file);
  if (!isNew) return page->second.get();
  Guard(name, [&] {
    const std::vector<Band>& bands = archive_->Picture(file);
    const glm::ivec2 size = SizeOf(bands);
    // Multiplied in 64 bits, as the claimed sides could overflow an int.
    const std::uint64_t pixels = std::uint64_t(size.x) * size.y;
    if (pixels > pixelsOfAPage || pixelsOfPages_ + pixels > pixelsOfABundle)
      throw BadBundle(file + " is too large");
    pixelsOfPages_ += pixels;
    // The function that reads the content holds the archive and a copy of the name, so it does not
    // depend on the bundle still being there.
    page->second =
        std::make_unique<PackedTexture>(name + "/" + file, bands, [name = name, file, archive = archive_] {
          Bytes content;
          Guard(name, [&] { content = archive->Read(file); });
          return content;
        });
  });
  return page->second.get();
}

// Starts the unpacking ahead of the first GetSprite. Null when there is no such picture or its
// page was refused.
std::shared_ptr<Completion> Bundle::Unpack(std::string_view asset) {
  const Entry* entry = Find(asset, true);
  Texture* page = entry ? Page(entry->file) : nullptr;
  return page ? page->Unpack() : nullptr;
}

Ref<Sprite> Bundle::GetSprite(std::string_view asset) {
  Entry* entry = Find(asset, true);
  Texture* page = entry ? Page(entry->file) : nullptr;
  if (!page) return nullptr;
  page->Unpack();
  if (!entry->sprite) {
    auto [x, y, width, height] = entry->rect;
    // Subtracting from the page's side avoids an overflow of x + width. On a page 1024 wide, a
    // picture of 100 may start at 924 at most.
    if (x < 0 || y < 0 || width <= 0 || height <= 0 || x > page->width - width || y > page->height - height) {
      LogError("{}: {} lies outside its page", name, asset);
      return nullptr;
    }
    // Made once and owned by the entry, so later calls give the same sprite.
    entry->sprite = Sprite::Whole(*page, std::string(ShortName(asset)));
    entry->sprite->x = x;
    entry->sprite->y = y;
    entry->sprite->width = width;
    entry->sprite->height = height;
    entry->sprite->trimmed = entry->trim;
    // A density of 0.5 halves the pixels per unit.
    entry->sprite->pixelsPerUnit *= entry->density;
  }
  return entry->sprite.get();
}

Ref<SoundClip> Bundle::GetSound(std::string_view asset) {
  Entry* entry = Find(asset, false);
  if (!entry) return nullptr;
  // A sound that could not be decoded stays null, so the next call reads it again.
  if (!entry->sound)
    Guard(name, [&] {
      entry->sound = SoundClip::Decode(archive_->Read(entry->file), std::string(ShortName(asset)));
    });
  return entry->sound.get();
}

// Read from the zip at each call and not kept. Empty when there is no such asset, or when it is a
// picture.
std::optional<std::string> Bundle::GetText(std::string_view asset) {
  Entry* entry = Find(asset, false);
  std::optional<std::string> text;
  if (entry) Guard(name, [&] { text = AsText(archive_->Read(entry->file)); });
  return text;
}

}  // namespace engine
