#pragma once
// Canvases draw the interface.
#include <string>
#include <vector>

#include "engine/render/camera.h"
#include "engine/ui/rect.h"

namespace engine {

// How a canvas follows the size of the screen. The reference is the size for which the layout was made.
enum class ScaleMode {
  Match,   // the canvas has the reference's width (match 0), its height (match 1), or a mix
  Expand,  // the whole reference fits, and there is more room in one direction
  Fixed,   // one interface unit is one pixel
};
DESCRIBE_ENUM(ScaleMode, Match, Expand, Fixed)

// Draws the interface elements below its object, over the screen or in front of a camera, in the order of the
// tree. A canvas inside another one is drawn with it, unless it has an order of its own. One that is switched
// off hides what is below it.
//
// What it draws is kept until something below it changes.
class Canvas final : public Component {
 public:
  COMPONENT_TYPE(Canvas)
  ~Canvas() override;

  // Canvases with a higher order are drawn later. Inside another canvas it counts only with overrideOrder.
  int Order() const { return order_; }
  void SetOrder(int order);
  void SetOverrideOrder(bool overrides);

  // None: over the screen. Otherwise the canvas fills the camera's view at a distance, and is drawn among
  // what the camera sees by its sorting layer and its order.
  Camera* GetCamera() const { return camera_.Get(); }
  void SetCamera(Camera* camera, float distance = 10);
  float Distance() const { return distance_; }
  const std::string& SortingLayer() const { return sortingLayer_; }

  // Off: the pointer goes through it.
  bool TakesPointer() const { return pointer_; }
  void SetTakesPointer(bool takes) { pointer_ = takes; }

  void SetScaling(ScaleMode mode, glm::vec2 reference, float match = 0);
  glm::vec2 Reference() const { return {referenceWidth_, referenceHeight_}; }
  float Match() const { return match_; }
  // Pixels of the screen for one interface unit.
  float PixelsPerUnit() const { return pixelsPerUnit_; }

  // The point of the canvas's plane that is seen at a place of the screen, in world space.
  glm::vec3 FromScreen(glm::vec2 pixels) const;
  // Where a world point is seen on the screen.
  glm::vec2 ToScreen(glm::vec3 world) const;

  // The topmost canvas above this one, or itself.
  Canvas& Root() const;
  // Whether it draws a list of its own.
  bool IsSeparate() const;

  // Draws everything below again, for a change that the elements cannot know of.
  void Redraw() { redraw_ = true; }
  const DrawList& List() const { return list_; }

  // All canvases that draw, from back to front.
  static const std::vector<Canvas*>& InOrder();

 private:
  friend class Rect;
  friend struct Layout;
  friend struct Interface;
  friend struct CanvasWriter;
  // What an element has from those above it; the clip is in the canvas's space.
  struct Inherited {
    float alpha = 1;
    Box clip = Box::Everywhere();
    bool operator==(const Inherited&) const = default;
  };
  void OnAttach() override;
  void OnEnable() override;
  void OnDisable() override;
  // Fits it to the screen, or to the view of its camera.
  void FitScreen();
  // Renews the list when something changed.
  void Prepare();

  int order_ = 0;
  bool overrideOrder_ = false, pointer_ = true;
  Ref<Camera> camera_;
  float distance_ = 10;
  std::string sortingLayer_;
  ScaleMode scaleMode_ = ScaleMode::Expand;
  // Plain numbers: the reference is given in interface units.
  float referenceWidth_ = 768, referenceHeight_ = 1365;
  float match_ = 0;

  float pixelsPerUnit_ = 1;
  bool redraw_ = true, arrange_ = true;
  // What the list was made for.
  glm::vec2 drawnSize_{0};
  Inherited drawnWith_;
  DrawList list_;
};

// What the main loop and the tests do with all canvases.
struct Interface {
  // Places what changed: groups, fitters and canvases on a screen of another size.
  static void Arrange();
  // The same, and renews what the canvases draw. Before each drawing.
  static void Prepare();
  // Draws the canvases that lie over the screen.
  static void DrawOverlays();
  // The covered edges of the screen, in pixels.
  static const Edges& CoveredEdges();
  static void SetCoveredEdges(Edges pixels);
};

}  // namespace engine
