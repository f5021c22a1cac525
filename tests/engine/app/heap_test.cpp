#include "engine/app/heap.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <cstdlib>

#include "engine/scene/background.h"

using namespace engine;

// The sanitizers have a heap of their own.
#if defined(__GLIBC__) && !__has_feature(address_sanitizer) && !__has_feature(thread_sanitizer)
namespace {

// How often the system had to find a page of fresh memory while so much was asked for and written.
long PagesForBlock(std::size_t size) {
  rusage before{}, after{};
  auto* const block = static_cast<volatile char*>(std::malloc(size));
  getrusage(RUSAGE_THREAD, &before);
  for (std::size_t i = 0; i < size; i += 4096) block[i] = 1;
  getrusage(RUSAGE_THREAD, &after);
  std::free(const_cast<char*>(block));
  return after.ru_minflt - before.ru_minflt;
}

TEST(Heap, LargeBlocksOfTheFirstSceneTakeWarmMemory) {
  constexpr std::size_t pages = 2048;
  Heap::Begin();
  Heap::WarmUp();
  Background::Finish();
  EXPECT_LT(PagesForBlock(pages * 4096), 10);
  Heap::EndWarmUp();
}

}  // namespace
#endif
