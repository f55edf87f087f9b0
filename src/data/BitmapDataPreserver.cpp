/*
 * Once started, a timer keeps calling activate, which reads one pixel of each listed bitmap. The
 * list holds weak references, so an entry can outlive its bitmap until a later round drops it.
 */
#include "data/BitmapDataPreserver.h"

#include "core/Console.h"
#include "core/time/SimpleTimer.h"

namespace core {

data::BitmapDataPreserver& Managers::bmdPreservers() {
  return getInstance<data::BitmapDataPreserver>();
}

}  // namespace core

namespace data {

using core::Managers;

void BitmapDataPreserver::start() {
  _started = true;
  Managers::timers().add({this, &BitmapDataPreserver::activate}, ACTIVE_TIME);
}

void BitmapDataPreserver::stop() {
  _started = false;
  Managers::timers().remove({this, &BitmapDataPreserver::activate});
}

void BitmapDataPreserver::add(const core::Ref<runtime::BitmapData>& bmd) {
  _bmdDic.put(bmd.get(), bmd);
  // A restart of the game ends all timers
  if (_started && !Managers::timers().contains({this, &BitmapDataPreserver::activate})) start();
}

void BitmapDataPreserver::activate() {
  for (const runtime::BitmapData* key : _bmdDic.keys()) {
    // The lock keeps the bitmap alive during the read. It gives null when no owner is left, and
    // then the entry goes.
    core::Ref<runtime::BitmapData> bitmap = _bmdDic.find(key)->lock();
    if (!bitmap) {
      _bmdDic.remove(key);
    } else if (bitmap->disposed()) {
      core::Console::print("==》激活位图异常！");
    } else {
      bitmap->pixel(0, 0);
    }
  }
}

}  // namespace data
