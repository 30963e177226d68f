#include <algorithm>

#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "core/GameDatas.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"
#include "ui/popups/OnlineCheck.h"
#include "ui/popups/PopupPanel.h"

// The three ways in which the game invites the player to follow its page.

namespace {

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

// Whether she really follows, the game never learns: the tap counts.
void Follow() {
  Game::FollowInstagram = true;
  GameDataManager::SavePlayerData(false);
  Device::OpenLink(Game::INSTAGRAM_CONFIG.PageURL);
}

bool HasButton(GameScreen screen) {
  using enum GameScreen;
  constexpr std::pair<GameScreen, const char*> switches[] = {{levelend, "endscreen"},
                                                             {settings, "settings"},
                                                             {pausescreen, "pausescreen"},
                                                             {PreviewScreen, "previewscreen"}};
  for (const auto& [each, key] : switches)
    if (each == screen) return GameDatas::instance.DynamicInstaButtonVisibilityData[key].IsOn();
  // clang-format off
  constexpr GameScreen always[] = {
      home, store, levelselect, specialEventsSelectUI, endscreen, free_rewards_list, Profile, se_select_screen,
      ffo_select_screen, style_diary_select_screen, style_challenge_select_screen, vote_and_win_select_screen,
      ffo_event_levelselect, carousel, special_event_top_banner, special_event_levelselect, voting_levelselect};
  // clang-format on
  return std::ranges::count(always, screen) > 0;
}

// Some screens are reported by what is open with them; the first that fits.
std::string SourceOf(GameScreen screen) {
  using enum GameScreen;
  constexpr struct {
    GameScreen screen;
    BackRank open;
    const char* source;
  } sources[] = {
      {settings, BackRank::InGame, "pause_setting"},
      {settings, BackRank::ScoreHandler, "levelend_setting"},
      {settings, BackRank::Settings, "home_setting"},
      {carousel, BackRank::ScoreHandler, "carousel_levelend"},
      {carousel, BackRank::OfflineEventsLists, "carousel_levelselect"},
      {carousel, BackRank::OnlineEventsLists, "carousel_levelselect"},
      {carousel, BackRank::SuperStarEventsLists, "carousel_levelselect"},
      {carousel, BackRank::MainMenu, "carousel_home"},
      {special_event_top_banner, BackRank::SpecialEventsLists, "special_event_levelselect_banner_top"},
      {special_event_levelselect, BackRank::SpecialEventsLists, "special_event_levelselect_bottom"},
  };
  for (const auto& each : sources)
    if (each.screen == screen && BackKey::IsTaken(each.open)) return each.source;
  return screen == voting_levelselect ? "voting_levelselect_bottom" : WordFor(screen);
}

bool IsOnline() {
  Game::Firebase_Event_No_Internet_ButtonSource = "instagram";
  return Game::NetworkAvailableAlert();
}

}  // namespace

// Opens the page, and wears a dot until the player has been there.
class InstagramButton final : public Component {
 public:
  GameScreen CurrentScreen = GameScreen::none;
  Ref<Node> BlipIcon;
  std::string placement;
  // After each tap, for the screen's own reports.
  Event<> tapped;
  FIELDS(CurrentScreen, BlipIcon, placement, tapped)

 protected:
  void OnStart() override {
    NameAsSource();
    BlipIcon->SetActive(!Game::FollowInstagram);
    Get<Button>()->tap.Add(*this, &InstagramButton::OnClick);
    node().SetActive(HasButton(CurrentScreen));
  }

 private:
  void NameAsSource() const {
    const bool isSettings = CurrentScreen == GameScreen::settings;
    Game::Firebase_Event_No_Internet_Source = isSettings ? SourceOf(CurrentScreen) : WordFor(CurrentScreen);
  }

  void OnClick() {
    NameAsSource();
    Events::TriggerInstaEvent("tap", "follow_us", SourceOf(CurrentScreen));
    if (IsOnline()) {
      Events::DisplayInstaFollowPopup(WordFor(CurrentScreen), placement);
      BlipIcon->SetActive(false);
      Follow();
    }
    tapped.Raise();
  }
};

// Comes by itself at the start of a level.
class InstaFollowPopupHandler final : public PopupPanel {
 public:
  void ShowPopup() override { Game::InstaPopupShown = true; }
  void OnClickInsta_Follow() {
    Report("follow_us");
    if (!IsOnlineFor("ingame", "instagram")) return;
    Follow();
    Leave();
  }
  void OnClicInstaMayBeLater() { Report("later"), Leave(); }
  void OnClicClose() { Report("close"), Leave(); }
  FIELDS(OnClickInsta_Follow, OnClicInstaMayBeLater, OnClicClose)

 private:
  static void Report(std::string_view button) { Events::TriggerInstaEvent("tap", button, "ingame"); }
};

// What the buttons of the pause and the preview open. It stays, and remembers nothing.
class InstagramPopUp final : public PopupPanel {
 public:
  void ShowPopup() override { Events::TriggerInstaEvent("shown", "shown"); }
  void OnClickFollow() {
    Events::TriggerInstaEvent("tap", "follow_us");
    if (IsOnline()) Device::OpenLink(Game::INSTAGRAM_CONFIG.PageURL);
  }
  void OnClickClose() {
    Events::TriggerInstaEvent("tap", "close");
    Leave();
  }
  FIELDS(OnClickFollow, OnClickClose)
};

static const ComponentType<InstagramButton> buttonType;
static const ComponentType<InstaFollowPopupHandler, PopupPanel> promptType;
static const ComponentType<InstagramPopUp, PopupPanel> screenType;
