#pragma once

#include "runtime/display/BitmapData.h"
#include "runtime/display/Node.h"

namespace runtime {

/// Shows pixels that it shares with others; they are not its own to free.
class Picture : public Node {
 public:
  explicit Picture(Ref<BitmapData> bitmapData = nullptr, bool smoothing = false);
  ~Picture() override;

  const Ref<BitmapData>& bitmapData() const { return _bitmapData; }
  virtual void setBitmapData(Ref<BitmapData> bitmapData);
  /// Kept for those who ask; every picture is drawn smoothly when scaled or turned.
  bool smoothing() const { return _smoothing; }
  virtual void setSmoothing(bool smoothing) { _smoothing = smoothing; }

 protected:
  Rect contentBounds() const override;
  void paint(Painter& painter) const override;
  bool paintsOnce() const override { return true; }
  bool takesInput() const override { return false; }

 private:
  friend class BitmapData;
  void show(Ref<BitmapData> bitmapData);

  Ref<BitmapData> _bitmapData;
  std::size_t _place = 0;  // among the pictures that the bitmap knows of
  bool _smoothing;
};

}  // namespace runtime
