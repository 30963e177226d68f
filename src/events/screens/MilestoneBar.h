#pragma once

#include <vector>

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "events/SetHandler.h"

// A gift on the bar of stars: the stars that open it, then a light, and a tick once she has it.
class MilestoneHandler final : public Component {
 public:
  Ref<Image> giftBoxImage;
  Ref<Text> targetText, toWinText;
  Ref<Node> light, badge, claimedImage;
  FIELDS(giftBoxImage, targetText, toWinText, light, badge, claimedImage, OnMilestoneBtnClicked)

  void InitData(const EventMilestoneRewards& reward, int index, bool milestoneReached, bool isRewardClaimed);
  void SetWaiting(bool waits) { light->SetActive(waits); }
  // She can open it.
  bool IsWaiting() const { return light->activeSelf(); }
  void WobbleAnimation();

  void OnMilestoneBtnClicked() { OnTap.Raise(); }
  Event<> OnTap;

  // For reports, which also remember it.
  static std::string GetPrizeName(int starsRequired);
  // She asks what the gift at so many stars is about.
  static void ReportQuestion(int starsRequired);
};

// The stars of the chosen entry, and its gifts on their way.
class MilestoneBar final : public Component {
 public:
  enum class Form {
    Linear,
    Thirds,    // between the first three gifts
    MegaOnly,  // linear, and the other gifts are a surprise
  };

  Ref<Slider> slider;
  Ref<Node> markers;
  // In words too, below each gift.
  bool tellsStarsToWin = false;
  // The handle comes with the first star. Otherwise it leaves with the last one.
  bool waitsForStars = false;
  FIELDS(slider, markers, tellsStarsToWin, waitsForStars)

  // The gifts as they are now, and the bar at the stars that are won.
  void Show(const SetHandler& set, Form form);
  void SetStars(float stars);
  // From before these stars were won up to now.
  Routine Fill(float newStars, float seconds);
  // Those that wait call for attention, and only they can be tapped.
  void OfferWaitingGifts();
  // The last gift, or else the bar.
  Node& Goal() const;

  // With the stars that the gift asks for. Only gifts of a bar that `takesTaps` answer to the finger.
  Event<int> OnGiftTap;
  bool takesTaps = false;

 private:
  float PlaceOf(float stars) const;
  void SetPlace(float place);

  const SetHandler* set_ = nullptr;
  Form form_ = Form::Linear;
  std::vector<Ref<MilestoneHandler>> gifts_;
};
