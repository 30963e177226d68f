#include "levels/screens/LevelInfoRewardPatch.h"

#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "voting/VotingUtils.h"

using Zelq::Voting::VotingUtils;

static const ComponentType<LevelInfoRewardPatch> type;

void LevelInfoRewardPatch::InitRewardData(const std::string& packType,
                                          const std::vector<Zelq::Voting::Pack>& rewards) {
  constexpr float smallestPack = 0.5f, growth = 0.1f;
  const size_t band = VotingUtils::BandOf(packType);
  starRequirementText->SetText(VotingUtils::GetScoreRangeDisplayText(packType));
  packIcon->SetPicture(rewardPackIcons.at(band));
  packIcon->node().SetScale(smallestPack + growth * static_cast<float>(band));

  rewards_.clear();
  for (const Ref<Node>& each : lines) each->SetActive(false);
  for (const auto& [currency, amount] : rewards) {
    const auto index = static_cast<size_t>(currency);
    if (index >= lines.size() || amount <= 0) continue;
    rewards_.push_back({currency, amount});
    lines[index]->SetActive(true);
    lines[index]->GetBelow<Text>(true)->SetText(ToText(amount));
  }
}

void LevelInfoRewardPatch::SetActiveTickIcon(bool active) {
  tickIcon->SetActive(active);
  m_enabledBack->SetActive(active);
}

void LevelInfoRewardPatch::CollectRewards(const Wallet::Settle& settle, HeaderCoinHandler& header,
                                          std::function<void()> onComplete) {
  Wallet::Earn(rewards_, settle, {.toCloud = false});
  Start(Fly(header, std::move(onComplete)));
}

Routine LevelInfoRewardPatch::Fly(Ref<HeaderCoinHandler> header, std::function<void()> onComplete) {
  const auto lineOf = [this](MyGame::CurrencyType currency) {
    return lines[static_cast<size_t>(currency)].get();
  };
  co_await prizeFlights->Fly(rewards_, lineOf, header);
  if (onComplete) onComplete();
}
