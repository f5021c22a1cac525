/*
 * Stores pictures and videos as files named by their titles, in the folder set by the game or else
 * in one found for the user.
 */
#include "platform/gallery/gallery.h"

#include <cstdlib>

#include "engine/files/files.h"
#include "engine/files/places.h"

using engine::Files;

namespace platform {

std::string Gallery::folder;

static std::string UsersPictures() {
  const char* home = std::getenv("HOME");
  std::string pictures = home ? std::string(home) + "/Pictures" : "";
  // A Pictures folder is used only where it exists already; otherwise the persistent folder takes
  // the files.
  return Files::Exists(pictures) ? pictures + "/Prisma Vow" : engine::Places::Persistent() + "/Pictures";
}

std::string Gallery::Add(const engine::Pixels& picture, const std::string& title) {
  std::string path = Files::Inside(folder.empty() ? UsersPictures() : folder, title + ".png");
  // An empty path is a title that was turned down, and is answered like a failed write.
  return !path.empty() && Files::Write(path, picture.EncodePng()) ? path : "";
}

std::string Gallery::AddVideo(std::span<const std::uint8_t> video, const std::string& album,
                              const std::string& title) {
  std::string path = Files::Inside((folder.empty() ? UsersPictures() : folder) + "/" + album, title + ".mp4");
  return !path.empty() && Files::Write(path, video) ? path : "";
}

}  // namespace platform
