#pragma once

#include <vector>

#include "rewards/screens/PrizeObject.h"

// What lies under the foil: it takes the next prize in turn, and lays its three cells out among decoys.
class ProbabilityManager final : public Component {
 public:
  Ref<Node> containerPanel;
  Ref<PrizeObject> cardsPrefab;  // at the size that a card of nine shows it in
  FIELDS(containerPanel, cardsPrefab)

  void Deal();
  const PrizeItem& PrizeWon() const { return prizeWon_; }
  // In reading order.
  const std::vector<Ref<PrizeObject>>& WinningCells() const { return winningCells_; }

 private:
  PrizeObject& AddCell(int index, int count);

  PrizeItem prizeWon_;
  std::vector<Ref<PrizeObject>> winningCells_;
};
