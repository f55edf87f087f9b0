#include "features/campaign/rewards/LevelRewardWin.h"

#include "game/state/campaign/DungeonModel.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/UserCmd.h"

namespace features::campaign {

namespace {

class LevelRewardComp : public ListRow<Ref<RewardData>> {
 public:
  LevelRewardComp() : ListRow("Level.RewardComp") {}

 private:
  void build() override { cellIn(skin(), "cell")->clickToOpenView(); }
  void show(const Ref<RewardData>& gain) override {
    cellIn(skin(), "cell")->setImgSource(gain->type, gain->baseID);
    skin().text("itemName")->setHtmlText(gain->name);
    skin().text("num")->setText(numberToText(gain->changeNum));
    skin().text("desc")->setHtmlText(gain->desc);
  }
};

}  // namespace

LevelRewardWin::LevelRewardWin(Callback<> callBack) : _callBack(std::move(callBack)) {
  constexpr int Gap = 5;
  centreModal(*_skin.root());
  _skin.button("close", {this, &LevelRewardWin::confirm});
  _skin.button("ok", {this, &LevelRewardWin::confirm});
  listIn<LevelRewardComp>(_skin, "brownBorder", Gap)
      ->updateData(listOf(RewardsUtil::getChangesRewardVO(DungeonModel::ins()->bonusRewardsVO)));
}

void LevelRewardWin::confirm() {
  RewardsUtil::updateRewardsVoArrToModels(std::exchange(DungeonModel::ins()->bonusRewardsVO, {}));
  // Those totals have waited since the fight; a payment may have come in meanwhile. The player
  // waits for the answer, or his next payment could overtake it.
  request(UserCmd::PLAYER_ATTRIBUTES, list(PlayerAttributeKeys::GOLDEN));
  close();
  _callBack();
}

}  // namespace features::campaign
