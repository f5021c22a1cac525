#pragma once
// One description of a type serves its JSON, its values in layout files and its names in the log.
//
//   struct Price { int coins = 0; std::vector<std::string> items; };
//   DESCRIBE(Price, coins, items)                          // in the namespace of the type, after it
//
//   enum class Currency { None = -1, Coin, Diamond };
//   DESCRIBE_ENUM(Currency, None, Coin, Diamond)
//   DEFINE_ENUM(Season, Spring, Summer)                    // both at once, for values from 0 in order
//                                                          // a keyword gets a "_" behind it: auto_ is named
//                                                          "auto"
// A large record writes DESCRIBE_DECLARED(Price) in its header,
// and DESCRIBE_HERE(Price, coins, ...) in one .cpp.
#include <cstddef>
#include <cstdint>
#include <deque>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/core/for_each.h"

namespace engine {

struct TypeInfo;
using TypeGetter = const TypeInfo& (*)();

// A named member of a record.
struct FieldInfo {
  std::string_view name;
  TypeGetter type;
  void* (*at)(void* record);                     // the member inside a record
  void (*copy)(void* record, const void* from);  // this member from another record
};

struct EnumName {
  std::string_view name;
  std::int64_t value;
};

// What is known about a type at run time. Only the members that fit its kind are set.
struct TypeInfo {
  enum class Kind {
    Bool,
    Integer,
    Float,   // 32 bits
    Double,  // 64 bits
    Text,
    Enum,  // written as a number in JSON, by name in layouts
    Record,
    List,
    Map,        // text keys in their order
    Shared,     // a shared_ptr: stands for what it points to
    Reference,  // a Ref<T>: null in JSON, an object's path in layouts
    Value,      // a small value with a text form of its own, such as a colour: see parse and print
  };

  std::string_view name;
  Kind kind;

  // Bool, Integer, Enum. Setting clamps nothing: the caller checks the range.
  std::int64_t (*getInteger)(const void*) = nullptr;
  void (*setInteger)(void*, std::int64_t) = nullptr;

  std::span<const EnumName> names;  // Enum

  std::span<const FieldInfo> fields;  // Record, without those of its base
  TypeGetter base = nullptr;          // Record: described base type, or none

  TypeGetter element = nullptr;  // List, Map, Shared
  std::size_t (*size)(const void*) = nullptr;
  void* (*item)(void*, std::size_t) = nullptr;
  void* (*append)(void*) = nullptr;  // List: a new default item at the end
  void (*clear)(void*) = nullptr;
  const std::string& (*key)(const void*, std::size_t) = nullptr;  // Map
  void* (*entry)(void*, const std::string&) = nullptr;            // Map: found or made

  // Shared: the value to be written (a default one where there is none),
  // and a new copy of it to be read over.
  const void* (*look)(const void*) = nullptr;
  void* (*renew)(void*) = nullptr;

  // Reference: the type it refers to; stores a target, or answers false when it has another type.
  const std::type_info* refersTo = nullptr;
  bool (*assign)(void*, class Referable*) = nullptr;
  class Referable* (*target)(const void*) = nullptr;

  // Value
  bool (*parse)(void*, std::string_view) = nullptr;
  std::string (*print)(const void*) = nullptr;

  const FieldInfo* FindField(std::string_view field) const;
  // The name of an enumeration's value; empty for one without a name.
  std::string_view NameOf(std::int64_t value) const;
  // The value of a name, in any letter case.
  std::optional<std::int64_t> ValueOf(std::string_view text) const;
};

template <class T>
const TypeInfo& TypeOf();

namespace describe {

template <class T>
struct IsList : std::false_type {};
template <class T>
struct IsList<std::vector<T>> : std::true_type {};
template <class T>
struct IsList<std::deque<T>> : std::true_type {};  // a list of yes and no needs it: vector<bool> has no items
template <class T>
struct IsShared : std::false_type {};
template <class T>
struct IsShared<std::shared_ptr<T>> : std::true_type {};
template <class T>
struct IsTextMap : std::false_type {};
template <class T>
struct IsTextMap<std::map<std::string, T>> : std::true_type {};

template <class T>
TypeInfo Number(std::string_view name, TypeInfo::Kind kind) {
  TypeInfo info{name, kind};
  info.getInteger = [](const void* p) { return static_cast<std::int64_t>(*static_cast<const T*>(p)); };
  info.setInteger = [](void* p, std::int64_t v) { *static_cast<T*>(p) = static_cast<T>(v); };
  return info;
}

template <class T>
TypeInfo List() {
  using Item = typename T::value_type;
  TypeInfo info{"list", TypeInfo::Kind::List};
  info.element = &TypeOf<Item>;
  info.size = [](const void* p) { return static_cast<const T*>(p)->size(); };
  if constexpr (!std::is_same_v<T, std::vector<bool>>) {  // whose items have no address
    info.item = [](void* p, std::size_t i) -> void* { return &(*static_cast<T*>(p))[i]; };
    info.append = [](void* p) -> void* { return &static_cast<T*>(p)->emplace_back(); };
  }
  info.clear = [](void* p) { static_cast<T*>(p)->clear(); };
  return info;
}

template <class T>
TypeInfo Shared() {
  using Item = typename T::element_type;
  TypeInfo info{"record", TypeInfo::Kind::Shared};
  info.element = &TypeOf<Item>;
  info.look = [](const void* p) -> const void* {
    static const Item none{};
    const T& shared = *static_cast<const T*>(p);
    return shared ? shared.get() : &none;
  };
  info.renew = [](void* p) -> void* {
    T& shared = *static_cast<T*>(p);
    shared = shared ? std::make_shared<Item>(*shared) : std::make_shared<Item>();
    return shared.get();
  };
  return info;
}

template <class T>
TypeInfo TextMap() {
  TypeInfo info{"map", TypeInfo::Kind::Map};
  info.element = &TypeOf<typename T::mapped_type>;
  info.size = [](const void* p) { return static_cast<const T*>(p)->size(); };
  info.item = [](void* p, std::size_t i) -> void* {
    return &std::next(static_cast<T*>(p)->begin(), i)->second;
  };
  info.key = [](const void* p, std::size_t i) -> const std::string& {
    return std::next(static_cast<const T*>(p)->begin(), i)->first;
  };
  info.entry = [](void* p, const std::string& key) -> void* { return &(*static_cast<T*>(p))[key]; };
  info.clear = [](void* p) { static_cast<T*>(p)->clear(); };
  return info;
}

template <class T>
TypeInfo Make() {
  using Kind = TypeInfo::Kind;
  if constexpr (std::is_same_v<T, bool>) return Number<bool>("yes or no", Kind::Bool);
  else if constexpr (std::is_integral_v<T>) return Number<T>("whole number", Kind::Integer);
  else if constexpr (std::is_same_v<T, float>) return {"number", Kind::Float};
  else if constexpr (std::is_same_v<T, double>) return {"number", Kind::Double};
  else if constexpr (std::is_same_v<T, std::string>) return {"text", Kind::Text};
  else if constexpr (IsList<T>::value) return List<T>();
  else if constexpr (IsShared<T>::value) return Shared<T>();
  else if constexpr (IsTextMap<T>::value) return TextMap<T>();
  else static_assert(!sizeof(T), "write DESCRIBE or DESCRIBE_ENUM behind this type");
}

constexpr std::string_view WithoutUnderscore(std::string_view name) {
  return name.ends_with('_') ? name.substr(0, name.size() - 1) : name;
}

template <class T>
concept Described = requires(const T* type) {
  DescribeType(type);
};

}  // namespace describe

// The description of a type. Types of our own are found through DESCRIBE in their namespace.
template <class T>
const TypeInfo& TypeOf() {
  if constexpr (describe::Described<T>) {
    return DescribeType(static_cast<const T*>(nullptr));
  } else {
    static const TypeInfo info = describe::Make<T>();
    return info;
  }
}

namespace describe {
// Private members are known by their names without the underscore at the end.
constexpr std::string_view FieldName(std::string_view member) {
  return member.ends_with('_') ? member.substr(0, member.size() - 1) : member;
}
}  // namespace describe

// The name of an enumeration's value.
template <class E>
requires std::is_enum_v<E> std::string_view NameOf(E value) {
  return TypeOf<E>().NameOf(static_cast<std::int64_t>(value));
}

// The value with this name, in any letter case.
template <class E>
std::optional<E> ValueOf(std::string_view name) {
  auto value = TypeOf<E>().ValueOf(name);
  return value ? std::optional(static_cast<E>(*value)) : std::nullopt;
}

}  // namespace engine

#define DESCRIBE_FIELD(Type, field)                                                                    \
  ::engine::FieldInfo{::engine::describe::FieldName(#field), &::engine::TypeOf<decltype(Type::field)>, \
                      [](void* record) -> void* { return &static_cast<Type*>(record)->field; },        \
                      [](void* record, const void* from) {                                             \
                        static_cast<Type*>(record)->field = static_cast<const Type*>(from)->field;     \
                      }},
#define DESCRIBE_NAME(Type, value) \
  ::engine::EnumName{::engine::describe::WithoutUnderscore(#value), static_cast<std::int64_t>(Type::value)},

#define DESCRIBE_BODY(Self, typeName, baseGetter, ...)                                                 \
  {                                                                                                    \
    static const std::vector<::engine::FieldInfo> fields{FOR_EACH(DESCRIBE_FIELD, Self, __VA_ARGS__)}; \
    static const ::engine::TypeInfo info = [] {                                                        \
      ::engine::TypeInfo made{typeName, ::engine::TypeInfo::Kind::Record};                             \
      made.fields = fields;                                                                            \
      made.base = baseGetter;                                                                          \
      return made;                                                                                     \
    }();                                                                                               \
    return info;                                                                                       \
  }

// These are templates so that only a file that uses a description pays for compiling it.
#define DESCRIBE(Type, ...)    \
  template <class Self = Type> \
  const ::engine::TypeInfo& DescribeType(const Type*) DESCRIBE_BODY(Self, #Type, nullptr, __VA_ARGS__)

// A record whose base record is described too: the base's fields come first.
#define DESCRIBE_DERIVED(Type, Base, ...)             \
  template <class Self = Type, class Parent = Base>   \
  const ::engine::TypeInfo& DescribeType(const Type*) \
      DESCRIBE_BODY(Self, #Type, &::engine::TypeOf<Parent>, __VA_ARGS__)

#define DESCRIBE_DECLARED(Type) const ::engine::TypeInfo& DescribeType(const Type*);
#define DESCRIBE_HERE(Type, ...) \
  const ::engine::TypeInfo& DescribeType(const Type*) DESCRIBE_BODY(Type, #Type, nullptr, __VA_ARGS__)

#define DESCRIBE_ENUM(Type, ...)                                                                    \
  template <class Self = Type>                                                                      \
  const ::engine::TypeInfo& DescribeType(const Type*) {                                             \
    static const std::vector<::engine::EnumName> names{FOR_EACH(DESCRIBE_NAME, Self, __VA_ARGS__)}; \
    static const ::engine::TypeInfo info = [] {                                                     \
      auto made = ::engine::describe::Number<Self>(#Type, ::engine::TypeInfo::Kind::Enum);          \
      made.names = names;                                                                           \
      return made;                                                                                  \
    }();                                                                                            \
    return info;                                                                                    \
  }

#define DEFINE_ENUM(Type, ...)     \
  enum class Type { __VA_ARGS__ }; \
  DESCRIBE_ENUM(Type, __VA_ARGS__)
