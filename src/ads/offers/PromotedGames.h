#pragma once

#include <string>
#include <string_view>
#include <vector>

// One of the makers' other games.
struct PromotedGame {
  std::string campaign, click_url;
  // Where its fetched pictures are kept; empty for the built-in game.
  std::string picture = {}, smallPicture = {};
};

namespace PromotedGames {

// As far as their list is numbered from "1" without a gap.
std::vector<PromotedGame> All();
// The one whose picture the app brings along.
PromotedGame Offline();

// Addresses come from afar: only those of the web and of app stores are followed.
bool IsSafeLink(std::string_view address);
// False: it is no such address, or the player has been told that she is offline.
bool OpenLink(std::string_view address);

}  // namespace PromotedGames
