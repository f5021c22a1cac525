#pragma once
// Small operations that the standard library and the engine lack.
#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/describe.h"
#include "engine/core/event.h"
#include "engine/core/random.h"

namespace engine {
class Object;
}

struct BetterList {
  // Mixes a list so that nothing stays in its place: two items always change places.
  template <class T>
  static std::vector<T>& Shuffle(std::vector<T>& list) {
    for (int i = static_cast<int>(list.size()) - 1; i > 0; --i)
      std::swap(list[i], list[engine::Random::Range(0, i)]);
    return list;
  }

  // Adds an item that is not there yet. Answers whether it did.
  template <class T>
  static bool AddSafely(std::vector<T>& list, const T& item) {
    if (std::ranges::find(list, item) != list.end()) return false;
    list.push_back(item);
    return true;
  }

  // Removes the first of these items. Answers whether there was one.
  template <class T>
  static bool RemoveSafely(std::vector<T>& list, const T& item) {
    auto found = std::ranges::find(list, item);
    if (found == list.end()) return false;
    list.erase(found);
    return true;
  }

  // Whether a text has all of these in it.
  static bool Contains(std::string_view text, const std::vector<std::string>& parts) {
    return std::ranges::all_of(parts, [&](auto& part) { return text.find(part) != text.npos; });
  }

  // The named members of a set of flags that share a flag with a value, in their order.
  template <class E>
  static std::vector<E> GetFlags(E value) {
    std::vector<E> members;
    for (const engine::EnumName& member : engine::TypeOf<E>().names)
      if (member.value & static_cast<std::int64_t>(value)) members.push_back(static_cast<E>(member.value));
    return members;
  }

  // Raises an event for the last time: afterwards nobody listens to it.
  template <class... Args>
  static void FireAndUnsubAllActions(engine::Event<Args...>& event, std::type_identity_t<Args>... args) {
    event.Raise(args...);
    event.Clear();
  }

  // All objects of this name that are active, with all their parents, in the open scenes.
  static std::vector<engine::Object*> FindGameObjectOfName(std::string_view name);
};

// A list as a JSON text of its own, which begins with an object: {"list": [...]}.
template <class T>
struct SerializableList {
  std::vector<T> list;
};
template <class T>
const engine::TypeInfo& DescribeType(const SerializableList<T>*)
    DESCRIBE_BODY(SerializableList<T>, "SerializableList", nullptr, list)
