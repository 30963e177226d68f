#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/PopupEvents.h"
#include "base/Text.h"
#include "base/TimeLimit.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Button.h"
#include "engine/ui/Characters.h"
#include "engine/ui/InputField.h"
#include "home/FeedbackConfig.h"
#include "home/screens/StarRater.h"
#include "platform/Device.h"
#include "platform/Http.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"
#include "ui/popups/PopupPanel.h"

using Game = ZelqGameConstants;

// The form in which the player gives stars to five sides of the game, and writes to its makers.
class Feedback : public PopupPanel {
 public:
  Ref<InputField> feedbackText;
  Ref<Node> mainPanel, thankYouPanel, sending;
  Ref<Button> submitButton;
  Ref<StarRater> artRating, languageRating, characterRating, outfitRating, musicRating;

  void ShowPopup() override;
  bool HandleBackButton() override;
  void OnClickSubmitButton();
  void OnClickLaterButton();
  void OnClickCloseButton();
  void OnClickThankUOkayButton() { Leave(); }

  FIELDS(feedbackText, mainPanel, thankYouPanel, sending, submitButton, artRating, languageRating,
         characterRating, outfitRating, musicRating, OnClickSubmitButton, OnClickLaterButton,
         OnClickCloseButton, OnClickThankUOkayButton)

 private:
  // Each makes the form come by itself more seldom.
  virtual void CountAttempt() { Zelq::GameManager::feedbackConfig.OnFeedbackClosed(); }
  Routine Sendfeedback();
  WebFields Form() const;
  void Report(std::string_view action) const;
};

// The same form with stars that don't move. It keeps the banner away, and closing it counts for nothing.
class GameFeedBack final : public Feedback {
 protected:
  void OnEnable() override { ZelqAdHelper::ToggleBanner(false); }
  void OnDisable() override { ZelqAdHelper::ToggleBanner(true); }

 private:
  void CountAttempt() override {}
};

static const ComponentType<Feedback, PopupPanel> type;
static const ComponentType<GameFeedBack, Feedback> twinType;

// The makers' server takes no emoji and no combining marks, but for those without which Thai can't be spelt.
static char32_t OnValidateInput(const std::string& /*text*/, size_t /*place*/, char32_t typed) {
  const bool isThai = typed >= 0x0E00 && typed <= 0x0E7F;
  if (isThai) return typed;
  return typed > 0xFFFF || Characters::IsMarkOrPictograph(typed) ? 0 : typed;
}

static void TellThatItWasNotSent() { Device::ShowToast(TextLocalization::Get("nointernetpopuptext")); }

void Feedback::ShowPopup() {
  feedbackText->filter = OnValidateInput;
  submitButton->interactable = false;
  for (const Ref<StarRater>& row : {artRating, languageRating, characterRating, outfitRating, musicRating})
    row->OnSelected.Add(*this, [this] { submitButton->interactable = true; });
  Report("shown");
}

void Feedback::Report(std::string_view action) const {
  ZelqFireBaseEvents::FeedbackAction(action,
                                     {.language = languageRating->Rating(),
                                      .outfit = outfitRating->Rating(),
                                      .graphics = artRating->Rating(),
                                      .character = characterRating->Rating(),
                                      .music = musicRating->Rating()},
                                     Game::FeedBackDone ? "modified" : "new",
                                     NameOf(*ZelqPlayerState::CurrentLanguage));
}

void Feedback::OnClickSubmitButton() {
  if (sending->activeSelf()) return;
  Report("submit");
  if (!Device::IsOnline()) return TellThatItWasNotSent();
  Start(Sendfeedback());
}

WebFields Feedback::Form() const {
  return {{"game_id", Game::APP_CONFIG.GameId},
          {"feedback", feedbackText->text},
          {"star_graphics", ToText(artRating->Rating())},
          {"star_language", ToText(languageRating->Rating())},
          {"star_characters", ToText(characterRating->Rating())},
          {"star_outfits", ToText(outfitRating->Rating())},
          {"star_music", ToText(musicRating->Rating())},
          {"v", Device::AppVersion()},
          {"device", Device::Model()}};
}

Routine Feedback::Sendfeedback() {
  constexpr float patience = 15;
  feedbackText->EndTyping();
  sending->SetActive(true);
  const Request<WebReply> reply = Within(patience, Http::Post(Game::APP_CONFIG.FeedbackUrl, Form()));
  // The reply counts also when the player hasn't waited for it.
  reply.ThenForever([](const Request<WebReply>& ended) {
    if (!ended.done()) return;
    Game::FeedBackDone = true;
    GameDataManager::SavePlayerData(false);
  });
  co_await reply;
  sending->SetActive(false);
  if (!reply.done()) co_return TellThatItWasNotSent();
  mainPanel->SetActive(false);
  thankYouPanel->SetActive(true);
}

void Feedback::OnClickLaterButton() {
  Report("later");
  Leave();
}

void Feedback::OnClickCloseButton() {
  Game::Firebase_Event_OpenEventSource = Game::FeedbackSource;
  ZelqFireBaseEvents::TriggerOpenEvent("display_feedback", "close");
  CountAttempt();
  Game::isLoading = false;
  Leave();
}

bool Feedback::HandleBackButton() {
  CountAttempt();
  return false;
}
