#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/Contracts.h"
#include "core/utilities/HashMap.h"

namespace data {

/// The spaces that number their animations apart.
struct AntDataSpace {
  static constexpr const char* READY = "ready";
  static constexpr const char* ATTACK = "attack";
  static constexpr const char* BEATTACK = "beattack";
  static constexpr const char* DEFENCE = "defence";
  static constexpr const char* FEATURE = "feature";
  static constexpr const char* BUFF = "buff";
  static constexpr const char* UI = "ui";
};

/// A layer on one frame of an animation.
struct AntChildData {
  int id = 0;         ///< names the layer from frame to frame, and its material
  int initFrame = 0;  ///< the frame of the animation on which the material begins
  runtime::Matrix matrix;
  std::shared_ptr<const runtime::ColorTransform> colorTransform;  ///< shared where it stays alike
  runtime::BlendMode blendMode = runtime::BlendMode::Normal;
};

struct AntChildDataSet {
  std::vector<AntChildData> childs;  ///< from the bottom to the top
};

/// A sequence animation: which pictures lie where on each of its frames.
struct AntData final : runtime::Counted {
  using Materials = runtime::OrderedMap<int, std::string>;

  AntData(std::vector<AntChildDataSet> frames, Materials materials)
      : frames(std::move(frames)), materials(std::move(materials)) {}

  const std::vector<AntChildDataSet> frames;
  const Materials materials;  ///< names of `AntMaterialDataSet` files by the ids of layers
};

/// What an .ad file holds: all animations, by space and id.
struct AntDataMap final : runtime::Counted {
  using Space = core::HashMap<int, core::Ref<AntData>>;

  core::HashMap<std::string, Space> spaces;
};

}  // namespace data
