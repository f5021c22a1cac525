// The whole styling screen: a dressed figure of 60 layers, 400 pictures and 120 labels of the interface,
// 30 tweens.
#include <memory>
#include <string>
#include <vector>

#include "bench/support.h"
#include "engine/object/object.h"
#include "engine/render/atlas.h"
#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"
#include "engine/tween/tween.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"

namespace {

using namespace engine;

// Builds the screen once and lets it settle, so that the benchmarks measure only frames. The parts
// and labels are kept as bare pointers for the moving one, and are valid until the destructor.
struct StylingScreen {
  StylingScreen() {
    camera->Add<Camera>();
    camera->SetLocalPosition({0, 0, -10});
    canvas->Add<Canvas>();
    for (int i = 0; i < 60; ++i) {
      sprites.push_back(Atlas::Add(Pixels::Blank(400, 400), "layer"));
      auto* layer = Object::Make("Layer", model)->Add<SpriteRenderer>();
      layer->sprite = sprites.back().get();
      layer->sortingOrder = i;
      parts.push_back(layer->GetObject());
    }
    // These follow the 60 layers in the list, at 60 to 79. Their widths run from 40 to 59, so no
    // two are alike.
    for (int i = 0; i < 20; ++i) sprites.push_back(Atlas::Add(Pixels::Blank(40 + i, 40), "picture"));
    for (int i = 0; i < 400; ++i) {
      Image* image = Object::Make("Image", canvas)->Add<Image>();
      // Passes over the sprites of the layers: image 25 takes sprite 60 + 5.
      image->SetSprite(sprites[60 + i % 20].get());
      image->GetRect().SetAnchoredPosition(PlaceOf(i));
      parts.push_back(image->GetObject());
      // Three images in ten get a label, which makes 120 for 400.
      if (i % 10 >= 3) continue;
      Label* label = Object::Make("Label", canvas)->Add<Label>();
      label->SetText("Item " + std::to_string(i));
      label->GetRect().SetAnchoredPosition(PlaceOf(i));
      labels.push_back(label);
      parts.push_back(label->GetObject());
    }
    // Each tween writes through "this", so the screen must stay where it is while they run.
    for (int i = 0; i < 30; ++i)
      Tween::To(canvas, 0.0f, 1.0f, 1, [this](float value) { shown = value; }).Endless(Loop::BackAndForth);
    for (int i = 0; i < 3; ++i) bench::Frame();
  }
  ~StylingScreen() {
    for (Object* object : {camera, model, canvas}) object->DestroyNow();
  }
  // Rows of 20, by whole-number division: 45 is column 5 of row 2, at 5 * 35 - 340 = -165 and 2 *
  // 60 - 600 = -480.
  static glm::vec2 PlaceOf(int i) { return {i % 20 * 35 - 340, i / 20 * 60 - 600}; }

  // Made before the body of the constructor, which adds components to them at once.
  Object *camera = Object::Make("Camera"), *model = Object::Make("Model"), *canvas = Object::Make("Canvas");
  std::vector<std::unique_ptr<Sprite>> sprites;
  std::vector<Object*> parts;
  std::vector<Label*> labels;
  float shown = 0;
};

void StylingScreenStill(benchmark::State& state) {
  StylingScreen screen;
  bench::Counters counters(state);
  for (auto _ : state) bench::Frame();
}
BENCHMARK(StylingScreenStill)->Unit(benchmark::kMicrosecond);

// Everything moves, and five labels show another text.
void StylingScreenMoving(benchmark::State& state) {
  StylingScreen screen;
  bench::Counters counters(state);
  int round = 0;
  for (auto _ : state) {
    ++round;
    // All 580 parts step right in odd rounds and back in even ones, so they move each time without
    // drifting away.
    for (Object* part : screen.parts)
      part->SetLocalPosition(part->LocalPosition() + glm::vec3(round % 2 ? 0.01f : -0.01f, 0, 0));
    // Every round gives each of the five a text it did not have: round 7 shows 7 to 11. The
    // remainder keeps the numbers short in a long run.
    for (int i = 0; i < 5; ++i) screen.labels[i]->SetText(std::to_string(round % 100000 + i));
    bench::Frame();
  }
}
BENCHMARK(StylingScreenMoving)->Unit(benchmark::kMicrosecond);

}  // namespace
