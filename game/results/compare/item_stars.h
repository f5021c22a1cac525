#pragma once
// Which items of a look send a star to the gauge, and on which way.
#include <glm/vec3.hpp>
#include <vector>

#include "game/foundation/vocabulary.h"

// The categories of the running level in which a look has an item that is worth something, from the face down.
std::vector<MyGame::Category> StarringCategories(bool isOpponent);

// The points that are shown for a category. An item that both wear has the same for both.
int GetScorePerItem(MyGame::Category category, bool isOpponentScore);

// Five points of a curve that falls first and swings in at its end.
std::vector<glm::vec3> GetCurve(glm::vec3 start, glm::vec3 end);

// So many stars take twice this long each, and four seconds at most together.
inline float StarPathDuration(float wanted, int stars) { return wanted * stars > 2 ? 2.f / stars : wanted; }
