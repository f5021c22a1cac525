#include <span>

#include "game/foundation/constants/run_state.h"
#include "game/foundation/services/player_prefs.h"
#include "game/persistence/player/qorv_player_state.h"

using Prefs = PlayerPrefsWrapper;

namespace {

// A rotation: the setting that counts its steps, and how many there are.
struct Rotation {
  const char* place;
  int steps;
  // The chapters in turn and the setting for the present one; without them the place is the chapter.
  const char* chapter = nullptr;
  std::span<const int> order;

  void GoTo(int step) const {
    Prefs::SetInt(place, step);
    if (chapter) Prefs::SetInt(chapter, order[step]);
  }
  void GoOn() const {
    int next = Prefs::GetInt(place, 0) + 1;
    GoTo(next < 0 || next >= steps ? 0 : next);
  }
};

constexpr int kTreatChapters[] = {15, 9};
constexpr int kTimedChapters[] = {1, 0, 2};
const Rotation kRotations[] = {{"vuvudorEdadeLevelIndex", 2, "vuvudorEdadeIndex", kTreatChapters},
                               {"rudeDizaLevelIndex", 3, "rudeDizaIndex", kTimedChapters},
                               {"SEChapterSelectIndex", 38},
                               {"FFOChapterSelectIndex", 11}};

}  // namespace

int QorvPlayerState::vuvudorEdadeIndex() { return Prefs::GetInt("vuvudorEdadeIndex", 24); }
int QorvPlayerState::rudeDizaIndex() { return Prefs::GetInt("rudeDizaIndex", 0); }
int QorvPlayerState::SE_ChapterSelect_Index() { return Prefs::GetInt("SEChapterSelectIndex", 0); }
int QorvPlayerState::FFo_ChapterSelect_Index() { return Prefs::GetInt("FFOChapterSelectIndex", 0); }

void QorvPlayerState::IncrementSE_FFO_FT_ChapterSelectIndex() {
  // They begin anew after each update of the app.
  bool isNew = Prefs::GetInt("isVuvudorEdadeIndexUpdated", 0) == 0 || RunState::HasPlayerUpdatedVersion;
  for (const Rotation& rotation : kRotations) {
    if (isNew) rotation.GoTo(0);
    else rotation.GoOn();
  }
  Prefs::SetInt("isVuvudorEdadeIndexUpdated", 1);
  RunState::HasPlayerUpdatedVersion = false;
}

bool QorvPlayerState::IsDiamondUpdateShown() { return Prefs::GetInt("HasShownDiamondUpdate", 0) == 1; }
void QorvPlayerState::SetDiamondUpdateShown(bool isShown) { Prefs::SetInt("HasShownDiamondUpdate", isShown); }
