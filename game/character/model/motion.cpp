// Fades, tints and bounces of what is worn.
#include "engine/tween/objects.h"
#include "engine/tween/scene.h"
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/rules/categories.h"
#include "game/character/rules/placements.h"

using namespace engine;
using enum MyGame::Category;
using L = ModelLayers;

namespace {

// What fades as "the outfit". The body, the head and what is worn in slots stay.
constexpr LayerName kOutfit[] = {
    &L::dress,     &L::dressHijab, &L::top,          &L::bottom,    &L::bottomSkirt, &L::swimSuit,
    &L::jumpsuit,  &L::outerwear,  &L::trail,        &L::mydDress,  &L::shoes,       &L::longShoes,
    &L::bag,       &L::handbag,    &L::prop,         &L::furniture, &L::pet,         &L::bodyart,
    &L::music,     &L::groom,      &L::effects,      &L::vehicle,   &L::food,        &L::eyeliner,
    &L::eyelashes, &L::eyecolor,   &L::contour,      &L::blush,     &L::highlighter, &L::freckles,
    &L::filters,   &L::jewellery,  &L::jewelleryBack};

constexpr float kBounce = 0.15f, kBounceSeconds = 0.15f;

// A layer has one such fade at a time.
TweenId FadeOf(const SpriteRenderer* layer) { return reinterpret_cast<std::intptr_t>(layer); }

}  // namespace

// A fade-in starts from alpha 0. A fade-out starts from the present alpha, or from 1 if the layer
// is already transparent, and switches the layer off at the end.
void CharacterModel::FadeSprite(SpriteRenderer* target, bool fadeIn, float duration) {
  if (!target) return;
  // An earlier fade of this layer has to go first, or two tweens would drive the same alpha.
  Tweens::KillId(FadeOf(target));
  target->SetEnabled(true);
  if (fadeIn) target->color.a = 0;
  else if (target->color.a <= 0) target->color.a = 1;
  tween::Fade(target, fadeIn ? 1 : 0, duration).Ease(Ease::Linear).Id(FadeOf(target)).OnComplete([=] {
    if (!fadeIn) target->SetEnabled(false);
  });
}

// Ends a fade at whatever point it has reached and leaves the layer enabled and opaque. Killing
// the tween comes first, so that it cannot change the alpha again.
void CharacterModel::Restore(SpriteRenderer* layer) {
  if (!layer) return;
  Tweens::KillId(FadeOf(layer));
  layer->SetEnabled(true);
  layer->color.a = 1;
}

// Without a layer the callback runs at once, without the delay, so a caller that waits for it
// still goes on.
void CharacterModel::SafeFade(SpriteRenderer* sr, float to, float duration, float delay,
                              Callback onComplete) {
  if (sr) tween::Fade(sr, to, duration).Delay(delay).OnComplete(std::move(onComplete));
  else if (onComplete) onComplete();
}

// At the end of the tint the whole object is switched on or off by canShow, not just its renderer.
// Without a layer the callback runs at once.
void CharacterModel::SafeColor(SpriteRenderer* sr, Color targetColor, float duration, bool canShow,
                               Callback onComplete) {
  if (!sr) return onComplete ? onComplete() : void();
  tween::Tint(sr, targetColor, duration).OnComplete([=] {
    sr->GetObject()->SetActive(canShow);
    if (onComplete) onComplete();
  });
}

// Layers that this figure lacks are left out, so callers can use the pointers from kOutfit
// untested.
CharacterModel::Renderers CharacterModel::Outfit() const {
  Renderers outfit;
  for (LayerName name : kOutfit)
    if (At(name)) outfit.push_back(At(name));
  for (const auto& [category, pieces] : mydRenderers)
    std::ranges::copy(PiecesOf(category), std::back_inserter(outfit));
  return outfit;
}

// The dress alone carries the callback, so it runs once and not once for each layer. It does so
// even on a figure without a dress layer, because SafeFade then calls it directly.
void CharacterModel::FadeOutfit(float to, float duration, float delay, Callback onFadeComplete) {
  for (SpriteRenderer* layer : Outfit())
    if (layer != dress.Get()) SafeFade(layer, to, duration, delay, {});
  SafeFade(dress.Get(), to, duration, delay, std::move(onFadeComplete));
}

void CharacterModel::FadeOutfit(Category outfitCategory, float to, float duration, float delay,
                                Callback onFadeComplete) {
  Renderers layers = PiecesOf(outfitCategory);
  const LayerName own = LayerOf(outfitCategory);
  // A dress covers what these layers show, so they fade together with it.
  if (outfitCategory == Dress) layers = {top.Get(), bottom.Get(), bottomSkirt.Get(), swimSuit.Get()};
  // The back part gets no callback, as the list below already carries it.
  if (outfitCategory == Jewellery) SafeFade(jewelleryBack.Get(), to, duration, 0, {});
  // The category's own layer joins only if it belongs to the outfit or is the undergarment. Top,
  // Bottom, Beach and Shoes rely on what PiecesOf gives.
  const bool fadesAlone = outfitCategory == Undergarment || std::ranges::count(kOutfit, own) > 0;
  if (fadesAlone && !IsAmong(outfitCategory, {Top, Bottom, Beach, Shoes})) layers.push_back(At(own));
  // Only the last layer gets the callback: of three, the one at index 2.
  for (std::size_t i = 0; i < layers.size(); ++i)
    SafeFade(layers[i], to, duration, delay, i + 1 == layers.size() ? onFadeComplete : Callback());
}

// The prop is tinted apart from the rest so that the buttons are handled once, after its tint, or
// at once if there is no prop layer.
void CharacterModel::TweenOutfit(Color targetColor, float duration, bool canShow) {
  for (SpriteRenderer* layer : Outfit())
    if (layer != prop.Get()) SafeColor(layer, targetColor, duration, canShow, {});
  SafeColor(undergarment.Get(), targetColor, duration, canShow, {});
  SafeColor(prop.Get(), targetColor, duration, canShow, [this] { ManageButtons(); });
}

void CharacterModel::ManageButtons() {
  if (StylingStage* styling = Styling()) styling->OnOutfitTinted();
}

// The whole colour is replaced at once, alpha included, so an overlay with alpha 0 makes the
// layers invisible.
void CharacterModel::ChangeColor(Category category, Color overlay) {
  Renderers layers = PiecesOf(category);
  if (category == Category::Companion) layers.push_back(Companion());
  else if (category == Rudedizaface)
    for (LayerName slot : SlotsOf(category)) layers.push_back(At(slot));
  else if (!IsAmong(category, {InnerwearTop, InnerwearBottom, MYDDress}))
    layers.push_back(At(LayerOf(category)));
  for (SpriteRenderer* layer : layers)
    if (layer) layer->color = overlay;
}

// Grows the object and then brings it back to the scale it had at the call. At scale 1 with a
// value of 0.15, x and y go to 1.15, hold for 0.3 seconds and return within 0.25, while z stays as
// it is.
void CharacterModel::AnimateItem(Object* obj, float scaleValueBasedOnCat, float scaleDuration) {
  if (!obj) return;
  const glm::vec3 rest = obj->LocalScale();
  tween::Scale(obj, rest + glm::vec3(scaleValueBasedOnCat, scaleValueBasedOnCat, 0), scaleDuration)
      .OnComplete([=] { tween::Scale(obj, rest, 0.25f).Delay(0.3f); });
}

void CharacterModel::AnimateMultipleObjects(std::span<const Ref<Object>> gameObjects,
                                            float scaleValueBasedOnCat, float scaleDuration) {
  for (const Ref<Object>& object : gameObjects)
    AnimateItem(object.Get(), scaleValueBasedOnCat, scaleDuration);
}

void CharacterModel::AnimateCategoryItem(Category category) {
  // The lists for the slot categories are those that UpdateList gathered, so it must have run
  // since the slots last changed.
  if (category == Accessory) return AnimateMultipleObjects(AllAcc, kBounce, kBounceSeconds);
  if (category == Jewellery) return AnimateMultipleObjects(AllJwl, 0.35f, 0.5f);
  if (category == Rudedizaface) return AnimateMultipleObjects(AllRudedizaface, kBounce, kBounceSeconds);
  if (IsAmong(category, {Hair, Eyes, Lips, Face})) return;
  Renderers layers = PiecesOf(category);
  // A ring needs its layer named here, because GetRendererForCategory returns null for it.
  layers.push_back(category == Ring ? fullBodyRing.Get() : GetRendererForCategory(category));
  for (SpriteRenderer* layer : layers)
    if (layer) AnimateItem(layer->GetObject(), category == BG ? 2 : kBounce, kBounceSeconds);
}
