/*
 * Splits a frame into steps that the caller runs in order, and hands each on to the world, the
 * cameras or the interface.
 */
#include "engine/app/engine.h"

#include "engine/app/heap.h"
#include "engine/layout/layouts.h"
#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"

namespace engine {

void Engine::Start() {
  Heap::Begin();
  Layouts::Install();
}

void Engine::Step(double seconds) {
  World::Step(seconds);
  // After the world, so that the layout takes in what this step changed.
  Interface::Prepare();
}

void Engine::Draw() {
  Screen::Begin();
  Camera::DrawAll();
  Interface::DrawOverlays();
}

void Engine::EndFrame() { World::EndFrame(); }

}  // namespace engine
