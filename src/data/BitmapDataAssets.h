#pragma once

#include "data/Resource.h"
#include "runtime/display/BitmapData.h"

namespace data {

/// Holds one decoded bitmap, or none, which the bitmap keeper knows of meanwhile. Base of decoded
/// pictures that carry more than their pixels.
class BitmapDataAssets : public runtime::Counted, public core::IDestroy {
 public:
  explicit BitmapDataAssets(Ref<runtime::BitmapData> bitmapData);

  const Ref<runtime::BitmapData>& bitmapData() const { return _bitmapData; }

  /// Lets go of the pixels; who still shows them keeps them.
  void destroy() override;

 private:
  Ref<runtime::BitmapData> _bitmapData;
};

}  // namespace data
