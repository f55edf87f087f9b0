#pragma once

#include "features/bag/StackListComp.h"
#include "game/widgets/lists/Lists.h"

namespace features::bag {

/// The bag's tab of the shop's coupons.
class CouponListComp : public StackListComp {
 public:
  explicit CouponListComp(const Skin& panel);

  void updateSingle(const Value& = {}) override;
  /// The ids of the stacks that have expired, in the list's order.
  Ids getOvertimeCoupon() const;

 private:
  Stacks owned() const override;
  bool goesBefore(const UserItem& a, const UserItem& b) const override;
  bool isTouched(const UserItem& stack) const override;
  void showAll() override { _list->setSource(listOf(_stacks)); }
  void showChanged(int index) override { _list->updateDataListRenderByIndex(index); }
  void showRemoved(int index) override { _list->removeDataListRenderByIndex(index); }
  void showAdded(int index) override { _list->addDataListRenderByIndex(index, _stacks[index]); }

  Ref<VRollItemDataList> _list;
  std::vector<int> _usedKinds;  // the base ids of the coupons last used
};

}  // namespace features::bag
