#pragma once

#include "game/Words.h"

namespace features::shop {

struct RecruitSender {
  /// Asks for so many draws of a `RecruitType`. False when nothing was sent; if the player cannot
  /// pay, the window that helps has then been opened.
  static bool heroRecruit(int type, int times);
};

}  // namespace features::shop
