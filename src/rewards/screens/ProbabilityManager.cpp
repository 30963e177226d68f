#include "rewards/screens/ProbabilityManager.h"

#include <cmath>

#include "engine/ComponentKind.h"

namespace {
const ComponentType<ProbabilityManager> type;
constexpr float usualColumns = 3;
}  // namespace

void ProbabilityManager::Deal() {
  const PrizeList list = PrizeList::Current();
  const int winner = list.GeneratePrize();
  prizeWon_ = list.allPrizes[winner];
  winningCells_.clear();
  while (Node* cell = containerPanel->child(0)) cell->DestroyNow();

  int place = 0;
  for (const int item : list.GenerateFill(winner)) {
    PrizeObject& cell = AddCell(place++, list.numberOfPrizesDisplay);
    cell.Show(list.allPrizes[item]);
    if (item == winner) winningCells_.emplace_back(cell);
  }
}

// In a grid that is as square as can be.
PrizeObject& ProbabilityManager::AddCell(int index, int count) {
  const int columns = static_cast<int>(std::ceil(std::sqrt(count)));
  const int rows = (count + columns - 1) / columns, row = index / columns;
  const auto middleOf = [](int place, int places) {
    return (static_cast<float>(place) + 0.5f) / static_cast<float>(places);
  };
  const Vec2 middle{middleOf(index % columns, columns), 1 - middleOf(row, rows)};
  Node& cell = cardsPrefab->node().Clone(*containerPanel);
  cell.SetAnchors(middle, middle);
  cell.SetScale(usualColumns / static_cast<float>(columns));
  cell.SetActive(true);
  return *cell.Get<PrizeObject>();
}
