// What the player sees of multiplayer's lock: the offer to open it, and the congratulation.

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/GameDataManager.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/screens/ModeLockPopup.h"
#include "levels/screens/ModeUnlockedPopup.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;
using Zelq::Multiplayer::ChapterUnlockHandler;
namespace Events = ZelqFireBaseEvents;

static ChapterUnlockHandler& UnlockHandler() { return Zelq::GameManager::m_chapterUnlockHandler_MP; }

class MultiplayerUnlockChapterPopup final : public ModeLockPopup {
 public:
  // The first version's panels, which have words of their own for the reports.
  bool isOlder = false;
  FIELDS(isOlder)

 private:
  Terms terms() const override {
    const ChapterUnlockHandler& lock = UnlockHandler();
    return {.isLocked = lock.IsChapterLocked(),
            .levels = lock.UnlockData().unlockLevel,
            .levelsLeft = lock.UnlockLevelRemain(),
            .videosLeft = lock.VideoCountRemain(),
            .currency = lock.UnlockData().amountType,
            .amount = lock.UnlockData().amount,
            .price = lock.UnlockAmountCost()};
  }

  const Words& words() const override {
    static const Words all{
        .mode = GameMode::Multiplayer,
        .tag = "mp",
        .allLevels = "unlock_mp_desc_1",
        .oneLevel = "unlock_mp_play1morelevel",
        .moreLevels = "unlock_mp_playmorelevels",
        .ticker = {"reducecoinsunlockMP", "reducediamsunlockMP", "reducediamsunlockMP"},
        .covered = {"unlock_mp_coin_desc_2", "unlock_mp_diamond_desc_2", "unlock_mp_diamonds_desc_2"},
        .lacking = {"unlock_mp_coin_desc_4", "unlock_mp_diamond_desc_4", "unlock_mp_diamonds_desc_4"}};
    return all;
  }

  bool isOfLevels() const { return isOlder && !isFromHome(); }
  std::string rewardedId() const override {
    return isOfLevels() ? Game::UNLOCK_MULTIPLAYER_LEVEL : Game::UNLOCK_MULTIPLAYER;
  }
  void CountVideo() override { ChapterUnlockHandler::OnRewardedVideoWatchedEvent.Raise(); }
  void Pay() override { UnlockHandler().OnUnlockedByAmount(); }

  void PlayAnotherMode() override {
    constexpr const char* source = "mp_chapter_locked_popup_home";
    ChapterUnlockHandler::SetUnlockTypeEvents(source);
    GoToList(GameMode::SinglePlayer, source);
  }

  void Report(Button button) const override {
    if (!isOlder) return ModeLockPopup::Report(button);
    if (button == Button::Use || button == Button::Buy) return;
    const char* names[] = {"", "video_button", "", "", "close", "play_now"};
    const GameAction action = button == Button::None    ? GameAction::shown
                              : button == Button::Close ? GameAction::close
                                                        : GameAction::tap;
    Events::LogMultiPlayerLockedBatchPopUp(action, NameOf(sourceScreen), names[static_cast<int>(button)]);
  }

  void ReportUnlock(bool byVideo, bool isAttempt, const std::string& source) const override {
    const int videos = UnlockHandler().ProgressData().m_videoCount;
    const char* itemType = isOfLevels() ? "level_locked" : "chapter_locked";
    if (isOlder && byVideo)
      return Events::MultiplayerUnlockByVideo(isAttempt, videos, rewardedId(), source, itemType);
    Events::MultiplayerChapterUnlock(byVideo, isAttempt, videos, rewardedId(), source, itemType,
                                     terms().amount, terms().currency);
  }
};

class MultiplayerChpaterUnlockedPopup final : public ModeUnlockedPopup {
 public:
  // The first version's panel, with words of its own for the reports.
  bool isOlder = false;
  FIELDS(isOlder)

 private:
  void ShowPopup() override {
    if (isAtLevelEnd()) GameDataManager::SavePlayerData(false);
    Say("style_challenge_unlocked", "stylechallengeunlockpopup_msg", "lets_try_mp_congratulations");
    Report(GameAction::shown, "");
  }

  void Play() override {
    const char* source =
        isAtLevelEnd() ? "mp_congratulation_popup_sp_levelend" : "mp_congratulation_popup_home";
    ChapterUnlockHandler::SetUnlockTypeEvents(source);
    if (!IsOnline(GameMode::Multiplayer, source, Game::MultiPlayerPos) || UnlockHandler().IsChapterLocked())
      return;
    onButtonClicked_ = true;
    UnlockHandler().ProgressData().m_notificationShown = true;
    Events::LogSelectContent("unlocked", "multiplayer", source, Game::MultiPlayerPos, "tap");
    Report(GameAction::tap, "letsplay");
    GameDatas::instance.GameMode = GameMode::Multiplayer;
    Game::clickedOnStyleEvent = true;
    MarkSeen();
    LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING, "");
  }

  void OnClosed() override {
    MarkSeen();
    Report(isOlder ? GameAction::close : GameAction::tap, "close");
  }

  bool HandleBackButton() override {
    MarkSeen();
    return onButtonClicked_;
  }

  static void MarkSeen() {
    UnlockHandler().ProgressData().m_isUnlockedPopupShown = true;
    GameDataManager::SavePlayerData(false);
  }

  void Report(GameAction action, std::string_view button) const {
    if (isOlder) return Events::LogMultiPlayerUnLockedBatchPopUp(action, NameOf(sourceScreen));
    Events::LogDisplayCongratulationPopup(action, "chapter", "multiplayer",
                                          ChapterUnlockHandler::unlockTypeEvents(), button);
  }
};

// Tells a player who asks what the duels are.
class MultiplayerPromotion final : public Component {
 public:
  Ref<Node> multiplayerPatch;
  FIELDS(multiplayerPatch, HandleMPPatch)

  void HandleMPPatch() { multiplayerPatch->SetActive(true); }
};

static const ComponentType<MultiplayerPromotion> promotionType;
static const ComponentType<MultiplayerUnlockChapterPopup, ModeLockPopup> offerType;
static const ComponentType<MultiplayerChpaterUnlockedPopup, ModeUnlockedPopup> congratulationType;
