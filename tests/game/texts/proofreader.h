#pragma once
// Reads every label that comes to rest while it exists, also those of panels that are still hidden.
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/core/ref.h"

namespace engine {
class Label;
class Object;
}  // namespace engine

class Proofreader {
 public:
  Proofreader();
  ~Proofreader();

  // Reads a layout without letting its screen's code run: in a copy of its bare elements, each label is shown in
  // turn. Scenes are read so by themselves when they open.
  void ReadLayout(const engine::Object& original, const std::string& name);

  // For a label that code fills, by the end of its path: it is tried with the texts of all keys that fit a pattern.
  void TryWith(const std::string& label, const std::string& keys);

  // A line for each label that shows a key, has a place that nobody filled, or does not fit.
  std::string Faults() const;
  bool HasRead(const std::string& scene) const { return scenes_.contains(scene); }

 private:
  struct Trial {
    std::string label;
    std::vector<std::string> keys;
  };

  void Read();
  void ReadCopies();
  void ReadCopy(engine::Label& label);

  int listener_;
  std::set<std::string> scenes_;
  std::vector<engine::Ref<engine::Object>> copies_;  // until the next frame, when they are bare
  std::vector<Trial> trials_;                        // until their label has come by
  // A label counts only when two readings in a row find the same: layouts take a frame or two.
  std::set<std::string> suspected_;
  std::map<std::string, std::string> faults_;  // by text
};
