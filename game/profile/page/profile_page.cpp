/*
 * Fills the page with saved figures and switches it between looks and closet. Each LookList keeps
 * its looks and the number of cards already built, so a tab that is opened again goes on from
 * there and builds nothing twice. The toggles drive the tabs: their handlers open one, and
 * IsOffline() reads the diary toggle to choose the list and the names in reports. OnStart() has to
 * fill both lists before openLooks() shows the first of them.
 */
#include "game/profile/page/profile_page.h"

#include <algorithm>
#include <cmath>

#include "engine/object/children.h"
#include "game/analytics/report.h"
#include "game/economy/store/store_scene.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/back_button.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/info/level_info_popup.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/profile/statistics.h"
#include "game/profile/visit.h"
#include "game/services/sharing/storage_permission.h"
#include "game/services/sharing/uni_share.h"
#include "game/ui/cards/item_card.h"

using namespace engine;
using analytics::Report;
using MyGame::CurrencyType;

COMPONENT(CreationScripts, (photo), (openFullScreenView))
COMPONENT(ProfilePage,
          (userName, averageRate, eventParticipated, levelsPlayed, averageScore, coinsEarned, closetValue,
           progressBar, playerImage, myLookButton, styleDiaryButton, styleDiary, styleEvents, looksSection,
           CreationPrefab, btnLoadMore, loadingScreen, closetScroller, unlockItemContent, unlockedItemPrefab,
           itemAlert, sharePanel, btnReplay, btnMoreDesigns, m_displayScreenShot, storagePermission,
           uniShare),
          (LoadMoreEvents, openStore, profilePicClick, goBack, closeSharePanel, ShowNativeShare,
           SocialShareFacebook, ShareInstagram, ReplayStyleDiary, MoreDesigns))

void CreationScripts::initObject(const SavedLook& look) {
  GetObject()->name = std::to_string(look.levelId);
  photo->Show(look);
}

// A card holds no reference to the page, so it reaches it through the static instance that
// OnCreate() sets.
void CreationScripts::openFullScreenView() {
  photo->Look().Report("tap", photo->Look().levelId);
  ProfilePage::instance->showShareOption(photo->Look());
}

// --- Opening ---

void ProfilePage::OnCreate() {
  // PlayedLevels::In() asks these tables for the level order once OnStart() calls setDetails(), so
  // they are set up before that.
  GameDataManager::Init();
  instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonPressed();
    return true;
  });
  // Each toggle speaks for a pair of tabs: on opens its own, off opens the neighbour's. The second
  // tab of a pair therefore has no handler here.
  myLookButton->changed.Add(this, [this](bool isOn) { isOn ? openLooks() : openCloset(); });
  styleDiaryButton->changed.Add(this, [this](bool isOn) { isOn ? openStyleDiary() : openStyleEvent(); });
}

void ProfilePage::OnStart() {
  setDetails();
  styleDiary.looks = SavedLook::AllOf(GameMode::SinglePlayer);
  styleEvents.looks = SavedLook::AllOf(GameMode::Multiplayer);
  // Cards are made from the front of the list, so reversing puts the last entry first: of ten
  // looks, the first page shows entries 9, 8, 7 and 6.
  std::ranges::reverse(styleDiary.looks);
  std::ranges::reverse(styleEvents.looks);
  profile::Arrive();
  openLooks();
}

void ProfilePage::setDetails() {
  const int duels = LevelRules::GetMaxLevel(GameMode::Multiplayer);
  if (NetworkChecks::NetworkAvailable(false)) {
    // The cap goes into the saved count itself, so the wins text below uses it too: with 50 versus
    // levels, a count of 53 becomes 50. While the network check fails, the count stays as it was
    // saved.
    if (Saved::MultiPlayerLevelsPlayed > duels) Saved::MultiPlayerLevelsPlayed = duels;
    if (Sprite* avatar = Qorv::GameManager::m_profilePic.Get()) playerImage->SetSprite(avatar);
  }
  userName->SetText(profile::PlayerName());
  averageRate->SetText(std::to_string(PlayedLevels::In(GameMode::Multiplayer).Average()));
  eventParticipated->SetText(WinsText(Saved::TotalMultiplayerWin, Saved::MultiPlayerLevelsPlayed));

  const PlayedLevels diary = PlayedLevels::In(GameMode::SinglePlayer);
  progressBar->SetRange(0, static_cast<float>(LevelRules::GetMaxLevel(GameMode::SinglePlayer)));
  progressBar->SetValue(static_cast<float>(diary.count));
  levelsPlayed->SetText(std::to_string(diary.count));
  // Rounds up, whereas averageRate above goes to the nearest whole number: a mean of 7.2 reads 8
  // here and would read 7 there.
  averageScore->SetText(std::to_string(static_cast<int>(std::ceil(diary.mean))));

  coinsEarned->SetText(std::to_string(Saved::CoinsEarnedOverall));
  // Coins and diamonds are added one to one: 300 coins and 20 diamonds spent give 320.
  Saved::CostCalc = QorvPlayerState::GetTotalValueSpent(CurrencyType::Coin) +
                    QorvPlayerState::GetTotalValueSpent(CurrencyType::Diamond);
  closetValue->SetText(std::to_string(Saved::CostCalc));
}

// --- Looks ---

void ProfilePage::openLooks() {
  closetScroller->SetActive(false);
  looksSection->SetActive(true);
  // The diary toggle keeps its state while the closet is open, so the player returns to the mode
  // she left.
  IsOffline() ? openStyleDiary() : openStyleEvent();
}

void ProfilePage::openStyleDiary() { Display(styleDiary, "profile_tap_mylooks_sp"); }
void ProfilePage::openStyleEvent() { Display(styleEvents, "profile_tap_mylooks_mp"); }

void ProfilePage::Display(LookList& list, const char* event) {
  // The panels are told apart by address, so the list must be one of the two members, not a copy.
  for (const LookList* each : {&styleDiary, &styleEvents}) each->panel->SetActive(each == &list);
  list.lookAlert->SetActive(list.looks.empty());
  btnLoadMore->SetActive(list.shown < list.looks.size());
  Report(event).Add("tap", "tap").Hold();
  // Only the first opening builds a page by itself; later ones find cards already there. An empty
  // list starts no routine and leaves its alert up.
  if (list.shown == 0 && !list.looks.empty()) StartRoutine(AddCards(list));
}

void ProfilePage::LoadMoreEvents() {
  Report("profile_more").Add(IsOffline() ? "style_diary" : "style_events", "tap").Hold();
  StartRoutine(AddCards(OpenList()));
}

// The cover keeps fingers off the tabs meanwhile.
Routine ProfilePage::AddCards(LookList& list) {
  constexpr std::size_t kPage = 4;
  // Hidden until the page is built, so that a second tap cannot start another routine on the same
  // list.
  btnLoadMore->SetActive(false);
  loadingScreen->SetActive(true);
  // The wait hands control back to the engine, so the loading screen is up before the cards are
  // copied in one go. The list is held by reference across it and must live as long as the page.
  co_await Seconds(0.5);
  // The end is fixed before the first copy, as `shown` grows in the loop. With ten looks and eight
  // shown it is min(12, 10) = 10: two cards are added, and the button stays away afterwards.
  for (const std::size_t end = std::min(list.shown + kPage, list.looks.size()); list.shown < end;
       ++list.shown)
    Object::Copy(CreationPrefab.Get(), list.holder.Get())
        ->Get<CreationScripts>()
        ->initObject(list.looks[list.shown]);
  btnLoadMore->SetActive(list.shown < list.looks.size());
  loadingScreen->SetActive(false);
}

// --- The closet ---

void ProfilePage::openCloset() {
  looksSection->SetActive(false);
  closetScroller->SetActive(true);
  Report("profile_tap_closet").Add("tap", "tap").Hold();
  initializeProfileData();
}

// Anew each time: the items of a closet that was hidden have stopped loading.
void ProfilePage::initializeProfileData() {
  // Without this, each opening would append the whole list again after the old entries.
  DestroyChildren(*unlockItemContent);
  itemAlert->SetActive(Saved::GetAllItemUnlockedByCoin.empty());
  for (const std::string& item : Saved::GetAllItemUnlockedByCoin)
    Object::Copy(unlockedItemPrefab.Get(), unlockItemContent.Get())
        ->Get<UnlockOutfitScript>()
        ->initObject(item);
}

// --- Ways out ---

void ProfilePage::openStore() { StoreScene::Open("profile"); }
void ProfilePage::profilePicClick() { Report("profile_image_tap").Add("tap", "tap").Hold(); }
void ProfilePage::goBack() { profile::Leave(kScene); }

void ProfilePage::OnBackButtonPressed() {
  // One press closes one layer, the topmost first: the level popup, then the share panel, and only
  // then the page.
  if (LevelInfoPopup::Instance) LevelInfoPopup::Instance->CloseButtonHandler("backbutton");
  else if (sharePanel->IsActive()) closeSharePanel();
  else goBack();
}
