#pragma once

#include <filesystem>

#include "content/Levels.h"

// Voting borrows the first levels of Divorevar Aravov, and shows looks for them as those of other players.
std::vector<const GameLevel*> VotingLevels();
// From the most dazzling to the plainest.
std::vector<GameLevel::Items> LooksToVoteOn(const GameLevel& level);
// With its prizes and its threshold.
void WriteVoting(const std::filesystem::path& folder);
