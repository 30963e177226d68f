#pragma once

#include <string>
#include <vector>

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "rewards/RewardType.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/ScreenPopup.h"

namespace Zelq::SupriseReward {

// The present with which a level begins now and then: a small one to take, or a larger one for a video.
class SurpriseRewardPopup final : public Component {
 public:
  static inline Ref<SurpriseRewardPopup> instance;

  Ref<ScreenPopup> surprise;
  // Models and texts take turns.
  std::vector<std::string> modelImageList, headerKeys, description1Keys, description2Keys;
  Ref<Image> modelImage;
  Ref<Text> headerText, descriptionText1, descriptionText2;
  Ref<Node> claimRewards, bonusRewards;
  Ref<HeaderCoinHandler> surprisePurse;
  Ref<CurrencyTransactionAnim> m_CoinAnimation, m_diamondAnimation, m_ticketAnimation;
  FIELDS(surprise, modelImageList, headerKeys, description1Keys, description2Keys, modelImage, headerText,
         descriptionText1, descriptionText2, claimRewards, bonusRewards, surprisePurse, m_CoinAnimation,
         m_diamondAnimation, m_ticketAnimation, OnClickClaimButton, OnClickCloseButton, OnDeviceBackButton,
         OnClickBonusButton)

  // For whoever begins a level.
  static void ShowSurprisePopup();

  void OnClickClaimButton() { Claim("claim"); }
  void OnClickCloseButton() { Claim("close_claim"); }
  void OnDeviceBackButton() { Claim("back_claim"); }
  void OnClickBonusButton();

 protected:
  void OnCreate() override { instance = *this; }
  void OnDestroy() override;

 private:
  using Rewards = std::vector<Zelq::RewardType>;

  void ShowPopup();
  void Claim(std::string_view buttonName);
  void PayBonus();
  Routine Collect(Rewards rewards, Ref<Node> from);

  static inline size_t surprisePopupCount = 0;
  Rewards defaultRewardDatas_, bonusRewardDatas_;
  bool isUnclaimed_ = false;
};

}  // namespace Zelq::SupriseReward
