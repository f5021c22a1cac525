#pragma once

namespace engine {

// A few large pictures that nobody shows stay in memory, for the way back to the last screen. Whoever needs the
// room gives them up; they are loaded again when they are wanted.
void GiveUpUnusedPictures();

}  // namespace engine
