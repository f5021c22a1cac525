#pragma once
// What the program and the tests share: the start of the engine and its frame.

namespace engine {

struct Engine {
  // Layouts, colours and the log are ready from here on.
  static void Start();
  // Everything between two pictures but the drawing: time, input, components, tweens, layout.
  static void Step(double seconds);
  // Draws cameras and interface into the screen's picture.
  static void Draw();
  // After the drawing: what waited for the end of the frame, destruction, scene requests.
  static void EndFrame();
};

}  // namespace engine
