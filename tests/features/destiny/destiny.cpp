/*
 * Plays the destiny screen against the test server and compares what the client believes with what
 * the server holds. Scripts tap nodes and skills, and faults delay, double or refuse the answers
 * in between; expectTheServersValues() then decides whether both sides still agree. One test
 * leaves the screen out and lets the server work out a fight.
 */
#include "game/state/destiny/DestinyModel.h"
#include "game/state/player/UserModel.h"
#include "server/fights/Fight.h"
#include "support/GameTest.h"
#include "support/Toasts.h"

namespace features::destiny {
namespace {

class DestinyScreen : public support::GameTest {
 protected:
  using Keys = PlayerAttributeKeys;

  // Only useful after the answers have arrived, so the scripts rest longer than the delay they ask
  // for.
  void expectTheServersValues() {
    for (int key : {Keys::SILVER, Keys::FIGHTING_CAPACITY})
      EXPECT_EQ(UserModel::getIns()->getAttributeValue(key), player().value(key)) << key;
    EXPECT_EQ(DestinyModel::instance()->curDestinyId, player().maxActivateId);
    EXPECT_EQ(DestinyModel::instance()->curSkillId, player().destinySkillId);
  }
};

TEST_F(DestinyScreen, PaysForANodeOnceHoweverItsAnswerComes) {
  play("open destiny");
  // The first pass has no fault. In the others the answer comes twice or after 15 seconds, and
  // still exactly one node may be lit; the rest of 20 seconds outlasts the delay.
  for (const std::string fault : {"mend", "fault 802 doubled", "fault 802 late 15s"}) {
    const int lit = player().maxActivateId, power = player().value(Keys::FIGHTING_CAPACITY);
    play(fault + "\n tap nextNode \n rest 20s");
    EXPECT_EQ(player().maxActivateId, lit + 1) << fault;
    EXPECT_GT(player().value(Keys::FIGHTING_CAPACITY), power) << fault;
    expectTheServersValues();
  }
}

TEST_F(DestinyScreen, CanBeLeftInTheMiddleOfTheEffect) {
  play("open destiny \n tap nextNode \n tap DestinyView/backBtn \n rest 2s");
  expectTheServersValues();
}

TEST_F(DestinyScreen, ReadsItsStateAgainAfterARefusal) {
  // The server's state is changed behind the client's back, so the client asks for a node the
  // server refuses.
  play("open destiny \n wait needStarTxt \n server set-destiny 0 2 \n tap nextNode \n rest 1s");
  expectTheServersValues();
  EXPECT_EQ(textAt("needStarTxt"), "9");
}

TEST_F(DestinyScreen, AsksForStarsBeforeSilver) {
  support::Toasts toasts;
  UserModel::getIns()->updateAttributeKeyByValue(Keys::SILVER, 0);
  play("open destiny \n tap nextNode");
  EXPECT_EQ(toasts.take(), std::vector{textOf(4013)});
  // Now stars and silver are both lacking. The missing stars win: their window opens and the toast
  // about silver stays away.
  DestinyModel::instance()->curStar = 0;
  play("tap nextNode \n wait 星数不足");
  EXPECT_TRUE(toasts.take().empty());
  EXPECT_EQ(player().maxActivateId, 7);
}

TEST_F(DestinyScreen, LearnsTheChosenSkillAlsoFromALateAnswer) {
  play("open destiny \n tap DestinySkillRender:2 \n tap changeBtn \n gone DestinyChangeSkillView");
  EXPECT_EQ(DestinyModel::instance()->curSkillId, 111);
  play("fault 803 late 15s \n tap DestinySkillRender:1 \n tap changeBtn \n rest 20s");
  EXPECT_EQ(player().destinySkillId, 0);
  expectTheServersValues();
}

TEST_F(DestinyScreen, GivesTheMainCardItsSkillInFights) {
  constexpr int Chosen = 111;
  player().destinySkillId = Chosen;
  const server::OwnTables tables = gameServer().useTables();
  const auto report = server::fightOut(server::troopOf(player()),
                                       server::troopOfRoles({501, 403, 402, 405, 404}, 66));
  std::set<int> users;
  for (const auto& round : report->roundInfos) {
    for (const auto& action : round->fightInfos) {
      if (action->skillId == Chosen) users.insert(action->index);
    }
  }
  // A set, because the skill may be used in several rounds; nobody but the main card may appear in
  // it.
  EXPECT_EQ(users, std::set{player().mainCard()->position});
}

TEST_F(DestinyScreen, KnowsTheOwnSkillByItsRealId) {
  // The server otherwise stores 0 for the first skill. Its real id must mark the same entry, which
  // then offers no change.
  player().destinySkillId = 613;
  play("open destiny \n wait DestinySkillRender:1/usedMark \n tap DestinySkillRender:1");
  EXPECT_FALSE(shows("changeBtn"));
}

}  // namespace
}  // namespace features::destiny
