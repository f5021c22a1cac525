/*
 * Keeps notes as lines in one flat buffer inside the object, because a mapping shared across
 * processes could not share a string's heap memory.
 */
#include "tests/monkey/memory.h"

#include <fmt/format.h>
#include <sys/mman.h>

#include <algorithm>
#include <cstring>
#include <sstream>

namespace monkey {

Memory& Memory::MakeShared() {
  return *new (mmap(nullptr, sizeof(Memory), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0))
      Memory;
}

void Memory::Note(std::string_view kind, std::string text) {
  std::ranges::replace(text, '\n', ' ');
  // With a break on both sides the search matches whole lines only: "scene A" is still new after
  // "scene AB".
  std::string line = fmt::format("\n{} {}\n", kind, text.substr(0, 200));
  std::size_t used = std::strlen(seen_);
  // Strictly less keeps a final zero for strlen; what no longer fits is dropped.
  if (!std::strstr(seen_, line.c_str()) && used + line.size() < sizeof seen_)
    line.copy(seen_ + used, line.size());
}

std::vector<std::string> Memory::All(const std::string& kind) const {
  std::vector<std::string> found;
  std::istringstream lines(seen_);
  for (std::string line; std::getline(lines, line);)
    if (line.starts_with(kind + " ")) found.push_back(line.substr(kind.size() + 1));
  return found;
}

}  // namespace monkey
