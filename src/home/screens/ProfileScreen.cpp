#include "home/screens/ProfileScreen.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/FirstTime.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "base/Format.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "home/ProfileStatistics.h"
#include "levels/Mode.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using Zelq::GameManager;

// The card with the player's name and figures.
class ProfileScreenGameDetailsUI final : public Component {
 public:
  Ref<Text> m_playerNameText, m_levelsPlayed, m_averageScore, m_averageRating, m_totalWins;
  Ref<Text> m_coinEarned, m_diamondEarned, m_closetValue, m_diamondClosetValue;
  Ref<Text> scoreCaption, ratingCaption, closetCaption;
  Ref<Slider> m_progressSlider;
  void OnClickPlayerImage() { GAHelper::LogFireBaseEvent("profile_image_tap", "tap", "tap", true); }
  FIELDS(m_playerNameText, m_levelsPlayed, m_averageScore, m_averageRating, m_totalWins, m_coinEarned,
         m_diamondEarned, m_closetValue, m_diamondClosetValue, scoreCaption, ratingCaption, closetCaption,
         m_progressSlider, OnClickPlayerImage)

 protected:
  void OnStart() override {
    const auto& social = ZelqPlugin::Social::Instance();
    m_playerNameText->SetText(social.IsSettled() ? social.FirstName() : TextLocalization::Get("brief_you"));
    ShowLevels();
    ShowMoney();
  }

 private:
  void ShowLevels() {
    const auto single = ProfileStatistics::Of(GameMode::SinglePlayer);
    const int levels = std::max(Mode::Of(GameMode::SinglePlayer).MaxLevel(), 1);
    m_levelsPlayed->SetText(ToText(single.levelsPlayed));
    m_progressSlider->SetValue(static_cast<float>(single.levelsPlayed) / static_cast<float>(levels));
    m_averageScore->SetText(ToText(single.average));
    m_averageRating->SetText(ToText(ProfileStatistics::Of(GameMode::Multiplayer).average));
    const int wins = Game::TotalMultiplayerWin;
    m_totalWins->SetText(wins < 1 ? "-" : Format("{0}/{1}", wins, *Game::OnlineTotalLevelPlayedCount));
    for (const Ref<Text>& caption : {scoreCaption, ratingCaption})
      TextLocalization::GetText(Game::ScoreVisibility ? "averagescore" : "averagestar", caption.get());
  }

  void ShowMoney() {
    m_coinEarned->SetText(ToText(*Player::CoinsEarnedOverall));
    m_diamondEarned->SetText(ToText(*Player::DiamondEarnedOverall));
    m_closetValue->SetText(ToText(Player::GetTotalValueSpent(MyGame::CurrencyType::Coin)));
    m_diamondClosetValue->SetText(ToText(Player::GetTotalValueSpent(MyGame::CurrencyType::Diamond)));
    for (const Ref<Text>& diamonds : {m_diamondEarned, m_diamondClosetValue})
      diamonds->node().parent()->SetActive(Game::DiamondRange > 0);
    const bool isOwned = DynamicLocalization::Outfit_Closet_Key == "owned_text";
    TextLocalization::GetText(isOwned ? "ownedvalue" : "closetvalue", closetCaption.get());
  }
};

static const ComponentType<ProfileScreen> type;
static const ComponentType<ProfileScreenGameDetailsUI> detailsType;
static constexpr float fadeSeconds = 0.18f;

Ref<ProfileScreen> ProfileScreen::Instance;

void ProfileScreen::OnCreate() {
  Instance = *this;
  BackKey::Take(BackRank::Profile, *this, &ProfileScreen::OnBackButtonHandler);
  ZelqAdHelper::ToggleBanner(false);
}

void ProfileScreen::OnStart() {
  Game::ProfileImageCounter = 0;
  if (Scenes::IsLoaded(Strings::SCENE_LOADING)) LevelLoader::UnloadAdditive(Strings::SCENE_LOADING);
  if (IsFirstTime(Game::FTUEProfile)) ZelqFireBaseEvents::FTUE_Tap("ftue_open_profile", "");
  TextLocalization::GetText(DynamicLocalization::Outfit_Closet_Key,
                            node().FindBelow("MyCloset_Toggle")->GetBelow<Text>(true));
  auto& group = *window->Get<CanvasGroup>();
  group.alpha = 0;
  Fade(group, 1, fadeSeconds).InRealTime();
}

void ProfileScreen::OnDestroy() {
  if (archives) archives->UnloadCachedAssetBundlesAsync();
  ZelqAdHelper::ToggleBanner(true);
}

// Puts back which level is in hand now. A result that lies below goes on from that one.
static std::function<void()> WayBackToTheLevelInHand(Mode& other) {
  static GameDatas& run = GameDatas::instance;
  return [&other, mode = run.GameMode, position = run.contestId, level = Player::SelectedEventID,
          othersLevel = other.SelectedLevel(), opened = other.opened, name = run.eventName,
          theme = run.ThemeTagName] {
    run.GameMode = mode;
    run.contestId = position;
    Player::SelectedEventID = level;
    other.SelectedLevel() = othersLevel;
    other.opened = opened;
    run.eventName = name;
    run.ThemeTagName = theme;
  };
}

void ProfileScreen::ReplayLevel(int level, GameMode gameMode) {
  if (GameManager::IsStartingLevel()) return;
  const auto putBack = WayBackToTheLevelInHand(Mode::Of(gameMode));
  Mode::Of(gameMode).Select(level);
  Game::LEVELSTARTSOURCE = "profile_replay";
  startingPanel->SetActive(true);
  GameManager::Instance().StartLevel([putBack, screen = Ref(*this)](bool ready) {
    if (ready || !screen) return;
    putBack();
    screen->startingPanel->SetActive(false);
  });
}

void ProfileScreen::ShareMyLooks(std::string_view png) {
  if (!png.empty()) Files::Data().WriteLater(Game::ScreenShotName(), std::string(png));
  Device::Share(TextLocalization::Get("share_text"), png, TextLocalization::Get("brightorbit1"));
}

void ProfileScreen::OnBackButtonHandler() {
  if (startingPanel->activeSelf()) return;
  if (m_myLooksPreviewPanel->node().activeSelf()) return m_myLooksPreviewPanel->OnClickCloseButton();
  OnClickBackButton();
}

void ProfileScreen::OnClickBackButton() {
  ZelqFireBaseEvents::TriggerOpenEvent("open_profile", "close");
  Start(Leave());
}

Routine ProfileScreen::Leave() {
  Presses::Hold(*this);
  co_await Fade(*window->Get<CanvasGroup>(), 0, fadeSeconds).InRealTime();
  LevelLoader::UnloadAdditive(Strings::SCENE_PROFILE);
}
