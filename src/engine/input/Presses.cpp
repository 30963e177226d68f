#include "engine/input/Presses.h"

#include <algorithm>
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "base/Clock.h"

namespace {

struct Holder {
  const Object* object;
  std::weak_ptr<void> life;
};

std::vector<Holder> holders;
int64_t frameOfLastPress = -1;

}  // namespace

void Presses::Hold(const Object& holder) { holders.push_back({&holder, holder.life()}); }

void Presses::Release(const Object& holder) {
  std::erase_if(holders, [&](const Holder& each) { return each.object == &holder; });
}

bool Presses::AreHeld() {
  std::erase_if(holders, [](const Holder& each) { return each.life.expired(); });
  return !holders.empty();
}

bool Presses::Admit() {
  const auto frame = static_cast<int64_t>(Clock::FrameCount());
  return !AreHeld() && std::exchange(frameOfLastPress, frame) != frame;
}
