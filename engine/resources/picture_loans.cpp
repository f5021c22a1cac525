// Pictures that are read and decoded beside the frames, and go when nobody holds them.
#include <filesystem>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/scene/background.h"

namespace engine {

namespace {

// A sprite that keeps its texture alive.
std::shared_ptr<Sprite> OwnSprite(Pixels pixels, const std::string& name) {
  std::shared_ptr<Texture> texture = Texture::Make(std::move(pixels), name);
  // The deleter holds the texture, so it lives at least as long as the sprite.
  return {Sprite::Whole(*texture, name).release(), [texture](Sprite* sprite) { delete sprite; }};
}

}  // namespace

std::shared_ptr<PictureLoan> Resources::Borrow(const std::string& path) {
  auto loan = std::make_shared<PictureLoan>();
  const std::string file = Find(path, {".webp", ".png", ".jpg"});
  if (file.empty()) {
    LogError("{}", ResourceError::Missing("picture", path).what());
    // The caller gets a loan that has already ended, not null, so it can be waited for like the
    // others.
    loan->Finish(false);
    return loan;
  }
  auto pixels = std::make_shared<Pixels>();
  // The job holds the loan only weakly: once all borrowers have dropped it, decoding is skipped if
  // it has not begun, and no sprite is made.
  const std::weak_ptr wanted = loan;
  const auto decode = [pixels, file, wanted] {
    if (!wanted.expired()) *pixels = Pixels::Decode(Files::Read(file).value_or(Bytes()), file);
  };
  Background::Run(decode, [pixels, file, wanted] {
    const auto loan = wanted.lock();
    if (!loan) return;
    // Empty pixels leave the sprite null, and the loan then finishes as failed.
    if (!pixels->Empty())
      loan->sprite = OwnSprite(std::move(*pixels), std::filesystem::path(file).stem().generic_string());
    loan->Finish(loan->sprite != nullptr);
  });
  return loan;
}

}  // namespace engine
