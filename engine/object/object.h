#pragma once
// The tree of objects.
#include <glm/mat4x4.hpp>
#include <glm/vec3.hpp>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/component.h"

namespace engine {

class Rect;
class Scene;

// A named thing in a scene, with a place, children and components.
class Object final : public Referable {
 public:
  // A new object under a parent, or at the top of the active scene.
  // Inactive ones create their components later.
  static Object* Make(std::string_view name, Object* parent = nullptr, bool active = true);
  // A deep copy of a template, with its components' fields. References inside the template point into the
  // copy. Creation and enabling run inside the call, starts before the next frame.
  static Object* Copy(const Object* original, Object* parent = nullptr);
  ~Object() override;

  std::string name;  // data: some rules read it
  int layer = 0;     // cameras choose by it

  // Takes effect at the end of the frame, but from now on the object is in no child list
  // and no look-up finds it.
  void Destroy();
  // Destroys within the call.
  void DestroyNow();
  bool IsDestroyed() const { return dying_; }

  // --- Activation ---
  bool IsActive() const { return active_; }                        // its own flag
  bool IsActiveInHierarchy() const { return activeInHierarchy_; }  // with all its parents
  // Runs OnEnable or OnDisable of everything below at once.
  void SetActive(bool active);
  // The object lives on through scene loads.
  void SurviveSceneLoads();
  // Makes it a top object of another scene.
  void MoveTo(Scene& scene);
  Scene* GetScene() const;

  // --- Tree ---
  Object* Parent() const { return parent_.Get(); }
  // keepWorld: stays where it is on the screen; otherwise its local values stay.
  void SetParent(Object* parent, bool keepWorld = true);
  std::span<Object* const> Children() const { return children_; }
  int SiblingIndex() const;
  // The place among its siblings, which is also the drawing order of the interface. Negative: counted from
  // the end.
  void SetSiblingIndex(int index);
  // A direct child by name, or a path of names with slashes; hidden ones too.
  Object* Find(std::string_view path) const;
  // The first of this name at any depth, each object before its children; hidden ones too.
  Object* FindDeep(std::string_view name) const;
  // "Canvas/Header/Coins": for the log.
  std::string Path() const;

  // --- Components ---
  template <class T>
  T* Add();
  // Removes a component at the end of the frame.
  void Remove(Component* component);
  template <class T>
  T* Get() const;
  template <class T>
  T* GetOrAdd();
  // The first in this object or below it, depth first.
  template <class T>
  T* GetInChildren(bool hiddenToo = true) const;
  template <class T>
  std::vector<T*> GetAllInChildren(bool hiddenToo = true) const;
  template <class T>
  T* GetInParents() const;
  std::span<const std::unique_ptr<Component>> Components() const { return components_; }

  // --- Place ---
  // Relative to the parent; x right, y up, z away from the viewer. Angles in degrees, counter-clockwise.
  const glm::vec3& LocalPosition() const;
  const glm::vec3& LocalRotation() const { return rotation_; }
  const glm::vec3& LocalScale() const { return scale_; }
  void SetLocalPosition(glm::vec3 position);
  void SetLocalRotation(glm::vec3 degrees);
  void SetLocalScale(glm::vec3 scale);
  glm::vec3 WorldPosition() const;
  void SetWorldPosition(glm::vec3 position);
  // From the object's own space to the world's.
  const glm::mat4& WorldMatrix() const;
  // Grows whenever the world matrix changes: what is drawn from it can be kept until then.
  unsigned PlaceVersion() const;
  // The rectangle of an interface element, or none.
  Rect* GetRect() const { return rect_; }

  // Components of a type in all open scenes.
  template <class T>
  static T* FindAny(bool hiddenToo = false);
  template <class T>
  static std::vector<T*> FindAll(bool hiddenToo = false);

 private:
  friend struct World;
  friend class Scene;
  friend class Component;
  friend class Rect;
  Object() = default;
  Component* Attach(std::unique_ptr<Component> component, unsigned char hooks, Component* (*make)(Object&));
  void Activate(Component& component);
  void Deactivate(Component& component);
  void Detach();
  void Kill();
  void CopyInto(Object& copy, std::vector<std::pair<const Referable*, Referable*>>& twins) const;
  void Refresh(bool parentActive);
  void Place(glm::vec3 position);
  void Moved();
  void Invalidate();
  void Visit(bool hiddenToo, const std::function<bool(Component*)>& visit) const;
  static void VisitAll(bool hiddenToo, const std::function<bool(Component*)>& visit);
  template <class T>
  friend Component* MakeComponent(Object& object);

  Ref<Object> parent_;
  Scene* scene_ = nullptr;  // of top objects
  std::vector<Object*> children_;
  std::vector<std::unique_ptr<Component>> components_;
  Rect* rect_ = nullptr;
  bool active_ = true, activeInHierarchy_ = false, dying_ = false, dead_ = false;
  mutable glm::vec3 position_{0};  // worked out from the rectangle, where there is one
  glm::vec3 rotation_{0}, scale_{1};
  mutable glm::mat4 world_{1};
  mutable bool stale_ = true;
  mutable unsigned version_ = 1;
};

template <class T>
const TypeInfo& FieldsOf() {
  if constexpr (std::is_same_v<T, Component>) {
    static const TypeInfo none{"Component", TypeInfo::Kind::Record};
    return none;
  } else {
    return T::FieldsOf();
  }
}

// Adds a component of a type to an object; layouts and copies make theirs with it.
template <class T>
Component* MakeComponent(Object& object) {
  return object.Attach(std::make_unique<T>(), HooksOf<T>(), &MakeComponent<T>);
}

template <class T>
T* Object::Add() {
  return static_cast<T*>(MakeComponent<T>(*this));
}
template <class T>
T* Object::Get() const {
  for (const auto& component : components_)
    if (T* typed = dynamic_cast<T*>(component.get())) return typed;
  return nullptr;
}
template <class T>
T* Object::GetOrAdd() {
  T* found = Get<T>();
  return found ? found : Add<T>();
}
template <class T>
T* Object::GetInChildren(bool hiddenToo) const {
  T* found = nullptr;
  Visit(hiddenToo, [&](Component* component) { return (found = dynamic_cast<T*>(component)) != nullptr; });
  return found;
}
template <class T>
std::vector<T*> Object::GetAllInChildren(bool hiddenToo) const {
  std::vector<T*> found;
  Visit(hiddenToo, [&](Component* component) {
    if (T* typed = dynamic_cast<T*>(component)) found.push_back(typed);
    return false;
  });
  return found;
}
template <class T>
T* Object::GetInParents() const {
  for (const Object* object = this; object; object = object->Parent())
    if (T* found = object->Get<T>()) return found;
  return nullptr;
}
template <class T>
T* Object::FindAny(bool hiddenToo) {
  T* found = nullptr;
  VisitAll(hiddenToo, [&](Component* component) { return (found = dynamic_cast<T*>(component)) != nullptr; });
  return found;
}
template <class T>
std::vector<T*> Object::FindAll(bool hiddenToo) {
  std::vector<T*> found;
  VisitAll(hiddenToo, [&](Component* component) {
    if (T* typed = dynamic_cast<T*>(component)) found.push_back(typed);
    return false;
  });
  return found;
}

template <class T>
T* Component::Get() const {
  return object_->Get<T>();
}
template <class T>
T* Component::GetInChildren(bool hiddenToo) const {
  return object_->GetInChildren<T>(hiddenToo);
}
template <class T>
T* Component::GetInParents() const {
  return object_->GetInParents<T>();
}

}  // namespace engine
