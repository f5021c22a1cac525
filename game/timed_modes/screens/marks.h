#pragma once
// Where the milestones of a chapter stand on its tape.
#include <vector>

namespace TimedModes {

// Moves marks apart that would cover each other, and answers their places. They stay in their order, at least a gap
// from one another and from the tape's end, and half a gap from its beginning; with less room they stand closer.
std::vector<float> KeepApart(std::vector<float> places, float gap, float end);

}  // namespace TimedModes
