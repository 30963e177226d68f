/*
 * Checks when routines run, wait, end and pass on results or errors, with Worker's small
 * coroutines as samples. A routine belongs to the component whose Start() takes it, and it ends
 * when that component's node is switched off or destroyed. Routines add words to their own
 * worker's story, so a test can tell how far each one has come. RunFrames moves the stepped clock
 * by sixtieths of a second, which makes the exact frame of each step predictable.
 */
#include <gtest/gtest.h>

#include "Frames.h"
#include "base/Request.h"
#include "engine/Component.h"
#include "engine/Routine.h"

namespace {

class Worker : public Component {
 public:
  void Say(std::string word) { story.push_back(std::move(word)); }
  void Tick() { Say("tick"); }

  Routine Count() {
    Say("one");
    co_await NextFrame{};
    Say("two");
    co_await Seconds(0.5);
    Say("three");
  }
  Routine CountAndGoOn() {
    co_await Count();
    Say("done");
  }
  Routine WaitFor(Worker& other) {
    // The inner routine is started on the other worker and therefore belongs to it; this one
    // merely waits for its end.
    co_await other.Start(other.Count());
    Say("the other is done");
  }
  Routine HideItself() {
    co_await NextFrame{};
    // This ends the routine that is running, but its body goes on to the next co_await and is
    // never resumed from there.
    node().SetActive(false);
    Say("still here");
    co_await NextFrame{};
    Say("never said");
  }
  Routine Break() {
    co_await NextFrame{};
    throw std::runtime_error("broken");
  }
  Routine Mend() {
    bool caught = false;
    try {
      co_await Break();
    } catch (const std::runtime_error&) {
      caught = true;
    }
    if (caught) Say("mended");
  }
  RoutineFor<int> Sum(int one, int other) {
    co_await NextFrame{};
    co_return one + other;
  }
  Routine Reckon() {
    // Each Sum takes one frame, so the whole needs two: 2 + 2 opens the way in the first, and 3 +
    // 4 gives "sum 7" in the second.
    if (co_await Sum(2, 2) == 4) Say("sum " + std::to_string(co_await Sum(3, 4)));
  }
  Routine Ask(Request<int> request) {
    const Request<int> ended = co_await request;
    Say("answer " + std::to_string(ended.answer()));
  }
  Routine AtTheEnd() {
    co_await EndOfFrame{};
    Say("end of frame");
  }

  Story story;
};

class RoutineTest : public testing::Test {
 protected:
  // Turns to the stepped clock and takes the new workers through one frame before a test starts
  // its routines.
  void SetUp() override { RunFrames(1); }
  void TearDown() override { scene.DestroyNow(); }
  Node& scene = World::Root().AddChild("scene");
  Worker& worker = scene.AddChild("worker").Add<Worker>();
  Worker& other = scene.AddChild("other").Add<Worker>();
};

TEST_F(RoutineTest, RunsAtOnceUpToItsFirstWaitAndThenByTheClock) {
  const Running running = worker.Start(worker.CountAndGoOn());
  EXPECT_EQ(worker.story, Story{"one"});
  RunFrames(1);
  EXPECT_EQ(worker.story, (Story{"one", "two"}));
  // Half a second is 30 frames counted from the one that said "two", so after 29 the routine still
  // waits and the next one ends it.
  RunFrames(29);
  EXPECT_FALSE(running.ended());
  RunFrames(1);
  EXPECT_EQ(worker.story, (Story{"one", "two", "three", "done"}));
  EXPECT_TRUE(running.ended());
}

TEST_F(RoutineTest, WhatBelongsToAnotherGoesOnWithoutTheCaller) {
  worker.Start(worker.WaitFor(other));
  // Ends the waiting routine of the worker, but not the one it started on the other, which still
  // says its three words.
  worker.node().SetActive(false);
  RunSeconds(1);
  EXPECT_EQ(other.story.size(), 3u);
  EXPECT_TRUE(worker.story.empty());
}

TEST_F(RoutineTest, TheCallerGoesOnInTheFrameInWhichTheOtherEnds) {
  // Stops right after the frame in which the other says "three". No further frame is run, so the
  // caller must have gone on in that same one.
  worker.Start(worker.WaitFor(other));
  while (other.story.size() < 3) RunFrames(1);
  EXPECT_EQ(worker.story, Story{"the other is done"});
}

TEST_F(RoutineTest, OneThatEndsItselfRunsOnToItsNextWait) {
  worker.Start(worker.HideItself());
  RunFrames(5);
  EXPECT_EQ(worker.story, Story{"still here"});
}

TEST_F(RoutineTest, ErrorsReachTheCallingRoutineAndStopThere) {
  worker.Start(worker.Mend());
  // Nobody catches this error. It ends its own routine and must keep neither Mend nor the other
  // worker's routine from going on.
  worker.Start(worker.Break());
  other.Start(other.Count());
  RunFrames(2);
  EXPECT_EQ(worker.story, Story{"mended"});
  EXPECT_EQ(other.story.size(), 2u);
}

TEST_F(RoutineTest, OneThatIsCalledAnswersItsCaller) {
  worker.Start(worker.Reckon());
  RunFrames(2);
  EXPECT_EQ(worker.story, Story{"sum 7"});
}

TEST_F(RoutineTest, WaitsForRequestsAndForTheEndOfTheFrame) {
  Request<int> request;
  worker.Start(worker.Ask(request));
  other.Start(other.AtTheEnd());
  RunFrames(1);
  EXPECT_EQ(other.story, Story{"end of frame"});
  EXPECT_TRUE(worker.story.empty());
  // The routine holds a copy of the request, and finishing this one reaches it; it goes on in the
  // next frame.
  request.Finish(7);
  RunFrames(1);
  EXPECT_EQ(worker.story, Story{"answer 7"});
}

TEST_F(RoutineTest, DestroyingTheOwnerFreesARoutineAtItsWait) {
  worker.Start(worker.Count());
  const Running running = other.Start(other.Count());
  other.node().DestroyNow();
  EXPECT_TRUE(running.ended());
  // Runs past the end of the half second, when the freed routine would have been due, to show that
  // the clock doesn't resume it.
  RunSeconds(1);
}

TEST_F(RoutineTest, TimedCallsGoOnWhileInactiveUntilCancelled) {
  worker.After(0.1f, &Worker::Tick);
  worker.Every(0.5f, 1, &Worker::Tick);
  worker.node().SetActive(false);
  RunSeconds(1.6f);
  // One call comes from After and two come from Every within the 1.6 seconds. Unlike routines,
  // they don't end when the node is switched off.
  EXPECT_EQ(worker.story.size(), 3u);
  // The method is the key: both the single and the repeated calls of Tick go by it.
  worker.CancelCalls(&Worker::Tick);
  RunSeconds(2);
  EXPECT_EQ(worker.story.size(), 3u);
}

}  // namespace
