#pragma once

#include "game/Words.h"
#include "records/Estate.h"

namespace features::estate {

/// Who the servant is, how long they stay, and the button that lets them go at once.
class ReleaseServantComp : public View {
 public:
  explicit ReleaseServantComp(Ref<CellMemberVo> servant);

 private:
  void release();

  const Ref<CellMemberVo> _servant;
  const Skin _skin{*this, "Dongfu.ReleaseComp"};
  Countdown _untilFree;
};

}  // namespace features::estate
