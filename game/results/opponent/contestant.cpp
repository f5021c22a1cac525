/*
 * Supplies names and faces for the two sides of a duel and puts them into the views of a screen. A
 * face follows from the index of a name, so every way of drawing an opponent goes through Named.
 * The chosen opponent is kept in GameManager, which lets later screens show the same one.
 */
#include "game/results/opponent/contestant.h"

#include <algorithm>
#include <map>

#include "engine/core/random.h"
#include "game/foundation/library/assets_reference_holder.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/draw_bag.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(ContestantView, (face, nameText, isPlayer), ())

namespace {

constexpr int kNames = static_cast<int>(Strings::BOOT_USER_NAMES.size());

const AssetsReferenceHolder& Faces() {
  return Resources::Table<AssetsReferenceHolder>("BotAvatarPicture_Android");
}

// A face has several names, and a name one face, by which she is known again.
Contestant Named(int name) {
  // With 4 faces, name 9 has face 1. Without faces the picture is null, which Show answers by
  // hiding the image.
  const int faces = Faces().GetCount();
  return {Strings::BOOT_USER_NAMES[name], faces > 0 ? Faces().GetObject(name % faces) : nullptr};
}

}  // namespace

Contestant Contestant::Player() {
  return {TextLocalization::GetText("you_text"), GameManager::GetProfileSprite()};
}

Contestant Contestant::Opponent() {
  const Contestant anybody = Anybody();
  // Name and picture are filled in separately, so one that is already known survives beside a
  // drawn one.
  if (GameManager::opponentName.empty()) GameManager::opponentName = anybody.name;
  if (!GameManager::opponentProfile) GameManager::opponentProfile = anybody.picture;
  return {GameManager::opponentName, GameManager::opponentProfile};
}

Contestant Contestant::Anybody() { return Named(Random::Range(0, kNames)); }

Contestant Contestant::NextInTurn() {
  // Both bags are static, so the turns go on from one duel to the next while the program runs.
  static DrawBag turns;
  static std::map<int, DrawBag> names;  // by the face
  const int faces = std::max(Faces().GetCount(), 1);
  const int face = turns.Next(faces);
  // Takes every name that leads back to this face. With 10 names and 4 faces, face 1 has (10 - 1 -
  // 1) / 4 + 1 = 3 of them: 1, 5 and 9. There must be no fewer names than faces.
  return Named(face + faces * names[face].Next((kNames - 1 - face) / faces + 1));
}

void ContestantView::Show(const Contestant& contestant) {
  nameText->SetText(contestant.name);
  face->SetSprite(contestant.picture.Get());
  face->GetObject()->SetActive(static_cast<bool>(contestant.picture));
}

void ContestantView::ShowBoth(const Object& screen) {
  const Contestant player = Contestant::Player(), opponent = Contestant::Opponent();
  for (ContestantView* view : screen.GetAllInChildren<ContestantView>())
    view->Show(view->isPlayer ? player : opponent);
}
