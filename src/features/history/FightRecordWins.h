#pragma once

#include "game/state/history/RecordModel.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::history {

/// The fights of one kind: the player's own above, everybody's below. Each can be watched again.
class FightRecordBaseWin : public BaseEquipAlertWin, public ICareData {
 public:
  int type() const { return _type; }
  void updateData(const Topics& typeStack) override;

 protected:
  /// `stateBit` is the one that tells of new records of this kind.
  FightRecordBaseWin(int type, const std::string& skinName, int stateBit);

 private:
  void update();
  void showLines(const std::string& half, const RecordLines& lines);

  const int _type;
};

class ArenaRecordWin : public FightRecordBaseWin {
 public:
  explicit ArenaRecordWin(int type);
};

class RobRecordWin : public FightRecordBaseWin {
 public:
  explicit RobRecordWin(int type);
};

class EscortRecordWin : public FightRecordBaseWin {
 public:
  explicit EscortRecordWin(int type);
};

/// The fights of the servant town.
class DungeonRecordWin : public FightRecordBaseWin {
 public:
  explicit DungeonRecordWin(int type);
};

}  // namespace features::history
