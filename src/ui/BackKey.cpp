#include "ui/BackKey.h"

#include <algorithm>
#include <vector>

#include "base/Log.h"
#include "engine/Component.h"
#include "engine/Node.h"
#include "engine/ui/Canvas.h"

namespace {

struct Receiver {
  BackRank rank;
  const Component* screen;
  std::weak_ptr<void> life;
  std::function<void()> handler;
};

// By their ranks.
std::vector<Receiver>& Living() {
  static std::vector<Receiver> receivers;
  std::erase_if(receivers, [](const Receiver& each) { return each.life.expired(); });
  return receivers;
}

// The more in front, the greater; below 0: it can't be seen. Of a scene's canvases the frontmost counts.
ptrdiff_t HeightOf(const Receiver& receiver) {
  const Node& screen = receiver.screen->node();
  const auto shows = [&](const Canvas* canvas) {
    const Node& shown = canvas->node();
    return &shown == &screen || shown.IsBelow(screen) || screen.IsBelow(shown);
  };
  const std::vector<Canvas*>& canvases = Canvases::All();
  return canvases.rend() - std::find_if(canvases.rbegin(), canvases.rend(), shows) - 1;
}

// Null: nothing takes the key.
const Receiver* Uppermost() {
  const auto found = std::ranges::max_element(Living(), {}, HeightOf);
  return found == Living().end() ? nullptr : &*found;
}

}  // namespace

void BackKey::Take(BackRank rank, const Component& screen, std::function<void()> handler) {
  std::vector<Receiver>& receivers = Living();
  receivers.insert(std::ranges::lower_bound(receivers, rank, {}, &Receiver::rank),
                   {rank, &screen, screen.life(), std::move(handler)});
}

void BackKey::Release(BackRank rank, const Component& screen) {
  std::erase_if(Living(), [&](const Receiver& each) { return each.rank == rank && each.screen == &screen; });
}

bool BackKey::IsTaken(BackRank rank) { return std::ranges::count(Living(), rank, &Receiver::rank) > 0; }

bool BackKey::IsTakenBefore(BackRank rank) { return !Living().empty() && Living().front().rank < rank; }

bool BackKey::Reaches(const Component& screen) {
  const Receiver* uppermost = Uppermost();
  return uppermost && uppermost->screen == &screen;
}

void BackKey::Press() {
  // A copy: what it opens takes a rank of its own.
  if (const Receiver* uppermost = Uppermost()) Guarded("the back key", std::function(uppermost->handler));
}
