#include "home/screens/InternalAppRater.h"

#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/ResultEvents.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "home/InternalAppRaterConfig.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

using Game = ZelqGameConstants;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

static const ComponentType<InternalAppRater> type;
static constexpr const char* source = "auto_levelend";

Ref<InternalAppRater> InternalAppRater::instance;
Event<> InternalAppRater::OnPopupClosedEvent;

void InternalAppRater::OnStart() {
  if (instance || !GameManager::internalAppRaterConfig.CanShowAppRateUs()) return Scenes::Unload(node());
  instance = *this;
  m_panel->Show();
  Game::AppRatorShown = true;
  Events::DisplayCustomRateUsPopup(GameAction::shown, ++Game::RateUsPopupCount, source);
}

void InternalAppRater::OnClickRateNowButton() {
  if (!Device::IsOnline()) {
    Events::AD_PLACEMENT = "custom_rateus_popup";
    Events::AD_SOURCE = source;
  }
  if (!Game::NetworkAvailable(true)) return;
  Game::RateUsDone = true;
  ZelqPlayerState::Save(false);
  Answer("rate_now");
  Device::OpenLink(Game::RATE_US_CONFIG.RateUsLink());
}

void InternalAppRater::Answer(std::string_view buttonName) {
  if (!m_panel->IsShown()) return;
  Events::TapCustomRateUsPopup(GameAction::tap, Game::RateUsPopupCount, source, buttonName);
  GameManager::internalAppRaterConfig.PopupShown();
  Start(HideInternalAppRater());
}

Routine InternalAppRater::HideInternalAppRater() {
  m_panel->Hide();
  co_await Until([this] { return !m_panel->node().activeSelf(); });
  Scenes::Unload(node());
  OnPopupClosedEvent.Raise();
}

// A simpler question for a screen to hold: a rating, or else feedback.
class RateUsPopup final : public Component {
 public:
  void SetActive(bool active) {
    node().SetActive(active);
    Events::DisplayRateUs(active);
  }
  void Show() { SetActive(true); }
  void OnClickCloseButton() { SetActive(false); }

  void OnClickRateUsButton() {
    Events::Send("rateus", {{"action", "rate_now"}});
    Events::RateUsAction("rate_now");
    if (!Game::NetworkAvailable(true)) return;
    Game::RateUsDone = true;
    Device::OpenLink(Game::RATE_US_CONFIG.RateUsLink());
    SetActive(false);
  }

  void OnClickFeedbackButton() {
    Game::FeedbackSource = "rateus_popup";
    Events::RateUsAction("feedback");
    if (Game::NetworkAvailable(true))
      LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FEEDBACK);
    SetActive(false);
  }

  FIELDS(Show, OnClickCloseButton, OnClickRateUsButton, OnClickFeedbackButton)
};

static const ComponentType<RateUsPopup> panelType;
