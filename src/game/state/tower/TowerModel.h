#pragma once

#include "game/Words.h"
#include "records/Journey.h"
#include "records/Rewards.h"

namespace game {

struct TowerStatus {
  enum : int { CLIMBING, LOST };
};

/// The player's run through the tower, and its board.
class TowerModel : public Model {
 public:
  static Ref<TowerModel> instance();

  const Ref<PlayerTower>& playerTower() const { return _playerTower; }  ///< never nothing
  void setPlayerTower(const Ref<PlayerTower>& record);
  // What the record does not tell of the run. After a login it may have begun
  bool mayHaveBegun = true, isStartBonusChosen = false;
  void updateSwopGoodsAmount(const Ref<TowerSwopInfo>& info);
  /// Back to the foot of the tower.
  void endRun();
  /// The server's day has ended, and with it the run.
  void nextDay();

  std::vector<Ref<TowerTarget>> towerTargetArr;        ///< the teams of the layer
  std::vector<Ref<TowerAttribute>> towerAttributeArr;  ///< the bonuses on offer
  std::vector<Ref<AttributeVO>> attributeArr;          ///< those that are owned, in percent
  int ownedBonus(int key) const;
  void addBonus(int key, int percent);

  std::vector<Ref<TowerRankPlayer>> towerRankPlayerArr;
  int rank = 0, predictRank = 0;  ///< 0 for none

  // How far the last lost run had come
  int fightEndLayer = 0, fightEndtotalStars = 0;

  void updateGetTowerInfo() { updateData({UpdateType::UPDATE_GET_TOWER_INFO}); }
  void updateEnterTower() { updateData({UpdateType::UPDATE_ENTER_TOWER}); }
  void updateListTarget() { updateData({UpdateType::UPDATE_LIST_TARGET}); }
  void updateSelectTempAttribute() { updateData({UpdateType::UPDATE_SELECT_TEMP_ATTRIBUTE}); }
  void updateListRank() { updateData({UpdateType::UPDATE_LIST_RANK}); }
  void updateSwopGoods() { updateData({UpdateType::UPDATE_TOWER_SWOP_GOODS}); }

 private:
  Ref<PlayerTower> _playerTower = make<PlayerTower>();
};

}  // namespace game
