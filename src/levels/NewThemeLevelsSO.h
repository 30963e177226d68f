#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// The themes whose levels are marked as new.
enum class ThemeNames {
  Nautical,
  FlowerPower,
  Fall,
  Halloween,
  WinterWonderland,
  SnowyBeginnings,
  MerryChristmas,
  HappyNewYear2023,
  WeddingBells,
  WinOverCancer,
  RioCarnival,
  BlackHistoryMonth,
  CherryBlossom,
  SpringBreak,
  InternationalWomensDay,
  AprilFiestas,
  AprilFiestasss,
  ColorWheel,
  TheFashionGala,
  TheFashionGalasss,
  MothersDaySpecial,
  CelebratingMovies,
  LetsGoGreen,
  LoudandProud,
  HappyBirthdayUSA,
  SummerSplash,
  DreamComeTrue,
  DreamComeTruesss,
  Showstoppers,
  Showstopperssss,
  BackToSchool23,
  FashionTimeMachine,
  FashionTimeMachinesss,
  CosmicGlam,
  RedCarpet,
  LoungingInStyle,
  FallMakeupTrendssss,
  FallMakeupTrends,
  DressToDazzle,
  HalloweenReturns,
  HalloweenContinues,
  Thanksgiving23,
  JetSetStyle,
  WinterFashion,
  Christmas23,
  Countdownto2024,
  DiamondsAreForever,
  DiamondsAreForeversss,
  StylingCelebritiessss,
  StylingCelebrities,
  ValentinesWeek,
  FashionInWilderness,
  FashionInWildernesssss,
  CherryBlossom24,
  AprilFestivities,
  HelloSummer,
  GoGreenGoGlam,
  PrideStyles24,
  StarsStripesStyles,
  WeddingBliss,
  StyleWithEmojis,
  FriendsForever,
  TheCovershot,
  ItsPartyTime,
  SummerFling,
  ColorFrenzy,
  SummerFinale,
  FashionLikeMovies,
  BossLady,
  BosssLady,
  DateReady,
  VloggersDayOut,
  FallingForFashion,
  CelestialGlam,
  HalloweenCelebration,
  HalloweenHour,
  ColorCarnival,
  ThanksgivingCheer,
  ThanksgivingDelight,
  SnowandStyle,
  ChristmasCarols,
  ADazzlingChristmas,
  AToastTo2025,
  NewYearGlam,
  TheCapricornRunway,
  Thebeautyedit,
  TheRoyalStyle,
  TheRoyalStylee,
  Aquariusfashion,
  RiofashionCarnival,
  WomeninStyle,
  Cherryblossommagic,
  AprilMania,
  Spotlightqueens,
  FashionTreats,
};

struct NewThemeData {
  ThemeNames themeName = ThemeNames::Nautical;
  std::string LocalizedKey;
  std::vector<int> style_diary_levels, style_challenge_levels, SSS_levels;
  FIELDS(themeName, LocalizedKey, style_diary_levels, style_challenge_levels, SSS_levels)
};

// Tells which levels are new, by their ids.
struct NewThemeLevelsSO {
  std::vector<NewThemeData> themesDataList;
  std::vector<int> NewLevels_CurrentVersion_SP, NewLevels_CurrentVersion_MP, NewLevels_CurrentVersion_SSS;
  FIELDS(themesDataList, NewLevels_CurrentVersion_SP, NewLevels_CurrentVersion_MP,
         NewLevels_CurrentVersion_SSS)

  bool isNewThemeLevel(GameMode mode, int levelId) const;
  bool IsNewLevelOfThisVersion(GameMode mode, int levelId) const;
  // The key of the theme's display name; empty for a theme that isn't new.
  std::string GetLocalizeKey(std::string_view themeName) const;
  // What reports call a theme of the catalogue.
  static std::string GetThemeNameForFirebaseEvent(std::string_view themeName);
};
