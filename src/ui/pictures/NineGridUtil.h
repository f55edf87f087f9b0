#pragma once

#include <string>

#include "ui/pictures/BitmapScale9Grid.h"

namespace ui {

/// The panels that several screens use, made of pictures of the skins. Each call gives a new one,
/// as large as its picture; nothing when there is no such picture.
struct NineGridUtil {
  using Panel = runtime::Ref<BitmapScale9Grid>;

  static Panel getYellowBorderNineGrid();
  static Panel getItemRewardBorderNineGrid();
  static Panel getItemRewardAlphaBorderNineGrid();
  static Panel getViewsBlueBgNineGrid();
  static Panel getAtrovirensBorderNineGrid();
  static Panel getTipsViewBorder();
  static Panel getActivityItemTitleBorder();
  static Panel getTipsRankActTitle();
  /// The bubble of a chat message: "L" for those of others, "R" for the player's own.
  static Panel getChatMsgBorder(const std::string& direction);
};

}  // namespace ui
