#pragma once
// Named values over the fields of the saved records: the persistent part of the tunables hub.
//
//   QorvGameConstants::GamePlayCount = QorvGameConstants::GamePlayCount + 1;
//
// Setting changes memory only; callers save afterwards.
#include <algorithm>
#include <string>
#include <utility>

#include "game/persistence/saved_records.h"

namespace saved {

template <auto field>
struct Owner;
template <class Record, class Type, Type Record::*field>
struct Owner<field> {
  using Value = Type;
  static Type& Get() {
    if constexpr (std::is_same_v<Record, PlayerStateScriptObj>)
      return SavedRecords::PlayerState().*field;
    else
      return SavedRecords::GameData().*field;
  }
};

// What a setter makes of its value before it stores it.
template <auto field>
struct Rule {
  template <class Value>
  static Value Stored(Value value) {
    return value;
  }
};
struct AtLeastZero {
  static int Stored(int value) { return std::max(value, 0); }
};
template <>
struct Rule<&GameDataScriptObj::PendingReward> : AtLeastZero {};
template <>
struct Rule<&GameDataScriptObj::CoinsEarnedForRewards> : AtLeastZero {};
template <>
struct Rule<&GameDataScriptObj::DiamondsEarnedForRewards> : AtLeastZero {};
// There are 174 versus levels.
template <>
struct Rule<&PlayerStateScriptObj::MultiPlayerLevelsPlayed> {
  static int Stored(int value) { return std::min(value, 174); }
};
// Player ids become parts of file names, where a colon has no place.
template <>
struct Rule<&GameDataScriptObj::GooglePlayerId> {
  static std::string Stored(std::string id) {
    std::ranges::replace(id, ':', '_');
    return id;
  }
};

// One named value: reads and writes its field.
template <auto field>
struct Value {
  using Type = typename Owner<field>::Value;
  operator const Type&() const { return Owner<field>::Get(); }
  const Type& operator()() const { return Owner<field>::Get(); }
  // The field itself, for lists and nested records that are changed in place.
  Type& Edit() const { return Owner<field>::Get(); }
  const Value& operator=(Type value) const {
    Owner<field>::Get() = Rule<field>::Stored(std::move(value));
    return *this;
  }
  const Value& operator+=(const Type& more) const { return *this = static_cast<Type>((*this)() + more); }
};

// A value of the player record whose live twin is in the game data; only the update copy reads it.
template <auto field>
struct ReadOnly {
  using Type = typename Owner<field>::Value;
  operator const Type&() const { return Owner<field>::Get(); }
  const Type& operator()() const { return Owner<field>::Get(); }
};

}  // namespace saved

// The tunables hub derives from this. Every field of the saved records is a value of its own name; those under
// another name stand at the end.
struct SavedProperties {
#define FIELD(type, name, value) static constexpr saved::Value<&GameDataScriptObj::name> name{};
#include "game/persistence/records/game_data.fields"
#undef FIELD
#define FIELD(type, name, value) static constexpr saved::Value<&PlayerStateScriptObj::name> name{};
#define LEGACY(type, name, value) static constexpr saved::ReadOnly<&PlayerStateScriptObj::name> name##ReadOnly{};
#define TWIN(type, name, value)
#include "game/persistence/records/player_state.fields"
#undef TWIN
#undef LEGACY
#undef FIELD

  static constexpr saved::Value<&GameDataScriptObj::WiningScore> WinningScore{};
  static constexpr saved::Value<&GameDataScriptObj::dontShowPNS> DontShowPNS{};
  static constexpr saved::Value<&GameDataScriptObj::showTagCount> SHOW_TAG_COUNT{};
  static constexpr saved::Value<&GameDataScriptObj::bonusStates> BonusStates{};
  static constexpr saved::Value<&GameDataScriptObj::totalRevenue> TotalRevenue{};
  static constexpr saved::Value<&GameDataScriptObj::GracePlays> GracePlay{};
  static constexpr saved::Value<&PlayerStateScriptObj::totalRevenueLTV> TotalRevenueLTV{};
  static constexpr saved::Value<&PlayerStateScriptObj::totalBannerRevenueLTV> TotalBannerRevenueLTV{};
  static constexpr saved::Value<&PlayerStateScriptObj::totalInterstitialRevenueLTV> TotalInterstitialRevenueLTV{};
  static constexpr saved::Value<&PlayerStateScriptObj::totalRewardedRevenueLTV> TotalRewardedRevenueLTV{};
  static constexpr saved::Value<&PlayerStateScriptObj::WeddingPlannerBgHelpShown> IsWeddingPlannerBgHelpShown{};
  static constexpr saved::Value<&PlayerStateScriptObj::WeddingPlannerDressupHelpShown>
      IsWeddingPlannerDressupHelpShown{};
  static constexpr saved::Value<&PlayerStateScriptObj::WeddingPlannerMusicpHelpShown> IsWeddingPlannerMusicpHelpShown{};
  static constexpr saved::Value<&PlayerStateScriptObj::MakeUpEventFtueShown> IsMakeUpEventFtueShown{};
  static constexpr saved::Value<&PlayerStateScriptObj::filterFtueShown> IsFilterFtueShown{};
  static constexpr saved::Value<&PlayerStateScriptObj::MentorStylistScoreFtueShown> IsMentorStylistScoreFtueShown{};
  static constexpr saved::Value<&PlayerStateScriptObj::scratchCardProgression> ScratchCardProgression{};
  static constexpr saved::Value<&PlayerStateScriptObj::spinWheelProgression> SpinWheelProgression{};
  static constexpr saved::Value<&PlayerStateScriptObj::specialEventSetProgression> SpecialEventSetProgression{};
  static constexpr saved::Value<&PlayerStateScriptObj::specialChallengeSetProgression> SpecialChallengeSetProgression{};
  static constexpr saved::Value<&PlayerStateScriptObj::surpriseRewardProgress> GetSurpriseRewardProgress{};
  static constexpr saved::Value<&PlayerStateScriptObj::lastPlayedData> GetLastPlayedData{};

  static int GetSTDCurrentLevel() { return SavedRecords::PlayerState().spotTheDifferenceProgress.currentLevel; }
  static void SetLastPlayedData(int level, GameMode gameMode) {
    SavedRecords::PlayerState().lastPlayedData = {level, gameMode};
  }

  // Brings the values that lived in the player record until version 7.5 over to the game data. Runs once, in the
  // update from an older version.
  static void UpdateGameDataFromPlayerState();
};
