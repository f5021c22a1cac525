/*
 * Settles the outcome of a scratch card before anything is scratched, then shows it. OnCreate
 * draws one prize, deals the cells around it and remembers the result in won_ and winningCells_;
 * later calls just read these. Each cell turns its prize into a picture and a text, and asks the
 * foil about its own hot-spots.
 */
#include "game/mini_games/scratch_card/probability_manager.h"

#include <algorithm>
#include <cmath>

#include "engine/core/random.h"
#include "engine/tween/objects.h"

using namespace engine;

COMPONENT(PrizeObject, (displayImage, valueText, coin1, diamond1, goldScratch, selectedBG, hotSpots), ())
COMPONENT(ProbabilityManager, (containerPanel, cardsPrefab, scratchPad), ())

void PrizeObject::Show(const PrizeItem& prize) {
  const auto isNamed = [&](const char* word) { return prize.name.find(word) != std::string::npos; };
  const bool isText = prize.isTextOnly && !prize.isImageOnly;
  const bool showsLabel = isText || (prize.value == 0 && !prize.label.empty());
  // A Void cell gets a random multiple of 100, drawn anew for each cell: 37 gives 3700. A label,
  // where one is shown, takes its place.
  const int value = prize.name == "Void" ? 100 * Random::Range(1, 99) : prize.value;
  displayImage->SetSprite((isNamed("Coins") ? coin1 : isNamed("Diamonds") ? diamond1 : goldScratch).Get());
  displayImage->GetObject()->SetActive(!isText);
  valueText->SetText(showsLabel ? prize.label : std::to_string(value));
  valueText->GetObject()->SetActive(!prize.isImageOnly);
}

bool PrizeObject::IsRevealed(const ScratchSurface& foil) const {
  // A cell without hot-spots counts as revealed, since all_of is true for an empty list.
  return std::ranges::all_of(hotSpots,
                             [&](const auto& spot) { return foil.IsClearAt(spot->WorldPosition()); });
}

void PrizeObject::Select() {
  selectedBG->SetActive(true);
  tween::PunchScale(GetObject(), glm::vec3(0.18f), 0.4f, 4);
}

void ProbabilityManager::OnCreate() {
  const PrizeTable table = PrizeTable::InForce();
  // Without a table won_ stays empty and no cell is made; AwardPrize then treats the card as
  // winning nothing.
  if (table.allPrizes.empty()) return;
  const std::size_t won = table.Draw();
  won_ = table.allPrizes[won];

  // As square a grid as the number of cells allows.
  const std::vector<std::size_t> cells = table.Deal(won);
  // Six cells give ceil(2.45) = 3 columns and 2 rows. The first cell is anchored from (0, 0.5) to
  // (0.33, 1), and the rows after it go down.
  const float count = static_cast<float>(cells.size()), columns = std::ceil(std::sqrt(count));
  const glm::vec2 grid(columns, std::ceil(count / columns));
  glm::vec2 place(0, grid.y - 1);
  for (std::size_t prize : cells) {
    auto* cell = Object::Copy(cardsPrefab.Get(), containerPanel.Get())->Get<PrizeObject>();
    cell->Show(table.allPrizes[prize]);
    Rect& rect = *cell->GetObject()->GetRect();
    rect.SetAnchors(place / grid, (place + 1.f) / grid);
    rect.SetOffsetMin({0, 0});
    rect.SetOffsetMax({0, 0});
    if (++place.x == columns) place = {0, place.y - 1};
    // Table indices are compared, so another entry with the same name or value is not taken for
    // the winning one.
    if (prize == won) winningCells_.emplace_back(cell);
  }
}

bool ProbabilityManager::AreWinningCellsRevealed() const {
  const auto revealed =
      std::ranges::count_if(winningCells_, [&](auto& cell) { return cell->IsRevealed(*scratchPad); });
  return revealed >= PrizeTable::kWinningCells;
}
