#pragma once

#include <string>

#include "base/Json.h"

// The ways into the game for its makers and their scripts, who don't play up to what they want to see.
namespace Entrance {

// A game that hasn't started yet does so first, and then goes there instead of home.
void Open(const std::string& scene);
// Where the title leads.
std::string TakeSceneAfterTitle();

// Puts a player on the device: {"PlayerState": {…}, "GameData": {…}, "preferences": {…}}. The records name
// only the fields in which they differ from a new player's. Under "files" other records stand by their files'
// names.
void Give(const Json& player);
// The player's record as it is on the disk.
Json SavedPlayer();

}  // namespace Entrance
