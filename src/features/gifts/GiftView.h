#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Rewards.h"
#include "ui/scroll/VList.h"

namespace features::gifts {

/// An entry of the reward centre.
class GiftComp : public ListRow<Ref<RewardEntity>> {
 public:
  GiftComp() : ListRow("Gift.GiftComp") {}

 private:
  void build() override { skin().button("ok", {this, &GiftComp::claim}); }
  void show(const Ref<RewardEntity>& entry) override;
  void claim();
};

/// The reward centre: goods that the server keeps until the player fetches them.
class GiftView : public Window, public ICareData {
 public:
  GiftView();
  void updateData(const Topics& typeStack) override;

 private:
  void update();
  void claimAll();

  Skin _skin{*this, "Gift.GiftCenterView"};
  Ref<VList> _list;
};

}  // namespace features::gifts
