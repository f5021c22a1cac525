#include "engine/render/packed_texture.h"

#include <algorithm>
#include <mutex>
#include <utility>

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

// Done once, by the thread that comes to it first: a worker, or the game's own when it must draw.
class PackedTexture::Decoding {
 public:
  Decoding(std::vector<std::uint8_t> file, const PackedTexture& texture)
      : file_(std::move(file)),
        name_(texture.name),
        size_(texture.width, texture.height),
        smallerCopies_(texture.SmallerCopies()) {}

  std::vector<Pixels>& Result() {
    std::call_once(once_, [this] {
      Pixels pixels = Pixels::Decode(file_, name_);
      if (glm::ivec2(pixels.width, pixels.height) != size_) pixels = Pixels::Blank(size_.x, size_.y);
      sizes_ = WithSmallerCopies(std::move(pixels), smallerCopies_);
    });
    return sizes_;
  }

 private:
  const std::vector<std::uint8_t> file_;
  const std::string name_;
  const glm::ivec2 size_;
  const int smallerCopies_;
  std::once_flag once_;
  std::vector<Pixels> sizes_;
};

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
  decoding_ = std::make_shared<Decoding>(source_(), *this);
  isUnpacked_ = true;
  Unpacked().push_back(this);
}

void PackedTexture::FinishDecoding() {
  if (!decoding_) return;
  Fill(std::move(std::exchange(decoding_, nullptr)->Result()));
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
