#pragma once

#include <map>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "core/AppliedItems.h"
#include "core/data/GameTypes.h"
#include "engine/graphics/Sprite.h"

class EventInfo;

// What the screens of one level hand to each other. Nobody clears it between levels but whoever fills it.
struct MatchState : AppliedItems {
  // The looks of the level being played; null before the first one.
  EventInfo* currentPlayerEvent = nullptr;
  EventInfo* currentOpponentEvent = nullptr;
  std::string opponentName;
  SpritePointer opponentProfile;
  // The categories that the level offers, in the order of the tray.
  std::vector<MyGame::Category> ItemCategory;
  // 1 once a scored look held something that the player has bought.
  int CLOSET_ITEM = 0;
  int currentRewardedVideoCount = 0;
  int totalReward = 0;
  int TimeTick = 0;
  void UpdateTimeTick(int timeTick) { TimeTick = timeTick; }

  // ---- What an item is to the level in hand
  static bool IsItemHot(std::string_view itemId);
  static bool IsItemPerfect(std::string_view itemId);
  // The item has a price, or the player has paid one.
  static bool IsItemLocked(std::string_view itemId, GameMode gameMode, bool isBot);
  // One that came for a ticket counts as unlocked.
  static bool IsItemRelevantLocked(std::string_view itemId, GameMode gameMode, bool isBot);
  static bool IsItemRelevantUnLocked(std::string_view itemId, GameMode gameMode);

  // ---- Opponents
  // Takes `GameDatas::BotLook` from the best looks of the level about to start, if it has any: the one at
  // that place, or any.
  static void InitBotBestScores(std::optional<size_t> place = {});
  // Each comes once before any comes again.
  std::string GenerateRandomBotName(std::span<const std::string_view> botUserNames);
  SpritePointer GenerateRandomBotImage(std::span<const SpritePointer> botUserImages);

  // ---- Videos watched for a hair colour in this level
  void InitHairColorVideoCount() { hairColorVideos_.clear(); }
  void UpdateHairColorVideoCount(const std::string& colorId, int videoCount) {
    hairColorVideos_[colorId] = videoCount;
  }
  int GetHairColorVideoAmount(const std::string& colorId) const {
    const auto found = hairColorVideos_.find(colorId);
    return found == hairColorVideos_.end() ? 0 : found->second;
  }

  // ---- What each category has brought to the last score, and its sparkle on the model
  using ByCategory = std::map<MyGame::Category, int>;
  const ByCategory& GetAllCanvasScore() const { return canvasScores_; }
  void InitUpdateCanvasScore() { canvasScores_.clear(); }
  void UpdateCanvasScore(MyGame::Category category, int score) { canvasScores_[category] = score; }
  const ByCategory& GetAllParticleEffect() const { return particleEffects_; }
  void InitUpdateParticleEffectDict() { particleEffects_.clear(); }
  void UpdateParticleEffectDict(MyGame::Category category, int count) { particleEffects_[category] = count; }

 private:
  std::map<std::string, int> hairColorVideos_;
  ByCategory canvasScores_, particleEffects_;
  std::vector<int> botNameIndexList_, botImageIndexList_;
};
