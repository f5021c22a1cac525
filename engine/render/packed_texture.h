#pragma once
// Pictures that take memory only while they are of use: the large resources, and all that bundles carry.
//
//   co_await sprite->texture->Unpack();   // optional: otherwise the first frame that shows it waits for it
//   image->SetSprite(sprite);
//
// They share one budget. While they take more, those that were shown or asked for longest ago let go of their
// pixels; what is on the screen never does. Nobody notices: the texture and its sprites stay, and it is unpacked
// again when it is wanted.
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/render/bands.h"
#include "engine/render/texture.h"

namespace engine {

class PackedTexture final : public Texture {
 public:
  // Gives the picture's file, each time that it is unpacked. Any thread calls it, also when the texture has gone.
  using Source = std::function<std::vector<std::uint8_t>()>;
  // With the bands that the file claims. One that turns out damaged is transparent, with an error in the log.
  PackedTexture(std::string name, std::vector<Band> bands, Source source);
  ~PackedTexture() override;

  // In bytes, with the smaller copies.
  static inline std::uint64_t budget = 56 << 20;
  static std::uint64_t UnpackedBytes();

  // On: a picture that is asked for stays packed until it is shown. Files are read ahead then, and it may not be wanted
  // for long.
  static inline bool waitsForShow = false;

  std::shared_ptr<Completion> Unpack() override;
  void NoteUse() override;
  Pixels Read() override;
  unsigned Handle() override;

 private:
  void StartDecoding();
  void FinishDecoding();
  void Pack();
  static void KeepToBudget();

  const std::vector<Band> bands_;
  const Source source_;
  bool isUnpacked_ = false;                          // or on its way there
  std::vector<std::shared_ptr<Decoding>> decoding_;  // its bands
  std::shared_ptr<Completion> arrival_;
  std::int64_t lastUse_ = 0;  // the frame
};

}  // namespace engine
