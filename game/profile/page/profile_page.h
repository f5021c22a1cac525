#pragma once
// The profile in its plainer form, the scene "ProfilePage": figures, looks from the last file backwards, and the
// closet on one page. Nothing in the game opens it.
//
// Most of its reports only leave a parameter, which travels with the next event that is sent.
#include <cstddef>
#include <vector>

#include "engine/ui/slider.h"
#include "engine/ui/toggle.h"
#include "game/profile/looks/look_photo.h"

class StoragePermission;
namespace Qorv {
class UniShare;
}

// A look's card.
class CreationScripts : public engine::Component {
 public:
  COMPONENT_TYPE(CreationScripts)
  void initObject(const SavedLook& look);
  void openFullScreenView();

 private:
  engine::Ref<LookPhoto> photo;
};

// The cards of one mode.
struct LookList {
  engine::Ref<engine::Object> panel, holder, lookAlert;
  std::vector<SavedLook> looks;
  std::size_t shown = 0;
};
DESCRIBE(LookList, panel, holder, lookAlert)

class ProfilePage : public engine::Component {
 public:
  COMPONENT_TYPE(ProfilePage)
  static constexpr const char* kScene = "ProfilePage";
  static inline engine::Ref<ProfilePage> instance;

  // --- Tabs and lists (profile_page.cpp) ---
  void openLooks();
  void openStyleDiary();
  void openStyleEvent();
  void openCloset();
  void LoadMoreEvents();
  void openStore();
  void profilePicClick();
  void goBack();
  void OnBackButtonPressed();

  // --- A look in large (share_panel.cpp) ---
  void showShareOption(const SavedLook& look);
  void closeSharePanel();
  void ShowNativeShare();
  void SocialShareFacebook() { ShareWith("facebook"); }
  void ShareInstagram() { ShareWith("instagram"); }
  void ReplayStyleDiary();
  void MoreDesigns();

 private:
  void OnCreate() override;
  void OnStart() override;
  void setDetails();
  bool IsOffline() const { return styleDiaryButton->IsOn(); }
  LookList& OpenList() { return IsOffline() ? styleDiary : styleEvents; }
  void Display(LookList& list, const char* event);
  engine::Routine AddCards(LookList& list);
  void initializeProfileData();
  const char* ShareEvent() const { return IsOffline() ? "share_sd" : "share_se"; }
  void ShareWith(const char* network);

  engine::Ref<engine::Label> userName, averageRate, eventParticipated, levelsPlayed, averageScore,
      coinsEarned, closetValue;
  engine::Ref<engine::Slider> progressBar;
  engine::Ref<engine::Image> playerImage;
  engine::Ref<engine::Toggle> myLookButton, styleDiaryButton;  // each the first of two tabs
  LookList styleDiary, styleEvents;
  engine::Ref<engine::Object> looksSection, CreationPrefab, btnLoadMore, loadingScreen;
  engine::Ref<engine::Object> closetScroller, unlockItemContent, unlockedItemPrefab, itemAlert;
  engine::Ref<engine::Object> sharePanel, btnReplay, btnMoreDesigns;
  engine::Ref<LookPhoto> m_displayScreenShot;
  engine::Ref<StoragePermission> storagePermission;
  engine::Ref<Qorv::UniShare> uniShare;
};
