#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "state/Wallet.h"

// What a game of chance is built from: its rewards, their icons, and who chooses among them.

namespace Zelq::Item::Data {

struct ItemData {
  int itemId = 0;
  std::vector<std::string> icons;
  FIELDS(itemId, icons)
};

struct ItemConfigSO {
  std::vector<ItemData> items;
  FIELDS(items)
  // The picture's path; empty when there is no such item or icon.
  std::string_view GetIcon(int itemId, int iconId) const;
};

}  // namespace Zelq::Item::Data

namespace Zelq::Reward {

namespace Data {

struct RewardData {
  int itemId = 0;  // 0 coins, 2 tickets, anything else diamonds
  int iconId = 0;
  int count = 0;
  float probability = 0;  // never read: rewards come in their order
  FIELDS(itemId, iconId, count, probability)
  Wallet::Amount Amount() const;
};

struct RewardCollectionSO {
  std::vector<RewardData> rewards;
  FIELDS(rewards)
  // False, and nothing has changed: the text is no list of rewards that a wheel could show and pay.
  bool Init(std::string_view json, const Item::Data::ItemConfigSO& itemConfig);
};

struct RewardSO {
  RewardData reward;
  FIELDS(reward)
  // False, and nothing has changed: the text is no reward.
  bool Init(std::string_view json);
};

struct RewardUnlockData {
  std::string key;
  int count = 0;
  FIELDS(key, count)
};

struct RewardUnlockConfigSO {
  std::vector<RewardUnlockData> data;
  FIELDS(data)
  bool Init(std::string_view json) { return FromJson(*this, json); }
  // The count of the first entry with that key; 0 without one.
  int CountForKey(std::string_view key) const;
};

}  // namespace Data

class IRewardFeature {
 public:
  virtual std::string_view FeatureName() const = 0;
  virtual void Lock() = 0;
  virtual void Unlock() = 0;
  virtual void Collect() = 0;

 protected:
  ~IRewardFeature() = default;
};

namespace Brain {

class IRewardBrain {
 public:
  virtual ~IRewardBrain() = default;
  // Its index; -1 when there is none.
  virtual int ChooseReward(const std::vector<Data::RewardData>& rewards) = 0;
};

// Despite its name it takes them in turn.
class RewardBrainWeighted final : public IRewardBrain {
 public:
  int ChooseReward(const std::vector<Data::RewardData>& rewards) override;
};

}  // namespace Brain
}  // namespace Zelq::Reward
