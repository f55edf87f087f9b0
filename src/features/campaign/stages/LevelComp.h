#pragma once

#include "game/guide/IGuide.h"
#include "game/state/campaign/DungeonUtil.h"

namespace features::campaign {

/// One difficulty of a stage: what it brings, its attack and, once it is won, its sweep.
class LevelComp : public View, public IGuide {
 public:
  static constexpr const char* SKIN = "Level.LevelComp";

  /// `close` is called when an attack has begun or a sweep is done.
  LevelComp(Ref<PointInfo> stage, Ref<PointConfig> row, int mode, Callback<> close);

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void showSweep();
  void cooledDown();
  bool isAtksOver() const { return DungeonUtil::attacksLeft(*_stage) == 0; }

  void attack();
  void sweep();
  static void offerToClearCoolTime();

  const Ref<PointInfo> _stage;
  const Ref<PointConfig> _row;
  const int _mode;
  const Callback<> _close;
  const Skin _skin{*this, SKIN};
  Countdown _countdown;
  bool _isCooling = false;
};

}  // namespace features::campaign
