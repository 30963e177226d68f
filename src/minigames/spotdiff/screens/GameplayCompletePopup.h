#pragma once

#include <string_view>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "minigames/screens/HeartPumpTween.h"
#include "minigames/spotdiff/screens/SpotPurse.h"

namespace ZelqPlugin::STD {

// The end of an attempt: it counts the finds up once more, hands out their prize, and offers the ways on.
// Leaving never forfeits what was earned.
class GameplayCompletePopup final : public Component {
 public:
  static GameplayCompletePopup& OpenPopup(Node& parent, SpotPurse& purse);

  Ref<Node> wonText, loseText, celebration, counterRow, frame, foundSpotPrefab, earnings;
  Ref<Node> closeBtn, nextBtn, playAgainBtn, claimBtn, claim2XBtn, getMoreLivesBtn;
  Ref<Text> foundCountText, plusLivesText;
  Ref<Image> mainImage;
  Ref<PrizeRow> claimPrize, claim2XPrize, earnedPrize;
  Ref<HeartPumpTween> moreLivesPulse;
  Ref<HeaderCoinHandler> currencyHeader;
  // How long each step of the entrance takes.
  float duration = 0.3f;
  float xPosOffsets = 650;

  void OnClickClaimButton();
  void OnClickClaim2XButton();
  void OnClickMoreLivesButton();
  void OnClickNextButton();
  void OnClickPlayAgainButton();
  void OnClickCloseButton() { CloseDirectly("close"); }
  void OnClickBackButton() { CloseDirectly("back"); }
  void OnClickDeviceBackButton() { CloseDirectly("close_device_back_button"); }
  FIELDS(wonText, loseText, celebration, counterRow, frame, foundSpotPrefab, earnings, closeBtn, nextBtn,
         playAgainBtn, claimBtn, claim2XBtn, getMoreLivesBtn, foundCountText, plusLivesText, mainImage,
         claimPrize, claim2XPrize, earnedPrize, moreLivesPulse, currencyHeader, duration, xPosOffsets,
         OnClickClaimButton, OnClickClaim2XButton, OnClickMoreLivesButton, OnClickNextButton,
         OnClickPlayAgainButton, OnClickCloseButton, OnClickBackButton)

 private:
  enum class Step { Offered, Collecting, Collected };

  void ShowPopup();
  Routine Enter();
  Tween Pop(Node& part) const;
  Tween SlideIn(Node& part, Vec2 from) const;
  Routine RevealFinds();
  void ShowCount(int found) const;

  void Collect(int times, bool thenLeave = false);
  Routine ShowCollection(bool thenLeave);
  void CloseDirectly(std::string_view button);
  void Report(std::string_view action, std::string_view button) const;

  Ref<SpotPurse> purse_;
  Step step_ = Step::Offered;
  Prize prize_;
  // How often the prize has been paid.
  int timesPaid_ = 0;
  Request<Nothing> video_;
  Running collection_;
};

}  // namespace ZelqPlugin::STD
