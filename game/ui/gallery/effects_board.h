/*
 * Declares the component that joins the flights, the carousel and the list of one scene. The
 * public methods without a page name are short triggers for single effects, and Fly holds what the
 * coins and the diamonds have in common.
 */
#pragma once
#include <string>

#include "engine/ui/label.h"
#include "game/ui/carousels/carousel.h"
#include "game/ui/flights/currency_transaction_anim.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"
#include "game/ui/flights/item_collector.h"
#include "game/ui/motion/appear_image_effect.h"

// The scene "Effects", which shows the effects of the interface to those who build with them.
class EffectsBoard : public engine::Component {
 public:
  COMPONENT_TYPE(EffectsBoard)
  engine::Ref<engine::Label> coins, diamonds;
  // Reports its progress to a callback, by which Fly counts up.
  engine::Ref<CurrencyTransactionAnimTqx> flights;
  engine::Ref<CurrencyTransactionAnim> stream;
  engine::Ref<ItemCollector> collector;
  engine::Ref<QorvControls::Carousel> carousel;
  engine::Ref<engine::ScrollView> list;
  // Shown or hidden in each frame by how far the list is scrolled.
  engine::Ref<AppearImageEffect> listUp;

  void Show(std::string page);
  void FlyCoins() { Fly(MyGame::CurrencyType::Coin, coins, 500); }
  void FlyDiamonds() { Fly(MyGame::CurrencyType::Diamond, diamonds, 10); }
  void FlyStars();
  void CollectHearts();
  void ScrollUp();

  void OnStart() override;
  void OnUpdate() override;

 private:
  // An amount below 10 changes the counter only at the end, since a step is a tenth in whole
  // numbers.
  void Fly(MyGame::CurrencyType currency, engine::Ref<engine::Label> counter, int amount);
  void FillList();
};
