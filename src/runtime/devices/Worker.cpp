/*
 * Runs queued jobs on one thread and hands their results back on the loop's thread. enter queues a
 * job, work runs it without holding the lock, and deliver calls what follows, in the order of
 * starting. The thread starts with the first job.
 */
#include "runtime/devices/Worker.h"

#include <algorithm>

#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"
#include "runtime/objects/Report.h"

namespace runtime {

Worker::~Worker() {
  if (!_thread.joinable()) return;
  {
    std::lock_guard lock(_mutex);
    _ending = true;
  }
  _changed.notify_all();
  _thread.join();
}

int Worker::enter(std::function<void()> work, std::function<void()> done) {
  if (!_thread.joinable()) {
    _thread = std::thread(&Worker::work, this);
    Loop::instance().add({this, &Worker::deliver});
  }
  Loop::instance().hurry();
  std::lock_guard lock(_mutex);
  _jobs.push_back({++_lastJob, std::move(work), std::move(done)});
  _changed.notify_all();
  return _lastJob;
}

void Worker::cancel(int job) {
  std::list<Job> dropped;  // destroyed after the lock: what a callback holds may cancel others
  std::function<void()> done;
  std::lock_guard lock(_mutex);
  auto found = std::ranges::find(_jobs, job, &Job::number);
  if (found == _jobs.end()) return;
  // Swapped out under the lock, so a running or finished job stays in the list but is followed by
  // nothing.
  done.swap(found->done);
  if (found->state == Job::Waiting) dropped.splice(dropped.end(), _jobs, found);
}

void Worker::work() {
  std::unique_lock lock(_mutex);
  while (true) {
    auto next = std::ranges::find(_jobs, Job::Waiting, &Job::state);
    if (next == _jobs.end()) {
      if (_ending) return;
      _changed.wait(lock);
      continue;
    }
    next->state = Job::Running;
    lock.unlock();
    try {
      // The job is used without the lock: list nodes stay in place when others come or go, and
      // cancel removes only waiting ones.
      next->work();
    } catch (const std::exception& error) {
      next->error = error.what();
    }
    lock.lock();
    next->state = Job::Finished;
    _changed.notify_all();
  }
}

void Worker::deliver() {
  int last = _lastJob;  // what is started meanwhile comes in a later turn
  for (auto job = takeFinished(last); !job.empty(); job = takeFinished(last)) {
    if (!job.front().error.empty()) reportError(job.front().error);
    if (job.front().done) guard(job.front().done);
  }
  if (!_jobs.empty()) Loop::instance().hurry();
}

std::list<Worker::Job> Worker::takeFinished(int last) {
  std::list<Job> taken;
  std::unique_lock lock(_mutex);
  // Only the front job is taken, so a finished one waits for those before it. With a stepped clock
  // this blocks until the front job is finished, which makes the turn of delivery predictable.
  if (_jobs.empty() || _jobs.front().number > last) return taken;
  if (device<Clock>().as<SteppedClock>()) {
    _changed.wait(lock, [&] { return _jobs.front().state == Job::Finished; });
  }
  if (_jobs.front().state == Job::Finished) taken.splice(taken.end(), _jobs, _jobs.begin());
  return taken;
}

}  // namespace runtime
