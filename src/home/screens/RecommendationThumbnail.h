#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/screens/SetViews.h"
#include "home/RecommendationManager.h"

// A poster of the recommendation that leads somewhere: to an event, a challenge, the voting, a small game or
// another of the makers' games.
class RecommendationThumbnail final : public Component {
 public:
  Ref<Button> mainBtn;
  Ref<Text> m_actualTitleText;
  Ref<Image> bannerImage;
  Maybe<SetPoster> poster;
  Maybe<Image> bannerTag;
  FIELDS(mainBtn, m_actualTitleText, bannerImage, poster, bannerTag, OnClick)

  // False: what the entry names doesn't exist.
  static bool InitRecommendationLayout(const Zelq::RecommendationList& entry, int position, Node& container);
  void OnClick();

 private:
  SetHandler& Set() const;
  bool ShowEvent();
  bool ShowBanner();
  void ShowTitle(std::string_view key);

  void OpenEvent();
  void EnterMode(SetHandler& set, bool toLevels) const;
  void OnClickVoting();
  void OnClickMiniGame();
  void OpenGameLink();

  Zelq::RecommendationList entry_;
  int eventButtonPos_ = 0;
  std::string buttonName_;
};
