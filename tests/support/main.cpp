#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/files/files.h"
#include "engine/files/places.h"

namespace {

// Each run has folders of its own, so that tests neither meet each other nor the developer's saved game.
class OwnFolders : public testing::Environment {
 public:
  void SetUp() override {
    folder_ = testing::TempDir() + "prismavow-test-XXXXXX";
    ASSERT_TRUE(mkdtemp(folder_.data()));
    engine::Places::Use(folder_);
  }
  void TearDown() override { engine::Files::Delete(folder_); }

 private:
  std::string folder_;
};

}  // namespace

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  testing::AddGlobalTestEnvironment(new OwnFolders);
  return RUN_ALL_TESTS();
}
