#pragma once

#include <string_view>

// The ways from several screens to the player's profile and to the settings. `source` tells reports which
// screen it was: "home", "levelend".
namespace SideDoors {

void OpenProfile(std::string_view source);
// Over that scene.
void OpenSettings(std::string_view source, std::string_view scene);

}  // namespace SideDoors
