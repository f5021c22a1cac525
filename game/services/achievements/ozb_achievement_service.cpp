/*
 * Reports its own set of achievements in two ways. Kinds that are simply reached go through
 * TryUnlock, which reports them, or queues them by name in the settings while the player is signed
 * out; FlushPending works that queue off. The incremental kinds go through SyncIncremental, which
 * sends a total computed from saved counters and so needs no queue. What was reported is kept in
 * Saved::OzbAchievements, and PersistSave copies that into the player's record.
 */
#include "game/services/achievements/ozb_achievement_service.h"

#include <algorithm>
#include <iterator>
#include <sstream>
#include <utility>

#include "engine/core/log.h"
#include "engine/settings/settings.h"
#include "game/persistence/saved.h"
#include "game/services/sign_in/games_account.h"
#include "platform/games/games.h"

using Kind = OzbAchievementKind;
using Record = OzbAchievementSaveData;

namespace {

// In the order of the kinds.
constexpr bool Record::*kFlags[] = {
    &Record::FirstWalk,      &Record::WeddingCrasher,  &Record::BridesmaidsBouquet, &Record::MagicalMoment,
    &Record::EyesOnTheBride, &Record::ItsInTheDetails, &Record::TellTheWorld,       &Record::TrousseauQueen,
    &Record::TakeTheVeil,    &Record::IcingOnTheCake};

// The number of the kind is the index, so a new kind needs its flag at the same place in kFlags.
bool& IsReported(Kind kind) { return Saved::OzbAchievements.*kFlags[static_cast<int>(kind)]; }

}  // namespace

std::string OzbAchievementIds::For(Kind kind) { return "ozb_" + std::string(engine::NameOf(kind)); }

bool OzbAchievementIds::IsIncremental(Kind kind) {
  return kind == Kind::EyesOnTheBride || kind == Kind::TellTheWorld;
}

void OzbAchievementService::TryUnlock(Kind kind) {
  if (OzbAchievementIds::IsIncremental(kind)) return SyncIncremental(kind);
  if (IsReported(kind)) return;
  if (!GooglePlus::IsSignedIn()) return Enqueue(kind);
  const std::string id = OzbAchievementIds::For(kind);
  // The unlock is made by an argument of the log line, so whoever removes the line removes the
  // unlock with it.
  engine::LogInfo("OZB Achievement unlock {} success={}", id,
                  platform::Games().Unlock(id, s_iosBannerAllowed));
  IsReported(kind) = true;
  PersistSave();
}

void OzbAchievementService::SyncIncremental(Kind kind) {
  Record& record = Saved::OzbAchievements;
  int& reported = kind == Kind::EyesOnTheBride ? record.EyesStepsReported : record.TellTheWorldStepsReported;
  const int steps = std::clamp(GetIncrementalProgress(kind), 0, OzbAchievementIds::IncrementalMaxSteps);
  // Totals are sent, not differences: with 4 reported and 6 reached, it sends 6. An equal or lower
  // total sends nothing, and neither does zero.
  if (reported >= steps || !GooglePlus::IsSignedIn()) return;
  const std::string id = OzbAchievementIds::For(kind);
  engine::LogInfo("OZB Achievement steps {} steps={} success={}", id, steps,
                  platform::Games().SetStepsAtLeast(id, steps));
  reported = steps;
  // The flag waits for the last step; until then only the step count moves.
  IsReported(kind) = steps == OzbAchievementIds::IncrementalMaxSteps;
  PersistSave();
}

int OzbAchievementService::GetIncrementalProgress(Kind kind) {
  return kind == Kind::EyesOnTheBride ? Saved::MultiplayerWinCounter : CountWeddingTreatsCompleted();
}

int OzbAchievementService::CountWeddingTreatsCompleted() {
  int levels = 0;
  // Counts only events of type 0, and takes a negative count as none: 3, -1 and 4 give 7.
  for (const auto& event : Saved::SpecialEventSetProgression.eventSetsProgression)
    if (event.specialEventType == 0) levels += std::max(event.levelsPlayed, 0);
  return levels;
}

void OzbAchievementService::TryCatchUpMilestones() {
  s_iosBannerAllowed = false;
  const int looks = Saved::SubmitImageCounter, items = Saved::ItemUnlockCounter;
  const std::pair<Kind, bool> milestones[] = {{Kind::FirstWalk, looks > 0},
                                              {Kind::WeddingCrasher, items > 0},
                                              {Kind::BridesmaidsBouquet, looks >= BouquetThreshold},
                                              {Kind::MagicalMoment, Saved::MultiPlayerLevelsPlayed > 0},
                                              {Kind::ItsInTheDetails, Saved::AchievementScoredAboveEight},
                                              {Kind::TrousseauQueen, items >= TrousseauThreshold},
                                              {Kind::TakeTheVeil, Saved::LockedItemCount < 1},
                                              {Kind::IcingOnTheCake, looks >= IcingThreshold}};
  // Kinds reported earlier drop out in TryUnlock, so running this again does not send them twice.
  for (const auto& [kind, isReached] : milestones)
    if (isReached) TryUnlock(kind);
  SyncIncremental(Kind::EyesOnTheBride);
  SyncIncremental(Kind::TellTheWorld);
  Saved::OzbAchievements.CatchUpDone = true;
  PersistSave();
}

void OzbAchievementService::PersistSave() {
  SavedRecords::PlayerState().OzbAchievements = Saved::OzbAchievements;
}

// --- The queue. No kind is in it twice, so it holds ten at most ---

std::vector<Kind> OzbAchievementService::LoadPending() {
  std::vector<Kind> kinds;
  std::istringstream names(engine::Settings::GetText(PendingPrefsKey));
  // Names that match no kind are dropped, and so are repeats, so the list holds valid kinds
  // whatever the text says.
  for (std::string name; std::getline(names, name, ',');)
    for (int number = 0; number < std::ssize(kFlags); ++number)
      if (const Kind kind{number}; engine::NameOf(kind) == name && !std::ranges::count(kinds, kind))
        kinds.push_back(kind);
  return kinds;
}

void OzbAchievementService::SavePending(const std::vector<Kind>& kinds) {
  std::string names;
  for (Kind kind : kinds) names.append(names.empty() ? "" : ",").append(engine::NameOf(kind));
  engine::Settings::SetText(PendingPrefsKey, names);
  engine::Settings::Save();
}

void OzbAchievementService::Enqueue(Kind kind) {
  std::vector<Kind> kinds = LoadPending();
  if (std::ranges::count(kinds, kind)) return;
  kinds.push_back(kind);
  SavePending(kinds);
}

void OzbAchievementService::FlushPending() {
  // Signed out, TryUnlock would put kinds back into the queue, and the empty save below would then
  // wipe them all.
  if (!GooglePlus::IsSignedIn()) return;
  for (Kind kind : LoadPending()) TryUnlock(kind);
  SavePending({});
}
