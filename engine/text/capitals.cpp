/*
 * Writes a text in capitals through GLib, after giving the Turkish i its dotted capital.
 */
#include "engine/text/capitals.h"

#include <glib.h>

#include <memory>

#include "engine/core/text.h"
#include "engine/text/text_style.h"

namespace engine {

std::string Capitals(std::string_view text) {
  // The Turkish i keeps its dot.
  const std::string small = TextLanguage::Current() == "tr" ? ReplaceAll(text, "i", "İ") : std::string(text);
  // g_utf8_strup needs valid UTF-8, so other text gets plain Upper.
  if (!g_utf8_validate(small.c_str(), -1, nullptr)) return Upper(text);
  return std::unique_ptr<char, decltype(&g_free)>(g_utf8_strup(small.c_str(), -1), &g_free).get();
}

}  // namespace engine
