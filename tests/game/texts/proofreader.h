#pragma once
// Reads every label that comes to rest while it exists, also those of panels that are still hidden.
#include <map>
#include <set>
#include <string>

namespace engine {
class Label;
}

class Proofreader {
 public:
  Proofreader();
  ~Proofreader();

  // A line for each label that shows a key, has a place that nobody filled, or does not fit.
  std::string Faults() const;
  bool HasRead(const std::string& scene) const { return scenes_.contains(scene); }

 private:
  void Read();

  int listener_;
  std::set<std::string> scenes_;
  // A label counts only when two readings in a row find the same: layouts take a frame or two.
  std::set<std::string> suspected_;
  std::map<std::string, std::string> faults_;  // by text
};
