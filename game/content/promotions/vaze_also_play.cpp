/*
 * Holds one promotion and gets its picture from a kept file or from the server. Populate has to
 * come before Load, because the file's name is made of the key and IsAlsoPlay. Load shows the kept
 * picture if it is good, and otherwise fetches ImageUrl, stores the result and shows it.
 */
#include "game/content/promotions/vaze_also_play.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "game/content/content_server.h"

using namespace engine;

VazeAlsoPlay& VazeAlsoPlay::Populate(const Json& entry, const std::string& newKey, bool isAlsoPlay) {
  // A field that the entry lacks keeps its old value; one that is there but is not a string
  // becomes empty.
  for (auto [name, text] : {std::pair{"campaign", &Campaign},
                            {"image_url", &ImageUrl},
                            {"click_url", &ClickUrl},
                            {"thumb_image_url", &ThumbImageUrl}})
    if (auto found = entry.find(name); found != entry.end())
      *text = found->is_string() ? found->get<std::string>() : "";
  key = newKey;
  IsAlsoPlay = isAlsoPlay;
  return *this;
}

std::string VazeAlsoPlay::PictureFile() const {
  return Files::Inside(Places::Persistent(),
                       IsAlsoPlay ? "alsoPlayImage_" + key + ".alsoplay" : "vazeImage_" + key + ".vaze");
}

void VazeAlsoPlay::Show(Pixels pixels) {
  // The sprite is made from the texture, so the texture comes first. IsLoaded turns true with the
  // sprite.
  texture = Texture::Make(std::move(pixels), Campaign);
  sprite = Sprite::Whole(*texture, Campaign);
}

Routine VazeAlsoPlay::Load() {
  const std::string file = PictureFile();
  if (file.empty()) co_return;
  if (auto kept = Files::Read(file)) {
    // Servers answer with a tiny picture for one that they do not have.
    Pixels pixels = Pixels::Decode(*kept, file);
    // A kept picture of 10 pixels' width or less is not shown; the download below replaces it.
    if (pixels.width > 10) {
      Show(std::move(pixels));
      co_return;
    }
  }
  auto request = Http::Get(ContentServer::SanitizeBundleUrl(ImageUrl), {.timeout = 20, .limit = 8u << 20});
  bool hasArrived = co_await request->End();
  if (!hasArrived) {
    LogError("www error: {}", request->Error());
    co_return;
  }
  Pixels pixels = Pixels::Decode(request->Body(), ImageUrl);
  if (pixels.Empty()) co_return;
  // Encoded before Show takes the pixels away. The picture is shown even when it could not be
  // written, and then the next Load fetches it again.
  Files::Write(file, pixels.EncodePng());
  Show(std::move(pixels));
}

std::string VazeAlsoPlay::ToString() const {
  return fmt::format("Campaign : {}, ImageUrl : {}, ClickUrl : {}, ThumbImageUrl : {}, IsAlsoPlay : {}",
                     Campaign, ImageUrl, ClickUrl, ThumbImageUrl, IsAlsoPlay);
}
