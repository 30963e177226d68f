#pragma once

#include <string>
#include <string_view>

#include "analytics/Vocabulary.h"
#include "core/data/Money.h"

class Node;

// "You've got 5 diamonds and 300 coins!" Empty for nothing.
std::string EarnedText(const Money& money);

// ---- The panels that tell what a video has brought, such as "CoinDiamondAdded"

// Empty: the panel is none of them.
std::string EarnedText(std::string_view panelName);
// Leaves the pictures of those currencies in the panel that were earned.
void ShowEarned(std::string_view panelName, const Node& panel);
// Nothing for another panel.
void ReportEarned(std::string_view panelName, GameAction action, std::string_view buttonName);
