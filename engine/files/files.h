#pragma once
// Whole files: read at once,
// written so that a crash at any moment leaves either the old state or the new one. In the persistent folder only
// the player may read them.
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

using Bytes = std::vector<std::uint8_t>;

struct Files {
  // The content of a file, or none when there is no such file.
  // One that cannot be read is an error in the log.
  static std::optional<Bytes> Read(const std::string& path);
  static std::optional<std::string> ReadText(const std::string& path);

  // Replaces a file as a whole and makes the folders on its way. False, with an error in the log, when that
  // fails; the old content is then still there.
  static bool Write(const std::string& path, std::span<const std::uint8_t> content);
  static bool Write(const std::string& path, std::string_view content);
  // Adds lines to the end of a journal, which keeps the last few megabytes. Only for lines whose loss in a
  // crash is no harm.
  static bool Append(const std::string& path, std::string_view text);

  // A path for a name that comes from outside, such as a download's. Empty, with an error in the log, when
  // the name would lead out of the folder.
  static std::string Inside(const std::string& folder, std::string_view name);

  // Renames a damaged file to "<name>.damaged", with the reason in the log, so that nothing overwrites it.
  static bool SetAside(const std::string& path, std::string_view reason);

  static bool Exists(const std::string& path);
  // Deletes a file, never a folder. True when nothing is left of it.
  static bool Delete(const std::string& path);
  // The same for a folder with all that is in it. Never for a name that comes from outside.
  static bool DeleteFolder(const std::string& path);
  static bool Move(const std::string& from, const std::string& to);
  static bool MakeFolder(const std::string& path);

  // Paths of the files in a folder whose names match a pattern such as "*.png", sorted by name.
  enum class Depth { This, All };
  static std::vector<std::string> List(const std::string& folder, const std::string& pattern = "*",
                                       Depth depth = Depth::This);

  // In bytes; 0 for what does not exist.
  static std::int64_t Size(const std::string& path);
  // When it was last written, in microseconds since 1970 UTC as WallClock counts; 0 for what does not exist.
  static std::int64_t WrittenAt(const std::string& path);

  // Free space for files in the persistent folder, in whole megabytes.
  // See Device::FreeStorage, which can be replaced.
  static int FreeMegabytes();
};

inline std::string_view AsText(std::span<const std::uint8_t> bytes) {
  return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}
inline std::span<const std::uint8_t> AsBytes(std::string_view text) {
  return {reinterpret_cast<const std::uint8_t*>(text.data()), text.size()};
}

}  // namespace engine
