#pragma once

#include <condition_variable>
#include <functional>
#include <list>
#include <memory>
#include <mutex>
#include <thread>

#include "runtime/objects/Ref.h"

namespace runtime {

/// Does on a thread of its own what would hold up the loop, one job after the other. What follows a
/// job runs in a turn of the loop; while the clock stands still, as in tests, that is the very next
/// turn. Jobs touch no `Counted` but those they make: its count is not shared between threads.
class Worker : public Counted {
 public:
  /// Waits for the jobs that are left; what follows them is dropped.
  ~Worker() override;

  /// Runs `job`, then `done` with its result. A job that throws is reported and gives an empty one.
  /// The number cancels.
  template <class Job, class Done>
  int start(Job job, Done done) {
    auto result = std::make_shared<std::invoke_result_t<Job>>();
    return enter([result, job = std::move(job)] { *result = job(); },
                 [result, done = std::move(done)] { done(std::move(*result)); });
  }
  /// Drops what would follow, and the job too when it has not begun.
  void cancel(int job);

 private:
  struct Job {
    int number;
    std::function<void()> work;
    std::function<void()> done;
    std::string error;
    enum { Waiting, Running, Finished } state = Waiting;
  };

  int enter(std::function<void()> work, std::function<void()> done);
  void work();
  void deliver();
  std::list<Job> takeFinished(int last);

  std::mutex _mutex;
  std::condition_variable _changed;
  std::list<Job> _jobs;  // in the order given; only the loop's thread adds and removes
  int _lastJob = 0;
  bool _ending = false;
  std::thread _thread;
};

}  // namespace runtime
