#pragma once

#include <string_view>

// What there is to wear in each theme.
extern const std::string_view redCarpet, bossLady, helloSummer, flowerPower, winterWonderland, sporty,
    itsPartyTime, theRoyalStyle, womeninStyle, bohoGirl, streetChic, theCovershot, maskedBall,
    lanternFestival, mermaidLagoon, frostFair, desertCaravan, funfairNights, cityGames, neonNights, roseCup,
    grandRegatta, awardsNight, marketDay, midsummerMeadow, witchingHour;
