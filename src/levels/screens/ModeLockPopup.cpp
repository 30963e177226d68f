#include "levels/screens/ModeLockPopup.h"

#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/ItemEvents.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "levels/Mode.h"
#include "levels/screens/SlotHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

namespace {

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

const ComponentType<ModeLockPopup, PopupPanel> type;

template <class... Arguments>
void Write(Text& text, const char* key, Arguments... arguments) {
  text.SetText(Format(TextLocalization::GetText(key, &text), arguments...));
}

}  // namespace

void ModeLockPopup::ShowPopup() {
  ticker->UpdateText(std::vector<std::string>(4, Choose(words().ticker)));
  ticker->Initialize();
  InitPopup();
  Report(Button::None);
  ReportCurrency(GameAction::shown);
}

// ---- What it says

bool ModeLockPopup::IsSufficentBalance() const {
  return ZelqPlayerState::GetCurrencyBalance(terms().currency) >= terms().price;
}

const char* ModeLockPopup::Choose(const PriceWords& keys) const {
  return isCoin() ? keys.coins : terms().amount == 1 ? keys.diamond : keys.diamonds;
}

void ModeLockPopup::InitPopup() {
  const Terms now = terms();
  const bool isCovered = IsSufficentBalance();
  useAmountBtn->SetActive(isCovered);
  buyAmountBtn->SetActive(!isCovered);
  Write(*messageText,
        now.levelsLeft == now.levels ? words().allLevels
        : now.levelsLeft == 1        ? words().oneLevel
                                     : words().moreLevels,
        now.levelsLeft);
  videoCountText->SetText(ToText(now.videosLeft));
  WritePrice(now.price);
  Write(*info2,
        isCovered ? Choose({"youhavext", "you_have_diamond", "you_have_diamonds"}) : "buymore_unlockit",
        ZelqPlayerState::GetCurrencyBalance(now.currency));
  TextLocalization::GetText(Choose({"usecoins", "usediamond", "usediamonds"}), useCurrencyText.get());
  TextLocalization::GetText(isCoin() ? "buycoins" : "buydiamonds", buyCurrencyText.get());
}

void ModeLockPopup::WritePrice(int price) {
  Write(*info1, Choose(IsSufficentBalance() ? words().covered : words().lacking), price,
        ZelqPlayerState::GetCurrencyBalance(terms().currency));
}

// ---- The ways in

void ModeLockPopup::OnClickWatchVideo() {
  if (!isActive_) return;
  Events::TapVideoButton(rewardedId(), isCoin(), "unlock_" + words().tag);
  Report(Button::Video);
  video_ = ZelqAdHelper::ShowRewardedVideo(*this, rewardedId(), [this] { OnRewardedVideoWatchedListener(); });
}

void ModeLockPopup::OnRewardedVideoWatchedListener() {
  const Terms before = terms();
  if (!before.isLocked) return;
  CountVideo();
  ReportUnlock(true, true, sourceEvent());
  if (!terms().isLocked) {
    isActive_ = false;
    ReportUnlock(true, false, sourceEvent());
  }
  Start(AfterVideo(before.price));
}

Routine ModeLockPopup::AfterVideo(int oldPrice) {
  co_await video_;  // it counts while it still covers the screen
  if (!terms().isLocked) co_return GiveWayTo(congratulation);
  InitPopup();
  Tweens::StopOf(*info1);
  Number(
      *info1, static_cast<float>(oldPrice), static_cast<float>(terms().price), tallyTime,
      [this](float price) { WritePrice(Saturated<int>(price)); }, Ease::Linear);
}

void ModeLockPopup::OnClickUseButton() {
  if (!isActive_) return;
  const std::string source = sourceEvent();
  Report(Button::Use);
  Pay();
  if (terms().isLocked) return InitPopup();
  isActive_ = false;
  ReportUnlock(false, false, source);
  GiveWayTo(congratulation);
}

void ModeLockPopup::OnClickBuyButton() {
  if (!std::exchange(isActive_, false)) return;
  Events::iapSource = StoreSource();
  Report(Button::Buy);
  Leave([] { LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, ""); });
}

void ModeLockPopup::OnClickPlayStyleDiary() {
  if (!std::exchange(isActive_, false)) return;
  PlayAnotherMode();
}

void ModeLockPopup::GoToList(GameMode mode, const std::string& source) {
  const std::string chosenIn = words().tag + "_chapter_locked_popup_home";
  const bool isDuels = mode == GameMode::Multiplayer;
  if (isDuels) {
    Events::SelectMPLevel("locked", chosenIn);
    Zelq::GameManager::ResetAllDoOpenValue();
    Game::ResetAllClickedOnValue(false);
  } else {
    Events::SelectSinglePlayerLevel("locked", chosenIn);
    Game::clickedOnStyleDiary = true;
  }
  Events::LogSelectContent("unlocked", Events::ChapterEventName(mode), source,
                           isDuels ? Game::MultiPlayerPos : Game::SinglePlayerPos, "tap");
  // The choice is told of the mode that the player comes from.
  GameDatas::instance.GameMode = mode;
  Report(Button::Play);
  LevelLoader::LoadLevel(Mode::Of(mode).listScene, Strings::SCENE_MAIN_MENU);
}

void ModeLockPopup::OnClickClose() {
  if (!std::exchange(isActive_, false)) return;
  SlotHandler::ResetBUD.Raise(false);
  Report(Button::Close);
  ReportCurrency(GameAction::close);
  Leave();
}

// ---- Reports

std::string ModeLockPopup::sourceEvent(std::string_view screen) const {
  return words().tag + (IsSufficentBalance() ? "_" : "_no_") + currencyName() + "_" + std::string(screen);
}

void ModeLockPopup::Report(Button button) const {
  const std::string names[] = {"",      "video",   "use_" + currencyName(), "buy_" + currencyName(),
                               "close", "play_now"};
  Events::DisplayContentLockedPopup(Events::ChapterEventName(words().mode),
                                    button == Button::None ? "shown" : "tap", names[static_cast<int>(button)],
                                    NameOf(sourceScreen));
}

void ModeLockPopup::ReportCurrency(GameAction action) const {
  const std::string currency = currencyName(), ways = currency + "_video";
  const std::string_view item = Events::ChapterEventName(words().mode);
  if (IsSufficentBalance()) {
    Events::LogSufficientCurrencyDisplay(action, NameOf(sourceScreen), ways, currency, "locked",
                                         itemCategory(), item, ButtonName::none);
  } else {
    Events::LogInSufficientCurrencyDisplay(action, NameOf(sourceScreen), ways, currency, "locked",
                                           itemCategory(), item);
  }
}
