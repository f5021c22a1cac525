#include "game/results/opponent/contestant.h"

#include "engine/core/random.h"
#include "game/foundation/library/assets_reference_holder.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(ContestantView, (face, nameText, isPlayer), ())

static const AssetsReferenceHolder* Faces() {
  return Resources::Get<AssetsReferenceHolder>("BotAvatarPicture_Android");
}

Contestant Contestant::Player() {
  return {TextLocalization::GetText("you_text"), GameManager::GetProfileSprite()};
}

Contestant Contestant::Opponent() {
  const Contestant anybody = Anybody();
  if (GameManager::opponentName.empty()) GameManager::opponentName = anybody.name;
  if (!GameManager::opponentProfile) GameManager::opponentProfile = anybody.picture;
  return {GameManager::opponentName, GameManager::opponentProfile};
}

Contestant Contestant::Anybody() {
  const auto& names = Strings::BOOT_USER_NAMES;
  Contestant drawn{names[Random::Range(0, static_cast<int>(names.size()))], {}};
  const auto* faces = Faces();
  if (faces && faces->GetCount() > 0) drawn.picture = faces->GetObject(Random::Range(0, faces->GetCount()));
  return drawn;
}

Contestant Contestant::NextInTurn() {
  const auto& names = Strings::BOOT_USER_NAMES;
  const std::vector<Sprite*> faces = Faces() ? Faces()->GetObject() : std::vector<Sprite*>();
  return {GameManager::GenerateRandomBotName({names.begin(), names.end()}),
          GameManager::GenerateRandomBotImage({faces.begin(), faces.end()})};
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
