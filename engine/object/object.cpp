/*
 * Runs the life of objects: their tree, the callbacks of their components, copies and places. A
 * living object stands either in its parent's children or in the roots of a scene, and is active
 * only if its parent is too. Refresh carries a change of that down the tree and starts or stops
 * components. Places are worked out when asked for: changes mark the subtree stale, and
 * WorldMatrix calculates anew. Ending goes in steps: Destroy detaches, Kill sends the last
 * callbacks, and the memory goes later.
 */
#include "engine/object/object.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtx/euler_angles.hpp>

#include "engine/core/log.h"
#include "engine/scene/scenes.h"
#include "engine/scene/world_state.h"
#include "engine/ui/rect.h"

namespace engine {

// A child's destructor does not touch its parent's list, so the loop can walk children_ while
// deleting.
Object::~Object() {
  // What is deleted without Destroy, at the end of the program, takes its children along.
  for (Object* child : children_) delete child;
}

Object* Object::Make(std::string_view name, Object* parent, bool active) {
  auto* object = new Object;
  object->name = name;
  object->active_ = active;
  if (parent) {
    object->parent_ = parent;
    object->layer = parent->layer;
    parent->children_.push_back(object);
  } else {
    // Only roots carry their scene; GetScene climbs to the root to find it.
    object->scene_ = &world::SceneForNewObjects();
    object->scene_->roots_.push_back(object);
  }
  object->activeInHierarchy_ = active && (!parent || parent->activeInHierarchy_);
  return object;
}

// ---------------------------------------------------------------------------------------------- activation

void Object::SetActive(bool active) {
  if (active_ == active) return;
  active_ = active;
  Object* parent = Parent();
  Refresh(!parent || parent->activeInHierarchy_);
}

void Object::Refresh(bool parentActive) {
  bool now = active_ && parentActive;
  if (now == activeInHierarchy_) return;
  // Set before the callbacks: if one of them switches this object back, a nested Refresh does that
  // work, and the loops below see the other value and stop.
  activeInHierarchy_ = now;
  // By index: callbacks may add components and children.
  for (std::size_t i = 0; i < components_.size() && activeInHierarchy_ == now; ++i) {
    if (now) Activate(*components_[i]);
    else Deactivate(*components_[i]);
  }
  for (std::size_t i = 0; i < children_.size() && activeInHierarchy_ == now; ++i) children_[i]->Refresh(now);
}

void Object::Activate(Component& component) {
  // OnCreate comes even to a disabled component. The flag is set first, so a nested Activate does
  // not call it again.
  if (!component.created_) {
    component.created_ = true;
    Guard(component.TypeName(), [&] { component.OnCreate(); });
  }
  // Asked after OnCreate, which may have disabled the component, switched off the object or
  // already got it running.
  if (!component.enabled_ || component.running_ || !activeInHierarchy_) return;
  component.running_ = true;
  world::AddToFrame(component, component.hooks_);
  Guard(component.TypeName(), [&] { component.OnEnable(); });
  if (!component.started_) world::QueueStart(component);
}

void Object::Deactivate(Component& component) {
  // Routines end only when the object goes inactive; disabling just the component lets them run
  // on.
  if (!activeInHierarchy_ && component.hasRoutines_) Routines::StopAll(&component);
  if (!component.running_) return;
  component.running_ = false;
  world::RemoveFromFrame(component, component.hooks_);
  Guard(component.TypeName(), [&] { component.OnDisable(); });
}

void Component::SetEnabled(bool enabled) {
  if (enabled_ == enabled) return;
  enabled_ = enabled;
  // On an inactive object only the flag changes; Activate reads it once the object becomes active.
  if (!object_ || !object_->activeInHierarchy_) return;
  if (enabled) object_->Activate(*this);
  else object_->Deactivate(*this);
}

bool Component::IsActiveAndEnabled() const { return enabled_ && object_ && object_->IsActiveInHierarchy(); }

const TypeInfo& Component::Fields() const { return FieldsOf<Component>(); }

void Object::SurviveSceneLoads() { MoveTo(World::Persistent()); }

void Object::MoveTo(Scene& scene) {
  if (scene_ == &scene) return;
  // Must come before parent_ and scene_ change, since they tell which list holds the object.
  Detach();
  parent_ = nullptr;
  scene_ = &scene;
  scene_->roots_.push_back(this);
  // As a root it has no parent to hold it back, so an object from below an inactive parent may
  // wake up here. Its local place stays, now measured from the world's origin.
  Refresh(true);
  Invalidate();
}

Scene* Object::GetScene() const {
  const Object* top = this;
  while (const Object* parent = top->Parent()) top = parent;
  return top->scene_;
}

// ---------------------------------------------------------------------------------------------- destruction

void Object::Detach() {
  // The rect hears of this while it still hangs in the old tree; SetParent tells it again in the
  // new one.
  if (rect_) rect_->TreeChanged();
  if (Object* parent = Parent()) std::erase(parent->children_, this);
  else if (scene_) std::erase(scene_->roots_, this);
}

// The parent's list shrinks at once, which the loop in DestroyChildren needs. The callbacks are
// left for later.
void Object::Destroy() {
  if (dying_) return;
  dying_ = true;
  Detach();
  world::DestroyLater(this);
}

void Object::DestroyNow() {
  if (!dying_) Detach();
  dying_ = true;
  Kill();
}

void Object::Kill() {
  if (dead_) return;
  active_ = false;
  // OnDisable reaches the whole tree before the first OnDestroy.
  Refresh(false);
  // Everything below hears of its end while all of it is still there; the memory stays until the frame is over,
  // since a method of one of these objects may be what called us.
  std::vector<Object*> all{this};
  // The list grows while it is walked, level by level: for A with children B and C, and D below B,
  // it becomes A, B, C, D. So parents hear of their end before their children.
  for (std::size_t i = 0; i < all.size(); ++i)
    all.insert(all.end(), all[i]->children_.begin(), all[i]->children_.end());
  // Else an OnDestroy could take one of them out of the tree, and nobody would delete it.
  for (Object* object : all) object->dying_ = true;
  for (Object* object : all) {
    object->dead_ = true;
    for (std::size_t i = 0; i < object->components_.size(); ++i) {
      Component& component = *object->components_[i];
      if (component.created_) Guard(component.TypeName(), [&] { component.OnDestroy(); });
    }
  }
  for (Object* object : all) {
    for (auto& component : object->components_) {
      Routines::StopAll(component.get());
      component->Forget();
    }
    object->Forget();
  }
  // Only the top one is handed over; its destructor deletes the children, which are still in its
  // list.
  world::Bury(this);
}

void Object::Remove(Component* component) {
  if (!component || component->object_ != this) return;
  component->SetEnabled(false);
  if (rect_) rect_->Forget(component);
  // The entry in components_ stays for now: a callback may have called this while Refresh or Kill
  // walks that list, and erasing would shift the entries behind it.
  world::RemoveLater(*component);
}

// ---------------------------------------------------------------------------------------------- tree

void Object::SetParent(Object* parent, bool keepWorld) {
  if (parent == Parent() && (parent || scene_)) return;
  // The walk begins with the new parent itself, so an object cannot become its own parent either.
  for (Object* above = parent; above; above = above->Parent()) {
    if (above == this) {
      LogError("{} cannot become a child of its own child {}", Path(), parent->Path());
      return;
    }
  }
  glm::mat4 world = keepWorld ? WorldMatrix() : glm::mat4(1);  // also brings position_ up to date
  // Read before Detach, while the way up to the old root still exists. An object that becomes a
  // root stays in that root's scene.
  Scene* scene = GetScene();
  Detach();
  parent_ = parent;
  scene_ = parent ? nullptr : scene;
  (parent ? parent->children_ : scene->roots_).push_back(this);
  if (keepWorld) {
    // Takes the new parent's share out of the old world matrix. With the parent at x = 10 and
    // scale 2, an object at world x = 13 with scale 1 gets local x = 1.5 and scale 0.5.
    glm::mat4 local = parent ? glm::inverse(parent->WorldMatrix()) * world : world;
    glm::vec3 scale{glm::length(glm::vec3(local[0])), glm::length(glm::vec3(local[1])),
                    glm::length(glm::vec3(local[2]))};
    Place(glm::vec3(local[3]));
    // A column of length 0 cannot be divided by its length; the rotation then stays as it was.
    if (scale.x > 0 && scale.y > 0 && scale.z > 0) {
      glm::mat4 turn(glm::vec4(glm::vec3(local[0]) / scale.x, 0), glm::vec4(glm::vec3(local[1]) / scale.y, 0),
                     glm::vec4(glm::vec3(local[2]) / scale.z, 0), glm::vec4(0, 0, 0, 1));
      float z, y, x;
      // The same order of angles as in WorldMatrix, else the object would turn.
      glm::extractEulerAngleZYX(turn, z, y, x);
      rotation_ = glm::degrees(glm::vec3(x, y, z));
    }
    scale_ = scale;
  }
  Invalidate();
  if (rect_) rect_->TreeChanged();
  // Last, so that callbacks find the tree and the place finished.
  Refresh(!parent || parent->activeInHierarchy_);
}

int Object::SiblingIndex() const {
  const auto& siblings = Parent() ? Parent()->children_ : scene_->roots_;
  return static_cast<int>(std::ranges::find(siblings, this) - siblings.begin());
}

void Object::SetSiblingIndex(int index) {
  auto& siblings = Parent() ? Parent()->children_ : scene_->roots_;
  int last = static_cast<int>(siblings.size()) - 1;
  // Negative numbers count from the end: among 4 siblings, -1 becomes 3 and -2 becomes 2, while 9
  // is held at 3. The index is the one after the move, so last is still valid once the object is
  // taken out.
  int target = std::clamp(index < 0 ? last + 1 + index : index, 0, last);
  std::erase(siblings, this);
  siblings.insert(siblings.begin() + target, this);
  if (rect_) rect_->TreeChanged();
}

Object* Object::Find(std::string_view path) const {
  std::string_view first = path.substr(0, path.find('/'));
  for (Object* child : children_) {
    if (child->name != first) continue;
    if (first.size() == path.size()) return child;
    // If the rest of the path is not below this child, the search goes on, as a later sibling may
    // have the same name.
    if (Object* found = child->Find(path.substr(first.size() + 1))) return found;
  }
  return nullptr;
}

// Goes depth first: a match anywhere below the first child wins over the second child itself.
Object* Object::FindDeep(std::string_view wanted) const {
  for (Object* child : children_) {
    if (child->name == wanted) return child;
    if (Object* found = child->FindDeep(wanted)) return found;
  }
  return nullptr;
}

std::string Object::Path() const { return Parent() ? Parent()->Path() + "/" + name : name; }

void Object::Visit(bool hiddenToo, const std::function<bool(Component*)>& visit) const {
  std::vector<const Object*> open{this};
  while (!open.empty()) {
    const Object* object = open.back();
    open.pop_back();
    // Skips the whole subtree, since nothing below an inactive object is active.
    if (!hiddenToo && !object->activeInHierarchy_) continue;
    // The callback must not add components to this object, as that could move the list under the
    // loop.
    for (const auto& component : object->components_)
      if (visit(component.get())) return;
    // In reverse, so that the first child is on top of the stack and comes next.
    open.insert(open.end(), object->children_.rbegin(), object->children_.rend());
  }
}

void Object::VisitAll(bool hiddenToo, const std::function<bool(Component*)>& visit) {
  bool found = false;
  // Visit does not return whether it was stopped, so the answer is kept here to end the loops over
  // roots too.
  auto stopAtFirst = [&](Component* component) { return found = visit(component); };
  auto roots = [&](const Scene& scene) {
    for (std::size_t i = 0; i < scene.Roots().size() && !found; ++i)
      scene.Roots()[i]->Visit(hiddenToo, stopAtFirst);
  };
  for (Scene* scene : Scenes::Open()) roots(*scene);
  roots(World::Persistent());
}

// ---------------------------------------------------------------------------------------------- components

Component* Object::Attach(std::unique_ptr<Component> component, unsigned char hooks,
                          Component* (*make)(Object&)) {
  // The plain pointer stays good when OnAttach or OnCreate add further components and the list
  // moves.
  Component* added = components_.emplace_back(std::move(component)).get();
  added->object_ = this;
  added->hooks_ = hooks;
  added->make_ = make;
  added->OnAttach();
  if (activeInHierarchy_) Activate(*added);
  return added;
}

// ---------------------------------------------------------------------------------------------- copies

namespace {

using Twins = std::vector<std::pair<const Referable*, Referable*>>;  // sorted, when they are looked for

// Turns references into the original, at any depth of a value, into references to its copy.
void Redirect(const TypeInfo& type, void* value, const Twins& twins) {
  if (type.kind == TypeInfo::Kind::Reference) {
    const Referable* target = type.target(value);
    if (!target) return;
    const auto twin = std::ranges::lower_bound(twins, target, std::less(), &Twins::value_type::first);
    // Only targets inside the copied tree have a twin. A button's reference to its own label moves
    // to the copied label; one to something outside stays.
    if (twin != twins.end() && twin->first == target) type.assign(value, twin->second);
  } else if (type.kind == TypeInfo::Kind::Record) {
    for (const TypeInfo* part = &type; part; part = part->base ? &part->base() : nullptr)
      for (const FieldInfo& field : part->fields) Redirect(field.type(), field.at(value), twins);
  } else if (type.kind == TypeInfo::Kind::List && type.item) {
    const TypeInfo& element = type.element();
    // Lists of plain values hold no references, so their items need no visit.
    if (element.kind != TypeInfo::Kind::Reference && element.kind != TypeInfo::Kind::Record) return;
    for (std::size_t i = 0, n = type.size(value); i < n; ++i) Redirect(element, type.item(value, i), twins);
  }
}

}  // namespace

void Object::CopyInto(Object& copy, Twins& twins) const {
  copy.layer = layer;
  copy.position_ = position_;
  copy.rotation_ = rotation_;
  copy.scale_ = scale_;
  twins.emplace_back(this, &copy);
  for (const auto& component : components_) {
    // The copy is still inactive, so making the component does not call OnCreate before its fields
    // are filled.
    Component* twin = component->make_(copy);
    twin->enabled_ = component->enabled_;
    for (const TypeInfo* part = &component->Fields(); part; part = part->base ? &part->base() : nullptr)
      for (const FieldInfo& field : part->fields) field.copy(twin, component.get());
    twins.emplace_back(component.get(), twin);
  }
  // Children get their own flag right away, yet stay inactive in the hierarchy as long as the top
  // of the copy is.
  for (const Object* child : children_) child->CopyInto(*Make(child->name, &copy, child->active_), twins);
}

Object* Object::Copy(const Object* original, Object* parent) {
  if (!original) throw MissingReference();
  Object* copy = Make(original->name, parent, false);
  Twins twins;
  original->CopyInto(*copy, twins);
  // Redirect searches by halves and needs this order. It can start only now, with all pairs known,
  // since a component may refer to one that is copied later.
  std::ranges::sort(twins, std::less(), &Twins::value_type::first);
  for (auto& [from, to] : twins)
    if (auto* component = dynamic_cast<Component*>(to)) Redirect(component->Fields(), component, twins);
  // Wakes the copy only when its references are right, so OnCreate already sees them.
  copy->SetActive(original->active_);
  return copy;
}

// ---------------------------------------------------------------------------------------------- place

void Object::Invalidate() {
  if (stale_) return;  // then everything below is stale too
  stale_ = true;
  for (Object* child : children_) child->Invalidate();
}

void Object::Place(glm::vec3 position) {
  // The rect must know too, or the next Resolve would overwrite x and y.
  if (rect_) rect_->PlaceAt(position);
  position_ = position;
}

const glm::vec3& Object::LocalPosition() const {
  if (rect_) WorldMatrix();  // the anchors decide
  return position_;
}

void Object::SetLocalPosition(glm::vec3 position) {
  if (position == LocalPosition()) return;
  Place(position);
  Moved();
}
void Object::SetLocalRotation(glm::vec3 degrees) {
  if (degrees == rotation_) return;
  rotation_ = degrees;
  Moved();
}
void Object::SetLocalScale(glm::vec3 scale) {
  if (scale == scale_) return;
  scale_ = scale;
  Moved();
}

void Object::Moved() {
  Invalidate();
  // Asked for in any case, as Invalidate returns early when the place is already stale.
  if (rect_) rect_->Redraw();
}

glm::vec3 Object::WorldPosition() const { return glm::vec3(WorldMatrix()[3]); }

void Object::SetWorldPosition(glm::vec3 position) {
  Object* parent = Parent();
  SetLocalPosition(parent ? glm::vec3(glm::inverse(parent->WorldMatrix()) * glm::vec4(position, 1))
                          : position);
}

const glm::mat4& Object::WorldMatrix() const {
  if (stale_) {
    if (rect_) position_ = glm::vec3(rect_->Resolve(), position_.z);
    // A point is scaled first, then turned about x, y and z, then moved: with scale 2 and position
    // 5, a point at 1 lands at 7.
    glm::mat4 local = glm::translate(glm::mat4(1), position_);
    if (rotation_ != glm::vec3(0)) {
      glm::vec3 angles = glm::radians(rotation_);
      local *= glm::eulerAngleZYX(angles.z, angles.y, angles.x);
    }
    local = glm::scale(local, scale_);
    const Object* parent = Parent();
    // The parent is brought up to date first, so a fresh object has fresh parents. The early
    // return in Invalidate relies on that.
    world_ = parent ? parent->WorldMatrix() * local : local;
    stale_ = false;
    ++version_;
  }
  return world_;
}

unsigned Object::PlaceVersion() const {
  // Counts a pending move first. Several moves between two calculations raise the version only
  // once.
  WorldMatrix();
  return version_;
}

}  // namespace engine
