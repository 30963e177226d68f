#include "ui/currency/HeaderCoinHandler.h"

#include "analytics/FirstTime.h"
#include "analytics/catalogue/HomeEvents.h"
#include "base/Event.h"
#include "base/Text.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/StylingState.h"
#include "ui/currency/FlyingMoney.h"
#include "ui/sound/SoundManager.h"
#include "voting/VotingUnlockHandler.h"

using MyGame::CurrencyType;

namespace {

const ComponentType<HeaderCoinHandler> type;

constexpr CurrencyType currencies[] = {CurrencyType::Coin, CurrencyType::Diamond, CurrencyType::Ticket};

Event<CurrencyType> highlighted;
Event<CurrencyType, float, float> blasted;

// The first of them that is open tells where the store was opened from.
constexpr std::pair<std::string_view, const char*> sources[] = {
    {Strings::SCENE_PROFILE, "profile"},
    {Strings::SCENE_DAILY_REWARDS, "daily_rewards"},
    {Strings::SCENE_MAIN_MENU, "home"},
    {Strings::SCENE_IN_GAME, "ingame"},
    {Strings::SCENE_ASSET_PURCHASE, "buy_these_item"},
    {Strings::SCENE_OFFLINE_EVENTS_LISTS, "level_select"},
    {Strings::SCENE_ONLINE_EVENTS_LISTS, "level_select"},
    {Strings::SCENE_SPECIAL_EVENTS_LISTS, "spl_events_levelselect"},
    {Strings::SCENE_END_SCENE, "level_end"},
    {Strings::SCENE_SCORE_SCENE, "level_end"},
};

bool HasDiamonds() { return ZelqGameConstants::DiamondRange >= 1; }

}  // namespace

// ---- All headers

void HeaderCoinHandler::OnCoinValueChanged(int value) {
  Wallet::BalanceSet().Raise(CurrencyType::Coin, value);
}
void HeaderCoinHandler::OnDiamondValueChanged(int value) {
  Wallet::BalanceSet().Raise(CurrencyType::Diamond, value);
}
void HeaderCoinHandler::OnTicketValueChanged(int value) {
  Wallet::BalanceSet().Raise(CurrencyType::Ticket, value);
}

void HeaderCoinHandler::Highlight(CurrencyType currency) { highlighted.Raise(currency); }
void HeaderCoinHandler::PlayBlastAnim(CurrencyType currency, float duration, float timeForBlast) {
  blasted.Raise(currency, duration, timeForBlast);
}

// ---- This one

HeaderCoinHandler::Group HeaderCoinHandler::GroupOf(CurrencyType currency) const {
  const auto group = [](auto& text, auto& button, auto& plus, auto& effect) {
    return Group{text.get(), button.get(), plus.get(), effect.get()};
  };
  if (currency == CurrencyType::Coin)
    return group(m_coinValueText, m_storeButtonCoin, m_plusObjectCoin, m_coinsEffect);
  if (currency == CurrencyType::Diamond)
    return group(m_diamondValueText, m_storeButtonDiamond, m_plusObjectDiamond, m_dimondsEffect);
  return group(m_ticketValueText, m_storeButtonTicket, m_plusObjectTicket, m_TicketsEffect);
}

void HeaderCoinHandler::OnCreate() { DisableButtons(disableButton); }

void HeaderCoinHandler::OnEnable() {
  if (m_diamondPanel) m_diamondPanel->SetActive(HasDiamonds());
  for (const CurrencyType each : currencies) ShowBalance(each);
  FlyingMoney::ShownChanged().Add(*this, &HeaderCoinHandler::ShowBalance);
  highlighted.Add(*this, &HeaderCoinHandler::Pulse);
  blasted.Add(*this, &HeaderCoinHandler::Blast);
}

void HeaderCoinHandler::OnDisable() {
  FlyingMoney::ShownChanged().RemoveAll(*this);
  highlighted.RemoveAll(*this);
  blasted.RemoveAll(*this);
}

void HeaderCoinHandler::ShowBalance(CurrencyType currency) {
  if (Text* text = GroupOf(currency).text) text->SetText(ToText(FlyingMoney::Shown(currency)));
}

void HeaderCoinHandler::Pulse(CurrencyType currency) {
  Button* button = GroupOf(currency).button;
  if (!button) return;
  Tweens::StopOf(button->node());
  button->node().SetScale(1);
  Sequence(*this).Append(Scale(button->node(), 1.05f, 0.05f)).Append(Scale(button->node(), 1, 0.05f));
}

void HeaderCoinHandler::Blast(CurrencyType currency, float duration, float timeForBlast) {
  ::Wait(duration).With(*this).OnEnd([] {
    if (!SoundManager::instance) return;
    SoundManager::instance->PlayCoinCollectCompletion();
    SoundManager::instance->StopSplashSound();
  });
  if (Node* effect = GroupOf(currency).effect) Start(Flash(effect, timeForBlast));
}

Routine HeaderCoinHandler::Flash(Ref<Node> effect, float delay) {
  co_await Seconds(delay);
  effect->SetActive(false);
  effect->SetActive(true);
  co_await Seconds(2);
  effect->SetActive(false);
}

void HeaderCoinHandler::DisableButtons(bool disable) {
  for (const CurrencyType each : currencies) {
    const Group group = GroupOf(each);
    if (group.plus) group.plus->SetActive(!disable);
    if (!disable || !group.button) continue;
    group.button->interactable = false;
    group.button->pressedColor = group.button->disabledColor = group.button->normalColor;
  }
}

void HeaderCoinHandler::SetActivePanel(CurrencyType currency, bool active) {
  if (currency != CurrencyType::Coin && currency != CurrencyType::Diamond) return;
  if (Button* button = GroupOf(currency).button) button->node().SetActive(active);
}

// ---- The way to the store

void HeaderCoinHandler::InitStoreAccessedFrom() {
  for (const auto& [scene, label] : sources) {
    if (!Scenes::IsLoaded(scene)) continue;
    ZelqGameConstants::storeAccessed = label;
    if (scene == Strings::SCENE_IN_GAME && StylingState::Shows(StylingPanel::UpcycledOutfit))
      ZelqGameConstants::storeAccessed = "upcycled_outfit_popup";
    return;
  }
}

void HeaderCoinHandler::OpenStore(CurrencyType currency, bool isFirstTap) {
  InitStoreAccessedFrom();
  if (isFirstTap) ZelqFireBaseEvents::FtueTapStore(currency);
  ZelqFireBaseEvents::TapStore(currency);
  if (!Scenes::IsLoaded(Strings::SCENE_STORE)) LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
}

void HeaderCoinHandler::OnClickCoinButton() {
  OpenStore(CurrencyType::Coin, IsFirstTime(ZelqGameConstants::FTUECoinStore));
}
void HeaderCoinHandler::OnClickDiamondButton() {
  OpenStore(CurrencyType::Diamond, IsFirstTime(ZelqGameConstants::FTUEDiamondStore));
}

void HeaderCoinHandler::OnClickTicketButton() {
  if (Zelq::GameManager::m_votingUnlockHandler.IsVotingUnlocked())
    return OpenStore(CurrencyType::Ticket, IsFirstTime(ZelqGameConstants::FTUETicketStore));
  ZelqFireBaseEvents::LogSelectContent("unlocked", ZelqFireBaseEvents::ChapterEventName(GameMode::Voting),
                                       "vf_locked_popup_ticket", ZelqGameConstants::VotingPose, "tap");
  LevelLoader::ReplacePopup(Strings::POPUP_VOTING_LOCKED);
}
