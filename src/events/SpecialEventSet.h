#pragma once

#include "events/SetEntry.h"
#include "events/SpecialEventProgression.h"

struct SpecialEventScriptable final : EntryConfig {
  // Wins over `bundleUrl_Android`.
  std::string bundleUrl;
  SPECIAL_EVENT_TYPE specialEventType = SPECIAL_EVENT_TYPE::NEW_SPECIAL_EVENT_LEVELS;
  std::vector<float> coin_multiplier_per_level;
  FIELDS(eventId, endTime, levelsBundleName, levelsBundleVersion, nextEventStartTime, specialEventType,
         newHeadersAndTitles, milestoneRewards, coin_multiplier_per_level, bundleUrl, bundleUrl_Android)

  const std::string& BundleUrl() const { return bundleUrl.empty() ? bundleUrl_Android : bundleUrl; }
  int Kind() const override { return static_cast<int>(specialEventType); }
  std::string LevelsAddress() const override { return BundleUrl() + levelsBundleName; }
};

// One event of the set.
struct SpecialEvent final : SetEntry {
  std::string specialEventBanner, specialEventModel, nextEventBanner, chapterSelectEventBanner, modelInPopup,
      bgInPopup;
  Vec2 specialEventModelPos, specialEventModelScale{1, 1}, SpecialEventThumbnailPOS{-40, -164.5f};
  SpecialEventScriptable config;
  FIELDS(localisationFile, numberOfLevels, levelSelectBgColor, levelSelectFrontPatchColor, specialEventBanner,
         specialEventModel, nextEventBanner, chapterSelectEventBanner, modelInPopup, bgInPopup,
         specialEventModelPos, specialEventModelScale, recommendationPopupImagePos,
         recommendationPopupImagePos_iPAD, SpecialEventThumbnailPOS, config)

  SpecialEvent() { numberOfLevels = 5; }
  const EntryConfig& Config() const override { return config; }
  EntryFace Face() const override {
    return {.selection = chapterSelectEventBanner,
            .homeTile = chapterSelectEventBanner,
            .listHeader = specialEventBanner,
            .next = nextEventBanner,
            .model = specialEventModel,
            .modelInPopup = modelInPopup,
            .bgInPopup = bgInPopup,
            .modelPos = specialEventModelPos,
            .modelScale = specialEventModelScale,
            .thumbnailPos = SpecialEventThumbnailPOS};
  }
};

// The object of that name in the events' meta archive.
struct SpecialEventSet {
  std::vector<SpecialEvent> specialEvents;
  int MaxFeaturedEventCount = 4;
  FIELDS(specialEvents, MaxFeaturedEventCount)
};
