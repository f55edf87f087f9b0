#pragma once

#include "game/Words.h"

namespace features::ranks {

// A board asks for its rows when it is made, and is empty until they come.

/// A board of players, under the player's own place.
class RankSysView : public View, public ICareData {
 public:
  explicit RankSysView(int type);
  void updateData(const Topics& typeStack) override;

 private:
  const Skin _skin{*this, "RankSys.RankView"};
  const int _type;
};

/// The board of alliances, under the place of the player's.
class RankSysAllianceView : public View, public ICareData {
 public:
  RankSysAllianceView();
  void updateData(const Topics& typeStack) override;

 private:
  const Skin _skin{*this, "RankSys.RankAllianceVoew"};
};

}  // namespace features::ranks
