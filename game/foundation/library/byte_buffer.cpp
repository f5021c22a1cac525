/*
 * Packs blocks of bytes end to end in one static buffer, with an index of names, starts and
 * lengths beside it. Adding appends at currentEndIndex, reading copies a range out, and removing
 * closes the gap, so the used part stays in one piece. Initialize has to come first: until then
 * adding and reading only log an error.
 */
#include "game/foundation/library/byte_buffer.h"

#include <algorithm>

#include "engine/core/log.h"

using engine::Bytes;

static constexpr std::size_t kMiB = 1 << 20;
static constexpr std::size_t kStep = 25 * kMiB;

void ByteBuffer::Initialize(int size) {
  // A second call changes nothing, whatever its size.
  if (buffer.empty()) buffer.resize(static_cast<std::size_t>(size) * kMiB);
}

bool ByteBuffer::IsInitialized() {
  if (buffer.empty()) engine::LogError("Call ByteBuffer.Initialize first");
  return !buffer.empty();
}

void ByteBuffer::ExpandBuffer(int increment) {
  if (IsInitialized()) buffer.resize(buffer.size() + static_cast<std::size_t>(increment) * kMiB);
}

float ByteBuffer::UsedPercent() {
  return buffer.empty() ? 0 : 100 * static_cast<float>(currentEndIndex) / static_cast<float>(buffer.size());
}

ByteBuffer::BufferByteObject* ByteBuffer::Find(const std::string& fileName) {
  auto found = std::ranges::find(bufferedObjects, fileName, &BufferByteObject::name);
  return found == bufferedObjects.end() ? nullptr : &*found;
}

void ByteBuffer::AddBytes(const std::string& fileName, const Bytes& bytes) {
  if (!IsInitialized() || bytes.empty()) return;
  std::size_t end = currentEndIndex + bytes.size();
  // Grows by whole steps that cover what is lacking: 30 MiB too few add 50, a single byte too few
  // adds 25.
  if (end > buffer.size()) buffer.resize(buffer.size() + (end - buffer.size() + kStep - 1) / kStep * kStep);
  bufferedObjects.push_back({fileName, currentEndIndex, bytes.size()});
  std::ranges::copy(bytes, buffer.begin() + static_cast<std::ptrdiff_t>(currentEndIndex));
  currentEndIndex = end;
}

Bytes ByteBuffer::GetBytes(const std::string& fileName, bool autoAddIfNotExists) {
  if (!IsInitialized()) return {};
  // A file that is missing or empty adds no entry, so the next call reads it again.
  if (!HasBytes(fileName) && autoAddIfNotExists)
    AddBytes(fileName, engine::Files::Read(fileName).value_or(Bytes()));
  const BufferByteObject* kept = Find(fileName);
  if (!kept) return {};
  auto start = buffer.begin() + static_cast<std::ptrdiff_t>(kept->startIndex);
  return {start, start + static_cast<std::ptrdiff_t>(kept->length)};
}

void ByteBuffer::RemoveBytes(const std::string& fileName) {
  BufferByteObject* kept = Find(fileName);
  if (!kept) return;
  // Copies the fields, because after the erase below the pointer no longer leads to this entry.
  auto [name, start, length] = *kept;
  std::copy(buffer.begin() + static_cast<std::ptrdiff_t>(start + length),
            buffer.begin() + static_cast<std::ptrdiff_t>(currentEndIndex),
            buffer.begin() + static_cast<std::ptrdiff_t>(start));
  bufferedObjects.erase(bufferedObjects.begin() + (kept - bufferedObjects.data()));
  // With blocks of 10, 20 and 5 bytes, removing the second moves the third's start from 30 to 10
  // and the end from 35 to 15.
  for (BufferByteObject& other : bufferedObjects)
    if (other.startIndex > start) other.startIndex -= length;
  currentEndIndex -= length;
}
