/*
 * Plays four walks by name, each with the answer to one command lost, and expects playLosing() to
 * hold for them. The pairs at the end are handed one at a time to the single test body through
 * GetParam().
 */
#include "support/walking/LostAnswers.h"

#include "net/commands/BagCmd.h"
#include "net/commands/BloodWarCmd.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/VipCmd.h"
#include "support/GameTest.h"

namespace app {
namespace {

/// The server has done what it was asked, and the player sends it again because no answer came.
struct LostAnswer {
  const char* walk;
  int cmd;
};
// GoogleTest finds this overload through the namespace of its argument, so it has to stay beside
// LostAnswer.
void PrintTo(const LostAnswer& lost, std::ostream* out) {
  *out << lost.walk << " " << lost.cmd;
}

struct LostAnswers : support::GameTest, testing::WithParamInterface<LostAnswer> {
  LostAnswers() : GameTest("") {}
};

TEST_P(LostAnswers, LeaveNothingOfItBehind) {
  const LostAnswer& lost = GetParam();
  EXPECT_TRUE(walking::playLosing(walker(), lost.walk, lost.cmd));
}

INSTANTIATE_TEST_SUITE_P(Each, LostAnswers,
                         testing::Values(LostAnswer{"shop", VipCmd::BUY_VIP_GIFTBAG},
                                         LostAnswer{"gifts", BagCmd::RECEIVE_REWARD_CENTER},
                                         LostAnswer{"bloodwar", BloodWarCmd::CHALLENGE_MONSTER},
                                         LostAnswer{"equipment", EquipCmd::EQUIP_CHIP_COMPOUND}));

}  // namespace
}  // namespace app
