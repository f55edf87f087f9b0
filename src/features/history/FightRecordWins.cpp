/*
 * Lists the recorded fights of one type in two halves and replays one on a tap. Opening a window
 * requests its records; the lines are filled once the topic for loaded records arrives and the
 * model holds an entry for the type. The derived windows differ in their skin and in the state bit
 * they clear.
 */
#include "features/history/FightRecordWins.h"

#include "game/state/history/RecordUtil.h"
#include "game/state/player/StateType.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/lists/Lists.h"

namespace features::history {

namespace {

class RecordBaseComp : public ListRow<Ref<RecordInfoVO>> {
 public:
  RecordBaseComp() : ListRow("Record.Comp") {}

 private:
  void build() override { skin().button("check", {this, &RecordBaseComp::replay}); }
  void show(const Ref<RecordInfoVO>& record) override {
    skin().text("time")->setText(RecordUtil::handlerTime(record->createTime));
    skin().text("msg")->setHtmlText(RecordUtil::messageOf(*record));
  }
  // The record does not carry the window's type here, so the row asks the window that owns it.
  void replay() { RecordUtil::replay(owner<FightRecordBaseWin>()->type(), *row()); }
};

}  // namespace

FightRecordBaseWin::FightRecordBaseWin(int type, const std::string& skinName, int stateBit)
    : BaseEquipAlertWin(skinName), _type(type) {
  _panel.closeButton("close");
  RecordUtil::loadRecords(type);
  // Opening the window counts as having seen the news, so the bit that announces it is set to
  // false.
  UserModel::getIns()->changeState(stateBit, false);
}

void FightRecordBaseWin::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_LOAD_RECORDS)) update();
}

void FightRecordBaseWin::update() {
  // The topic does not say which type was loaded. Each window reads the entry of its own type and
  // leaves its lines alone while there is none.
  const Ref<RecordData> records = RecordModel::ins()->recordHash.getValue(_type);
  if (!records) return;
  showLines("mine", records->myRecordInfoVO);
  showLines("global", records->globalRecordInfoVO);
}

void FightRecordBaseWin::showLines(const std::string& half, const RecordLines& lines) {
  constexpr int Gap = 2;
  listIn<RecordBaseComp>(_panel.in(half), "list", Gap)->updateData(listOf(lines));
  // Each half has its own sign for an empty list, so one can show lines while the other shows the
  // sign.
  _panel.in(half).show("empty", lines.empty());
}

ArenaRecordWin::ArenaRecordWin(int type)
    : FightRecordBaseWin(type, "Record.ArenaView", StateType::ARENA) {}

RobRecordWin::RobRecordWin(int type)
    : FightRecordBaseWin(type, "Record.RobView", StateType::ROB_TREASURE) {}

EscortRecordWin::EscortRecordWin(int type)
    : FightRecordBaseWin(type, "Record.EscortView", StateType::ESCORT) {}

DungeonRecordWin::DungeonRecordWin(int type)
    : FightRecordBaseWin(type, "Record.DungeonView", StateType::UNDER_TOWN) {}

}  // namespace features::history
