#include "engine/render/packed_texture.h"

#include <algorithm>
#include <atomic>
#include <future>
#include <utility>

#include "engine/render/decoding.h"
#include "engine/render/picture_size.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"

namespace engine {

namespace {

// What blinks, or has just come and waits for the rest of its figure, stays even beyond the budget.
constexpr int kSparedFrames = 10;

std::vector<PackedTexture*>& Unpacked() {
  static auto* all = new std::vector<PackedTexture*>;
  return *all;
}

}  // namespace

PackedTexture::PackedTexture(std::string name, std::vector<Band> bands, Source source)
    : Texture(std::move(name), SizeOf(bands).x, SizeOf(bands).y, usualSmallerCopies),
      bands_(std::move(bands)),
      source_(std::move(source)) {}

PackedTexture::~PackedTexture() { std::erase(Unpacked(), this); }

std::shared_ptr<Completion> PackedTexture::Unpack() {
  if (waitsForShow) return nullptr;
  NoteUse();
  if (!isUnpacked_) {
    StartDecoding();
    // Each thread takes band after band, since waking one for every band holds up the frame that asks for many
    // pictures. The last thread then waits for the others.
    const std::vector<std::weak_ptr<Decoding>> wanted(decoding_.begin(), decoding_.end());
    const auto decode = [](const std::weak_ptr<Decoding>& band) {
      if (const auto decoding = band.lock()) decoding->Result();
    };
    const auto takeBands = [=, next = std::make_shared<std::atomic<std::size_t>>(0)] {
      for (std::size_t i; (i = (*next)++) < wanted.size();) decode(wanted[i]);
    };
    for (std::size_t i = 1; i < std::min(wanted.size(), Background::threads); ++i) Background::Run(takeBands);
    arrival_ = Background::Run([=] { takeBands(), std::ranges::for_each(wanted, decode); },
                               [self = Ref(this)] {
                                 if (self) self->FinishDecoding();
                               });
  }
  return decoding_.empty() ? nullptr : arrival_;
}

void PackedTexture::NoteUse() { lastUse_ = Time::Frame(); }

Pixels PackedTexture::Read() {
  if (!isUnpacked_) StartDecoding();
  FinishDecoding();
  return Texture::Read();
}

unsigned PackedTexture::Handle() {
  NoteUse();
  if (!isUnpacked_) StartDecoding();
  FinishDecoding();
  return Texture::Handle();
}

void PackedTexture::StartDecoding() {
  [[maybe_unused]] static const int keeping = World::afterUpdate.Add(KeepToBudget);
  // No frame waits for the storage: whichever thread decodes the first of its bands reads the file.
  const auto file = std::async(std::launch::deferred, source_).share();
  for (const Band& band : bands_) {
    auto decode = [file, band, name = name, copies = SmallerCopies()] {
      return WithSmallerCopies(DecodeAs(band.size, band.In(file.get()), name), copies);
    };
    decoding_.push_back(std::make_shared<Decoding>(std::move(decode), band.top));
  }
  isUnpacked_ = true;
  Unpacked().push_back(this);
}

void PackedTexture::FinishDecoding() {
  if (decoding_.empty()) return;
  for (auto& band : std::exchange(decoding_, {})) Fill(std::move(band));
  NoteUse();
}

void PackedTexture::Pack() {
  Release();
  isUnpacked_ = false;
  std::erase(Unpacked(), this);
}

std::uint64_t PackedTexture::UnpackedBytes() {
  std::uint64_t pixels = 0;
  for (const PackedTexture* texture : Unpacked()) pixels += std::uint64_t(texture->width) * texture->height;
  return 4 * pixels * 4 / 3;
}

void PackedTexture::KeepToBudget() {
  const auto lastUse = [](const PackedTexture* one) {
    return one->decoding_.empty() ? one->lastUse_ : Time::Frame();
  };
  while (UnpackedBytes() > budget) {
    PackedTexture* oldest = std::ranges::min(Unpacked(), {}, lastUse);
    if (lastUse(oldest) + kSparedFrames >= Time::Frame()) return;
    oldest->Pack();
  }
}

}  // namespace engine
