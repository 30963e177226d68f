#pragma once

#include "state/facades/DeviceQueries.h"
#include "state/facades/ItemVideos.h"
#include "state/facades/LevelCounts.h"
#include "state/facades/LookScores.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/PromptFlags.h"
#include "state/facades/RemoteValues.h"
#include "state/facades/RunGlobals.h"
#include "state/facades/ServicesConfig.h"
#include "state/facades/SpendingAndAds.h"
#include "state/facades/TunedValues.h"
#include "state/facades/Values.h"
#include "state/facades/VideoPlacements.h"

// What every feature knows of the game: saved counters and flags, tuned values, the state that screens share,
// and a few questions about levels and the device. The saved ones count in memory until they are saved.
class ZelqGameConstants : public DeviceQueries,
                          public ItemVideos,
                          public LevelCounts,
                          public LookScores,
                          public PlayCounters,
                          public PromptFlags,
                          public RemoteValues,
                          public RunGlobals,
                          public ServicesConfig,
                          public SpendingAndAds,
                          public TunedValues,
                          public Values,
                          public VideoPlacements {
 public:
  // Where an offer to unlock an item came from: `InGameVideoFrom`.
  static constexpr int INGAME_COIN_STORE = 1, INGAME_COIN_VIDEO = 2;
  // What the player did, for the statistics.
  static constexpr const char *ACTION_TAP = "tap", *ACTION_SHOWN = "shown";

  struct WordConnectScreens {
    static constexpr const char *LevelComplete = "level_complete", *Game = "game", *Categories = "pack",
                                *Levels = "level";
  };

  // Which content archives come with the app, and which are fetched: a built-in text.
  struct AssetPackListClass {
    static constexpr const char* AssetPath = "AssetPackList";
    std::vector<std::string> list_to_stream, list_to_download, list_to_update;
    FIELDS(list_to_stream, list_to_download, list_to_update)
  };
};
