/*
 * Checks the motions of the replay frame by frame, and how a change of health is split into blows.
 * A motion is started with the done callback and driven by hand through follow(), which notes a
 * coordinate after each frame; the resulting course is compared exactly. The blows need no scene
 * and are checked by their numbers alone.
 */
#include "fight/replay/FightUtil.h"
#include "fight/replay/ReplayTest.h"
#include "fight/replay/attacks/FightMuiltDmg.h"
#include "fight/replay/time/FightDelay.h"
#include "server/Goods.h"

namespace {

using namespace support;

struct FightMotions : ReplayTest {
  using Course = std::vector<double>;

  /// What is read after each frame, until the motion calls `done`.
  Course follow(IAnt& motion, const std::function<double()>& read) {
    Course course;
    // The value is read before the condition is tested again, so the frame that calls done is part
    // of the course. The limit of 100 ends a motion that does not finish, and its course then
    // fails the comparison.
    for (isDone = false; !isDone && course.size() < 100; course.push_back(read()))
      motion.frameHandler();
    return course;
  }
  static Ref<FightRole> roleAt(int position) {
    // A unit is taken from a minimal report and then moved: positions from 51 belong to the
    // defender, whose recoil runs the other way.
    const Ref<FightUnit> unit = ReportBuilder(troop(1), {}).finish(true)->attackTroop[0];
    unit->position = position;
    return FightUtil::instanceRole(unit);
  }

  bool isDone = false;
  const Callback<> done = [this] { isDone = true; };
};

TEST_F(FightMotions, ARecoilGoesAwayFromTheEnemyAndABlockTowardsHim) {
  const Course thirty{15, 15, 11.25, 7.5, 4.6875, 2.8125, 0},
      twenty{10, 10, 7.5, 5, 3.125, 1.875, 0};
  // The sign turns each course positive for the comparison. A block moves two thirds as far as a
  // hit, 10 against 15, and in the opposite direction.
  for (const auto& [position, block, sign, course] : {std::tuple{1, false, 1, thirty},
                                                      {51, false, -1, thirty},
                                                      {51, true, 1, twenty},
                                                      {1, true, -1, twenty}}) {
    const Ref<FightRole> role = roleAt(position);
    const auto recoil = make<GethitAnt>();
    recoil->start(*role, -100000, done, block);  // as far as the formula goes
    const int way = sign;
    EXPECT_EQ(follow(*recoil, [&] { return way * (role->y() - role->troopY()); }), course);
  }
}

TEST_F(FightMotions, WalksAndShotsLandExactly) {
  const auto node = make<Container>();
  const auto walk = make<WalkAnt>();
  node->setX(320);
  walk->start(*node, {145, 0}, done, 6);
  // The way of 175 over 6 frames gives steps of 29, which end at 320 - 174 = 146. The seventh
  // frame sets the exact goal.
  EXPECT_EQ(follow(*walk, [&] { return node->x(); }), (Course{291, 262, 233, 204, 175, 146, 145}));

  // At 40 a step the way of 100 takes three: 40, 80 and then the goal itself, without overshooting
  // to 120. With a speed of 0 the shot arrives at once instead of hanging in the air.
  const FlyAnt shot(*node, {145, -100}, true, 40);
  EXPECT_EQ(node->rotation(), -90);
  EXPECT_FALSE(shot.step(*node) || shot.step(*node));
  EXPECT_TRUE(shot.step(*node));
  EXPECT_EQ(node->y(), -100);
  EXPECT_TRUE(FlyAnt(*node, {0, 0}, false, 0).step(*node));
}

TEST_F(FightMotions, AShakeComesBackAndADelayCountsAnew) {
  const auto node = make<Container>();
  const auto shake = make<ShakeAnt>();
  shake->start(node.get(), 2, 3, ShakeAnt::VERTICAL, done);
  // Two rounds of -3, 3, 0, 0 and one last frame that puts the node back.
  EXPECT_EQ(follow(*shake, [&] { return node->y(); }), (Course{-3, 3, 0, 0, -3, 3, 0, 0, 0}));

  FightDelayVar->regist(2, done);
  // The second call replaces the first. Had the delay of 2 remained, done would have ended the
  // course early; instead 8 frames and the closing one make 9.
  FightDelayVar->regist(8, done);
  EXPECT_EQ(follow(*FightDelayVar, [] { return 0; }).size(), 9u);
  EXPECT_FALSE(FightTimelineVar->contains(FightDelayVar));
}

TEST_F(FightMotions, ADefendersActionIsMirrored) {
  constexpr int Lunge = 2;
  const auto node = make<Container>();
  const auto action = make<ActionAnt>();
  action->action(*node, false, Lunge, {}, done);
  const Course attacker = follow(*action, [&] { return node->y(); });
  action->action(*node, true, Lunge, {}, done);
  // The defender's course is read with its sign turned, so the two lists are equal just when the
  // movement is mirrored.
  EXPECT_EQ(follow(*action, [&] { return -node->y(); }), attacker);
  EXPECT_EQ(std::ssize(attacker), action->totalFrames() + 1);
  EXPECT_LT(std::ranges::min(attacker), 0);
}

TEST(FightBlows, AddUpToTheChange) {
  using Blows = std::vector<std::int64_t>;
  // Each blow takes its share rounded away from zero and the last takes the rest. For -100 in
  // three equal parts that is -34, -34 and -32; for 10 in parts of 1 and 2 it is 4 and 6, in the
  // order listed, not by the first number. An entry without a share makes the blows 0, and an
  // empty text gives none.
  for (const auto& [triggles, change, expected] :
       {std::tuple{"1_1|2_1|3_1", -100, Blows{-34, -34, -32}},
        {"9_1|2_2", 10, {4, 6}},
        {"1_1|2_1|3_1", -2, {-1, -1, 0}},
        {"4_0.5|10_1.5", -8, {-2, -6}},
        {"4_1|10", -8, {0, 0}},
        {"", -8, {}}}) {
    Blows damages;
    int hp = 500;
    for (const auto& blow : FightMuiltDmg(triggles).muiltDamage(
             hp, {server::attributeOf(118, 3), server::attributeOf(101, hp + change)})) {
      damages.push_back(blow.damage);
      EXPECT_EQ(blow.attrChanges[0]->value, 3);
      // The expectation also carries the health forward, so each blow must tell the health reached
      // so far, while the other attribute is passed on unchanged.
      EXPECT_EQ(blow.attrChanges[1]->value, hp += blow.damage);
    }
    EXPECT_EQ(damages, expected) << triggles;
  }
}

}  // namespace
