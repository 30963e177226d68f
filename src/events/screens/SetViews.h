#pragma once

#include <string>
#include <vector>

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/SetHandler.h"
#include "rewards/RewardType.h"

// Small things that the screens of events and challenges are put together from.

// An entry's place, and its model in front of it.
class SetPoster final : public Component {
 public:
  using Picture = std::string EntryFace::*;

  Ref<Image> banner, frame, model;
  Ref<Node> behind, before;  // end at the frame's inner edge
  FIELDS(banner, frame, model, behind, before)

  // Without a `figure` only the place.
  void Show(const SetHandler& set, int index, Picture place, Picture figure = &EntryFace::model);
  // Where a small card wants the place.
  void MovePlace(Vec2 position, Vec2 scale);

 private:
  void OnCreate() override;
};

// How many of an entry's levels are played, as a ring; a tick once all is done.
class LevelGauge final : public Component {
 public:
  Ref<Image> FillImage;
  Ref<Text> levelNumberText;
  Ref<Node> tickImage;
  Color incompleteColor, completeColor;
  FIELDS(FillImage, levelNumberText, tickImage, incompleteColor, completeColor)

  void fillLevelPlayedDetails(const SetHandler& set, int index);
};

namespace SetViews {

// The image is empty until the picture has come, and stays so if none does.
void ShowWhenReady(Image& image, const Request<SpritePointer>& picture);
// The label's parent is a `Countdown`, which an empty time hides.
void ShowTime(Text& label, const std::string& time);

// All its levels are played, and its mega gift is claimed.
bool IsCompleted(const SetHandler& set, int index);
// Null holds nothing.
std::vector<Zelq::RewardType> RewardsOf(const EventMilestoneRewards* gift, int times = 1);

// ---- Words
// Only English titles are written in capitals, or with one in front of each word.
std::string TitleInCapitals(const SetHandler& set, int index);
std::string TitleAsHeadline(const SetHandler& set, int index);
void MakeRequiredWordsToUpper(std::string& sentence);
// "Play 3 more levels to join"
std::string LevelsToJoin(const SetHandler& set);
bool IsLocked(const SetHandler& set);
// "3 more stars to your first gift"; empty when none are missing.
std::string StarsToNextGift(const SetHandler& set);

}  // namespace SetViews
