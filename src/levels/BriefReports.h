#pragma once

#include <string_view>

// What the brief tells the analytics service, with the marks of a player's first steps that go with it.
namespace BriefReports {

void NewTheme();
void Shown(bool atLevelStart);
void Tapped(std::string_view buttonName, bool atLevelStart);
void TappedBeside(bool atLevelStart);
// The brief of a new level was put away.
void LevelBegins();
// The same of a duel, whose brief is told by the search.
void DuelBegins(std::string_view buttonName, std::string_view source);

}  // namespace BriefReports
