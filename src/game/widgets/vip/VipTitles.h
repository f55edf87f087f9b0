/*
 * Each title here only hands symbol names and spacings to the shared base constructor, so the
 * three differ in data alone.
 */
#pragma once

#include "game/widgets/cards/VipItemComp.h"

/// Titles in pictures with a number in their middle, which `setVip` sets.
namespace game {

class VipTitle : public VipItemComp {
 public:
  void setVip(int level) override;

 protected:
  // An aggregate, so a title may leave off the last value: of the three only the 特权 one gives an
  // ending gap, 3, and the others keep 0.
  struct Look {
    const char *label, *digits, *ending;
    int endingGap = 0;
  };
  VipTitle(const Look& look, int numGap, int gap);

 private:
  const Ref<Node> _ending;
  const int _endingGap;
};

/// "VIP 6 特权"
class VipPrivilegeItemTequan : public VipTitle {
 public:
  VipPrivilegeItemTequan()
      : VipTitle({"common.vip.vipBigBmp", "common.vip.vipBigNum", "common.vip.vipTequanBmp", 3}, -5,
                 0) {}
};

/// "VIP 6 礼包"
class VipPrivilegeItemLibao : public VipTitle {
 public:
  VipPrivilegeItemLibao()
      : VipTitle({"common.vip.vipSmallBmp", "common.vip.vipSmallNum", "common.vip.vipLibaoBmp"}, 0,
                 0) {}
};

/// "首充 3 倍金币…"
class VipFirstChargeItem : public VipTitle {
 public:
  // Without arguments the number gap is -5, the same as in the 特权 title.
  explicit VipFirstChargeItem(int numGap = -5, int gap = 0)
      : VipTitle({"common.vip.vipFirstChargeBmp", "common.vip.vipSmallNum",
                  "common.vip.vipFirstChargeBmp2"},
                 numGap, gap) {}
};

}  // namespace game
