#pragma once
// The memory that the game asks for and gives back all the time.

namespace engine {

struct Heap {
  // Sets how it is kept. From then on the system gets back what a scene has left behind, while the player rests.
  static void Begin();

  // The system hands out each page of fresh memory when it is first written, and on some machines that takes longer
  // than what is written. So another thread writes to as much as the first scene needs, while the graphics driver
  // loads, and keeps it free for large pictures.
  static void WarmUp();
  // Once the scene is shown.
  static void EndWarmUp();
};

}  // namespace engine
