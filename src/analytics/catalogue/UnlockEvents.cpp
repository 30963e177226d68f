#include "analytics/catalogue/UnlockEvents.h"

#include "ads/ZelqAdHelper.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "events/SetHandler.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "state/facades/ZelqGameConstants.h"

// ---- The news. `unlockedLevels`: "1_10"

void ZelqFireBaseEvents::LogDisplayCongratulationPopup(GameAction action, std::string_view itemType,
                                                       std::string_view itemName, std::string_view source,
                                                       std::string_view buttonName,
                                                       std::string_view specialEventName) {
  const bool namesChallenge =
      specialEventName.empty() && GameDatas::instance.GameMode == GameMode::SpecialChallenge;
  Send("display_congratulation_popup", {ContentName,
                                        Level,
                                        {"item_type", itemType},
                                        {"item_name", itemName},
                                        {"source", source},
                                        IfAny("button_name", buttonName),
                                        IfAny("spl_event_name", specialEventName),
                                        When(namesChallenge, {ModeEvent}),
                                        ThemeTag,
                                        {"action", action}});
}

// ---- Opened, or a video nearer to it

using Game = ZelqGameConstants;
using MyGame::CurrencyType;
using namespace ZelqFireBaseEvents;

namespace {

std::string MultiplayerLevels() { return Format("1_{0}", Game::GetMaxLevel(GameMode::Multiplayer)); }

Detail Chapter(std::string_view name, std::string_view itemType) {
  return All({ContentName,
              Level,
              ModelType,
              ModeEvent,
              ThemeTag,
              {"item_name", name},
              {"item_type", itemType},
              {"item_category", "chapter"},
              {"items_cost", 0},
              {"currency_type", "none"}});
}

Detail Payment(bool byVideo, int videoCount, std::string_view type, int cost, CurrencyType currency) {
  const bool hasPrice = currency != CurrencyType::None;
  const std::string money(CurrencyWord(currency));
  const int worth =
      currency == CurrencyType::Diamond ? Game::OneVideoEquivalentDiamond : Game::OneVideoEquivalentCoin;
  return All({When(hasPrice, {{"count_" + money, cost},
                              {"count_video_value_" + money, byVideo ? videoCount * worth : 0}}),
              When(hasPrice && !byVideo, {{money + "_spent", BoughtOrEarned(cost, currency)}}),
              {"count_video", videoCount},
              When(byVideo, {{"action", ZelqAdHelper::lastVideoType}, {"type", type}, RetryMarker})});
}

}  // namespace

void ZelqFireBaseEvents::MultiplayerUnlockByVideo(bool isAttempt, int videoCount, std::string_view type,
                                                  std::string_view source, std::string_view itemType) {
  Send(UnlockEvent(isAttempt), {ContentName,
                                Level,
                                ModelType,
                                ModeEvent,
                                ThemeTag,
                                {"action", ZelqAdHelper::lastVideoType},
                                {"item_category", "chapter"},
                                {"item_name", "multiplayer"},
                                {"item_type", itemType},
                                {"type", type},
                                {"count", videoCount},
                                {"unlocked_level", MultiplayerLevels()},
                                RetryMarker,
                                CanvasPanel,
                                {"source", source}});
}

// Of the first special event, or of the chosen one.
static Detail EventLevels(bool ofTheFirst) {
  const SetHandler* events = SetHandler::Of(GameMode::SpecialEvents);
  const EntryProgression* progress = events ? events->Progress(ofTheFirst ? 0 : events->selected()) : nullptr;
  return progress ? Detail("total_level_count_se", progress->levelsPlayed) : Detail();
}

void ZelqFireBaseEvents::MultiplayerChapterUnlock(bool byVideo, bool isAttempt, int videoCount,
                                                  std::string_view type, std::string_view source,
                                                  std::string_view itemType, int itemCost,
                                                  MyGame::CurrencyType currencyType) {
  const CurrencyType paidWith = source == "levels" ? CurrencyType::None : currencyType;
  Send(UnlockEvent(isAttempt), {Chapter("multiplayer", itemType),
                                Payment(byVideo, videoCount, type, itemCost, paidWith),
                                {"level_unlocked", MultiplayerLevels()},
                                {"total_level_count_sp", *Game::LevelsPlayed},
                                {"total_level_count_sss", *Game::SuperStatStudioLevelsPlayed},
                                EventLevels(false),
                                CanvasPanel,
                                {"source", source}});
}

void ZelqFireBaseEvents::SuperstarStudioChapterUnlock(bool byVideo, bool isAttempt, int videoCount,
                                                      std::string_view type, std::string_view source,
                                                      std::string_view itemType, int itemCost,
                                                      MyGame::CurrencyType currencyType) {
  const bool isPaid = source != "levels" && currencyType != CurrencyType::Ticket;
  Send(UnlockEvent(isAttempt),
       {Chapter("superstarstudio", itemType),
        Payment(byVideo, videoCount, type, itemCost, isPaid ? currencyType : CurrencyType::None),
        {"level_unlocked", SuperStarStudioUnlockHandler::Instance.UnLockedLevelSet()},
        {"total_level_count_sp", *Game::LevelsPlayed},
        {"total_level_count_mp", *Game::MultiPlayerLevelsPlayed},
        EventLevels(true),
        CanvasPanel,
        {"source", source}});
}
