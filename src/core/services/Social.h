#pragma once

#include <functional>
#include <optional>
#include <string>

#include "base/Event.h"
#include "platform/GamesService.h"
#include "platform/Http.h"

namespace ZelqPlugin {

// Signs the player in to the phone's games service and knows who that is. There is one attempt at a time: a
// dialog takes over from the silent one, and a second call joins the dialog that is on its way.
class Social : public Object {
 public:
  enum class State { NONE, INITIALIZING, INITIALIZED, FAILED };  // INITIALIZED: signed in
  enum class SignInStatus { Success, InternalError, Canceled };
  using ProgressHandler = std::function<void(State)>;

  static Social& Instance();

  // There is one handler for all progress; each of these takes the place of the one before. Init signs in
  // without a question, and only once; a later call only brings another handler, unless somebody waits for an
  // attempt.
  void Init(ProgressHandler handler);
  // With the service's own dialog. Without a handler the one before stays.
  void Login(ProgressHandler handler = {});
  void Logout() { state_ = State::NONE; }
  State state() const { return state_; }
  bool IsLoggedIn() const { return state_ == State::INITIALIZED; }
  // Signed in, and the handler knows it: it is told once the player's picture has come.
  bool IsSettled() const { return IsLoggedIn() && !awaitsPicture_; }

  // How the next attempt ends; then it forgets its listeners.
  Event<SignInStatus> OnSignInStatusEvent;
  // To the statistics.
  void ReportNextAttempt();

  // ---- Who is signed in, as screens show it: as it was at the last UseDisplayInformation
  void UseDisplayInformation() { shown_ = player_; }
  const std::string& FirstName() const { return shown_.name; }
  const std::string& PlayerId() const { return shown_.id; }
  const std::string& UserImageUrl() const { return shown_.imageUrl; }
  // The picture's file, PNG or JPEG; empty without one.
  const std::string& DisplayPicture() const { return shown_.picture; }

 private:
  struct Player {
    std::string id, name, imageUrl, picture;
  };

  bool IsUnderWay() const { return state_ == State::INITIALIZING || awaitsPicture_; }
  void Follow(const Request<GamesService::Player>& signIn);
  void OnLoginProgress(const Request<GamesService::Player>& signIn);
  void DownloadImage();
  void TellHandler();

  ProgressHandler handler_;
  State state_ = State::NONE;
  bool hasBegun_ = false, awaitsPicture_ = false;
  Request<GamesService::Player> attempt_;
  Request<WebReply> picture_;
  std::optional<double> dialogSince_;
  Player player_, shown_;
};

// Tells the games service what the player has achieved.
class AchievementHandler {
 public:
  // Only while the player is signed in. What has a flag of its own in her record is sent after signing in.
  static void UnlockAchievement(std::string_view id);
  static void ReportProgress(std::string_view id, float value);
  // Who isn't signed in is asked to do so first.
  static void ShowAchievement();
};

}  // namespace ZelqPlugin
