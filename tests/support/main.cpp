#include <gtest/gtest.h>

#include <cstdio>
#include <cstdlib>
#include <string_view>

#include "engine/audio/audio.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/net/http.h"

namespace {

// Each run has folders of its own, so that tests neither meet each other nor the developer's saved game. It
// speaks English on every machine, and nothing leaves it.
class Surroundings : public testing::Environment {
 public:
  void SetUp() override {
    folder_ = testing::TempDir() + "prismavow-test-XXXXXX";
    ASSERT_TRUE(mkdtemp(folder_.data()));
    engine::Places::Use(folder_);
    setenv("LC_ALL", "C.UTF-8", 1);
    engine::Http::useNetwork = false;
    engine::Audio::useDevice = false;
    engine::Device::openWith = [](const std::string&) { return true; };
  }
  void TearDown() override { engine::Files::DeleteFolder(folder_); }

 private:
  std::string folder_;
};

// State outlives a test here, as it does in a run of the game. Only the monkey and the kills fork by themselves.
class OneTestAProcess : public testing::EmptyTestEventListener {
  void OnTestProgramStart(const testing::UnitTest& run) override {
    int sharing = 0;
    for (int number = 0; number < run.total_test_suite_count(); ++number) {
      const testing::TestSuite& suite = *run.GetTestSuite(number);
      const std::string_view name = suite.name();
      if (!name.ends_with("/Monkey") && !name.ends_with("/AnyPayer")) sharing += suite.test_to_run_count();
    }
    if (sharing > 1)
      std::puts(
          "Several tests in one process disturb each other. Each has its own with: ctest --test-dir build -R "
          "NAME");
  }
};

}  // namespace

// Losses in libraries that we cannot mend, for the leak check of the "sanitize" build.
extern "C" const char* __lsan_default_suppressions() {
  return "leak:vorbis_info_init\n"  // libsndfile, on damaged Ogg files
         "leak:libdbus\n"           // on a desktop without a session bus
         "leak:swrast_dri\n"        // the software driver, at times the last textures of a design
         "leak:libfontconfig\n";
}

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  testing::AddGlobalTestEnvironment(new Surroundings);
  testing::UnitTest::GetInstance()->listeners().Append(new OneTestAProcess);
  return RUN_ALL_TESTS();
}
