#pragma once

#include "game/Words.h"
#include "game/state/estate/DongfuConfigs.h"
#include "records/Estate.h"
#include "records/FightReport.h"
#include "records/Rewards.h"

namespace game {

/// The player's estate: the fruit tree, the card game, the maze and the servant town.
class DongfuModel : public Model {
 public:
  using Fruits = std::vector<Ref<Fruit>>;
  using FruitRecords = std::vector<Ref<FruitGrowRecord>>;
  using Servants = std::vector<Ref<ServantVO>>;
  using CellMembers = std::vector<Ref<CellMemberVo>>;
  using TownRecords = std::vector<Ref<DongfuRecord>>;
  using Friends = std::vector<Ref<FriendFighter>>;

  static Ref<DongfuModel> instance();

  // The fruit tree
  int treeLevel() const { return _treeLevel; }
  int getFruitTime() const { return _getFruitTime; }  ///< picks made today
  void setGetFruitTime(int picks) { _getFruitTime = picks; }
  const Fruits& fruitList() const { return _fruitList; }  ///< in the order of the slots
  Ref<Fruit> getFruit(int id) const;
  void updateTreeInfo(int level, const Fruits& fruitList, int getFruitTime);
  /// A held fruit takes the new values and stays the same record; another is appended.
  void updateFruitInfo(const Fruits& fruits);
  Ref<Fruit> updateFruit;  ///< the last one that the server told of singly
  /// The new fruit takes the slot of the old one, if that is held.
  void updateReplaceFruit(const Ref<Fruit>& vo, int oldId);
  const Ref<Fruit>& replaceFruit() const { return _replaceFruit; }
  int oldFruitId() const { return _oldFruitId; }
  /// For when the slots are no longer known; the whole tree must be asked for again.
  void dropFruits() { _fruitList.clear(); }
  const FruitRecords& fruitRecordList() const { return _fruitRecordList; }
  void updateFruitRecord(FruitRecords recordList);

  // The card game
  const Ref<PlayerTree>& playerTree() const { return _playerTree; }  ///< nothing until it is told
  void updatePlayerTree(Ref<PlayerTree> value);
  void updateGetTreeReward(const PlayerTree& value);
  void updateCardOrder(const std::string& value);
  /// The positions of the cards to be changed, in the order in which they were chosen.
  const std::vector<int>& changeArr() const { return _changeArr; }
  void updateChangeArr() { _changeArr.clear(); }
  void saveChange(int index);
  void removeChange(int index) { std::erase(_changeArr, index); }
  int crtNum = 0, crtWuxing = 0;  ///< what the hands on the table are worth

  // The maze
  const Ref<PlayerMaze>& mazeInfo() const { return _mazeInfo; }  ///< nothing until it is told
  void updateMaze(const Ref<PlayerMaze>& maze);
  /// The steps of the layer that was last told or asked about.
  const std::vector<Ref<HuntTreasureConfig>>& cfgList() const { return _cfgList; }
  Ref<HuntTreasureConfig> getCfg(int layer, int step);
  bool isRolling = false;        ///< until the figure has arrived
  int step = 0;                  ///< the points of the last roll
  Ref<FightReport> fightReport;  ///< of the last roll, until it is played

  // The servant town
  void updateUnderTownInfo(Servants servantList, CellMembers cellMemberList, Ref<ServantVO> master,
                           double arrestTime, int refresh, int revolt, int dart, int arrow,
                           TownRecords recordList);
  const Servants& servantList() const { return _servantList; }  ///< who can be conquered
  void updateServantList(Servants arr);
  double lastTimeRefreshTime = 0;  ///< until when there are no other candidates
  const CellMembers& cellMemberList() const { return _cellMemberList; }  ///< own servants
  void removeCellMember(const Ref<CellMemberVo>& vo);
  void updatePunish(Ref<CellMemberVo> target, bool isRun);
  const Ref<CellMemberVo>& punishTarget() const { return _punishTarget; }
  bool isRun() const { return _isRun; }
  const TownRecords& recordList() const { return _recordList; }

  const Ref<ServantVO>& master() const { return _master; }
  bool hasMaster() const { return _master && _master->playerId > 0; }
  void resetMaster() { _master = nullptr; }
  double arrestTime() const { return _arrestTime; }

  // Used today
  int refreshTimes() const { return _refreshTimes; }  ///< conquests
  int revoltTimes() const { return _revoltTimes; }
  void setRevoltTimes(int times) { _revoltTimes = times; }
  int dartTimes() const { return _dartTimes; }
  int arrowTimes() const { return _arrowTimes; }

  /// Who can be called for help: never the master.
  const Friends& friendList() const { return _friendList; }
  void updateFirendList(Friends list);

  // The newest call for help
  void updateHelpFriend(std::string friendName, double friendId, std::string enemyName,
                        int enemyFight);
  double friendId() const { return _friendId; }
  const std::string& friendName() const { return _friendName; }
  const std::string& enemyName() const { return _enemyName; }
  int enemyFight() const { return _enemyFight; }

  void destroy() override;

 private:
  void merge(const Ref<Fruit>& fruit);
  void loadSteps(int layer);

  int _treeLevel = 0, _getFruitTime = 0, _oldFruitId = 0;
  Fruits _fruitList;
  Ref<Fruit> _replaceFruit;
  FruitRecords _fruitRecordList;

  Ref<PlayerTree> _playerTree;
  std::vector<int> _changeArr;

  Ref<PlayerMaze> _mazeInfo;
  std::vector<Ref<HuntTreasureConfig>> _cfgList;

  Servants _servantList;
  CellMembers _cellMemberList;
  TownRecords _recordList;
  Friends _friendList;
  Ref<ServantVO> _master;
  double _arrestTime = Unset;
  int _refreshTimes = 0, _revoltTimes = 0, _dartTimes = 0, _arrowTimes = 0;
  Ref<CellMemberVo> _punishTarget;
  bool _isRun = false;

  double _friendId = Unset;
  std::string _friendName, _enemyName;
  int _enemyFight = 0;
};

}  // namespace game
