// What the home screen opens by itself comes one after another.
#include "engine/scene/scenes.h"
#include "game/boutique_gameplay/level/first_use.h"
#include "game/catalog_system/store/downloading_popup.h"
#include "game/catalog_system/store/first_use_popup.h"
#include "game/catalog_system/store/store_list.h"
#include "game/foundation/strings.h"
#include "game/fresh_arrival_system/fresh_arrival_popup.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/home_screen_manager.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/start/pre_game.h"
#include "game/mini_games/promotions/whats_new_popup.h"
#include "game/services/consent/tracking_primer.h"
#include "game/services/sign_in/cloud_restored_popup.h"
#include "game/services/sign_in/data_conflict_popup.h"
#include "game/services/sign_in/sign_in_popup.h"
#include "game/ui/popups/info_popup.h"
#include "platform/consent/consent.h"

using namespace engine;

namespace {
template <class... Popups>
bool IsAnyThere() {
  return (Object::FindAny<Popups>(true) || ...);
}
}  // namespace

void MainMenuScript::WhenFree(std::function<void()> show) { waiting_.push_back(std::move(show)); }

// One a frame: a scene that it asks for is open by the next.
void MainMenuScript::OnUpdate() {
  if (waiting_.empty() || IsCovered()) return;
  auto show = std::move(waiting_.front());
  waiting_.pop_front();
  show();
}

bool MainMenuScript::IsEnteringLevel() const {
  return PreGameScript::IsPreparing() || LevelInfoPopup::Instance ||
         Get<Qorv::HomeScreenManager>()->loadingPatchGameObject->IsActive();
}

bool MainMenuScript::IsCovered() const {
  if (IsEnteringLevel() || MYDFtueScreen::IsActive()) return true;
  if (IsStartGrantOpen() || Scenes::WillBeOpen(Strings::SCENE_CONSENT) || Scenes::Open().size() > 1)
    return true;
  for (const auto& dialog : {m_WelcomeScreen, updatePanel, specialEventLoadingScreen, cmpLoadingScreen})
    if (dialog->IsActive()) return true;
  return IsCallPending("ConsentUnderway") || platform::Consent().IsFormShown() || Infopopup::Instance ||
         IsAnyThere<SignInPopupUI, DataConflictPopup, CloudRestoredPopup, WhatsNewPopupMiniGame,
                    FreshArrivalPopup, CatalogStoreUIManager, CatalogFTUEPopup, CatalogDownloadingPopup,
                    Qorv::ATT::AppTrackginTransperencyView>();
}
