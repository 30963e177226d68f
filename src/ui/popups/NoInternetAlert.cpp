#include "ui/popups/NoInternetAlert.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Clock.h"
#include "base/Format.h"
#include "core/LevelLoader.h"
#include "core/data/GameVariables.h"
#include "engine/ComponentKind.h"
#include "engine/Messenger.h"
#include "engine/Resources.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/LookSale.h"
#include "styling/StylingState.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/popups/EarnedPanels.h"

namespace {

const ComponentType<NoInternetAlert, PanelScene> type;

constexpr const char* adSearchEnded = "InterstitialLoaded";
constexpr int aboveScratchCards = 160;
namespace Events = ZelqFireBaseEvents;

constexpr double reconnectSeconds = 10, reconnectPeriod = 0.5;

void ReportOtherNoInternet(std::string_view state) {
  Events::TriggerNoInternetEventOthers(state, ZelqGameConstants::Firebase_Event_No_Internet_Source);
}
void ReportItemAdded(GameAction action) { Events::DisplayCommonPopup("items_added_in_viradurer", action); }

}  // namespace

Ref<NoInternetAlert> NoInternetAlert::Instance;
Event<bool> NoInternetAlert::OnNoInternetActionClicked, NoInternetAlert::OnRestoreNoInternetActionClicked;
bool NoInternetAlert::isCheckingForRewardedInterestital = false;

// ---- Which panel

void NoInternetAlert::OnCreate() {
  PanelScene::OnCreate();
  Instance = *this;
  BackKey::Take(BackRank::NoInternet, *this, &NoInternetAlert::OnBackButtonHandler);
}

void NoInternetAlert::OnDestroy() {
  PanelScene::OnDestroy();
  Instance = Uppermost<NoInternetAlert>();
}

// After an answer the listeners may be those of the next question.
void NoInternetAlert::OnDisable() {
  if (awaitsAnswer_) OnNoInternetActionClicked.Clear();
}

void NoInternetAlert::OnStart() {
  PanelScene::OnStart();
  if (ZelqGameConstants::currentMiniGame == MyGame::CurrentMiniGame::scratch_card)
    panels->GetAbove<Canvas>()->sortingOrder = aboveScratchCards;
  activatePanel(asked());
}

void NoInternetAlert::activatePanel(std::string_view panelName) {
  if (const std::string text = EarnedText(panelName); !text.empty()) {
    Show("alerts/CoinAdded", panelName);
    ShowEarned(panelName, panel()->node());
    ReportEarned(panelName, GameAction::shown, "");
    return Label("coinsEarnedText").SetText(text);
  }
  const std::string path = "alerts/" + std::string(panelName);
  if (Resources::TemplateFile(path).empty()) {
    LogError("there is no alert \"" + std::string(panelName) + "\"");
    return Unload();
  }
  Show(path, panelName);
  awaitsAnswer_ = panelName == Strings::POPUP_NO_INTERNET_WITH_CALLBACK;
  if (panelName == Strings::POPUP_NO_INTERNET_PANEL)
    Events::TriggerNoInternetEvents(Events::AD_PLACEMENT, "shown");
  if (panelName == Strings::POPUP_OTHER_NO_INTERNET_PANEL) ReportOtherNoInternet("shown");
  if (panelName == Strings::POPUP_NO_VIDEO) SetLookingForAd(Events::AD_PLACEMENT, Events::AD_SOURCE);
  if (panelName == Strings::POPUP_ITEM_ADDED) ShowItemAdded();
  if (panelName == "MPPromotion")
    Label("MPLevelCount")
        .SetText(Format("{0}/{1}", *ZelqGameConstants::LevelsPlayed,
                        *ZelqGameConstants::MultiplayerUnlockViaLevel));
}

// The text tells where the new thing is to be found.
static const char* ItemAddedKey() {
  using enum MyGame::Category;
  const LookSale* sale = LookSale::Current();
  const StylingState* styling = StylingState::Current();
  MyGame::Category category = None;
  if (sale)
    category = MyGame::GameVariables::GetCategoryFromItemName(sale->currentItem);
  else if (styling)
    category = styling->currentCategory;
  if (std::ranges::count(std::array{Eyes, Lips, Addons}, category) > 0) return "item_added_makeup";
  if (!sale && (category == Face || category == Blush)) return "item_added_makeup";
  if (category == BG) return "item_added_bg";
  return DynamicLocalization::Outfit_Closet_Key == "owned_text" ? "item_added_owned" : "item_added_closet";
}

void NoInternetAlert::ShowItemAdded() {
  ReportItemAdded(GameAction::shown);
  TextLocalization::GetText(ItemAddedKey(), &Label("itemAddedText"));
}

void NoInternetAlert::Toggle(std::string_view part, bool active) const {
  panel()->node().FindBelow(part)->SetActive(active);
}
Text& NoInternetAlert::Label(std::string_view name) const {
  return *panel()->node().FindBelow(name)->Get<Text>();
}

void NoInternetAlert::OnBackButtonHandler() {
  if (!panel() || panel()->HandleBackButton()) return;
  if (Shows("ForceInternet")) {
    if (panel()->node().FindBelow("question")->active()) TogglePopupNoInternetForce(false);
    return;
  }
  if (IsNoInternetWithCallback()) return Leave();
  if (Shows(Strings::POPUP_NO_VIDEO)) return GiveUp();
  if (Shows(Strings::POPUP_ITEM_ADDED)) ReportItemAdded(GameAction::tap);
  ReportEarned(asked(), GameAction::tap, "okay");
  Leave();
}

void NoInternetAlert::OnNoInternetOkCLick() {
  Events::TriggerNoInternetEvents(Events::AD_PLACEMENT, "close");
  OnBackButtonHandler();
}

void NoInternetAlert::OnOtherNoInternetOkCLick() {
  ReportOtherNoInternet("close");
  OnBackButtonHandler();
}

// ---- Questions

static void Open(Event<bool>& event, std::string_view panelName, const Object& owner,
                 std::function<void(bool)> callback) {
  event.Clear();
  event.Add(owner, std::move(callback));
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, panelName);
}
void NoInternetAlert::OpenNoInternetWithCallback(const Object& owner, std::function<void(bool)> callback) {
  Open(OnNoInternetActionClicked, Strings::POPUP_NO_INTERNET_WITH_CALLBACK, owner, std::move(callback));
}
void NoInternetAlert::OpenRestoreNoInternetWithCallback(const Object& owner,
                                                        std::function<void(bool)> callback) {
  Open(OnRestoreNoInternetActionClicked, Strings::POPUP_RESTORE_NO_INTERNET_WITH_CALLBACK, owner,
       std::move(callback));
}

bool NoInternetAlert::IsNoInternetWithCallback() const {
  return Shows(Strings::POPUP_NO_INTERNET_WITH_CALLBACK) ||
         Shows(Strings::POPUP_RESTORE_NO_INTERNET_WITH_CALLBACK);
}

Event<bool>& NoInternetAlert::Question() const {
  return Shows(Strings::POPUP_RESTORE_NO_INTERNET_WITH_CALLBACK) ? OnRestoreNoInternetActionClicked
                                                                 : OnNoInternetActionClicked;
}

void NoInternetAlert::OnClickCancelButton() {
  Toggle("retryPart", false);
  Toggle("confirmPart", true);
}

void NoInternetAlert::Answer(bool tryAgain) {
  Leave([this, tryAgain] {
    awaitsAnswer_ = false;
    std::exchange(Question(), {}).Raise(tryAgain);
  });
}

// ---- The search for a video

void NoInternetAlert::SetLookingForAd(const std::string& sPlacement, const std::string& loc) {
  placement_ = sPlacement;
  location_ = loc;
  TryCount_ = 0;
  Events::adsEventIngameScource = "searchingAdsPopup";
  StartLookingForAd();
}

void NoInternetAlert::StartLookingForAd() {
  Toggle("TryAgainPanel", false);
  Toggle("SpinPanel", true);
  Label("countdownText").SetText(ToText(std::lround(*ZelqGameConstants::LookingForAdTime)));
  Events::TriggerSearchForAdsEvents(placement_, location_, "shown");
  running_.Stop();
  running_ = Start(Search());
}

Routine NoInternetAlert::Search() {
  const double began = Clock::RealTime();
  while (true) {
    co_await RealSeconds(1);
    const double left = *ZelqGameConstants::LookingForAdTime - (Clock::RealTime() - began);
    Label("countdownText").SetText(ToText(std::max(0L, std::lrint(left))));
    if (FoundAd()) co_return;
    if (left < 0.01) co_return OnTimeUp();
  }
}

bool NoInternetAlert::FoundAd() {
  if (isCheckingForRewardedInterestital) {
    if (!Device::IsOnline()) {
      OnNoButton();
      LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_INTERNET_PANEL);
      return true;
    }
    if (!ZelqAdHelper::IsRewardedInterstitialAvailable()) return false;
    ClosePopup();
    Messenger::Broadcast(adSearchEnded, "Loaded");
    return true;
  }
  const bool isThere =
      ZelqAdHelper::IsRewardedVideoAvailable() || ZelqAdHelper::IsRewardedInterstitialAvailable();
  if (!Device::IsOnline() || !isThere) return false;
  ClosePopup();
  ZelqAdHelper::RetryRewardedVideo();
  return true;
}

void NoInternetAlert::OnTimeUp() {
  ++TryCount_;
  Events::TriggerSearchForAdsTryAgianEvents("shown", location_, placement_);
  Toggle("TryAgainPanel", true);
  Toggle("SpinPanel", false);
}

void NoInternetAlert::OnYesButton() {
  Events::adsEventIngameScource = "retry_yes";
  StartLookingForAd();
  Events::TriggerSearchForAdsTryAgianEvents("yes", location_, placement_);
}

void NoInternetAlert::OnNoButton() {
  Events::adsEventIngameScource = "retry_no";
  Events::TriggerSearchForAdsTryAgianEvents("no", location_, placement_);
  GiveUp();
}

void NoInternetAlert::OnCancelButton() {
  Events::TriggerSearchForAdsEvents(placement_, location_, "cancel");
  GiveUp();
}

void NoInternetAlert::GiveUp() {
  TryCount_ = 0;
  if (isCheckingForRewardedInterestital) Messenger::Broadcast(adSearchEnded, "failed");
  ClosePopup();
  ZelqAdHelper::GiveUpRewardedVideo();
}

void NoInternetAlert::ClosePopup() {
  isCheckingForRewardedInterestital = false;
  running_.Stop();
  Leave();
}

// ---- Going on needs the connection

void NoInternetAlert::ShowPopupNoInternetForce() {
  Show("alerts/ForceInternet", "ForceInternet");
  TogglePopupNoInternetForce(true);
}

void NoInternetAlert::TogglePopupNoInternetForce(bool show) {
  Toggle("question", show);
  Toggle("reconnecting", !show);
  running_.Stop();
  if (!show) running_ = Start(Reconnect());
}

Routine NoInternetAlert::Reconnect() {
  const double began = Clock::GameTime();
  while (Clock::GameTime() - began < reconnectSeconds) {
    if (Device::IsOnline()) co_return Leave();
    co_await Seconds(reconnectPeriod);
  }
  TogglePopupNoInternetForce(true);
}

void NoInternetAlert::OnClickForceInternetOkayBtn() {
  if (Device::IsOnline()) return Leave();
  TogglePopupNoInternetForce(false);
}
