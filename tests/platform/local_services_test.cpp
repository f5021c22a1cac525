/*
 * Holds crash reports and the gallery to the files they leave under the persistent folder, and
 * permissions to the answer a callback gets.
 */
#include <gtest/gtest.h>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/settings/settings.h"
#include "platform/crash_reports/crash_reports.h"
#include "platform/gallery/gallery.h"
#include "platform/permissions/permissions.h"

using namespace engine;

namespace {

TEST(CrashReports, EveryCaughtExceptionIsOneLine) {
  platform::CrashReports::Start();
  platform::CrashReports::SetUserId("f3a9");
  LogError("no crash");
  Guard("Store", [] { throw std::runtime_error("no prices"); });
  std::string reports = Files::ReadText(Places::Persistent() + "/crashes.log").value_or("");
  // Only the end is compared, so whatever the line puts before the user id may vary.
  EXPECT_TRUE(reports.ends_with(" f3a9 Store: no prices\n")) << reports;
  EXPECT_EQ(reports.find("no crash"), reports.npos);
}

TEST(Gallery, KeepsPicturesInItsFolder) {
  platform::Gallery::folder = Places::Persistent() + "/gallery";
  Pixels picture = Pixels::Blank(8, 8);
  std::string file = platform::Gallery::Add(picture, "My bride");
  EXPECT_EQ(file, platform::Gallery::folder + "/My bride.png");
  EXPECT_EQ(Pixels::Decode(Files::Read(file).value(), "").width, 8);
  // A title that would climb out of the folder has to give an empty path.
  EXPECT_EQ(platform::Gallery::Add(picture, "../../bride"), "");
}

TEST(Permissions, CanBeRefused) {
  bool answer = true;
  Settings::SetInt("permission.location", 0);
  // The answer starts as true and is read right after the call, so the test passes only if the
  // callback has run with false before Request returns.
  platform::Permissions::Request("location", [&](bool granted) { answer = granted; });
  EXPECT_FALSE(answer);
  EXPECT_TRUE(platform::Permissions::IsGranted("camera"));
}

}  // namespace
