// A dressed figure of 60 sprite layers, each with its own texture, as the styling screen shows it.
#include <memory>
#include <vector>

#include "bench/support.h"
#include "engine/object/object.h"
#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"

namespace {

using namespace engine;

// The constructor builds everything that is measured, so the loops of the benchmarks hold nothing
// but frames and movement.
struct Figure {
  Figure() {
    camera = Object::Make("Camera");
    camera->Add<Camera>();
    camera->SetLocalPosition({0, 0, -10});
    model = Object::Make("Model");
    for (int i = 0; i < 60; ++i) {
      textures.push_back(Texture::Make(Pixels::Blank(64, 64), "layer"));
      sprites.push_back(Sprite::Whole(*textures.back(), "layer"));
      auto* layer = Object::Make("Layer", model)->Add<SpriteRenderer>();
      layer->sprite = sprites.back().get();
      layer->sortingOrder = i;
      layers.push_back(layer);
    }
    // One frame passes here, so the first picture of the new objects is not among the measured
    // ones.
    bench::Frame();
  }
  // The body runs before the members are freed: the renderers hold bare pointers to the sprites,
  // which must outlive them.
  ~Figure() {
    camera->DestroyNow();
    model->DestroyNow();
  }

  Object *camera, *model;
  std::vector<std::unique_ptr<Texture>> textures;
  std::vector<std::unique_ptr<Sprite>> sprites;
  std::vector<SpriteRenderer*> layers;
};

void StillSprites(benchmark::State& state) {
  Figure figure;
  // Made after the figure and gone before it, so neither building nor destroying the figure is
  // counted.
  bench::Counters counters(state);
  for (auto _ : state) bench::Frame();
}
BENCHMARK(StillSprites)->Unit(benchmark::kMicrosecond);

void MovingSprites(benchmark::State& state) {
  Figure figure;
  bench::Counters counters(state);
  float place = 0;
  for (auto _ : state) {
    // Grows each round, so the layers get a new place for every picture: 0.001, 0.002 and so on.
    place += 0.001f;
    for (SpriteRenderer* layer : figure.layers) layer->GetObject()->SetLocalPosition({place, 0, 0});
    bench::Frame();
  }
}
BENCHMARK(MovingSprites)->Unit(benchmark::kMicrosecond);

}  // namespace
