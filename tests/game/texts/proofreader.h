#pragma once
// Reads every label that comes to rest while it exists, also those of panels that are still hidden.
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/core/ref.h"

namespace engine {
class Object;
}

class Proofreader {
 public:
  Proofreader();
  ~Proofreader();

  // Reads a layout without letting its screen's code run: in a copy of its bare elements, each label is shown in
  // turn. Scenes are read so by themselves when they open.
  void ReadLayout(const engine::Object& original, const std::string& name);

  // A line for each label that shows a key, has a place that nobody filled, or does not fit.
  std::string Faults() const;
  bool HasRead(const std::string& scene) const { return scenes_.contains(scene); }

 private:
  void Read();
  void ReadCopies();

  int listener_;
  std::set<std::string> scenes_;
  std::vector<engine::Ref<engine::Object>> copies_;  // until the next frame, when they are bare
  // A label counts only when two readings in a row find the same: layouts take a frame or two.
  std::set<std::string> suspected_;
  std::map<std::string, std::string> faults_;  // by text
};
