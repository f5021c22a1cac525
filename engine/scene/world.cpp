/*
 * Runs the game's frame over lists held in one shared State. Components enter and leave these
 * lists through the functions in namespace world, and Step goes through them in a fixed order:
 * starts, fixed updates, delayed calls, updates, routines, late updates. Destruction is only noted
 * during the frame; Clean and FreeMemory carry it out after it. Because callbacks may change the
 * lists at any moment, each loop here either works on a list taken out beforehand or tolerates
 * changes.
 */
#include <algorithm>

#include "engine/core/log.h"
#include "engine/scene/world_state.h"
#include "engine/time/clock.h"

namespace engine {

namespace {

struct DelayedCall {
  Ref<Component> owner;
  std::string name;
  double due, interval;  // game time; interval below 0: once
  std::function<void()> call;
  bool cancelled = false;
};

// The components that take part in each frame, in the order in which they were enabled. Those that leave
// during a round become null, so that the round can go on.
struct Ticking {
  std::vector<Component*> components;
  bool holes = false;

  void Remove(Component* component) {
    auto found = std::ranges::find(components, component);
    if (found == components.end()) return;
    *found = nullptr;
    holes = true;
  }
  // The count is fixed at the start, so a component added during the round waits for the next one.
  // With A, B, C listed, B may remove A and add D: the list is then null, B, C, D; C still runs, D
  // does not, and the null is erased at the end.
  void Call(void (Component::*method)()) {
    for (std::size_t i = 0, n = components.size(); i < n; ++i)
      if (Component* component = components[i]) Guard(component->TypeName(), [&] { (component->*method)(); });
    if (std::exchange(holes, false)) std::erase(components, nullptr);
  }
};

struct State {
  // Neither is in the list of open scenes, so Scenes::CloseAll leaves both alone.
  Scene persistent{"Persistent"}, templates{"Templates"};
  std::vector<Ref<Component>> starts;
  Ticking updates, lateUpdates, fixedUpdates;
  // Clean calls Kill on the dying; FreeMemory deletes the buried.
  std::vector<Object*> dying, buried;
  std::vector<Ref<Component>> removed;
  // Held by pointer, so that a call keeps its address when the list grows while StepCalls runs.
  std::vector<std::unique_ptr<DelayedCall>> calls;
  // Game time not yet used up by fixed steps; less than one step is left after each frame.
  double fixedTime = 0;
};

// Never destroyed: components that end with the program still use it.
State& TheState() {
  static auto* state = new State;
  return *state;
}

// Takes a plain function pointer, so the lambdas passed in cannot capture: SetFocus and SetPaused
// need one for each value.
void CallEverywhere(void (*call)(Component&)) {
  for (Component* component : Object::FindAll<Component>())
    Guard(component->TypeName(), [&] { call(*component); });
}

}  // namespace

void World::Step(double seconds) {
  Time::Advance(seconds);
  beforeUpdate.Raise();
  State& state = TheState();
  RunStarts();
  // After a long pause a few fixed steps are enough: catching up with hours would hang the game.
  state.fixedTime = std::min(state.fixedTime + Time::Delta(), 0.25);
  // If a step were 0.02, a frame of 0.05 would run two and leave 0.01 for the next frame.
  for (; state.fixedTime >= Time::fixedDelta; state.fixedTime -= Time::fixedDelta)
    state.fixedUpdates.Call(&Component::OnFixedUpdate);
  world::StepCalls();
  state.updates.Call(&Component::OnUpdate);
  Routines::Step();
  afterUpdate.Raise();
  state.lateUpdates.Call(&Component::OnLateUpdate);
}

void World::RunStarts() {
  State& state = TheState();
  // A start may create objects whose starts belong to the same frame.
  while (!state.starts.empty()) {
    // Starts queued by OnStart go into a fresh list and form the next round. The order by
    // StartOrder therefore holds within one round, not across rounds.
    auto round = std::exchange(state.starts, {});
    // Components that are gone must leave first, since the ordering dereferences each entry.
    std::erase(round, nullptr);
    const auto order = [](const Ref<Component>& component) { return component->StartOrder(); };
    // Equal orders keep the sequence in which they were queued: 0, 5, 0 becomes 0, 0, 5 with the
    // two zeros unswapped.
    if (!std::ranges::is_sorted(round, {}, order)) std::ranges::stable_sort(round, {}, order);
    for (const Ref<Component>& component : round) {
      // One that was disabled meanwhile starts when it is enabled again.
      if (!component || component->started_ || !component->running_) continue;
      // Set before the call, so a second entry for the same component is skipped.
      component->started_ = true;
      Guard(component->TypeName(), [&] { component->OnStart(); });
    }
  }
}

void World::Clean() {
  State& state = TheState();
  // The size is read anew each time, so objects added by Kill are handled in the same pass.
  for (std::size_t i = 0; i < state.dying.size(); ++i) state.dying[i]->Kill();
  state.dying.clear();
  // What OnDestroy removes goes into a new list and waits for the next Clean.
  for (const Ref<Component>& removed : std::exchange(state.removed, {})) {
    if (!removed) continue;
    Component* component = removed.Get();
    // Routines stop first, then OnDestroy runs, and the object gives up the component last.
    Routines::StopAll(component);
    if (component->created_) Guard(component->TypeName(), [&] { component->OnDestroy(); });
    std::erase_if(component->object_->components_, [&](const auto& held) { return held.get() == component; });
  }
}

void World::FreeMemory() {
  for (Object* object : std::exchange(TheState().buried, {})) delete object;
}

// Ends only if DestroyNow takes the object out of roots_; the front is read anew because callbacks
// may change the list.
void World::Close(Scene& scene) {
  while (!scene.roots_.empty()) scene.roots_.front()->DestroyNow();
}

// OnQuit runs while all objects still exist, and resting follows it, so settings changed in OnQuit
// are part of that save. What OnDestroy changes comes after it.
void World::Quit() {
  CallEverywhere([](Component& component) { component.OnQuit(); });
  resting.Raise();
  Routines::StopAll(nullptr);  // of all owners at once
  Scenes::CloseAll();
  Close(Persistent());
  Clean();
  FreeMemory();
}

void World::SetFocus(bool focused) {
  if (focused) CallEverywhere([](Component& component) { component.OnFocus(true); });
  else CallEverywhere([](Component& component) { component.OnFocus(false); });
}

void World::SetPaused(bool paused) {
  if (paused) {
    CallEverywhere([](Component& component) { component.OnPause(true); });
    // Raised after OnPause, so that stores also write what components set there.
    resting.Raise();
  } else {
    CallEverywhere([](Component& component) { component.OnPause(false); });
  }
}

Scene& World::Persistent() { return TheState().persistent; }
Scene& World::Templates() { return TheState().templates; }

// --------------------------------------------------------------------------------------- delayed calls

void Component::CallLater(std::string_view name, double delay, std::function<void()> call) {
  CallRepeating(name, delay, -1, std::move(call));
}

void Component::CallRepeating(std::string_view name, double firstDelay, double interval,
                              std::function<void()> call) {
  // Spares CancelCalls the search for components that never asked for a call.
  hasCalls_ = true;
  TheState().calls.push_back(std::make_unique<DelayedCall>(
      DelayedCall{this, std::string(name), Time::Now() + firstDelay, interval, std::move(call)}));
}

void Component::CancelCalls(std::string_view name) {
  if (!hasCalls_) return;
  // Only marks the calls. Erasing here would leave StepCalls with dangling pointers when a running
  // call cancels another.
  for (auto& call : TheState().calls)
    if (call->owner == this && call->name == name) call->cancelled = true;
}

void Component::CancelCalls() {
  if (!hasCalls_) return;
  for (auto& call : TheState().calls)
    if (call->owner == this) call->cancelled = true;
}

// A call that runs once is already marked when it runs, so it does not find itself pending.
bool Component::IsCallPending(std::string_view name) const {
  return std::ranges::any_of(TheState().calls, [&](const auto& call) {
    return !call->cancelled && call->owner == this && call->name == name;
  });
}

namespace world {

void StepCalls() {
  auto& calls = TheState().calls;
  if (calls.empty()) return;
  double now = Time::Now();
  // Those that are due run by their times; calls made meanwhile wait for the next frame.
  static std::vector<DelayedCall*> due;  // keeps its room: a still screen asks for no memory
  due.clear();
  // Sorted by insertion; equal times keep the order of asking. With now at 3, the times 3, 1, 3, 2
  // run as 1, 2, 3, 3.
  for (const auto& call : calls)
    if (call->due <= now)
      due.insert(std::ranges::upper_bound(due, call->due, {}, &DelayedCall::due), call.get());
  for (DelayedCall* call : due) {
    // Tested again here, as an earlier call of this round may have cancelled this one or destroyed
    // its owner.
    if (call->cancelled || !call->owner) continue;
    if (call->interval <= 0) call->cancelled = true;
    // Counted from the time it was due, not from now, so the rhythm does not drift. Due at 1.0
    // with interval 0.5 and now at 2.2, it runs once and is next due at 1.5, so it catches up by
    // one call a frame.
    call->due += call->interval;
    Guard(call->name, call->call);
  }
  std::erase_if(calls, [](const auto& call) { return call->cancelled || !call->owner; });
}

// ---------------------------------------------------------------------------------------------- life cycle

void QueueStart(Component& component) { TheState().starts.push_back(&component); }

// Does not look for duplicates: added twice, a component is called twice a round. The lists hold
// plain pointers, so RemoveFromFrame must get the same hooks before the component's memory goes.
void AddToFrame(Component& component, unsigned char hooks) {
  State& state = TheState();
  if (hooks & HookUpdate) state.updates.components.push_back(&component);
  if (hooks & HookLateUpdate) state.lateUpdates.components.push_back(&component);
  if (hooks & HookFixedUpdate) state.fixedUpdates.components.push_back(&component);
}

void RemoveFromFrame(Component& component, unsigned char hooks) {
  State& state = TheState();
  if (hooks & HookUpdate) state.updates.Remove(&component);
  if (hooks & HookLateUpdate) state.lateUpdates.Remove(&component);
  if (hooks & HookFixedUpdate) state.fixedUpdates.Remove(&component);
}

void DestroyLater(Object* object) { TheState().dying.push_back(object); }
void RemoveLater(Component& component) { TheState().removed.push_back(&component); }
void Bury(Object* object) { TheState().buried.push_back(object); }

}  // namespace world
}  // namespace engine
