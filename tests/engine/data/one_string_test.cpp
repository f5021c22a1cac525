/*
 * Checks how one text is packed into a binary message and read back, against known bytes and over
 * many lengths. Cut or changed messages must give nothing. At the end the same form goes through a
 * file, where a damaged one is moved out of the way.
 */
#include "engine/data/one_string.h"

#include <gtest/gtest.h>

#include "engine/files/places.h"

using namespace engine;

namespace {

// Two digits make a byte, and a single digit left at the end is ignored.
Bytes FromHex(std::string_view hex) {
  Bytes bytes;
  for (std::size_t i = 0; i + 1 < hex.size(); i += 2)
    bytes.push_back(static_cast<std::uint8_t>(std::stoi(std::string(hex.substr(i, 2)), nullptr, 16)));
  return bytes;
}

TEST(OneString, HasThePublishedForm) {
  const Bytes message = FromHex("0001000000ffffffff01000000000000000601000000027b7d0b");
  EXPECT_EQ(PackOneString("{}"), message);
  EXPECT_EQ(UnpackOneString(message), "{}");
}

TEST(OneString, ReadsBackEveryLengthOfThePrefix) {
  for (std::size_t length : {0, 1, 127, 128, 16383, 16384, 2097152}) {
    const std::string text(length, 'x');
    const Bytes message = PackOneString(text);
    EXPECT_EQ(UnpackOneString(message), text) << length;
    // The length takes seven bits to a byte, so 127 needs one byte and 128 two. The other 23 bytes
    // are the same for every text: "{}" makes 23 + 2 + 1 = 26.
    EXPECT_EQ(message.size(), 23 + text.size() +
                                  (length < 128       ? 1
                                   : length < 16384   ? 2
                                   : length < 2097152 ? 3
                                                      : 4));
  }
}

TEST(OneString, IgnoresWhatFollowsTheEnd) {
  Bytes message = PackOneString("new");
  // The added bytes end like a message does, so the end has to be found by the length and not from
  // the back.
  for (char c : {'o', 'l', 'd', '\x0b'}) message.push_back(static_cast<std::uint8_t>(c));
  EXPECT_EQ(UnpackOneString(message), "new");
}

TEST(OneString, AcceptsNothingElse) {
  const Bytes whole = PackOneString(std::string(200, 'x'));
  for (std::size_t length = 0; length < whole.size(); ++length)
    EXPECT_FALSE(UnpackOneString(std::span(whole).first(length))) << "cut at " << length;
  // These are the 22 bytes before the length and the two of the length itself. Changing those
  // turns 200 into 216 or 2248, which lies beyond the end. Bytes of the text are left out, as a
  // change there only makes another text.
  for (std::size_t at = 0; at < 24; ++at) {
    Bytes wrong = whole;
    wrong[at] ^= 0x10;
    EXPECT_FALSE(UnpackOneString(wrong)) << "wrong byte " << at;
  }
  // A length of more than five bytes, and one far beyond the end.
  EXPECT_FALSE(UnpackOneString(FromHex("0001000000ffffffff01000000000000000601000000ffffffffffff010b")));
  EXPECT_FALSE(UnpackOneString(FromHex("0001000000ffffffff01000000000000000601000000ffffffff7f410b")));
}

TEST(OneString, ADamagedFileIsSetAside) {
  const std::string path = Places::Persistent() + "/PlayerState.bin";
  EXPECT_FALSE(LoadOneString(path));
  Files::Write(path, "no message");
  // The first load found no file, this one finds a bad one: both give nothing, but only the bad
  // file is renamed, which frees its path for the next save.
  EXPECT_FALSE(LoadOneString(path));
  EXPECT_FALSE(Files::Exists(path));
  EXPECT_EQ(Files::ReadText(path + ".damaged"), "no message");
  ASSERT_TRUE(SaveOneString(path, "text"));
  EXPECT_EQ(LoadOneString(path), "text");
}

}  // namespace
