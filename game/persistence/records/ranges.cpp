/*
 * Pulls the numbers of both saved records into their limits by expanding each field list into one
 * statement per field, chosen by the field's kind.
 */
#include "game/persistence/records/ranges.h"

#include <algorithm>

#include "game/persistence/records/game_data.h"
#include "game/persistence/records/player_state.h"

namespace {

// Four counts at this limit add up to 2,000,000,000, which still fits a 32-bit int.
constexpr int kLargestCount = 500'000'000;

void Limit(int& value, int low, int high) { value = std::clamp(value, low, high); }

// Whole numbers count something; -1 stands for none.
void LimitCount(int& value) { Limit(value, -1, kLargestCount); }
// Takes the fields of other types and leaves them alone; for an int the overload above wins.
void LimitCount(auto&) {}

}  // namespace

int CountInRange(int count) { return std::clamp(count, 0, kLargestCount); }

#define FIELD(type, name, value) LimitCount(record.name);
#define LIMITED(name, low, high) Limit(record.name, low, high);

void BringIntoRange(GameDataScriptObj& record) {
#define PLAIN_ID(name)
#include "game/persistence/records/game_data.fields"
}

void BringIntoRange(PlayerStateScriptObj& record) {
// With INT_MAX on top, only negative amounts change.
#define AMOUNT(name, value) Limit(record.name, 0, INT_MAX);
#define LEGACY FIELD
#define TWIN FIELD
#include "game/persistence/records/player_state.fields"

  // Here -1 has no meaning, so it becomes 0 too.
  for (int* count : {&record.LevelsPlayed, &record.MultiPlayerLevelsPlayed}) *count = CountInRange(*count);
  for (TableData& category : record.tableProgression.tableDatas)
    for (ProgressionData& item : category.itemDatas)
      for (int* count : {&item.totalVideo, &item.totalVideo_RV, &item.totalVideo_IRV, &item.mydFreeItemCount})
        *count = CountInRange(*count);
}
