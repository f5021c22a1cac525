#include "game/foundation/constants/remote_intake.h"

#include <map>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/game_constants.h"
#include "game/foundation/services/remote_config_manager.h"

using engine::Guard;
using engine::LogInfo;
using MyGame::FTUEStates;

namespace {

using Remote = RemoteConfigManager;
using Hub = QorvGameConstants;

struct State {
  std::map<std::string, std::function<void(const std::string&)>> owners;
  bool isOver = false;
};
State& TheState() {
  static State state;
  return state;
}

void HandToOwner(const std::string& key) {
  auto owner = TheState().owners.find(key);
  if (owner == TheState().owners.end()) return;
  if (std::string text = Remote::FetchString(key, ""); !text.empty()) owner->second(text);
}

// --- Values with rules of their own ---

void TakeFirstTimeFlow(const std::string& key) {
  if (Hub::FTUE == FTUEStates::Start && Remote::FetchInt(key, 0) != 1) Hub::FTUE = FTUEStates::FTUE2Start;
}
void TakePerkVideos(const std::string& key) {
  std::string text = Remote::FetchString(key, "");
  Hub::BridalPerksVideoCount = text.empty() ? 2 : Hub::TryParseToInt(text);
}
void TakeVipDiamonds(const std::string& key) {
  Hub::VIPRewardDiamonds = Hub::IntList(Remote::FetchString(key, "1,1,1,1,1"));
}
void TakeDownloadTimeout(const std::string& key) {
  Hub::DOWNLOAD_TIMEOUT = static_cast<float>(Remote::FetchInt(key, static_cast<int>(Hub::DOWNLOAD_TIMEOUT)));
}
void TakeUnlockThreshold(const std::string& key) {
  Hub::Set_item_unlock_options_threshold_coins(
      Remote::FetchInt(key, Hub::item_unlock_options_threshold_coins()));
}
void TakeAlsoPlay(const std::string& key) {
  Hub::EndScreenAlsoPlay = Remote::FetchString(key, Hub::EndScreenAlsoPlay);
  if (Hub::EndScreenAlsoPlay.empty())
    Hub::EndScreenAlsoPlay = engine::Resources::Text("AlsoPlayDefaultData").value_or("");
}

// A key and what it changes.
enum Empty { UnlessEmpty };
enum Amount { Money };
struct Entry {
  const char* key;
  std::function<void()> take;

  // A whole number; a missing one leaves the value as it is, or resets it.
  Entry(const char* key, int& value)
      : key(key), take([=, &value] { value = Remote::FetchInt(key, value); }) {}
  Entry(const char* key, int& value, int otherwise)
      : key(key), take([=, &value] { value = Remote::FetchInt(key, otherwise); }) {}
  // A price or a reward; one below 0 leaves the value as it is.
  Entry(const char* key, int& value, Amount)
      : key(key), take([=, &value] {
          if (int read = Remote::FetchInt(key, value); read >= 0) value = read;
        }) {}
  // On at 1.
  Entry(const char* key, bool& value, int otherwise)
      : key(key), take([=, &value] { value = Remote::FetchInt(key, otherwise) == 1; }) {}
  // A number written as text; what is none leaves the value as it is.
  Entry(const char* key, float& value)
      : key(key), take([=, &value] {
          if (float read; Hub::FloatTryParse(Remote::FetchString(key, ""), read)) value = read;
        }) {}
  // A text; a missing one is stored as an empty text, unless only others count.
  Entry(const char* key, std::string& value)
      : key(key), take([=, &value] { value = Remote::FetchString(key, value); }) {}
  Entry(const char* key, std::string& value, Empty)
      : key(key), take([=, &value] {
          if (std::string text = Remote::FetchString(key, value); !text.empty()) value = text;
        }) {}
  Entry(const char* key, void (*take)(const std::string&)) : key(key), take([=] { take(key); }) {}
  // Belongs to another part of the game.
  Entry(const char* key) : key(key), take([=] { HandToOwner(key); }) {}
};

const std::vector<Entry>& Entries() {
  static const std::vector<Entry> table{
      {"EndScreen_Promotion_Sequence"},
      // Videos, scores and tags.
      {"rewarded_video_count_cap", Hub::RewardedVideoCountCap},
      {"feedback_level_count", Hub::FeedbackLevel, 5},
      {"mp_congrats_level_buffer", Hub::MPCongratsLevelBuffer, 2},
      {"winning_score", Hub::WinningScore, 8},
      {"appreciation_score", Hub::AppreciationScore, 9},
      {"motivational_score", Hub::MotivationalScore, 6},
      {"owned_tag", Hub::OwnTagOn},
      {"free_tag", Hub::FreeTagOn},
      {"att_session_count", Hub::ATTSessionCount},

      // First-time flow and texts.
      {"ftue_game_flow_on", TakeFirstTimeFlow},
      {"localization_text_key"},

      // Unlocks.
      {"multiplayerUnlock", Hub::MultiplayerUnlockCost, Money},
      {"votingUnlock", Hub::VotingUnlock, Money},
      {"winnerUnlock", Hub::WinnerUnlock, Money},
      {"multiplayerUnlockViaLevel", Hub::MultiplayerUnlockViaLevel},
      {"defaultLevelsUnlocked", Hub::DefaultLevelsUnlocked},
      {"default_mp_unlocked_level", Hub::Default_MP_LevelsUnlocked},

      // Advertisements.
      {"ingame_interstitial", Hub::IngameInterstitial},
      {"ingame_interstitial_mp", Hub::IngameInterstitialMP},
      {"rewarded_interstitials", Hub::RewardedInterstitial},
      {"ad_coming_soon_timer", Hub::AdComingSoonTimer},
      {"popup_session_count", Hub::PopupSessionCount},
      {"interstitial_timer", Hub::InterstitialTimer},
      {"interstitial_timer_rewarded_video", Hub::InterstitialTimerAfterRewardedVideo},
      {"interstitial_timer_endscreen", Hub::InterstitialTimerEndScreen},
      {"ingame_post_rv_int_timer", Hub::IngamePostRVIntTimer},
      {"endscreen_post_rv_int_timer", Hub::EndScreenPostRVIntTimer},
      {"minigame_post_rv_int_timer", Hub::MiniGamePostRVIntTimer},

      // Bonuses, and tables of other parts.
      {"showUnlockPopup", Hub::ShowUnlockPopup},
      {"level_bonus", Hub::LevelBonus, Money},
      {"toggle_play_and_earn_data"},
      {"mandatory_item", Hub::MandatoryItems},
      {"claim_tag_colorcode", Hub::ClaimTagColorCode},
      {"bonus_increment", Hub::BonusIncrement, Money},
      {"vaze_button_visibility"},
      {"insta_button_visibility"},
      {"hp_tag_color_data"},
      {"winner_unlock_via_multiplayer", Hub::WinnerUnlockViaMultiplayer},
      {"multiplayer_timer", Hub::MultiplayerTimer},
      {"more_coin_multiplier", Hub::RewardCoinMultiplierList},
      {"remote_score_data_sp"},
      {"remote_score_data_mp"},
      {"remote_score_data_se"},

      // Gifts and timed perks.
      {"gift_interval_time", Hub::RewardIntervalTime},
      {"bridal_perks_video_count", TakePerkVideos},
      {"bridal_perks_coins_interval_time", Hub::BridalPerksCoinsIntervalTime},
      {"bridal_perks_diamonds_interval_time", Hub::BridalPerksDiamondsIntervalTime},
      {"bridal_perks_coins_random_values", Hub::BridalPerksCoinsRandomValues, UnlessEmpty},
      {"bridal_perks_diamonds_random_values", Hub::BridalPerksDiamondsRandomValues, UnlessEmpty},

      // Versus levels and scores.
      {"use_multiplayer_timer", Hub::UseTimer_MP},
      {"total_countdown_time_mp", Hub::TotalCountDownTime_MP},
      {"sufficent_tray_text_w_video_type", Hub::SufficentTrayTextWVideoType},
      {"sufficent_tray_text_wo_video_type", Hub::SufficentTrayTextWOVideoType},
      {"endscreen_mpunlock_type", Hub::EndScreenMPUnlockType},
      {"endscreen_mpunlock_toggle", Hub::EndScreenMPUnlockToggle},
      {"endscreen_show_score", Hub::EndScreenShowScore},
      {"previewscreen_show_score", Hub::PreviewScreenShowScore},
      {"previewscreen_toggle_scorecard", Hub::PreviewScreenToggleScorecard},

      // Styling screen, home screen and trays.
      {"canvas_shift_ingame_button_visibility", Hub::CanvasShiftButton, 1},
      {"insufficient_coin_text_option", Hub::InsufficientTextOption, 0},
      {"multiplayer_bonus_multiplier", Hub::BonusMultiplier},
      {"additional_multiplayer_timecost", Hub::AdditionalMultiplayerTimeCost, Money},
      {"additional_multiplayer_seconds", Hub::AdditionalMultiplayerSeconds},
      {"multiplayer_response_time", Hub::ResponseTimeForMultiplayer},
      {"show_score_in_scorecard", Hub::ShowScoreInScoreCard},
      {"mainmenu_position", Hub::MainmenuPositionList},
      {"SortHAndP", Hub::SortHAndP},
      {"fast_track_toggle", Hub::FastTrackToggle},
      {"none_in_trays_enabled", Hub::NoneInTraysEnabled},
      {"none_in_trays_modes", Hub::NoneInTraysModes},
      {"none_in_trays_subcats", Hub::NoneInTraysSubcats},
      {"none_in_trays_exclude_levels", Hub::NoneInTraysExcludeLevels},
      {"none_in_trays_exclude_leveltypes", Hub::NoneInTraysExcludeLevelTypes},
      {"done_after_all_canvases", Hub::DoneAfterAllCanvasesEnabled},
      {"mandatory_free_item_trim", Hub::MandatoryFreeItemTrimEnabled},
      {"side_canvas_scroll_enabled", Hub::SideCanvasScrollEnabled},
      {"canvas_panel_shift", Hub::CanvasPanelShift, 1},

      // Single player, gift boxes and promotions.
      {"SinglePlayeUnlock", Hub::SinglePlayeUnlockCost, Money},
      {"SinglePlayeUnlockViaLevel", Hub::SinglePlayeUnlockViaLevel},
      {"reward_box_coin_multiplier", Hub::RewardBoxCoinList},
      {"vip_box_diamond_collection", TakeVipDiamonds},
      {"compare_screen_idle_time", Hub::IdleFocusTime},
      {"also_play_sequence", Hub::m_alsoPlaySeqList, UnlessEmpty},
      {"alsoplay_data", TakeAlsoPlay},

      // Mini-games.
      {"minigame_interstitial_timer", Hub::MinigameInterstitialTimer},
      {"word_connect_interstitial_timer", Hub::WordConnectInterstitialTimer},
      {"word_connect_post_rv_int_timer", Hub::WordConnectPostRVIntTimer},
      {"word_connect_skip_level_int_timer", Hub::WordConnectSkipLevelIntTimer},
      {"wordconnect_skip_level_counter", Hub::DefaultFreeSkipCounter},
      {"wordconnect_hint_counter", Hub::DefaultFreeHintCounter},
      {"wordconnect_rewards", Hub::DefaultRewards},
      {"spot_difference_interstitial_timer", Hub::STDInterstitialTimer},
      {"spot_difference_post_rv_int_timer", Hub::STDPostRVIntTimer},
      {"spot_difference_skip_level_int_timer", Hub::STDSkipLevelIntTimer},
      {"spin_wheel_reward_data", Hub::SpinWheelRewardData},
      {"scratch_card_reward_data"},

      // App.
      {"remote_config_cache_seconds", Hub::RemoteConfigCacheSeconds},
      {"latest_version", Hub::LatestVersion},
      {"enable_play_and_earn_ftue", Hub::PlayAndEarnVariant},
      {"diamond_range", Hub::DiamondRange},
      {"one_diamond_equivalent_coin", Hub::OneDiamondEquivalentCoin, Money},
      {"ftue_game_flow", Hub::CurrentFTUEFlow},
      {"download_timeout", TakeDownloadTimeout},
      {"app_rater_level", Hub::APP_RATER_LEVEL},
      {"app_rater_additional_level", Hub::AppRaterAdditionalLevel},
      {"asset_bundle_url"},

      // Videos and their worth.
      {"store_watch_video_reward_coin", Hub::StoreWatchVideoRewardCoin, Money},
      {"store_watch_video_reward_diamond", Hub::StoreWatchVideoRewardDiamond, Money},
      {"bridal_perks_on", Hub::BridalPerksOn},
      {"show_watch_video_in_store", Hub::ShowWatchVideoInStore},
      {"show_watch_video_sd", Hub::ShowWatchVideoSD},
      {"show_watch_video_mp", Hub::ShowWatchVideoMP},
      {"one_video_equivalent_coin", Hub::OneVideoEquivalentCoin, Money},
      {"one_video_equivalent_diamond", Hub::OneVideoEquivalentDiamond, Money},
      {"no_ads_video_count", Hub::NoAdsVideoCount},
      {"watch_video_position", Hub::WatchVideoButtonPos},
      {"interstitial_timer_ftue", Hub::InterstitialTimer_ftue},
      {"shuffle_hot_perfect", Hub::ShuffleHotPerfect},
      {"shuffle_order_hot_perfect", Hub::TumbnailTagOrder},
      {"toggle_ingame_get_button", Hub::ToggleIngameGetButton},
      {"play_and_earn_popup_timer", Hub::PlayAndEarnPopupTimer, 0},

      // Prices and rewards.
      {"item_unlock_options_threshold_coins", TakeUnlockThreshold},
      {"time_purchase_video_count", Hub::TimePurchaseVideoCount},
      {"show_watch_video_timeup", Hub::ShowWatchVideoTimeup},
      {"preview_grey_button", Hub::PreviewGreyButtonActive},
      {"diamond_reward_per_score", Hub::RewardDiamondPerScore, UnlessEmpty},
      {"promotion_driven_tray_enabled", Hub::PromotionDrivenTrayEnabled, Hub::PromotionDrivenTrayEnabled},
      {"video_reward_multiply_seq", Hub::RewardDoubleSequence, UnlessEmpty},

      // Level tables, items and milestones.
      {"coinMultiplierDataUrl"},
      {"outfit_category_data_url"},
      {"multiplayer_outfit_category"},
      {"multiplayer_coin_multiplier_url"},
      {"scoreMultiplierDataUrl"},
      {"multiplayer_score_multiplier"},
      {"bot_score_controller"},
      {"locked_item_data"},
      {"multiplayer_unlock_data"},
  };
  return table;
}

void KeepVersion() {
  if (Hub::INSTALLED_VERSION < 2.7f && DateMaster::instance) DateMaster::instance->ResetAppReaterValues();
  Hub::INSTALLED_VERSION = Hub::CURRENT_VERSION = Hub::APPLICATION_VERSION();
}

}  // namespace

void RemoteIntake::InitRemoteIntake() {
  RebuildLists();
  if (Remote::HasFetchCompleted) OnRemoteConfigLoaded();
  else Remote::OnRemoteConfigLoadedAction.Add(OnRemoteConfigLoaded);
}

void RemoteIntake::OnRemoteConfigLoaded() {
  for (const Entry& entry : Entries())
    Guard(fmt::format("OnRemoteConfigLoaded: ERROR: {}", entry.key), entry.take);
  TheState().isOver = true;
  RebuildLists();
  TrayRules::ApplyCanvasPanelShiftFromRemote();
  LogInfo(
      "[MP_UNLOCK] : Remote Config Loaded : APPLICATION VERSION = {}, INSTALLED VERSION = {}, LATEST VERSION "
      "= {}",
      APPLICATION_VERSION(), Hub::INSTALLED_VERSION, Hub::LatestVersion);
  KeepVersion();
  remoteConfigTaken.Raise();
}

void RemoteIntake::OwnRemoteKey(const std::string& key, std::function<void(const std::string&)> owner) {
  TheState().owners[key] = std::move(owner);
  if (TheState().isOver) Guard(key, [&] { HandToOwner(key); });
}

void RemoteIntake::RebuildLists() {
  Hub::MainmenuPosition = engine::Split(Hub::MainmenuPositionList, ',');
  Hub::RewardCoinMultiplier = Hub::FloatList(Hub::RewardCoinMultiplierList);
  Hub::Rewards = Hub::IntList(Hub::RewardBoxCoinList);
  Hub::InitRewardDiamondsPerScores(Hub::RewardDiamondPerScore);
}

std::vector<std::string> RemoteIntake::RemoteKeys() {
  std::vector<std::string> keys;
  for (const Entry& entry : Entries()) keys.emplace_back(entry.key);
  return keys;
}

float RemoteIntake::APPLICATION_VERSION() {
  float version;
  return Hub::FloatTryParse(engine::Device::Facts().appVersion, version) ? version : 2.7f;
}
