#include <algorithm>
#include <chrono>
#include <cstdio>
#include <filesystem>
#include <thread>

#include "base/Jobs.h"
#include "core/GameDatas.h"
#include "core/helpers/ZelqTrace.h"
#include "engine/Resources.h"
#include "platform/Files.h"
#include "platform/Platform.h"
#include "state/PlayedGame.h"
#include "state/records/ScriptableObjectHolder.h"

using Clock = std::chrono::steady_clock;

static double MillisecondsSince(Clock::time_point begin) {
  return std::chrono::duration<double, std::milli>(Clock::now() - begin).count();
}

// The shortest of several times, as a busy computer only adds to them.
static double MillisecondsOf(const std::function<void()>& action) {
  double least = 1e9;
  for (int i = 0; i < 20; ++i) {
    const auto begin = Clock::now();
    action();
    least = std::min(least, MillisecondsSince(begin));
    Jobs::FinishOrdered();
    Jobs::Deliver();
  }
  return least;
}

// On a fresh device.
static void ReadTables() {
  const auto begin = Clock::now();
  const auto files = GameDatas::ReadAhead();
  while (!std::ranges::all_of(files, &Request<Nothing>::ended)) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    Jobs::Deliver();
  }
  const auto held = Clock::now();
  GameDatas::instance.Init();
  std::printf("tables, items and texts: read in %.1f ms, of which a frame waits for %.1f ms\n",
              MillisecondsSince(begin), MillisecondsSince(held));
}

// With every level played and every item owned, and a copy in the cloud.
static void SaveAndLoad() {
  ScriptableObjectHolder& holder = ScriptableObjectHolder::instance;
  PlayEverything(holder.PlayerStateScriptObj);
  holder.SetHasLoadedCloudSave(true);
  const double saving = MillisecondsOf([&] { holder.SavePlayerState(true); });
  const double loading = MillisecondsOf([&] { holder.LoadPlayerState(), holder.LoadGameData(); });
  std::printf("a full record of %zu bytes: a save holds the frame for %.2f ms, loading takes %.1f ms\n",
              Files::Data().SizeOf("PlayerState.bin"), saving, loading);
}

int main() {
  const std::filesystem::path folder = std::filesystem::temp_directory_path() / "bench-start";
  const auto in = [&](const char* name) { return (folder / name).string(); };
  std::filesystem::remove_all(folder);
  Platform::Start(
      {.data = in("data"), .outside = in("outside"), .packed = in("packed"), .content = in("content")});
  Resources::AddFolder(ASSETS);
  Resources::AddFolder(ART);
  Zelq::Trace::Logger::DisableLog();
  ReadTables();
  SaveAndLoad();
  Platform::KeepEverything();
  std::filesystem::remove_all(folder);
}
