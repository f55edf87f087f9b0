/*
 * Supplies the standard clock and random source that `device<Clock>()` and `device<Random>()`
 * install on first use.
 */
#include "runtime/devices/Device.h"

#include <chrono>
#include <ctime>
#include <random>

namespace runtime {
namespace {

class SystemClock : public Clock {
 public:
  double processTime() override { return sinceBoot() - _start; }
  double date() override {
    auto now = std::chrono::system_clock::now().time_since_epoch();
    return double(std::chrono::duration_cast<std::chrono::milliseconds>(now).count());
  }
  int minutesWest(double date) override {
    std::time_t seconds = static_cast<std::time_t>(date / 1000);
    std::tm local{};
    localtime_r(&seconds, &local);
    // `tm_gmtoff` counts seconds east of UTC, hence the minus: 28800 s in a zone eight hours ahead
    // gives -480.
    return static_cast<int>(-local.tm_gmtoff / 60);
  }

 private:
  /// Unlike the steady clock it goes on while the machine sleeps.
  static double sinceBoot() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) * 1000 + double(now.tv_nsec) / 1e6;
  }

  // Subtracted from each reading, so that process time begins near 0 instead of at the machine's
  // uptime.
  const double _start = sinceBoot();
};

class SystemRandom : public Random {
 public:
  double next() override { return std::uniform_real_distribution<double>(0, 1)(_engine); }

 private:
  std::mt19937_64 _engine{std::random_device{}()};
};

}  // namespace

Ref<Clock> Clock::standard() {
  return make<SystemClock>();
}
Ref<Random> Random::standard() {
  return make<SystemRandom>();
}

}  // namespace runtime
