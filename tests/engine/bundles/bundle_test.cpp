/*
 * Packs small zip files, opens them as bundles and checks what they give. Sample is the common
 * one: sprites that lie on a page, reach beyond it or name a missing page, and a text. Where work
 * runs in the background, Background::Finish brings it to its end and a World::Step then lets the
 * waiting routine see it.
 */
#include "engine/bundles/bundle.h"

#include <gtest/gtest.h>
#include <zip.h>

#include <cstring>
#include <filesystem>

#include "engine/scene/background.h"
#include "engine/scene/scenes.h"

using namespace engine;

namespace {

// The zip library borrows the bytes and reads them only in zip_close, so the files must live until
// then. The process id in the name keeps test programs that run side by side apart.
Bytes Pack(const std::vector<std::pair<std::string, Bytes>>& files) {
  auto path = std::filesystem::temp_directory_path() / ("bundle" + std::to_string(getpid()));
  zip_t* zip = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  for (const auto& [name, bytes] : files) {
    auto index = zip_file_add(zip, name.c_str(), zip_source_buffer(zip, bytes.data(), bytes.size(), 0), 0);
    zip_set_file_compression(zip, static_cast<zip_uint64_t>(index), ZIP_CM_STORE, 0);
  }
  zip_close(zip);
  Bytes packed = *Files::Read(path);
  std::filesystem::remove(path);
  return packed;
}

Bytes Text(std::string_view text) { return {text.begin(), text.end()}; }

Bytes Sample() {
  // On a page 8 wide, dress_1 just fits with 2 + 6 = 8, while dress_2 reaches to 4 + 6 = 10.
  Pixels page = Pixels::Blank(8, 4);
  return Pack({{"manifest.json", Text(R"({"name":"modern_brd_a_dress_a","version":1,"assets":[
                 {"path":"dress/dress_1.png","page":"page_0.png","rect":[2,0,6,4],"trim":[3,4,5,6],"density":0.5},
                 {"path":"dress/dress_2.png","page":"page_0.png","rect":[4,0,6,4],"trim":[0,0,0,0]},
                 {"path":"dress/dress_3.png","page":"gone.png","rect":[0,0,1,1],"trim":[0,0,0,0]},
                 {"path":"note.txt","file":"note.txt"}]})")},
               {"page_0.png", page.EncodePng()},
               {"note.txt", Text("hello")}});
}

TEST(Bundle, GivesItsAssetsByPathAndName) {
  auto bundle = Bundle::Open(Sample(), "sample");
  ASSERT_TRUE(bundle);
  EXPECT_EQ(bundle->name, "modern_brd_a_dress_a");
  EXPECT_EQ(bundle->Assets().front(), "dress/dress_1.png");
  Ref<Sprite> sprite = bundle->GetSprite("dress_1");
  ASSERT_TRUE(sprite);
  EXPECT_EQ(sprite, bundle->GetSprite("dress/dress_1.png"));
  // The rectangle of 6 by 4 with its trimmed edges added: 6 + 3 + 5 and 4 + 4 + 6.
  EXPECT_EQ(sprite->FullSize(), glm::vec2(14, 14));
  EXPECT_EQ(sprite->pixelsPerUnit, 50) << "half as dense as others";
  EXPECT_EQ(bundle->GetText("note.txt"), "hello");
  EXPECT_FALSE(bundle->GetSprite("dress_10"));
  // The sprite belongs to the bundle, and a Ref to it turns empty when the bundle goes.
  bundle.reset();
  EXPECT_FALSE(sprite);
}

TEST(Bundle, UnpacksBesideTheGame) {
  auto bundle = Bundle::Open(Sample(), "sample"), gone = Bundle::Open(Sample(), "gone");
  auto unpacking = bundle->Unpack("dress_1"), inVain = gone->Unpack("dress_1");
  EXPECT_EQ(bundle->Unpack("dress_2"), unpacking) << "they share a page";
  // The bundle goes while its page may still be in work. Its routine has to end all the same, or
  // whoever waits for it would wait forever.
  gone.reset();
  Background::Finish();
  World::Step(0.01);
  EXPECT_TRUE(unpacking->Done() && inVain->Done());
  // With the page unpacked there is nothing left to wait for, so no routine comes back.
  EXPECT_FALSE(bundle->Unpack("dress_1"));
}

TEST(Bundle, DamageReadsAsNone) {
  auto bundle = Bundle::Open(Sample(), "sample");
  EXPECT_FALSE(bundle->GetSprite("dress_2")) << "outside its page";
  EXPECT_FALSE(bundle->GetSprite("dress_3")) << "page missing";

  Bytes whole = Sample();
  // A zip has its directory at the end, so one missing byte is enough to refuse it.
  for (std::size_t length : {std::size_t{0}, whole.size() / 3, whole.size() - 1})
    EXPECT_FALSE(Bundle::Open(Bytes(whole.begin(), whole.begin() + length), "cut")) << length;
  for (std::size_t at = 0; at < whole.size(); at += 13) {  // must never crash, whatever it reads as
    Bytes bent = whole;
    bent[at] ^= 0x55;
    if (auto odd = Bundle::Open(bent, "bent")) odd->GetSprite("dress_1"), odd->GetText("note.txt");
  }
}

TEST(Bundle, UnpacksNoPageLargerThanThePackerMakes) {
  // The sprite needs a single pixel, but the size of the whole page decides.
  auto bundle = Bundle::Open(Pack({{"manifest.json", Text(R"({"name":"huge","assets":[
                                      {"path":"a.png","page":"page.png","rect":[0,0,1,1],"trim":[0,0,0,0]}]})")},
                                   {"page.png", Pixels::Blank(2049, 4096).EncodePng()}}),
                             "huge");
  EXPECT_FALSE(bundle->GetSprite("a"));
}

TEST(Bundle, LoadsBetweenFrames) {
  auto load = Bundle::Load("/no/such/bundle");
  // The background work is over after this, yet the load counts as done only with the next step of
  // the world. A missing file then shows as an empty result.
  Background::Finish();
  EXPECT_FALSE(load->Done());
  World::Step(0.02);
  EXPECT_TRUE(load->Done());
  EXPECT_FALSE(load->result);
}

}  // namespace
