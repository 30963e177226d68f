#pragma once

#include "platform/Files.h"

// The web services that the game talks to, answered by the built-in server: one file for each. The address is
// what the game's configuration names; the setting "web." and the name in brackets makes a service misbehave.
namespace WebServices {

// Archives and pictures by name from a folder. (content)
void ServeContent(const Folder& folder);  // https://content.styling.example/
// Voting events, submitted looks, lost currency. (game)
void ServeGame();  // https://game.styling.example/
// The time of day everywhere, also when the player moves the device's clock: the setting "clock.ahead" says
// by how many hours the device is ahead of it. (clock)
void ServeWorldClock();  // https://clock.styling.example/feeds/utcnow
int64_t WorldMilliseconds();
// Which country a device is in. (country)
void ServeCountry();  // https://country.styling.example/users/get_country
// Takes what players write to the makers. (feedback)
void ServeFeedback();  // https://feedback.styling.example/
// The makers' other games, with pictures from the content service's "promotions" folder. (promotions)
void ServePromotions();  // https://promotions.styling.example/

void ServeAll(const Folder& content);

}  // namespace WebServices
