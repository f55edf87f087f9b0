#pragma once

#include "game/guide/IGuide.h"
#include "game/state/shop/RecruitModel.h"
#include "ui/tween/AnimationMgr.h"

namespace features::shop {

/// The shop's page for recruiting: the small and the big kind with their prices, before the gate.
class RecruitView : public View, public IGuide {
 public:
  RecruitView();

  void updateView();
  /// Leads to the heroes that were drawn; for a single one everything slides aside first.
  void showMoveEffect();
  bool isLeaving() const { return _isLeaving; }
  /// Moves a part of the shop out of sight.
  static void slide(const Ref<Node>& part, Point to, AnimationMgr::Callback arrived = {});

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void addBackdrop();
  void addKind(const Skin& group, int type);
  void showBigPrice();
  void showTimeLeft(double ms);
  void choose(int type);
  void visitResult();

  const Ref<RecruitModel> _model = RecruitModel::instance();
  const Skin _skin{*this, "recruit.recruitView"};
  const Skin _small = _skin.in("recruitBtn_0"), _big = _skin.in("recruitBtn_1");
  Countdown _countdown;
  bool _isLeaving = false;
};

}  // namespace features::shop
