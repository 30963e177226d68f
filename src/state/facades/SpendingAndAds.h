#pragma once

#include "state/facades/Saved.h"

// What the player has spent, which advertisements they have seen, and on which versions they have played.
struct SpendingAndAds {
 private:
  using State = PlayerStateScriptObj;

 public:
  // ---- Spending and items
  static constexpr Saved<&State::TotalCoinSpent> TotalCoinSpent;
  static constexpr Saved<&State::TotalDiamondSpent> TotalDiamondSpent;
  static constexpr Saved<&State::TotalTicketSpent> TotalTicketSpent;
  // What all the player's items cost.
  static constexpr Saved<&State::TotalClosetValue> TotalClosetValue;
  static constexpr Saved<&State::OutfitUnlockCount> OutfitUnlockCount;
  static constexpr Saved<&State::ItemUnlockCounter> ItemUnlockCounter;
  static constexpr Saved<&State::LockedItemCount> LockedItemCount;
  static constexpr Saved<&State::BuyCounter> BuyCounter;
  static constexpr Saved<&State::IAP_VIEW_COUNT, ReadOnly> IAP_VIEW_COUNT;
  static constexpr Saved<&State::Special_Pack, ReadOnly> Special_Pack;
  static constexpr Saved<&State::UnlockAllOutfits, ReadOnly> UnlockAllOutfits;
  static constexpr Saved<&State::CoinsEarnedForRewards, AtLeastZero> CoinsEarnedForRewards;
  static constexpr Saved<&State::DiamondsEarnedForRewards, AtLeastZero> DiamondsEarnedForRewards;
  static constexpr Saved<&State::TotalRelayVideoCoins> TotalRelayVideoCoins;
  static constexpr Saved<&State::TotalRelayVideoDiamonds> TotalRelayVideoDiamonds;
  static constexpr Saved<&State::TotalRelayVideoTickets> TotalRelayVideoTickets;

  // ---- Advertising. Its workers hand what they learn over to the main thread.
  static constexpr Saved<&State::VideoCount> VideoCount;
  static constexpr Saved<&State::RewardVideoCounter> RewardVideoCounter;
  static constexpr Saved<&State::InterstitialCounter> InterstitialCounter;
  static constexpr Saved<&State::RewardedInterstitialCounter> RewardedInterstitialCounter;
  static constexpr Saved<&State::RewardedInterstitialCombinedCounter> RewardedInterstitialCombinedCounter;
  // In hundredths; by kind only since the last report.
  static constexpr Saved<&State::totalRevenueLTV> TotalRevenueLTV;
  static constexpr Saved<&State::totalBannerRevenueLTV> TotalBannerRevenueLTV;
  static constexpr Saved<&State::totalInterstitialRevenueLTV> TotalInterstitialRevenueLTV;
  static constexpr Saved<&State::totalRewardedRevenueLTV> TotalRewardedRevenueLTV;
  static constexpr Saved<&State::LtvEventIndex> LtvEventIndex;

  // ---- Sessions and versions
  static constexpr Saved<&State::SessionCount> SessionCount;
  static constexpr Saved<&State::SingleOfferSessionCount> SingleOfferSessionCount;
  static constexpr Saved<&State::ConsecutiveDay> ConsecutiveDay;
  // The version that the saved records were last brought up to.
  static constexpr Saved<&State::INSTALLED_VERSION> INSTALLED_VERSION;
  // The highest versions of the built-in tables that were seen.
  static constexpr Saved<&GameDataScriptObj::CoinMultiplierDataVersion> CoinMultiplierDataVersion;
  static constexpr Saved<&GameDataScriptObj::MultiplayerCoinMultiplierDataVersion>
      MultiplayerCoinMultiplierDataVersion;
  static constexpr Saved<&GameDataScriptObj::ScoreMultiplierDataVersion> ScoreMultiplierDataVersion;
  static constexpr Saved<&GameDataScriptObj::MultiplayerScoreMultiplierDataVersion>
      MultiplayerScoreMultiplierDataVersion;
  static constexpr Saved<&GameDataScriptObj::SinglePlayerLevelOrderDataVersion>
      SinglePlayerLevelOrderDataVersion;

  // ---- Who the player is outside
  static constexpr Saved<&State::GooglePlayerAvatarUrl, ReadOnly> GooglePlayerAvatarUrl;
  static constexpr Saved<&State::serverUserID, ReadOnly> ServerUserId;
};
