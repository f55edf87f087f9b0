/*
 * Plays the servant town from both sides: as a servant who works, revolts and is freed, and as a
 * master who gives orders and conquers. Calls for help from friends cut across both, and their
 * window has to wait for fights, results and dialogues. Where client and server could drift apart,
 * the client's values are compared with the server's or with the amounts a window announces.
 */
#include "features/estate/servants/DongfuRecordWin.h"
#include "features/estate/servants/Servitude.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"

namespace features::estate {
namespace {

struct Servants : support::GameTest {
  void serve() { play("server enslave \n open servantTown \n wait 铁无双"); }
};

TEST_F(Servants, AMasterTakesHisShareOfTheYield) {
  serve();
  const int yield = serviceYield(ServeType::BACK_RUBS, 34).value_or(0);
  play("tap ServantInfoComp:1");
  // The window shows the full yield and the master's 70 percent; the gain is the other 30, rounded
  // down by the integer division. A yield of 105 would bring 31.
  EXPECT_EQ(textAt("PunishComp:2/rewardTF"), std::to_string(yield) + " -70%");
  play("tap unsexBtn \n wait 获得灵气" + std::to_string(yield * 30 / 100) + "\n agree");
}

// One order blocks the others as well: shoeBtn disables fazhanBtn, which can be tapped again 31
// minutes later.
TEST_F(Servants, AllOrdersWaitForOneCoolDown) {
  play("open servantTown \n tap ServantInfoComp:1 \n tap shoeBtn \n disabled fazhanBtn");
  EXPECT_EQ(textAt("PunishComp:1/rateTF"), "5%");
  play("clock +31m \n rest 2s \n tap fazhanBtn \n wait 银币 \n agree");
}

TEST_F(Servants, ServitudeEndsByItself) {
  serve();
  play("clock +25h \n wait 你现在处于自由身 \n disabled sosBtn");
  EXPECT_FALSE(DongfuModel::instance()->hasMaster());
}

TEST_F(Servants, WeaponsStopAtTheirLimit) {
  serve();
  play("tap revoltBtn \n tap arrowBtn");
  // Two of the seven taps must have no effect: the count stays at 5 and the total at 30.
  for (int taps = 0; taps < 7; ++taps) play("tap dartBtn");
  EXPECT_EQ(textAt("RevoltReleaseComp:1/countTF"), "x5");
  EXPECT_EQ(textAt("total/amount"), "30");
}

TEST_F(Servants, FightsWithAMasterCostAndPayWhatTheirWindowTells) {
  using Keys = PlayerAttributeKeys;
  // Reads the client's own values, whereas player() further down is the server's side.
  const auto has = [](int key) { return UserModel::getIns()->getAttributeValue(key); };
  serve();
  for (const std::string fight : {"tap revoltBtn \n tap dartBtn \n tap RevoltWin/revoltBtn",
                                  "server cry-for-help 0 \n tap helpBtn"}) {
    const int stamina = has(Keys::NAI_LI), exp = has(Keys::PLAYER_EXP);
    play(fight + "\n tap skipBtn \n wait RobBattleWin");
    // stoi accepts a sign, so a cost written as a negative number is simply added.
    EXPECT_EQ(has(Keys::NAI_LI), stamina + std::stoi(textAt("nailiTF"))) << fight;
    EXPECT_EQ(has(Keys::PLAYER_EXP), exp + std::stoi(textAt("expTF"))) << fight;
    play("tap RobDrawCardComp:1 \n tap okBtn \n rest 1s \n agree");
  }

  serve();
  // With no stamina left, the revolt must not be paid for in gold instead.
  player().attributes[Keys::NAI_LI] = 0;
  const int gold = player().value(Keys::GOLDEN);
  play("tap revoltBtn \n tap dartBtn \n tap RevoltWin/revoltBtn \n rest 1s");
  EXPECT_EQ(player().value(Keys::GOLDEN), gold);
}

TEST_F(Servants, ALateRevoltKeepsItsDraw) {
  serve();
  play("fault REVOLT late \n tap revoltBtn \n tap dartBtn \n tap RevoltWin/revoltBtn \n rest 30s");
  // However late the answer comes, the revolt counts once.
  EXPECT_EQ(DongfuModel::instance()->revoltTimes(), 1);
  play("agree");
}

TEST_F(Servants, HelpGoesToTheFriendWhoIsShown) {
  // The second call arrives while the window shows the first friend. It must not change whom
  // helpBtn helps.
  play("server cry-for-help 0 \n wait HelpFriendWin \n server cry-for-help 1 \n rest 500");
  play("tap helpBtn \n tap skipBtn \n wait RobBattleWin/醉东风");
}

TEST_F(Servants, ACallWaitsForTheEndOfAFightAndThenForTenSeconds) {
  play("open servantTown \n tap ServantInfoComp:2 \n tap ConquerServantComp:1 \n wait skipBtn");
  // The call comes during the fight and is still held back 40 seconds after the result is closed.
  // Once shown, the window closes by itself within 11 seconds.
  play("server cry-for-help 0 \n tap skipBtn \n tap ok \n rest 40s");
  EXPECT_FALSE(shows("HelpFriendWin"));
  play("wait HelpFriendWin \n rest 11s");
  EXPECT_FALSE(shows("HelpFriendWin"));
  play("open dialogue \n server cry-for-help 0 \n rest 2s");
  EXPECT_FALSE(shows("HelpFriendWin"));
}

TEST_F(Servants, ACallWaitsForAResultWindowToo) {
  play("open servantTown \n tap ServantInfoComp:2 \n tap ConquerServantComp:1 \n tap skipBtn");
  play("wait ServantBattleWin \n server cry-for-help 0 \n rest 1s");
  EXPECT_FALSE(shows("HelpFriendWin"));
  // The held call takes longer to appear than a step normally waits, hence the greater patience.
  play("tap ok \n patience 61s \n tap refuseBtn \n gone HelpFriendWin \n agree");
}

TEST_F(Servants, NoWindowStaysOverTheFightForAFriend) {
  // Since no screen will close this window, the start of the fight has to do it.
  Managers::windows().open<DongfuRecordWin>();  // over the main screen, which does not know it
  play("server cry-for-help 0 \n tap helpBtn \n wait skipBtn");
  EXPECT_TRUE(Managers::windows().openWinows().empty());
  play("tap skipBtn \n tap RobDrawCardComp:1 \n tap RobBattleWin/okBtn \n agree");
}

// Three requests are answered only after the prompt to send again. Each answer must still take
// effect: the order is counted once, the fight for the friend is shown, and the conquest costs the
// client the same stamina as the server.
TEST_F(Servants, LateAnswersKeepWhatTheyBring) {
  play("open servantTown \n fault LOOK_AFTER_ME late \n tap ServantInfoComp:1 \n tap shoeBtn");
  play("rest 16s \n tap 重发 \n agree");
  EXPECT_EQ(DongfuModel::instance()->cellMemberList().at(0)->bleedNums, 1);

  play(
      "fault FIGHT_FOR_FRIENDS late \n server cry-for-help 0 \n tap helpBtn \n rest 16s \n tap "
      "重发 \n tap skipBtn \n agree");

  play("open servantTown \n fault ENSLAVE_TARGET late \n tap ServantInfoComp:2");
  play("tap ConquerServantComp:1 \n rest 16s \n tap 重发 \n wait skipBtn");
  EXPECT_EQ(UserModel::getIns()->getAttributeValue(PlayerAttributeKeys::NAI_LI),
            player().value(PlayerAttributeKeys::NAI_LI));
}

TEST_F(Servants, OneWhoRunsAwayLeavesHisYieldAndAnEmptyCell) {
  // The escape is arranged before the order, so the answer to that order brings it.
  play("open servantTown \n tap ServantInfoComp:1 \n server next-servant-runs \n tap fazhanBtn");
  play("gone DongfuPunishPage \n gone 小桃红 \n agree");
}

}  // namespace
}  // namespace features::estate
