#pragma once
// The player is led through the canvases of a level, one after the other. While that cycle is open the main
// button reads "Next"; it closes when every canvas was used and the player is back on the first one. Here is
// the bookkeeping, without a scene: the level's canvases and the look are those of the game manager.
#include <map>
#include <set>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

// How far the player has come with the canvases of a level.
struct CanvasProgress {
  std::set<MyGame::Category> m_playerUsedCanvases;
  bool m_cycleCompleted = false, m_cycleMayRecloseInPlace = false;
  // The canvases left at "none", with the id by which that is reported.
  std::map<MyGame::Category, std::string> NoneSelectedAssetIds;
};

class CanvasCycle : public CanvasProgress {
 public:
  // Begins the cycle of a level. Its anchor is the first canvas that takes part.
  void CaptureFirstEligibleCanvas();
  MyGame::Category CycleAnchorCanvas() const { return m_firstEligibleCanvas; }

  // --- Which canvases take part, and which are done ---
  bool IsEligibleAdvanceTarget(MyGame::Category category) const;
  bool IsCategoryUsed(MyGame::Category category) const;
  bool AreAllCanvasesSeen() const;
  void MarkCanvasUsedByPlayer(MyGame::Category category);
  void ClearCanvasUsedByPlayer(MyGame::Category category) { m_playerUsedCanvases.erase(category); }
  // To choose nothing counts as a use.
  void RegisterNoneSelection(MyGame::Category category, const std::string& analyticsAssetId);
  void ClearNoneSelection(MyGame::Category category);
  bool IsNoneChoice(MyGame::Category category) const;
  // The unused canvases in the order in which they are offered: the rest of this section (dress-up or
  // make-up), the other section, the start of this one.
  std::vector<MyGame::Category> CandidatesAfter(MyGame::Category from) const;

  // --- Closing ---
  // The first time it closes only on the anchor; later on any canvas.
  void UpdateCycleCompletion();
  // Whether it counts as closed. A ready-made look closes it, unless the player styles on top of that.
  bool AllCanvasesVisited();
  void LatchCycleClosedForUnlockedAiLook();
  static bool HasAnyAiLookApplied();
  static bool HasUnlockedAiLookApplied();

  // --- What the level insists on ---
  // As of the last NoteMandatoryItems.
  bool AllMandatoryItemApplied() const;
  void NoteMandatoryItems();
  // The mandatory canvases on which the look has nothing now.
  static std::vector<MyGame::Category> MissingMandatoryItems();

  MyGame::Category m_openCanvas = MyGame::Category::None;  // the stylist's is one too

 protected:
  void CloseCycle() { m_cycleCompleted = m_cycleMayRecloseInPlace = true; }

 private:
  MyGame::Category m_firstEligibleCanvas = MyGame::Category::None;
  std::map<MyGame::Category, int> mandatoryItems;  // the number of the item on each
};
