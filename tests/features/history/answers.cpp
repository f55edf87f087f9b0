/*
 * Checks how battle records are stored when the server answers and how a replay finds its way
 * back. The first part feeds answers straight to the controller, and the second plays a whole
 * replay in the running game.
 */
#include "features/history/RecordController.h"
#include "game/state/history/RecordUtil.h"
#include "support/GameTest.h"
#include "support/StateTest.h"

namespace {

using namespace game;
using testing::ElementsAre;

struct RecordAnswers : support::StateTest {
  // The controller has to exist before an answer comes, as it is the one that handles it.
  RecordAnswers() { Managers::controllers().getInstance<features::history::RecordController>(); }
  static Ref<RecordInfoVO> at(double time) {
    auto record = make<RecordInfoVO>();
    record->createTime = time;
    return record;
  }
};

TEST_F(RecordAnswers, AreKeptUnderTheirKindTheNewestFirst) {
  const auto older = at(Now), newer = at(Now + 1);
  // The answer does not name its kind, so the records are filed under the 3 asked for here.
  RecordUtil::loadRecords(3);
  answer(2801, list(0, list(older, newer), list(older, newer)));
  EXPECT_THAT(topics(), ElementsAre("UPDATE_LOAD_RECORDS"));
  // Neither a refusal nor a late, empty answer may replace what is kept.
  answer(2801, list(Refused));
  answerLate(2801, list(0, list(), list()));

  const Ref<RecordData> kept = RecordModel::ins()->recordHash.getValue(3);
  EXPECT_THAT(kept->myRecordInfoVO, ElementsAre(newer, older));
  EXPECT_THAT(kept->globalRecordInfoVO, ElementsAre(newer, older));
}

using RecordReplay = support::GameTest;

TEST_F(RecordReplay, EndsWhereItBeganWithTheWindowOpenAgain) {
  support::PageSpies spies;
  spies.watch<pages::escortRecords>();
  RecordUtil::openRecordView(RecordInfoType::ESCORT);
  RecordUtil::replay(RecordInfoType::ESCORT, *make<RecordInfoVO>());
  EXPECT_FALSE(pages::escortRecords.shown());
  play("patience 5m \n wait 播放完毕 \n tap 确定 \n wait mainScene");
  // One opening comes from the call above, the other from the end of the replay.
  EXPECT_THAT(spies.take(), ElementsAre("escortRecords 3", "escortRecords 3"));
  EXPECT_FALSE(RecordUtil::recordCallBack);
}

}  // namespace
