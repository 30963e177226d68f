#include "wardrobe/themes/Themes.h"

#include <stdexcept>

#include "wardrobe/Theme.h"

const std::vector<Theme>& Themes() {
  static const std::vector<Theme> themes = {
      {"RedCarpet", "Red carpet", {"exotic_a", "brd_a"}, redCarpet},
      {"BossLady", "Office", {"brd_a"}, bossLady},
      {"HelloSummer", "Beach", {"fg_a"}, helloSummer},
      {"FlowerPower", "Garden party", {"brdxl_a"}, flowerPower},
      {"WinterWonderland", "Winter", {"bms_a"}, winterWonderland},
      {"Sporty", "Sport", {"mob_a"}, sporty},
      {"ItsPartyTime", "Party night", {"brdxl_a", "brd_a"}, itsPartyTime},
      {"TheRoyalStyle", "Fairy tale", {"bms_a", "exotic_a"}, theRoyalStyle},
      {"WomeninStyle", "Modest elegance", {"brm_a"}, womeninStyle},
      {"BohoGirl", "Festival", {"fg_a"}, bohoGirl},
      {"StreetChic", "Street", {"mob_a"}, streetChic},
      {"TheCovershot", "Gentlemen", {"male_a"}, theCovershot},
      {"MaskedBall", "Masked ball", {"bms_a"}, maskedBall, "TheRoyalStyle"},
      {"LanternFestival", "Lantern festival", {"brd_a"}, lanternFestival, "ItsPartyTime"},
      {"MermaidLagoon", "Mermaid lagoon", {"fg_a"}, mermaidLagoon, "HelloSummer"},
      {"FrostFair", "Frost fair", {"bms_a"}, frostFair, "WinterWonderland"},
      {"DesertCaravan", "Desert caravan", {"brm_a"}, desertCaravan, "WomeninStyle"},
      {"FunfairNights", "Funfair nights", {"brd_a"}, funfairNights, "ItsPartyTime"},
      {"CityGames", "City games", {"mob_a"}, cityGames, "Sporty"},
      {"NeonNights", "Neon nights", {"brd_a"}, neonNights, "ItsPartyTime"},
      {"RoseCup", "The rose cup", {"brdxl_a"}, roseCup, "FlowerPower"},
      {"GrandRegatta", "Grand regatta", {"male_a"}, grandRegatta, "TheCovershot"},
      {"AwardsNight", "Awards night", {"exotic_a"}, awardsNight, "RedCarpet"},
      {"MarketDay", "Market day", {"brdxl_a"}, marketDay, "FlowerPower"},
      {"MidsummerMeadow", "Midsummer meadow", {"brdxl_a"}, midsummerMeadow, "FlowerPower"},
      {"WitchingHour", "Witching hour", {"brd_a"}, witchingHour, "ItsPartyTime"},
  };
  return themes;
}

const Theme& ThemeNamed(std::string_view name) {
  for (const Theme& theme : Themes())
    if (theme.name == name) return theme;
  throw std::invalid_argument("No theme is called " + std::string(name));
}
