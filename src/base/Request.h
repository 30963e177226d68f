#pragma once

#include <memory>
#include <string>
#include <utility>

#include "base/Event.h"

// How a request to the world outside ended.
enum class Ending {
  None,     // it has not ended yet
  Done,     // the answer is there
  Refused,  // the player or the service said no
  Failed,   // it could not be carried out; `error` says why
  Gone,     // whoever asked has left
};

// Something asked of the world outside: a download, a video, a purchase, a sign-in. It ends exactly once,
// tells those who wait, and forgets them. Copies speak of the same request. Whoever carries it out does so
// without holding up the caller, and ends it on the main thread, in the order of the questions.
template <class Answer>
class Request {
 public:
  Ending ending() const { return state_->ending; }
  bool ended() const { return state_->ending != Ending::None; }
  bool done() const { return state_->ending == Ending::Done; }
  const Answer& answer() const { return state_->answer; }
  const std::string& error() const { return state_->error; }
  // How far it has come, from 0 to 1.
  float progress() const { return done() ? 1 : state_->progress; }

  // Calls back when the request has ended, at once if it has already; never, when the owner is gone by then.
  void Then(const Object& owner, std::function<void(const Request&)> handler) const {
    if (ended()) return handler(*this);
    state_->onEnd.Add(owner, std::move(handler));
  }
  void ThenForever(std::function<void(const Request&)> handler) const {
    if (ended()) return handler(*this);
    state_->onEnd.AddForever(std::move(handler));
  }

  // For the one who carries the request out. Only the first ending counts.
  void Finish(Answer answer) const {
    if (ended()) return;
    state_->answer = std::move(answer);
    End(Ending::Done);
  }
  void Refuse(std::string why = {}) const { End(Ending::Refused, std::move(why)); }
  // What did come of it may still be worth reading, such as the page of an error.
  void Fail(std::string why, Answer rest = {}) const {
    if (!ended()) state_->answer = std::move(rest);
    End(Ending::Failed, std::move(why));
  }
  void SetProgress(float progress) const { state_->progress = progress; }
  // Called when nobody wants the answer any more, so that the work can stop.
  void OnAbandon(std::function<void()> stop) const { state_->stop = std::move(stop); }

  // For the one who asked: no more interest in the answer. Nobody is called.
  void Abandon() const {
    if (ended()) return;
    state_->onEnd.Clear();
    state_->ending = Ending::Gone;
    if (const auto stop = std::exchange(state_->stop, {})) stop();
  }

 private:
  struct State {
    Ending ending = Ending::None;
    Answer answer{};
    std::string error;
    float progress = 0;
    std::function<void()> stop;
    Event<const Request&> onEnd;
  };

  void End(Ending ending, std::string why = {}) const {
    if (ended()) return;
    state_->ending = ending;
    state_->error = std::move(why);
    state_->stop = {};
    const Event<const Request&> listeners = std::exchange(state_->onEnd, {});
    listeners.Raise(*this);
  }

  std::shared_ptr<State> state_ = std::make_shared<State>();
};

// For requests whose only answer is that they were carried out.
struct Nothing {};

// Ends when the event is next raised, so that a routine can wait for it: `co_await Raised(OnClosed, *this);`
inline Request<Nothing> Raised(Event<>& event, const Object& owner) {
  Request<Nothing> request;
  event.Add(owner, [request] { request.Finish({}); });
  return request;
}

// A callback that ends the request with what it is given.
template <class Answer>
auto Finishing(Request<Answer> request) {
  return [request](Answer answer = {}) { request.Finish(std::move(answer)); };
}
