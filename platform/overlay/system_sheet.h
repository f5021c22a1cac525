#pragma once
// What a phone's system lays over the game, drawn here from the templates in "platform/".
#include <functional>
#include <optional>
#include <string>

#include "engine/core/values.h"
#include "engine/object/component.h"

namespace platform {

// A dialog. There is one at a time.
class SystemSheet : public engine::Component {
 public:
  COMPONENT_TYPE(SystemSheet)
  using Answer = std::function<void(const std::string& choice)>;

  // Answers the dialog's object, to be filled. The choice is empty when the player only closes it.
  static engine::Object& Open(const std::string& layout, Answer answer = {});
  // For the back key. False when none is open.
  static bool Dismiss();

  void Choose(std::string choice);
  void Close() { Choose({}); }

 private:
  Answer answer_;
};

// A message at the upper edge that takes no touch and goes by itself. Several come one after another.
class SystemBanner : public engine::Component {
 public:
  COMPONENT_TYPE(SystemBanner)
  // The icon is one of the kit's, on a ground of the game's colour or of this one.
  static void Show(const std::string& icon, const std::string& title, const std::string& text,
                   std::optional<engine::Color> ground = {});
  static void RemoveAll();

 private:
  engine::Routine Pass(engine::Ref<SystemBanner> before);
};

}  // namespace platform
