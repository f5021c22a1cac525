/*
 * Puts a text into a fixed binary frame and takes it out again, in memory or by way of a file.
 * Packing lays down head, length, text and end byte in that order. Unpacking walks the same order
 * and gives up at the first part that does not fit.
 */
#include "engine/data/one_string.h"

#include <algorithm>

namespace engine {

namespace {
constexpr std::uint8_t head[] = {0, 1, 0, 0, 0, 0xff, 0xff, 0xff, 0xff, 1, 0,
                                 0, 0, 0, 0, 0, 0,    6,    1,    0,    0, 0};
constexpr std::uint8_t endRecord = 0x0b;
constexpr int longestPrefix = 5;  // bytes of a 31-bit length
}  // namespace

Bytes PackOneString(std::string_view text) {
  Bytes message;
  message.reserve(sizeof head + longestPrefix + text.size() + 1);
  message.assign(std::begin(head), std::end(head));
  std::size_t length = text.size();
  // The cast keeps the low eight bits: a length of 300 is written as AC 02, since 300 | 0x80 ends
  // in AC and 300 >> 7 is 2.
  for (; length >= 0x80; length >>= 7) message.push_back(static_cast<std::uint8_t>(length | 0x80));
  message.push_back(static_cast<std::uint8_t>(length));
  message.insert(message.end(), text.begin(), text.end());
  message.push_back(endRecord);
  return message;
}

std::optional<std::string> UnpackOneString(std::span<const std::uint8_t> message) {
  if (message.size() < sizeof head || !std::equal(std::begin(head), std::end(head), message.begin()))
    return {};
  message = message.subspan(sizeof head);

  std::uint64_t length = 0;
  for (int i = 0;; ++i) {
    if (i == longestPrefix || message.empty()) return {};
    std::uint8_t byte = message.front();
    message = message.subspan(1);
    length |= static_cast<std::uint64_t>(byte & 0x7f) << (7 * i);
    if (byte < 0x80) break;
  }
  // One byte must remain behind the text, so a length equal to the rest is refused too, before
  // message[length] is read.
  if (length >= message.size() || message[length] != endRecord) return {};
  return std::string(AsText(message.first(length)));
}

bool SaveOneString(const std::string& path, std::string_view text) {
  return Files::Write(path, PackOneString(text));
}

std::optional<std::string> LoadOneString(const std::string& path) {
  auto content = Files::Read(path);
  if (!content) return {};
  auto text = UnpackOneString(*content);
  if (!text) Files::SetAside(path, "it does not hold one text");
  return text;
}

}  // namespace engine
