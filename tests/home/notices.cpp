/*
 * Checks that answers to NoticeController fill NoticeModel, and that failed ones leave it as it
 * was.
 */
#include "game/state/notices/NoticeModel.h"
#include "home/notices/NoticeController.h"
#include "support/StateTest.h"

namespace {

using namespace game;
using testing::ElementsAre;
using NoticeAnswers = support::StateTest;

TEST_F(NoticeAnswers, FillTheModelAndAFailureLeavesIt) {
  constants({{299, 5}});
  // The controller has to exist before the answers come in.
  Managers::controllers().getInstance<home::NoticeController>();
  const auto notice = make<Notice>();
  const auto broadcast = make<Broadcast>();
  answerLate(1501, list(0, list(notice)));
  answerLate(1501, list(Refused));
  answerLate(1502, list(list(broadcast)));
  answerLate(1502, nullptr);
  // The single topic comes from the first answer; the refused one adds none.
  EXPECT_THAT(topics(), ElementsAre("UPDATE_NOTICE_INFOS"));
  EXPECT_THAT(NoticeModel::instance()->noticeInfos(), ElementsAre(notice));
  EXPECT_EQ(NoticeModel::instance()->getFirstBroadcast(), broadcast);
}

}  // namespace
