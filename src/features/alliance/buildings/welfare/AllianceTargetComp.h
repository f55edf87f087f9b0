#pragma once

#include "features/alliance/buildings/welfare/AllianceTargetRender.h"
#include "features/alliance/buildings/welfare/AllianceViceWelfareComp.h"

namespace features::alliance {

/// The final target, and the pot of welfare gold that it opens: the leader fills it from the fund
/// and shares it with the vice leaders.
class AllianceTargetComp : public View, public ICareData {
 public:
  AllianceTargetComp();
  void updateData(const Topics& typeStack) override;

 private:
  void update();
  void showPot();
  void updateVice();
  void updatePrice();
  int leaderShare() const;
  void grantHandler();

  Skin _skin{*this, "Alliance.TargetComp"};
  const Ref<AllianceFinalTargetRender> _finalTarget =
      _skin.widget<AllianceFinalTargetRender>("final");
  std::vector<Ref<AllianceViceWelfareComp>> _vices;
};

}  // namespace features::alliance
