/*
 * Keeps the table of component types by name and turns text into values. Registrations fill the
 * table while static variables are set up; Find, All and ActionsOf read it. ParseInto picks a
 * reader by the kind of the type and calls itself for the items of a list; text that does not fit
 * throws.
 */
#include <algorithm>
#include <charconv>
#include <unordered_map>

#include "engine/core/log.h"
#include "engine/object/object.h"

namespace engine {

namespace {
// Inside a function, so that the table exists as soon as the first static registration in another
// .cpp asks for it.
std::unordered_map<std::string_view, ComponentType>& Types() {
  static std::unordered_map<std::string_view, ComponentType> types;
  return types;
}
}  // namespace

const ComponentType* ComponentType::Find(std::string_view name) {
  auto found = Types().find(name);
  return found == Types().end() ? nullptr : &found->second;
}

const std::vector<const ComponentType*>& ComponentType::All() {
  static std::vector<const ComponentType*> all;
  // Types are only ever added, so an equal count means the list is still complete. Pointers to
  // entries outlast a rehash of the map.
  if (all.size() != Types().size()) {
    all.clear();
    for (const auto& [name, type] : Types()) all.push_back(&type);
    std::ranges::sort(all, {}, &ComponentType::name);
  }
  return all;
}

bool ComponentType::Register(ComponentType type) {
  std::string_view name = type.name;
  // emplace leaves an existing entry alone: of two types with one name, the first registered
  // stays.
  if (!Types().emplace(name, std::move(type)).second) LogError("Two component types are named {}", name);
  return true;
}

std::vector<const ActionInfo*> ActionsOf(const Component& component) {
  std::vector<const ActionInfo*> actions;
  // From the type up to its bases, so its own actions come first. A type made with COMPONENT_BASE
  // is not in the table and adds nothing, but the walk goes on past it.
  for (const TypeInfo* part = &component.Fields(); part; part = part->base ? &part->base() : nullptr)
    if (const ComponentType* type = ComponentType::Find(part->name))
      for (const ActionInfo& action : type->actions) actions.push_back(&action);
  return actions;
}

namespace describe {

namespace {
template <class Number>
Number ParseNumber(std::string_view text, const TypeInfo& type) {
  Number value{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  // The whole text must be used up: "12px" stops at the p and throws.
  if (error != std::errc() || end != text.data() + text.size())
    throw std::invalid_argument(fmt::format("\"{}\" is no {}", text, type.name));
  return value;
}
}  // namespace

void ParseInto(const TypeInfo& type, void* value, std::string_view text) {
  using Kind = TypeInfo::Kind;
  switch (type.kind) {
    case Kind::Bool:
      if (text == "yes" || text == "true" || text == "1") type.setInteger(value, 1);
      else if (text == "no" || text == "false" || text == "0") type.setInteger(value, 0);
      else throw std::invalid_argument(fmt::format("\"{}\" is neither yes nor no", text));
      return;
    case Kind::Integer: type.setInteger(value, ParseNumber<std::int64_t>(text, type)); return;
    case Kind::Float: *static_cast<float*>(value) = ParseNumber<float>(text, type); return;
    case Kind::Double: *static_cast<double*>(value) = ParseNumber<double>(text, type); return;
    case Kind::Text: *static_cast<std::string*>(value) = text; return;
    case Kind::Enum:
      if (auto named = type.ValueOf(text)) return type.setInteger(value, *named);
      throw std::invalid_argument(fmt::format("\"{}\" is no value of {}", text, type.name));
    case Kind::Value:
      if (type.parse(value, text)) return;
      throw std::invalid_argument(fmt::format("\"{}\" is no {}", text, type.name));
    case Kind::List:
      // Values separated by commas.
      type.clear(value);
      // "1, 2," gives 1 and 2, since nothing is left after the last comma. "1,,2" has an empty
      // item, which a number refuses.
      while (!text.empty()) {
        auto end = text.find(',');
        std::string_view item = text.substr(0, end);
        while (item.starts_with(' ')) item.remove_prefix(1);
        while (item.ends_with(' ')) item.remove_suffix(1);
        ParseInto(type.element(), type.append(value), item);
        text = end == text.npos ? std::string_view() : text.substr(end + 1);
      }
      return;
    default: throw std::invalid_argument(fmt::format("a {} cannot be written as text", type.name));
  }
}

}  // namespace describe
}  // namespace engine
