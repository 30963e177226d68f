/*
 * Threads draw indexes from one shared atomic counter, so slow items don't hold up the rest.
 */
#include "work/Workers.h"

#include <atomic>
#include <exception>
#include <mutex>
#include <thread>

void InParallel(size_t count, const std::function<void(size_t)>& work) {
  std::atomic<size_t> next = 0;
  std::exception_ptr error;
  std::mutex errorMutex;

  auto run = [&] {
    for (size_t i = next++; i < count; i = next++) {
      try {
        work(i);
      } catch (...) {
        std::scoped_lock lock(errorMutex);
        if (!error) error = std::current_exception();
        // Ends every loop after its current item.
        next = count;
      }
    }
  };
  {
    // Joined at the block's end, so error needs no lock below.
    std::vector<std::jthread> threads;
    size_t cores = std::max(1u, std::thread::hardware_concurrency());
    // The caller works too: 8 cores and 3 items start 2 threads.
    for (size_t i = 1; i < std::min(cores, count); ++i) threads.emplace_back(run);
    run();
  }
  if (error) std::rethrow_exception(error);
}
