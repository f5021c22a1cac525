#pragma once
// Some people hold an arm in another way than the rest. Whatever that changes is drawn for their pose as well, and
// has the pose in its name: "dress_1@open".
#include <string>
#include <vector>

#include "engine/core/values.h"

struct OutfitInfo;

struct Pose {
  std::string name;
  std::vector<std::string> people;
  std::vector<std::string> items;  // those that were drawn for it, in the order of their ids
};
DESCRIBE(Pose, name, people, items)

// The resource "Poses".
struct Poses {
  std::vector<Pose> poses;

  // What somebody wears of an item: its picture, and what hangs behind the figure. The second is empty for none.
  static std::vector<std::string> PicturesOf(const OutfitInfo& layout, const std::string& person);
};
DESCRIBE(Poses, poses)
