#pragma once
// Texts of layout files as values of fields. For engine/layout only.
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/object.h"

namespace engine {

// The first component of each type in a file, once it was looked for; null for none.
using FirstOfTypes = std::map<std::string, Component*, std::less<>>;

// Where a value stands: references are looked for from here.
struct ValueContext {
  Object* object;
  const std::vector<Object*>& tops;  // all objects of the file are below these
  FirstOfTypes& first;
  float unit;  // interface units for one measured unit
};

// The field that an attribute names: "fill-method" is fillMethod. Null when there is none.
const FieldInfo* FieldOfAttribute(const TypeInfo& record, std::string_view attribute);
// The attributes of all fields, for messages.
std::vector<std::string> AttributesOf(const TypeInfo& record);

// Reads a text into a value; throws std::invalid_argument with what is wrong about it.
//   lengths                 as measured in the drawing
//   "@Header/Coins"         an object of the file, or the component on it that the field wants
//   "kit/coin"              a picture, a sound or a template
//   "Header.Open(store)"    a call, for actions; several with ";"
void ReadValue(const TypeInfo& type, void* value, std::string_view text, const ValueContext& context);

// The object that a reference names: "Coins" or "Header/Coins". It is looked for at any depth below the
// object itself, then below each of its parents, so that the nearest one is meant. Null when there is none.
Object* FindNear(const ValueContext& context, std::string_view path);

}  // namespace engine
