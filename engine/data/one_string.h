#pragma once
// The container of the game's saved records: a binary message (MS-NRBF) whose one object is a text.
//
//   00 01000000 FFFFFFFF 01000000 00000000    header: root object 1, version 1.0
//   06 01000000 <length> <UTF-8>              a text as object 1
//   0B                                        the end; what follows is ignored
//
// The length has seven bits in each byte, the lowest first; the top bit says that another byte follows.
#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "engine/files/files.h"

namespace engine {

// A text in its container.
Bytes PackOneString(std::string_view text);
// The text of a container; none for anything but this form or when its end is missing.
std::optional<std::string> UnpackOneString(std::span<const std::uint8_t> message);

// Writes a text into a file. False, with an error in the log, when that fails;
// the old content is then still there.
bool SaveOneString(const std::string& path, std::string_view text);
// Reads it back. None when there is no such file; a damaged one is set aside with a line in the log.
std::optional<std::string> LoadOneString(const std::string& path);

}  // namespace engine
