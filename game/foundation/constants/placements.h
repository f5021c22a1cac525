/*
 * Holds the request names as compile-time texts, without state or logic. Most constants combine a
 * feature, the state of the balance (W or WO), a mode and sometimes a tray, and the texts follow
 * the same parts in changing order and with changing abbreviations. For that reason a text cannot
 * be built from its parts at run time; pick the constant. The last group holds templates, which
 * must pass through Formats::FormatTextWithSEEventShortName before they are requested.
 */
#pragma once
// The names under which rewarded videos are requested. The ad service and the reports know them by these
// exact texts, irregular ones included.
//
// Modes: SP single player "sp", MP versus "mp", SE special events "se", SC special challenges "bfo", MYD
// design mode "myd". _CP names are for the companion tray of a level, _fc names for its filter tray.

struct Placements {
  // Single features.
  static constexpr const char* REWARD_BOX_ID_SP = "rewards_video";
  // Ends like REWARD_BOX_ID_SP, but "freegift" in front makes it a placement of its own.
  // COLLECT_NOW_ID belongs to the same free gift.
  static constexpr const char* DOUBLE_BONUS_ID = "freegift_rewards_video";
  // The reward box has no single pattern: single player has no suffix at all, versus and special
  // events append theirs, and the remaining modes use the stem "rv_multiplier_" instead.
  static constexpr const char* REWARD_BOX_ID_MP = "rewards_video_mp";
  static constexpr const char* COLLECT_NOW_ID = "freegift_resettimer_video";
  static constexpr const char* REWARD_BOX_ID_SE = "rewards_video_se";
  // Pairs with STORE_EARN_DIAMOND_ID; the two texts differ only in the currency.
  static constexpr const char* STORE_EARN_COIN_ID = "get_free_coins_video_store";
  // From here on the reward box is named by the multiplier. The template REWARD_BOX_ID_FT
  // continues this form for treat events.
  static constexpr const char* REWARD_BOX_ID_SC = "rv_multiplier_bfo";
  static constexpr const char* STORE_EARN_DIAMOND_ID = "get_free_diamonds_video_store";
  static constexpr const char* REWARD_BOX_ID_MYD = "rv_multiplier_myd";
  // The text ties this to the end of a level, which the constant's name does not show.
  static constexpr const char* AD_FREE_ID = "noads_video_levelend";
  // The gift itself; VIP_DIAMOND_DOUBLE is a separate placement for doubling it, so the two are
  // counted apart.
  static constexpr const char* VIP_DIAMOND = "rv_vipgift_diamonds";
  static constexpr const char* DAILY_REWARD_ID = "daily_reward_video";
  static constexpr const char* VIP_DIAMOND_DOUBLE = "rv_double_vipgift_diamonds";
  // The text speaks of buying time. The treat events have their own name for running out of time,
  // RUDEDIZA_REVIVE_RV_ID.
  static constexpr const char* INGAME_TIMER_ID = "unlock_buy_time_video";
  static constexpr const char* MILESTONE_REWARD_DOUBLE = "rv_milestone_reward_double";
  static constexpr const char* MEGA_REWARD_DOUBLE = "rv_mega_reward_double";
  // The wheel and the scratch card each have three placements: multiply the reward, play again and
  // skip the timer. The texts shorten the card to "scratch".
  static constexpr const char* DOUBLE_REWARD_MINIGAME_SPINWHEEL = "rv_multiplier_spinwheel";
  static constexpr const char* DOUBLE_REWARD_MINIGAME_SCRATCHCARD = "rv_multiplier_scratch";
  static constexpr const char* PLAYAGAIN_MINIGAME_SPINWHEEL = "rv_play_again_spinwheel";
  static constexpr const char* PLAYAGAIN_MINIGAME_SCRATCHCARD = "rv_play_again_scratch";
  static constexpr const char* SKIP_TIMER_MINIGAME_SPINWHEEL = "rv_skip_timer_spinwheel";
  static constexpr const char* SKIP_TIMER_MINIGAME_SCRATCHCARD = "rv_skip_timer_scratch";
  // "special" means the special gift here, not the special events mode, whose mark is "se". This
  // minigame and the reward streak have only a timer to skip.
  static constexpr const char* SKIP_TIMER_MINIGAME_SPECIALGIFT = "rv_skip_timer_special";
  static constexpr const char* SKIP_TIMER_MINIGAME_REWARD_STREAK = "rv_skip_timer_reward_streak";
  // Shares the stem "rv_multiplier_" with reward boxes and minigames, so only the ending tells
  // them apart in a report.
  static constexpr const char* REDEEM_CODE_REWARD_DOUBLE = "rv_multiplier_redeemcode";
  // Three fixed steps, each with its own placement. A further step needs a new constant as well as
  // a name that the ad service knows.
  static constexpr const char* RV_REWARD_RELAY_1 = "rv_reward_relay_1";
  static constexpr const char* RV_REWARD_RELAY_2 = "rv_reward_relay_2";
  static constexpr const char* RV_REWARD_RELAY_3 = "rv_reward_relay_3";
  // The STD names belong to the game that the texts call "spot_diff". Losing and winning have
  // separate placements, so the reports can tell after which result a video was watched.
  static constexpr const char* STD_REWARD_MULTIPLY_LOSE_RV = "rv_multiplier_spot_diff_lose";
  static constexpr const char* STD_REWARD_MULTIPLY_WIN_RV = "rv_multiplier_spot_diff_win";
  static constexpr const char* STD_MORE_LIVES_RV = "rv_get_more_lives_spot_diff";
  static constexpr const char* STD_HINT_RV = "rv_hint_spot_diff";

  // A relevant item for free.
  static constexpr const char* UNLOCK_OUTFIT_ID_RELEVANT_FREE_SP = "rv_free_asset_unlock_sp";
  // One of the regular families: the same stem and then the mode's mark, with "bfo" for SC as
  // everywhere.
  static constexpr const char* UNLOCK_OUTFIT_ID_RELEVANT_FREE_MP = "rv_free_asset_unlock_mp";
  static constexpr const char* UNLOCK_OUTFIT_ID_RELEVANT_FREE_SE = "rv_free_asset_unlock_se";
  static constexpr const char* UNLOCK_OUTFIT_ID_RELEVANT_FREE_SC = "rv_free_asset_unlock_bfo";
  static constexpr const char* UNLOCK_OUTFIT_ID_RELEVANT_FREE_MYD = "rv_free_asset_unlock_myd";

  // The surprise reward after a level.
  static constexpr const char* SURPRISE_REWARD_RV = "suprise_reward_rv";
  // The name without a mode, followed by one for each mode. All of them write "suprise", and so
  // does the treat event template; the spelling is part of the name and must stay.
  static constexpr const char* SURPRISE_REWARD_RV_SP = "suprise_reward_rv_sp";
  static constexpr const char* SURPRISE_REWARD_RV_MP = "suprise_reward_rv_mp";
  static constexpr const char* SURPRISE_REWARD_RV_SE = "suprise_reward_rv_se";
  static constexpr const char* SURPRISE_REWARD_RV_SC = "suprise_reward_rv_bfo";
  static constexpr const char* SURPRISE_REWARD_RV_MYD = "suprise_reward_rv_myd";

  // A discount on an item; W: the balance would do, WO: it would not.
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_SP = "dis_by_rv_coins_sufftray_sp";
  // Read these as "dis_by_rv", currency, tray, mode. "sufftray" stands for W and "insufftray" for
  // WO, so "dis_by_rv_coins_sufftray_mp" is a coin item the versus player could pay for.
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_MP = "dis_by_rv_coins_sufftray_mp";
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_SE = "dis_by_rv_coins_sufftray_se";
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_SC = "dis_by_rv_coins_sufftray_bfo";
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_MYD = "dis_by_rv_coins_sufftray_myd";
  // Diamonds are shortened to "dmnds" in the discount texts, while the unlock texts below mostly
  // write them out.
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_SP = "dis_by_rv_dmnds_sufftray_sp";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_MP = "dis_by_rv_dmnds_sufftray_mp";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_SE = "dis_by_rv_dmnds_sufftray_se";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_SC = "dis_by_rv_dmnds_sufftray_bfo";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_MYD = "dis_by_rv_dmnds_sufftray_myd";
  // The balance falls short from here on. The five modes come in the same order as in the W names,
  // with only the tray's word changed.
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_SP = "dis_by_rv_coins_insufftray_sp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_MP = "dis_by_rv_coins_insufftray_mp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_SE = "dis_by_rv_coins_insufftray_se";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_SC = "dis_by_rv_coins_insufftray_bfo";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_MYD = "dis_by_rv_coins_insufftray_myd";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_SP = "dis_by_rv_dmnds_insufftray_sp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_MP = "dis_by_rv_dmnds_insufftray_mp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_SE = "dis_by_rv_dmnds_insufftray_se";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_SC = "dis_by_rv_dmnds_insufftray_bfo";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_MYD = "dis_by_rv_dmnds_insufftray_myd";
  // Tray variants exist for single player and special events, and as templates for treat events.
  // Versus, special challenges and the design mode have no _CP or _fc discount.
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_SP_CP = "dis_by_rv_coins_sufftray_sp_cp";
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_SP_fc = "dis_by_rv_coins_sufftray_sp_fc";
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_SE_CP = "dis_by_rv_coins_sufftray_se_cp";
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_SE_fc = "dis_by_rv_coins_sufftray_se_fc";
  // Under W the tray's mark is simply appended to the text without a tray, for coins and diamonds
  // alike. The WO names below do not work that way.
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_SP_CP = "dis_by_rv_dmnds_sufftray_sp_cp";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_SP_fc = "dis_by_rv_dmnds_sufftray_sp_fc";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_SE_CP = "dis_by_rv_dmnds_sufftray_se_cp";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_SE_fc = "dis_by_rv_dmnds_sufftray_se_fc";
  // Appending "_cp" to the WO text does not give this one: the currency turns singular and
  // "insufftray" becomes "insuftray". Compare "coins_insufftray_sp" with "coin_insuftray_sp_cp".
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_SP_CP = "dis_by_rv_coin_insuftray_sp_cp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_SP_fc = "dis_by_rv_coin_insuftray_sp_fc";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_SE_CP = "dis_by_rv_coin_insuftray_se_cp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_SE_fc = "dis_by_rv_coin_insuftray_se_fc";
  // The same change for diamonds: "dmnds_insufftray" becomes "dmnd_insuftray" as soon as a tray
  // follows.
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_SP_CP = "dis_by_rv_dmnd_insuftray_sp_cp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_SP_fc = "dis_by_rv_dmnd_insuftray_sp_fc";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_SE_CP = "dis_by_rv_dmnd_insuftray_se_cp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_SE_fc = "dis_by_rv_dmnd_insuftray_se_fc";

  // An item in the tray, unlocked by videos; W and WO as above. CS: on the versus comparison screen.
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_SP = "rv_assets_ingame_sp_coins";
  // The single player names mostly leave out the mode, though their texts end in or contain "sp".
  // W and WO also use different stems here: "rv_assets_ingame" against "assets_video_no".
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN = "assets_video_no_coins_sp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND = "rv_assets_ingame_sp_diamonds";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND = "assets_video_no_diamonds_sp";
  // Versus repeats the four single player texts with "mp" in place of "sp".
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_MP = "rv_assets_ingame_mp_coins";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_MP = "assets_video_no_coins_mp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_MP = "rv_assets_ingame_mp_diamonds";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_MP = "assets_video_no_diamonds_mp";
  // The mode stands before the currency here, as in single player, while the other special event
  // texts put it behind: "se_coins", but "nocoins_se".
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_SE = "rv_assets_ingame_se_coins";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_SE = "rv_assets_ingame_nocoins_se";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_SE = "rv_assets_ingame_diamonds_se";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_SE = "rv_assets_ingame_nodiamonds_se";
  // The tray names shorten the currency unevenly: "coins" and "nocoins" stay whole, "diamonds"
  // turns singular and "nodiamonds" becomes "nodmnds". The _fc names below follow the same
  // pattern.
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_SE_CP = "rv_assets_ingame_coins_se_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_SE_CP = "rv_assets_ingame_nocoins_se_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_SE_CP = "rv_assets_ingame_diamond_se_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_SE_CP = "rv_assets_ingame_nodmnds_se_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_SE_fc = "rv_assets_ingame_coins_se_fc";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_SE_fc = "rv_assets_ingame_nocoins_se_fc";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_SE_fc = "rv_assets_ingame_diamond_se_fc";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_SE_fc = "rv_assets_ingame_nodmnds_se_fc";
  // The mode stands at the end in all four texts. Only WO with diamonds is singular:
  // "nodiamond_bfo", where special events have "nodiamonds_se".
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_SC = "rv_assets_ingame_coins_bfo";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_SC = "rv_assets_ingame_nocoins_bfo";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_SC = "rv_assets_ingame_diamonds_bfo";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_SC = "rv_assets_ingame_nodiamond_bfo";
  // Another set of short forms than for special events: "nocoin", "dmnds" and "nodmnd". There is
  // no _fc name for this mode, nor for the design mode.
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_SC_CP = "rv_assets_ingame_coins_bfo_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_SC_CP = "rv_assets_ingame_nocoin_bfo_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_SC_CP = "rv_assets_ingame_dmnds_bfo_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_SC_CP = "rv_assets_ingame_nodmnd_bfo_cp";
  // The design mode follows the special challenges word for word, with "myd" in place of "bfo",
  // and so do its companion names.
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_MYD = "rv_assets_ingame_coins_myd";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_MYD = "rv_assets_ingame_nocoins_myd";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_MYD = "rv_assets_ingame_diamonds_myd";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_MYD = "rv_assets_ingame_nodiamond_myd";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_MYD_CP = "rv_assets_ingame_coins_myd_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_MYD_CP = "rv_assets_ingame_nocoin_myd_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_MYD_CP = "rv_assets_ingame_dmnds_myd_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_MYD_CP = "rv_assets_ingame_nodmnd_myd_cp";
  // Only versus has these. "cs" comes before the mode under W, but before the currency under WO:
  // "cs_mp_coins" and "cs_no_coins_mp".
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_CS_MP = "rv_assets_cs_mp_coins";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_CS_MP = "assets_video_cs_no_coins_mp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_CS_MP = "rv_assets_cs_mp_diamonds";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_CS_MP = "assets_video_cs_no_diamonds_mp";

  // A catalogue, by the place where it is offered.
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_W_DIAMOND_SP = "rv_lvlslt_catalog_sp_diamond";
  // Catalogues are named for diamonds only, so W and WO always speak of the diamond balance. The
  // texts read place, "catalog", mode, balance: "lvlslt" is the level selection, "ingame" the
  // running level and "lvlend" its end.
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_W_DIAMOND_MP = "rv_lvlslt_catalog_mp_diamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_W_DIAMOND_SE = "rv_lvlslt_catalog_se_diamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_W_DIAMOND_SC = "rv_lvlslt_catalog_bfo_diamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_W_DIAMOND_MYD = "rv_lvlslt_catalog_myd_diamond";
  // WO is "nodiamond" in one word wherever a mode is part of the text.
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_WO_DIAMOND_SP = "rv_lvlslt_catalog_sp_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_WO_DIAMOND_MP = "rv_lvlslt_catalog_mp_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_WO_DIAMOND_SE = "rv_lvlslt_catalog_se_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_WO_DIAMOND_SC = "rv_lvlslt_catalog_bfo_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELSELECT_WO_DIAMOND_MYD = "rv_lvlslt_catalog_myd_nodiamond";
  // The same ten combinations of mode and balance again, offered during a level.
  static constexpr const char* UNLOCK_CATALOG_INGAME_W_DIAMOND_SP = "rv_ingame_catalog_sp_diamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_W_DIAMOND_MP = "rv_ingame_catalog_mp_diamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_W_DIAMOND_SE = "rv_ingame_catalog_se_diamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_W_DIAMOND_SC = "rv_ingame_catalog_bfo_diamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_W_DIAMOND_MYD = "rv_ingame_catalog_myd_diamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_WO_DIAMOND_SP = "rv_ingame_catalog_sp_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_WO_DIAMOND_MP = "rv_ingame_catalog_mp_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_WO_DIAMOND_SE = "rv_ingame_catalog_se_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_WO_DIAMOND_SC = "rv_ingame_catalog_bfo_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_INGAME_WO_DIAMOND_MYD = "rv_ingame_catalog_myd_nodiamond";
  // And once more at the end of a level. A new mode needs two names in each of the three places,
  // and again for single items below.
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_W_DIAMOND_SP = "rv_lvlend_catalog_sp_diamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_W_DIAMOND_MP = "rv_lvlend_catalog_mp_diamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_W_DIAMOND_SE = "rv_lvlend_catalog_se_diamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_W_DIAMOND_SC = "rv_lvlend_catalog_bfo_diamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_W_DIAMOND_MYD = "rv_lvlend_catalog_myd_diamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_WO_DIAMOND_SP = "rv_lvlend_catalog_sp_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_WO_DIAMOND_MP = "rv_lvlend_catalog_mp_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_WO_DIAMOND_SE = "rv_lvlend_catalog_se_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_WO_DIAMOND_SC = "rv_lvlend_catalog_bfo_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_LEVELEND_WO_DIAMOND_MYD = "rv_lvlend_catalog_myd_nodiamond";
  // The store and the chapter selection belong to no mode, so one pair of names each is enough.
  static constexpr const char* UNLOCK_CATALOG_STORE_W_DIAMOND = "rv_store_catalog_diamond";
  // Written "no_diamond" with an underscore, unlike the texts with a mode.
  static constexpr const char* UNLOCK_CATALOG_STORE_WO_DIAMOND = "rv_store_catalog_no_diamond";
  static constexpr const char* UNLOCK_CATALOG_CHAPTERSELECT_W_DIAMOND = "rv_chpslt_catalog_diamond";
  // The constant is spelled CHAPTERSELCT, unlike its W partner and the single item names, so a
  // search for CHAPTERSELECT does not find it.
  static constexpr const char* UNLOCK_CATALOG_CHAPTERSELCT_WO_DIAMOND = "rv_chpslt_catalog_no_diamond";

  // A single item of a catalogue.
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_W_DIAMOND_SP = "rv_lvlslt_ctlg_itm_sp_diamond";
  // Repeats the places, modes and balances of the whole catalogue, with "ctlg_itm" in place of
  // "catalog". The two families must not be mixed, since one video frees a single item and the
  // other a catalogue.
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_W_DIAMOND_MP = "rv_lvlslt_ctlg_itm_mp_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_W_DIAMOND_SE = "rv_lvlslt_ctlg_itm_se_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_W_DIAMOND_SC =
      "rv_lvlslt_ctlg_itm_bfo_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_W_DIAMOND_MYD =
      "rv_lvlslt_ctlg_itm_myd_diamond";
  // WO is shortened to "nodiamnd" in the item texts with a mode, where the whole catalogue has
  // "nodiamond".
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_WO_DIAMOND_SP =
      "rv_lvlslt_ctlg_itm_sp_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_WO_DIAMOND_MP =
      "rv_lvlslt_ctlg_itm_mp_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_WO_DIAMOND_SE =
      "rv_lvlslt_ctlg_itm_se_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_WO_DIAMOND_SC =
      "rv_lvlslt_ctlg_itm_bfo_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELSELECT_WO_DIAMOND_MYD =
      "rv_lvlslt_ctlg_itm_myd_nodiamnd";
  // Items offered during a level, in the same order as at the level selection: first W for the
  // five modes, then WO.
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_W_DIAMOND_SP = "rv_ingame_ctlg_itm_sp_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_W_DIAMOND_MP = "rv_ingame_ctlg_itm_mp_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_W_DIAMOND_SE = "rv_ingame_ctlg_itm_se_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_W_DIAMOND_SC = "rv_ingame_ctlg_itm_bfo_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_W_DIAMOND_MYD = "rv_ingame_ctlg_itm_myd_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_WO_DIAMOND_SP = "rv_ingame_ctlg_itm_sp_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_WO_DIAMOND_MP = "rv_ingame_ctlg_itm_mp_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_WO_DIAMOND_SE = "rv_ingame_ctlg_itm_se_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_WO_DIAMOND_SC = "rv_ingame_ctlg_itm_bfo_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_INGAME_WO_DIAMOND_MYD = "rv_ingame_ctlg_itm_myd_nodiamnd";
  // Items offered at the end of a level, again with "nodiamnd" for WO.
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_W_DIAMOND_SP = "rv_lvlend_ctlg_itm_sp_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_W_DIAMOND_MP = "rv_lvlend_ctlg_itm_mp_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_W_DIAMOND_SE = "rv_lvlend_ctlg_itm_se_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_W_DIAMOND_SC = "rv_lvlend_ctlg_itm_bfo_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_W_DIAMOND_MYD = "rv_lvlend_ctlg_itm_myd_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_WO_DIAMOND_SP = "rv_lvlend_ctlg_itm_sp_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_WO_DIAMOND_MP = "rv_lvlend_ctlg_itm_mp_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_WO_DIAMOND_SE = "rv_lvlend_ctlg_itm_se_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_WO_DIAMOND_SC = "rv_lvlend_ctlg_itm_bfo_nodiamnd";
  static constexpr const char* UNLOCK_CATALOG_ITEM_LEVELEND_WO_DIAMOND_MYD =
      "rv_lvlend_ctlg_itm_myd_nodiamnd";
  // Without a mode, as for the whole catalogue. The WO texts here and for the chapter selection
  // write "nodiamond" in full and in one word.
  static constexpr const char* UNLOCK_CATALOG_ITEM_STORE_W_DIAMOND = "rv_store_ctlg_itm_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_STORE_WO_DIAMOND = "rv_store_ctlg_itm_nodiamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_CHAPTERSELECT_W_DIAMOND = "rv_chpslt_ctlg_itm_diamond";
  static constexpr const char* UNLOCK_CATALOG_ITEM_CHAPTERSELECT_WO_DIAMOND = "rv_chpslt_ctlg_itm_nodiamond";

  // In treat events: {0} is the short name of the event, see FormatTextWithSEEventShortName.
  static constexpr const char* REWARD_BOX_ID_FT = "rv_multiplier_{0}";
  // WT in the name does not limit it to one event: {0} becomes "wt" or "ff", so this gives
  // "rv_assets_ingame_coins_wt" or "rv_assets_ingame_coins_ff". Requested without the replacement,
  // the braces would go out as part of the name.
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_WT = "rv_assets_ingame_coins_{0}";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_WT_CP = "rv_assets_ingame_coins_{0}_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_COIN_WT_fc = "rv_assets_ingame_coins_{0}_fc";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_WT = "rv_assets_ingame_nocoins_{0}";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_WT_CP = "rv_assets_ingame_nocoins_{0}_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_COIN_WT_fc = "rv_assets_ingame_nocoins_{0}_fc";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_WT = "rv_assets_ingame_diamonds_{0}";
  // The tray templates use the short forms of special events, "diamond" and "nodmnds", with {0}
  // where "se" stands there.
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_WT_CP = "rv_assets_ingame_diamond_{0}_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_W_DIAMOND_WT_fc = "rv_assets_ingame_diamond_{0}_fc";
  // Singular, as for special challenges and the design mode, and not "nodiamonds" as for special
  // events.
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_WT = "rv_assets_ingame_nodiamond_{0}";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_WT_CP = "rv_assets_ingame_nodmnds_{0}_cp";
  static constexpr const char* UNLOCK_OUTFIT_ID_WO_DIAMOND_WT_fc = "rv_assets_ingame_nodmnds_{0}_fc";
  // The discount templates match the special event texts part for part, with {0} in place of "se".
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_FT = "dis_by_rv_coins_sufftray_{0}";
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_FT_CP = "dis_by_rv_coins_sufftray_{0}_cp";
  static constexpr const char* DISCOUNT_OUTFIT_W_COIN_RV_FT_fc = "dis_by_rv_coins_sufftray_{0}_fc";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_FT = "dis_by_rv_dmnds_sufftray_{0}";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_FT_CP = "dis_by_rv_dmnds_sufftray_{0}_cp";
  static constexpr const char* DISCOUNT_OUTFIT_W_DIAMOND_RV_FT_fc = "dis_by_rv_dmnds_sufftray_{0}_fc";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_FT = "dis_by_rv_coins_insufftray_{0}";
  // Here too the tray changes the words before it: "coin_insuftray" with a tray,
  // "coins_insufftray" without.
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_FT_CP = "dis_by_rv_coin_insuftray_{0}_cp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_COIN_RV_FT_fc = "dis_by_rv_coin_insuftray_{0}_fc";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_FT = "dis_by_rv_dmnds_insufftray_{0}";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_FT_CP = "dis_by_rv_dmnd_insuftray_{0}_cp";
  static constexpr const char* DISCOUNT_OUTFIT_WO_DIAMOND_RV_FT_fc = "dis_by_rv_dmnd_insuftray_{0}_fc";
  // Keeps the spelling of the other surprise rewards, with the event in the place of the mode.
  static constexpr const char* SURPRISE_REWARD_RV_FT = "suprise_reward_rv_{0}";
  // Exists only as a template, for no regular mode: "rv_times_up_ff" or "rv_times_up_wt".
  static constexpr const char* RUDEDIZA_REVIVE_RV_ID = "rv_times_up_{0}";
  // The only text here that begins with {0}, so the short name comes first: "wt_event_name" or
  // "ff_event_name".
  static constexpr const char* WT_EVENT_NAME_KEY = "{0}_event_name";
};
