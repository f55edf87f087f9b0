/*
 * Plays the arena through its screens: challenges with won, lost, doubled and late answers, the
 * prestige shop, the declaration bubble, the countdown and the guide. Scripts tap and wait, then
 * the client's models are compared with the player kept by the test's server. Faults and clock
 * changes are set before the step they should affect. One last test checks the limits of an offer
 * without any screen.
 */
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/arena/ArenaModel.h"
#include "game/state/arena/ArenaUtil.h"
#include "game/state/arena/PrestigeOffer.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/highlight/UIModelGuideMgr.h"
#include "net/commands/ArenaCmd.h"
#include "support/GameTest.h"
#include "support/Toasts.h"

namespace features::arena {
namespace {

using Keys = PlayerAttributeKeys;

struct Arena : support::GameTest {
  static Ref<ArenaModel> model() { return ArenaModel::instance(); }
  // The player starts at rank 11 and this opponent holds rank 10, so a win moves him up by exactly
  // one place.
  void challengeNextUp() { play("open arena \n tap 渡口帮众 \n tap challengeBtn"); }
  void openShop() { play("open arena \n tap tab_2"); }
  // The list opens near the player's own rank. Five pulls of 500 downwards bring its upper end
  // into view, where the strongest opponent stands; the rest before them lets the page settle.
  void openAtTheTop() {
    play("open arena \n rest 1s");
    for (int i = 0; i < 5; ++i) play("drag 320 300 0 500");
  }
  // Compares the client's copy of each value with the server's. A reward that was added twice or
  // dropped on the client shows up here, whatever the amount was.
  void expectModelsLikeServer() {
    for (int key : {Keys::GOLDEN, Keys::SILVER, Keys::NAI_LI, Keys::PRESTIGE, Keys::ENERGY,
                    Keys::FIGHTING_CAPACITY})
      EXPECT_EQ(UserModel::getIns()->getAttributeValue(key), player().value(key)) << key;
  }
};

TEST_F(Arena, ANewBestRankIsToldOnceAlsoAfterADoubledAnswer) {
  play("fault ArenaCmd::ATTACK_TARGET doubled");
  challengeNextUp();
  play("tap skipBtn \n wait 第10名 \n tap 确定");
  // The rank before the fight must still be 11. Had the second answer been taken as a new fight,
  // it would have started from 10.
  EXPECT_EQ(model()->preArenaRank, 11);
  // The replay runs to the victory window again, which by then must come without the message about
  // the best rank.
  play("tap RobDrawCardComp:1 \n tap replayBtn \n tap skipBtn \n wait RobBattleWin");
  EXPECT_FALSE(shows("第10名"));
  play("tap RobDrawCardComp:1 \n tap okBtn \n wait ArenaChallengeRender");
  // The index counts from zero, so rank 10 is found at 9.
  EXPECT_EQ(model()->ownIndex(), 9);
  expectModelsLikeServer();
}

TEST_F(Arena, TheStrongerOneWins) {
  // One point short of the next level, so the experience from a single fight is enough to raise it
  // and LevelUpWin has to be passed on the way out.
  player().attributes[Keys::PLAYER_EXP] =
      LocalDataMgr::getCfg<ExpConfig>(player().level())->exp - 1;
  openAtTheTop();
  play("tap 独孤客 \n tap challengeBtn \n tap skipBtn \n wait 第1名 \n tap 确定");
  play("tap RobDrawCardComp:1 \n tap LevelUpWin/ok \n tap okBtn \n wait ArenaChallengeRender");
  expectModelsLikeServer();
}

TEST_F(Arena, ADefeatLeadsBackWithTheSameRank) {
  // Without equipment and with heroes of level 1 the fight is lost. The experience is again one
  // point short, because a defeat brings some too: the level window comes before the one for the
  // defeat.
  player().userEquipList.clear();
  for (const Ref<Hero>& hero : player().lineup()) hero->level = 1;
  player().attributes[Keys::PLAYER_EXP] =
      LocalDataMgr::getCfg<ExpConfig>(player().level())->exp - 1;
  openAtTheTop();
  play("tap 独孤客 \n tap challengeBtn \n tap skipBtn \n tap LevelUpWin/ok");
  play("tap RobBattleLoseWin/okBtn \n wait 渡口帮众");
  EXPECT_EQ(model()->playerArena->rank, 11);
  expectModelsLikeServer();
}

TEST_F(Arena, AChallengeThatWasSentAgainIsFoughtOnce) {
  play("fault ArenaCmd::ATTACK_TARGET late 12s");
  challengeNextUp();
  play("tap 重发 \n tap skipBtn \n wait 第10名 \n tap 确定");
  // The final rest gives the held-back first answer time to arrive after the repeated one has been
  // fought. The best rank must then still be 10 and the totals must match.
  play("tap RobDrawCardComp:1 \n tap okBtn \n wait ArenaChallengeRender \n rest 12s");
  EXPECT_EQ(model()->playerArena->bestRank, 10);
  expectModelsLikeServer();
}

TEST_F(Arena, WithoutStaminaTheConfirmationStays) {
  // Only the client's copy is lowered, so the shortage has to be noticed there. After it is
  // closed, the confirmation with its button must still be open.
  UserModel::getIns()->updateAttributeKeyByValue(Keys::NAI_LI, 1);
  challengeNextUp();
  play("wait energyShortage \n leave \n wait challengeBtn");
}

TEST_F(Arena, TheGuidePointsAtTheNextOneUpAndThenAtTheChallenge) {
  // Writes into the loaded table rows themselves, so both steps must be prepared before the guide
  // is started at 311.
  const auto step = [](int id, const std::string& view, const std::string& key) {
    GuideConfig& row = *LocalDataMgr::getCfg<GuideConfig>(id);
    row.viewName = view;
    row.compName = key;
  };
  step(311, "ArenaChallengeRollView", "V9_1");
  step(312, "ArenaChallengeSureView", "V9_2");
  GuideMgr::instance().setCurrentStep(311);
  play("open arena \n wait guideOverlay \n tap 525 600");  // the player's own card
  EXPECT_EQ(GuideMgr::instance().getCurrentStep(), 311);
  // The tap on the player's own card left the step at 311. This one hits the next opponent up and
  // moves it to 312; the challenge then moves it to 313.
  play("tap 322 400 \n wait guideOverlay");
  EXPECT_EQ(GuideMgr::instance().getCurrentStep(), 312);
  play("tap challengeBtn \n wait skipBtn");
  EXPECT_EQ(GuideMgr::instance().getCurrentStep(), 313);
  EXPECT_EQ(model()->playerArena->rank, 10);
}

TEST_F(Arena, TheBubbleOutlivesItsCardAndShowsANewDeclarationAtOnce) {
  play("open arena \n wait 渡口帮众");
  // Cuts the list down to the player's own entry, so the bubble can only belong to him. The update
  // that follows rebuilds the cards while the bubble goes on.
  model()->arenaTarget = {model()->arenaTarget[*model()->ownIndex()]};
  model()->updateArenaTarget();
  play("wait 请多指教");
  model()->updateArenaAnnounce("<b>来战");
  run(100);
  // The tag is expected in the text as typed, so a declaration is not read as markup. Only 100 ms
  // have passed, far less than the usual wait between two bubbles.
  EXPECT_EQ(textAt("wordTxt"), "<b>来战");
  play("rest 9s \n wait wordTxt \n tap tab_2 \n gone wordTxt");
}

TEST_F(Arena, AnEmptyOrForbiddenDeclarationIsNotSent) {
  support::Toasts toasts;
  // The first save has an empty text, the second a forbidden word. Each must raise its own
  // message, in this order and with no further one.
  play("open arena \n tap 云中客 \n tap saveBtn \n tap inputTxt \n type 代练 \n tap saveBtn");
  EXPECT_EQ(toasts.take(), (std::vector{textOf(3008), textOf(3011)}));
}

TEST_F(Arena, TheCountdownBeginsAnewAfterTheSettlement) {
  // The 70 seconds run past 22:00, so the count starts again at just under 24 hours. Only "23:59:"
  // is compared, as the exact second depends on how long the steps took.
  play("clock 21:59 \n open arena \n rest 70s");
  EXPECT_TRUE(textAt("countDownTxt").starts_with("23:59:")) << textAt("countDownTxt");
}

TEST_F(Arena, LuckyRanksAreAskedForAgainOnlyAroundTheSettlement) {
  // The request alone changes nothing; run() lets its answer arrive, and the time of that answer
  // is what luckRankReq() judges by.
  const auto fetch = [&] {
    request(ArenaCmd::LIST_LUCK_RANK);
    run();
  };
  EXPECT_TRUE(ArenaUtil::luckRankReq());
  fetch();
  play("clock 21:00");
  EXPECT_FALSE(ArenaUtil::luckRankReq());
  play("clock +12h");
  EXPECT_TRUE(ArenaUtil::luckRankReq()) << "on the next morning";
  // Ranks fetched at exactly 22:00 may still be the old ones, so they remain due. At 22:05 they
  // are due until fetched once more, and that answer is good enough to stop asking.
  play("clock 22:00");
  fetch();
  EXPECT_TRUE(ArenaUtil::luckRankReq());
  play("clock 22:05");
  EXPECT_TRUE(ArenaUtil::luckRankReq());
  fetch();
  EXPECT_FALSE(ArenaUtil::luckRankReq());
}

TEST_F(Arena, TheSceneComesBackOnTheTabThatWasLeft) {
  play("open arena \n tap tab_1 \n open ranks \n tap backBtn \n wait luckBtn");
}

TEST_F(Arena, AFightAfterAStepBackEndsInTheArena) {
  // The visit to the ranks leaves a step back in the history. The end of the fight must lead to
  // the arena, not to that other page.
  play("open arena \n open ranks \n tap backBtn \n tap 渡口帮众 \n tap challengeBtn");
  play("tap skipBtn \n tap 确定 \n tap RobDrawCardComp:1 \n tap okBtn \n wait arena");
}

TEST_F(Arena, AUsedUpOfferMakesRoomForItsSuccessor) {
  const std::string takeFirst = "tap convertBtn:1 \n tap okBtn \n wait GetItemPage \n leave";
  openShop();
  play(takeFirst);
  // The first exchange used up the offer in this place, so the 5 belongs to its successor. The
  // second exchange takes one of those and leaves 4.
  EXPECT_EQ(textAt("amountTxt:1"), textOf(3001, 5));
  play(takeFirst);
  EXPECT_EQ(textAt("amountTxt:1"), textOf(3001, 4));

  support::Toasts toasts;  // it has one a day
  play("tap convertBtn:1 \n tap okBtn \n wait ArenaConvertSureView");
  EXPECT_EQ(toasts.take(), std::vector{textOf(3003)});
}

TEST_F(Arena, TheLastOfferOfAGroupGoesAndWhatIsTooDearIsOff) {
  openShop();
  play("scroll list to 6000 \n tap 6000/convertBtn \n tap okBtn \n wait GetItemPage \n leave");
  // The finished offer must be gone from the list. Buying more of the next one then spends so much
  // prestige that even the offer marked 150 cannot be paid and its button is off.
  play(
      "gone 6000 \n tap 1500/convertBtn \n tap add10Btn \n tap okBtn \n wait GetItemPage \n leave");
  play("disabled 150/convertBtn");
}

TEST_F(Arena, ALateExchangeKeepsItsGoodsAndItsCount) {
  constexpr int Pill = 2019;
  openShop();
  // The rest is long enough for the late answer to come in. The goods must then equal the server's
  // count, and the offer must have gone down by one only.
  play("fault ArenaCmd::SWOP_GOODS late \n tap 进阶丹/convertBtn \n tap okBtn \n rest 30s");
  EXPECT_EQ(AllItemUtil::getItemCount(ItemType::ITEM, Pill), player().count(ItemType::ITEM, Pill));
  EXPECT_EQ(PrestigeOffer::all().at(1).left(), 4);
  expectModelsLikeServer();
}

TEST_F(Arena, AJumpBringsTheSoughtOfferIntoView) {
  // The mark has to be set before the page is visited, since the page looks for it while opening.
  // Using the offer removes it.
  UIModelGuideMgr::instance().setGuideCls(pages::arena.type(), "1_6|401");
  pages::arena.visit(pages::ArenaTab::TYPE_CONVERT);
  play("wait jumpMark \n tap 6000/convertBtn \n gone jumpMark");
}

TEST(PrestigeOffers, TheMostOfOneExchangeKeepsToBothLimitsAndToAByte) {
  struct Case {
    int daily, lifetime, today, total, most;
  };
  // A limit of 0 means none, and the smaller remainder wins: daily 5 with none today and lifetime
  // 6 with 5 used leaves min(5, 1) = 1. The result is capped at 127, the most a signed byte holds,
  // so a daily limit of 500 still gives 127.
  for (const Case& it : {Case{0, 0, 9, 9, 127},
                         {5, 0, 2, 9, 3},
                         {0, 4, 1, 1, 3},
                         {2, 9, 2, 2, 0},
                         {5, 6, 0, 5, 1},
                         {500, 0, 0, 0, 127}}) {
    const auto row = make<PrestigeSwopConfig>();
    row->dailyAmount = it.daily;
    row->totalAmount = it.lifetime;
    EXPECT_EQ((PrestigeOffer{row, it.today, it.total}.maximum()), it.most);
  }
}

}  // namespace
}  // namespace features::arena
