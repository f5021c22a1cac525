/*
 * Rearranges what the player's figure carries, by moving sprites and changing their drawing order
 * in place. Each call mirrors and shifts anew from the present positions, so it belongs once to
 * each finale.
 */
#include "game/styling/finale/belongings.h"

#include "game/character/character_model.h"
#include "game/character/rules/categories.h"
#include "game/character/sprites.h"

using namespace engine;

namespace {

constexpr float kShoulder = 3.5f;  // above the middle of the figure
constexpr float kStep = 0.55f;
// A pet sits on the side to which her things move. So they part, and neither hides the other.
constexpr float kPetCloser = 1.1f, kThingFurther = 0.25f;

// Takes the position as the middle of the picture: at y = 2 with a height of 4 the top is at 4,
// which is above 3.5. The thing must have a sprite.
bool ReachesFaces(const SpriteRenderer& thing) {
  const Object& object = *thing.GetObject();
  const float height = thing.sprite->FullSize().y / thing.sprite->pixelsPerUnit * object.LocalScale().y;
  return object.LocalPosition().y + height / 2 > kShoulder;
}

void PutBehind(int order, SpriteRenderer& thing) {
  // With an order of 10 the thing itself gets 9 and its parts 8.
  for (SpriteRenderer* part : thing.GetObject()->GetAllInChildren<SpriteRenderer>())
    part->sortingOrder = order - (part == &thing ? 1 : 2);
}

void MoveToTheOtherSide(const SpriteRenderer& thing) {
  Object* object = thing.GetObject();
  object->SetLocalPosition(object->LocalPosition() * glm::vec3(-1, 1, 1));
}

void Shift(const SpriteRenderer& thing, float by) {
  Object* object = thing.GetObject();
  object->SetLocalPosition(object->LocalPosition() + glm::vec3(by, 0, 0));
}

}  // namespace

float MakeRoom(CharacterModel& model, bool isPair) {
  if (HasSprite(model.acc_lefthand) && ReachesFaces(*model.acc_lefthand))
    PutBehind(kWingsOrder, *model.acc_lefthand);
  if (!isPair) return 0;
  const bool hasPet = HasSprite(model.pet);
  bool hasMoved = false;
  for (const auto& thing : {model.prop, model.food})
    if (HasSprite(thing)) {
      MoveToTheOtherSide(*thing);
      if (HasSprite(model.wheelchair)) PutBehind(model.wheelchair->sortingOrder, *thing);
      // Follows the mirroring; done before it, the shift would be turned to the other side.
      if (hasPet) Shift(*thing, kThingFurther);
      hasMoved = true;
    }
  // Stands after the loop, so the pet moves once even if both prop and food have moved.
  if (hasMoved && hasPet) Shift(*model.pet, -kPetCloser);
  return hasMoved || hasPet || HasSprite(model.wheelchair) || HasSprite(model.groom) ? kStep : 0;
}
