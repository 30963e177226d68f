#include "ui/BackKey.h"

#include <algorithm>
#include <vector>

#include "base/Log.h"

namespace {

struct Receiver {
  BackRank rank;
  const Object* screen;
  std::weak_ptr<void> life;
  std::function<void()> handler;
};

// The uppermost first.
std::vector<Receiver>& Living() {
  static std::vector<Receiver> receivers;
  std::erase_if(receivers, [](const Receiver& each) { return each.life.expired(); });
  return receivers;
}

}  // namespace

void BackKey::Take(BackRank rank, const Object& screen, std::function<void()> handler) {
  std::vector<Receiver>& receivers = Living();
  receivers.insert(std::ranges::lower_bound(receivers, rank, {}, &Receiver::rank),
                   {rank, &screen, screen.life(), std::move(handler)});
}

void BackKey::Release(BackRank rank, const Object& screen) {
  std::erase_if(Living(), [&](const Receiver& each) { return each.rank == rank && each.screen == &screen; });
}

bool BackKey::IsTaken(BackRank rank) { return std::ranges::count(Living(), rank, &Receiver::rank) > 0; }

void BackKey::Press() {
  if (Living().empty()) return;
  // A copy: what it opens takes a rank of its own.
  Guarded("the back key", std::function(Living().front().handler));
}
