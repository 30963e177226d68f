#pragma once

#include <string>
#include <string_view>

#include "core/data/GameTypes.h"
#include "engine/Node.h"
#include "engine/ui/Text.h"

// The path of its sign; what is no currency looks like a coin.
inline std::string CurrencyPicture(MyGame::CurrencyType currency) {
  if (currency == MyGame::CurrencyType::Ticket) return "ui/ticket";
  return currency == MyGame::CurrencyType::Diamond ? "ui/diamond" : "ui/coin";
}

// ---- For the parts of a view that a template may leave out.

inline void ShowIf(const Ref<Node>& part, bool isShown) {
  if (part) part->SetActive(isShown);
}

// Without a text the label takes no room.
inline void Label(const Ref<Text>& label, std::string_view text) {
  if (!label) return;
  label->node().SetActive(!text.empty());
  label->SetText(text);
}
