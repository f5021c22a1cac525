#pragma once

namespace engine {

// From here on an error that an X server reports becomes a line in the log. Unless told otherwise its library ends the
// program there and then, also for a driver that only the first attempt to draw would need.
void SurviveDisplayErrors();

}  // namespace engine
