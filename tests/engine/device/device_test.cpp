/*
 * Gives Device known settings, a screen size, an opener and a search path, and checks what it
 * makes of them. Facts hands out values that a test can also write, as the free storage shows. The
 * last test checks how locale codes turn into language names.
 */
#include "engine/device/device.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "engine/device/locale.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/screen.h"
#include "engine/settings/settings.h"

using namespace engine;

namespace {

TEST(Device, IsAPhoneUnlessASettingSaysOtherwise) {
  Settings::SetInt("device.diagonal", 10);
  Settings::SetInt("device.network", 0);
  Settings::SetText("device.locale", "de_AT");
  EXPECT_EQ(Device::Facts().diagonal, 10);
  EXPECT_FALSE(Device::IsOnline());
  EXPECT_EQ(Device::Facts().locale, "de_AT");
  EXPECT_EQ(Device::Facts().language, "German");
  EXPECT_EQ(Device::Facts().appVersion, "13.0");
  // A screen of 600 by 800 pixels has a diagonal of 1000 pixels, which over the 10 set above gives
  // 100.
  Screen::SetSize(600, 800);
  EXPECT_EQ(Device::Dpi(), 100);
  EXPECT_GT(Device::FreeStorage(), 0);
  Device::Facts().freeStorage = 19;
  EXPECT_EQ(Device::FreeStorage(), 19);
}

TEST(Device, OpensOnlyWebPages) {
  std::string opened;
  // The opener appends, so a refused address that reached it would show up in opened.
  Device::openWith = [&](const std::string& address) { return opened += address, true; };
  for (const char* address : {"", "file:///etc/passwd", "javascript:alert(1)", "http://", "https:///x",
                              "--help", "https://a.example/ --flag", "https://a.example/\n"})
    EXPECT_FALSE(Device::OpenAddress(address)) << address;
  EXPECT_EQ(opened, "");
  EXPECT_TRUE(Device::OpenAddress("HTTPS://shop.example/dress?id=1"));
  EXPECT_EQ(opened, "HTTPS://shop.example/dress?id=1");
}

TEST(Device, SaysWhenTheDesktopCannotOpenPages) {
  const std::string folder = Places::Persistent() + "/programs", opener = folder + "/xdg-open";
  // The first folder does not exist, so the search has to go on to the second, where no opener
  // lies yet.
  setenv("PATH", ("/nowhere:" + folder).c_str(), 1);
  EXPECT_FALSE(Device::OpenInBrowser("https://shop.example"));
  Files::Write(opener, "#!/bin/sh\n");
  // Writing the file gives no right to execute it, and the search is for a program.
  std::filesystem::permissions(opener, std::filesystem::perms::owner_all);
  EXPECT_TRUE(Device::OpenInBrowser("https://shop.example"));
}

TEST(Locale, NamesItsLanguage) {
  for (auto [locale, language] : {std::pair{"en_US", "English"},
                                  {"zh_TW", "ChineseTraditional"},
                                  {"zh-Hans-CN", "ChineseSimplified"},
                                  {"nb", "Norwegian"},
                                  {"xx_YY", "Unknown"}})
    EXPECT_EQ(LanguageOf(locale), language) << locale;
}

}  // namespace
