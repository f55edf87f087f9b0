/*
 * Leads the player between the tower's pages and answers questions about layers, kinds and scores.
 * The choice of page rests on the layer and status in `TowerModel`, and the player's level picks
 * the kind of tower that `enter` asks for. Layers count towards multiples of `BONUS_EVERY` and
 * `REWARD_EVERY`.
 */
#include "game/state/tower/TowerUtil.h"

#include "core/utilities/Split.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "net/commands/TowerCmd.h"

namespace game {
namespace {

int rewardLayerAbove(int layer) {
  // Integer division makes the result strictly higher than the layer: 4 gives 5, but 5 gives 10.
  return (layer / TowerUtil::REWARD_EVERY + 1) * TowerUtil::REWARD_EVERY;
}

template <class T>
int positionIn(const std::vector<Ref<T>>& all, int value, int T::* field) {
  const auto found = std::ranges::find(all, value, field);
  return found == all.end() ? -1 : static_cast<int>(found - all.begin()) + 1;
}

}  // namespace

bool TowerUtil::openTowerView() {
  if (playerLevel() >= constant(ConstantType::TOWER_MAX_LV)) {
    TipsView::showTips("后续难度尚未开放,敬请期待");
    return false;
  }
  const Ref<PlayerTower> run = TowerModel::instance()->playerTower();
  // Only layer 0 while still climbing leads to the front scene. A run lost on layer 0 goes to the
  // fight page like one that is under way.
  if (run->layer == 0 && run->status == TowerStatus::CLIMBING) {
    pages::tower.visit();
  } else {
    enter();
    pages::towerFight.visit();
  }
  return true;
}

void TowerUtil::returnToTower() {
  if (!openTowerView()) pages::trials.visit();
}

bool TowerUtil::openTowerWinRewardView() {
  const int layer = TowerModel::instance()->playerTower()->layer;
  if (layer == 0) {  // the day ended during the fight, and the run with it
    pages::tower.visit();
    return true;
  }
  Callback<> toBonus;
  // Layer 15 is a multiple of both 3 and 5, so the reward page comes first and is handed the way
  // to the bonus page. Layer 6 goes straight to the bonus, and layer 7 has neither.
  if (layer % BONUS_EVERY == 0) toBonus = [] { pages::towerBonus.visit(); };
  if (layer % REWARD_EVERY == 0) {
    pages::towerReward.visit(toBonus);
    return true;
  }
  toBonus();
  return bool(toBonus);
}

void TowerUtil::enter() {
  request(TowerCmd::ENTER_TOWER, ownType());
}

int TowerUtil::getTypeByLv(int lv) {
  for (const Ref<TowerConfig>& kind : LocalDataMgr::getAllCfgsByName<TowerConfig>()) {
    const std::vector<int> band = splitIntegers(kind->levels);
    // Both ends belong to the band, and the first match wins. Rows with fewer than two numbers are
    // passed over.
    if (band.size() >= 2 && lv >= band[0] && lv <= band[1]) return kind->type;
  }
  return 0;
}

int TowerUtil::ownType() {
  return getTypeByLv(playerLevel());
}

int TowerUtil::runsLeft() {
  return constant(ConstantType::TOWER_CHALLENGE_TIMES) -
         TowerModel::instance()->playerTower()->challenges;
}

std::string TowerUtil::rewardLayerStr(int layer) {
  constexpr int LayersToGo = 19023, Reached = 19024;
  const Ref<PlayerTower> run = TowerModel::instance()->playerTower();
  if (layer == 0) layer = run->layer;
  if (layer % REWARD_EVERY == 0) return textOf(Reached);
  const int next = rewardLayerAbove(std::max(run->layer, run->topLayer));
  return textOf(LayersToGo, next - layer, scoreAbove(layer, ownType()));
}

int TowerUtil::scoreAbove(int layer, int type) {
  using formula::ExpressionUtil;
  // The formula is given the reward layer, not the layer itself: 7 asks for the score of layer 10.
  return ExpressionUtil::expression(ExpressionUtil::TOWER_REWARD, rewardLayerAbove(layer), type);
}

int TowerUtil::findTowerTargetIndexByBaseID(int baseID) {
  return positionIn(TowerModel::instance()->towerTargetArr, baseID, &TowerTarget::baseId);
}

int TowerUtil::findTowerAttributeIndexByKey(int key) {
  return positionIn(TowerModel::instance()->towerAttributeArr, key, &TowerAttribute::key);
}

}  // namespace game
