#pragma once

#include "fight/results/LevelBattleWin.h"

namespace features::estate {

/// Victory in a conquest, which brings a servant and no goods.
class ServantBattleWin : public fight::LevelBattleWin {
 public:
  explicit ServantBattleWin(int type, Callback<> callback = {});

 private:
  void updateInfo() override;
  void onClickHandler() override;

  const int _type;
  Callback<> _callback;
};

}  // namespace features::estate
