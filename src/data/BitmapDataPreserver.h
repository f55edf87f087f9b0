#pragma once

#include "core/Managers.h"
#include "runtime/display/BitmapData.h"

namespace data {

/// Keeps the bitmaps of the cache active by reading a pixel of each from time to time. It does not
/// own them.
class BitmapDataPreserver : public runtime::Counted, public core::IManager {
 public:
  static constexpr double ACTIVE_TIME = 3000;

  void start();
  void stop();
  void add(const core::Ref<runtime::BitmapData>& bmd);
  void remove(const core::Ref<runtime::BitmapData>& bmd) { _bmdDic.remove(bmd.get()); }

  /// Forgets the bitmaps.
  void cleanup() override { _bmdDic.clear(); }

 private:
  void activate();

  runtime::OrderedMap<const runtime::BitmapData*, core::Weak<runtime::BitmapData>> _bmdDic;
  bool _started = false;
};

}  // namespace data
