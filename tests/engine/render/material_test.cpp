/*
 * Draws a small grey picture through materials and judges them by the colour that comes out and by
 * the errors that reach the log. The tests cover values set on materials that share a shader, a
 * shader that doesn't exist, the shader files in the assets folder, and a shader that cuts holes.
 */
#include "engine/render/material.h"

#include <gtest/gtest.h>

#include <glm/trigonometric.hpp>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/camera_effect.h"
#include "engine/render/draw_list.h"

namespace engine {
namespace {

struct MaterialTest : testing::Test {
  // The colour of a grey picture drawn with a material.
  Color Through(Material& material) {
    DrawPicture(*gray, surface, &material);
    const Pixels seen = surface.Read();
    return {seen.rgba[0] / 255.0f, seen.rgba[1] / 255.0f, seen.rgba[2] / 255.0f, seen.rgba[3] / 255.0f};
  }
  // 102 of 255 is 0.4, the value expected wherever a material changes nothing.
  std::unique_ptr<Texture> gray = Texture::Make({1, 1, {102, 102, 102, 255}}, "gray");
  Surface surface{4, 4, "test"};
};

TEST_F(MaterialTest, ValuesOfOneMaterialNeverReachAnother) {
  Material bright("filter"), plain("filter");
  bright.Set("brightness", 1);  // a whole number for a real one
  EXPECT_NEAR(Through(bright).r, 0.8f, 0.01f);
  // Both materials use the same shader, and this one is drawn right after the other. It must give
  // 0.4 again, so the brightness set for the first may not linger in the shader.
  EXPECT_NEAR(Through(plain).r, 0.4f, 0.01f);
  bright.Set("shadows", Color{1, 0, 0, 1});
  bright.Set("brightness", -1.0f);
  EXPECT_NEAR(Through(bright).r, 1.0f, 0.01f);
  EXPECT_NEAR(Through(bright).g, 0.0f, 0.01f);
}

TEST_F(MaterialTest, MissingAndWrongShadersAreNamedOnceAndDrawThePlainPicture) {
  std::vector<std::string> lines;
  Log::Listen([&](LogLevel level, std::string_view line) {
    if (level == LogLevel::Error) lines.emplace_back(line);
  });
  Material missing("no/such");
  EXPECT_NEAR(Through(missing).r, 0.4f, 0.01f);
  EXPECT_NEAR(Through(missing).r, 0.4f, 0.01f);
  // Two drawings failed, but just one error may be logged, or a missing shader would fill the log
  // frame by frame.
  ASSERT_EQ(lines.size(), 1u);
  EXPECT_NE(lines[0].find("no/such"), std::string::npos);
}

TEST_F(MaterialTest, AllShadersOfTheGameWork) {
  std::string wrong;
  Log::Listen([&](LogLevel level, std::string_view line) {
    if (level == LogLevel::Error) wrong.append(line).append("\n");
  });
  std::string folder = Places::Assets() + "/shaders/";
  for (const std::string& file : Files::List(folder, "*.glsl", Files::Depth::All)) {
    // Cuts the folder in front and the 5 characters of ".glsl" at the end, so a file x/y.glsl in
    // the folder becomes the material "x/y".
    Material material(file.substr(folder.size(), file.size() - folder.size() - 5));
    Through(material);
    // Drawn a second time with a mask state, as errors could appear there that the plain drawing
    // doesn't show.
    DrawList masked;
    masked.Use(gray.get(), &material, noClip, {Mask::Inside, 0});
    masked.Quad({{-1, -1, 0}, {1, -1, 0}, {1, 1, 0}, {-1, 1, 0}}, {{0, 1}, {1, 1}, {1, 0}, {0, 0}},
                0xffffffffu);
    surface.Use();
    // With the identity matrix the corners at -1 and 1 are the edges of the surface, so the quad
    // fills it.
    Draw(masked, glm::mat4(1));
  }
  EXPECT_EQ(wrong, "");
}

// A square hole of a third of the picture in its middle, turned by 45 degrees.
TEST_F(MaterialTest, CutoutsMakeHolesInTheShapeOfOtherPictures) {
  auto shape = Texture::Make({1, 1, {255, 255, 255, 255}}, "shape");
  Material cut("Custom/MultiCutoutShader");
  Surface large(60, 60, "large");
  std::vector<glm::vec4> data{{0, 0, 0.66f, 0.66f}}, parts{{0, 0, 1, glm::radians(45.0f)}};
  cut.Set("_CutoutCount", 1);
  cut.Set("_CutoutData", data);
  cut.Set("_CutoutUVs", parts);
  cut.Set("_CutoutTex", shape.get());
  DrawPicture(*gray, large, &cut);
  Pixels seen = large.Read();
  // The hole is 20 of 60 pixels wide, so its sides lie 10 from the middle. Turned, its corners
  // reach 14.1 straight up but its sides just 10 along the diagonal: (30, 18) at a distance of 12
  // is cut, (22, 22) at 11.3 is not.
  EXPECT_EQ(seen.At(30, 30)[3], 0);
  EXPECT_EQ(seen.At(30, 18)[3], 0);    // the turned corner
  EXPECT_EQ(seen.At(22, 22)[3], 255);  // where the corner was
}

}  // namespace
}  // namespace engine
