/*
 * Runs Files, Disk and Places against real folders and reads the results back from the disk.
 * Writes go through a neighbouring temporary file that then takes the old one's place, which is
 * why a failed write leaves the old content and a write to a link spares the file behind it. Tests
 * make their own files beneath the persistent or cache folder.
 */
#include "engine/files/files.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "engine/files/disk.h"
#include "engine/files/places.h"

using namespace engine;

namespace {

TEST(Files, WritingReplacesTheWholeFileAndMakesItsFolders) {
  const std::string path = Places::Persistent() + "/a/b/note.txt";
  EXPECT_FALSE(Files::Read(path));
  ASSERT_TRUE(Files::Write(path, "a long first text"));
  // The second text is shorter on purpose: writing over the first in place would leave its tail,
  // and the size would be 17 instead of 5.
  ASSERT_TRUE(Files::Write(path, "short"));
  EXPECT_EQ(Files::ReadText(path), "short");
  EXPECT_EQ(Files::Size(path), 5);
  EXPECT_EQ(Files::List(Places::Persistent() + "/a/b"), std::vector{path})
      << "nothing temporary stays behind";
}

TEST(Files, AFolderIsClaimedOnce) {
  Files::MakeFolder(Places::Persistent());
  EXPECT_TRUE(Disk::Claim(Places::Persistent()));
  // Asking again is refused even within the same process.
  EXPECT_FALSE(Disk::Claim(Places::Persistent()));
}

TEST(Files, WhoWritesToALinkedFileReplacesTheLinkAlone) {
  const std::string shipped = Places::Persistent() + "/shipped", linked = Places::Persistent() + "/linked";
  ASSERT_TRUE(Files::Write(shipped, "of this version"));
  ASSERT_TRUE(Disk::Link(shipped, linked));
  EXPECT_EQ(Files::ReadText(linked), "of this version");
  ASSERT_TRUE(Files::Write(linked, "newer"));
  EXPECT_EQ(Files::ReadText(shipped), "of this version");
  // The name now belongs to an ordinary file, which the new link has to replace.
  ASSERT_TRUE(Disk::Link(shipped, linked));
  EXPECT_TRUE(Files::Delete(linked));
  EXPECT_TRUE(Files::Exists(shipped));
}

TEST(Files, AFailedWriteLeavesTheOldContent) {
  const std::string path = Places::Persistent() + "/kept.txt";
  ASSERT_TRUE(Files::Write(path, "old"));
  ASSERT_TRUE(Files::MakeFolder(path + ".new"));  // the temporary file cannot be made
  EXPECT_FALSE(Files::Write(path, "new"));
  EXPECT_EQ(Files::ReadText(path), "old");
}

TEST(Files, NamesFromOutsideStayInTheirFolder) {
  using namespace std::string_view_literals;
  // The sv ending keeps the zero byte: as a plain C string the last name would end after "a" and
  // pass as a good one.
  for (std::string_view name : {""sv, "/etc/passwd"sv, "../up"sv, "a/../../up"sv, ".."sv, "a\0b"sv})
    EXPECT_EQ(Files::Inside("/data", name), "") << name;
  // Two dots climb only when they are a whole part of the path, so these names are allowed.
  for (std::string_view name : {"a.png", "looks/a.png", "..a", "a..b/c"})
    EXPECT_EQ(Files::Inside("/data", name), "/data/" + std::string(name));
}

TEST(Files, DeletingAFileNeverTakesAFolder) {
  const std::string folder = Places::Persistent() + "/looks";
  ASSERT_TRUE(Files::Write(folder + "/a.png", "x"));
  for (const std::string& path : {folder, folder + "/.", Places::Persistent() + "/"}) {
    EXPECT_FALSE(Files::Delete(path)) << path;
    EXPECT_TRUE(Files::Exists(folder + "/a.png")) << path;
  }
  EXPECT_TRUE(Files::Delete(folder + "/a.png"));
  EXPECT_TRUE(Files::Delete(folder + "/a.png")) << "nothing is left of it";
}

TEST(Files, AJournalKeepsItsLatestMegabytes) {
  // A line has 100,000 bytes and its number in front, so a hundred of them make 10,000,190 bytes,
  // far above the upper limit checked below.
  const std::string path = Places::Persistent() + "/journal.txt", line = std::string(99'999, 'x') + "\n";
  for (int i = 0; i < 100; ++i) ASSERT_TRUE(Files::Append(path, std::to_string(i) + line));
  const std::string text = Files::ReadText(path).value_or("");
  EXPECT_LT(text.size(), 5u << 20);
  EXPECT_GT(text.size(), 2u << 20);
  EXPECT_TRUE(text.ends_with("99" + line));
  // At most 52 lines fit below the limit, so the first one kept is number 48 or later and has two
  // digits. A cut inside a line would put an x at the front.
  EXPECT_EQ(text.find_first_not_of("0123456789"), 2u) << "it begins with a whole line";
}

TEST(Files, OnlyThePlayerReadsWhatIsHis) {
  // The second name has no slash in front, so it makes a neighbour of the persistent folder whose
  // path merely begins the same. Comparing beginnings alone would give it the private rights.
  for (auto [name, rights] : {std::pair{"/new", 0600}, {"s/new", 0644}}) {
    const std::string saved = Places::Persistent() + name, journal = saved + ".txt";
    Files::Write(saved, "x");
    Files::Append(journal, "x\n");
    for (const std::string& path : {saved, journal})
      EXPECT_EQ(std::filesystem::status(path).permissions(), std::filesystem::perms(rights)) << path;
  }
}

TEST(Files, ListsByPatternInOrderOfNames) {
  const std::string folder = Places::Cache();
  // Written out of order, so that the sorting shows; c.png lies deeper and is listed only with
  // Depth::All.
  for (const char* name : {"/b.png", "/a.png", "/a.txt", "/deep/c.png"}) Files::Write(folder + name, "x");
  EXPECT_EQ(Files::List(folder, "*.png"), (std::vector{folder + "/a.png", folder + "/b.png"}));
  EXPECT_EQ(Files::List(folder, "*.png", Files::Depth::All).size(), 3u);
  EXPECT_TRUE(Files::List(folder + "/missing").empty());
}

TEST(Places, ShippedFilesAreFoundByName) {
  EXPECT_EQ(Places::Shipped("look/colours.json"), Places::Assets() + "/look/colours.json");
  EXPECT_EQ(Places::Shipped("kit/kit.json"), Places::Content() + "/kit/kit.json");
  EXPECT_EQ(Places::Shipped("kit/none.png"), "");
}

}  // namespace
