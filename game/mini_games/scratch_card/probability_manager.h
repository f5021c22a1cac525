#pragma once
// One scratch card: draws its prize when it is made, and lays out its cells under the foil.
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/layout.h"
#include "game/mini_games/scratch_card/prize_table.h"
#include "game/mini_games/scratch_card/scratch_surface.h"

// A cell.
class PrizeObject : public engine::Component {
 public:
  COMPONENT_TYPE(PrizeObject)
  engine::Ref<engine::Image> displayImage;
  engine::Ref<engine::Label> valueText;
  engine::Ref<engine::Sprite> coin1, diamond1, goldScratch;
  engine::Ref<engine::Object> selectedBG;
  std::vector<engine::Ref<engine::Object>> hotSpots;

  void Show(const PrizeItem& prize);
  // The foil is gone from all its hot-spots.
  bool IsRevealed(const ScratchSurface& foil) const;
  // Lights up as one of the three.
  void Select();
};

class ProbabilityManager : public engine::Component {
 public:
  COMPONENT_TYPE(ProbabilityManager)
  engine::Ref<engine::Object> containerPanel, cardsPrefab;
  engine::Ref<ScratchSurface> scratchPad;

  // None where there is no table.
  const std::optional<PrizeItem>& PrizeWon() const { return won_; }
  const std::vector<engine::Ref<PrizeObject>>& WinningCells() const { return winningCells_; }
  bool AreWinningCellsRevealed() const;

 private:
  void OnCreate() override;

  std::optional<PrizeItem> won_;
  std::vector<engine::Ref<PrizeObject>> winningCells_;
};
