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
int refused = 0;
double changedAt = -Presses::aGlance;

}  // namespace

void Presses::Hold(const Object& holder) { holders.push_back({&holder, holder.life()}); }

void Presses::Release(const Object& holder) {
  if (std::erase_if(holders, [&](const Holder& each) { return each.object == &holder; })) Changed();
}

void Presses::Changed() { changedAt = Clock::RealTime(); }
bool Presses::HaveChangedSince(double time) { return changedAt >= time; }

bool Presses::AreHeld() {
  std::erase_if(holders, [](const Holder& each) { return each.life.expired(); });
  const double passed = Clock::RealTime() - changedAt;
  return !holders.empty() || (passed >= 0 && passed < aGlance);
}

bool Presses::Admit() {
  const auto frame = static_cast<int64_t>(Clock::FrameCount());
  if (!AreHeld() && std::exchange(frameOfLastPress, frame) != frame) return true;
  return Refuse(), false;
}

void Presses::Refuse() { ++refused; }
int Presses::Refused() { return refused; }
