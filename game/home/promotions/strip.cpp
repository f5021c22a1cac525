/*
 * Shows three icons of other games and opens a store address when one of the first two is tapped.
 * Each time the strip is enabled, it takes the built-in links and pictures and starts Fill(),
 * which replaces them slot by slot from the feed. Open() uses the link that the slot holds at the
 * moment of the tap and reports it together with the last played level.
 */
#include <array>
#include <nlohmann/json.hpp>

#include "engine/device/device.h"
#include "engine/ui/image.h"
#include "game/analytics/report.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/constants/network_checks.h"
#include "game/home/promotions/feed.h"
#include "game/home/promotions/other_games.h"

using namespace engine;

// Three icons of other games side by side: the template "promotions/strip". The feed may replace the first two;
// the third leads nowhere.
class DynamicAlsoPlay : public Component {
 public:
  COMPONENT_TYPE(DynamicAlsoPlay)
  Ref<Image> alsoPlayImg01, alsoPlayImg02, alsoPlayImg03;
  Ref<Sprite> defaultImage01, defaultImage02, defaultImage03;

  void promoClick1() { Open(0); }
  void promoClick2() { Open(1); }
  // The result is ignored, because no slot belongs to the third icon; only the network check runs.
  void promoClick3() { IsOnline(); }

 private:
  // What the feed may change about an icon. imageURL is empty until the feed has named a picture,
  // and the report sends it as it stands.
  struct Slot {
    std::string clickURL, imageURL;
    ForeignPicture picture;
  };

  void OnEnable() override;
  Routine Fill();
  void Open(std::size_t slot) const;
  static bool IsOnline() {
    return NetworkChecks::NetworkAvailable(GameScreen::levelend, EventTriggerSource::alsoplay, true);
  }

  std::array<Slot, 2> slots_;
};
COMPONENT(DynamicAlsoPlay,
          (alsoPlayImg01, alsoPlayImg02, alsoPlayImg03, defaultImage01, defaultImage02, defaultImage03),
          (promoClick1, promoClick2, promoClick3))

namespace {

// Adds the last level and sends the report. Single player and multiplayer go by position, the
// other listed modes by selected; both count from 0, so position 4 is reported as level 5. In any
// other mode the report is passed to Hold() without these fields.
void SendWithLastLevel(analytics::Report& report) {
  const auto& level = report.now.level;
  auto send = [&](const char* chapter, int number) {
    report.Add("last_played_chapter", chapter).Add("last_played_level", number).Send();
  };
  switch (level.mode) {
    case GameMode::SinglePlayer: return send("style_diary", level.position + 1);
    case GameMode::Multiplayer: return send("style_events", level.position + 1);
    case GameMode::SpecialEvents: return send("special_events", level.selected + 1);
    case GameMode::SpecialChallenge: return send("special_challenge", level.selected + 1);
    case GameMode::MakeYourDress: return send("make_your_dress", level.selected + 1);
    default: return report.Hold();
  }
}

}  // namespace

// The defaults are set before the feed is asked, so that a tap has a link while the answer is
// awaited or if none comes.
void DynamicAlsoPlay::OnEnable() {
  slots_[0].clickURL = OtherGames::Get().pvw.storeAddress;
  slots_[1].clickURL = OtherGames::Get().quillmark.storeAddress;
  alsoPlayImg01->SetSprite(defaultImage01.Get());
  alsoPlayImg02->SetSprite(defaultImage02.Get());
  alsoPlayImg03->SetSprite(defaultImage03.Get());
  StartRoutine(Fill());
}

Routine DynamicAlsoPlay::Fill() {
  Json games;
  co_await PromotionFeed::Fetch("more_games", games);
  for (std::size_t index = 0; index < slots_.size(); ++index) {
    const Json game = PromotionFeed::Part(games, index == 0 ? "one" : "two");
    // A missing first entry ends the routine, and the second is then not looked at.
    if (game.is_null()) co_return;
    Slot& slot = slots_[index];
    slot.imageURL = PromotionFeed::Text(game, "image_url");
    Pixels pixels;
    co_await PromotionFeed::FetchPicture(slot.imageURL, pixels);
    slot.picture.Show(std::move(pixels), index == 0 ? *alsoPlayImg01 : *alsoPlayImg02);
    // Changes only after the wait for the picture, so that the earlier icon keeps its own link
    // during the download.
    slot.clickURL = PromotionFeed::Text(game, "click_url");
  }
}

// Without a network neither the store opens nor a report is made. The report counts slots from 1,
// so slot 0 goes out as 1.
void DynamicAlsoPlay::Open(std::size_t slot) const {
  if (!IsOnline()) return;
  Device::OpenAddress(slots_[slot].clickURL);
  SendWithLastLevel(analytics::Report("cross_promotion")
                        .Add("slot", static_cast<int>(slot) + 1)
                        .Add("image_url", slots_[slot].imageURL)
                        .SessionCount("session")
                        .Add("days_since_install",
                             std::to_string(DateMaster::instance ? DateMaster::instance->returnDays() : 0)));
}
