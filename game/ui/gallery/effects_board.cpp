/*
 * Runs a scene in which effects are tried out: one of five pages is shown at a time, and buttons
 * send icons to the counters. OnStart prepares the texts, the carousel and the list before it
 * shows the first page. The counters change in two ways: their text from the callback that Fly
 * passes on, their pulse from the highlight event.
 */
#include "game/ui/gallery/effects_board.h"

#include "engine/layout/layouts.h"
#include "engine/resources/resources.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/foundation/texts/text_localization.h"
#include "game/ui/helpers/move_up_scroll_helper.h"
#include "game/ui/lists/small_box_masonry.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT(EffectsBoard, (coins, diamonds, flights, stream, collector, carousel, list, listUp),
          (Show, FlyCoins, FlyDiamonds, FlyStars, CollectHearts, ScrollUp))

void EffectsBoard::OnStart() {
  TextLocalization::Init();
  Label::Retranslate();
  // The first time it lays out the pages, the second time they can be dragged.
  carousel->Refresh();
  carousel->Refresh();
  FillList();
  Show("Rewards");
  CurrencyHooks::highlight.Add(this, [this](CurrencyType currency) {
    Object* counter = (currency == CurrencyType::Coin ? coins : diamonds)->GetObject()->Parent();
    Tweens::Kill(counter);
    // A pulse that the next icon cuts short leaves a scale between 1 and 1.05. Without this reset
    // the next one would start from there and return to it.
    counter->SetLocalScale(glm::vec3(1));
    tween::Scale(counter, 1.05f, 0.05f).Loops(2, Loop::BackAndForth);
  });
}

void EffectsBoard::Show(std::string page) {
  // A name that is not among the five hides them all.
  for (const char* name : {"Rewards", "Looks", "Compare", "Bricks", "Motion"})
    GetObject()->Find(name)->SetActive(name == page);
  // The looks that are compared stand in the world behind.
  GetObject()->Find("Back")->SetActive(page != "Compare");
}

void EffectsBoard::Fly(CurrencyType currency, Ref<Label> counter, int amount) {
  // The text of the label is itself the count, so it must begin with a number, or stoi throws.
  const int before = std::stoi(counter->Text());
  // The count is shared so that it lasts from call to call and is the same in every copy of the
  // callback.
  auto shown = std::make_shared<int>(before);
  // From 100 with an amount of 500 the steps show 150, 200 and so on. The last call sets the exact
  // sum, which makes good what the whole-number division drops: 25 would go in steps of 2.
  flights->StartAnimation(currency, amount, nullptr, counter->GetObject(), {}, [=](bool finished) {
    *shown = finished ? before + amount : *shown + amount / 10;
    counter->SetText(std::to_string(*shown));
  });
}

void EffectsBoard::FlyStars() {
  // No callback is passed, so the text of the counter stays as it is.
  stream->StartAnimation(CurrencyType::Coin, 10, nullptr, coins->GetObject(), {}, {});
}

void EffectsBoard::CollectHearts() {
  collector->Collect(GetObject()->FindDeep("Gift")->WorldPosition(), diamonds->GetObject()->WorldPosition());
}

void EffectsBoard::FillList() {
  Object* parent = list->content->GetObject();
  SmallBoxMasonry::ConfigureThumbnailParent(parent);
  SmallBoxMasonry::SpawnAlternatingColumns(
      parent, 12, [](int index, SmallBoxVariant variant, Object* column) {
        // Twelve boxes share eight pictures, so boxes 8 to 11 show the first four again.
        static const char* const pictures[] = {"featured_1",        "epilogue_modern", "featured_2",
                                               "epilogue_bohemian", "featured_3",      "epilogue_vintage",
                                               "style_diary",       "welcome"};
        Object* box = Layouts::Make("effects/look-box", column);
        box->FindDeep("Picture")->Get<Image>()->SetSprite(
            Resources::Get<Sprite>(std::string("Portraits/") + pictures[index % 8]));
        SmallBoxMasonry::ApplyRootSize(box, variant);
      });
}

void EffectsBoard::OnUpdate() { MoveUpScrollHelper::UpdateVisibility(list.Get(), listUp.Get()); }

void EffectsBoard::ScrollUp() {
  // The list is stopped first, so that what is left of a swipe does not work against the tween.
  list->SetSpeed({0, 0});
  tween::Scroll(list.Get(), {0, 1}, 0.3f);
}
