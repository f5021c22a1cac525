#pragma once
// Scenes: loaded by name from assets/scenes/<name>.xml, one or several at a time.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/object.h"

namespace engine {

enum class LoadMode { Single, Additive };

// An open scene: its name and its top objects.
class Scene {
 public:
  explicit Scene(std::string name, std::string argument = {})
      : name(std::move(name)), argument(std::move(argument)) {}
  const std::string name;
  const std::string argument;  // what it was asked to show, where a scene can show several things
  const std::vector<Object*>& Roots() const { return roots_; }

 private:
  friend class Object;
  friend struct World;
  std::vector<Object*> roots_;
};

// Every request is queued and carried out in order between two frames, after the current one has been drawn:
// the caller's remaining lines still run in the old scene.
struct Scenes {
  // Single: all objects of the open scenes are destroyed first, but those that survive loads. An unknown name
  // is an error in the log. The completion ends after the scene's objects were created and enabled.
  static std::shared_ptr<Completion> Load(const std::string& name, LoadMode mode = LoadMode::Single,
                                          const std::string& argument = {});
  // Asks a scene that is still on its way to show something else; false when none is.
  static bool Redirect(const std::string& name, const std::string& argument);
  // The first open scene of this name; silent when none is open.
  static std::shared_ptr<Completion> Unload(const std::string& name);

  // Name and mode, after creation and enabling, before the starts.
  static inline Event<const std::string&, LoadMode> loaded;
  static inline Event<const std::string&> unloaded;

  // The last single one; when it goes, another open one. Null before the first load.
  static Scene* Active();
  static std::vector<Scene*> Open();
  static bool IsOpen(const std::string& name);
  // When all that was asked for has been carried out.
  static bool WillBeOpen(const std::string& name);
  // What the newest scene of this name shows, or will show; empty when there will be none.
  static std::string ArgumentOf(const std::string& name);

  // A scene that is made by code instead of a file: tests use it.
  static void Define(const std::string& name, std::function<void()> build);

  // Carries out what was asked for, in order. The main loop calls it between two frames.
  static void CarryOut();
  // Disables and destroys the objects of all open scenes.
  static void CloseAll();

  // How scene files become objects; the layout loader sets both.
  static inline std::function<bool(const std::string& name)> exists;
  static inline std::function<void(const std::string& name)> buildFromFile;
};

// The main loop's view of all objects. The application and the test harness drive it.
struct World {
  // One frame of so many real seconds, without drawing:
  // starts, delayed calls, updates, routines, late updates.
  static void Step(double seconds);
  // What happens after drawing: end-of-frame routines, destruction, scene requests.
  static void EndFrame();
  // Called in each frame after the updates and routines, before the late updates: tweens run here.
  static inline Event<> afterUpdate;
  // Called at the start of each frame, before any component: input and outside answers arrive here.
  static inline Event<> beforeUpdate;
  static void SetFocus(bool focused);
  static void SetPaused(bool paused);
  // The application goes to the background or ends: stores write what they hold.
  static inline Event<> resting;
  // Tells all components, then destroys everything.
  static void Quit();
  // The top objects that survive scene loads.
  static Scene& Persistent();
  // Objects that are only copied: no look-up finds them.
  static Scene& Templates();

 private:
  friend struct Scenes;
  static void RunStarts();
  // Takes out what was destroyed in this frame.
  static void Clean();
  // Gives back the memory of what was taken out.
  static void FreeMemory();
  static void Close(Scene& scene);
};

}  // namespace engine
