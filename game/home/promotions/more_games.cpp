// The list of other games: the panels "MoreGames" and "MoreGamesPopup" of the scene "PopUp".
#include <string>
#include <vector>

#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "engine/ui/label.h"
#include "game/analytics/events/start_up.h"
#include "game/content/promotions/promo_caching.h"
#include "game/foundation/constants/network_checks.h"
#include "game/home/promotions/feed.h"
#include "game/home/promotions/other_games.h"
#include "game/home/screen/main_menu.h"
#include "game/ui/popups/popup.h"

using namespace engine;

// One slot of the list. MoreGames copies it from a prefab and fills it through InitImage() or
// InitOfflineImage(); value then decides which game's title, banner and store address it uses.
class MoreGamesSlotUI : public Component {
 public:
  COMPONENT_TYPE(MoreGamesSlotUI)
  Ref<Sprite> AndroidAlsoPlay;
  Ref<Image> m_alsoPlayRawImage;
  Ref<Label> title;
  int value = 0;  // 1 and 2: the first and the second game of the house; else it leads nowhere

  void InitImage(const AlsoPlayEntry& entry);
  void InitOfflineImage();
  void OnClickMoreGamesSlot();

 private:
  // Everything but 2 gives the first game, so a slot whose value is 0 still has a title, although
  // its tap does nothing.
  const OtherGame& Game() const { return value == 2 ? OtherGames::Get().quillmark : OtherGames::Get().pvw; }
  ForeignPicture picture_;
};
COMPONENT(MoreGamesSlotUI, (AndroidAlsoPlay, m_alsoPlayRawImage, title, value), (OnClickMoreGamesSlot))

void MoreGamesSlotUI::InitImage(const AlsoPlayEntry& entry) {
  const OtherGames& games = OtherGames::Get();
  // OfCampaign() answers a reference to one of the two members of this table, so comparing
  // addresses is enough to tell the games apart.
  value = &games.OfCampaign(entry.campaign) == &games.pvw ? 1 : 2;
  title->SetKey(Game().titleKey);
  // The entry's number names the file: number 3 is looked for as smallalsoplay_3.alsoplay. When
  // that cannot be shown, the game's own banner takes its place.
  const std::string file =
      Places::Persistent() + "/smallalsoplay_" + std::to_string(entry.number) + ".alsoplay";
  if (!picture_.ShowFile(file, *m_alsoPlayRawImage))
    m_alsoPlayRawImage->SetSprite(Resources::Get<Sprite>(Game().banner));
}

// Leaves value as the prefab has it, so the prefab decides which title is shown and whether a tap
// leads anywhere.
void MoreGamesSlotUI::InitOfflineImage() {
  title->SetKey(Game().titleKey);
  m_alsoPlayRawImage->SetSprite(AndroidAlsoPlay.Get());
}

void MoreGamesSlotUI::OnClickMoreGamesSlot() {
  // Has to come before the network check, so that a slot without a game neither checks nor reports
  // anything.
  if (value != 1 && value != 2) return;
  if (!NetworkChecks::NetworkAvailableMoreGames(GameScreen::chapter_select, EventTriggerSource::alsoplay,
                                                true))
    return;
  Device::OpenAddress(Game().storeAddress);
  // The place of the tap is told by whether a main menu exists at this moment.
  QorvFireBaseEvents::TapPromotions(GameAction::tap, Game().campaign,
                                    MainMenuScript::instance ? "home" : "levelend");
}

// A slot for each promoted game; without a network a single one.
class MoreGames : public Component {
 public:
  COMPONENT_TYPE(MoreGames)
  GameScreen Screen = GameScreen::home;
  Ref<Object> moreGamesSlotPrefab, m_Holder;

  void ShowMoreGames();
  void Hide();

 protected:
  void OnStart() override { ShowMoreGames(); }

 private:
  MoreGamesSlotUI& AddSlot(const std::string& campaign);
  // Filled by AddSlot() in the order of the slots. Hide() sends it again with the closing tap.
  std::vector<std::string> campaignList;
};
COMPONENT(MoreGames, (Screen, moreGamesSlotPrefab, m_Holder), (Hide))

MoreGamesSlotUI& MoreGames::AddSlot(const std::string& campaign) {
  // Recorded here, for promoted games and the offline slot alike, so that the reports name what
  // the slots stand for.
  campaignList.push_back(campaign);
  return *Object::Copy(moreGamesSlotPrefab.Get(), m_Holder.Get())->Get<MoreGamesSlotUI>();
}

// Old slots are removed first, from the last one backwards. The loop ends only because
// DestroyNow() takes a child out of the holder at once; a delayed removal would keep it running
// forever.
void MoreGames::ShowMoreGames() {
  while (!m_Holder->Children().empty()) m_Holder->Children().back()->DestroyNow();
  if (PromoCaching::alsoplayLoaded && NetworkChecks::NetworkAvailable(false))
    for (const AlsoPlayEntry& entry : AlsoPlayEntry::All()) AddSlot(entry.campaign).InitImage(entry);
  else AddSlot(OtherGames::Get().offlineCampaign).InitOfflineImage();
  // Comes after the slots, because adding them is what fills campaignList.
  QorvFireBaseEvents::DisplayMoreGames(GameAction::shown, "", campaignList, NameOf(Screen));
}

void MoreGames::Hide() {
  QorvFireBaseEvents::DisplayMoreGames(GameAction::tap, "close", campaignList, NameOf(Screen));
  PopUp::instance->Close();
}

// The same for a list that lies in a panel of its own.
class MoreGamesPopup final : public MoreGames {
 public:
  COMPONENT_TYPE(MoreGamesPopup)
  Ref<Object> MainPanel;
  void Show() { MainPanel->SetActive(true); }

 private:
  // Takes the place of the base's OnStart(), so it has to call ShowMoreGames() itself, or the
  // panel would open without its slots being built.
  void OnStart() override {
    Show();
    ShowMoreGames();
  }
};
COMPONENT_DERIVED(MoreGamesPopup, MoreGames, (MainPanel), ())
