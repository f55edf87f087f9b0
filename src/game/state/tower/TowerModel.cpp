/*
 * Holds the state of the tower run and changes it in place; `nextDay` also notifies the views,
 * through `updateGetTowerInfo`.
 */
#include "game/state/tower/TowerModel.h"

namespace game {

Ref<TowerModel> TowerModel::instance() {
  return Managers::models().getInstance<TowerModel>();
}

void TowerModel::setPlayerTower(const Ref<PlayerTower>& record) {
  // A null record is ignored, which keeps `_playerTower` usable without checks elsewhere.
  if (record) _playerTower = record;
}

void TowerModel::updateSwopGoodsAmount(const Ref<TowerSwopInfo>& info) {
  if (!info) return;
  auto& bought = _playerTower->swopInfo;
  const auto known = std::ranges::find(bought, info->swopId, &TowerSwopInfo::swopId);
  (known != bought.end() ? *known : bought.emplace_back()) = info;
}

void TowerModel::endRun() {
  _playerTower->layer = 0;
  _playerTower->status = TowerStatus::CLIMBING;
  mayHaveBegun = isStartBonusChosen = false;
}

void TowerModel::nextDay() {
  endRun();
  _playerTower->challenges = 0;
  updateGetTowerInfo();
}

int TowerModel::ownedBonus(int key) const {
  const auto last =
      std::ranges::find(attributeArr.rbegin(), attributeArr.rend(), key, &AttributeVO::key);
  return last == attributeArr.rend() ? 0 : (*last)->value;
}

void TowerModel::addBonus(int key, int percent) {
  // A missing key gets an entry first, so the loop below finds at least one. If a key has several,
  // each grows, including the last, which `ownedBonus` reads.
  if (std::ranges::count(attributeArr, key, &AttributeVO::key) == 0)
    attributeArr.emplace_back(make<AttributeVO>())->key = key;
  for (const Ref<AttributeVO>& owned : attributeArr) {
    if (owned->key == key) owned->value += percent;
  }
}

}  // namespace game
