#pragma once

#include <string_view>

#include "analytics/Vocabulary.h"
#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"

class IngameVideo;

// The steps of a discount side by side, which the player watches one after the other. It lies below the
// `IngameVideo` whose piece it shows.
class InGameRVRelayPanel final : public Component {
 public:
  Ref<ScrollView> scrollRect;
  Ref<Node> ingameRelayPanel, paginationPanel;
  Ref<Text> bottomText;
  FIELDS(scrollRect, ingameRelayPanel, paginationPanel, bottomText, OnClickCloseButton)

  // `fromIngame`: it opens; otherwise it moves on after a video.
  void DisplayRVRelay(bool fromIngame);
  void HideRVRelay();
  void OnClickCloseButton();
  Event<> OnHidden;

 private:
  IngameVideo& Videos() const;
  void AddStep(int index, bool isJustDone);
  Routine SlideToTheCurrentStep(bool fromTheEnd);
  void Report(GameAction action, std::string_view buttonName) const;

  Running sliding_;
};
