#pragma once
#include <memory>
#include <string>

#include "engine/core/json.h"
#include "engine/object/routine.h"
#include "engine/render/texture.h"

// A promotion and its picture, which is kept as a file.
class VazeAlsoPlay {
 public:
  std::string Campaign;
  std::string ClickUrl;  // opened by a tap
  std::string ImageUrl, ThumbImageUrl;
  bool IsAlsoPlay = false;  // for one of our games

  // Takes what an entry of a list of promotions has; the key names the picture's file.
  VazeAlsoPlay& Populate(const engine::Json& entry, const std::string& key, bool isAlsoPlay);
  // Fetches the picture, unless its file is there. The record must live until the end.
  engine::Routine Load();
  bool IsLoaded() const { return sprite != nullptr; }
  // Null until the picture is loaded.
  engine::Sprite* GetSprite() const { return sprite.get(); }
  // For the log.
  std::string ToString() const;

 private:
  std::string PictureFile() const;
  void Show(engine::Pixels pixels);

  std::string key;
  std::unique_ptr<engine::Texture> texture;
  std::unique_ptr<engine::Sprite> sprite;
};
