#pragma once

#include "game/guide/IGuide.h"
#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace game {

/// Lists the goods that the player has just gained. Only its button closes it.
class GetItemPage : public BaseEquipAlertWin, public IGuide {
 public:
  static constexpr int MAX_REWARD = 3;  ///< rows that show without scrolling

  explicit GetItemPage(const GoodsList& goods, Callback<> confirmed = {});

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void fitFrameTo(int rows);
  void showList(const GoodsList& goods, int rows);
  void confirm();

  const Callback<> _confirmed;
};

}  // namespace game
