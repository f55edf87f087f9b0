#pragma once

#include "core/Access.h"
#include "core/Managers.h"
#include "core/utilities/HashMap.h"

namespace core {

/// The game server's clock. The server's answers set it, the process clock carries it on between
/// them. Deadlines and countdowns run on it from the first answer on.
class MaintimeMgr : public runtime::Counted, public IManager {
 public:
  /// Receives the record's id and the `overArgs` it was made with.
  using Over = Callback<std::uint32_t, const Value&>;
  /// Receives the remaining milliseconds and the record's id.
  using EverySecond = Callback<double, std::uint32_t>;

  /// The server time now, in milliseconds since 1970 UTC; the process time until the server told
  /// its own.
  double time() const;
  void update(double serverTime);

  /// Both give the id of a new record, which is never 0. The record is forgotten once its end was
  /// reported.
  std::uint32_t setDeadline(double deadline, Over overHandler, EverySecond everySecondHandler = {},
                            Value overArgs = {});
  std::uint32_t setCountdown(double remainTime, Over overHandler,
                             EverySecond everySecondHandler = {}, Value overArgs = {});
  /// False when there is no such record (any more).
  bool removeTime(std::uint32_t id);

  /// Forgets every record; the clock runs on.
  void cleanup() override;

  /// One frame at this process time.
  void step(LibInternal, double now);

 private:
  struct Timed : runtime::Counted {
    std::uint32_t id;
    double time;  // the end of a deadline, what is left of a countdown
    bool isDeadline;
    Over overHandler;
    EverySecond everySecondHandler;
    Value overArgs;
    double lastSecond;  // process time of the last call each second
  };

  std::uint32_t enter(double time, bool isDeadline, Over over, EverySecond everySecond, Value args);
  void checkSeconds(double now);
  void checkEnds(double advance);
  template <class Visit>
  void eachRecord(Visit visit);

  HashMap<std::uint32_t, Ref<Timed>> _records;
  std::uint32_t _lastId = 0;
  bool _synchronised = false;
  double _serverTime = 0, _processTime = 0;  // read at the same moment
};

}  // namespace core
