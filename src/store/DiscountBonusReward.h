#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Event.h"
#include "base/Fields.h"
#include "core/data/GameTypes.h"

struct LockedItemCategory;
struct Table;

// Videos that take a step off a locked item's price, in the modes that have them.
namespace Zelq::DiscountBonusReward {

enum DiscountInfoMode {
  NONE = 0,
  SinglePlayer = 1,
  Multiplayer = 2,
  SuperstarStudio = 4,
  SpecialEvents = 8,
  Voting = 16,
  SpecialChallenge = 32,
  All = 63,
};

// For prices above `MinRange`, up to and with `MaxRange`.
struct Discount {
  int MinRange = 0, MaxRange = 0;
  MyGame::CurrencyType CurrencyType = MyGame::CurrencyType::Coin;
  float Value = 0;  // percent
  std::string TagColorCode, TopColorCode, BottomColorCode;
  FIELDS(MinRange, MaxRange, CurrencyType, Value, TagColorCode, TopColorCode, BottomColorCode)
};

// The way down of one price, as it is shown: for each video the price before it, what it takes off, and the
// price after it.
struct Steps {
  std::vector<int> StrikeOutAmountList, displayAmountList, DiscountAmountList;

  int count() const { return static_cast<int>(DiscountAmountList.size()); }
  bool CanShowRVDRelay() const { return count() >= 2; }
  // The relay's videos: a single step has none.
  int GetVideoCount() const { return CanShowRVDRelay() ? count() : 0; }
  // The last step's where there is no such one. There must be steps.
  int GetStrikeOutPrice(int index) const;
  int GetDiscountPrice(int index) const;
};

struct DiscountInfo {
  int Mode = NONE;  // the bits of `DiscountInfoMode`
  int LayoutID = 0;
  std::string BGDeactivateColorCode = "#AAAAAA", BGActivateColorCode = "#50AB22",
              TextDeactivateColorCode = "#E6E6E6", TextActivateColorCode = "#FFFFFF";
  std::vector<Discount> DiscountRange;
  int VideoCount = 5;  // the most steps of a price in diamonds
  FIELDS(Mode, LayoutID, BGDeactivateColorCode, BGActivateColorCode, TextDeactivateColorCode,
         TextActivateColorCode, DiscountRange, VideoCount)

  // Null: no range holds that price.
  const Discount* GetDiscount(int value, MyGame::CurrencyType currencyType) const;
  float GetDiscountPercentage(int value, MyGame::CurrencyType currencyType) const;
  // None without a range.
  Steps InitData(int value, MyGame::CurrencyType currencyType) const;
  // With the whole discount taken off at once.
  int GetFinalAmount(int value, MyGame::CurrencyType currencyType) const;
};

struct DefaultValuesConfig {
  std::vector<DiscountInfo> discountInfos;
  FIELDS(discountInfos)

  // What is no list of records changes nothing.
  void Apply(std::string_view remoteValue);
};

class Handler {
 public:
  // The built-in settings, and the makers' as soon as they are there. Neither is saved.
  static void Init();
  static inline DefaultValuesConfig defaultValuesConfig;

  // Null: the mode has no discounts.
  static const DiscountInfo* GetDiscountInfo(GameMode gameMode);
  static bool CanShowDiscountVideo(GameMode gameMode) { return GetDiscountInfo(gameMode) != nullptr; }
  // The record whose layout and colours the buttons of all modes have.
  static const DiscountInfo& Looks();
  static int GetTotalLevelPlayedOfAllMode();
  // A locked piece's panel has closed, or what its buttons open.
  static void ToggleShowWinRewards();
  static Event<> OnToggleShowWinRewardsEvent;

  // ---- In the mode being played
  static Steps StepsOf(const LockedItemCategory& listed);
  // How many videos its discount takes; 0: it has none.
  static int VideosFor(const LockedItemCategory& listed);
  // By the count, which a restore brings back, and not by the row's flag, which it doesn't.
  static bool IsDiscountApplied(const LockedItemCategory& listed, const Table& row);
  static int PriceAfter(const LockedItemCategory& listed, int videos);
  // What the item costs once the video of its single step is watched. None: it isn't, or the mode has no
  // discounts.
  static std::optional<int> CalculateItemCurrencyValue(std::string_view itemName, int initialItemPrice,
                                                       MyGame::CurrencyType currencyType);
  // What the item costs after the videos of its row. None: the mode has no discounts, or it has no row.
  static std::optional<int> CalculateItemRelayCurrencyValue(std::string_view itemName, int initialItemPrice,
                                                            MyGame::CurrencyType currencyType);
  static std::string GetPlacementId(const LockedItemCategory& listed);

  // ---- What the discount buttons leave for the reports
  static inline float discountForEvent = 0;
  static inline std::string buttonNameForEvent, onVideoWatchedForItem;
};

}  // namespace Zelq::DiscountBonusReward
