#pragma once
// The layers of a figure, as the template "character/figure" has them. Any of them may be absent.
#include <map>
#include <vector>

#include "engine/render/sprite_renderer.h"
#include "game/foundation/vocabulary.h"

class ModelLayers : public engine::Component {
 public:
  COMPONENT_TYPE(ModelLayers)
  using Layer = engine::Ref<engine::SpriteRenderer>;

  // The model's own parts, shown while no item covers them.
  Layer defaultHair, defaultHairMakeup, defaultShoe, defaultEyes, defaultLips, defaultCrown,
      defaultWheelchair;
  Layer undergarmentTop, undergarmentBottom;

  // One item each.
  Layer body, eyes, lips, hair, face, wheelchair, crown;
  Layer dress, top, bottom, swimSuit, jumpsuit, undergarment, outerwear, trail, shoes, mydDress;
  Layer prop, bag, handbag, furniture, pet, bodyart, effects, music, groom, vehicle, food;
  Layer eyeliner, eyelashes, eyecolor, contour, blush, highlighter, freckles, filters;
  // These get no item, but fade and are cleared with their neighbours.
  Layer dressHijab, bottomSkirt, longShoes, jewellery, jewelleryBack;

  // Slots of the categories that are worn several at a time: see rules/placements.h.
  Layer acc_body, acc_head, acc_wings, acc_headwings, acc_headneck, acc_face, acc_eyes, acc_neck, acc_hand,
      acc_waist, acc_legs, acc_righthand, acc_lefthand, acc_brooch, acc_tattoos, acc_headhand, acc_handleg;
  Layer jewl_neck, jewl_ears, jewl_lefthand, jewl_righthand, jewl_rightfinger, jewl_lefttfinger, jewl_finger,
      jewl_neckear, jewl_piercing, jewl_neckearhead, jewl_hand;
  Layer rudedizaface_hair, rudedizaface_eyes, rudedizaface_lips;

  // The whole figure, and the hand that takes its place while a ring is chosen.
  engine::Ref<engine::Object> modelFullBodyRoot, modelRingRoot;
  Layer ringHandSprite, ringHandRing, fullBodyRing;

  engine::Ref<engine::SpriteMask> beltMask, coverUpMask, hairMask, jacketMask, sashMask;

  // The pieces of a design by category, in the order in which they were added.
  std::map<MyGame::Category, std::vector<Layer>> mydRenderers;
};

// A layer of whichever model: the rules speak of these. Null stands for none.
using LayerName = ModelLayers::Layer ModelLayers::*;
