#pragma once

#include "challenge/SpecialChallengeProgression.h"
#include "events/SetEntry.h"

namespace Zelq::SpecialChallenge {

using ChallengeRewardType = EventRewardType;
using ChallengeReward = EventReward;
using MilestoneReward = EventMilestoneRewards;

struct SpecialChallengeConfig final : EntryConfig {
  SpecialChallengeType specialChallengeType = SpecialChallengeType::NewSpecialEventLevels;
  FIELDS(eventId, endTime, bundleUrl_Android, levelsBundleName, levelsBundleVersion, specialChallengeType,
         nextEventStartTime, newHeadersAndTitles, milestoneRewards)

  int Kind() const override { return static_cast<int>(specialChallengeType); }
  std::string LevelsAddress() const override {
    return bundleUrl_Android + (bundleUrl_Android.ends_with('/') ? "" : "/") + levelsBundleName;
  }
};

// One challenge of the set.
struct SpecialChallengeMeta final : SetEntry {
  SpecialChallengeConfig config;
  std::string banner, headerBanner, modelTexture, nextBanner, chapterSelectBanner;
  Vec2 modelPos, modelScale{1, 1}, ChallengeThumbnailPOS{120, 0}, SpecialChallengeThumbnailScale{0.8f, 0.8f};
  FIELDS(localisationFile, config, numberOfLevels, levelSelectBgColor, levelSelectFrontPatchColor, banner,
         headerBanner, modelPos, modelScale, modelTexture, nextBanner, chapterSelectBanner,
         recommendationPopupImagePos, recommendationPopupImagePos_iPAD, ChallengeThumbnailPOS,
         SpecialChallengeThumbnailScale)

  SpecialChallengeMeta() { numberOfLevels = 3; }
  const EntryConfig& Config() const override { return config; }
  EntryFace Face() const override {
    return {.selection = banner,
            .homeTile = chapterSelectBanner,
            .listHeader = headerBanner,
            .next = nextBanner,
            .model = modelTexture,
            .modelInPopup = modelTexture,
            .bgInPopup = banner,
            .modelPos = modelPos,
            .modelScale = modelScale,
            .thumbnailPos = ChallengeThumbnailPOS,
            .thumbnailScale = SpecialChallengeThumbnailScale};
  }
};

// The object of that name in the challenges' meta archive.
struct SpecialChallengeSet {
  int MaxFeaturedEventCount = 4;
  std::vector<SpecialChallengeMeta> specialChallengeMetas;
  FIELDS(MaxFeaturedEventCount, specialChallengeMetas)
};

}  // namespace Zelq::SpecialChallenge
