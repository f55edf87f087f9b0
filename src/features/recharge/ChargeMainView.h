/*
 * Declares the recharge page and what it keeps between updates: the widgets of the VIP part, the
 * column of offers with its scroller, and the figures last shown. The order of the fields matters,
 * as some are initialised from earlier ones.
 */
#pragma once

#include "game/state/shop/RechargeModel.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/lists/MoveScroller.h"
#include "game/widgets/vip/VipTitles.h"

namespace features::recharge {

/// Sells gold and the month card for money, under the player's way to the next VIP level.
class ChargeMainView : public BackdropScene, public ICareData {
 public:
  ChargeMainView();

  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;

 private:
  void showVip();
  void showBadges(bool isHighest);
  void showPack(int level);
  void showOffers();
  RechargeOptions options() const;
  bool isFirstRecharge() const { return _model->playerRecharge->firstRecharge; }

  const Ref<RechargeModel> _model = RechargeModel::instance();
  const Ref<VipItemComp> _currentVip = _skin.widget<VipItemComp>("currentVip");
  const Ref<VipItemComp> _nextVip = _skin.widget<VipItemComp>("nextVip");
  const Ref<VipTitle> _packTitle = _skin.widget<VipPrivilegeItemLibao>("vipTitle");
  const Ref<VipTitle> _firstTitle = _skin.widget<VipFirstChargeItem>("vipTitle1");
  // Must stand after _currentVip, from which it is read. It keeps the badge's place before any
  // shift.
  const double _badgeX = _currentVip->x();
  // Must stand before _scroller, which the constructor builds over it.
  const Ref<View> _offers = make<View>();
  Ref<VMoveScroller> _scroller;
  int _level = 0, _total = 0;  // as they are shown
};

}  // namespace features::recharge
