#include "analytics/GAHelper.h"

#include <deque>
#include <functional>
#include <iterator>
#include <utility>

#include "analytics/ZelqFireBaseEvents.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/services/RemoteConfigManager.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Parameters = std::vector<Analytics::Parameter>;

struct Report {
  std::string name;
  Parameters parameters;
};

Parameters listOfParams;

// ---- Before the service is ready

std::deque<std::function<void()>> waiting;

void Run(const std::function<void()>& step) { Guarded("the analytics service", step); }

void Replay() {
  for (; !waiting.empty(); waiting.pop_front()) Run(waiting.front());
}

void WhenReady(std::function<void()> step) {
  // Later reports queue up behind older ones, also while those are on their way.
  if (RemoteConfigManager::IsFirebaseInitialized && waiting.empty()) return Run(step);
  if (waiting.empty()) RemoteConfigManager::OnFirebaseInitedAction.AddForever(Replay);
  waiting.push_back(std::move(step));
}

// ---- Sending

// What the service didn't take is offered again before the next event.
void Deliver(Report report) {
  constexpr size_t mostUnsent = 100;
  static std::vector<Report> unsent;
  unsent.push_back(std::move(report));
  std::erase_if(unsent, [](const Report& each) {
    return Guarded("an analytics event", [&] { Analytics::LogEvent(each.name, each.parameters); });
  });
  if (unsent.size() > mostUnsent) unsent.erase(unsent.begin());
}

void LogFireBaseEventV2(std::string_view event, Analytics::Parameter parameter, bool sendTrigger) {
  listOfParams.push_back(std::move(parameter));
  if (sendTrigger) GAHelper::Send(event, {});
}

// Some modes don't tell it here.
void LevelOfSpending(Parameters& parameters) {
  using namespace ZelqFireBaseEvents;
  switch (GameDatas::instance.GameMode) {
    case GameMode::SpecialEvents: ModeEvent(parameters); [[fallthrough]];
    case GameMode::SinglePlayer:
    case GameMode::SuperstarStudio:
      return Detail("level", GetSwappedLevel(GetCurrentLevel())).AddTo(parameters);
    case GameMode::Multiplayer: return Level(parameters);
    default: return;
  }
}

}  // namespace

void GAHelper::LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction,
                                std::string_view eventLabel, bool sendTrigger) {
  LogFireBaseEventV2(eventCategory, {std::string(eventAction), std::string(eventLabel)}, sendTrigger);
}
void GAHelper::LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction, int eventLabel,
                                bool sendTrigger) {
  LogFireBaseEventV2(eventCategory, {std::string(eventAction), int64_t{eventLabel}}, sendTrigger);
}
void GAHelper::LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction,
                                float eventLabel, bool sendTrigger) {
  LogFireBaseEventV2(eventCategory, {std::string(eventAction), double{eventLabel}}, sendTrigger);
}

void GAHelper::Send(std::string_view eventName, Parameters parameters) {
  std::ranges::move(parameters, std::back_inserter(listOfParams));
  WhenReady([report = Report{std::string(eventName), std::exchange(listOfParams, {})}] { Deliver(report); });
}

void GAHelper::UserProperty(std::string_view name, std::string_view property) {
  WhenReady([name = std::string(name), property = std::string(property)] {
    Analytics::SetUserProperty(name, property);
  });
}
void GAHelper::UserProperty(std::string_view name, int property) {
  UserProperty(name, std::to_string(property));
}

void GAHelper::spendVirtualCurrency(int amountToUnlock, MyGame::CurrencyType currencyType,
                                    std::string_view itemName) {
  using Player = ZelqPlayerState;
  namespace Context = ZelqFireBaseEvents;
  // Bought money is spent first, as long as there is about enough of it.
  const auto takeFrom = [amountToUnlock, currencyType](const auto& bought, const auto& earned) {
    const std::string_view origin = Context::BoughtOrEarned(amountToUnlock, currencyType);
    if (origin == "bought")
      bought -= amountToUnlock;
    else
      earned -= amountToUnlock;
    return origin;
  };
  const bool isCoin = currencyType == MyGame::CurrencyType::Coin;
  const bool isDiamond = currencyType == MyGame::CurrencyType::Diamond;
  const std::string item = ToLower(itemName);
  Context::Send(
      "spend_virtual_currency",
      {{"item_name", item},
       IfAny("coin_source", isCoin ? takeFrom(Player::BoughtCoin, Player::EarnedCoin) : ""),
       IfAny("diamond_source", isDiamond ? takeFrom(Player::BoughtDiamond, Player::EarnedDiamond) : ""),
       {"chapter_name", Context::CONTENTTYPE()},
       LevelOfSpending,
       Context::ThemeTag,
       Context::LevelName,
       {"virtual_currency_name", ToLower(NameOf(currencyType))},
       {"value", amountToUnlock},
       {"item_name", item}});
}
