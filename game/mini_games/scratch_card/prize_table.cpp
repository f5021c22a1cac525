/*
 * Reads the prizes of the scratch card, draws one by weight and lays out the cells that show it.
 * InForce tries the remote text, then the resource; Draw picks an index into allPrizes, and Deal
 * takes that index to build a shuffled card.
 */
#include "game/mini_games/scratch_card/prize_table.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "engine/core/text.h"
#include "engine/files/files.h"
#include "engine/resources/resources.h"

using namespace engine;

bool PrizeItem::IsVoid() const { return Lower(name) == "void"; }

MyGame::CurrencyType PrizeItem::Currency() const {
  return name.find("Coin") != std::string::npos ? MyGame::CurrencyType::Coin : MyGame::CurrencyType::Diamond;
}

std::optional<PrizeTable> PrizeTable::Read(std::string_view json) {
  try {
    Json root = ParseJson(json);
    if (root.is_string()) root = ParseJson(root.get<std::string>());  // some servers send it as one text
    const Json &data = root.at("scratchdata"), &items = data.at("items");
    if (items.at("1").value("name", "").empty()) throw JsonError("the first prize has no name");

    PrizeTable table;
    int cells = 0;
    if (data.contains("totalcardstodisplay")) ReadJson(cells, data["totalcardstodisplay"]);
    if (cells > 0) table.numberOfPrizesDisplay = std::min(cells, kMostCells);
    // Keys have to run from 1 without a gap: with 1, 2 and 4 the size is 3, so 4 is not asked for.
    for (std::size_t number = 1; number <= items.size(); ++number) {
      PrizeItem prize;
      if (auto item = items.find(std::to_string(number)); item != items.end()) ReadJson(prize, *item);
      if (!prize.name.empty()) table.allPrizes.push_back(prize);
    }
    return table;
  } catch (const std::exception& fault) {
    LogError("[ProbabilityManager] The scratch card's prizes cannot be read: {}", fault.what());
    return std::nullopt;
  }
}

PrizeTable PrizeTable::InForce() {
  if (const auto remote = Trim(ScratchCardVariables::ScratchCardRewardData); !remote.empty())
    if (auto table = Read(remote)) return *table;
  return Read(Files::ReadText(Resources::Find("scratchdata", {".json"})).value_or("")).value_or(PrizeTable());
}

std::size_t PrizeTable::Draw() const {
  const auto weight = [](const PrizeItem& prize) {
    return static_cast<float>(std::max(prize.probability, 0));
  };
  float total = 0;
  for (const PrizeItem& prize : allPrizes) total += weight(prize);
  float left = Random::Range(0.f, total);
  // Weights 10, 0 and 30 with 25 left: 15 remain after the first, the second is skipped, and the
  // last is taken without a test, so rounding cannot run off the end.
  for (std::size_t i = 0; i + 1 < allPrizes.size(); ++i)
    if (weight(allPrizes[i]) > 0 && (left -= weight(allPrizes[i])) <= 0) return i;
  return allPrizes.size() - 1;
}

std::vector<std::size_t> PrizeTable::Deal(std::size_t won) const {
  if (numberOfPrizesDisplay < kWinningCells) return {};
  std::vector<std::size_t> cells;
  // Compared by name, not by place, so an entry that shares the won name cannot add a fourth
  // winning cell.
  for (std::size_t i = 0; i < allPrizes.size(); ++i)
    if (allPrizes[i].name != allPrizes[won].name) cells.insert(cells.end(), 2, i);
  const std::size_t spare = cells.empty() ? 0 : cells.front();
  Random::Shuffle(cells);
  // Shuffled first, so the cut is random. For 12 cells 9 are needed: five other prizes give 10 and
  // lose one, four give 8 and get the spare.
  cells.resize(static_cast<std::size_t>(numberOfPrizesDisplay - kWinningCells), spare);
  cells.insert(cells.end(), kWinningCells, won);
  Random::Shuffle(cells);
  return cells;
}
