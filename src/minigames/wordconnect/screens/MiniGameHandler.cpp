#include "minigames/wordconnect/screens/MiniGameHandler.h"

#include <algorithm>
#include <utility>

#include "ads/ScreenCover.h"
#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/PuzzleEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "base/Format.h"
#include "core/LevelLoader.h"
#include "engine/ComponentKind.h"
#include "engine/Messenger.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"
#include "home/screens/MainMenuScript.h"
#include "minigames/wordconnect/screens/GameController.h"
#include "minigames/wordconnect/screens/LevelCompleteScreen.h"
#include "minigames/wordconnect/screens/Popups.h"
#include "minigames/wordconnect/screens/UIController.h"
#include "platform/Preferences.h"
#include "platform/SavedTogether.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/popups/NoInternetAlert.h"

namespace ZelqPlugin::WordConnect {
namespace {

const ComponentType<MiniGameHandler> type("WordMiniGameHandler");

namespace Events = ZelqFireBaseEvents;
using Game = ZelqGameConstants;
using Screens = Game::WordConnectScreens;
using Placements = ZelqAdHelper::WordConnectPlacements;

constexpr auto coin = MyGame::CurrencyType::Coin;
constexpr const char *puzzleName = Events::EventLabels::WORD_CONNECT_GAME, *taughtKey = "FTUE_HowToPlay",
                     *adSearchEnded = "InterstitialLoaded";

GameController& Puzzle() { return *GameController::Instance; }
int Level() { return Puzzle().CurrentActiveLevel().Number(); }
const LevelSaveData& Record() { return Puzzle().CurrentActiveLevel().levelSaveData; }

void NameTheAd(const char* actionType) {
  ZelqAdHelper::MiniGameName = puzzleName;
  ZelqAdHelper::ActionType_WordConnect = actionType;
}

void ReportStart(std::string_view buttonName) {
  Events::LogDisplayMiniGameGamePlay("tap", "start", Level(), buttonName);
  Events::LogMiniGameStartLevel(puzzleName, Level());
}

void ReportProgress(std::string_view status, const ActiveLevel& level) {
  Events::LogDisplayMiniGameGamePlay("tap", status, level.Number(), "", StatisticsOf(level, true));
}

// The first time ever a toast tells what it is, and `action` follows however that is closed. False: the
// player knows it already.
bool Introduce(const std::string& subject, std::function<void()> action) {
  const std::string id = subject + "_toast";
  if (dynamic_cast<ToastPopup&>(*PopupManager::Instance->Find(id)).IsPopupShown()) return false;
  Puzzle().DropSelection();
  PopupManager::Instance->Show(id, {}, [subject, action, level = Level()](const std::string& button) {
    if (action) action();
    Events::DisplayToastPopup("tap", level, subject, button.empty() ? "back" : button);
  });
  Events::DisplayToastPopup("shown", Level(), subject, "");
  return true;
}

ButtonName WayOut(const std::string& screen, bool byBackButton) {
  using enum ButtonName;
  if (screen == Screens::LevelComplete) return byBackButton ? levelcleared_back : levelcleared_close;
  if (screen == Screens::Game) return byBackButton ? ingame_back_button : ingame_close;
  if (screen == Screens::Categories) return byBackButton ? allcategories_back : allcategories_close;
  return byBackButton ? category_level_back : category_level_close;
}

}  // namespace

Ref<MiniGameHandler> MiniGameHandler::instance;

void MiniGameHandler::OnCreate() {
  instance = *this;
  BackKey::Take(BackRank::WordConnect, *this, &MiniGameHandler::HandleDeviceBackButton);
  backgroundConfig_ = BackgroundConfig::BuiltIn();
  if (!Game::DefaultRewards.empty()) rewardConfig_.JsonToSO(Game::DefaultRewards);
}

void MiniGameHandler::OnStart() {
  Wallet::BalanceSet().Add(*this, [](MyGame::CurrencyType currency, int balance) {
    if (currency == coin) Puzzle().UpdateCoinBalance(balance);
  });
  Puzzle().Initialise(ZelqPlayerState::CoinBalance, *this);
  UIController::Instance->Initialise(*this);
  isFromFtue_ = Preferences::Int(taughtKey) != 1;
  UIController::Instance->OnMainScreenPlayClicked();
  if (isFromFtue_) {
    OnClickHowToPlay();
    Preferences::SetInt(taughtKey, 1);
  }
  for (const auto sounds : {SoundManager::SoundType::Music, SoundManager::SoundType::SoundEffect})
    SoundManager::Instance->SetSoundTypeOnOff(sounds, ZelqPlayerState::IsSoundOn);
}

void MiniGameHandler::OnDestroy() {
  if (isTeaching_) Game::tutorialVisible = false;
  if (Scenes::IsLoaded(Strings::SCENE_MINI_GAME_LEVELSELECT)) return;
  Game::isMiniGame = Game::isSTDOpened = false;
  Game::currentMiniGame = MyGame::CurrentMiniGame::None;
}

// ---- What the puzzle tells

int MiniGameHandler::LastCompletedLevel() const { return Game::LastCompletedWordConnectLevel; }

void MiniGameHandler::SetLastCompletedLevel(int number) {
  Game::LastCompletedWordConnectLevel = number;
  ZelqPlayerState::Save(true);
}

void MiniGameHandler::OnGameStart(std::string_view reason) {
  if (!isFromFtue_) ReportStart(reason.empty() ? puzzleName : reason);
  freeHintCount_ = Game::DefaultFreeHintCounnter;
  if (Game::SkipCounter() < 0) Game::SkipLevelCounterWC = Game::DefaultFreeSkipCounter;
  ShowCounters();
  Presses::Changed();  // a hasty second tap mustn't skip another level
}

void MiniGameHandler::OnGameProgress(const ActiveLevel& level) { ReportProgress("in_progress", level); }
void MiniGameHandler::OnGameReplay(const ActiveLevel& level) { ReportProgress("replay", level); }

void MiniGameHandler::OnLevelSolved(const LevelEnd& end) {
  Wallet::Earn({{coin, end.Coins()}},
               [] { Game::LastCompletedWordConnectLevel = Puzzle().LastCompletedLevelNumber(); });
  coinShow->HoldBack(end.Coins());
}

void MiniGameHandler::OnGameEnd(const std::shared_ptr<LevelEnd>& end) {
  PopupManager::Instance->CloseActivePopup();
  RemovePrompt();
  ScreenManager::Instance->Show(Screens::LevelComplete, end);
  ScreenManager::Instance->ClearBackStack();
}

void MiniGameHandler::OnExtraWordFound(int) { Introduce("extra_words", {}); }

void MiniGameHandler::OnCoinedWordFoundCallback(const std::vector<Node*>& coinMarkers) {
  const int each = Puzzle().coinsMultiplier, all = each * static_cast<int>(coinMarkers.size());
  Wallet::Earn({{coin, all}});
  coinShow->HoldBack(all);
  for (Node* marker : coinMarkers) coinShow->Fly(each, *marker);
}

void MiniGameHandler::OnCoinBalanceImmediateUpdate(int change) { Wallet::Spend({coin, -change}); }

void MiniGameHandler::OnCategoryButtonClicked(const std::string& packName, const std::string& categoryName) {
  Events::LevelClearedScreen(Level(), "shown", categoryName, {"category", packName});
  Events::LogAllcategoryEvents("shown", Level(), categoryName, "");
}

void MiniGameHandler::OnLevelButtonClicked(const std::string&, const std::string& categoryName, int level) {
  Events::LogLevelsEvents("tap", Level(), categoryName, Format("level{0}", level + 1));
}

// ---- The buttons beside the wheel

void MiniGameHandler::ShowCounters() {
  const auto show = [](int left, Text& counter, Node& videoIcon) {
    counter.SetText(ToText(left));
    counter.node().parent()->SetActive(left > 0);
    videoIcon.SetActive(left <= 0);
  };
  show(freeHintCount_, *freeHintCounterText, *hintRVIcon);
  show(Game::SkipCounter(), *skipLevelCounterText, *skipRvIcon);
}

void MiniGameHandler::ShowHint() {
  if (!Puzzle().IsLevelRunning()) return;
  const int number = Record().hintsUsed + 1;
  const bool isExplained = Introduce("hint", [this] { GiveFreeHint(); });
  const bool isFree = isExplained || freeHintCount_ > 0;
  if (!isExplained) isFree ? GiveFreeHint() : AskForHintVideo();
  Events::TapScreenButton(isFree ? "free_hint" : "hint", Level(), {"hint_number", number});
}

void MiniGameHandler::GiveFreeHint() {
  Log("Hint Free");
  if (--freeHintCount_ <= 0) Presses::Changed();  // a hasty second tap mustn't ask for a video
  ShowCounters();
  Puzzle().ShowHint(true);
}

void MiniGameHandler::AskForHintVideo() {
  Log("Hint Video");
  Puzzle().DropSelection();
  NameTheAd(Placements::RV_HINT);
  ZelqAdHelper::ShowRewardedVideo(*this, Placements::RV_HINT, [] {
    Puzzle().ShowHint(true);
    for (const bool isAttempt : {false, true}) Events::WatchVideo(isAttempt, Level(), Placements::RV_HINT);
  });
}

void MiniGameHandler::ShuffleLetters() {
  if (!Puzzle().IsLevelRunning()) return;
  const auto shuffle = [] {
    Puzzle().ShuffleLetters();
    Events::TapScreenButton("shuffle", Level(), {"shuffle_number", Record().shuffleUsed});
  };
  if (!Introduce("shuffle", shuffle)) shuffle();
}

void MiniGameHandler::SkipLevel() {
  if (!Puzzle().IsLevelRunning()) return;
  const int level = Level();
  if (!Introduce("skip_level", [this] { SkipForFree(); }))
    Game::SkipCounter() > 0 ? SkipForFree() : SkipForAnAd();
  Events::TapScreenButton("skip_level", level);
  Events::LogDisplayMiniGameGamePlay("tap", "skip", level, "skip_level");
}

void MiniGameHandler::SkipForFree() {
  const Preferences::OneSave step;
  Skip();
  ++Game::SkipLevelCounterWC;
  ShowCounters();
}

void MiniGameHandler::SkipForAnAd() {
  Puzzle().DropSelection();
  if (!Game::NetworkAvailable(true)) return;
  if (ZelqAdHelper::IsRewardedInterstitialAvailable()) return OnAdSearchEnded("Loaded");
  NoInternetAlert::isCheckingForRewardedInterestital = true;
  Messenger::Remove(adSearchEnded, *this);
  Messenger::Add(adSearchEnded, *this, &MiniGameHandler::OnAdSearchEnded);
  Messenger::MarkPermanent(adSearchEnded);
  ZelqAdHelper::RequestForInterstitial();
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_VIDEO);
}

void MiniGameHandler::OnAdSearchEnded(const std::string& outcome) {
  Messenger::Remove(adSearchEnded, *this);
  NoInternetAlert::isCheckingForRewardedInterestital = false;
  if (outcome != "Loaded") return;
  Log("ShowInterstitialForSkipLevel");
  NameTheAd(Placements::INT_SKIP_LEVEL);
  ZelqAdHelper::CheckForInterstitial(ButtonName::skip_level);
  Skip();
}

void MiniGameHandler::Skip() {
  Puzzle().SkipLevel();
  SetLastCompletedLevel(Puzzle().LastCompletedLevelNumber());
}

void MiniGameHandler::OnClickHowToPlay() {
  constexpr const char* source = "gameplay_screen";
  if (!Puzzle().IsLevelRunning()) return;
  Puzzle().DropSelection();
  isTeaching_ = true;
  CoverScreen(true);
  PopupManager::Instance->Show("how_to_play", {}, [this](const std::string& button) {
    isTeaching_ = false;
    CoverScreen(false);
    if (!button.empty()) Events::HowToPlayScreen(source, "tap", Level(), button);
    if (std::exchange(isFromFtue_, false)) ReportStart(button);
  });
  Events::HowToPlayScreen(source, "shown", Level());
}

// ---- The ways out

void MiniGameHandler::HandleDeviceBackButton() {
  if (closingCover->activeSelf()) return;
  OnClickBackButton();
}

void MiniGameHandler::Leave(bool byBackButton) {
  ScreenManager& screens = *ScreenManager::Instance;
  const std::string screen = screens.CurrentScreenId();
  if (screen == Screens::Game && !Puzzle().IsLevelRunning()) return;
  const ButtonName button = WayOut(screen, byBackButton);
  if (auto* result = dynamic_cast<LevelCompleteScreen*>(screens.CurrentScreen())) {
    result->OnClickCloseSilently([this, button] { Start(CloseMiniGame(button)); });
    result->TriggerFirebaseEvent("tap", WordFor(button));
  } else if (screen == Screens::Game || !screens.Back()) {
    CloseWithPopup(button);
  } else {
    const auto report =
        screen == Screens::Categories ? Events::LogAllcategoryEvents : Events::LogLevelsEvents;
    report("tap", Level(), "", WordFor(button));
  }
  Events::LogDisplayMiniGameAbandon("tap", Level(), WordFor(button));
}

void MiniGameHandler::CloseWithPopup(ButtonName button) {
  if (dontGiveUpPopup_) return;
  const auto yes = [this, button] {
    RemovePrompt();
    Log("Inside Close With Popup");
    if (ScreenManager::Instance->CanGoBack()) return void(ScreenManager::Instance->Back());
    Events::LogAbandonLevelPopup("tap", Level(), "yes");
    Start(CloseMiniGame(button));
  };
  const auto no = [this] {
    RemovePrompt();
    Events::LogAbandonLevelPopup("tap", Level(), "no");
  };
  Puzzle().DropSelection();
  dontGiveUpPopup_ = DontGiveUpGenericPopup::ShowPopup(yes, no, *popupPanel, "_WordConnect");
  Events::LogAbandonLevelPopup("shown", Level(), WordFor(button));
}

void MiniGameHandler::RemovePrompt() {
  if (const auto prompt = std::exchange(dontGiveUpPopup_, nullptr)) prompt->Remove();
}

// The puzzle stays until its last ad is over, whose reports are named after it.
Routine MiniGameHandler::CloseMiniGame(ButtonName button) {
  NameTheAd(Placements::INT_ABONDON);
  ZelqAdHelper::CheckForInterstitial(button);
  closingCover->SetActive(true);
  while (ZelqAdHelper::IsInterstitialShowing) co_await NextFrame();
  if (MainMenuScript::instance && Events::MinigamePopupSource == GameScreen::home_banner)
    MainMenuScript::instance->ManageHomePageCounter();
  LevelLoader::UnloadAdditive(node().name());
}

}  // namespace ZelqPlugin::WordConnect
