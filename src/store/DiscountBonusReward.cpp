#include "store/DiscountBonusReward.h"

#include <algorithm>
#include <cmath>

#include "base/Json.h"
#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "state/facades/ItemVideos.h"
#include "state/facades/LevelCounts.h"
#include "state/facades/PlayerItems.h"
#include "state/facades/TunedValues.h"
#include "wardrobe/ItemShop.h"

namespace Zelq::DiscountBonusReward {
namespace {

using MyGame::CurrencyType;

int StepCount(int price, CurrencyType currency, int mostForDiamonds) {
  constexpr int anotherCoinStepFrom[] = {1500, 3000, 4000, 5000};
  constexpr int mostEver = 100;  // whatever the makers publish
  if (currency == CurrencyType::Ticket) return 1;
  if (currency != CurrencyType::Coin) return std::min({price, mostForDiamonds, mostEver});
  return 1 + static_cast<int>(
                 std::ranges::count_if(anotherCoinStepFrom, [&](int from) { return price >= from; }));
}

// Halves go to the even neighbour.
int Rounded(float amount, CurrencyType currency) {
  const float unit = currency == CurrencyType::Coin ? 50 : 1;
  return Saturated<int>(std::nearbyint(static_cast<double>(amount / unit)) * unit);
}

int AtOrLast(const std::vector<int>& prices, int index) {
  return index >= 0 && index < std::ssize(prices) ? prices[static_cast<size_t>(index)] : prices.back();
}

const Table* RowOf(std::string_view itemName) {
  return PlayerItems::GetTable(MyGame::GameVariables::GetCategoryFromItemName(itemName), itemName);
}

void OnRemoteConfigLoaded() {
  Handler::defaultValuesConfig.Apply(RemoteConfigManager::FetchString("discount_rv_bonus", ""));
}

}  // namespace

int Steps::GetStrikeOutPrice(int index) const { return AtOrLast(StrikeOutAmountList, index); }
int Steps::GetDiscountPrice(int index) const { return AtOrLast(DiscountAmountList, index); }

const Discount* DiscountInfo::GetDiscount(int value, CurrencyType currencyType) const {
  if (currencyType == CurrencyType::Coin) value = std::max(value, 1);
  for (const Discount& range : DiscountRange)
    if (range.CurrencyType == currencyType && range.MinRange < value && value <= range.MaxRange)
      return &range;
  return nullptr;
}

float DiscountInfo::GetDiscountPercentage(int value, CurrencyType currencyType) const {
  const Discount* range = GetDiscount(value, currencyType);
  return range ? range->Value : 0;
}

Steps DiscountInfo::InitData(int value, CurrencyType currencyType) const {
  const Discount* range = GetDiscount(value, currencyType);
  const int count = StepCount(value, currencyType, VideoCount);
  if (!range || count < 1) return {};
  Steps steps;
  auto remaining = static_cast<float>(value);
  const float deduction = range->Value / 100 * remaining / static_cast<float>(count);
  for (int i = 0; i < count; ++i) {
    steps.StrikeOutAmountList.push_back(std::max(Rounded(remaining, currencyType), 0));
    steps.displayAmountList.push_back(Rounded(deduction, currencyType));
    remaining -= deduction;
    steps.DiscountAmountList.push_back(std::max(Rounded(remaining, currencyType), 0));
  }
  return steps;
}

int DiscountInfo::GetFinalAmount(int value, CurrencyType currencyType) const {
  const float off = static_cast<float>(value) * GetDiscountPercentage(value, currencyType) / 100;
  return value - std::max(Saturated<int>(std::ceil(off)), 1);
}

void DefaultValuesConfig::Apply(std::string_view remoteValue) {
  const Json list = Json::Parse(remoteValue);
  if (!list.IsList() || !std::ranges::all_of(list.items(), &Json::IsObject)) return;
  discountInfos.clear();
  for (const Json& each : list.items()) FromJson(discountInfos.emplace_back(), each.Write());
}

void Handler::Init() {
  const auto builtIn = Resources::Data<DefaultValuesConfig>("DiscountBonusRewardConfig");
  defaultValuesConfig = builtIn ? *builtIn : DefaultValuesConfig();
  RemoteConfigManager::WhenLoaded(OnRemoteConfigLoaded);
}

const DiscountInfo* Handler::GetDiscountInfo(GameMode gameMode) {
  // Divorevar Aravov asks for a record of all modes, not for its own bit.
  constexpr ByMode<int> bits{SinglePlayer, Multiplayer, All, SpecialEvents, Voting, SpecialChallenge};
  const int wanted = gameMode == GameMode::NONE ? NONE : bits[gameMode];
  for (const DiscountInfo& info : defaultValuesConfig.discountInfos)
    if ((info.Mode & wanted) == wanted) return &info;
  return nullptr;
}

const DiscountInfo& Handler::Looks() {
  static const DiscountInfo plain;
  const DiscountInfo* info = GetDiscountInfo(GameMode::SinglePlayer);
  return info ? *info : plain;
}

int Handler::GetTotalLevelPlayedOfAllMode() {
  int levels = 0;
  for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SpecialEvents,
                              GameMode::Voting, GameMode::SpecialChallenge})
    if (CanShowDiscountVideo(mode))
      levels = SaturatedSum(levels, LevelCounts::GetUniqueLevelsPlayedInMode(mode));
  return levels;
}

Event<> Handler::OnToggleShowWinRewardsEvent;

void Handler::ToggleShowWinRewards() {
  TunedValues::ShowWinRewards = TunedValues::ShowWinRewards == 0 ? 1 : 0;
  OnToggleShowWinRewardsEvent.Raise();
  GameDataManager::SaveGameData();
}

Steps Handler::StepsOf(const LockedItemCategory& listed) {
  const DiscountInfo* info = GetDiscountInfo(GameDatas::instance.GameMode);
  return info ? info->InitData(listed.currencyValue, listed.currencyType) : Steps();
}

int Handler::VideosFor(const LockedItemCategory& listed) {
  return std::min(StepsOf(listed).count(), std::max(*TunedValues::RewardedVideoCountCap, 1));
}

bool Handler::IsDiscountApplied(const LockedItemCategory& listed, const Table& row) {
  const int videos = VideosFor(listed);
  return videos > 0 && row.VideoCount() >= videos;
}

int Handler::PriceAfter(const LockedItemCategory& listed, int videos) {
  const Steps steps = StepsOf(listed);
  if (steps.count() == 0) return listed.currencyValue;
  return videos >= steps.count() ? steps.GetDiscountPrice(videos) : steps.GetStrikeOutPrice(videos);
}

std::optional<int> Handler::CalculateItemCurrencyValue(std::string_view itemName, int initialItemPrice,
                                                       CurrencyType currencyType) {
  const DiscountInfo* info = GetDiscountInfo(GameDatas::instance.GameMode);
  const Table* row = RowOf(itemName);
  if (!info || !row || !IsDiscountApplied({itemName, currencyType, initialItemPrice}, *row)) return {};
  const int earlierVideos = std::max(row->VideoCount() - 1, 0);
  return info->GetFinalAmount(
      ItemVideos::CalculateItemCurrencyValue(initialItemPrice, currencyType, earlierVideos), currencyType);
}

std::optional<int> Handler::CalculateItemRelayCurrencyValue(std::string_view itemName, int initialItemPrice,
                                                            CurrencyType currencyType) {
  const Table* row = RowOf(itemName);
  if (!row || !CanShowDiscountVideo(GameDatas::instance.GameMode)) return {};
  return PriceAfter({itemName, currencyType, initialItemPrice}, row->VideoCount());
}

std::string Handler::GetPlacementId(const LockedItemCategory& listed) {
  constexpr ByMode<const char*> modes{"sp", "mp", "ss", "se", "vf", "ffo"};
  const std::string currency = listed.IsCoin() ? "coins" : listed.IsDiamond() ? "dmnds" : "ticket";
  const bool isCovered = ItemShop::CanAfford({listed.currencyType, listed.currencyValue});
  const std::string name = "dis_by_rv_" + currency + (isCovered ? "_sufftray_" : "_insufftray_") +
                           modes[GameDatas::instance.GameMode];
  // So the ad account spells it.
  return name == "dis_by_rv_ticket_insufftray_ffo" ? "dis_by_rv_ticket_insuftray_ffo" : name;
}

}  // namespace Zelq::DiscountBonusReward
