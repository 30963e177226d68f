#include "engine/app/Statistics.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <new>
#include <utility>

#include <unistd.h>

#include "engine/World.h"
#include "engine/graphics/Frame.h"

namespace {

thread_local int64_t allocationCount = 0;

double Milliseconds(clockid_t clock) {
  timespec time;
  clock_gettime(clock, &time);
  return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

// The kernel notes a process's start in hundredths of a second since the computer's.
double MillisecondsSinceProcessStart() {
  std::ifstream file("/proc/self/stat");
  std::string text;
  std::getline(file, text);
  size_t at = text.rfind(')');
  for (int field = 2; field < 22 && at != text.npos; ++field) at = text.find(' ', at + 1);
  if (at == text.npos) return 0;
  const double start =
      std::strtod(text.c_str() + at, nullptr) * 1e3 / static_cast<double>(sysconf(_SC_CLK_TCK));
  return Milliseconds(CLOCK_BOOTTIME) - start;
}

double ResidentMegabytes() {
  std::ifstream file("/proc/self/statm");
  double all = 0, resident = 0;
  file >> all >> resident;
  return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

int OpenFiles() {
  std::error_code ignored;
  return static_cast<int>(std::distance(std::filesystem::directory_iterator("/proc/self/fd", ignored), {}));
}

// Each class reaches a twentieth further than the one before it.
constexpr float least = 0.001f, growth = 1.05f;
constexpr size_t classCount = 450;

}  // namespace

void Spread::Add(float value) {
  classes.resize(classCount);
  const float place = value <= least ? 0 : std::ceil(std::log(value / least) / std::log(growth));
  ++classes[std::min(static_cast<size_t>(place), classCount - 1)];
  ++count;
  greatest = std::max(greatest, value);
}

float Spread::Quantile(float part) const {
  const float wanted = part * static_cast<float>(count);
  int passed = 0;
  for (size_t i = 0; i < classes.size(); ++i) {
    passed += classes[i];
    if (passed > 0 && static_cast<float>(passed) >= wanted)
      return i == 0 ? 0 : std::min(greatest, least * std::pow(growth, static_cast<float>(i)));
  }
  return greatest;
}

void Statistics::FrameBegins() {
  beganAt_ = Milliseconds(CLOCK_THREAD_CPUTIME_ID);
  allocatedBefore_ = allocationCount;
}

void Statistics::FrameIsReady() {
  readyAfter_ = Milliseconds(CLOCK_THREAD_CPUTIME_ID) - beganAt_;
  allocations.Add(static_cast<float>(allocationCount - allocatedBefore_));
}

void Statistics::FrameEnds(bool isShown) {
  const double uploads = isShown ? Frame::Last().uploadMilliseconds : 0;
  milliseconds.Add(static_cast<float>(readyAfter_ + uploads));
  if (isShown && firstFrame == 0) firstFrame = static_cast<float>(MillisecondsSinceProcessStart());
}

std::string Statistics::TakeReport() {
  const Spread times = std::exchange(milliseconds, {}), allocated = std::exchange(allocations, {});
  const double process = Milliseconds(CLOCK_PROCESS_CPUTIME_ID);
  const double processPerFrame =
      (process - std::exchange(processBefore_, process)) / std::max(times.count, 1);
  const int64_t drawn = Frame::Last().framesDrawn - std::exchange(drawnBefore_, Frame::Last().framesDrawn);
  char line[512];
  std::snprintf(
      line, sizeof line,
      R"({"frames":%d,"cpu_ms_median":%.3f,"cpu_ms_p99":%.3f,"cpu_ms_max":%.3f,"draw_calls":%d,)"
      R"("process_ms":%.2f,"frames_drawn":%d,"overdraw":%.2f,)"
      R"("nodes":%d,"texture_mb":%.1f,"resident_mb":%.1f,"open_files":%d,"first_frame_ms":%.0f,"allocations_median":%.0f})",
      times.count, times.Quantile(0.5f), times.Quantile(0.99f), times.greatest, Frame::Last().drawCalls,
      processPerFrame, static_cast<int>(drawn), Frame::Overdraw(), World::NodeCount(),
      Frame::Last().textureMegabytes, ResidentMegabytes(), OpenFiles(), firstFrame, allocated.Quantile(0.5f));
  return line;
}

// Counting costs next to nothing. The sanitizers bring their own operators, which find more.
#if !__has_feature(address_sanitizer) && !__has_feature(thread_sanitizer)

void* operator new(size_t size) {
  ++allocationCount;
  if (void* memory = std::malloc(size)) return memory;
  throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }

#endif
