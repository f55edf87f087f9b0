/*
 * Keeps the server's time as two readings of one moment, server and process clock, and runs
 * deadlines and countdowns on it. Each `step` moves both readings on, then reports remaining times
 * and ends. `update` sets them from the server and reports the ends that a jump ahead has brought.
 * Handlers may remove other records, because `eachRecord` looks each one up before its visit.
 */
#include "core/time/MaintimeMgr.h"

#include "runtime/devices/Device.h"
#include "runtime/objects/Report.h"

namespace core {

MaintimeMgr& Managers::maintimes() {
  return getInstance<MaintimeMgr>();
}

double MaintimeMgr::time() const {
  // With server time 50000 read at process time 2000, process time 2300 gives 50300.
  return _serverTime + runtime::processTime() - _processTime;
}

void MaintimeMgr::update(double serverTime) {
  double advance = serverTime - _serverTime;
  _serverTime = serverTime;
  _processTime = runtime::processTime();
  _synchronised = true;
  // A clock that is set back ends nothing, and countdowns keep what they had left.
  if (advance > 0) checkEnds(advance);
}

std::uint32_t MaintimeMgr::setDeadline(double deadline, Over overHandler,
                                       EverySecond everySecondHandler, Value overArgs) {
  return enter(deadline, true, std::move(overHandler), std::move(everySecondHandler),
               std::move(overArgs));
}

std::uint32_t MaintimeMgr::setCountdown(double remainTime, Over overHandler,
                                        EverySecond everySecondHandler, Value overArgs) {
  return enter(remainTime, false, std::move(overHandler), std::move(everySecondHandler),
               std::move(overArgs));
}

std::uint32_t MaintimeMgr::enter(double time, bool isDeadline, Over over, EverySecond everySecond,
                                 Value args) {
  // After the largest id the counter wraps to 0, which is skipped.
  if (++_lastId == 0) _lastId = 1;
  auto record = make<Timed>();
  record->id = _lastId;
  record->time = time;
  record->isDeadline = isDeadline;
  record->overHandler = std::move(over);
  record->everySecondHandler = std::move(everySecond);
  record->overArgs = std::move(args);
  // The first call of `everySecondHandler` is due a full second from now.
  record->lastSecond = runtime::processTime();
  _records.put(_lastId, record);
  return _lastId;
}

bool MaintimeMgr::removeTime(std::uint32_t id) {
  return _records.remove(id) != nullptr;
}

void MaintimeMgr::cleanup() {
  _records.clear();
}

void MaintimeMgr::step(LibInternal, double now) {
  if (!_synchronised) return;
  double advance = now - _processTime;
  _serverTime += advance;
  _processTime = now;
  checkSeconds(now);
  checkEnds(advance);
}

/// Visits the records that are there now, without those that go meanwhile.
template <class Visit>
void MaintimeMgr::eachRecord(Visit visit) {
  for (const Ref<Timed>& record : _records.values()) {
    if (_records.containsKey(record->id)) visit(*record);
  }
}

void MaintimeMgr::checkSeconds(double now) {
  eachRecord([&](Timed& record) {
    // At most one call a frame, however late it is; the next second counts from this call.
    if (!record.everySecondHandler || now - record.lastSecond < 1000) return;
    record.lastSecond = now;
    double remaining = record.isDeadline ? record.time - time() : record.time;
    runtime::guard([&] { record.everySecondHandler(remaining, record.id); });
  });
}

void MaintimeMgr::checkEnds(double advance) {
  eachRecord([&](Timed& record) {
    // A countdown with 40 ms left ends once the clock advances by 40 or more; an advance of 16
    // leaves it 24. A deadline is compared with the clock itself and is never changed.
    bool ended = record.isDeadline ? time() >= record.time : record.time <= advance;
    if (!ended) {
      if (!record.isDeadline) record.time -= advance;
      return;
    }
    Over over = std::exchange(record.overHandler, {});  // whatever it does, it is called once
    runtime::guard([&] { over(record.id, record.overArgs); });
    _records.remove(record.id);
  });
}

}  // namespace core
