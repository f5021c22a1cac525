/*
 * Answers questions about the machine and passes requests on to SDL. The facts are gathered once,
 * at the first call of Facts, and the other queries read that same object, so a later write to it
 * changes their answers. Clipboard and screen saver reach SDL only while its video part is
 * running. A page to open passes the address check first and then the replaceable openWith.
 */
#include "engine/device/device.h"

#include <SDL.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/locale.h"
#include "engine/files/files.h"
#include "engine/net/address.h"
#include "engine/render/screen.h"
#include "engine/settings/settings.h"

namespace engine {

namespace {

std::string clipboard;  // for machines without one
bool quitting = false;

// What the field holds already is handed over as the fallback, so a machine's own value stays
// where no setting replaces it.
void ReadSetting(const FieldInfo& field, DeviceFacts& facts) {
  const std::string key = "device." + std::string(field.name);
  const TypeInfo& type = field.type();
  void* place = field.at(&facts);
  switch (type.kind) {
    case TypeInfo::Kind::Text:
      *static_cast<std::string*>(place) = Settings::GetText(key, *static_cast<std::string*>(place));
      break;
    case TypeInfo::Kind::Float:
      // "10" is as good as "10.0" for someone who writes the file by hand.
      if (Settings::Has(key))
        *static_cast<float*>(place) = Settings::GetFloat(key, static_cast<float>(Settings::GetInt(key)));
      break;
    // Whole numbers and the enum of the network both pass through here as integers.
    default: type.setInteger(place, Settings::GetInt(key, static_cast<int>(type.getInteger(place))));
  }
}

// On Linux SDL leaves the page to this program, and reports success without it too.
bool HasOpener() {
#ifdef __linux__
  const char* path = std::getenv("PATH");
  return std::ranges::any_of(Split(path ? path : "", ':'), [](const std::string& folder) {
    return ::access((folder + "/xdg-open").c_str(), X_OK) == 0;
  });
#else
  return true;
#endif
}

}  // namespace

DeviceFacts& Device::Facts() {
  static DeviceFacts facts = [] {
    DeviceFacts found;
    found.memory = SDL_GetSystemRAM();
    // The locale must be settled before the language is derived from it: a setting of "de_AT"
    // makes the language "German", unless "device.language" then replaces that in the loop.
    found.locale = Settings::GetText("device.locale", SystemLocale());
    found.language = LanguageOf(found.locale);
    for (const FieldInfo& field : TypeOf<DeviceFacts>().fields) ReadSetting(field, found);
    return found;
  }();
  return facts;
}

int Device::FreeStorage() {
  int said = Facts().freeStorage;
  return said < 0 ? Files::FreeMegabytes() : said;
}

float Device::Dpi() {
  glm::vec2 pixels = Screen::Size();
  // The diagonal in pixels over the diagonal in inches: 1080 x 1920 on 5.5 inches gives about 400.
  // The lower bound keeps a diagonal of 0 from dividing.
  return std::hypot(pixels.x, pixels.y) / std::max(Facts().diagonal, 0.1f);
}

void Device::SetClipboard(const std::string& text) {
  clipboard = text;
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(text.c_str());
}

std::string Device::Clipboard() {
  if (!SDL_WasInit(SDL_INIT_VIDEO) || !SDL_HasClipboardText()) return clipboard;
  char* text = SDL_GetClipboardText();
  std::string copy(text);
  // SDL hands over a buffer that the caller owns, so it is released once copied.
  SDL_free(text);
  return copy;
}

void Device::KeepAwake(bool awake) {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
  if (awake) SDL_DisableScreenSaver();
  else SDL_EnableScreenSaver();
}

bool Device::OpenInBrowser(const std::string& address) {
  return HasOpener() && SDL_OpenURL(address.c_str()) == 0;
}

bool Device::OpenAddress(const std::string& address) {
  if (!IsWebAddress(address)) {
    LogError("Only web pages can be opened, not \"{}\"", address);
    return false;
  }
  if (openWith(address)) return true;
  LogError("The browser does not open {}", address);
  return false;
}

void Device::Quit() { quitting = true; }
bool Device::IsQuitting() { return quitting; }

}  // namespace engine
