/*
 * Prints how long text layout, the start of a screen and a picture of it take. It expects nothing
 * of the times, so a slow run does not fail.
 */
#include <gtest/gtest.h>
#include <chrono>
#include <cstdio>
#include "engine/text/text_block.h"
#include "engine/render/screen.h"
using namespace engine;
static double Now() { return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now().time_since_epoch()).count(); }
TEST(Scratch, Time) {
  // The first pair comes twice, so the second line shows what a repeated layout costs.
  for (auto [style, text] : {std::pair{"body","Hello there"},{"body","Hello there"},{"title","Hello"},{"strong","Hello"},{"small","Hello"},{"tiny","x"},{"body","الرقصة"},{"body","最後"},{"title","最後"}}) {
    double t = Now();
    TextBlock::LayOut({text, &TextStyle::Find(style), 20});
    double t2 = Now();
    std::printf("%s %s: %.2f ms\n", style, text, t2 - t);
  }
  double t = Now();
  for (int i = 0; i < 1000; ++i) TextBlock::LayOut({std::to_string(12000 + i), &TextStyle::Find("body"), 20});
  // The total of 1000 layouts in milliseconds equals the microseconds of one: 5 ms in all are 5 us
  // each.
  std::printf("numbers: %.2f us\n", (Now() - t));
  t = Now();
  for (int i = 0; i < 1000; ++i) TextBlock::LayOut({"The last dance is hers, so the dress has to move.", &TextStyle::Find("body"), 20, 200});
  std::printf("sentence: %.2f us\n", (Now() - t));
  t = Now();
  Screen::SetSize(1080, 1920);
  Screen::Begin({1, 1, 1, 1});
  std::printf("screen: %.2f ms\n", (Now() - t));
  t = Now();
  Screen::TakePicture();
  std::printf("picture: %.2f ms\n", (Now() - t));
}
