#include "support/GameTest.h"

namespace {

struct AllianceRescue : support::GameTest {
  void loseRescue() {
    play(R"(open alliance
            tap saveBtn
            tap AllianceSaveRender:2/attackBtn
            tap skipBtn
            wait RobBattleLoseWin)");
  }
};

TEST_F(AllianceRescue, EveryEndOfALostOneLeadsOutOfTheFight) {
  loseRescue();
  play("tap replayBtn \n tap skipBtn \n tap okBtn \n wait AllianceMainPage \n agree");
  loseRescue();
  play("tap detectBtn \n wait powerCheck \n gone FightScene");
  loseRescue();
  play("fault all refused \n tap okBtn \n wait AllianceMainPage");
}

TEST_F(AllianceRescue, AnAnswerThatComesTwiceIsFoughtAndPaidOnce) {
  play(R"(open alliance
          tap saveBtn
          fault RESCUES_ALLIANCE_MEMBER doubled
          tap AllianceSaveRender:1/attackBtn
          tap skipBtn
          tap RobDrawCardComp:2
          tap okBtn
          wait AllianceMainPage
          agree)");
}

}  // namespace
