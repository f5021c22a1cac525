/*
 * Loads a picture from a path into the atlas as a sprite; a file without bytes or without pixels
 * gives null.
 */
#include "game/ui/helpers/sprite_xt.h"

#include "engine/render/atlas.h"
#include "game/foundation/library/byte_buffer.h"

using namespace engine;

std::unique_ptr<Sprite> SpriteXT::CreateSprite(const std::string& path) {
  const Bytes bytes = ByteBuffer::GetBytes(path, true);
  if (bytes.empty()) return nullptr;
  Pixels pixels = Pixels::Decode(bytes, path);
  return pixels.Empty() ? nullptr : Atlas::Add(std::move(pixels), path);
}
