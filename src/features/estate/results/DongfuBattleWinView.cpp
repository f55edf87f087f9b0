/*
 * Shows the title and reward tiles of a won fight, then leaves through leaveResult() once okBtn is
 * pressed.
 */
#include "features/estate/results/DongfuBattleWinView.h"

#include "features/estate/results/EstateFight.h"
#include "game/state/Answer.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/ItemBox.h"
#include "game/widgets/lists/Lists.h"

namespace features::estate {
namespace {

class MazeRewardTile : public ListRow<RewardVO> {
 public:
  MazeRewardTile() : ListRow("Dongfu.MazeRewardTile") {}

 private:
  void show(const RewardVO& goods) override {
    const auto cell = cellIn<RewardItemBox>(skin(), "cell", Align::RIGHT_BOTTOM);
    cell->setRewardVO(goods);
    cell->setNum(goods.num);
  }
};

}  // namespace

DongfuBattleWinView::DongfuBattleWinView(int type, const Ref<HuntTreasureConfig>& cfg,
                                         Callback<> callback)
    : BaseEquipAlertWin("Dongfu.MazeBattlePanel"), _callback(std::move(callback)) {
  constexpr int Columns = 3, GapX = 24, GapY = 8;
  _panel.button("okBtn", {this, &DongfuBattleWinView::confirm});
  // For any other type nameTF is left as the skin has it.
  if (type == EstateFight::MAZE) _panel.text("nameTF")->setHtmlText(EstateFight::titleOf(type));
  // A missing config or an empty reward ends the setup here, so no tile list is built. The button
  // and the title are already in place by then.
  if (!cfg || cfg->reward.empty()) return;
  tilesIn<MazeRewardTile>(_panel, "rewards", Columns, GapX, GapY)
      ->updateData(listOf(RewardsUtil::handlerRewards(cfg->reward)));
}

void DongfuBattleWinView::confirm() {
  // The exchange empties the member, so the follow-up lives on as a parameter while this window
  // closes.
  leaveResult(*this, std::exchange(_callback, {}));
}

}  // namespace features::estate
