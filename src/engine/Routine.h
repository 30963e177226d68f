#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <utility>

#include "base/Ref.h"

class Component;

namespace detail {
struct Run;
struct Promise;
}  // namespace detail

// A routine that has been started; it says whether that has ended, and can be waited for.
class Running {
 public:
  Running() = default;
  bool ended() const;
  // Ends it at its present wait; nothing of it runs any more.
  void Stop();

 private:
  friend class Routines;
  explicit Running(std::shared_ptr<detail::Run> run) : run_(std::move(run)) {}
  std::shared_ptr<detail::Run> run_;
};

// Work that goes on over many frames, written as if it could simply wait:
//
//   Routine ToastMessage::Present() {
//     co_await Move(panel, shownAt, 0.25f, Ease::OutBack);
//     co_await Seconds(2);
//     node().SetActive(false);
//   }
//
// `Start(Present())` runs it as its component's; `co_await Present()` makes it part of the calling routine,
// which it also hands its errors to; `co_await other->Start(Present())` waits for what belongs to another.
//
// A `RoutineFor<bool>` answers the routine that calls it: `if (co_await StorePicture(address, file)) …`
template <class Answer>
class [[nodiscard]] RoutineFor {
 public:
  struct promise_type;
  using Handle = std::coroutine_handle<promise_type>;

  RoutineFor(RoutineFor&& other) noexcept : handle_(std::exchange(other.handle_, {})) {}
  RoutineFor& operator=(RoutineFor&&) = delete;
  ~RoutineFor() {
    if (handle_) handle_.destroy();
  }

 private:
  friend class Routines;
  friend struct detail::Promise;
  explicit RoutineFor(Handle handle) : handle_(handle) {}
  Handle handle_;
};
using Routine = RoutineFor<void>;

// ---- What a routine can wait for, beside other routines, tweens and requests

struct NextFrame {};
// When the frame has been drawn.
struct EndOfFrame {};
// Game time: they stand still with it.
struct Seconds {
  explicit Seconds(double howMany) : seconds(howMany) {}
  double seconds;
};
struct RealSeconds {
  explicit RealSeconds(double howMany) : seconds(howMany) {}
  double seconds;
};
// Looks once a frame.
struct Until {
  explicit Until(std::function<bool()> what) : condition(std::move(what)) {}
  std::function<bool()> condition;
};

// Starts, continues and ends routines.
class Routines {
 public:
  // An inactive owner can't run one: that is logged, and the routine ends unbegun.
  static Running Start(Component& owner, Routine routine);
  static void StopAll(const Component& owner);

  // Called by the main loop.
  static void Continue();
  static void ContinueAtEndOfFrame();

 private:
  friend class Running;
  static void Resume(const std::shared_ptr<detail::Run>& run);
  static void End(detail::Run& run);
};

namespace detail {

// What a waiting routine waits for. It lives in the routine's own frame.
class Condition {
 public:
  virtual ~Condition() = default;
  virtual bool Met() = 0;
  virtual bool MetAtEndOfFrame() { return false; }
};

// Anything that says by ended() that it is over: a started routine, a tween, a request, a scene load.
template <class Thing>
class EndOf : public Condition {
 public:
  explicit EndOf(Thing thing) : thing_(std::move(thing)) {}
  bool Met() override { return thing_.ended(); }

 private:
  Thing thing_;
};

class TimePassed : public Condition {
 public:
  explicit TimePassed(Seconds time);
  explicit TimePassed(RealSeconds time);
  bool Met() override;

 private:
  double until_;
  bool real_;
};

class TestHolds : public Condition {
 public:
  explicit TestHolds(Until until) : test_(std::move(until.condition)) {}
  bool Met() override { return test_(); }

 private:
  std::function<bool()> test_;
};

class FrameBegins : public Condition {
 public:
  explicit FrameBegins(NextFrame) {}
  bool Met() override { return true; }
};

class FrameEnds : public Condition {
 public:
  explicit FrameEnds(EndOfFrame) {}
  bool Met() override { return false; }
  bool MetAtEndOfFrame() override { return true; }
};

// Hands a wait to whoever continues the routines.
void WaitIn(Run& run, std::coroutine_handle<> routine, Condition& condition);

// What all routines have in common: where they go on, and what they can wait for.
struct Promise {
  Run* run = nullptr;
  std::coroutine_handle<> caller;
  std::exception_ptr error;

  std::suspend_always initial_suspend() noexcept { return {}; }
  void unhandled_exception() { error = std::current_exception(); }

  struct BackToCaller {
    bool await_ready() noexcept { return false; }
    template <class Ended>
    std::coroutine_handle<> await_suspend(std::coroutine_handle<Ended> ended) noexcept {
      const std::coroutine_handle<> next = ended.promise().caller;
      return next ? next : std::noop_coroutine();
    }
    void await_resume() noexcept {}
  };
  BackToCaller final_suspend() noexcept { return {}; }

  // Another routine as part of this one.
  template <class Answer>
  struct Call {
    RoutineFor<Answer> routine;
    bool await_ready() { return false; }
    template <class Calling>
    std::coroutine_handle<> await_suspend(std::coroutine_handle<Calling> calling) {
      routine.handle_.promise().caller = calling;
      routine.handle_.promise().run = calling.promise().run;
      return routine.handle_;
    }
    Answer await_resume() {
      if (routine.handle_.promise().error) std::rethrow_exception(routine.handle_.promise().error);
      return routine.handle_.promise().TakeAnswer();
    }
  };

  template <class Condition>
  struct Wait {
    Condition condition;
    bool await_ready() { return false; }
    template <class Waiting>
    void await_suspend(std::coroutine_handle<Waiting> waiting) {
      WaitIn(*waiting.promise().run, waiting, condition);
    }
    void await_resume() {}
  };

  // A thing that ends hands itself back, so that the routine can look at how it did.
  template <class Thing>
  struct WaitForEnd {
    Thing thing;
    EndOf<Thing> condition{thing};
    bool await_ready() { return thing.ended(); }
    template <class Waiting>
    void await_suspend(std::coroutine_handle<Waiting> waiting) {
      WaitIn(*waiting.promise().run, waiting, condition);
    }
    Thing await_resume() { return thing; }
  };

  template <class Answer>
  Call<Answer> await_transform(RoutineFor<Answer> routine) {
    return {std::move(routine)};
  }
  Wait<FrameBegins> await_transform(NextFrame wait) { return {FrameBegins(wait)}; }
  Wait<FrameEnds> await_transform(EndOfFrame wait) { return {FrameEnds(wait)}; }
  Wait<TimePassed> await_transform(Seconds wait) { return {TimePassed(wait)}; }
  Wait<TimePassed> await_transform(RealSeconds wait) { return {TimePassed(wait)}; }
  Wait<TestHolds> await_transform(Until wait) { return {TestHolds(std::move(wait))}; }
  template <class Thing>
    requires requires(const Thing& thing) { thing.ended(); }
  WaitForEnd<Thing> await_transform(Thing thing) {
    return {std::move(thing)};
  }
};

template <class Answer>
struct Answered : Promise {
  std::optional<Answer> answer;
  void return_value(Answer given) { answer = std::move(given); }
  Answer TakeAnswer() { return std::move(*answer); }
};
template <>
struct Answered<void> : Promise {
  void return_void() {}
  void TakeAnswer() {}
};

}  // namespace detail

template <class Answer>
struct RoutineFor<Answer>::promise_type : detail::Answered<Answer> {
  RoutineFor get_return_object() { return RoutineFor(Handle::from_promise(*this)); }
};
