#include "engine/bundles/bundle.h"

#include <zip.h>

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/audio/sound_clip.h"
#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/render/picture_size.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"

namespace engine {

namespace {

// No asset of ours comes near this size: a file that claims more is damaged, or means harm.
constexpr zip_uint64_t largestFile = 64 << 20;
// The same for what is unpacked: no page of the packer's and no figure is this large, and no bundle this full.
constexpr std::uint64_t largestArchive = 256 << 20;
constexpr std::uint64_t pixelsOfAPage = 2048 * 4096, pixelsOfABundle = 16 * pixelsOfAPage;

std::string_view ShortName(std::string_view path) {
  path = path.substr(path.rfind('/') + 1);
  return path.substr(0, path.rfind('.'));
}

// Those that were asked for a picture. Until then a bundle touches nothing shared, so any thread may open one.
std::vector<Bundle*>& AllBundles() {
  static auto* all = new std::vector<Bundle*>;
  return *all;
}

struct BadBundle : std::runtime_error {
  using std::runtime_error::runtime_error;
};

std::unique_ptr<Bundle> UnlessDamaged(const std::string& name,
                                      const std::function<std::unique_ptr<Bundle>()>& open) {
  try {
    return open();
  } catch (const std::exception& error) {
    LogError("The bundle {} cannot be read: {}", name, error.what());
    return nullptr;
  }
}

}  // namespace

// The zip that holds it. A file stays open and is read piece by piece: a level has a hundred of them.
struct Bundle::Archive {
  Bytes content;  // of one that is no file
  zip_t* zip = nullptr;

  explicit Archive(Bytes bytes) : content(std::move(bytes)) {
    Open([&](zip_error_t* error) {
      return zip_source_buffer_create(content.data(), content.size(), 0, error);
    });
  }
  explicit Archive(const std::string& path) {
    Open([&](zip_error_t* error) { return zip_source_file_create(path.c_str(), 0, -1, error); });
  }
  void Open(const std::function<zip_source_t*(zip_error_t*)>& makeSource) {
    zip_error_t error;
    zip_error_init(&error);
    zip_source_t* source = makeSource(&error);
    zip = source ? zip_open_from_source(source, ZIP_RDONLY | ZIP_CHECKCONS, &error) : nullptr;
    if (!zip && source) zip_source_free(source);
    std::string reason = zip_error_strerror(&error);
    zip_error_fini(&error);
    if (!zip) throw BadBundle(reason);
  }
  ~Archive() {
    if (zip) zip_discard(zip);
  }

  Bytes Read(const std::string& file) const {
    zip_stat_t facts;
    if (zip_stat(zip, file.c_str(), 0, &facts) != 0) throw BadBundle("lacks " + file);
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

  // Compares every file with its checksum.
  void Verify() const {
    std::uint64_t size = 0;
    for (zip_int64_t i = 0, files = zip_get_num_entries(zip, 0); i < files; ++i) {
      const char* file = zip_get_name(zip, static_cast<zip_uint64_t>(i), 0);
      size += Read(file ? file : "").size();
      if (size > largestArchive) throw BadBundle("is too large");
    }
  }
};

Bundle::Bundle(std::unique_ptr<Archive> archive) : archive_(std::move(archive)) { archive_->Verify(); }
Bundle::~Bundle() {
  if (!pages_.empty()) std::erase(AllBundles(), this);
}

std::unique_ptr<Bundle> Bundle::Open(Bytes content, const std::string& name) {
  return UnlessDamaged(name, [&] {
    std::unique_ptr<Bundle> bundle(new Bundle(std::make_unique<Archive>(std::move(content))));
    bundle->ReadManifest(name);
    return bundle;
  });
}

std::unique_ptr<Bundle> Bundle::Open(const std::string& path) {
  if (!Files::Exists(path)) {
    LogError("There is no bundle {}", path);
    return nullptr;
  }
  return UnlessDamaged(path, [&] {
    std::unique_ptr<Bundle> bundle(new Bundle(std::make_unique<Archive>(path)));
    bundle->ReadManifest(path);
    return bundle;
  });
}

std::shared_ptr<Bundle::Request> Bundle::Load(const std::string& path) {
  auto request = std::make_shared<Request>();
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
    entry.picture = asset.contains("page");
    entry.file = asset.at(entry.picture ? "page" : "file").get<std::string>();
    if (entry.picture) {
      const Json& rect = asset.at("rect");
      for (int i = 0; i < 4; ++i) entry.rect[i] = rect.at(i).get<int>();
      const Json& trim = asset.at("trim");
      // The packer counts left, top, right, bottom.
      entry.trim = {trim.at(0).get<float>(), trim.at(2).get<float>(), trim.at(1).get<float>(),
                    trim.at(3).get<float>()};
    }
    if (Find(ShortName(path), entry.picture))
      LogWarning("{}: two assets are named {}", source, ShortName(path));
    shortNames_.emplace(ShortName(path), path);
    paths_.push_back(path);
    entries_.emplace(std::move(path), std::move(entry));
  }
}

// A picture may share its name with a sound or a text.
Bundle::Entry* Bundle::Find(std::string_view asset, bool picture) {
  if (auto found = entries_.find(asset); found != entries_.end())
    return found->second.picture == picture ? &found->second : nullptr;
  auto [first, last] = shortNames_.equal_range(asset.find('.') == asset.npos ? asset : ShortName(asset));
  for (; first != last; ++first)
    if (Entry& entry = entries_.at(first->second); entry.picture == picture) return &entry;
  return nullptr;
}

// --- Pages ---

Bundle::Page& Bundle::Ask(const std::string& file) {
  // A screen that closes leaves pictures unused, whether or not the next one unpacks any.
  [[maybe_unused]] static const int tidying = World::afterUpdate.Add([] {
    if (Time::Frame() % 15 == 0) KeepToLimit();
  });
  if (pages_.empty()) AllBundles().push_back(this);
  Page& page = pages_[file];
  page.lastAsked = Time::Frame();
  return page;
}

// What it answers needs the bundle no more, and may run on any thread.
std::function<Pixels()> Bundle::Decoder(const std::string& file) const {
  Bytes packed;
  const bool isSound = Guard(name, [&] {
    packed = archive_->Read(file);
    const std::uint64_t claimed = PixelsClaimed(packed);
    if (claimed > pixelsOfAPage || unpacked_ + claimed > pixelsOfABundle)
      throw BadBundle(file + " is too large");
  });
  if (!isSound) return [] { return Pixels(); };
  return [packed = std::move(packed), path = name + "/" + file] { return Pixels::Decode(packed, path); };
}

void Bundle::Keep(const std::string& file, Pixels pixels) {
  Page& page = Ask(file);
  page.unpacking = nullptr;
  if (page.texture) return;
  page.isDamaged = pixels.Empty();
  if (page.isDamaged) return;
  unpacked_ += pixels.rgba.size() / 4;
  page.texture = Texture::Make(std::move(pixels), name + "/" + file);
  KeepToLimit();
}

std::shared_ptr<Completion> Bundle::Unpack(std::string_view asset) {
  const Entry* entry = Find(asset, true);
  if (!entry) return nullptr;
  Page& page = Ask(entry->file);
  if (page.texture || page.isDamaged) return nullptr;
  if (!page.unpacking) {
    auto pixels = std::make_shared<Pixels>();
    page.unpacking = Background::Run([pixels, decode = Decoder(entry->file)] { *pixels = decode(); },
                                     [pixels, self = Ref<Bundle>(this), file = entry->file] {
                                       if (self) self->Keep(file, std::move(*pixels));
                                     });
  }
  return page.unpacking;
}

bool Bundle::IsInUse(const std::string& file) const {
  return std::ranges::any_of(entries_, [&](const auto& named) {
    const Entry& entry = named.second;
    return entry.sprite && entry.file == file && entry.sprite->IsReferredTo();
  });
}

void Bundle::GiveUp(const std::string& file) {
  for (auto& [path, entry] : entries_)
    if (entry.file == file) entry.sprite.reset();
  std::unique_ptr<Texture>& texture = pages_.at(file).texture;
  unpacked_ -= std::uint64_t(texture->width) * texture->height;
  texture.reset();
}

std::uint64_t Bundle::UnpackedBytes() {
  std::uint64_t pixels = 0;
  for (const Bundle* bundle : AllBundles()) pixels += bundle->unpacked_;
  return 4 * pixels;
}

void Bundle::KeepToLimit() {
  if (UnpackedBytes() <= unpackedLimit) return;
  // What was asked for in this frame may be held without a Ref.
  std::multimap<std::int64_t, std::pair<Bundle*, std::string>> unused;
  for (Bundle* bundle : AllBundles())
    for (const auto& [file, page] : bundle->pages_)
      if (page.texture && page.lastAsked < Time::Frame() && !bundle->IsInUse(file))
        unused.emplace(page.lastAsked, std::pair(bundle, file));
  for (auto oldest = unused.begin(); oldest != unused.end() && UnpackedBytes() > unpackedLimit; ++oldest)
    oldest->second.first->GiveUp(oldest->second.second);
}

// --- Assets ---

Ref<Sprite> Bundle::GetSprite(std::string_view asset) {
  Entry* entry = Find(asset, true);
  if (!entry) return nullptr;
  const Page& asked = Ask(entry->file);
  if (!asked.texture && !asked.isDamaged) Keep(entry->file, Decoder(entry->file)());
  if (!entry->sprite) {
    Texture* page = asked.texture.get();
    auto [x, y, width, height] = entry->rect;
    if (!page) return nullptr;
    if (x < 0 || y < 0 || width <= 0 || height <= 0 || x > page->width - width || y > page->height - height) {
      LogError("{}: {} lies outside its page", name, asset);
      return nullptr;
    }
    entry->sprite = Sprite::Whole(*page, std::string(ShortName(asset)));
    entry->sprite->x = x;
    entry->sprite->y = y;
    entry->sprite->width = width;
    entry->sprite->height = height;
    entry->sprite->trimmed = entry->trim;
  }
  return entry->sprite.get();
}

Ref<SoundClip> Bundle::GetSound(std::string_view asset) {
  Entry* entry = Find(asset, false);
  if (!entry) return nullptr;
  if (!entry->sound)
    Guard(name, [&] {
      entry->sound = SoundClip::Decode(archive_->Read(entry->file), std::string(ShortName(asset)));
    });
  return entry->sound.get();
}

std::optional<std::string> Bundle::GetText(std::string_view asset) {
  Entry* entry = Find(asset, false);
  std::optional<std::string> text;
  if (entry) Guard(name, [&] { text = AsText(archive_->Read(entry->file)); });
  return text;
}

}  // namespace engine
