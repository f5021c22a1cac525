#pragma once
// Enumerations whose member names are sent as analytics values, exactly as they are spelled here.
#include "engine/core/describe.h"

// What the player did.
DEFINE_ENUM(GameAction, none, tap, shown, hide, video, close, zoom_in, zoom_out, change_language, next,
            close_device_back_button, no, yes, allow_notification, later, cancel, start, complete, failed,
            retry, full_screen_open, full_screen_close, swap_coins)

// Where it happened.
enum class GameScreen {
  Appreciation = 0,
  ThankYou = 1,
  Motivational = 2,
  Encouragement = 3,
  PreviewScreen = 4,
  pausescreen = 5,
  settings = 6,
  home = 7,
  carousel = 8,
  chapter_select = 9,
  level_select = 10,
  levelend = 11,
  ingame = 12,
  apprater = 13,
  privacypolicy = 14,
  start_level = 15,
  store = 16,
  download_assets = 18,
  unlock_multiplayer = 19,
  pause = 20,
  buy_these_items = 21,
  none = 22,
  auto_ = 23,
  special_event_top_banner = 24,
  special_event_levelselect = 25,
  pns_popup = 26,
  specialEventsUI = 27,
  specialEventsSelectUI = 28,
  profile = 29,
  sufficient_tray_coins = 30,
  sufficient_tray_diamonds = 31,
  insufficient_tray_coins = 32,
  insufficient_tray_diamonds = 33,
  sufficient_tray_coins_upsell = 34,
  sufficient_tray_diamonds_upsell = 35,
  insufficient_tray_coins_upsell = 36,
  insufficient_tray_diamonds_upsell = 37,
  upsell_popup = 38,
  home_banner = 39,
  minigame_ingame = 40,
  free_rewards_list = 41,
  home_thumbnail = 42,
  ftue_mode_upsell_popup = 43,
  recommended_mode_upsell_popup = 44,
  bridal_challenge_level_select = 45,
  bridal_lookbook_level_select = 46,
  bfo_select_screen = 47,
  bfo_level_select = 48,
  se_select_screen = 49,
  chapter_endscreen_1 = 50,
  chapter_endscreen_2 = 51,
  sp_levelend_minigame_banner = 52,
  mp_levelend_minigame_banner = 53,
  se_levelend_minigame_banner = 54,
  bfo_levelend_minigame_banner = 55,
  level_end_hud = 56,
  wt_levelend_minigame_banner = 57,
  chapter_endscreen_1_hud = 58,
  chapter_endscreen_2_hud = 59,
  myd_levelend_minigame_banner = 60,
  featured_event_carousel = 61,
  special_recommendation = 62,
  home_bud = 63,
  sufficient_tray_coins_minigame = 64,
  sufficient_tray_diamonds_minigame = 65,
  insufficient_tray_coins_minigame = 66,
  insufficient_tray_diamonds_minigame = 67
};
DESCRIBE_ENUM(GameScreen, Appreciation, ThankYou, Motivational, Encouragement, PreviewScreen, pausescreen,
              settings, home, carousel, chapter_select, level_select, levelend, ingame, apprater,
              privacypolicy, start_level, store, download_assets, unlock_multiplayer, pause, buy_these_items,
              none, auto_, special_event_top_banner, special_event_levelselect, pns_popup, specialEventsUI,
              specialEventsSelectUI, profile, sufficient_tray_coins, sufficient_tray_diamonds,
              insufficient_tray_coins, insufficient_tray_diamonds, sufficient_tray_coins_upsell,
              sufficient_tray_diamonds_upsell, insufficient_tray_coins_upsell,
              insufficient_tray_diamonds_upsell, upsell_popup, home_banner, minigame_ingame,
              free_rewards_list, home_thumbnail, ftue_mode_upsell_popup, recommended_mode_upsell_popup,
              bridal_challenge_level_select, bridal_lookbook_level_select, bfo_select_screen,
              bfo_level_select, se_select_screen, chapter_endscreen_1, chapter_endscreen_2,
              sp_levelend_minigame_banner, mp_levelend_minigame_banner, se_levelend_minigame_banner,
              bfo_levelend_minigame_banner, level_end_hud, wt_levelend_minigame_banner,
              chapter_endscreen_1_hud, chapter_endscreen_2_hud, myd_levelend_minigame_banner,
              featured_event_carousel, special_recommendation, home_bud, sufficient_tray_coins_minigame,
              sufficient_tray_diamonds_minigame, insufficient_tray_coins_minigame,
              insufficient_tray_diamonds_minigame)

// What a store or reward event is about.
enum class GameItemCategory {
  none = 0,
  hair = 1,
  new_feature_popup = 3,
  store_reward_coins = 4,
  display_language = 7,
  language_change = 8,
  store_reward_diamonds = 9,
  store_reward_combo = 10,
  reward_coins = 11,
  reward_diamonds = 12,
  reward_combo = 13
};
DESCRIBE_ENUM(GameItemCategory, none, hair, new_feature_popup, store_reward_coins, display_language,
              language_change, store_reward_diamonds, store_reward_combo, reward_coins, reward_diamonds,
              reward_combo)

DEFINE_ENUM(MiniGameStatus, start, abandon, abandon_device_backbutton, complete, playing)

// The button or entry that led to an event. The recommendation tables store the numbers.
enum class EventTriggerSource {
  back = 0,
  close = 1,
  device_backbutton = 2,
  abandon_device_backbutton = 3,
  unlock = 4,
  unlock_winner = 5,
  rate_button = 6,
  submit_look_button = 7,
  search_opponent = 8,
  nextlevel_button = 9,
  replay_button = 10,
  select_multiplayer_button = 11,
  update_game_button = 12,
  privacypolicy_button = 13,
  alsoplay = 22,
  select_level_button = 25,
  special_event_level = 34,
  play_again_timer_reset_video = 41,
  quillmark = 55,
  spot_the_difference = 56,
  scratch_card = 57,
  spin_wheel = 58,
  special_gift = 59,
  word_connect = 63
};
DESCRIBE_ENUM(EventTriggerSource, back, close, device_backbutton, abandon_device_backbutton, unlock,
              unlock_winner, rate_button, submit_look_button, search_opponent, nextlevel_button,
              replay_button, select_multiplayer_button, update_game_button, privacypolicy_button, alsoplay,
              select_level_button, special_event_level, play_again_timer_reset_video, quillmark,
              spot_the_difference, scratch_card, spin_wheel, special_gift, word_connect)

// The ads and what happens to them.
DEFINE_ENUM(AdType, banner, interstitial, interstital_video, rewarded_video, rv_to_Interstitial_video)
DEFINE_ENUM(AdStatus, AdLoadFailed, AdShowSucceeded, AdShowFailed, AdClicked, AdOpened, AdClosed, AdReady)
