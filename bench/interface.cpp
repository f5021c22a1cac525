// A full styling screen's interface: 400 elements, of which 120 are texts, and 30 running tweens.
#include <string>

#include "bench/support.h"
#include "engine/object/object.h"
#include "engine/render/atlas.h"
#include "engine/render/screen.h"
#include "engine/tween/tween.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/label.h"

namespace {

using namespace engine;

struct StylingScreen {
  StylingScreen() {
    Screen::SetSize(1080, 1920);
    card = Atlas::Add(Pixels::Blank(72, 80), "card");
    card->border = {34, 34, 34, 40};
    canvas = Object::Make("Canvas");
    canvas->Add<Canvas>();
    tray = Object::Make("Tray", canvas);
    tray->Add<Rect>();
    // 120 cards with a picture, a text and, on some, a mark.
    for (int i = 0; i < 120; ++i) {
      Object* item = Add(tray, i % 12 * 64.0f, i / 12 * 80.0f);
      item->Add<Image>()->SetSprite(card.get());
      item->Add<Button>();
      Add(item, 0, 0)->Add<Image>();
      Label* label = Add(item, 0, 0)->Add<Label>();
      label->SetStyle("small");
      label->SetText(std::to_string(1000 + i));
      labels.push_back(label);
      if (i < 38) Add(item, 20, 30)->Add<Image>();
    }
    for (int i = 0; i < 30; ++i) {
      Object* target = tray->Children()[i];
      Tween::To(target, 0.0f, 1.0f, 1e6f, [](float) {});
    }
    bench::Frame();
  }
  ~StylingScreen() { canvas->DestroyNow(); }

  static Object* Add(Object* parent, float x, float y) {
    Object* object = Object::Make("Element", parent);
    object->Add<Rect>()->SetSizeDelta({60, 70});
    object->GetRect()->SetAnchoredPosition({x, y});
    return object;
  }

  Object *canvas, *tray;
  std::unique_ptr<Sprite> card;
  std::vector<Label*> labels;
};

void StillInterface(benchmark::State& state) {
  StylingScreen screen;
  bench::Counters counters(state);
  for (auto _ : state) bench::Frame();
}
BENCHMARK(StillInterface)->Unit(benchmark::kMicrosecond);

// Everything moves, and five labels change their text.
void MovingInterface(benchmark::State& state) {
  StylingScreen screen;
  bench::Counters counters(state);
  int frame = 0;
  for (auto _ : state) {
    ++frame;
    for (Object* item : screen.tray->Children())
      item->GetRect()->SetAnchoredY(item->GetRect()->AnchoredPosition().y + (frame & 1 ? 1.0f : -1.0f));
    for (int i = 0; i < 5; ++i) screen.labels[i * 20]->SetText(std::to_string(10000 + frame + i));
    bench::Frame();
  }
}
BENCHMARK(MovingInterface)->Unit(benchmark::kMicrosecond);

void LongTextLaidOut(benchmark::State& state) {
  int round = 0;
  for (auto _ : state)
    TextBlock::LayOut({"The last dance is hers, so the dress has to move. " + std::to_string(++round),
                       &TextStyle::Find("body"), 24, 200});
}
BENCHMARK(LongTextLaidOut)->Unit(benchmark::kMicrosecond);

}  // namespace
