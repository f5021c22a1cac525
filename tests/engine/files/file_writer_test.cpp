/*
 * Cuts the saving of three files short in several ways and checks that a start finds them all old
 * or all new. SaveAll replaces them inside one FileWriter::Step, Recover does the work of a start,
 * and Found joins their contents into one string, where a mixture is plain to see. Tests make a
 * write or a move fail by putting a folder where the file should go.
 */
#include "engine/files/file_writer.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <random>

#include "engine/files/places.h"
#include "tests/support/kills.h"

using namespace engine;

namespace {

const char* const kNames[] = {"purse.bin", "Wardrobe/dress.bin", "marks.json"};

std::string InFolder(const std::string& name) { return Places::Persistent() + "/" + name; }

bool Replace(const std::string& name, const std::string& content) {
  return FileWriter::Replace(InFolder(name), {content.begin(), content.end()});
}

// What the next start finds in each file.
std::string Found(const std::string& ending = "") {
  // A missing file counts as "none", so three saved files give "old old old ". With an ending, the
  // neighbours such as purse.bin.previous are read instead.
  std::string all;
  for (const char* name : kNames) all += Files::ReadText(InFolder(name) + ending).value_or("none") + " ";
  return all;
}

void SaveAll(const std::string& content) {
  // The step lasts as long as this object, so it closes when the function returns.
  const FileWriter::Step step;
  for (const char* name : kNames) Replace(name, content);
}

TEST(FileWriter, AStepThatIsCutShortCountsWholeOrNotAtAll) {
  SaveAll("old");
  FileWriter::Finish();
  Kills kills;
  SaveAll("new");
  FileWriter::Finish();
  const auto folders = kills.Folders();
  ASSERT_GT(folders.size(), 6u);
  // Stays true once set: after the first folder with the new files, a later one may not fall back
  // to the old.
  bool isNew = false;
  for (const std::string& folder : folders) {
    Places::Use(folder);
    FileWriter::Recover();
    isNew |= Found() == "new new new ";
    EXPECT_EQ(Found(), isNew ? "new new new " : "old old old ") << folder;
    if (isNew) EXPECT_EQ(Found(".previous"), "old old old ") << folder;
    EXPECT_TRUE(Files::List(Places::Persistent(), "*.step").empty());
  }
  EXPECT_TRUE(isNew);
}

TEST(FileWriter, AProcessThatIsKilledLeavesNoMixture) {
  std::mt19937 random(3);
  for (int round = 0; round < 20; ++round) {
    const pid_t saving = fork();
    // The child stays in this loop until it is killed, so it does not run on into the test. Round
    // 3 counts from 3,000,000, which keeps its contents apart from those of round 2.
    if (saving == 0)
      for (int content = round * 1'000'000;; ++content) SaveAll(std::to_string(content));
    usleep(2'000 + random() % 5'000);
    kill(saving, SIGKILL);
    waitpid(saving, nullptr, 0);
    FileWriter::Recover();
    const std::string first = Files::ReadText(InFolder(kNames[0])).value_or("none") + " ";
    ASSERT_EQ(Found(), first + first + first) << "in round " << round;
  }
}

TEST(FileWriter, AFileThatCannotBeWrittenHoldsBackItsStepAlone) {
  SaveAll("old");
  Files::MakeFolder(InFolder("marks.json.new"));
  SaveAll("new");
  EXPECT_EQ(Found(), "old old old ");
  EXPECT_TRUE(Replace("alone.txt", "x"));
  // False means not yet on disk, but the content is kept: it appears once the step can finish.
  EXPECT_FALSE(Replace("purse.bin", "newer")) << "it belongs to the step";
  EXPECT_FALSE(FileWriter::Finish());
  Files::DeleteFolder(InFolder("marks.json.new"));
  EXPECT_TRUE(FileWriter::Finish());
  EXPECT_EQ(Found(), "newer new new ");
}

TEST(FileWriter, AFileThatIsWithheldHoldsBackItsStepUntilItIsReplaced) {
  SaveAll("old");
  {
    const FileWriter::Step step;
    FileWriter::Withhold(InFolder("purse.bin"));
    Replace("marks.json", "new");
  }
  // This is outside the step, but marks.json still waits in it, so "newer" takes the place of the
  // waiting "new".
  Replace("marks.json", "newer");
  EXPECT_FALSE(FileWriter::Finish());
  EXPECT_EQ(Found(), "old old old ");
  // The missing content completes the step at once, without Finish. The dress was not in the step
  // and stays old.
  EXPECT_TRUE(Replace("purse.bin", "new"));
  EXPECT_EQ(Found(), "new old newer ");
}

TEST(FileWriter, AFileThatCannotBeMovedLeavesNoMixture) {
  SaveAll("old");
  FileWriter::Finish();
  const std::string inTheWay = FileWriter::Previous(InFolder("marks.json"));
  Files::Delete(inTheWay);
  Files::MakeFolder(inTheWay);
  // The child leaves the step half done and exits, so the parent has to learn of it from the disk.
  const pid_t saving = fork();
  if (saving == 0) SaveAll("new"), _exit(0);
  waitpid(saving, nullptr, 0);
  Files::DeleteFolder(inTheWay);
  Kills kills;
  FileWriter::Recover();
  EXPECT_EQ(Found(), "new new new ");
  EXPECT_TRUE(FileWriter::Finish());
  for (const char* name : kNames) EXPECT_TRUE(std::ranges::count(Kills::Flushed(), name)) << name;

  Files::Delete(inTheWay);
  Files::MakeFolder(inTheWay);
  SaveAll("newer");
  EXPECT_FALSE(Replace("purse.bin", "newest")) << "a start would take it for one of the step";
  Files::DeleteFolder(inTheWay);
  EXPECT_TRUE(FileWriter::Finish());
  EXPECT_EQ(Found(), "newest newer newer ");
}

TEST(FileWriter, AfterALossOfPowerNoTornFileTakesTheOldOnesPlace) {
  SaveAll("old");
  FileWriter::Finish();
  // Both leftovers are incomplete: the new purse is torn, and the list breaks off inside a name.
  // One of its names also leads out of the folder.
  Files::Write(InFolder("purse.bin.new"), "ne");
  Files::Write(InFolder("Unfinished.step"), "3 purse.bin\n3 ../marks.json\n3 mar");
  FileWriter::Recover();
  EXPECT_EQ(Found(), "old old old ");
}

}  // namespace
