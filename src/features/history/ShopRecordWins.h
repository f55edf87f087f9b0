/*
 * Declares a window that stacks a kind's records in a scroller, and two variants that supply just
 * the skins of the window and its rows. The base does the loading and the rebuilding for both.
 */
#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/lists/MoveScroller.h"

namespace features::history {

/// The player's own records of a `RecordInfoType`, as lines of text with their times.
class ShopRecordBaseWin : public BaseEquipAlertWin, public ICareData {
 public:
  void updateData(const Topics& typeStack) override;

 protected:
  ShopRecordBaseWin(int kind, const std::string& skinName, std::string rowSkin);

 private:
  void update();

  const int _kind;
  const std::string _rowSkin;
  // Must stay declared before the scroller, which is built over it: members are initialised in the
  // order of their declaration.
  const Ref<View> _lines = make<View>();
  const Ref<VMoveScroller> _scroller;
};

class ShopRecordWin : public ShopRecordBaseWin {
 public:
  explicit ShopRecordWin(int kind)
      : ShopRecordBaseWin(kind, "ShopRecord.ShopRecordView", "ShopRecord.ShopComp") {}
};

class MysteryShopRecordWin : public ShopRecordBaseWin {
 public:
  explicit MysteryShopRecordWin(int kind)
      : ShopRecordBaseWin(kind, "ShopRecord.MysteryShopRecordView", "ShopRecord.MysteryShopComp") {}
};

}  // namespace features::history
