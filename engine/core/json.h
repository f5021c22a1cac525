#pragma once
// JSON in its two uses: records by their description, and free trees.
#include <nlohmann/json_fwd.hpp>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/core/describe.h"

namespace engine {

// A free tree: keys keep their order; whole numbers, reals, texts, booleans and null stay apart.
using Json = nlohmann::ordered_json;

// Parses a text into a tree. Bad JSON throws JsonError, whose text names the place.
Json ParseJson(std::string_view text);

struct JsonError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

namespace json {
std::string Write(const TypeInfo& type, const void* value, int indent);
void Read(const TypeInfo& type, void* value, std::string_view text);
void Read(const TypeInfo& type, void* value, const Json& tree);
}  // namespace json

// A described value as JSON: fields in the order of declaration, enumerations as numbers, 32-bit reals in the
// shortest form that reads back to the same value. Compact, or indented by so many blanks a level.
template <class T>
std::string ToJson(const T& value, int indent = -1) {
  return json::Write(TypeOf<T>(), &value, indent);
}

// Reads JSON over a value: keys that are there replace (lists as a whole), absent keys keep what is in memory,
// unknown ones are ignored. Bad JSON or a value of the wrong kind throws JsonError and changes nothing.
template <class T>
void ReadJson(T& value, std::string_view text) {
  T copy = value;
  json::Read(TypeOf<T>(), &copy, text);
  value = std::move(copy);
}

template <class T>
void ReadJson(T& value, const Json& tree) {
  T copy = value;
  json::Read(TypeOf<T>(), &copy, tree);
  value = std::move(copy);
}

// A new value from JSON: absent keys have their defaults.
template <class T>
T FromJson(std::string_view text) {
  T value{};
  json::Read(TypeOf<T>(), &value, text);
  return value;
}

}  // namespace engine
