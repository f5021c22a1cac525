/*
 * Turns attribute texts into field values, guided by the type description of the field. ReadValue
 * chooses by type and calls itself for the items of a list; references and actions are resolved
 * against the objects of the file, starting near the object in the context. The objects and
 * components that a text names must therefore exist before it is read. Mistakes leave as
 * std::invalid_argument, often with the nearest known name as a suggestion.
 */
#include "engine/layout/values.h"

#include <fmt/core.h>

#include <algorithm>
#include <cctype>
#include <stdexcept>

#include "engine/core/nearest.h"
#include "engine/core/text.h"
#include "engine/core/values.h"
#include "engine/layout/shared_actions.h"
#include "engine/resources/resources.h"
#include "engine/ui/action.h"

namespace engine {

namespace {

using Kind = TypeInfo::Kind;

// Never returns, so callers go on as if the condition they tested were met.
template <class... Args>
[[noreturn]] void Wrong(fmt::format_string<Args...> text, Args&&... args) {
  throw std::invalid_argument(fmt::format(text, std::forward<Args>(args)...));
}

// Whether a component is of a type or derived from it.
bool IsA(const Component& component, std::string_view type) {
  if (component.TypeName() == type) return true;
  // Climbs from the component's own description to its bases; a type without a base ends the loop.
  for (const TypeInfo* part = &component.Fields(); part; part = part->base ? &part->base() : nullptr)
    if (part->name == type) return true;
  return false;
}

Component* FirstOfType(const Object* object, std::string_view type) {
  for (const auto& component : object->Components())
    if (IsA(*component, type)) return component.get();
  return nullptr;
}

// The object itself comes before its children, and the whole branch of one child before the next
// child.
Component* FirstBelow(const Object* object, std::string_view type) {
  if (Component* found = FirstOfType(object, type)) return found;
  for (const Object* child : object->Children())
    if (Component* found = FirstBelow(child, type)) return found;
  return nullptr;
}

// Many buttons of a screen call the same component.
Component* FirstInFile(const ValueContext& context, std::string_view type) {
  // A miss is stored as null and answered from here too, so a component added after the first
  // search for its type is not found with the same map.
  const auto known = context.first.find(type);
  if (known != context.first.end()) return known->second;
  Component* found = nullptr;
  for (std::size_t i = 0; i < context.tops.size() && !found; ++i) found = FirstBelow(context.tops[i], type);
  context.first.emplace(type, found);
  return found;
}

// An object at any depth, by its name or by the end of its path.
Object* FindBelow(Object* object, std::string_view path) {
  // Tried at each level before going deeper, so "Header/Coins" is also found when Header lies far
  // below.
  if (Object* found = object->Find(path)) return found;
  for (Object* child : object->Children())
    if (Object* found = FindBelow(child, path)) return found;
  return nullptr;
}

void CollectNames(const Object* object, std::vector<std::string>& names) {
  names.push_back(object->name);
  for (const Object* child : object->Children()) CollectNames(child, names);
}

Object& NeedObject(const ValueContext& context, std::string_view path) {
  if (Object* found = FindNear(context, path)) return *found;
  std::vector<std::string> names;
  for (const Object* top : context.tops) CollectNames(top, names);
  // Only the last part is compared with the names: for "Popup/Haeder" that is "Haeder". Without a
  // slash, npos + 1 is 0 and the whole path is taken.
  Wrong("there is no object {}{}", path, DidYouMean(path.substr(path.rfind('/') + 1), names));
}

void ReadReference(const TypeInfo& type, void* value, std::string_view text, const ValueContext& context) {
  // "icons/{icon}" without an icon names nothing.
  if (text.empty() || text == "none" || text.ends_with('/')) {
    type.assign(value, nullptr);
    return;
  }
  // A leading '@' means the file. Other texts go to the resources of the field's type, or to the
  // templates when Resources does not know that type.
  if (!text.starts_with('@') && Resources::Knows(*type.refersTo)) {
    type.assign(value, &Resources::Need(*type.refersTo, std::string(text)));
    return;
  }
  // A component of a template is meant by the template's path.
  Object* object = text.starts_with('@')
                       ? &NeedObject(context, text.substr(1))
                       : static_cast<Object*>(&Resources::Need(typeid(Object), std::string(text)));
  // The assignment itself tells whether the object fits the field; if not, its components are
  // tried in order and the first that fits is taken.
  if (type.assign(value, object)) return;
  for (const auto& component : object->Components())
    if (type.assign(value, component.get())) return;
  Wrong("{} is not what belongs here", text);
}

// "Header.Open(store)", or "@Popup/Header.Open(store)" where the nearest Header is not the one.
Action ReadAction(std::string_view text, const ValueContext& context) {
  Action action;
  auto open = text.find('(');
  if (open != text.npos) {
    if (!text.ends_with(')')) Wrong("\"{}\" lacks a closing bracket", text);
    // In "Header.Open(store)" the bracket is at 11 of 18 letters, so 18 - 11 - 2 = 5 letters from
    // 12 on are the argument.
    action.argument = Trim(text.substr(open + 1, text.size() - open - 2));
  }
  // Without a bracket this is the whole text, and the argument stays empty.
  std::string_view call = Trim(text.substr(0, open));
  auto dot = call.rfind('.');
  if (dot == call.npos) Wrong("\"{}\" is no call such as Header.Open(store)", text);
  std::string_view type = call.substr(0, dot);
  action.method = call.substr(dot + 1);

  std::vector<Object*> places;
  if (type.starts_with('@')) {
    auto slash = type.rfind('/');
    if (slash == type.npos) Wrong("\"{}\" lacks the component, as in @Popup/Header.Open", text);
    // "@Screen/Popup/Header" is split at its last slash into the object "Screen/Popup" and the
    // component type "Header".
    places.push_back(&NeedObject(context, type.substr(1, slash - 1)));
    type = type.substr(slash + 1);
  } else {
    // From the object itself upwards, so the nearest component wins.
    for (Object* at = context.object; at; at = at->Parent()) places.push_back(at);
  }
  for (std::size_t i = 0; i < places.size() && !action.target; ++i)
    action.target = FirstOfType(places[i], type);
  if (!action.target) action.target = FirstInFile(context, type);
  // The last resort, since it may create the component; its check may throw about the argument.
  if (!action.target) action.target = SharedActions::Find(type, action.argument);
  if (!action.target) {
    std::vector<std::string> known;
    for (const ComponentType* other : ComponentType::All()) known.emplace_back(other->name);
    // A type that exists but is absent here is spelled correctly, so no other name is suggested.
    Wrong("there is no {} here{}", type, ComponentType::Find(type) ? "" : DidYouMean(type, known));
  }
  const auto actions = ActionsOf(*action.target);
  // Compared now, so that a misspelled method is reported while the file is read and not when the
  // action is called.
  if (std::ranges::find(actions, action.method, &ActionInfo::name) == actions.end()) {
    std::vector<std::string> methods;
    for (const ActionInfo* known : actions) methods.emplace_back(known->name);
    Wrong("{} has no action {}{}", action.target->TypeName(), action.method,
          DidYouMean(action.method, methods));
  }
  return action;
}

}  // namespace

const FieldInfo* FieldOfAttribute(const TypeInfo& record, std::string_view attribute) {
  // Setting the bit 0x20 makes a capital small: 'M' is 0x4D and becomes 0x6D, 'm'.
  const auto small = [](char c) { return 'A' <= c && c <= 'Z' ? c | ' ' : c; };
  auto isNamed = [&](std::string_view field) {
    auto letter = field.begin();
    for (char c : attribute) {
      if (c == '-') continue;
      if (letter == field.end() || small(*letter++) != small(c)) return false;
    }
    // Letters left over mean that the attribute is only the beginning of the field's name: "fill"
    // does not name fillMethod.
    return letter == field.end();
  };
  // Own fields come before those of the bases, so a field of the derived type hides one with the
  // same name.
  for (const TypeInfo* part = &record; part; part = part->base ? &part->base() : nullptr)
    for (const FieldInfo& field : part->fields)
      if (isNamed(field.name)) return &field;
  return nullptr;
}

std::vector<std::string> AttributesOf(const TypeInfo& record) {
  std::vector<std::string> names;
  for (const TypeInfo* part = &record; part; part = part->base ? &part->base() : nullptr) {
    for (const FieldInfo& field : part->fields) {
      std::string name;
      for (char c : field.name) {
        // fillMethod becomes fill-method; a capital at the very start gets no hyphen.
        if (std::isupper(c) && !name.empty()) name += '-';
        name += static_cast<char>(std::tolower(c));
      }
      names.push_back(std::move(name));
    }
  }
  return names;
}

Object* FindNear(const ValueContext& context, std::string_view path) {
  if (path.empty() || path == ".") return context.object;
  // Without a slash this is the length of the path, and the first part is the whole path.
  auto slash = std::min(path.find('/'), path.size());
  // Lets a path begin with the object itself: on Header, "Header/Coins" looks for "Coins" from
  // there.
  auto named = [&](Object* object) {
    return object->name != path.substr(0, slash) ? nullptr
           : slash == path.size()                ? object
                                                 : object->Find(path.substr(slash + 1));
  };
  auto isTop = [&](Object* object) { return std::ranges::find(context.tops, object) != context.tops.end(); };
  // The climb ends at a top object, so nothing around the file is searched.
  for (Object* at = context.object; at; at = isTop(at) ? nullptr : at->Parent()) {
    if (Object* found = FindBelow(at, path)) return found;
    if (Object* found = named(at)) return found;
  }
  // Other branches of the file come last, in the order of their tops.
  for (Object* top : context.tops) {
    if (Object* found = named(top)) return found;
    if (Object* found = FindBelow(top, path)) return found;
  }
  return nullptr;
}

void ReadValue(const TypeInfo& type, void* value, std::string_view text, const ValueContext& context) {
  // Actions are known by their description and not by their kind, so they are sorted out before
  // the kinds are looked at.
  if (&type == &TypeOf<Action>()) {
    *static_cast<Action*>(value) = ReadAction(text, context);
  } else if (type.kind == Kind::Reference) {
    ReadReference(type, value, text, context);
  } else if (type.kind == Kind::List) {
    // The text replaces what the list held, and an empty text leaves it empty.
    type.clear(value);
    // A call's argument may hold a comma.
    char separator = &type.element() == &TypeOf<Action>() ? ';' : ',';
    if (Trim(text).empty()) return;
    for (const std::string& item : Split(text, separator))
      ReadValue(type.element(), type.append(value), Trim(item), context);
  } else if (type.kind == Kind::Enum && !type.ValueOf(text)) {
    // Only unknown names come here; a known one goes on to ParseInto below.
    std::vector<std::string> names;
    for (const EnumName& known : type.names) names.emplace_back(known.name);
    Wrong("\"{}\" is no {}{}", text, type.name, DidYouMean(text, names));
  } else if (type.kind == Kind::Text) {
    *static_cast<std::string*>(value) = ReplaceAll(text, "\\n", "\n");
  } else {
    // Measured values are scaled after parsing: with a unit of 0.5, a parsed length of 40 becomes
    // 20. Within a list each item is scaled by its own call.
    describe::ParseInto(type, value, text);
    if (&type == &TypeOf<Length>())
      *static_cast<Length*>(value) = *static_cast<Length*>(value) * context.unit;
    if (&type == &TypeOf<Edges>()) {
      auto& edges = *static_cast<Edges*>(value);
      for (float* edge : {&edges.left, &edges.right, &edges.top, &edges.bottom}) *edge *= context.unit;
    }
  }
}

}  // namespace engine
