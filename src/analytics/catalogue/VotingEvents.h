#pragma once

#include <vector>

#include "analytics/ZelqFireBaseEvents.h"
#include "voting/RewardsPack.h"

// Vote and win: its list, the votes, the results and its popups.
namespace ZelqFireBaseEvents {

using VotingPrize = std::vector<Zelq::Voting::Pack>;

void VotingEventUnlock();
// -1 is the level in hand.
void SelectVotingLevel(GameAction action, std::string_view source, std::string_view state, int LevelID = -1);

// ---- The list
void LogVotingDisplayLevelSelectEvent(GameAction action, ButtonName buttonName, int ticketCount,
                                      std::string_view text);
void LogVotingDisplayLevelSelectVote(GameAction action, std::string_view buttonName, std::string_view text);
void LogVotingDisplayLevelSelectResult(GameAction action, std::string_view buttonName, std::string_view text);
void GetBlipNotificationVoting(std::string_view action);
void LogVotingHowToPlay(bool isFTUE, GameAction action, ButtonName buttonName);
void LogVotingHowToVote(bool isFTUE, GameAction action, ButtonName buttonName);
void LogVotingHowToGetResult(bool isFTUE, GameAction action, ButtonName buttonName);

// ---- The votes
void LogDisplayVotingGameplay(GameAction action, int voteCount, const VotingPrize& awards,
                              std::string_view user, std::string_view buttonName);
void LogVotingIngameBackButton(GameAction action, ButtonName buttonName);
void LogDisplayVotingCompleted(GameAction action, const VotingPrize& award, ButtonName buttonName);
void LogVotingRewardClaimVideo(std::string_view placement, bool isAttempt, const VotingPrize& award);

// ---- A result
void LogDisplayResultArrivedPopup(GameAction action, std::string_view levelName, ButtonName buttonName);
void DisplayWaitForResultLevelCard(GameAction action, std::string_view buttonname);
void DisplayCheckResultLevelCard(GameAction action, int score, std::string_view buttonname,
                                 const VotingPrize& prize);
// Tells of one currency only.
void LogVotingResultVideo(std::string_view itemName, std::string_view placement, bool isAttempt,
                          const VotingPrize& prize);

// ---- Popups
void LogInSufficientTicketDisplay(GameAction action, std::string_view currencyType,
                                  std::string_view event_name, ButtonName buttonName);
void LevelResubmitEvent(GameAction action, std::string_view button_name);
void TriggerEventDisplaySignIn(GameAction action, std::string_view buttonName);
void LogVotingAbandonLevel(std::string_view source, std::string_view endReason);
void LogVotingDisplayCongratulationPopup(std::string_view text, GameAction action,
                                         std::string_view buttonName);

}  // namespace ZelqFireBaseEvents
