#pragma once

#include "game/dialogs/LevelUpWin.h"
#include "game/guide/IGuide.h"
#include "game/state/player/LevelOpenMgr.h"
#include "ui/scroll/VList.h"

namespace game {

/// For a level at which features open: it lists them, each with a way there.
class LevelUpSysWin : public LevelUpWin, public IGuide {
 public:
  explicit LevelUpSysWin(Callback<> closed = {}) : LevelUpWin(std::move(closed), "User.LvUpWin2") {}
  explicit LevelUpSysWin(const Value&) =
      delete;  ///< the table of classes would take it for a callback

  /// The value of "LevelUpComp" is a feature's id.
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void build() override;

  std::vector<LevelOpenMgr::Feature> _features;
  Ref<VList> _list;
};

}  // namespace game
