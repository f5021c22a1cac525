#include "engine/render/packed_texture.h"

#include <algorithm>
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

PackedTexture::PackedTexture(std::string name, glm::ivec2 size, Source source)
    : Texture(std::move(name), size.x, size.y, usualSmallerCopies), source_(std::move(source)) {}

PackedTexture::~PackedTexture() { std::erase(Unpacked(), this); }

std::shared_ptr<Completion> PackedTexture::Unpack() {
  NoteUse();
  if (!isUnpacked_) {
    StartDecoding();
    arrival_ = Background::Run(
        [wanted = std::weak_ptr(decoding_)] {
          if (const auto decoding = wanted.lock()) decoding->Result();
        },
        [self = Ref(this)] {
          if (self) self->FinishDecoding();
        });
  }
  return decoding_ ? arrival_ : nullptr;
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
  decoding_ = std::make_shared<Decoding>(
      [file = source_(), name = name, size = glm::ivec2(width, height), copies = SmallerCopies()] {
        return WithSmallerCopies(DecodeAs(size, file, name), copies);
      });
  isUnpacked_ = true;
  Unpacked().push_back(this);
}

void PackedTexture::FinishDecoding() {
  if (!decoding_) return;
  Fill(std::exchange(decoding_, nullptr));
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
    return one->decoding_ ? Time::Frame() : one->lastUse_;
  };
  while (UnpackedBytes() > budget) {
    PackedTexture* oldest = std::ranges::min(Unpacked(), {}, lastUse);
    if (lastUse(oldest) + kSparedFrames >= Time::Frame()) return;
    oldest->Pack();
  }
}

}  // namespace engine
