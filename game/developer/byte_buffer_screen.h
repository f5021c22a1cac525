#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "engine/render/texture.h"

// The developers' scene "ByteBufferTest": loads the pictures of a folder through ByteBuffer, and tells the log how
// full that gets.
class ByteBufferTest : public engine::Component {
 public:
  COMPONENT_TYPE(ByteBufferTest)
  int bufferSize = 100;  // MiB
  std::string samples;   // a folder that ships
  engine::Ref<engine::Object> sprites;

  // Counts only before the buffer has taken its memory.
  void SetBufferSize() { size_ = bufferSize; }
  void InitBuffer();
  void CreateSprites();

 private:
  int size_ = 100;
  std::vector<std::unique_ptr<engine::Sprite>> made_;
};
