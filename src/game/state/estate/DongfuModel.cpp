/*
 * Keeps the state of the estate's four parts and announces changes to the screens. Most updaters
 * store the new values and then send one topic, so a listener never sees half of an update. Fruits
 * are merged into the records already held, while the lists of the servant town are replaced
 * whole. The maze also keeps the table rows of one layer, which both a new maze and a lookup can
 * exchange. A few methods change state without a topic, and their callers have to announce it
 * themselves if a screen must follow.
 */
#include "game/state/estate/DongfuModel.h"

namespace game {

Ref<DongfuModel> DongfuModel::instance() {
  return Managers::models().getInstance<DongfuModel>();
}

// Beyond the base class's part, only the chosen cards, the single fruit references and the fruit
// log are dropped here; the fruit slots, the maze and the town are not touched.
void DongfuModel::destroy() {
  Model::destroy();
  _changeArr.clear();
  updateFruit = _replaceFruit = nullptr;
  _fruitRecordList.clear();
}

// The fruit tree

Ref<Fruit> DongfuModel::getFruit(int id) const {
  const auto held = std::ranges::find(_fruitList, id, &Fruit::fruitId);
  return held == _fruitList.end() ? nullptr : *held;
}

void DongfuModel::updateTreeInfo(int level, const Fruits& fruitList, int getFruitTime) {
  _treeLevel = level;
  _getFruitTime = getFruitTime;
  // Merging never removes: a held fruit that is missing from the list stays, unless `dropFruits`
  // was called before.
  for (const Ref<Fruit>& fruit : fruitList) merge(fruit);
  updateData({UpdateType::UPDATE_DONGFU_TREE_INFO});
}

void DongfuModel::updateFruitInfo(const Fruits& fruits) {
  for (const Ref<Fruit>& fruit : fruits) merge(fruit);
  updateData({UpdateType::UPDATE_DONGFU_FRUIT_LIST});
}

void DongfuModel::merge(const Ref<Fruit>& fruit) {
  const Ref<Fruit> held = getFruit(fruit->fruitId);
  // The record passed in is itself kept, not a copy, and goes to the end, which makes it the last
  // slot.
  if (!held) return _fruitList.push_back(fruit);
  // Values are copied into the held record so that whoever keeps a reference to it sees them. The
  // id is the search key and already equal.
  held->fruitType = fruit->fruitType;
  held->level = fruit->level;
  held->startTime = fruit->startTime;
  held->amount = fruit->amount;
}

void DongfuModel::updateReplaceFruit(const Ref<Fruit>& vo, int oldId) {
  const auto slot = std::ranges::find(_fruitList, oldId, &Fruit::fruitId);
  // An unknown old id changes nothing and sends no topic, so the previous replacement stays
  // readable.
  if (slot == _fruitList.end()) return;
  // The old id is kept apart because the slot holds the new fruit from the next line on.
  _oldFruitId = oldId;
  *slot = _replaceFruit = vo;
  updateData({UpdateType::UPDATE_DONGFU_FRUIT});
}

void DongfuModel::updateFruitRecord(FruitRecords recordList) {
  _fruitRecordList = std::move(recordList);
  updateData({UpdateType::UPDATE_DONGFU_RECORD});
}

// The card game

void DongfuModel::updatePlayerTree(Ref<PlayerTree> value) {
  _playerTree = std::move(value);
  updateData({UpdateType::UPDATE_PLAYER_TREE});
}

void DongfuModel::updateGetTreeReward(const PlayerTree& value) {
  if (!_playerTree) return;
  // Only these four fields are taken over; the rest of the held record stays as it was last told.
  _playerTree->cardOrder = value.cardOrder;
  _playerTree->changes = value.changes;
  _playerTree->lastCardType = value.lastCardType;
  _playerTree->rewardTimes = value.rewardTimes;
  updateData({UpdateType::UPDATE_GET_TREE_REWARD});
}

void DongfuModel::updateCardOrder(const std::string& value) {
  if (!_playerTree) return;
  _playerTree->cardOrder = value;
  updateData({UpdateType::UPDATE_CARD_ORDER});
}

void DongfuModel::saveChange(int index) {
  // A position is kept once, at its first place: choosing 3, 0, 3 gives 3, 0.
  if (std::ranges::count(_changeArr, index) == 0) _changeArr.push_back(index);
}

// The maze

void DongfuModel::updateMaze(const Ref<PlayerMaze>& maze) {
  if (!maze) return;
  _mazeInfo = maze;
  // The steps must be loaded before the topic goes out, or listeners would read those of the
  // former layer.
  loadSteps(maze->layer);
  updateData({UpdateType::UPDATE_DONGFU_MAZE});
}

Ref<HuntTreasureConfig> DongfuModel::getCfg(int layer, int step) {
  // Rows are reloaded only for another layer: with layer 2 held, asking for layer 3 replaces the
  // list that `cfgList` returns. A layer without rows leaves it empty, so the next call loads
  // again.
  if (_cfgList.empty() || _cfgList.front()->layer != layer) loadSteps(layer);
  const auto row = std::ranges::find(_cfgList, step, &HuntTreasureConfig::step);
  return row == _cfgList.end() ? nullptr : *row;
}

void DongfuModel::loadSteps(int layer) {
  _cfgList = LocalDataMgr::getAlikeCfg<HuntTreasureConfig>(layer, "layer");
}

// The servant town

void DongfuModel::updateUnderTownInfo(Servants servantList, CellMembers cellMemberList,
                                      Ref<ServantVO> master, double arrestTime, int refresh,
                                      int revolt, int dart, int arrow, TownRecords recordList) {
  _servantList = std::move(servantList);
  _cellMemberList = std::move(cellMemberList);
  _master = std::move(master);
  _arrestTime = arrestTime;
  _refreshTimes = refresh;
  _revoltTimes = revolt;
  _dartTimes = dart;
  _arrowTimes = arrow;
  _recordList = std::move(recordList);
  updateData({UpdateType::UPDATE_UNDERTOWN_INFO});
}

void DongfuModel::updateServantList(Servants arr) {
  _servantList = std::move(arr);
  updateData({UpdateType::UPDATE_SERVANT_LIST});
}

void DongfuModel::removeCellMember(const Ref<CellMemberVo>& vo) {
  // Matched by player id, so another record of the same player will do. No topic is sent, and an
  // unknown player is ignored.
  const auto held = std::ranges::find(_cellMemberList, vo->playerId, &CellMemberVo::playerId);
  if (held != _cellMemberList.end()) _cellMemberList.erase(held);
}

void DongfuModel::updatePunish(Ref<CellMemberVo> target, bool isRun) {
  _punishTarget = std::move(target);
  _isRun = isRun;
  updateData({UpdateType::UPDATE_PUNISH_INFO});
}

void DongfuModel::updateFirendList(Friends list) {
  _friendList = std::move(list);
  // The filter uses the master known at this moment; the list is not filtered again when the
  // master changes later.
  if (_master) {
    const auto last = std::ranges::find(_friendList.rbegin(), _friendList.rend(), _master->playerId,
                                        &FriendFighter::playerId);
    // `erase` needs a forward iterator, and `base()` points one element past the reverse one. In a
    // list A, M, C with `last` at M, `last.base()` is C, so stepping on once before converting
    // gives M.
    if (last != _friendList.rend()) _friendList.erase(std::next(last).base());
  }
  updateData({UpdateType::UPDATE_SOS_FRIEND_LIST});
}

void DongfuModel::updateHelpFriend(std::string friendName, double friendId, std::string enemyName,
                                   int enemyFight) {
  // The newest call overwrites the one before, without a topic.
  _friendName = std::move(friendName);
  _friendId = friendId;
  _enemyName = std::move(enemyName);
  _enemyFight = enemyFight;
}

}  // namespace game
