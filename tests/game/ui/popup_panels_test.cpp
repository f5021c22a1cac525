// Panels of the scene "PopUp" that decide something of their own.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/stored_settings.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/unlock/unlock_multiplayer_popup.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace {

// Every test starts with the gallery "Popups" loaded, and the scene "PopUp" is laid over it.
class PopupPanels : public testing::Test {
 protected:
  // The scene is added to the gallery and does not replace it. The wait lets the panel finish
  // opening before a test looks at it or taps it.
  void Open(const std::string& panel) {
    LevelLoader::LoadLevelAdditive("PopUp", panel);
    game.Wait(0.6);
  }
  Playtest game{"Popups"};
};

TEST_F(PopupPanels, FeedbackNeedsAStarAndIsSentWithoutLittlePictures) {
  Device::Facts().network = Reachability::LocalNetwork;
  AppConfiguration::APP_CONFIG.FeedbackUrl = "https://feedback.example.org/";
  std::string sent;
  int status = 500;
  // The answer reads the status by reference, so the same fake refuses the first message with 500
  // and accepts the second with 200 once the test has changed the variable.
  Http::Fake("https://feedback.example.org*", [&](const HttpRequest& request) {
    sent = AsText(request.sent);
    return HttpAnswer{.status = status};
  });
  Open("FeedBack");
  // Without a star the button cannot be tapped, which the playtest reports by throwing.
  EXPECT_THROW(game.Tap("FeedBack/Send"), PlayerError);
  game.Tap("Outfits/Star4");
  game.Wait(0.5);
  game.Type("Words", "More hats 🎩!");
  game.Tap("FeedBack/Send");
  game.Wait(0.5);
  EXPECT_NE(sent.find("feedback=More"), std::string::npos) << sent;
  // A picture such as this one takes four bytes in UTF-8, the first of them F0, so an escaped
  // "%F0" in the form would mean that it was sent along.
  EXPECT_EQ(sent.find("%F0"), std::string::npos) << sent;
  EXPECT_TRUE(game.IsShown("FeedBack")) << "a failure leaves the form";
  EXPECT_TRUE(StoredSettings::IsFirstFeedback());

  game.Tap("Alert/Box/Ok");
  game.Wait(0.6);
  sent.clear();
  status = 200;
  // Nothing is typed again and no star is chosen again: the form must still hold both from the
  // failed try.
  game.Tap("FeedBack/Send");
  game.Wait(0.6);
  game.Tap("Alert/Box/Ok");
  game.Wait(1);
  EXPECT_FALSE(Scenes::IsOpen("PopUp"));
  EXPECT_FALSE(StoredSettings::IsFirstFeedback());
  EXPECT_NE(sent.find("feedback=More"), std::string::npos) << "the words outlast a failure";
}

// No feedback address is configured here. The words then go to a file in the persistent folder,
// and the first feedback counts as given just as after a successful sending.
TEST_F(PopupPanels, FeedbackWithoutAnAddressIsKeptOnTheDevice) {
  Device::Facts().network = Reachability::LocalNetwork;
  Open("FeedBack");
  EXPECT_NE(game.TextOf("Contact").find(" atelier@"), std::string::npos);
  game.Tap("Outfits/Star4");
  game.Type("Words", "More hats");
  game.Tap("FeedBack/Send");
  game.Wait(0.6);
  EXPECT_NE(Files::ReadText(Places::Persistent() + "/feedback.jsonl").value_or("").find("More hats"),
            std::string::npos);
  EXPECT_FALSE(StoredSettings::IsFirstFeedback());
}

TEST_F(PopupPanels, VersusLevelsOpenForTheirPriceInEitherCurrency) {
  for (auto currency : {MyGame::CurrencyType::Coin, MyGame::CurrencyType::Diamond}) {
    // The purchase of the first round changes these, so each round has to put them back before it
    // opens the panel.
    Saved::MultiPlayerUnlocked = 0;
    Saved::AreStyleEventsBought = false;
    MultiplayerUnlockConfiguration::SetUnlockedMPLevels(2);
    GameDatas::MPUnlockConfig.UnlockCurrencyType = currency;
    GameDatas::MPUnlockConfig.UnlockCurrencyAmount = 30;
    const bool isCoins = currency == MyGame::CurrencyType::Coin;
    // The currency asked for is one short of the price of 30, while the other is plentiful. Taking
    // the wrong one, or adding both up, would therefore offer "Unlock" too early.
    Saved::CoinBalance = isCoins ? 29 : 1000;
    Saved::DiamondBalance = isCoins ? 1000 : 29;
    Open("PopupMultiplayerUnlock");
    EXPECT_FALSE(game.IsShown("Locked/Unlock"));
    EXPECT_TRUE(game.IsShown("Locked/Buy"));
    Saved::CoinBalance += 1;
    Saved::DiamondBalance += 1;
    Open("PopupMultiplayerUnlockMore");
    game.Tap("Locked/Unlock");
    // After the top-up there are 30 and 1001. Paying 30 leaves 0 and 1001, so the sum proves that
    // the other currency was not touched.
    EXPECT_EQ(Saved::CoinBalance + Saved::DiamondBalance, 1001);
    EXPECT_EQ(isCoins ? Saved::CoinBalance : Saved::DiamondBalance, 0);
    EXPECT_EQ(Saved::MultiPlayerUnlocked, 1);
    EXPECT_TRUE(game.IsShown("Unlocked/News/Play"));
  }
}

TEST_F(PopupPanels, ThePanelOfCanvasesMovesOnce) {
  const bool before = Saved::ToggleCanvasPanelShift;
  Open("CanvasShiftPopup");
  EXPECT_TRUE(game.IsShown("CanvasShiftPopup/Hand"));
  game.Tap("CanvasShiftPopup/Shift");
  // The first tap must shut the button at once, or a quick second tap would switch the setting
  // back.
  EXPECT_THROW(game.Tap("CanvasShiftPopup/Shift"), PlayerError) << "a second tap";
  game.Wait(0.6);
  EXPECT_EQ(Saved::ToggleCanvasPanelShift, !before);
  Open("CanvasShiftPopup");
  // The hand points only before the panel has been moved. "Later" then closes the popup and leaves
  // the setting as it is.
  EXPECT_FALSE(game.IsShown("CanvasShiftPopup/Hand"));
  game.Tap("CanvasShiftPopup/Later");
  game.Wait(0.6);
  EXPECT_EQ(Saved::ToggleCanvasPanelShift, !before);
  EXPECT_FALSE(Scenes::IsOpen("PopUp"));
}

}  // namespace
