/*
 * Plays the home screen and what opens from it: menus, gift and record tips, the next feature,
 * recovery of missed resources, renaming and settings. State is changed either by play() steps, as
 * a player taps, or directly in UserModel and ActivityModel. What is then shown is compared with
 * the models, the server's player or the pages noted by spies. After a direct change, run() or a
 * wait gives the screen time to follow.
 */
#include <gmock/gmock.h>

#include "data/types/ConstantType.h"
#include "data/types/HabitType.h"
#include "game/state/Pages.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/DailyActUtil.h"
#include "game/state/device/LocalNotifyMgr.h"
#include "game/state/player/BackResUtil.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/UserModel.h"
#include "home/LevelTip.h"
#include "home/parts/MainMenuView.h"
#include "home/parts/MenuProxy.h"
#include "net/PollMgr.h"
#include "net/commands/NoticeCmd.h"
#include "runtime/devices/Loop.h"
#include "support/GameTest.h"
#include "support/PageSpies.h"

namespace home {
namespace {

using testing::ElementsAre;
using testing::StartsWith;

struct HomeScreens : support::GameTest {
  static void setAttribute(int key, int value) {
    UserModel::getIns()->updateAttributeKeyByValue(key, value);
  }
  static Ref<MainMenuView> menu() { return Managers::guis().getGuiByClass<MainMenuView>(); }
};

TEST_F(HomeScreens, KeepTheirPartsAndPollOnlyWhileTheStripShows) {
  const Ref<MainMenuView> before = menu();
  // An empty list hides the parts, and the polling for broadcasts has to stop with them. The menu
  // found again below must be the same object, so hiding may not rebuild it.
  MenuProxy::handle({});
  EXPECT_FALSE(shows("MainAnnounceView") || shows("MainInfoView") || shows("MainMenuView"));
  EXPECT_FALSE(PollMgr::instance().contains(NoticeCmd::SYSTEM_BROADCAST));

  MenuProxy::handle({MenuProxy::MENU, MenuProxy::POST});
  EXPECT_EQ(menu(), before);
  EXPECT_TRUE(shows("MainMenuView"));
  EXPECT_FALSE(shows("MainInfoView"));
  EXPECT_TRUE(PollMgr::instance().contains(NoticeCmd::SYSTEM_BROADCAST));
}

TEST_F(HomeScreens, LeadToTheirFeaturesAndCloseThePopUpMenu) {
  support::PageSpies spies;
  spies.watch<pages::heroes, pages::bag, pages::souls, pages::trials, pages::ranks,
              pages::powerCheck>();
  const std::pair<std::string, std::string> ways[] = {
      {"partner", "heroes"},       {"bag", "bag"},
      {"muhon", "souls"},          {"exeperience", "trials"},
      {"MainScene/rank", "ranks"}, {"calPower", "powerCheck"}};
  for (const auto& [button, page] : ways) {
    // calPower is tapped on the home screen itself; for the others the pop-up menu is opened
    // first.
    if (button != "calPower") play("tap popMenu");
    play("tap " + button);
    EXPECT_THAT(spies.take(), ElementsAre(StartsWith(page)));
    pages::mainScene.visit();
    // Back home the pop-up menu has to be closed, or the next round's tap on popMenu would meet it
    // still open.
    play("wait MainScene/chat \n gone closeMenu \n gone PlayerInfoView");
  }
}

TEST_F(HomeScreens, SayWhenAllWelfareGiftsAreClaimed) {
  const Ref<ActivityModel> model = ActivityModel::ins();
  const auto claimAll = [](std::vector<int>& claimed, const auto& rows) {
    for (const auto& row : rows) claimed.push_back(row->id);
  };
  claimAll(model->playerActivity->levelRewards,
           LocalDataMgr::getAllCfgsByName<LevelRewardConfig>());
  claimAll(model->playerActivity->kaifuReward, LocalDataMgr::getAllCfgsByName<KaiFuRewardConfig>());
  // Unlike the lists above, this is one id, that of the last gift claimed; the number of rows
  // equals it as long as the ids run from 1.
  model->onLineAwardId = LocalDataMgr::getAllCfgsByName<OnlineGiftConfig>().size();
  play("tap giftGroup \n wait 福利已全部领取 \n wait MainScene/giftGroup");
}

TEST_F(HomeScreens, OfferTheGuideOnlyWhatCanBeTapped) {
  // Two menus answer the same key with different buttons: exeperience on the home menu, bag on the
  // pop-up menu, and nothing once that is closed.
  EXPECT_EQ(menu()->switchFun("V8", "")->name(), "exeperience");
  play("tap popMenu");
  auto* popMenu =
      dynamic_cast<IGuide*>(const_cast<Node*>(&*sight().find("MainPopMenuView").front()));
  EXPECT_EQ(popMenu->switchFun("V8", "")->name(), "bag");
  play("tap closeMenu");
  EXPECT_FALSE(popMenu->switchFun("V8", ""));
}

TEST_F(HomeScreens, BringTheMenuBackAfterItMovedOut) {
  const double top = menu()->y();
  menu()->updateData({UpdateType::UPDATE_RECRUIT_RESULT_MOVE});
  run(200);
  EXPECT_GT(menu()->y(), top);
  // Comes while the menu is out of place. A move that took the present y for home would end lower
  // than top.
  menu()->updateData({UpdateType::UPDATE_RECRUIT_RESULT_MOVE});
  run(1000);
  EXPECT_EQ(menu()->y(), top);
  play("tap popMenu");
}

/// Whatever topic the change comes with.
TEST_F(HomeScreens, LightTheFeaturesThatOpenMeanwhile) {
  play("login newcomer \n login newcomer \n wait MainScene");
  const auto estate = dynamic_cast<Button*>(sight().find("abode").front());
  EXPECT_FALSE(shows("exeperience/redDot"));
  EXPECT_TRUE(estate->pale());
  setAttribute(PlayerAttributeKeys::PLAYER_LEVEL, 40);
  play("wait exeperience/redDot \n wait level/redDot");
  EXPECT_FALSE(estate->pale());
}

TEST_F(HomeScreens, LightTheHallOnlyForWhatCanBeClaimed) {
  constexpr double Hour = 3600000;
  const double now = Managers::maintimes().time();
  const auto race = make<ActivityDetail>();
  race->activityId = 77;
  race->type = ActivityType::RANK;
  race->conditions = "1_1_10";
  const auto own = make<PlayerActivityRankVO>();
  own->playerId = UserModel::getIns()->playerId;
  own->rank = 1;
  // Puts the player at rank 1, so that the times alone decide below.
  ActivityModel::ins()->activityRankHash.put(race->activityId, {own});
  ActivityModel::ins()->activityDetailHash.clear();
  ActivityModel::ins()->activityDetailHash.put(race->type, {race});
  // Both are offsets in milliseconds from now. The hall lights between close and end: closed an
  // hour ago with an hour left does, still running or already ended does not.
  const auto lights = [&](double close, double end) {
    race->closeTime = now + close;
    race->endTime = now + end;
    return DailyActUtil::anyOf(ActivityType::RANK, &DailyActUtil::getRankTips);
  };
  EXPECT_FALSE(lights(Hour, 2 * Hour));
  EXPECT_TRUE(lights(-Hour, Hour));
  EXPECT_FALSE(lights(-2 * Hour, -Hour));
}

TEST_F(HomeScreens, LineUpTheRecordTipsThatAreSet) {
  // Bits 5 and 7 make 160 and bring up the arena and escort tips, the second 71 to the left of the
  // first.
  play("server set-state " + std::to_string(1 << 5 | 1 << 7) + "\n wait EscortRecordTipsBtn");
  EXPECT_FALSE(shows("RobRecordTipsBtn"));
  EXPECT_EQ(sight().find("ArenaRecordTipsBtn").front()->x(), 0);
  EXPECT_EQ(sight().find("EscortRecordTipsBtn").front()->x(), -71);

  support::PageSpies spies;
  spies.watch<pages::escortRecords>();
  play("tap EscortRecordTipsBtn \n gone EscortRecordTipsBtn");
  EXPECT_THAT(spies.take(), ElementsAre("escortRecords 3"));
}

TEST_F(HomeScreens, AnnounceTheNextFeature) {
  play("login newcomer \n login newcomer");  // a first login ends in the first chapter
  EXPECT_THAT(nextFeatureTip(), StartsWith("下一级开放<font color='#00ff00'>"));
  // Finds the highest opening level below the level cap; features at or above the cap do not
  // count. Two levels before it the tip has to say 2.
  int last = 0;
  for (const auto& row : LocalDataMgr::getAllCfgsByName<OpenLevelConfig>()) {
    if (constant(row->id) < constant(ConstantType::PLAYER_MAX_LEVEL))
      last = std::max(last, constant(row->id));
  }
  setAttribute(PlayerAttributeKeys::PLAYER_LEVEL, last - 2);
  EXPECT_THAT(nextFeatureTip(), StartsWith("2级后开放"));
  run();
  EXPECT_THAT(textAt("lvTips"), StartsWith("2级后开放"));
  // At the last opening level nothing more is to come. The largest int has to give the same,
  // though adding 1 to it would overflow.
  for (const int level : {last, std::numeric_limits<int>::max()}) {
    setAttribute(PlayerAttributeKeys::PLAYER_LEVEL, level);
    EXPECT_EQ(nextFeatureTip(), "") << level;
  }
}

TEST_F(HomeScreens, OfferBuyingBackOnlyForAWholeRecovery) {
  const Ref<UserModel> user = UserModel::getIns();
  const int whole = constant(ConstantType::BACK_ENERGY_EVERYTIMES);
  user->backResNum.clear();
  for (int missed : {whole - 1, whole}) {
    user->backResNum.put(BackResourcesType::ENERGY, missed);
    user->updateBackResources();
    run();
    EXPECT_EQ(shows("MainScene/backRes"), missed == whole);
  }
  // At VIP level 0 the button on the home screen goes; the one in the player's window stays but
  // answers with a message instead of BackResWin.
  setAttribute(PlayerAttributeKeys::VIP_LEVEL, 0);
  play(
      "gone MainScene/backRes \n tap infoArea \n tap PlayerInfoView/backRes \n wait 可找回资源 \n "
      "gone BackResWin");
}

TEST_F(HomeScreens, LightOnlyRecoveriesOfWhatWasMissed) {
  play("tap infoArea \n tap PlayerInfoView/backRes \n wait BackResWin");
  const auto miss = [](int energy, int stamina, int fruit) {
    const Ref<UserModel> user = UserModel::getIns();
    user->backResNum.put(BackResType::ENERGY, energy);
    user->backResNum.put(BackResType::NAI_LI, stamina);
    user->backResNum.put(BackResType::FRUIT, fruit);
    user->updateBackResources();
  };
  const int energy = constant(ConstantType::BACK_ENERGY_EVERYTIMES),
            stamina = constant(ConstantType::BACK_NAILI_EVERYTIMES);
  // Before a choice, one missed fruit lights both buttons. With energy chosen the amounts decide:
  // energy has a whole recovery, stamina is one short.
  miss(energy, stamina - 1, 1);
  play("lit backEnergy \n lit backNaili \n tap energyBtn \n lit backEnergy \n pale backNaili");
  // Now the other way round, and with no fruit missed both turn pale once fruit is chosen.
  miss(energy - 1, stamina, 0);
  play("pale backEnergy \n lit backNaili \n tap fruitBtn \n pale backEnergy \n pale backNaili");
}

TEST_F(HomeScreens, StopTheCountdownWhenEnergyIsFilled) {
  play("tap infoArea");
  EXPECT_THAT(textAt("fullEnergy"), StartsWith("00:59:"));
  setAttribute(PlayerAttributeKeys::ENERGY, 130);
  run(3000);
  EXPECT_EQ(textAt("fullEnergy"), "00:00:00");
}

TEST_F(HomeScreens, LetThePlayerOutWhenTheRecoveryIsRefused) {
  play(
      "fault LOAD_ATTRIBUTE_RECOVER_INFO refused \n tap infoArea \n tap closeBtn \n gone "
      "PlayerInfoView");
}

TEST_F(HomeScreens, CheckANewNameBeforeTheySendIt) {
  play(
      "tap infoArea \n tap changeName \n tap inputName \n type 一二三四五六七八 \n tap ok \n gone "
      "UserChangeNameWin");
  // Eight characters were typed and six are kept.
  EXPECT_EQ(player().name, "一二三四五六");
  play("tap changeName");
  // Both names are refused and the server keeps the old one. The rest lets the message go, so that
  // the second wait is not met by the first one's.
  for (const std::string name : {"小客服", "风_林"})
    play("tap inputName \n type " + name + "\n tap ok \n wait 非法字符 \n rest 3s");
  play("tap inputName");
  EXPECT_EQ(textAt("inputName"), "");
  EXPECT_EQ(player().name, "一二三四五六");
}

TEST_F(HomeScreens, KeepTheSettings) {
  auto habit = [](int id) { return HabitMgr::instance().getHabitById(id); };
  play("tap popMenu \n tap settingUp \n tap 世界魔王/btn \n tap soundBtn");
  EXPECT_FALSE(LocalNotifyMgr::instance().getNotifySetting(3));
  EXPECT_TRUE(SoundManager::instance().muted());
  EXPECT_TRUE(habit(HabitType::SOUND_STATE).flag());
  play("tap soundBtn");

  // The drags add up: 260 to the right gives 40, 4 back gives 39, and 460 further back gives 20.
  for (const auto& [by, rate] : {std::pair{260, 40}, {-4, 39}, {-460, 20}}) {
    play("drag deviceQualityBar " + std::to_string(by) + " 0");
    EXPECT_EQ(Loop::instance().frameRate(), rate);
    EXPECT_EQ(habit(HabitType::FRAME_RATE).integer(), rate);
  }
  // The loop is shared and would go on at 20 after this scenario.
  Loop::instance().setFrameRate(30);
}

}  // namespace
}  // namespace home
