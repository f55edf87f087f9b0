/*
 * Plays rescue fights of the alliance from the tap on a member to the way out, with scripts that
 * drive the screens against the test's game server. It covers the exits from a defeat, an answer
 * that is delivered twice, and a fight that arrives at a player who opened no alliance page.
 */
#include <gmock/gmock.h>

#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"
#include "records/FightReport.h"
#include "records/Rewards.h"
#include "support/GameTest.h"
#include "support/Toasts.h"

namespace {

using namespace game;

struct AllianceRescue : support::GameTest {
  // Stops on the defeat window without leaving it, so that each caller can try another exit. It
  // starts from the alliance page and can be called repeatedly in one test.
  void loseRescue() {
    play(R"(open alliance
            tap saveBtn
            tap AllianceSaveRender:2/attackBtn
            tap skipBtn
            wait RobBattleLoseWin)");
  }
};

TEST_F(AllianceRescue, EveryEndOfALostOneLeadsOutOfTheFight) {
  // Read before the fight, so the later comparison shows that the defeat cost no stamina, in
  // agreement with the "0" in the window.
  const int stamina = player().value(PlayerAttributeKeys::NAI_LI);
  loseRescue();
  EXPECT_EQ(textAt("nailiTF"), "0");
  EXPECT_EQ(player().value(PlayerAttributeKeys::NAI_LI), stamina);
  play("tap replayBtn \n tap skipBtn \n tap okBtn \n wait AllianceMainPage \n agree");
  loseRescue();
  play("tap detectBtn \n wait powerCheck \n gone FightScene");
  loseRescue();
  // The fault is set only after the fight has been delivered. From here on requests are refused,
  // and the button must still lead to the main page.
  play("fault all refused \n tap okBtn \n wait AllianceMainPage");
}

TEST_F(AllianceRescue, AnAnswerThatComesTwiceIsFoughtAndPaidOnce) {
  support::Toasts toasts;
  play(R"(open alliance
          tap saveBtn
          fault RESCUES_ALLIANCE_MEMBER doubled
          tap AllianceSaveRender:1/attackBtn
          tap skipBtn
          tap RobDrawCardComp:2
          tap okBtn
          wait AllianceMainPage
          agree)");
  EXPECT_THAT(toasts.take(), testing::IsEmpty());  // no second replay was tried
}

struct UnaskedRescue : support::GameTest {
  UnaskedRescue() : GameTest("newcomer") {}
};

TEST_F(UnaskedRescue, LeadsAPlayerWithoutAlliancesBackToTheMainScene) {
  const auto lost = make<FightReport>();
  lost->background = 1;
  // This replaces the server's own handling of the command, so the newcomer gets a fight without
  // owning anything a rescue would need.
  gameServer().answers[AllianceCmd::RESCUES_ALLIANCE_MEMBER] = [=](server::Request&) {
    return list(0, list(), lost, make<LettoryVO>());
  };
  // Sent directly, with no page opened before it: the fight cannot rely on an earlier alliance
  // page when it looks for a way back.
  requestWith(std::string("master"), AllianceCmd::RESCUES_ALLIANCE_MEMBER, 1.0);
  play("wait DialogueWin2 \n leave \n tap okBtn \n wait mainScene \n gone FightScene");
}

}  // namespace
