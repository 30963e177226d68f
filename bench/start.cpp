#include <chrono>
#include <cstdio>
#include <filesystem>

#include "core/GameDatas.h"
#include "engine/Resources.h"
#include "platform/Platform.h"

// How long the game takes to read its own tables, items and texts on a fresh device.
int main() {
  const std::filesystem::path folder = std::filesystem::temp_directory_path() / "bench-start";
  const auto in = [&](const char* name) { return (folder / name).string(); };
  std::filesystem::remove_all(folder);
  Platform::Start(
      {.data = in("data"), .outside = in("outside"), .packed = in("packed"), .content = in("content")});
  Resources::AddFolder(ASSETS);
  Resources::AddFolder(ART);

  using Clock = std::chrono::steady_clock;
  const auto begin = Clock::now();
  GameDatas::instance.Init();
  const std::chrono::duration<double, std::milli> taken = Clock::now() - begin;
  std::printf("tables, items and texts: %.1f ms\n", taken.count());
  Platform::KeepEverything();
  std::filesystem::remove_all(folder);
}
