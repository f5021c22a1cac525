#include "engine/object/object.h"
#include "engine/ui/image.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;
using Qorv::GameManager;

// The face on the home screen's profile button: the game's own, also for a player who has signed in.
class ProfileImageHandler : public Component {
 public:
  COMPONENT_TYPE(ProfileImageHandler)
  Ref<Image> profileImage;

 private:
  void OnCreate() override { GameManager::OnProfileImageChanged.Add(this, &ProfileImageHandler::Show); }
  void OnEnable() override { Show(); }
  void Show() {
    if (Sprite* face = GameManager::GetProfileSprite()) profileImage->SetSprite(face);
  }
};
COMPONENT(ProfileImageHandler, (profileImage), ())
