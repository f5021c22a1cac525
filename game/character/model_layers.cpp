/*
 * Lists the fields of a figure's layer component for the engine's component macro, with
 * engine::Component as the base. It names the single references to renderers, objects and masks;
 * mydRenderers is left out, as it holds growing lists by category instead.
 */
#include "game/character/model_layers.h"

// A field that the macro is to know has to stand here as well as in the class, spelled alike:
// jewl_lefttfinger has its double t in both.
COMPONENT_BASE(ModelLayers, engine::Component,
               (defaultHair, defaultHairMakeup, defaultShoe, defaultEyes, defaultLips, defaultCrown,
                defaultWheelchair, undergarmentTop, undergarmentBottom, body, eyes, lips, hair, face,
                wheelchair, crown, dress, top, bottom, swimSuit, jumpsuit, undergarment, outerwear, trail,
                shoes, mydDress, prop, bag, handbag, furniture, pet, bodyart, effects, music, groom, vehicle,
                food, eyeliner, eyelashes, eyecolor, contour, blush, highlighter, freckles, filters,
                dressHijab, bottomSkirt, longShoes, jewellery, jewelleryBack, acc_body, acc_head, acc_wings,
                acc_headwings, acc_headneck, acc_face, acc_eyes, acc_neck, acc_hand, acc_waist, acc_legs,
                acc_righthand, acc_lefthand, acc_brooch, acc_tattoos, acc_headhand, acc_handleg, jewl_neck,
                jewl_ears, jewl_lefthand, jewl_righthand, jewl_rightfinger, jewl_lefttfinger, jewl_finger,
                jewl_neckear, jewl_piercing, jewl_neckearhead, jewl_hand, rudedizaface_hair,
                rudedizaface_eyes, rudedizaface_lips, modelFullBodyRoot, modelRingRoot, ringHandSprite,
                ringHandRing, fullBodyRing, beltMask, coverUpMask, hairMask, jacketMask, sashMask))
