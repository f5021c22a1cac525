/*
 * Keeps the count of which canvases of a level the player has used and closes the cycle when none
 * is left. Each use goes into one set and is followed at once by the test for closing, so the set,
 * the anchor and the open canvas have to be right before a use is reported. Eligibility is worked
 * out afresh on every question from the kind of level and the mandatory items as last noted. When
 * the tray rule behind IsOn is off, the cycle counts as closed from the start, and use is read
 * from the look instead of the set.
 */
#include "game/styling/cycle/canvas_cycle.h"

#include <algorithm>

#include "engine/core/log.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"

using MyGame::Category;
using Qorv::GameManager;

namespace {

bool IsOn() { return TrayRules::IsDoneAfterAllCanvasesActive(); }
// Index 0 or below counts as bare, and so does every canvas while there is no current look.
bool Wears(Category category) {
  return GameManager::currentPlayerEvent && GameManager::currentPlayerEvent->getDressIndex(category) > 0;
}

}  // namespace

// In design mode the anchor depends on the mandatory items as last noted, because customisable
// canvases are passed over until those are applied. The choices of "none" are not reset here.
void CanvasCycle::CaptureFirstEligibleCanvas() {
  m_playerUsedCanvases.clear();
  m_cycleCompleted = m_cycleMayRecloseInPlace = false;
  m_firstEligibleCanvas = Category::None;
  const auto& canvases = GameManager::ItemCategory;
  auto first = std::ranges::find_if(canvases, [this](Category it) { return IsEligibleAdvanceTarget(it); });
  // The anchor then stays None, which UpdateCycleCompletion takes as being on the anchor wherever
  // the player is.
  if (first == canvases.end()) return;
  m_firstEligibleCanvas = *first;
  engine::LogInfo("CaptureFirstEligibleCanvas: {} (index {})", engine::NameOf(*first),
                  first - canvases.begin());
}

bool CanvasCycle::IsEligibleAdvanceTarget(Category category) const {
  using enum MyGame::Category;
  if (category == Skintone || category == None || category == AI2DStylist || IsAfterTheLook(category))
    return false;
  if (IsMakeupLevel() && !UsesMakeupSidePanel(category)) return false;
  // In design mode the customisable canvases join only once the mandatory items are on. The set of
  // eligible canvases can therefore grow in the middle of a level.
  return !(IsDesignMode() && IsMYDCustomisableCategory(category) && !AllMandatoryItemApplied());
}

bool CanvasCycle::IsCategoryUsed(Category category) const {
  // With the rule on, what the look wears does not count by itself: the player must have used the
  // canvas or left it at "none".
  return IsNoneChoice(category) || (IsOn() ? m_playerUsedCanvases.contains(category) : Wears(category));
}

// Canvases that take no part are passed over, so a level without eligible ones counts as seen.
bool CanvasCycle::AreAllCanvasesSeen() const {
  return std::ranges::all_of(GameManager::ItemCategory, [this](Category category) {
    return !IsEligibleAdvanceTarget(category) || IsCategoryUsed(category);
  });
}

void CanvasCycle::MarkCanvasUsedByPlayer(Category category) {
  using enum MyGame::Category;
  if (!IsOn() || category == Skintone || category == None || category == AI2DStylist) return;
  // Insert first: the test for closing reads this set, and the last canvas would otherwise still
  // look unused.
  m_playerUsedCanvases.insert(category);
  UpdateCycleCompletion();
}

void CanvasCycle::RegisterNoneSelection(Category category, const std::string& analyticsAssetId) {
  // Stored before the use is marked. When MarkCanvasUsedByPlayer turns back early, this entry
  // alone makes the canvas count as used.
  NoneSelectedAssetIds[category] = analyticsAssetId;
  MarkCanvasUsedByPlayer(category);
}

// IsNoneChoice also reads the two run flags, so they must fall together with the entry. The set of
// used canvases is left alone.
void CanvasCycle::ClearNoneSelection(Category category) {
  NoneSelectedAssetIds.erase(category);
  if (category == Category::Music) RunState::goWithoutMusic = false;
  if (category == Category::Companion) RunState::goAloneCompanion = false;
}

bool CanvasCycle::IsNoneChoice(Category category) const {
  return NoneSelectedAssetIds.contains(category) ||
         (category == Category::Companion && RunState::goAloneCompanion) ||
         (category == Category::Music && RunState::goWithoutMusic);
}

// Example with dress-up canvases D1, D2, D3 and make-up M1, listed as D1, D2, M1, D3: after D2
// come D3, M1, D1. The canvas itself is not offered, since the ranges for its own section leave it
// out.
std::vector<Category> CanvasCycle::CandidatesAfter(Category from) const {
  const auto& canvases = GameManager::ItemCategory;
  std::vector<Category> candidates;
  auto take = [&](auto first, auto last, bool makeup) {
    std::copy_if(first, last, std::back_inserter(candidates), [&](Category category) {
      return UsesMakeupSidePanel(category) == makeup && IsEligibleAdvanceTarget(category) &&
             !IsCategoryUsed(category);
    });
  };
  const bool section = UsesMakeupSidePanel(from);
  const auto here = std::ranges::find(canvases, from);
  const bool isListed = here != canvases.end();
  // A canvas that is not in the list has no "rest", so its whole section is taken here and the
  // last step is skipped; otherwise the section would come twice.
  take(isListed ? here + 1 : canvases.begin(), canvases.end(), section);
  take(canvases.begin(), canvases.end(), !section);
  if (isListed) take(canvases.begin(), here, section);
  return candidates;
}

// CloseCycle sets m_cycleMayRecloseInPlace, and from then on the open canvas no longer matters.
void CanvasCycle::UpdateCycleCompletion() {
  const bool isAtAnchor = m_firstEligibleCanvas == Category::None || m_openCanvas == m_firstEligibleCanvas;
  if (IsOn() && (m_cycleMayRecloseInPlace || isAtAnchor) && AreAllCanvasesSeen()) CloseCycle();
}

bool CanvasCycle::AllCanvasesVisited() {
  if (!IsOn() || m_cycleCompleted) return true;
  // With an unlocked ready-made look, 0 of 5 canvases used closes the cycle, 2 of 5 keeps it open,
  // and 5 of 5 closes it even away from the anchor. The question itself changes state here.
  if (!HasUnlockedAiLookApplied() || (!m_playerUsedCanvases.empty() && !AreAllCanvasesSeen())) return false;
  LatchCycleClosedForUnlockedAiLook();
  return true;
}

void CanvasCycle::LatchCycleClosedForUnlockedAiLook() {
  if (!IsOn() || m_cycleCompleted) return;
  // Marks the canvases as used too, so that AreAllCanvasesSeen agrees with the closed cycle.
  for (Category category : GameManager::ItemCategory)
    if (IsEligibleAdvanceTarget(category)) m_playerUsedCanvases.insert(category);
  CloseCycle();
}

bool CanvasCycle::HasAnyAiLookApplied() {
  return RunState::hasUsedAILook || !Qorv::AIStylist::AIStylistManager::CurrentLook().empty();
}

bool CanvasCycle::HasUnlockedAiLookApplied() { return Qorv::AIStylist::AIStylistManager::IsLookUsed(); }

bool CanvasCycle::AllMandatoryItemApplied() const {
  if (TrayRules::MandatoryItem().empty()) return true;
  // An empty map means that nothing has been noted yet, and all_of would answer yes for it.
  return !mandatoryItems.empty() &&
         std::ranges::all_of(mandatoryItems, [](const auto& item) { return item.second > 0; });
}

// Takes a snapshot that must be renewed after the look changes. A current look has to exist as
// soon as the level has a mandatory canvas, because it is read without a test.
void CanvasCycle::NoteMandatoryItems() {
  mandatoryItems.clear();
  for (Category category : GameManager::ItemCategory)
    if (TrayRules::IsMandatoryItem(category) && !(category == Category::Skintone && IsOn()))
      mandatoryItems[category] = GameManager::currentPlayerEvent->GetSideTabTickIndex(category);
}

// Reads the look itself and not the snapshot, so it may differ from AllMandatoryItemApplied until
// the next NoteMandatoryItems.
std::vector<Category> CanvasCycle::MissingMandatoryItems() {
  std::vector<Category> missing;
  std::ranges::copy_if(GameManager::ItemCategory, std::back_inserter(missing), [](Category category) {
    return TrayRules::IsMandatoryItem(category) && !Wears(category);
  });
  return missing;
}
