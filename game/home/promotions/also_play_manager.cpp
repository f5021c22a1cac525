/*
 * Fills the one promotion slot of the result screen. On start it asks the shared sequence for the
 * next promotion, or shows the built-in banner when offline. One particular item of the sequence
 * hands the slot to a second rotation, which goes through HandleDisplayedPromo and
 * ShowOtherPromotion and keeps its place in EndScreenCounter. The banner state, campaign and
 * redirectURL, is set by ShowGame and read later by the title, the reports and the tap. The
 * counters are static, so they carry on from one result screen to the next.
 */
#include "game/home/promotions/also_play_manager.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/object/object.h"
#include "engine/resources/resources.h"
#include "game/analytics/context.h"
#include "game/analytics/events/ads.h"
#include "game/analytics/report.h"
#include "game/content/promotions/promo_caching.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/devices.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/home/promotions/other_games.h"
#include "game/home/promotions/sequence.h"
#include "game/home/promotions/video_no_ads.h"
#include "game/mini_games/promotions/endscreen_banner.h"
#include "game/persistence/saved.h"

using namespace engine;
using namespace Qorv::Promotions;

COMPONENT(VideoVaZe, (videoVaZePatch), ())
COMPONENT(AlsoPlayManager,
          (AndroidAlsoPlay, m_alsoPlayPanel, m_alsoPlayRawImage, m_alsoPlayText, videoVaZe, videoNoAds,
           rotationItem),
          (openPromotedApp, ManageVideoVaZe))

namespace {

constexpr int kAttempts = 13;        // promotions that are tried for one result
constexpr float kTabletMargin = 66;  // above and below the banner

// Sends a report, with the level if it is one of the two regular modes.
void SendWithLevel(analytics::Report& report) {
  const auto& level = report.now.level;
  // For other modes the report goes out without these fields. The position counts from 0 and is
  // reported from 1, so position 4 becomes level 5.
  if (level.mode == GameMode::Multiplayer || level.mode == GameMode::SinglePlayer)
    report.Add("chapter_name", level.mode == GameMode::Multiplayer ? "style_events" : "style_diary")
        .LevelName()
        .Add("level", level.position + 1);
  report.Send();
}

void ReportBanner(const char* action, const std::string& campaign) {
  SendWithLevel(analytics::Report("alsoplay_endscreen").Add("action", action).Add("alsoplay", campaign));
}

}  // namespace

void VideoVaZe::LoadVaZe() {
  videoVaZePatch->SetActive(false);
  // Hides the video's place and passes the turn to the second rotation. It goes through the
  // manager's instance, so the manager must have been created first.
  AlsoPlayManager::instance->HandleDisplayedPromo();
}

void AlsoPlayManager::OnCreate() {
  instance = this;
  // The tap target until ShowGame sets the address of a particular game.
  redirectURL = AppConfiguration::DEFAULT_VALUES.AlsoPlayUrl;
  m_alsoPlayRawImage->SetSprite(AndroidAlsoPlay.Get());
  ShowTitle();
  // The title is a finished text put together from two translations, so it has to be built again
  // when the language changes.
  TextLocalization::LocalizationChanged.Add(this, &AlsoPlayManager::ShowTitle);
  if (!Devices::IsTablet()) return;
  Rect& banner = *m_alsoPlayPanel->GetRect();
  // Stretched to its parent, the banner takes its size from the offsets: in a parent 1000 high it
  // keeps 1000 - 2 * 66 = 868.
  banner.SetPreset(AnchorPreset::StretchStretch);
  banner.SetOffsetMin({0, kTabletMargin});
  banner.SetOffsetMax({0, -kTabletMargin});
}

void AlsoPlayManager::OnStart() {
  // The value is shared beyond this object, so the last result's promotion would otherwise remain
  // when none is found now.
  QorvFireBaseEvents::EndScreenPromotionType.clear();
  if (NetworkChecks::NetworkAvailable(false)) GetCurrentPromotion();
  else ShowAlsoPlayOffline();
}

void AlsoPlayManager::GetCurrentPromotion() {
  PromotionSequenceCollection& sequence = EndScreenPromotionSeqHandler::EndScreenPromotionCollection();
  MiniGameEndscreenManager* miniGames = MiniGameEndscreenManager::instance.Get();
  for (int attempt = 0; attempt < kAttempts; ++attempt) {
    const PromotionData* promotion = sequence.GetPromotData();
    if (!promotion) return;
    // Clears the slot before each attempt, so that an attempt that fails leaves nothing behind and
    // two promotions never overlap.
    HideAlsoPlayPromotion();
    if (miniGames) miniGames->HideMiniGame();
    switch (sequence.currentPromotionType) {
      case PromotionType::CrossPromo: ShowAlsoPlayPromotion(promotion->id); break;
      case PromotionType::MiniGame:
        if (miniGames && miniGames->ShowMiniGame(promotion->id)) break;
        // Continues the loop, not the switch: a mini-game that cannot be shown gives way to the
        // next promotion. The attempts are limited, so a sequence of nothing but such games still
        // ends, with an empty slot.
        continue;
      case PromotionType::Item:
        // Any other item shows nothing here, but still ends the search and is recorded below.
        if (promotion->id == rotationItem) ManageVideoVaZe();
        break;
    }
    QorvFireBaseEvents::EndScreenPromotionType = promotion->id;
    return LogInfo("ID = {}", promotion->id);
  }
}

// --- The banner of another game ---

bool AlsoPlayManager::CampaignIdEquals(const std::string& campaign, const std::string& promoId) {
  const OtherGames& games = OtherGames::Get();
  auto plain = [&](const std::string& id) {
    // Both ids are brought to the same code before they are compared. If code were "aa" and
    // otherCode "bb", "puzzle_aa" and "puzzle_bb" would be equal. Without a code there is nothing
    // to replace, and the ids are compared as they are.
    return games.code.empty() ? id : ReplaceAll(id, games.code, games.otherCode);
  };
  // An entry without a campaign matches no promotion.
  return !campaign.empty() && plain(campaign) == plain(promoId);
}

void AlsoPlayManager::ShowAlsoPlayPromotion(std::string id) {
  // The sequence may name a campaign for the other platform: "puzzle_ios" is looked up as
  // "puzzle_android".
  id = ReplaceAll(id, "ios", "android");
  const std::vector<AlsoPlayEntry> games = AlsoPlayEntry::All();
  const auto game = std::ranges::find_if(
      games, [&](const AlsoPlayEntry& one) { return CampaignIdEquals(one.campaign, id); });
  const bool hasPicture = game != games.end() && ShowGame(*game);
  // Reached when no game matches or its own picture is missing. The panel is shown all the same,
  // with whatever banner the image holds by now.
  if (!hasPicture && PromoCaching::promoCaching) PromoCaching::promoCaching->LoadAllPromotionData();
  QorvFireBaseEvents::DisplayPromotions("shown", id);
  m_alsoPlayPanel->SetActive(true);
}

void AlsoPlayManager::ShowAlsoPlayOffline() {
  m_alsoPlayPanel->SetActive(true);
  // Makes ShowAlsoPlay begin again with the first game. Picture and address are left as they are,
  // since only the campaign changes here.
  AlsoPlayCounter = -1;
  campaign = OtherGames::Get().offlineCampaign;
  ReportShown();
}

bool AlsoPlayManager::ShowGame(const AlsoPlayEntry& game) {
  // Set before the title and the fallback banner, because both are looked up by the campaign.
  campaign = game.campaign;
  redirectURL = game.clickUrl;
  ShowTitle();
  if (picture_.ShowFile(PromoCaching::PictureFile(game.number), *m_alsoPlayRawImage)) return true;
  // The game's picture file could not be shown, so the campaign's banner from the resources takes
  // its place. The false lets the caller ask for the pictures.
  m_alsoPlayRawImage->SetSprite(Resources::Get<Sprite>(OtherGames::Get().OfCampaign(campaign).banner));
  return false;
}

void AlsoPlayManager::ShowTitle() {
  const std::string title = TextLocalization::GetText(OtherGames::Get().OfCampaign(campaign).titleKey);
  m_alsoPlayText->SetText(Translated("also_play_call", title));
}

void AlsoPlayManager::ReportShown() const {
  ReportBanner("shown", campaign);
  QorvFireBaseEvents::DisplayPromotions("shown", campaign);
}

void AlsoPlayManager::openPromotedApp() {
  ReportBanner("tap", campaign);
  QorvFireBaseEvents::TapPromotions("tap", campaign);
  // The tap has been reported by now, whether or not the page can be opened.
  if (NetworkChecks::NetworkAvailable(GameScreen::levelend, EventTriggerSource::alsoplay, true))
    Device::OpenAddress(redirectURL);
}

// --- The second rotation ---

void AlsoPlayManager::ManageVideoVaZe() {
  // The count goes up before it is compared: with a VideoVAZELevel of 3, the third call is the
  // first one due. If the video is switched off or the player is offline, the count is not reset,
  // so the next call is due as well.
  const bool isDue = ++RunState::VideoVaZeCount >= Tunables::VideoVAZELevel;
  if (!isDue || Tunables::SHOW_VIDEO_VAZE != 1 || !NetworkChecks::NetworkAvailable(false))
    return HandleDisplayedPromo();
  RunState::VideoVaZeCount = 0;
  HandleOtherPromo();
  // LoadVaZe takes the video's place away again and goes on to HandleDisplayedPromo, so both ways
  // through this method end in the second rotation.
  videoVaZe->LoadVaZe();
}

void AlsoPlayManager::HandleOtherPromo() {
  HideAlsoPlayPromotion();
  videoVaZe->videoVaZePatch->SetActive(true);
}

void AlsoPlayManager::HandleDisplayedPromo() {
  const std::vector<std::string> rotation = Tunables::AlsoPlaySeq();
  if (rotation.empty()) return;
  // The rotation is a tunable and may be shorter than when the counter was last moved.
  if (EndScreenCounter >= std::ssize(rotation)) EndScreenCounter = 0;
  const std::string& promo = rotation[static_cast<std::size_t>(EndScreenCounter)];
  LogInfo("[AlsoPlayManager:] HandleDisplayedPromo {}", promo);
  // What the player has reached is not offered any more.
  const bool isReached = (promo == "no_ads" && Saved::AdFreeAlertShown == 1) ||
                         (promo == "multiplayer" && StyleEventAccess::IsModeOpen());
  // A promotion that is already reached is replaced by a game's banner, and still uses up its turn
  // when that is shown.
  ShowOtherPromotion(isReached ? "alsoplay" : promo);
}

void AlsoPlayManager::ShowOtherPromotion(const std::string& promo) {
  LogInfo("[AlsoPlayManager:] ShowOtherPromotion:: {}", promo);
  // The no-ads offer lies outside the banner's panel, so hiding the panel would not remove it.
  videoNoAds->NoAdPatch->SetActive(false);
  // Returns before the counter moves, so the promotion that could not be shown gets its turn again
  // next time.
  if (!NetworkChecks::NetworkAvailable(false) || (promo == "alsoplay" && !PromoCaching::alsoplayLoaded))
    return ShowAlsoPlayOffline();
  // With 4 entries the counter goes from 3 to 4 and so back to 0.
  if (++EndScreenCounter >= std::ssize(Tunables::AlsoPlaySeq())) EndScreenCounter = 0;
  if (promo == "alsoplay") {
    ShowAlsoPlay();
  } else if (promo == "iap") {
    // This entry has no display of its own here and uses the offline banner, also with a network.
    ShowAlsoPlayOffline();
  } else if (promo == "no_ads") {
    HideAlsoPlayPromotion();
    videoNoAds->NoAdPatch->SetActive(true);
    videoNoAds->HandleText();
  } else if (promo == "multiplayer") {
    HideAlsoPlayPromotion();
    SendWithLevel(
        analytics::Report("endscreen_promotions").Add("action", "shown").Add("type", "multiplayer"));
  }
}

void AlsoPlayManager::ShowAlsoPlay() {
  const std::vector<AlsoPlayEntry> games = AlsoPlayEntry::All();
  if (games.empty()) return ShowAlsoPlayOffline();
  // Covers the -1 left by the offline banner, a list that has become shorter, and the step past
  // the end below. With 3 games the places are 0, 1 and 2; the counter then stands at 3 and starts
  // again at 0.
  if (AlsoPlayCounter < 0 || AlsoPlayCounter >= std::ssize(games)) AlsoPlayCounter = 0;
  const AlsoPlayEntry& game = games[static_cast<std::size_t>(AlsoPlayCounter++)];
  m_alsoPlayPanel->SetActive(true);
  ShowGame(game);
  // Must follow ShowGame, which sets the campaign that is reported.
  ReportShown();
  LogInfo("[AlsoPlayManager:] ShowAlsoPlay:: {} {}", game.imageUrl, campaign);
}
