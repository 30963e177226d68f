#include <algorithm>
#include <chrono>
#include <cstdio>
#include <filesystem>
#include <thread>

#include "base/Jobs.h"
#include "core/GameDatas.h"
#include "engine/Resources.h"
#include "platform/Platform.h"

// How long the game takes to read its own tables, items and texts on a fresh device, and how long a frame
// waits for it.
int main() {
  const std::filesystem::path folder = std::filesystem::temp_directory_path() / "bench-start";
  const auto in = [&](const char* name) { return (folder / name).string(); };
  std::filesystem::remove_all(folder);
  Platform::Start(
      {.data = in("data"), .outside = in("outside"), .packed = in("packed"), .content = in("content")});
  Resources::AddFolder(ASSETS);
  Resources::AddFolder(ART);

  using Clock = std::chrono::steady_clock;
  const auto since = [](Clock::time_point begin) {
    return std::chrono::duration<double, std::milli>(Clock::now() - begin).count();
  };
  const auto begin = Clock::now();
  const auto files = GameDatas::ReadAhead();
  while (!std::ranges::all_of(files, &Request<Nothing>::ended)) Jobs::Deliver(), std::this_thread::yield();
  const auto held = Clock::now();
  GameDatas::instance.Init();
  std::printf("tables, items and texts: %.1f ms, of which a frame waits for %.1f ms\n", since(begin),
              since(held));
  Platform::KeepEverything();
  std::filesystem::remove_all(folder);
}
