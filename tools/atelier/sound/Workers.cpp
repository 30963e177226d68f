/*
 * Spreads numbered jobs over threads that draw the next index from one shared counter, so long and
 * short jobs even out.
 */
#include "sound/Workers.h"

#include <algorithm>
#include <atomic>
#include <exception>
#include <mutex>
#include <thread>
#include <vector>

namespace sound {

void InParallel(size_t count, const std::function<void(size_t)>& work) {
  std::atomic<size_t> next = 0;
  std::exception_ptr error;
  std::mutex errorMutex;
  const auto run = [&] {
    for (size_t i = next++; i < count; i = next++) try {
        work(i);
      } catch (...) {
        const std::scoped_lock lock(errorMutex);
        if (!error) error = std::current_exception();
        // Keeps the others from drawing further jobs; those already begun run to their end.
        next = count;
      }
  };
  {
    // Joined at the closing brace, so error is settled before it is read.
    std::vector<std::jthread> threads;
    const size_t cores = std::max(1u, std::thread::hardware_concurrency());
    for (size_t i = 0; i < std::min(cores, count); ++i) threads.emplace_back(run);
  }
  if (error) std::rethrow_exception(error);
}

}  // namespace sound
