/*
 * Builds the tables that describe the two saved records and three of their nested structs field by
 * field. The records expand the same .fields lists that declare their members, so a field added to
 * a list is described as well. The nested structs name their fields by hand.
 */
#include "game/gamedata/look/event_info.h"
#include "game/persistence/records/game_data.h"
#include "game/persistence/records/player_state.h"

using engine::FieldInfo;
using engine::TypeInfo;

namespace {
// The base link adds the description of fileName, which both records inherit.
TypeInfo Record(std::string_view name, std::span<const FieldInfo> fields) {
  TypeInfo info{name, TypeInfo::Kind::Record};
  info.fields = fields;
  info.base = &engine::TypeOf<BaseScriptableObject>;
  return info;
}
}  // namespace

// Type and first value are dropped, since the struct has already declared the member with them.
#define FIELD(type, name, value) DESCRIBE_FIELD(Owner, name)
#define LIMITED(name, low, high) DESCRIBE_FIELD(Owner, name)
#define PLAIN_ID(name) DESCRIBE_FIELD(Owner, name)

// The pointer only selects the overload and is never read.
const TypeInfo& DescribeType(const PlayerStateScriptObj*) {
  using Owner = PlayerStateScriptObj;
  // Static, because Record receives a span that does not own these entries; they have to outlive
  // the call.
  static const std::vector<FieldInfo> fields{
#define AMOUNT(name, value) DESCRIBE_FIELD(Owner, name)
#define LEGACY FIELD
#define TWIN FIELD
#include "game/persistence/records/player_state.fields"
#undef TWIN
#undef LEGACY
#undef AMOUNT
  };
  static const TypeInfo info = Record("PlayerStateScriptObj", fields);
  return info;
}

const TypeInfo& DescribeType(const GameDataScriptObj*) {
  using Owner = GameDataScriptObj;
  static const std::vector<FieldInfo> fields{
#include "game/persistence/records/game_data.fields"
  };
  static const TypeInfo info = Record("GameDataScriptObj", fields);
  return info;
}

#undef PLAIN_ID
#undef LIMITED
#undef FIELD

// These structs hold pointers to EventInfo, which their headers only forward-declare; its full
// header is included here. A new member has to be added to the list as well.
DESCRIBE_HERE(SpecialEventProgression, eventID, eventEndTime, levelsPlayed, currentStars, rewardsClaimed,
              hasUserEntered, lastLevelPlayed, totalLevelPlayed, endPopupShown, seIAPPopupShown,
              seItemTapCount, seLockedItemTapCount, dressesUnlocked, specialEventType,
              useNewEventHeadersAndTitles, bundleName, ftItemTapCount, ftIapPopupShown, infoPopupSeen,
              specialEventInfos, ft70TickRemapVersion, completedAtTime)
namespace Qorv::SpecialChallenge {
DESCRIBE_HERE(SpecialChallengeProgression, eventID, eventEndTime, levelsPlayed, currentStars, levelWons,
              rewardsClaimed, hasUserEntered, lastLevelPlayed, totalLevelPlayed, endPopupShown,
              challengeInfos, dressesUnlocked, challengeType, useNewEventHeadersAndTitles, bundleName,
              infoPopupSeen, completedAtTime)
}  // namespace Qorv::SpecialChallenge
DESCRIBE_HERE(MYDSubmitted, key, version, levelID, mode, eventInfo, screenshotUrl, theme, modelId,
              currentSkintone, isUpdated, sequenceNumber, score)
