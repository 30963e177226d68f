#include "store/VideoUnlock.h"

#include <algorithm>

#include "analytics/catalogue/ItemEvents.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/ByMode.h"
#include "core/data/GameVariables.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/DiscountBonusReward.h"
#include "styling/StylingState.h"
#include "ui/BackKey.h"
#include "wardrobe/ItemId.h"

namespace {

namespace Events = ZelqFireBaseEvents;
using MyGame::CurrencyType;
using At = VideoPlacements;
using Discounts = Zelq::DiscountBonusReward::Handler;
using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using enum LockedPiece::Kind;

struct Row {
  const char *coins, *noCoins, *diamonds, *noDiamonds;

  const char* For(CurrencyType currency, bool isShort) const {
    if (currency == CurrencyType::Coin) return isShort ? noCoins : coins;
    return isShort ? noDiamonds : diamonds;
  }
};

std::string ColorName(const LockedPiece& color) { return "color_" + ToText(color.colorNumber); }

bool IsAtAComparison() {
  return BackKey::IsTaken(BackRank::CompareScreen) ||
         BackKey::IsTaken(BackRank::SpecialChallengeCompareScreen);
}

// Reports read the count from the styling screen.
void TellTheHand(const LockedPiece& piece) {
  StylingState* hand = StylingState::Current();
  if (hand && hand->lockedItemCategory && hand->lockedItemCategory->itemName == piece.listed.itemName)
    hand->VideoCount = piece.VideosWatched();
}

void ReportVideo(const LockedPiece& piece, int videos, CurrencyType currency) {
  const Table& row = *piece.row;
  Game::FirebaseItemName = ToLower(ItemId::WordOf(piece.listed.itemName));
  Events::AssetUnlockByVideo(videos, true, piece, currency);
  if (!VideoUnlock::IsUnlocked(piece)) return;
  Events::AssetUnlockByVideo(videos, false, piece, currency);
  Events::IngameVideoUnlockItem(VideoUnlock::ItemUnlockCount(piece), piece, row.VideoCount_Rewarded(),
                                row.VideoCount_Interstitial(), currency);
}

void UnlockOutfit(const LockedPiece& piece) {
  Table& row = *piece.row;
  const int videos = row.VideoCount() + 1, needed = VideoUnlock::ItemUnlockCount(piece);
  const int costAfter = piece.TakesDiscounts() ? Discounts::PriceAfter(piece.listed, videos) : 0;
  if (piece.TakesDiscounts())
    Discounts::onVideoWatchedForItem = row.m_label;
  else
    GameDatas::video_count_source = IsAtAComparison() ? "compare_screen" : "tray";
  // First, so that it is saved with the video.
  const bool isWon = videos >= needed && costAfter < 1 && !row.IsUnlocked();
  if (isWon) {
    // Only in a look that somebody else wore do videos buy.
    if (piece.kind == ItemOfALook) ItemShop::CountPurchase();
    ItemShop::RecordAsUnlocked(row);
    ++Game::OutfitUnlockCount;
  }
  Player::UpdateRelayVideoCountInTable(row.GetCategory, row.m_label, needed, costAfter);
  // This piece may have been the last one of the whole wardrobe.
  if (isWon) ItemShop::GrantAchievements();
  TellTheHand(piece);
  ReportVideo(piece, videos, piece.listed.currencyType);
}

void UnlockRelevantFree(const LockedPiece& piece) {
  Player::SetRelevantFreeunlocked(piece.row->m_label);
  Player::Save(false);
  ReportVideo(piece, 1, CurrencyType::None);
}

void UnlockHairColor(const LockedPiece& color) {
  Zelq::GameManager::Instance().UpdateHairColorVideoCount(ColorName(color), color.VideosWatched() + 1);
  TellTheHand(color);
  const bool isShort = !ItemShop::CanAfford({color.listed.currencyType, color.listed.currencyValue});
  const std::string source = std::string(isShort ? "assets_tray_no_" : "assets_tray_") +
                             (color.listed.IsCoin() ? "coins" : "diamonds");
  for (const bool isAttempt : {true, !VideoUnlock::IsUnlocked(color)})
    Events::LogUnlockGameItem(source, GameItemCategory::hair, color.hair, color.colorVideos, isAttempt,
                              All({{"type", VideoUnlock::Placement(color, isShort)},
                                   {"hair_color_no", ToText(color.colorNumber)}}));
}

}  // namespace

LockedPiece LockedPiece::InHand(Kind kind) {
  const StylingState& hand = *StylingState::Current();
  LockedPiece piece{kind, *hand.lockedItemCategory, hand.ItemType};
  if (kind == HairColor) {
    piece.colorNumber = hand.selectedHairColorID;
    piece.colorVideos = hand.selectedHairColourUnlockVideoCount;
    piece.hair = hand.currentHairApplied;
  } else {
    const std::string& item = piece.listed.itemName;
    piece.row = Player::GetTable(MyGame::GameVariables::GetCategoryFromItemName(item), item);
  }
  return piece;
}

LockedPiece LockedPiece::OfALook(Table& row, const LockedItemCategory& listed) {
  return {ItemOfALook, listed, "locked", &row};
}

int LockedPiece::VideosWatched() const {
  return row ? row->VideoCount() : Zelq::GameManager::Instance().GetHairColorVideoAmount(ColorName(*this));
}

bool LockedPiece::TakesDiscounts() const {
  return kind == TrayItem && Discounts::CanShowDiscountVideo(GameDatas::instance.GameMode);
}

bool LockedPiece::IsDiscounted() const {
  return TakesDiscounts() && VideosWatched() >= Discounts::VideosFor(listed);
}

int VideoUnlock::ItemUnlockCount(const LockedPiece& piece) {
  if (piece.kind == TimedItem) return 1;
  if (piece.kind == HairColor) return piece.colorVideos;
  if (piece.TakesDiscounts()) return std::max(Discounts::VideosFor(piece.listed), 1);
  return std::max(Game::CalculateVideoCount(piece.listed.currencyValue, piece.listed.currencyType), 1);
}

std::string_view VideoUnlock::Placement(const LockedPiece& piece, bool isShort) {
  constexpr Row ofALook{At::UNLOCK_OUTFIT_ID_W_COIN_CS_MP, At::UNLOCK_OUTFIT_ID_WO_COIN_CS_MP,
                        At::UNLOCK_OUTFIT_ID_W_DIAMOND_CS_MP, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_CS_MP};
  constexpr Row ofAColor{At::UNLOCK_HAIR_COLOR_ID, At::UNLOCK_HAIR_COLOR_NO_COIN_ID,
                         At::UNLOCK_HAIR_COLOR_ID_DIAMOND, At::UNLOCK_HAIR_COLOR_NO_DIAMOND_ID};
  const CurrencyType currency = piece.listed.currencyType;
  if (piece.kind == TimedItem) return Game::GetFreeRelevantPlacement();
  if (piece.kind == TrayItem) return TrayPlacement(currency, isShort, Game::IsCompanionMode);
  return (piece.kind == HairColor ? ofAColor : ofALook).For(currency, isShort);
}

std::string_view VideoUnlock::TrayPlacement(CurrencyType currency, bool isShort, bool hasCompanion) {
  constexpr ByMode<Row> alone{{At::UNLOCK_OUTFIT_ID_W_COIN, At::UNLOCK_OUTFIT_ID_WO_COIN,
                               At::UNLOCK_OUTFIT_ID_W_DIAMOND, At::UNLOCK_OUTFIT_ID_WO_DIAMOND},
                              {At::UNLOCK_OUTFIT_ID_W_COIN_MP, At::UNLOCK_OUTFIT_ID_WO_COIN_MP,
                               At::UNLOCK_OUTFIT_ID_W_DIAMOND_MP, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_MP},
                              {At::UNLOCK_OUTFIT_ID_W_COIN_SSS, At::UNLOCK_OUTFIT_ID_WO_COIN_SSS,
                               At::UNLOCK_OUTFIT_ID_W_DIAMOND_SSS, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_SSS},
                              {At::UNLOCK_OUTFIT_ID_W_COIN_SE, At::UNLOCK_OUTFIT_ID_WO_COIN_SE,
                               At::UNLOCK_OUTFIT_ID_W_DIAMOND_SE, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_SE},
                              {At::UNLOCK_OUTFIT_ID_W_COIN_VOTING, At::UNLOCK_OUTFIT_ID_WO_COIN_VOTING,
                               At::UNLOCK_OUTFIT_ID_W_DIAMOND_VOTING, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_VOTING},
                              {At::UNLOCK_OUTFIT_ID_W_COIN_SC, At::UNLOCK_OUTFIT_ID_WO_COIN_SC,
                               At::UNLOCK_OUTFIT_ID_W_DIAMOND_SC, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_SC}};
  constexpr ByMode<Row> withCompanion{
      {At::UNLOCK_OUTFIT_ID_W_COIN_COMPANION_SP, At::UNLOCK_OUTFIT_ID_WO_COIN_COMPANION_SP,
       At::UNLOCK_OUTFIT_ID_W_DIAMOND_COMPANION_SP, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_COMPANION_SP},
      alone[GameMode::Multiplayer],
      alone[GameMode::SuperstarStudio],
      {At::UNLOCK_OUTFIT_ID_W_COIN_COMPANION_SE, At::UNLOCK_OUTFIT_ID_WO_COIN_COMPANION_SE,
       At::UNLOCK_OUTFIT_ID_W_DIAMOND_COMPANION_SE, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_COMPANION_SE},
      alone[GameMode::Voting],
      {At::UNLOCK_OUTFIT_ID_W_COIN_COMPANION_SC, At::UNLOCK_OUTFIT_ID_WO_COIN_COMPANION_SC,
       At::UNLOCK_OUTFIT_ID_W_DIAMOND_COMPANION_SC, At::UNLOCK_OUTFIT_ID_WO_DIAMOND_COMPANION_SC}};
  return (hasCompanion ? withCompanion : alone)[GameDatas::instance.GameMode].For(currency, isShort);
}

void VideoUnlock::CountVideo(const LockedPiece& piece) {
  if (piece.kind == HairColor) return UnlockHairColor(piece);
  piece.kind == TimedItem ? UnlockRelevantFree(piece) : UnlockOutfit(piece);
}

bool VideoUnlock::IsUnlocked(const LockedPiece& piece) {
  if (piece.kind == HairColor) return piece.VideosWatched() >= piece.colorVideos;
  return piece.kind == TimedItem ? Player::IsItemUnlockedByTime(piece.row->m_label) : piece.row->IsUnlocked();
}
