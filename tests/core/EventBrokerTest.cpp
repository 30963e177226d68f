#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "core/helpers/EventBroker.h"

namespace {

using Zelq::Events::EventBroker;

class Listener : public Object {
 public:
  Listener(Story& all, std::string called) : story(all), name(std::move(called)) {}
  void Tell() { story.push_back(name); }
  void TellAndLeave() {
    Tell();
    EventBroker::RemoveListener("Unlocked", *this, &Listener::TellAndLeave);
  }
  Story& story;
  std::string name;
};

TEST(EventBroker, CallsEveryListenerOnce) {
  Story story;
  Listener first(story, "first"), second(story, "second");
  const auto leaver = std::make_unique<Listener>(story, "leaver");
  EventBroker::AddListener("Unlocked", *leaver, &Listener::TellAndLeave);
  for (int i = 0; i < 2; ++i) EventBroker::AddListener("Unlocked", first, &Listener::Tell);
  {
    Listener gone(story, "gone");
    EventBroker::AddListener("Unlocked", gone, &Listener::Tell);
  }
  EventBroker::AddListener("Unlocked", second, &Listener::Tell);
  EventBroker::RaiseEvent("Unlocked");
  EXPECT_EQ(story, (Story{"leaver", "first", "second"})) << "one that leaves hides nobody";
  EventBroker::RaiseEvent("Unlocked");
  EventBroker::RaiseEvent("Unknown");
  EXPECT_EQ(story.size(), 5u);
}

}  // namespace
