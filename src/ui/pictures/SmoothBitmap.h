#pragma once

#include "runtime/display/Picture.h"

namespace ui {

/// A picture that decides for itself whether it is smoothed: when the whole screen or the picture
/// is scaled. It decides when it gets its pixels, not when it is scaled later.
class SmoothBitmap : public runtime::Picture {
 public:
  explicit SmoothBitmap(bool smoothEnable = true) : _smoothEnable(smoothEnable) {}

  /// Whether it decides at all. Once that is off, the smoothing stays as it is.
  bool smoothEnable() const { return _smoothEnable; }
  void setSmoothEnable(bool smoothEnable);
  /// Whether a scaled ancestor counts too, from the next decision on.
  bool smoothCheckParent() const { return _smoothCheckParent; }
  void setSmoothCheckParent(bool check) { _smoothCheckParent = check; }

  void setBitmapData(runtime::Ref<runtime::BitmapData> bitmapData) override;
  void setSmoothing(bool) override {}  ///< it decides for itself

 private:
  void decide();
  bool isScaled() const;

  bool _smoothEnable, _smoothCheckParent = false;
};

}  // namespace ui
