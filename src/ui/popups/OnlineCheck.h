#pragma once

#include <string_view>

// Offline the player is told so. Reports then name the screen and the button that needed the network.
bool IsOnlineFor(std::string_view screen, std::string_view button);
