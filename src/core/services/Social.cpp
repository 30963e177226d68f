#include "core/services/Social.h"

#include <utility>

#include "analytics/catalogue/StartEvents.h"
#include "base/Clock.h"
#include "base/TimeLimit.h"
#include "platform/Device.h"
#include "platform/Http.h"

namespace ZelqPlugin {

Social& Social::Instance() {
  static Social social;
  return social;
}

void Social::Init(ProgressHandler handler) {
  if (IsUnderWay()) return;
  handler_ = std::move(handler);
  if (std::exchange(hasBegun_, true)) return;
  Follow(GamesService::SignInSilently());
}

void Social::Login(ProgressHandler handler) {
  // The dialog covers the game: who can tap again after so long has none before her.
  constexpr double patience = 30;
  if (handler) handler_ = std::move(handler);
  if (IsSettled()) return TellHandler();
  const bool isOnItsWay = IsUnderWay() && dialogSince_ && Clock::RealTime() - *dialogSince_ < patience;
  if (IsLoggedIn() || isOnItsWay) return;
  hasBegun_ = true;
  Follow(GamesService::SignIn());
  dialogSince_ = Clock::RealTime();
}

void Social::ReportNextAttempt() {
  OnSignInStatusEvent.RemoveAll(*this);
  OnSignInStatusEvent.Add(*this, [](SignInStatus status) {
    using enum SignInStatus;
    ZelqFireBaseEvents::SignInEvent(status == Success         ? "success"
                                    : status == InternalError ? "failed"
                                                              : "cancelled");
  });
}

// A new attempt takes the place of one that is under way.
void Social::Follow(const Request<GamesService::Player>& signIn) {
  attempt_.Abandon();
  picture_.Abandon();
  awaitsPicture_ = false;
  dialogSince_.reset();
  attempt_ = signIn;
  state_ = State::INITIALIZING;
  signIn.Then(*this, [this](const auto& ended) { OnLoginProgress(ended); });
}

void Social::OnLoginProgress(const Request<GamesService::Player>& signIn) {
  using enum SignInStatus;
  std::exchange(OnSignInStatusEvent, {})
      .Raise(signIn.done()                        ? Success
             : signIn.ending() == Ending::Refused ? Canceled
                                                  : InternalError);
  state_ = signIn.done() ? State::INITIALIZED : State::FAILED;
  if (!signIn.done()) return TellHandler();
  const GamesService::Player& player = signIn.answer();
  player_ = {player.id, player.name, player.picture, {}};
  DownloadImage();
}

// The player is signed in with or without a picture.
void Social::DownloadImage() {
  if (player_.imageUrl.empty()) return TellHandler();
  awaitsPicture_ = true;
  constexpr float patience = 10;
  picture_ = Within(patience, Http::Get(player_.imageUrl));
  picture_.Then(*this, [this](const Request<WebReply>& reply) {
    if (reply.done()) player_.picture = reply.answer().body;
    TellHandler();
  });
}

void Social::TellHandler() {
  awaitsPicture_ = false;
  // The handler may bring the next one.
  if (const ProgressHandler handler = handler_) handler(state_);
}

void AchievementHandler::UnlockAchievement(std::string_view id) {
  if (Social::Instance().IsLoggedIn()) GamesService::Unlock(id);
}

void AchievementHandler::ReportProgress(std::string_view id, float value) {
  GamesService::ReportProgress(id, value);
}

void AchievementHandler::ShowAchievement() {
  if (!Device::IsOnline()) return;
  if (Social::Instance().IsLoggedIn())
    GamesService::ShowAchievements();
  else
    Social::Instance().Login();
}

}  // namespace ZelqPlugin
