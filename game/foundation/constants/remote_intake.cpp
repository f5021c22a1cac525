/*
 * Copies remote config values into Tunables, Saved and StoredSettings, following a table that
 * pairs a key with the rule for taking it. InitRemoteIntake starts the pass at once if the fetch
 * is complete, or else when it reports its end. The pass runs through the table, rebuilds the
 * lists derived from texts, stores the running version and then raises remoteConfigTaken. Keys
 * that belong to other parts of the game are handed to functions registered with OwnRemoteKey,
 * before or after the pass. The registered functions and the mark that the pass is over live in
 * one shared State.
 */
#include "game/foundation/constants/remote_intake.h"

#include <map>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/reward_rules.h"
#include "game/foundation/constants/stored_settings.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/persistence/saved.h"

using engine::Guard;
using engine::LogInfo;
using MyGame::FTUEStates;

namespace {

using Remote = RemoteConfigManager;

// Holds one function for a key, and whether the table has been run through. The flag decides who
// delivers a text: the pass itself while it is false, OwnRemoteKey at the moment of registration
// once it is true.
struct State {
  std::map<std::string, std::function<void(const std::string&)>> owners;
  bool isOver = false;
};
// Built on first use, so an owner can register however early its call comes.
State& TheState() {
  static State state;
  return state;
}

// Does nothing when the key has no owner yet or its text is missing or empty, so an owner is
// called only with a text that has content and otherwise keeps what it has. An owner that comes
// too late for the pass gets its text through OwnRemoteKey.
void HandToOwner(const std::string& key) {
  auto owner = TheState().owners.find(key);
  if (owner == TheState().owners.end()) return;
  if (std::string text = Remote::FetchString(key, ""); !text.empty()) owner->second(text);
}

// --- Values with rules of their own ---

void TakeFirstTimeFlow(const std::string& key) {
  // Only a player still at Start is moved. A missing key reads as 0, so without a remote value the
  // player goes to FTUE2Start; a remote 1 leaves Start in place.
  if (Saved::FTUE == FTUEStates::Start && Remote::FetchInt(key, 0) != 1) Saved::FTUE = FTUEStates::FTUE2Start;
}
void TakePerkVideos(const std::string& key) {
  // Fetched as text so that a missing value can be told from a number; a missing one resets the
  // count to 2 instead of keeping the saved one.
  std::string text = Remote::FetchString(key, "");
  Saved::BridalPerksVideoCount = text.empty() ? 2 : Formats::TryParseToInt(text);
}
void TakeVipDiamonds(const std::string& key) {
  // The default is a full list of five ones, so a missing key replaces the previous list too.
  Tunables::VIPRewardDiamonds = Formats::IntList(Remote::FetchString(key, "1,1,1,1,1"));
}
void TakeDownloadTimeout(const std::string& key) {
  // Remote value and fallback both pass through int, so no fraction survives: a saved 7.5 becomes
  // 7 when the key is missing.
  Saved::DOWNLOAD_TIMEOUT =
      static_cast<float>(Remote::FetchInt(key, static_cast<int>(Saved::DOWNLOAD_TIMEOUT)));
}
void TakeDuelClock(const std::string& key) {
  // The present setting serves as the fallback, so a clock that is on goes in as 1, passes the
  // comparison and stays on when the key is missing. The switches in the table fall back on a
  // fixed value instead.
  Saved::UseTimer_MP = Remote::FetchInt(key, Saved::UseTimer_MP) == 1;
}
void TakeUnlockThreshold(const std::string& key) {
  // Needs a function of its own because this setting is reached through a getter and a setter, and
  // an Entry can only bind a variable. PriceRules::UnlockItemVideoThreshold compares coin prices
  // with it.
  StoredSettings::Set_item_unlock_options_threshold_coins(
      Remote::FetchInt(key, StoredSettings::item_unlock_options_threshold_coins()));
}
void TakeAlsoPlay(const std::string& key) {
  Saved::EndScreenAlsoPlay = Remote::FetchString(key, Saved::EndScreenAlsoPlay);
  // An empty result, whether it was fetched or saved, is replaced by the text packed with the
  // game; if that resource is missing too, the setting ends up empty.
  if (Saved::EndScreenAlsoPlay.empty())
    Saved::EndScreenAlsoPlay = engine::Resources::Text("AlsoPlayDefaultData").value_or("");
}

// A key and what it changes.
enum Empty { UnlessEmpty };
// These enums exist only to select a constructor of Entry. Without the overload for Amount, Money
// would convert to the int 0 and silently become the default for a missing key.
enum Amount { Money };
// The type of the target and the optional third value choose the constructor, and with it the rule
// for odd input. Targets are captured by reference, so they must live as long as the table, as
// static members do. Inside the lambdas, key and value are the parameters and not members; nothing
// captures this, which matters because the entries are copied into the vector.
struct Entry {
  const char* key;
  std::function<void()> take;

  // A whole number; a missing one leaves the value as it is, or resets it.
  Entry(const char* key, int& value)
      : key(key), take([=, &value] { value = Remote::FetchInt(key, value); }) {}
  // Here a missing key discards the earlier value: feedback_level_count goes back to 5 whatever
  // was saved before.
  Entry(const char* key, int& value, int otherwise)
      : key(key), take([=, &value] { value = Remote::FetchInt(key, otherwise); }) {}
  // A price or a reward; one below 0 leaves the value as it is.
  Entry(const char* key, int& value, Amount)
      : key(key), take([=, &value] {
          // 0 is accepted, so a remote value can make something free or drop a reward: 300 is
          // stored, 0 is stored, -5 is ignored.
          if (int read = Remote::FetchInt(key, value); read >= 0) value = read;
        }) {}
  // On at 1.
  Entry(const char* key, bool& value, int otherwise)
      : key(key), take([=, &value] { value = Remote::FetchInt(key, otherwise) == 1; }) {}
  // A number written as text; what is none leaves the value as it is.
  Entry(const char* key, float& value)
      : key(key), take([=, &value] {
          // The number is used only after the parse succeeds, since until then it holds nothing
          // defined.
          if (float read; Formats::FloatTryParse(Remote::FetchString(key, ""), read)) value = read;
        }) {}
  // A text; a missing one is stored as an empty text, unless only others count.
  Entry(const char* key, std::string& value)
      : key(key), take([=, &value] { value = Remote::FetchString(key, value); }) {}
  // For lists and sequences that must not be wiped by an empty remote text.
  Entry(const char* key, std::string& value, Empty)
      : key(key), take([=, &value] {
          if (std::string text = Remote::FetchString(key, value); !text.empty()) value = text;
        }) {}
  // The take called in the lambda is the parameter, a plain function that wants the key; the
  // member of the same name needs no argument and wraps that call.
  Entry(const char* key, void (*take)(const std::string&)) : key(key), take([=] { take(key); }) {}
  // Belongs to another part of the game.
  Entry(const char* key) : key(key), take([=] { HandToOwner(key); }) {}
};

// Built once, at the first call, and run from top to bottom. To add a setting, add a row: a bare
// key goes to its owner, a key with a variable is stored there by the rule for its type. Default
// values in the third place are read when the table is built, not when the row is taken, so
// promotion_driven_tray_enabled falls back on what its variable held at that moment.
const std::vector<Entry>& Entries() {
  static const std::vector<Entry> table{
      {"EndScreen_Promotion_Sequence"},
      // Videos, scores and tags.
      {"rewarded_video_count_cap", Tunables::RewardedVideoCountCap},
      {"feedback_level_count", Saved::FeedbackLevel, 5},
      {"mp_congrats_level_buffer", Saved::MPCongratsLevelBuffer, 2},
      {"winning_score", Saved::WinningScore, 8},
      {"appreciation_score", Saved::AppreciationScore, 9},
      {"motivational_score", Saved::MotivationalScore, 6},
      {"owned_tag", Saved::OwnTagOn},
      {"free_tag", Saved::FreeTagOn},
      {"att_session_count", Tunables::ATTSessionCount},

      // First-time flow and texts.
      {"ftue_game_flow_on", TakeFirstTimeFlow},
      {"localization_text_key"},

      // Unlocks.
      {"multiplayerUnlock", Saved::MultiplayerUnlockCost, Money},
      {"votingUnlock", Saved::VotingUnlock, Money},
      {"winnerUnlock", Saved::WinnerUnlock, Money},
      {"multiplayerUnlockViaLevel", Saved::MultiplayerUnlockViaLevel},
      {"defaultLevelsUnlocked", Saved::DefaultLevelsUnlocked},
      {"default_mp_unlocked_level", Saved::Default_MP_LevelsUnlocked},

      // Advertisements.
      {"ingame_interstitial", Saved::IngameInterstitial},
      {"ingame_interstitial_mp", Saved::IngameInterstitialMP},
      {"rewarded_interstitials", Saved::RewardedInterstitial},
      {"ad_coming_soon_timer", Saved::AdComingSoonTimer},
      {"popup_session_count", Saved::PopupSessionCount},
      {"interstitial_timer", Saved::InterstitialTimer},
      {"interstitial_timer_rewarded_video", Saved::InterstitialTimerAfterRewardedVideo},
      {"interstitial_timer_endscreen", Tunables::InterstitialTimerEndScreen},
      {"ingame_post_rv_int_timer", Tunables::IngamePostRVIntTimer},
      {"endscreen_post_rv_int_timer", Tunables::EndScreenPostRVIntTimer},
      {"minigame_post_rv_int_timer", Tunables::MiniGamePostRVIntTimer},

      // Bonuses, and tables of other parts.
      {"showUnlockPopup", Saved::ShowUnlockPopup},
      {"level_bonus", Saved::LevelBonus, Money},
      {"toggle_play_and_earn_data"},
      {"mandatory_item", Saved::MandatoryItems},
      {"claim_tag_colorcode", Saved::ClaimTagColorCode},
      {"bonus_increment", Saved::BonusIncrement, Money},
      {"vaze_button_visibility"},
      {"insta_button_visibility"},
      {"hp_tag_color_data"},
      {"winner_unlock_via_multiplayer", Saved::WinnerUnlockViaMultiplayer},
      {"multiplayer_timer", Saved::MultiplayerTimer},
      {"more_coin_multiplier", Saved::RewardCoinMultiplierList},
      {"remote_score_data_sp"},
      {"remote_score_data_mp"},
      {"remote_score_data_se"},

      // Gifts and timed perks.
      {"gift_interval_time", Saved::RewardIntervalTime},
      {"bridal_perks_video_count", TakePerkVideos},
      {"bridal_perks_coins_interval_time", Saved::BridalPerksCoinsIntervalTime},
      {"bridal_perks_diamonds_interval_time", Saved::BridalPerksDiamondsIntervalTime},
      {"bridal_perks_coins_random_values", Saved::BridalPerksCoinsRandomValues, UnlessEmpty},
      {"bridal_perks_diamonds_random_values", Saved::BridalPerksDiamondsRandomValues, UnlessEmpty},

      // Versus levels and scores.
      {"use_multiplayer_timer", TakeDuelClock},
      {"total_countdown_time_mp", Saved::TotalCountDownTime_MP},
      {"sufficent_tray_text_w_video_type", Saved::SufficentTrayTextWVideoType},
      {"sufficent_tray_text_wo_video_type", Saved::SufficentTrayTextWOVideoType},
      {"endscreen_mpunlock_type", Saved::EndScreenMPUnlockType},
      {"endscreen_mpunlock_toggle", Saved::EndScreenMPUnlockToggle},
      {"endscreen_show_score", Saved::EndScreenShowScore},
      {"previewscreen_show_score", Saved::PreviewScreenShowScore},
      {"previewscreen_toggle_scorecard", Saved::PreviewScreenToggleScorecard},

      // Styling screen, home screen and trays.
      {"canvas_shift_ingame_button_visibility", Tunables::CanvasShiftButton, 1},
      {"insufficient_coin_text_option", Tunables::InsufficientTextOption, 0},
      {"multiplayer_bonus_multiplier", Saved::BonusMultiplier},
      {"additional_multiplayer_timecost", Saved::AdditionalMultiplayerTimeCost, Money},
      {"additional_multiplayer_seconds", Saved::AdditionalMultiplayerSeconds},
      {"multiplayer_response_time", Saved::ResponseTimeForMultiplayer},
      {"show_score_in_scorecard", Saved::ShowScoreInScoreCard},
      {"mainmenu_position", Tunables::MainmenuPositionList},
      {"SortHAndP", Saved::SortHAndP},
      {"fast_track_toggle", Saved::FastTrackToggle},
      {"none_in_trays_enabled", Tunables::NoneInTraysEnabled},
      {"none_in_trays_modes", Tunables::NoneInTraysModes},
      {"none_in_trays_subcats", Tunables::NoneInTraysSubcats},
      {"none_in_trays_exclude_levels", Tunables::NoneInTraysExcludeLevels},
      {"none_in_trays_exclude_leveltypes", Tunables::NoneInTraysExcludeLevelTypes},
      {"done_after_all_canvases", Tunables::DoneAfterAllCanvasesEnabled},
      {"mandatory_free_item_trim", Tunables::MandatoryFreeItemTrimEnabled},
      {"side_canvas_scroll_enabled", Tunables::SideCanvasScrollEnabled},
      {"canvas_panel_shift", Tunables::CanvasPanelShift, 1},

      // Single player, gift boxes and promotions.
      {"SinglePlayeUnlock", Saved::SinglePlayeUnlockCost, Money},
      {"SinglePlayeUnlockViaLevel", Saved::SinglePlayeUnlockViaLevel},
      {"reward_box_coin_multiplier", Saved::RewardBoxCoinList},
      {"vip_box_diamond_collection", TakeVipDiamonds},
      {"compare_screen_idle_time", Saved::IdleFocusTime},
      {"also_play_sequence", Tunables::m_alsoPlaySeqList, UnlessEmpty},
      {"alsoplay_data", TakeAlsoPlay},

      // Mini-games.
      {"minigame_interstitial_timer", Tunables::MinigameInterstitialTimer},
      {"word_connect_interstitial_timer", Tunables::WordConnectInterstitialTimer},
      {"word_connect_post_rv_int_timer", Tunables::WordConnectPostRVIntTimer},
      {"word_connect_skip_level_int_timer", Tunables::WordConnectSkipLevelIntTimer},
      {"wordconnect_skip_level_counter", Tunables::DefaultFreeSkipCounter},
      {"wordconnect_hint_counter", Tunables::DefaultFreeHintCounter},
      {"wordconnect_rewards", Tunables::DefaultRewards},
      {"spot_difference_interstitial_timer", Tunables::STDInterstitialTimer},
      {"spot_difference_post_rv_int_timer", Tunables::STDPostRVIntTimer},
      {"spot_difference_skip_level_int_timer", Tunables::STDSkipLevelIntTimer},
      {"spin_wheel_reward_data", Tunables::SpinWheelRewardData},
      {"scratch_card_reward_data"},

      // App.
      {"remote_config_cache_seconds", Saved::RemoteConfigCacheSeconds},
      {"latest_version", Saved::LatestVersion},
      {"enable_play_and_earn_ftue", Tunables::PlayAndEarnVariant},
      {"diamond_range", Saved::DiamondRange},
      {"one_diamond_equivalent_coin", Tunables::OneDiamondEquivalentCoin, Money},
      {"ftue_game_flow", Tunables::CurrentFTUEFlow},
      {"download_timeout", TakeDownloadTimeout},
      {"app_rater_level", Saved::APP_RATER_LEVEL},
      {"app_rater_additional_level", Saved::AppRaterAdditionalLevel},
      {"asset_bundle_url"},

      // Videos and their worth.
      {"store_watch_video_reward_coin", Tunables::StoreWatchVideoRewardCoin, Money},
      {"store_watch_video_reward_diamond", Tunables::StoreWatchVideoRewardDiamond, Money},
      {"bridal_perks_on", Tunables::BridalPerksOn},
      {"show_watch_video_in_store", Tunables::ShowWatchVideoInStore},
      {"show_watch_video_sd", Saved::ShowWatchVideoSD},
      {"show_watch_video_mp", Saved::ShowWatchVideoMP},
      {"one_video_equivalent_coin", Tunables::OneVideoEquivalentCoin, Money},
      {"one_video_equivalent_diamond", Tunables::OneVideoEquivalentDiamond, Money},
      {"no_ads_video_count", Tunables::NoAdsVideoCount},
      {"watch_video_position", Saved::WatchVideoButtonPos},
      {"interstitial_timer_ftue", Tunables::InterstitialTimer_ftue},
      {"shuffle_hot_perfect", Tunables::ShuffleHotPerfect},
      {"shuffle_order_hot_perfect", Tunables::TumbnailTagOrder},
      {"toggle_ingame_get_button", Tunables::ToggleIngameGetButton},
      {"play_and_earn_popup_timer", Tunables::PlayAndEarnPopupTimer, 0},

      // Prices and rewards.
      {"item_unlock_options_threshold_coins", TakeUnlockThreshold},
      {"time_purchase_video_count", Tunables::TimePurchaseVideoCount},
      {"show_watch_video_timeup", Tunables::ShowWatchVideoTimeup},
      {"preview_grey_button", Saved::PreviewGreyButtonActive},
      {"diamond_reward_per_score", Saved::RewardDiamondPerScore, UnlessEmpty},
      {"promotion_driven_tray_enabled", Tunables::PromotionDrivenTrayEnabled,
       Tunables::PromotionDrivenTrayEnabled},
      {"video_reward_multiply_seq", Saved::RewardDoubleSequence, UnlessEmpty},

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

// The old version must be tested before it is overwritten, or the upgrade could no longer be seen.
// With 2.5 installed and 13.0 running, the values are reset and both fields become 13.0; at the
// next start 13.0 is not below 2.7 and nothing is reset.
void KeepVersion() {
  if (Saved::INSTALLED_VERSION < 2.7f && DateMaster::instance) DateMaster::instance->ResetAppReaterValues();
  Saved::INSTALLED_VERSION = Saved::CURRENT_VERSION = RemoteIntake::APPLICATION_VERSION();
}

}  // namespace

void RemoteIntake::InitRemoteIntake() {
  // Gives the derived lists their content from the present texts, so they can be used while the
  // fetch is still running.
  RebuildLists();
  // If the fetch has already ended, its event may have passed, and subscribing alone could wait
  // for it in vain.
  if (Remote::HasFetchCompleted) OnRemoteConfigLoaded();
  else Remote::OnRemoteConfigLoadedAction.Add(OnRemoteConfigLoaded);
}

// The order matters: the steps after the loop work on values the loop has taken, and listeners are
// told last, when lists and versions are up to date.
void RemoteIntake::OnRemoteConfigLoaded() {
  // Each entry runs in a Guard of its own, labelled with its key, so a problem can be traced to
  // the setting it belongs to.
  for (const Entry& entry : Entries())
    Guard(fmt::format("OnRemoteConfigLoaded: ERROR: {}", entry.key), entry.take);
  // Set only after the loop, so that an owner registered before the pass gets its text from the
  // loop alone and not a second time from OwnRemoteKey.
  TheState().isOver = true;
  // The loop may have changed the texts behind the lists, which still hold the content from
  // InitRemoteIntake.
  RebuildLists();
  TrayRules::ApplyCanvasPanelShiftFromRemote();
  // Logged ahead of KeepVersion, which overwrites INSTALLED_VERSION; later the line would show the
  // running version twice.
  LogInfo(
      "[MP_UNLOCK] : Remote Config Loaded : APPLICATION VERSION = {}, INSTALLED VERSION = {}, LATEST VERSION "
      "= {}",
      APPLICATION_VERSION(), Saved::INSTALLED_VERSION, Saved::LatestVersion);
  KeepVersion();
  remoteConfigTaken.Raise();
}

// A key has one owner, and registering again replaces the former one. For the pass to reach the
// owner, the key also needs a bare row in Entries; a key without one is delivered only to an owner
// that registers after the pass.
void RemoteIntake::OwnRemoteKey(const std::string& key, std::function<void(const std::string&)> owner) {
  TheState().owners[key] = std::move(owner);
  if (TheState().isOver) Guard(key, [&] { HandToOwner(key); });
}

// Turns the stored texts into the lists the game reads. The lists do not follow their texts by
// themselves, so this must run again after any change to MainmenuPositionList,
// RewardCoinMultiplierList, RewardBoxCoinList or RewardDiamondPerScore.
void RemoteIntake::RebuildLists() {
  Tunables::MainmenuPosition = engine::Split(Tunables::MainmenuPositionList, ',');
  Tunables::RewardCoinMultiplier = Formats::FloatList(Saved::RewardCoinMultiplierList);
  Tunables::Rewards = Formats::IntList(Saved::RewardBoxCoinList);
  RewardRules::InitRewardDiamondsPerScores(Saved::RewardDiamondPerScore);
}

// Gives the keys in the order of the table, those handed to owners included. It fetches nothing,
// but a first call here builds the table and so fixes its default values.
std::vector<std::string> RemoteIntake::RemoteKeys() {
  std::vector<std::string> keys;
  for (const Entry& entry : Entries()) keys.emplace_back(entry.key);
  return keys;
}

float RemoteIntake::APPLICATION_VERSION() {
  // "13.0.1" mends 13.0: its saved data is the same.
  const std::string& text = engine::Device::Facts().appVersion;
  // Finds the second dot. In "13.0.1" the first is at 2 and the second at 4, which leaves "13.0".
  // In "13.0" there is no second one, so the whole text is kept. In "13" the first search gives
  // npos, adding 1 wraps to 0, and the second search again finds nothing.
  const std::size_t end = text.find('.', text.find('.') + 1);
  float version;
  // A text that is no number counts as 2.7, which is just high enough not to trigger the reset in
  // KeepVersion.
  return Formats::FloatTryParse(std::string_view(text).substr(0, end), version) ? version : 2.7f;
}
