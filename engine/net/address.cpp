/*
 * Judges a web address by its text alone, without looking up the host.
 */
#include "engine/net/address.h"

#include <algorithm>

#include "engine/core/text.h"

namespace engine {

bool IsWebAddress(std::string_view text) {
  std::string lower = Lower(text.substr(0, 8));
  std::size_t host = lower.starts_with("https://") ? 8 : lower.starts_with("http://") ? 7 : 0;
  if (!host || host >= text.size() || text[host] == '/') return false;
  return std::ranges::all_of(text, [](unsigned char c) { return c > ' ' && c != 0x7f; });
}

}  // namespace engine
