#pragma once
// What the server of promotions answers, at "InterstitialLink" of the app's configuration:
//
//   {"result": {"ingame_multi_promo": {"1": {"image_url": "...", "click_url": "..."}},
//               "more_games": {"one": {"image_url": "...", "click_url": "...", "campaign": "..."}}}}
#include <memory>
#include <string>

#include "engine/core/json.h"
#include "engine/object/routine.h"
#include "engine/render/texture.h"

namespace engine {
class Image;
}

namespace PromotionFeed {

// Fetches one part of the result. It stays null without a network or a server, and for an answer of another form.
engine::Routine Fetch(std::string name, engine::Json& part);
// The pixels stay empty when no picture comes.
engine::Routine FetchPicture(std::string address, engine::Pixels& pixels);

// An object inside another; null for anything else.
engine::Json Part(const engine::Json& whole, const std::string& key);
// A value in its text form; empty when there is none.
std::string Text(const engine::Json& entry, const char* key);

}  // namespace PromotionFeed

// A picture from outside, for as long as an image shows it.
class ForeignPicture {
 public:
  // False for what is no picture, or one of the tiny ones that servers send in place of a missing one. The
  // image then keeps what it shows.
  bool Show(engine::Pixels pixels, engine::Image& image);
  bool ShowFile(const std::string& file, engine::Image& image);

 private:
  std::unique_ptr<engine::Texture> texture_;
  std::unique_ptr<engine::Sprite> sprite_;
};
