#pragma once

#include <string_view>

// What there is to wear in each theme.
extern const std::string_view redCarpet, bossLady, helloSummer, flowerPower, winterWonderland, sporty, itsPartyTime, theRoyalStyle, womeninStyle,
    bohoGirl, streetChic, theCovershot, maskedBall;
