/*
 * Keeps one deadline for each clock time and a list of callbacks under it. The first callback
 * added for a time sets the deadline, reached sets the next day's and then calls the list, and
 * removing the last callback takes the deadline away.
 */
#include "game/state/player/StatusTimeMgr.h"

namespace game {

void StatusTimeMgr::addCheckStatus(int hour, int minute, Callback<> callback) {
  constexpr double Minute = 60000;
  if (!callback) return;
  const ClockTime clockTime{hour, minute};
  // The time is counted in minutes from the start of the day: 9 and 75 give 615 minutes, or
  // 36900000 ms. The key stays the pair as given, so a removal must name 9 and 75 too, not 10 and
  // 15.
  if (!_dailies.contains(clockTime))
    schedule(clockTime, Mobile::configServerDate(0, 0, 0, 0) + (hour * 60 + minute) * Minute);
  _dailies[clockTime].callbacks.push_back(std::move(callback));
}

void StatusTimeMgr::removeCheckStatus(int hour, int minute, const Callback<>& callback) {
  auto daily = _dailies.find({hour, minute});
  if (daily == _dailies.end()) return;
  auto& callbacks = daily->second.callbacks;
  // Takes out one entry, so a callback that was added twice stays once.
  if (auto first = std::ranges::find(callbacks, callback); first != callbacks.end())
    callbacks.erase(first);
  if (!callbacks.empty()) return;
  Managers::maintimes().removeTime(daily->second.deadline);
  _dailies.erase(daily);
}

void StatusTimeMgr::schedule(ClockTime clockTime, double time) {
  Daily& daily = _dailies[clockTime];
  daily.time = time;
  daily.deadline =
      Managers::maintimes().setDeadline(time, {this, &StatusTimeMgr::reached, clockTime});
}

void StatusTimeMgr::reached(ClockTime clockTime) {
  constexpr double Day = 86400000;
  // A copy, because callbacks may add or remove entries while the loop runs. One that is removed
  // during the round is still called in it.
  const Daily daily = _dailies.at(clockTime);
  // Counted from the planned time and not from now, so a late call does not shift the following
  // days.
  schedule(clockTime, daily.time + Day);  // first, since a callback may remove itself
  for (const Callback<>& callback : daily.callbacks) guard([&] { callback(); });
}

void StatusTimeMgr::cleanup() {
  for (const auto& [clockTime, daily] : std::exchange(_dailies, {}))
    Managers::maintimes().removeTime(daily.deadline);
}

}  // namespace game
