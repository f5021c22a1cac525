/*
 * Loads the pictures of a shipped folder, lays them out in a grid and logs after each how full
 * ByteBuffer is. SetBufferSize must come before InitBuffer for a changed bufferSize to reach it.
 */
#include "game/developer/byte_buffer_screen.h"

#include <filesystem>

#include "engine/core/log.h"
#include "engine/files/places.h"
#include "engine/object/object.h"
#include "engine/render/sprite_renderer.h"
#include "game/foundation/library/byte_buffer.h"
#include "game/ui/helpers/sprite_xt.h"

using namespace engine;

COMPONENT(ByteBufferTest, (bufferSize, samples, sprites), (SetBufferSize, InitBuffer, CreateSprites))

void ByteBufferTest::InitBuffer() { ByteBuffer::Initialize(size_); }

void ByteBufferTest::CreateSprites() {
  made_.clear();
  for (const std::string& file : Files::List(Places::Shipped(samples), "*.webp")) {
    const std::string name = std::filesystem::path(file).stem();
    LogInfo("{}", name);
    Object* shown = sprites->FindDeep(name);
    if (!shown) shown = Object::Make(name, sprites.Get());
    const int place = static_cast<int>(made_.size());
    // Four to a row: the sixth picture, at place 5, stands at 1.2, -1.2.
    shown->SetLocalPosition({place % 4 * 1.2f, place / 4 * -1.2f, 0});
    // made_ owns the sprite, and the renderer only gets its pointer.
    shown->GetOrAdd<SpriteRenderer>()->sprite = made_.emplace_back(SpriteXT::CreateSprite(file)).get();
    LogInfo("Buffer usage is now {:.4g}%", ByteBuffer::UsedPercent());
  }
}
