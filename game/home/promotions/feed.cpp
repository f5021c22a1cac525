/*
 * Fetches promotions and their pictures from a server, and puts pictures from outside into an
 * image. The fetching routines write into a variable of the caller and log a failure instead of
 * passing it on, so the caller judges by whether the variable was filled. Part and Text read the
 * answer tolerantly, and ForeignPicture turns pixels into a sprite that it owns.
 */
#include "game/home/promotions/feed.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/net/http.h"
#include "engine/ui/image.h"
#include "game/content/content_server.h"
#include "game/foundation/constants/app_configuration.h"

using namespace engine;

namespace {
constexpr double kSeconds = 20;
// That is 256 * 1024 = 262144 bytes for the feed and 8 * 1024 * 1024 = 8388608 for a picture.
constexpr std::size_t kFeedBytes = 256u << 10, kPictureBytes = 8u << 20;
constexpr int kPlaceholderWidth = 8;
}  // namespace

// The name is taken by value because the routine outlives the call; part is a reference, so the
// caller must keep it alive until the routine ends.
Routine PromotionFeed::Fetch(std::string name, Json& part) {
  const std::string address = AppConfiguration::DEFAULT_VALUES.InterstitialLink;
  if (address.empty() || !Device::IsOnline()) co_return;
  auto request = Http::Get(address, {.timeout = kSeconds, .limit = kFeedBytes});
  const bool hasArrived = co_await request->End();
  if (!hasArrived) co_return LogWarning("The promotions did not come: {}", request->Error());
  try {
    // Part gives null for a missing "result", and looking into null gives null again, so only text
    // that is no JSON ends in the catch.
    part = Part(Part(ParseJson(request->Text()), "result"), name);
  } catch (const JsonError& fault) {
    LogWarning("The promotions cannot be read: {}", fault.what());
  }
}

Routine PromotionFeed::FetchPicture(std::string address, Pixels& pixels) {
  auto request =
      Http::Get(ContentServer::SanitizeBundleUrl(address), {.timeout = kSeconds, .limit = kPictureBytes});
  const bool hasArrived = co_await request->End();
  if (hasArrived) pixels = Pixels::Decode(request->Body(), address);
  else LogWarning("www_vazeImage error: {}", request->Error());
}

Json PromotionFeed::Part(const Json& whole, const std::string& key) {
  const auto found = whole.find(key);
  return found != whole.end() && found->is_object() ? *found : Json();
}

std::string PromotionFeed::Text(const Json& entry, const char* key) {
  const auto found = entry.find(key);
  if (found == entry.end() || found->is_null()) return {};
  // A string is taken without the quotes that dump would add; a number such as 5 becomes "5".
  return found->is_string() ? found->get<std::string>() : found->dump();
}

bool ForeignPicture::Show(Pixels pixels, Image& image) {
  // A width of 8 is refused, 9 is accepted. The check comes before the members change, so the
  // picture shown so far survives a refusal.
  if (pixels.width <= kPlaceholderWidth) return false;
  texture_ = Texture::Make(std::move(pixels), "promotion");
  sprite_ = Sprite::Whole(*texture_, "promotion");
  // The image receives a bare pointer, so this object has to live as long as the image uses the
  // sprite.
  image.SetSprite(sprite_.get());
  return true;
}

bool ForeignPicture::ShowFile(const std::string& file, Image& image) {
  const auto bytes = Files::Read(file);
  // A file that cannot be read answers false without any decoding.
  return bytes && Show(Pixels::Decode(*bytes, file), image);
}
