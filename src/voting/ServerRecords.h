#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "base/Fields.h"

// What the game's server answers, in its own words.
namespace APIHandler {

struct SuccessResponse {
  std::string success;
  FIELDS(success)
};

struct RegisterSucess {
  std::string success;
  int64_t user_id = 0;
  FIELDS(success, user_id)
};

struct ClaimResponse {
  std::string success;
  int claim_id = 0, event_id = 0;
  std::string claim_datetime;
  FIELDS(success, claim_id, event_id, claim_datetime)
};

struct Rewards {
  std::string currencyType;  // "coins"
  int amount = 0;
  FIELDS(currencyType, amount)
};
using CostToEnter = Rewards;

struct RewardsPack {
  std::string packType;  // "pack_2"
  std::vector<Rewards> awards;
  FIELDS(packType, awards)
};

struct EventData {
  int event_id = 0;
  std::string level_name;
  int level_no = 0;  // counted from 1
  std::string mode;
  int total_entries = 0;
  bool can_vote = false;
  CostToEnter cost_to_enter;
  Rewards participation_reward;
  std::vector<RewardsPack> rewards;
  bool participated = false;
  std::vector<Rewards> award_for_voting;
  int64_t event_starts = 0, event_ends = 0, voting_starts = 0, voting_ends = 0;
  FIELDS(event_id, level_name, level_no, mode, total_entries, can_vote, cost_to_enter, participation_reward,
         rewards, participated, award_for_voting, event_starts, event_ends, voting_starts, voting_ends)
};

struct VotingEvents {
  std::vector<EventData> events;
  FIELDS(events)

  const std::vector<EventData>& GetEventList() const { return events; }
};

struct EventCreation {};

struct ResultSubmissionData {
  int submission_id = 0;
  std::string items_applied;
  int total_votes = 0;
  // The look's score. Of a result without a look it stays 0, which wins nothing.
  int votes_average = 0;
  int total_times_submission_has_been_voted_on = 0, auto_score = 0;
  FIELDS(submission_id, items_applied, total_votes, votes_average, total_times_submission_has_been_voted_on,
         auto_score)
};

struct ResultData {
  int event_id = 0;
  std::string mode, level_name;
  int level_no = 0;
  bool voting_ended = false, reward_claimed = false;
  CostToEnter cost_to_enter;
  ResultSubmissionData submission;
  Rewards participation_reward;
  std::vector<Rewards> award_for_voting;
  std::vector<RewardsPack> rewards;
  int64_t event_ends = 0, voting_ends = 0;
  FIELDS(event_id, mode, level_name, level_no, voting_ended, reward_claimed, cost_to_enter, submission,
         participation_reward, award_for_voting, rewards, event_ends, voting_ends)
};

struct EventResult {
  std::vector<ResultData> events;
  FIELDS(events)

  const std::vector<ResultData>& GetEvents() const { return events; }
};

}  // namespace APIHandler
