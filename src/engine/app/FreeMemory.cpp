#include "engine/app/FreeMemory.h"

#include <utility>

#include <malloc.h>

#include "base/Clock.h"
#include "engine/ComponentKind.h"
#include "engine/graphics/Frame.h"
#include "engine/input/Input.h"

namespace {

constexpr double settling = 3;

int keepers = 0;

class KeepsMemory final : public Component {
  void OnEnable() override { ++keepers; }
  void OnDisable() override { --keepers; }
};
const ComponentType<KeepsMemory> type;

}  // namespace

// Fresh memory from the system costs several times as much as decoding a picture into it. So all threads
// share what one of them has given up, and some of it is kept for the next screen.
void FreeMemory::KeepLargeBlocks() {
#ifdef M_ARENA_MAX
  mallopt(M_ARENA_MAX, 1);
  mallopt(M_MMAP_THRESHOLD, 32 << 20);
  mallopt(M_TRIM_THRESHOLD, 64 << 20);
  mallopt(M_TOP_PAD, 4 << 20);
#endif
}

void FreeMemory::EndFrame() {
  static double megabytes = 0, stillSince = 0;
  static bool isDue = false;
  const bool picturesChanged =
      std::exchange(megabytes, Frame::Last().textureMegabytes) != Frame::Last().textureMegabytes;
  isDue |= picturesChanged;
  if (picturesChanged || keepers > 0 || !Input::Touches().empty()) stillSince = Clock::RealTime();
  if (Clock::RealTime() - stillSince >= settling && std::exchange(isDue, false)) GiveBack();
}

void FreeMemory::GiveBack() {
#ifdef M_ARENA_MAX
  malloc_trim(0);
#endif
}
