/*
 * Checks the hub of the trials: its daily windows, the boss slot, the badges and the ways into a
 * challenge. Tests open the hub, put used attempts into ActivityModel through record() and then
 * read the slots or ask a ChallengeEntry to enter. An entry is judged by what follows, which is a
 * notice, a page or a running fight.
 */
#include "features/trials/ChallengeEntry.h"
#include "features/trials/LilianView.h"
#include "fight/replay/FightMgr.h"
#include "game/state/Pages.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"

namespace features::trials {
namespace {

struct Trials : support::GameTest {
  // Stores how many attempts are used and the mode reached, then announces the change so that open
  // views draw themselves again.
  static void record(int challenge, int amount, int mode) {
    auto info = make<DailyActivityInfo>();
    info->activityId = challenge;
    info->amount = amount;
    info->mode = mode;
    ActivityModel::ins()->updateDailyInfo({info});
    ActivityModel::ins()->updateActivityInfo();
  }
};

TEST_F(Trials, CountsToTheNextChangeOfTheDaysWindows) {
  struct Case {
    std::string clock;
    bool isOpen;
    int endHour;
  };
  for (const Case& each : {Case{"07:59", false, 8},
                           {"08:00", true, 10},
                           {"10:00", false, 20},
                           {"20:59", true, 21},
                           {"21:00", false, 24 + 8}}) {
    play("clock " + each.clock + "\n rest 1s");
    // A window is an hour, a minute and a length in minutes: 8:00 to 10:00 and 20:00 to 21:00. The
    // start belongs to it and the end does not. While closed, the end is the next opening; after
    // the last window that is 8 o'clock tomorrow, hour 24 + 8 = 32.
    const Phase phase = phaseOf({{8, 0, 120}, {20, 0, 60}});
    EXPECT_EQ(phase.isOpen, each.isOpen) << each.clock;
    EXPECT_EQ(phase.end, ActivityUtil::timeDate(each.endHour, 0)) << each.clock;
  }
  EXPECT_EQ(phaseOf({}).end, 0);
}

TEST_F(Trials, TheBossSlotFollowsItsWindowAndItsHealth) {
  // Less than a minute is left before the boss appears, so the text counts seconds alone, and a
  // patience of 70 seconds is enough to see the window open.
  play("clock 00:29 \n open trials \n rest 1s");
  EXPECT_TRUE(textAt("item_8/countTxt").starts_with("00:00:"));
  EXPECT_FALSE(shows("liveMark"));
  play("patience 70s \n wait 激战中 \n wait liveMark");
  ActivityModel::ins()->bossHP = 0;
  ActivityModel::ins()->updateBossInfo();
  run(3000);  // asking again would bring it back to life
  EXPECT_FALSE(shows("liveMark"));
}

TEST_F(Trials, BadgesAddUpTheAttemptsThatAreLeft) {
  play("open trials \n rest 1s");
  EXPECT_EQ(textAt("item_11/tipMC/countTxt"), "4");
  // Five used attempts are more than there are. They must count as none left: the badge falls from
  // 4 to 2, where plain subtraction would give 4 - 5 = -1 and eat up the other challenge's
  // attempts.
  record(ActivityType::ACTIVITY_SLIVER, 5, 0);
  run();
  EXPECT_EQ(textAt("item_11/tipMC/countTxt"), "2");
  record(ActivityType::ACTIVITY_WAKAN, 2, 0);
  run();
  EXPECT_FALSE(shows("item_11/tipMC"));
}

TEST_F(Trials, TheGuideFindsASlotByItsName) {
  play("open trials \n rest 1s");
  const auto hub = pages::trials.view().as<LilianView>();
  EXPECT_EQ(hub->switchFun(LilianStep::VIEW_BTN, "9")->parent()->name(), "item_9");
  // An unknown slot and a step that is not about slots must both give null rather than some other
  // button.
  EXPECT_FALSE(hub->switchFun(LilianStep::VIEW_BTN, "2"));
  EXPECT_FALSE(hub->switchFun(LilianStep::LILIAN_VIEW, "9"));
}

TEST_F(Trials, AnEntryIsRefusedForAModeNotReachedAndWithoutGold) {
  play("open trials \n rest 1s");
  const ChallengeEntry entry{ActivityType::ACTIVITY_TREASURE, false};
  // With mode 1 reached, 3 is refused for its difficulty. Mode 2 passes that check, so that the
  // gold, set to 0 in between, is what stops it.
  record(entry.challenge, 0, 1);
  entry.enterTreasure(3);
  play("wait 请先通过" + textOf(2002) + "难度");
  UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::GOLDEN, 0);
  entry.enterTreasure(2);
  play("wait goldShortage");
}

TEST_F(Trials, ATicketAloneLetsThePlayerIn) {
  play("open trials \n rest 1s");
  // The free attempts are used up and the badge is hidden, yet the slot still says that the
  // challenge can be entered, because a ticket is left.
  record(ActivityType::ACTIVITY_WAKAN, 2, 0);
  play("tap 资源试炼 \n wait wakan/可以挑战");
  EXPECT_FALSE(shows("wakan/tipMC"));
  ChallengeEntry{ActivityType::ACTIVITY_WAKAN, true}.enterResource();
  EXPECT_TRUE(walker().runUntil([] { return fight::FightMgr::instance().fighting(); }, 5000));
}

struct NewcomersTrials : support::GameTest {
  NewcomersTrials() : GameTest("newcomer") {}
};

TEST_F(NewcomersTrials, WithoutAttemptsOrTicketsNothingIsEntered) {
  play("open trials \n rest 1s");
  // Here the newcomer's attempts are used up too, and without a ticket the entry ends in a notice.
  // The second challenge stays disabled until level 16.
  Trials::record(ActivityType::ACTIVITY_SLIVER, 2, 0);
  ChallengeEntry{ActivityType::ACTIVITY_SLIVER, true}.enterResource();
  play("wait 没有挑战令 \n open resourceTrials \n disabled silver/btn \n wait 16级开启");
}

}  // namespace
}  // namespace features::trials
