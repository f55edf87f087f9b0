#pragma once

#include "runtime/objects/Report.h"
#include "ui/players/FADataMgr.h"
#include "ui/players/FramePlayer.h"

namespace ui {

/// Plays a frame tween by its id.
class FrameTween : public FramePlayer {
 public:
  /// `triggleHandler` is called on the frame that the tween marks. Scripts of an earlier tween stay
  /// unless they are removed.
  virtual void updateTween(const core::Ref<runtime::Node>& display, int tweenId,
                           FrameScript triggleHandler = {}) {
    core::Ref<data::FAData> faData = FADataMgr::instance().getFaData(tweenId);
    if (!faData && tweenId != 0) runtime::reportMissing("tween", std::to_string(tweenId));
    update(faData, display);
    if (faData) addEnterFrameScript(faData->triggle, std::move(triggleHandler));
  }
};

}  // namespace ui
