#include "base/Jobs.h"

#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include "base/Clock.h"
#include "base/Log.h"

namespace Jobs {
namespace {

struct Job {
  Task work, then;
  double dueAt = 0;
  bool done = false, failed = false;
};
using JobPointer = std::shared_ptr<Job>;

// Worker threads that take jobs from one queue.
class Workers {
 public:
  explicit Workers(unsigned count) {
    for (unsigned i = 0; i < count; ++i)
      threads_.emplace_back([this](const std::stop_token& stop) { Work(stop); });
  }
  ~Workers() {
    for (std::jthread& thread : threads_) thread.request_stop();
    wake_.notify_all();
  }

  void Give(JobPointer job) {
    {
      std::lock_guard lock(mutex_);
      ++open_;
      waiting_.push_back(std::move(job));
    }
    wake_.notify_one();
  }

  void FinishAll() {
    // Work that waits for its own workers would wait forever.
    if (current == this) return;
    std::unique_lock lock(mutex_);
    idle_.wait(lock, [this] { return open_ == 0; });
  }

  bool IsDone(const Job& job) {
    std::lock_guard lock(mutex_);
    return job.done;
  }

 private:
  void Work(const std::stop_token& stop) {
    current = this;
    std::unique_lock lock(mutex_);
    for (;;) {
      wake_.wait(lock, stop, [this] { return !waiting_.empty(); });
      if (waiting_.empty()) return;
      JobPointer job = std::move(waiting_.front());
      waiting_.pop_front();
      lock.unlock();
      const bool worked = Guarded("background work", [&] { job->work(); });
      lock.lock();
      job->done = true;
      job->failed = !worked;
      if (--open_ == 0) idle_.notify_all();
    }
  }

  static inline thread_local const Workers* current = nullptr;

  std::mutex mutex_;
  std::condition_variable_any wake_, idle_;
  std::deque<JobPointer> waiting_;
  int open_ = 0;
  std::vector<std::jthread> threads_;
};

Workers& ManyWorkers() {
  static Workers workers(std::max(2u, std::thread::hardware_concurrency() - 1));
  return workers;
}
Workers& OneWorker() {
  static Workers workers(1);
  return workers;
}

// Touched by the main thread only.
std::deque<std::pair<JobPointer, Workers*>> undelivered;

std::mutex postMutex;
std::vector<Task> posted;

void Give(Workers& workers, Task work, Task then, double dueAt = 0) {
  auto job = std::make_shared<Job>(Job{std::move(work), std::move(then), dueAt});
  undelivered.emplace_back(job, &workers);
  workers.Give(std::move(job));
}

void RunPosted() {
  std::vector<Task> tasks;
  {
    std::lock_guard lock(postMutex);
    tasks.swap(posted);
  }
  for (const Task& task : tasks) Guarded("a task for the main thread", task);
}

}  // namespace

void Run(Task work, Task then) { Give(ManyWorkers(), std::move(work), std::move(then)); }
void RunInOrder(Task work, Task then) { Give(OneWorker(), std::move(work), std::move(then)); }
void RunDelayed(float seconds, Task work, Task then) {
  Give(ManyWorkers(), std::move(work), std::move(then), Clock::RealTime() + seconds);
}

void OnMainThread(Task task) {
  std::lock_guard lock(postMutex);
  posted.push_back(std::move(task));
}

void Deliver() {
  RunPosted();
  if (undelivered.empty()) return;
  if (Clock::Stepped()) ManyWorkers().FinishAll(), OneWorker().FinishAll();
  std::vector<JobPointer> ready;
  std::erase_if(undelivered, [&](auto& entry) {
    auto& [job, workers] = entry;
    if (job->dueAt > Clock::RealTime() || !workers->IsDone(*job)) return false;
    ready.push_back(std::move(job));
    return true;
  });
  for (const JobPointer& job : ready) {
    if (job->then && !job->failed) Guarded("what follows background work", job->then);
  }
}

void FinishOrdered() { OneWorker().FinishAll(); }

}  // namespace Jobs
