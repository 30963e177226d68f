#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "state/Wallet.h"
#include "ui/currency/PrizeFlights.h"
#include "voting/RewardsPack.h"

// What one band of scores wins in a vote.
class LevelInfoRewardPatch final : public Component {
 public:
  Ref<Text> starRequirementText;
  Ref<Image> packIcon;
  std::vector<SpritePointer> rewardPackIcons;
  Ref<Node> tickIcon, m_enabledBack;
  // One of each for coins, diamonds and tickets.
  std::vector<Ref<Node>> lines;
  Ref<PrizeFlights> prizeFlights;
  FIELDS(starRequirementText, packIcon, rewardPackIcons, tickIcon, m_enabledBack, lines, prizeFlights)

  void InitRewardData(const std::string& packType, const std::vector<Zelq::Voting::Pack>& rewards);
  // The tick marks the band that was reached.
  void SetActiveTickIcon(bool active);
  // Pays at once, together with `settle`; `onComplete` follows when all has flown into the header.
  void CollectRewards(const Wallet::Settle& settle, HeaderCoinHandler& header,
                      std::function<void()> onComplete);

 private:
  Routine Fly(Ref<HeaderCoinHandler> header, std::function<void()> onComplete);

  std::vector<Wallet::Amount> rewards_;
};
