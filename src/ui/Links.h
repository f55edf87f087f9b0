#pragma once

#include "core/Links.h"

namespace ui {

/// What the toolkit needs of the parts that stand on it.
struct Links {
  /// How much the player has of an attribute.
  core::Link<double(int attribute)> playerHas{"playerHas"};
};

Links& links();

}  // namespace ui
