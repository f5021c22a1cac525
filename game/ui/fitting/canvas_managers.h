#pragma once
// Fit canvases to the screen. One manager serves all canvases of the game; a canvas that needs another rule
// carries a component of its own, and the manager leaves it alone.
#include <vector>

#include "engine/core/values.h"
#include "engine/object/component.h"

namespace engine {
class Canvas;
}

// Lives for the whole run and fits the canvases of every scene that is loaded. One that is matched to the
// screen's height already is left as it is.
class QorvCanvasManager : public engine::Component {
 public:
  COMPONENT_TYPE(QorvCanvasManager)
  static inline engine::Ref<QorvCanvasManager> instance;

  static bool IsTablet();
  // Nobody plays on one: tablets are told by their size alone.
  static bool IsIPad() { return false; }

  void OnCreate() override;
  // Fits again what it has fitted when the window or the device is turned.
  void OnUpdate() override;

 private:
  void ApplyToAll();
  void ApplyBelow(const engine::Object& object);
  std::vector<engine::Ref<engine::Canvas>> fitted_;
  glm::vec2 screen_{0};
};

// Sizes of its own for tall and for all other screens.
class QorvCanvasManager2 : public engine::Component {
 public:
  COMPONENT_TYPE(QorvCanvasManager2)
  glm::vec2 referenceResolution1{473, 1024}, referenceResolution2{768, 1024};
  // What is matched to the screen: 0 the width, 1 the height.
  float matchValue1 = 0, matchValue2 = 1;

  void OnStart() override { EditorResize(); }
  void EditorResize();
};

// The width of the canvas, but never less than 1665 units of height.
class QorvCanvasManager3 : public engine::Component {
 public:
  COMPONENT_TYPE(QorvCanvasManager3)
  void OnStart() override;
};

// The manager's rule for a canvas that is made while the game runs.
class QorvCanvasManager4 : public engine::Component {
 public:
  COMPONENT_TYPE(QorvCanvasManager4)
  void OnCreate() override;
};
