#pragma once

#include <memory>
#include <vector>

#include "core/Contracts.h"
#include "core/utilities/HashMap.h"

namespace data {

/// How a display object stands on one frame of a tween.
struct FAFData {
  runtime::Matrix matrix;  ///< its place counts from where the object stood at the start
  std::shared_ptr<const runtime::ColorTransform> colorTransform;  ///< shared where it stays alike
  runtime::BlendMode blendMode = runtime::BlendMode::Normal;
};

/// A frame tween, which moves, tints and blends any display object.
struct FAData final : runtime::Counted {
  FAData(std::vector<FAFData> frameDatas, int triggle)
      : frameDatas(std::move(frameDatas)), triggle(triggle) {}

  const std::vector<FAFData> frameDatas;
  const int triggle;  ///< the frame, from 0, that calls the tween's handler
};

/// What a .fad file holds: all tweens by their ids.
struct FADataMap final : runtime::Counted {
  core::HashMap<int, core::Ref<FAData>> tweens;
};

}  // namespace data
