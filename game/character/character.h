#pragma once
#include <string>

// Somebody who is shown: the model that the player dresses, or a companion.
struct ICharacter {
  std::string DisplayName;
};
