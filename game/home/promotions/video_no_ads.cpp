/*
 * Shows how many videos the player has watched towards the goal that removes ads, and offers
 * another one. WatchVideoToGoAdFree() reports the tap and starts a video with
 * GameDatas::ManageNoAdByVideo as its pay. HandleText() draws the saved count and, at the goal,
 * changes what the result screen promotes; neither method calls the other.
 */
#include "game/home/promotions/video_no_ads.h"

#include <fmt/core.h>

#include "engine/object/object.h"
#include "game/ads/watch_video.h"
#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/home/promotions/also_play_manager.h"
#include "game/persistence/saved.h"

COMPONENT(VideoNoAds, (NoAdPatch, consumedPatch, videoCount, progressBar), (WatchVideoToGoAdFree))

namespace {

// Also true beyond the goal, and with a goal of 0, which keeps HandleText() from dividing by zero.
bool IsReached() { return Saved::WatchedVideCount_NoAds >= Tunables::NoAdsVideoCount; }

void ReportTap() {
  analytics::Report report("endscreen_promotions");
  const auto& level = report.now.level;
  int number = level.selected + 1;
  // Adds the fields that the modes have in common and answers the report itself, so that each case
  // can chain its own fields.
  const auto chapter = [&](const char* name) -> auto& {
    return report.Add("action", "tap")
        .Add("type", "no_ads")
        .ContentName()
        .Add("chapter_name", name)
        .LevelName();
  };
  switch (level.mode) {
    case GameMode::SinglePlayer:
      // Has to be set before the next line, which looks up the seasonal tag by this number.
      number = level.position + 1;
      chapter("style_diary").Add("seasonal_tag_text", QorvFireBaseEvents::GetSeasonalTag(number));
      break;
    case GameMode::Multiplayer:
      number = level.position + 1;
      chapter("style_events").Add("seasonal_tag_text", QorvFireBaseEvents::GetSeasonalTag(number));
      break;
    case GameMode::SpecialEvents: chapter("special_events").SpecialEventName(); break;
    case GameMode::SpecialChallenge:
      chapter("special_challenge")
          .Add("special_challenge_name", QorvFireBaseEvents::GetSpecialChallengeName());
      break;
    case GameMode::MakeYourDress:
      chapter("make_your_dress").Add("myd_event_name", QorvFireBaseEvents::GetMYDEventName());
      break;
    // A mode without a chapter name leaves before Send().
    default: return;
  }
  report.Add("level", number).Send();
}

}  // namespace

void VideoNoAds::HandleText() {
  videoCount->SetText(fmt::format("{}/{}", Saved::WatchedVideCount_NoAds, Tunables::NoAdsVideoCount));
  // Without the cast, 2 of 5 videos would be divided as integers and give 0 instead of 0.4. Counts
  // above the goal stay at a full bar.
  progressBar->SetShare(
      IsReached() ? 1 : static_cast<float>(Saved::WatchedVideCount_NoAds) / Tunables::NoAdsVideoCount);
  if (!IsReached()) return;
  consumedPatch->SetActive(true);
  if (NoAdPatch->IsActive() && AlsoPlayManager::instance)
    AlsoPlayManager::instance->ShowOtherPromotion("alsoplay");
  // The flag is set in the same step that reads it, so later calls at the goal do not open the
  // popup again.
  if (std::exchange(Saved::AdFreeAlertShown, 1) == 0)
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_AD_REMOVED);
}

void VideoNoAds::WatchVideoToGoAdFree() {
  // Reported before the check, so a tap counts even when the goal is reached and no video starts.
  ReportTap();
  if (!IsReached())
    WatchVideo(this, {.placement = Placements::AD_FREE_ID, .pay = GameDatas::ManageNoAdByVideo});
}
