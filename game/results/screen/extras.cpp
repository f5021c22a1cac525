/*
 * Serves the side doors of the result screen: profile, settings, store, epilogue, catalogue and
 * the promotion's link, along with the tags that tell of a gift. The openers do not depend on each
 * other, but the profile and the promotion read played_ for their reports and so count on OnStart
 * having run. The catalogue's blip is set once at creation, while the gift tags are refreshed over
 * and over.
 */
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "game/analytics/events/catalogues.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/report.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/store/entrance.h"
#include "game/economy/gifts/reward_system.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/persistence/saved.h"
#include "game/results/screen/end_screen_ui.h"
#include "game/results/screen/score_handler.h"

using namespace engine;

namespace {

// How the reports name the modes.
struct ModeNames {
  // The first name tells where the profile was opened from, the second which mode was played
  // before a tap on the promotion.
  const char *endScreen, *chapter;
};

// Empty for a mode without names. The profile then opens unreported, and the promotion's report
// goes out without the last chapter and level.
std::optional<ModeNames> NamesOf(GameMode mode) {
  switch (mode) {
    case GameMode::SinglePlayer: return ModeNames{"sd_end_screen", "style_diary"};
    case GameMode::Multiplayer: return ModeNames{"se_end_screen", "style_events"};
    case GameMode::SpecialEvents: return ModeNames{"spl_events_end_screen", "special_events"};
    case GameMode::SpecialChallenge: return ModeNames{"bridal_faceoff_end_screen", "special_challenge"};
    default: return {};
  }
}

}  // namespace

void ScoreHandlerScript::openProfile() {
  if (const auto names = NamesOf(played_.mode))
    analytics::Report("open_profile").Add("source", names->endScreen).Send();
  GoTo(Place::profile);
}

void ScoreHandlerScript::onClickSettingBtn() {
  // Page() is asked before leaving, so the report names the page on which the tap was made.
  QorvFireBaseEvents::LogSettingsAccess(Page());
  GoTo(Place::settings, {.from = "end_screen"});
}

void ScoreHandlerScript::openStore() { GoTo(Place::store, {.from = "level_end"}); }

void ScoreHandlerScript::openEpilogue() { LevelLoader::LoadLevelAdditive(Strings::SCENE_EPILOG_SCENE); }

void ScoreHandlerScript::HandleCatalogButtonStatus() {
  // The blip needs both: a catalogue that has been introduced and a blip not yet marked as shown.
  // This method only reads the mark.
  m_catalogButton->Find("Blip")->SetActive(CatalogProgress::IsIntroduced() && !Saved::CATALOG_BLIP_SHOWN);
  if (!Saved::CATALOG_BLIP_SHOWN && m_catalogButton->IsActive())
    QorvFireBaseEvents::GetCatalogNotificationEvents("levelend");
}

void ScoreHandlerScript::ShowCatalogStore() {
  CatalogEntrance::Open(popupParent.Get(), m_catalogButton->Find("Blip"));
}

// At most one of the two tags shows: a gift that is ready wins over one to be unlocked by video.
// As long as there is no RewardSystem, no gift counts as ready.
void ScoreHandlerScript::UpdateClaimTag() {
  const bool isGiftReady = RewardSystem::instance && RewardSystem::instance->IsGiftReady();
  m_ClaimFreeTag->GetObject()->SetActive(isGiftReady);
  m_ClaimTag->GetObject()->SetActive(!isGiftReady && Saved::IsRewardsUnlockablebyVideo);
  // The saved code comes without its "#": FF8800 is parsed as #FF8800. A code that cannot be
  // parsed leaves both tags in the colours they have.
  if (const std::optional<Color> color = Color::Parse("#" + Saved::ClaimTagColorCode)) {
    m_ClaimFreeTag->SetColor(*color);
    m_ClaimTag->SetColor(*color);
  }
}

void ScoreHandlerScript::Vaze() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  // The address comes from a server.
  if (!vazeClickURL.starts_with("https://") && !vazeClickURL.starts_with("http://"))
    return LogWarning("[ScoreHandlerScript:] The promotion has no web address: {}", vazeClickURL);
  analytics::Report report("promo_clicked");
  report.Add("image_url", vazeClickURL)
      .SessionCount("session")
      .Add("days_since_install", std::to_string(DateMaster::instance->returnDays()));
  // Levels are reported from 1, so position 4 goes out as 5. In a chapter mode the level's id is
  // counted instead of its position.
  if (const auto names = NamesOf(played_.mode))
    report.Add("last_played_chapter", names->chapter)
        .Add("last_played_level", (Chapter::IsMode(played_.mode) ? CurrentLevel::id : played_.position) + 1);
  // Sent before the address is opened, since that may take the player out of the app.
  report.Send();
  Device::OpenAddress(vazeClickURL);
}
