#pragma once
// Pictures in the memory of the graphics device, and their parts as sprites.
#include <cstdint>
#include <glm/vec2.hpp>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/ref.h"
#include "engine/core/values.h"
#include "engine/render/pixels.h"

namespace engine {

class Completion;
class Decoding;

// A picture on the graphics device. It is uploaded when it is first drawn, so making one needs no device.
class Texture : public Referable {
 public:
  static std::unique_ptr<Texture> Make(Pixels pixels, std::string name);
  static constexpr int usualSmallerCopies = 3;
  // One that is filled later: by Update, or by drawing into it (see Surface).
  // Smaller copies keep it smooth where it is drawn far smaller than it is; updates then keep to places and
  // sizes that these have too.
  static std::unique_ptr<Texture> MakeBlank(int width, int height, std::string name, int smallerCopies = 0);
  // A blank one for white shapes, such as letters: it keeps only their opacity, in a quarter of the memory.
  static std::unique_ptr<Texture> MakeWhite(int width, int height, std::string name);
  // A blank one for what goes to the window: its colours are in the order that windows have. A driver without a
  // graphics card then shows it by copying memory, instead of drawing every pixel once more.
  static std::unique_ptr<Texture> MakeForWindow(int width, int height, std::string name);
  ~Texture() override;

  const std::string name;
  const int width, height;
  int SmallerCopies() const { return smallerCopies_; }

  // Replaces a part; rows from top to bottom, without gaps.
  void Update(int x, int y, int width, int height, const std::uint8_t* rgba);
  // The same with pixels that are needed only when it is next drawn.
  void Update(int x, int y, std::shared_ptr<Decoding> part);
  // What it shows now, fetched from the device if need be: not for every frame.
  virtual Pixels Read();
  // The device's number for it; uploads what is new.
  virtual unsigned Handle();

  // Gets it ready beside the game, so that showing it holds up no frame. Null when it is ready, as all but a
  // PackedTexture always are.
  virtual std::shared_ptr<Completion> Unpack() { return nullptr; }
  // It is on the screen in this frame, drawn anew or not.
  virtual void NoteUse() {}

 protected:
  Texture(std::string name, int width, int height, int smallerCopies);
  // These two give it its pixels, and take them away with all their memory.
  void Fill(std::shared_ptr<Decoding> whole);
  void Release();

 private:
  void Upload(int level, int x, int y, int width, int height, const std::uint8_t* rgba) const;

  struct Patch {
    int x, y;
    std::shared_ptr<Decoding> part;
  };
  std::vector<Patch> waiting_;  // until it is drawn
  unsigned handle_ = 0;
  int smallerCopies_ = 0;
  bool isWhite_ = false, isForWindow_ = false;
};

// A rectangle of a texture. Whoever loaded it owns it (a resource, a bundle, a screen); all others hold
// Ref<Sprite>, which reads as none when the owner gives it up.
class Sprite : public Referable {
 public:
  std::string name;  // rules read it
  Ref<Texture> texture;
  // In pixels of the texture, from its upper left.
  int x = 0, y = 0, width = 0, height = 0;
  // Where its place is, in fractions from the lower left.
  glm::vec2 pivot{0.5f, 0.5f};
  float pixelsPerUnit = 100;
  // Slices for stretching, in pixels.
  Edges border;
  // Transparent edges that were cut off when it was packed: in pixels. The size above is without them.
  Edges trimmed;

  static std::unique_ptr<Sprite> Whole(Texture& texture, std::string name, float pixelsPerUnit = 100);
  // With the cut-off edges, in pixels.
  glm::vec2 FullSize() const {
    return {width + trimmed.left + trimmed.right, height + trimmed.top + trimmed.bottom};
  }
};

}  // namespace engine
