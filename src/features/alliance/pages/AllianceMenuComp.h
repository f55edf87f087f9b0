#pragma once

#include "game/Words.h"

namespace features::alliance {

/// The row of buttons that links the alliance's pages. Management is the leader's alone.
class AllianceMenuComp : public View, public ICareData {
 public:
  /// From there the way back leads to the main screen; with any other type, one scene back.
  static constexpr int MAIN_PAGE = -1, SIDE_PAGE = 0;

  explicit AllianceMenuComp(int type);
  void updateData(const Topics& typeStack) override;

 private:
  void layoutButtons();

  Skin _skin{*this, "Alliance.AllianceMenuComp"};
  const Rect _size = _skin.area("ground");
  std::vector<Ref<Button>> _buttons;
};

}  // namespace features::alliance
