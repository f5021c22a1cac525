#pragma once
// Components give objects their behaviour.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/describe.h"
#include "engine/core/ref.h"
#include "engine/object/routine.h"

namespace engine {

class Object;

// Base of all components. The engine calls the On... methods; override those that are needed:
//
//   class Header : public Component {
//    public:
//     COMPONENT_TYPE(Header)
//     Ref<Label> coins;                       // filled by the layout: coins="@Coins/Label"
//     void OnStart() override { ... }
//     void Tap(std::string what) { ... }      // an action: on-click="Header.Tap(store)"
//   };
//   // in the .cpp
//   COMPONENT(Header, (coins), (Tap))
class Component : public Referable {
 public:
  // Once, at the first activation of the object, before it is enabled.
  virtual void OnCreate() {}
  // Whenever the component becomes enabled on an active object.
  virtual void OnEnable() {}
  // Once, before the first frame in which it is enabled.
  virtual void OnStart() {}
  // Each frame; after all others of the frame; in steps of Time::fixedDelta.
  virtual void OnUpdate() {}
  virtual void OnLateUpdate() {}
  virtual void OnFixedUpdate() {}
  virtual void OnDisable() {}
  // Only if it was created.
  virtual void OnDestroy() {}
  // The application: has the user's attention; rests in the background; ends.
  virtual void OnFocus(bool) {}
  virtual void OnPause(bool) {}
  virtual void OnQuit() {}

  // Starts run from the lowest number to the highest, then in the order of creation.
  virtual int StartOrder() const { return 0; }
  // The name under which layouts know the type, and the fields they may fill: see COMPONENT_TYPE.
  virtual std::string_view TypeName() const { return "Component"; }
  virtual const TypeInfo& Fields() const;

  Object* GetObject() const { return object_; }
  bool IsEnabled() const { return enabled_; }
  void SetEnabled(bool enabled);
  // Enabled, on an object that is active with all its parents.
  bool IsActiveAndEnabled() const;

  // Shorthands for the same look-ups of the object.
  template <class T>
  T* Get() const;
  template <class T>
  T* GetInChildren(bool hiddenToo = true) const;
  template <class T>
  T* GetInParents() const;

  RoutineHandle StartRoutine(Routine routine) { return Routines::Start(this, std::move(routine)); }
  void StopRoutines() { Routines::StopAll(this); }

  // Delayed calls in game time. They go on while the object is inactive and end with the component.
  // Several may wait under one name; Cancel ends them all.
  void CallLater(std::string_view name, double delay, std::function<void()> call);
  void CallRepeating(std::string_view name, double firstDelay, double interval, std::function<void()> call);
  void CancelCalls(std::string_view name);
  void CancelCalls();
  bool IsCallPending(std::string_view name) const;

 private:
  friend class Object;
  friend struct World;
  friend struct Routines;
  // Right after it was added, on inactive objects too.
  virtual void OnAttach() {}

  Object* object_ = nullptr;
  Component* (*make_)(Object&) = nullptr;  // makes another of this type
  bool enabled_ = true, created_ = false, running_ = false /* between OnEnable and OnDisable */,
       started_ = false;
  bool hasCalls_ = false, hasRoutines_ = false;
  unsigned char hooks_ = 0;  // which per-frame methods the type overrides
};

// Which per-frame methods a type overrides, so that the others cost nothing.
enum Hook : unsigned char { HookUpdate = 1, HookLateUpdate = 2, HookFixedUpdate = 4 };

template <class T>
constexpr unsigned char HooksOf() {
  using Plain = void (Component::*)();
  return (std::is_same_v<decltype(&T::OnUpdate), Plain> ? 0 : HookUpdate) |
         (std::is_same_v<decltype(&T::OnLateUpdate), Plain> ? 0 : HookLateUpdate) |
         (std::is_same_v<decltype(&T::OnFixedUpdate), Plain> ? 0 : HookFixedUpdate);
}

// A method that layouts may bind to a button, with at most one fixed argument given as text.
struct ActionInfo {
  std::string_view name;
  void (*call)(Component* component, std::string_view argument);
};

// The actions of a component, its base types' too.
std::vector<const ActionInfo*> ActionsOf(const Component& component);

// A component type as layouts know it.
struct ComponentType {
  std::string_view name;
  Component* (*make)(Object& object);
  const TypeInfo* fields;
  std::vector<ActionInfo> actions;

  // Types by name; null for an unknown one.
  static const ComponentType* Find(std::string_view name);
  static const std::vector<const ComponentType*>& All();
  static bool Register(ComponentType type);
};

namespace describe {

template <class T>
concept ComponentClass = std::is_base_of_v<Component, T>;

template <class Argument>
Argument ParseArgument(std::string_view text);

template <class T, auto method>
struct Action;
template <class T, class Base, class Result, Result (Base::*method)()>
struct Action<T, method> {
  static void Call(Component* component, std::string_view) { (static_cast<T*>(component)->*method)(); }
};
template <class T, class Base, class Result, class Argument, Result (Base::*method)(Argument)>
struct Action<T, method> {
  static void Call(Component* component, std::string_view text) {
    (static_cast<T*>(component)->*method)(ParseArgument<std::remove_cvref_t<Argument>>(text));
  }
};

// Reads an action's fixed argument; a wrong one throws with its text.
void ParseInto(const TypeInfo& type, void* value, std::string_view text);
template <class Argument>
Argument ParseArgument(std::string_view text) {
  if constexpr (std::is_same_v<Argument, std::string_view>) {
    return text;
  } else {
    Argument value{};
    ParseInto(TypeOf<Argument>(), &value, text);
    return value;
  }
}

}  // namespace describe

// References are described by the type they refer to.
template <class T>
const TypeInfo& DescribeType(const Ref<T>*) {
  static const TypeInfo info = [] {
    TypeInfo made{"reference", TypeInfo::Kind::Reference};
    made.refersTo = &typeid(T);
    made.assign = [](void* place, Referable* target) {
      T* typed = dynamic_cast<T*>(target);
      if (target && !typed) return false;
      *static_cast<Ref<T>*>(place) = typed;
      return true;
    };
    made.target = [](const void* place) -> Referable* { return static_cast<const Ref<T>*>(place)->Get(); };
    return made;
  }();
  return info;
}

}  // namespace engine

#define COMPONENT_UNWRAP(...) __VA_ARGS__
#define COMPONENT_ACTION(Type, method) \
  ::engine::ActionInfo{#method, &::engine::describe::Action<Type, &Type::method>::Call},

// Makes a component known to layouts, with the fields they may fill and the actions they may bind. Write it in the
// .cpp, in the namespace of the type; the class has COMPONENT_TYPE(Name) in its public part. Without both, a
// component works, but copies of its object start with its defaults.
#define COMPONENT(Type, theFields, theActions) \
  COMPONENT_DERIVED(Type, ::engine::Component, theFields, theActions)

// The same for a component whose base is a known component too: its fields and actions count as well.
#define COMPONENT_DERIVED(Type, Base, theFields, theActions)             \
  COMPONENT_BASE(Type, Base, theFields)                                  \
  [[maybe_unused]] static const bool registered##Type =                  \
      ::engine::ComponentType::Register({#Type,                          \
                                         &::engine::MakeComponent<Type>, \
                                         &Type::FieldsOf(),              \
                                         {FOR_EACH(COMPONENT_ACTION, Type, COMPONENT_UNWRAP theActions)}});

// The same for a type that only serves as a base: layouts cannot use it by itself.
#define COMPONENT_BASE(Type, Base, theFields)                           \
  const ::engine::TypeInfo& Type::FieldsOf() {                          \
    static const std::vector<::engine::FieldInfo> fields{               \
        FOR_EACH(DESCRIBE_FIELD, Type, COMPONENT_UNWRAP theFields)};    \
    static const ::engine::TypeInfo info = [] {                         \
      ::engine::TypeInfo made{#Type, ::engine::TypeInfo::Kind::Record}; \
      made.fields = fields;                                             \
      made.base = &::engine::FieldsOf<Base>;                            \
      return made;                                                      \
    }();                                                                \
    return info;                                                        \
  }                                                                     \
  const ::engine::TypeInfo& Type::Fields() const { return FieldsOf(); } \
  std::string_view Type::TypeName() const { return #Type; }

#define COMPONENT_TYPE(Type)                         \
  static const ::engine::TypeInfo& FieldsOf();       \
  const ::engine::TypeInfo& Fields() const override; \
  std::string_view TypeName() const override;

#include "engine/object/object.h"
