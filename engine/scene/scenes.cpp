/*
 * Keeps the open scenes and a queue of requests to load or unload them. Load and Unload only add
 * to the queue; CarryOut, called from World::EndFrame, takes the requests in order, closes and
 * builds scenes, raises the events and finishes the completions. Redirect, WillBeOpen and
 * ArgumentOf look into the queue as well, so they answer for the time after it is worked off. New
 * objects ask SceneForNewObjects where they belong.
 */
#include "engine/scene/scenes.h"

#include <algorithm>
#include <deque>
#include <map>
#include <ranges>

#include "engine/core/log.h"
#include "engine/scene/world_state.h"

namespace engine {

namespace {

// For an unload the mode means nothing, though Unload fills in Single: test load before mode.
struct Request {
  std::string scene;
  bool load;
  LoadMode mode;
  std::string argument;
  std::shared_ptr<Completion> completion;
};

struct SceneList {
  std::vector<std::unique_ptr<Scene>> open;
  // Points into open, so it must change whenever its scene leaves that list.
  Scene* active = nullptr;
  Scene* building = nullptr;  // the one whose objects are being made
  std::deque<Request> requests;
  std::map<std::string, std::function<void()>> defined;
};

SceneList& Get() {
  static auto* state = new SceneList;
  return *state;
}

void Build(const std::string& name) {
  // A scene made by code hides a file of the same name.
  auto defined = Get().defined.find(name);
  defined == Get().defined.end() ? Scenes::buildFromFile(name) : defined->second();
}

}  // namespace

Scene& world::SceneForNewObjects() {
  SceneList& state = Get();
  // While an additive scene is built, its objects belong to it and not to the active one.
  if (state.building) return *state.building;
  if (!state.active) {
    // Objects made before the first load get a scene without a name; CloseAll raises no unloaded
    // for it.
    state.open.push_back(std::make_unique<Scene>(""));
    state.active = state.open.back().get();
  }
  return *state.active;
}

void Scenes::CloseAll() {
  // The list is emptied before callbacks run, so they find none of these scenes open. The local
  // list keeps the scenes alive until their names have been raised.
  auto closing = std::exchange(Get().open, {});
  Get().active = nullptr;
  // Every scene is disabled before the first one is destroyed. The index and the size are read
  // anew because a callback may change the roots.
  for (auto& scene : closing)
    for (std::size_t i = 0; i < scene->Roots().size(); ++i) scene->Roots()[i]->SetActive(false);
  for (auto& scene : closing) World::Close(*scene);
  for (auto& scene : closing)
    if (!scene->name.empty()) unloaded.Raise(scene->name);
}

// The newest request for a scene that is not taken back by a later one.
static Request* Coming(const std::string& name) {
  // Searched from the newest back. With "load A, load B as Single" queued, the search for A meets
  // B first and ends with null, since B will close A.
  for (Request& request : Get().requests | std::views::reverse) {
    if (request.scene == name) return request.load ? &request : nullptr;
    if (request.load && request.mode == LoadMode::Single) break;
  }
  return nullptr;
}

std::shared_ptr<Completion> Scenes::Load(const std::string& name, LoadMode mode,
                                         const std::string& argument) {
  return Get()
      .requests.emplace_back(Request{name, true, mode, argument, std::make_shared<Completion>()})
      .completion;
}

bool Scenes::Redirect(const std::string& name, const std::string& argument) {
  Request* coming = Coming(name);
  if (coming) coming->argument = argument;
  return coming != nullptr;
}

std::shared_ptr<Completion> Scenes::Unload(const std::string& name) {
  return Get()
      .requests.emplace_back(Request{name, false, LoadMode::Single, {}, std::make_shared<Completion>()})
      .completion;
}

void Scenes::Define(const std::string& name, std::function<void()> build) {
  Get().defined[name] = std::move(build);
}

void Scenes::CarryOut() {
  SceneList& state = Get();
  // What a new scene asks for while it is made waits for the next gap between frames.
  for (std::size_t due = state.requests.size(); due > 0; --due) {
    const Request request = std::move(state.requests.front());
    state.requests.pop_front();
    if (!request.load) {
      auto found =
          std::ranges::find(state.open, request.scene, [](const auto& scene) { return scene->name; });
      if (found != state.open.end()) {
        // Taken out of the list before its objects go, so callbacks no longer find it open; the
        // local pointer keeps the name valid for unloaded.
        auto closing = std::move(*found);
        state.open.erase(found);
        if (state.active == closing.get())
          state.active = state.open.empty() ? nullptr : state.open.front().get();
        World::Close(*closing);
        unloaded.Raise(closing->name);
      }
      request.completion->Finish();
      continue;
    }
    // Checked before CloseAll, so that an unknown name leaves the open scenes as they are.
    if (!state.defined.contains(request.scene) && !(exists && exists(request.scene))) {
      LogError("There is no scene {}", request.scene);
      request.completion->Finish(false);
      continue;
    }
    if (request.mode == LoadMode::Single) CloseAll();
    Messages::DropTemporary();
    Scene* opened = state.open.emplace_back(std::make_unique<Scene>(request.scene, request.argument)).get();
    if (request.mode == LoadMode::Single || !state.active) state.active = opened;
    state.building = opened;
    Guard(request.scene, [&] { Build(request.scene); });
    state.building = nullptr;
    loaded.Raise(request.scene, request.mode);
    request.completion->Finish();
  }
}

Scene* Scenes::Active() { return Get().active; }

std::vector<Scene*> Scenes::Open() {
  std::vector<Scene*> open;
  for (const auto& scene : Get().open) open.push_back(scene.get());
  return open;
}

bool Scenes::IsOpen(const std::string& name) {
  return std::ranges::any_of(Get().open, [&](const auto& scene) { return scene->name == name; });
}

bool Scenes::WillBeOpen(const std::string& name) {
  auto copies = std::ranges::count(Get().open, name, [](const auto& scene) { return scene->name; });
  for (const Request& request : Get().requests) {
    if (request.load && request.mode == LoadMode::Single) copies = 0;
    // Unloading what is not open changes nothing, hence the floor at 0: with no copy open, "unload
    // A, load A" counts 0, then 1. Without it the count would end at 0 and the answer would be
    // wrong.
    if (request.scene == name) copies = request.load ? copies + 1 : std::max(copies - 1, 0L);
  }
  return copies > 0;
}

std::string Scenes::ArgumentOf(const std::string& name) {
  if (const Request* coming = Coming(name)) return coming->argument;
  if (!WillBeOpen(name)) return {};
  // The newest copy answers, as several scenes of one name can be open.
  for (const auto& scene : Get().open | std::views::reverse)
    if (scene->name == name) return scene->argument;
  return {};
}

// Clean runs twice: first for what the frame destroyed, then for what carrying out the scene
// requests added.
void World::EndFrame() {
  Routines::StepEndOfFrame();
  Clean();
  FreeMemory();
  Scenes::CarryOut();
  // A scene that closed gives back its memory a frame later: the new one is to be seen first. Destructors run then too,
  // so what must not wait belongs into OnDestroy.
  Clean();
}

}  // namespace engine
