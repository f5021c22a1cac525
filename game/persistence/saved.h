#pragma once
// Named values over the fields of the saved records: settings and facts that survive restarts.
//
//   ++Saved::GamePlayCount;
//
// Setting one changes memory only; whoever changed it saves.
#include <algorithm>
#include <climits>
#include <cstdint>

#include "engine/core/event.h"
#include "game/persistence/saved_records.h"

// A number that is stored as it is when it lies within its limits, and as the nearest limit otherwise.
template <auto field, int low, int high>
struct LimitedNumber {
  operator int() const { return SavedRecords::Field<field>(); }
  const LimitedNumber& operator=(int value) const {
    SavedRecords::Field<field>() = value < low ? low : value > high ? high : value;
    return *this;
  }
  const LimitedNumber& operator+=(int more) const { return *this = *this + more; }
};

// Money of the player: never below 0, and never more than a whole number can hold. Whoever shows it hears of
// each change:
//
//   Saved::CoinBalance.changed.Add(this, &Header::ShowCoins);
template <auto field>
struct Amount {
  operator int() const { return SavedRecords::Field<field>(); }
  const Amount& operator=(int value) const { return Set(value); }
  const Amount& operator+=(int more) const { return Set(std::int64_t{*this} + more); }
  const Amount& operator-=(int less) const { return Set(std::int64_t{*this} - less); }

  static inline engine::Event<int> changed;  // with the new amount

 private:
  const Amount& Set(std::int64_t value) const {
    int& amount = SavedRecords::Field<field>();
    amount = static_cast<int>(std::clamp<std::int64_t>(value, 0, INT_MAX));
    changed.Raise(amount);
    return *this;
  }
};

// An id that becomes part of file names, where a colon has no place: it is kept with underscores.
template <auto field>
struct PlainId {
  operator std::string() const { return Plain(SavedRecords::Field<field>()); }
  const PlainId& operator=(std::string id) const {
    SavedRecords::Field<field>() = Plain(std::move(id));
    return *this;
  }

 private:
  static std::string Plain(std::string id) {
    for (char& c : id)
      if (c == ':') c = '_';
    return id;
  }
};

// Writes the player's data, without the cloud.
void SaveOnThisDevice();

// A flag that is saved as soon as it is set.
template <auto field>
struct SavingFlag {
  operator bool() const { return SavedRecords::Field<field>(); }
  const SavingFlag& operator=(bool value) const {
    SavedRecords::Field<field>() = value;
    SaveOnThisDevice();
    return *this;
  }
};

// Every field of the saved records is a value of its own name; a value that moved from the player record to
// the game data is there twice, the old one with the ending ReadOnly.
struct Saved {
#define FIELD(type, name, value) static inline auto& name = SavedRecords::GameData().name;
#define LIMITED(name, low, high) static constexpr LimitedNumber<&GameDataScriptObj::name, low, high> name{};
#define PLAIN_ID(name) static constexpr PlainId<&GameDataScriptObj::name> name{};
#include "game/persistence/records/game_data.fields"
#undef PLAIN_ID
#undef LIMITED
#undef FIELD
#define FIELD(type, name, value) static inline auto& name = SavedRecords::PlayerState().name;
#define AMOUNT(name, value) static constexpr Amount<&PlayerStateScriptObj::name> name{};
#define LEGACY(type, name, value) static inline const auto& name##ReadOnly = SavedRecords::PlayerState().name;
#define TWIN(type, name, value)
#include "game/persistence/records/player_state.fields"
#undef TWIN
#undef LEGACY
#undef AMOUNT
#undef FIELD

  // Values whose name is not that of their field.
  static inline auto& WinningScore = SavedRecords::GameData().WiningScore;
  static inline auto& DontShowPNS = SavedRecords::GameData().dontShowPNS;
  static inline auto& SHOW_TAG_COUNT = SavedRecords::GameData().showTagCount;
  static inline auto& BonusStates = SavedRecords::GameData().bonusStates;
  static inline auto& TotalRevenue = SavedRecords::GameData().totalRevenue;
  static inline auto& GracePlay = SavedRecords::GameData().GracePlays;
  static inline auto& LatestVersion = SavedRecords::GameData().LatestVersionAndroid;
  static inline auto& WatchVideoButtonPos = SavedRecords::GameData().WatchVideoButtonPosition;
  static inline auto& TotalRevenueLTV = SavedRecords::PlayerState().totalRevenueLTV;
  static inline auto& TotalBannerRevenueLTV = SavedRecords::PlayerState().totalBannerRevenueLTV;
  static inline auto& TotalInterstitialRevenueLTV = SavedRecords::PlayerState().totalInterstitialRevenueLTV;
  static inline auto& TotalRewardedRevenueLTV = SavedRecords::PlayerState().totalRewardedRevenueLTV;
  static inline auto& IsWeddingPlannerBgHelpShown = SavedRecords::PlayerState().WeddingPlannerBgHelpShown;
  static inline auto& IsWeddingPlannerDressupHelpShown =
      SavedRecords::PlayerState().WeddingPlannerDressupHelpShown;
  static inline auto& IsWeddingPlannerMusicpHelpShown =
      SavedRecords::PlayerState().WeddingPlannerMusicpHelpShown;
  static inline auto& IsMakeUpEventFtueShown = SavedRecords::PlayerState().MakeUpEventFtueShown;
  static constexpr SavingFlag<&PlayerStateScriptObj::RudeDizaFtueShown> IsRudeDizaFtueShown{};
  static inline const auto& GetAllItemUnlockedByCoin = SavedRecords::PlayerState().itemsUnlocked;
  static inline auto& IsFilterFtueShown = SavedRecords::PlayerState().filterFtueShown;
  static inline auto& IsMentorStylistScoreFtueShown = SavedRecords::PlayerState().MentorStylistScoreFtueShown;
  static inline auto& ToggleCanvasPanelShift = SavedRecords::PlayerState().CanvasShift;
  static inline auto& ScratchCardProgression = SavedRecords::PlayerState().scratchCardProgression;
  static inline auto& SpinWheelProgression = SavedRecords::PlayerState().spinWheelProgression;
  static inline auto& SpecialEventSetProgression = SavedRecords::PlayerState().specialEventSetProgression;
  static inline auto& SpecialChallengeSetProgression =
      SavedRecords::PlayerState().specialChallengeSetProgression;
  static inline auto& GetSurpriseRewardProgress = SavedRecords::PlayerState().surpriseRewardProgress;
  static inline auto& GetLastPlayedData = SavedRecords::PlayerState().lastPlayedData;

  static int GetSTDCurrentLevel() {
    return SavedRecords::PlayerState().spotTheDifferenceProgress.currentLevel;
  }
  static void SetLastPlayedData(int level, GameMode gameMode) {
    SavedRecords::PlayerState().lastPlayedData = {level, gameMode};
  }

  // Brings the values that lived in the player record until version 7.5 over to the game data. It does so
  // once in the life of an installation: later they would replace newer ones.
  static void UpdateGameDataFromPlayerState();
};
