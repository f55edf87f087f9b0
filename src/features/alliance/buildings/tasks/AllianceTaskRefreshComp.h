#pragma once

#include "game/Words.h"

namespace features::alliance {

/// New tasks: by themselves at every even hour, or at once for gold.
class AllianceTaskRefreshComp : public View {
 public:
  AllianceTaskRefreshComp();

 private:
  void countDown();
  void renew();

  Skin _skin{*this, "Alliance.AllianceTaskRefreshComp"};
  Countdown _renewal;
};

}  // namespace features::alliance
