#pragma once
// The device's back key goes to what lies topmost: to the scene that was opened last, and there to what lies over
// its screen.
#include <functional>
#include <vector>

#include "engine/object/component.h"
#include "engine/ui/action.h"

// Who is asked first within a scene.
DEFINE_ENUM(BackOrder,
            // What lies over all scenes, whichever it belongs to: it comes before them
            Ad, SystemForm, CatalogDownload, InfoPopup, BundleDownload,
            OnItsScreen,  // any popup or panel
            Screen,
            // What lies over the home screen or the styling screen, which pass the press on
            TimeUp, FullScreen, Surprise, SignIn, SavedProgress, ProgressRestored, NewArrivals, UpdateNotice,
            EventsUnderway, ChallengesUnderway, ConsentUnderway, Mentor, Pause, LevelCard, Stylist,
            CoinsForTime, TimeToSpare, LeaveDuel, ShareLook, OffTheme, PerfectSnap, Incomplete,
            SeveralAccessories, SeveralJewels, CompanionWord, FilterWord, FilterHelp, SeveralColours,
            ClockTip, JewelleryHint, ClosetTip, MentorToast)

class BackButtonScript : public engine::Component {
 public:
  COMPONENT_TYPE(BackButtonScript)
  static inline engine::Ref<BackButtonScript> instance;

  // A screen or popup takes part as long as it lives and is active, and is shown, if it says so by itself. It
  // answers whether it took the press; if not, the next one is asked.
  //   BackButtonScript::Answer(BackOrder::Screen, this, [this] { Close(); return true; });
  static void Answer(BackOrder order, engine::Component* screen, std::function<bool()> back,
                     std::function<bool()> isShown = {});
  // For a screen that has the press, or closes what lies over it: asks only from this order on. False when nobody
  // takes it.
  static bool CloseTopmost(BackOrder from);
  // Whether something lies over a screen, in its own scene.
  static bool IsCovered(const engine::Component& screen);

  // For the device's key, and for buttons on the screen that do the same.
  // The first-time flow blocks only the key.
  static void backButtonPressed(bool isButtonPress);
  static bool IsFTUE_On();
  // Leaves the popup for the list of versus levels, by way of the home screen.
  static void showStyleEvents();

  void OnCreate() override;
  void OnUpdate() override;
};

// Lets a panel of a layout answer the key while it shows: it runs its actions, and hides the panel. An order is
// needed only where several panels of a screen may be open at once.
//   <ClosedByBack order="ShareLook" on-back="InGameScript.hideSharePanel"/>
class ClosedByBack final : public engine::Component {
 public:
  COMPONENT_TYPE(ClosedByBack)

 private:
  void OnCreate() override;
  BackOrder order_ = BackOrder::OnItsScreen;
  std::vector<engine::Action> onBack_;
};
