#include "engine/Routine.h"

#include <optional>
#include <vector>

#include "base/Clock.h"
#include "base/Log.h"
#include "engine/Component.h"

namespace detail {

// One started routine with everything that it calls.
struct Run {
  Ref<Component> owner;
  std::optional<Routine> routine;   // the outermost; empty once it has ended
  std::coroutine_handle<> waiting;  // the innermost, which goes on first
  Condition* condition = nullptr;
  int64_t waitingSince = 0;
  bool runsNow = false, stopped = false;
};

void WaitIn(Run& run, std::coroutine_handle<> routine, Condition& condition) {
  run.waiting = routine;
  run.condition = &condition;
  run.waitingSince = Clock::FrameCount();
}

TimePassed::TimePassed(Seconds time) : until_(Clock::GameTime() + time.seconds), real_(false) {}
TimePassed::TimePassed(RealSeconds time) : until_(Clock::RealTime() + time.seconds), real_(true) {}
bool TimePassed::Met() {
  // Sums of frame times fall a hair short of round numbers.
  constexpr double hair = 1e-6;
  return (real_ ? Clock::RealTime() : Clock::GameTime()) >= until_ - hair;
}

}  // namespace detail

using detail::Run;

namespace {

std::vector<std::shared_ptr<Run>> runs;

}  // namespace

bool Running::ended() const { return !run_ || !run_->routine; }

void Running::Stop() {
  if (!ended()) Routines::End(*run_);
}

Running Routines::Start(Component& owner, Routine routine) {
  if (!owner.node().active()) {
    LogError("a routine was started on \"" + owner.node().name() + "\", which is inactive");
    return {};
  }
  auto run = std::make_shared<Run>();
  run->owner = owner;
  run->waiting = routine.handle_;
  routine.handle_.promise().run = run.get();
  run->routine.emplace(std::move(routine));
  runs.push_back(run);
  Resume(run);
  return Running(run);
}

void Routines::StopAll(const Component& owner) {
  for (size_t i = 0; i < runs.size(); ++i) {
    const std::shared_ptr<Run> run = runs[i];
    if (run->routine && run->owner == &owner) End(*run);
  }
}

// One that ends itself goes on to its next wait and is freed there.
void Routines::End(Run& run) {
  if (run.runsNow)
    run.stopped = true;
  else
    run.routine.reset();
}

void Routines::Resume(const std::shared_ptr<Run>& run) {
  run->condition = nullptr;
  run->runsNow = true;
  run->waiting.resume();
  run->runsNow = false;
  const Routine::Handle outermost = run->routine->handle_;
  if (!outermost.done() && !run->stopped) return;
  const std::exception_ptr error = outermost.promise().error;
  run->routine.reset();
  if (error) Guarded("a routine", [&] { std::rethrow_exception(error); });
}

void Routines::Continue() {
  // A routine that waits for another goes on in the frame in which that one ends, whatever their order.
  for (bool anyEnded = true; anyEnded;) {
    anyEnded = false;
    for (size_t i = 0; i < runs.size(); ++i) {
      const std::shared_ptr<Run> run = runs[i];
      if (!run->routine || !run->condition || run->waitingSince == Clock::FrameCount()) continue;
      if (!run->owner) {
        run->routine.reset();
        continue;
      }
      bool met = true;
      if (Guarded("a routine's condition", [&] { met = run->condition->Met(); }) && !met) continue;
      Resume(run);
      anyEnded |= !run->routine;
    }
  }
  std::erase_if(runs, [](const std::shared_ptr<Run>& run) { return !run->routine; });
}

void Routines::ContinueAtEndOfFrame() {
  for (size_t i = 0; i < runs.size(); ++i) {
    const std::shared_ptr<Run> run = runs[i];
    if (run->routine && run->condition && run->condition->MetAtEndOfFrame()) Resume(run);
  }
}
