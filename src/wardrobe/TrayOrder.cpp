#include "wardrobe/TrayOrder.h"

#include <algorithm>

#include "core/helpers/BetterList.h"
#include "state/facades/ZelqGameConstants.h"

void TrayOrder::SortHotPerfectItems(Rows& rows, std::span<const std::string> perfect,
                                    std::span<const std::string> hot) {
  if (!ZelqGameConstants::SortHAndP) return;
  Rows front;
  for (const auto& items : {perfect, hot}) {
    for (const std::string& item : items) {
      const auto row = std::ranges::find(rows, item, &Table::m_label);
      if (row != rows.end()) BetterList::AddSafely(front, *row);
    }
  }
  if (ZelqGameConstants::ShuffleHotPerfect == 1) std::ranges::shuffle(front, Random::Generator());
  for (size_t i = 0; i < front.size(); ++i) std::swap(rows[i], *std::ranges::find(rows, front[i]));
}
