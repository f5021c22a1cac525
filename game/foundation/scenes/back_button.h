#pragma once
// The device's back key goes to one screen: the topmost of those that are open.
#include <functional>

#include "engine/object/component.h"

// Who is asked first when several are open.
enum class BackOrder {
  Ad,
  SystemForm,
  CatalogScene,
  PrivacyPopup,
  CatalogDownload,
  InfoPopup,
  BundleDownload,
  PopUp,
  DailyRewards,
  NoInternet,
  Gifts,
  Recommendation,
  Store,
  AssetPurchase,
  SpinWheel,
  ScratchCard,
  RewardStreak,
  RedeemCode,
  SpotTheDifference,
  WordConnect,
  PlayAndEarn,
  MiniGames,
  CompareScreen,
  ChallengeCompareScreen,
  Profile,
  Loading,
  Tutorial,
  Settings,
  SpecialEvents,
  SpecialChallenges,
  VersusLevels,
  SinglePlayerLevels,
  SpecialEventLevels,
  DesignMode,
  ChallengeLevels,
  MainMenu,
  Intro,
  Styling,
  Result
};

class BackButtonScript : public engine::Component {
 public:
  COMPONENT_TYPE(BackButtonScript)
  static inline engine::Ref<BackButtonScript> instance;

  // A screen takes part as long as it lives and is active. It answers whether it took the press; if not, the
  // next one is asked.
  //   BackButtonScript::Answer(BackOrder::Store, this, [this] { Close(); return true; });
  static void Answer(BackOrder order, engine::Component* screen, std::function<bool()> back);

  // For the device's key, and for buttons on the screen that do the same.
  // The first-time flow blocks only the key.
  static void backButtonPressed(bool isButtonPress);
  static bool IsFTUE_On();
  // Leaves the popup for the list of versus levels, by way of the home screen.
  static void showStyleEvents();

  void OnCreate() override;
  void OnUpdate() override;
};
