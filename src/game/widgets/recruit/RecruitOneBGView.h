#pragma once

#include "game/Words.h"
#include "game/widgets/Touches.h"

namespace game {

/// The gate of heaven, before which new heroes appear.
class RecruitOneBGView : public SimpleImg {
 public:
  static constexpr const char* PATH = "resource/img/ui/1.img";

  RecruitOneBGView() {
    letTouchesThrough(*this);
    SimpleImg::setSource(PATH);
  }
};

}  // namespace game
