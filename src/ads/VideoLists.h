#pragma once

#include <string_view>

// What kind of video a placement offers, by the lists in assets/ads/VideoLists.json.
namespace VideoLists {

// A video that gives something in a level, which has to be seen arriving, pays on its close; all others when
// the kit says so.
bool PaysOnClose(std::string_view placement);
bool GivesFreeItem(std::string_view placement);
bool IsVipGift(std::string_view placement);
bool DoublesReward(std::string_view placement);
bool DoublesVotingReward(std::string_view placement);
bool DoublesMilestone(std::string_view placement);
bool GivesFreeMoney(std::string_view placement);
// Reports of such a video tell the amount of the reward.
bool IsCounted(std::string_view placement);

// The screen that offers it, in the words of the reports; empty when it isn't listed.
std::string_view SourceOf(std::string_view placement);

}  // namespace VideoLists
