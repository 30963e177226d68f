#include "levels/NewThemeLevelsSO.h"

#include <algorithm>

#include "base/Find.h"
#include "base/Text.h"

bool NewThemeLevelsSO::isNewThemeLevel(GameMode mode, int levelId) const {
  return std::ranges::any_of(themesDataList, [&](const NewThemeData& theme) {
    switch (mode) {
      case GameMode::SinglePlayer: return Holds(theme.style_diary_levels, levelId);
      case GameMode::Multiplayer: return Holds(theme.style_challenge_levels, levelId);
      case GameMode::SuperstarStudio: return Holds(theme.SSS_levels, levelId);
      default: return false;
    }
  });
}

bool NewThemeLevelsSO::IsNewLevelOfThisVersion(GameMode mode, int levelId) const {
  switch (mode) {
    case GameMode::SinglePlayer: return Holds(NewLevels_CurrentVersion_SP, levelId);
    case GameMode::Multiplayer: return Holds(NewLevels_CurrentVersion_MP, levelId);
    case GameMode::SuperstarStudio: return Holds(NewLevels_CurrentVersion_SSS, levelId);
    default: return false;
  }
}

std::string NewThemeLevelsSO::GetLocalizeKey(std::string_view themeName) const {
  const auto found = std::ranges::find_if(
      themesDataList, [&](const NewThemeData& theme) { return NameOf(theme.themeName) == themeName; });
  return found == themesDataList.end() ? "" : found->LocalizedKey;
}

std::string NewThemeLevelsSO::GetThemeNameForFirebaseEvent(std::string_view themeName) {
  if (themeName == "Fall") return "fall_22";
  if (themeName == "FlowerPower") return "flower_power";
  if (themeName == "TheFashionGalasss") return "thefashiongala";
  if (themeName == "AprilFiestasss") return "aprilfiestas";
  return ToLower(themeName);
}
