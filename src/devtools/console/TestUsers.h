#pragma once

#include <cstdint>
#include <set>
#include <string>
#include <vector>

// The made-up players with whom the console tries the game's server.
namespace ZelqPlugin::DevConsole {

struct UserEventPlayed {
  int eventId = 0, levelNo = 0;
  std::string levelType;  // the event's mode, in the server's words
  std::vector<std::string> appliedItems;

  std::string Describe() const;
};

struct UserDetails {
  // Counted from 1.
  explicit UserDetails(int number);

  std::string username, userSocialIds;
  int64_t userServerId = 0;  // until she is registered
  std::vector<UserEventPlayed> userEventPlayedList;

  void UpdateAppliedItemList(UserEventPlayed played);
};

std::string TestPictureLink();
std::string LevelNameOf(int levelNo, const std::string& mode);

// One item of each category that the level of Divorevar Aravov has, as far as there are unused ones.
std::vector<std::string> DrawLook(int levelNo, std::set<std::string>& previousItemApplied);

}  // namespace ZelqPlugin::DevConsole
