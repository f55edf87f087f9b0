#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "records/Estate.h"

namespace features::estate {

/// A candidate; a tap attacks him.
class ConquerServantComp : public View {
 public:
  ConquerServantComp();
  void update(const Ref<ServantVO>& value);
  const Ref<ServantVO>& data() const { return _data; }

 private:
  void attack() const;

  const Skin _skin{*this, "Dongfu.ConquerComp"};
  Ref<ServantVO> _data;
};

/// The players who can be taken as servants. Others can be asked for every ten seconds.
class DongfuConquerWin : public BaseEquipAlertWin, public ICareData {
 public:
  DongfuConquerWin();
  void updateData(const Topics& typeStack) override;

 private:
  void showCandidates();

  std::vector<Ref<ConquerServantComp>> _cells;
  Countdown _lock;
};

}  // namespace features::estate
