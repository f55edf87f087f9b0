/*
 * Checks how the campaign's model completes and updates what the server tells about chapters,
 * stages and elite stages, and how DungeonUtil derives stars, maps, prices and pages from it.
 * Tests write progress as pairs of id and stars, feed it in through reach, load or loadElite,
 * change it through wins and read it back in the same form. Chapters have to be reached and their
 * stages loaded before a win can be noted, since win looks the stage's record up in the model. The
 * later tests go through the utility's dialogs and watch which pages open and which commands are
 * sent.
 */
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "support/Alert.h"
#include "support/StateTest.h"

namespace {

using namespace game;
using testing::ElementsAre;
using testing::IsEmpty;
using Progress = std::vector<std::pair<int, int>>;  // ids and stars

template <class T>
std::vector<Ref<T>> recordsOf(const Progress& progress) {
  std::vector<Ref<T>> records;
  for (auto [id, stars] : progress) {
    records.push_back(make<T>());
    records.back()->baseID = id;
    records.back()->starLevel = stars;
  }
  return records;
}

template <class T>
Progress progressIn(const std::vector<Ref<T>>& records) {
  Progress progress;
  for (const auto& record : records) progress.emplace_back(record->baseID, record->starLevel);
  return progress;
}

/// Chapters 2 (stages 41 to 43) and 3 (44) under building 1, chapter 4 (45) under building 2.
struct CampaignState : support::StateTest {
  CampaignState() {
    rows("DungeonConfig", {"id", "screen", "extraAmount"}, {{2, 1, 20}, {3, 1, 0}, {4, 2, 0}});
    // Stage 42 stands before 41, so the order of the stages has to come from the ids. Each ratio
    // above 0 is a star that can be won, whatever its size: stages 41, 42 and 43 offer 1, 3 and 2,
    // which makes 6 for chapter 2.
    rows("PointConfig", {"id", "dungeonId", "type", "dailyAmount", "ratio1", "ratio2", "ratio3"},
         {{42, 2, 2, 5, 1, 1, 1},
          {41, 2, 3, 5, 5, 0, 0},
          {43, 2, 1, 5, 1, 1, 0},
          {44, 3, 1, 5, 1, 0, 0},
          {45, 4, 1, 5, 1, 0, 0}});
    // Buildings 1 and 2 have two elite stages each and building 3 has one, so stages 2 and 4 are
    // the last of their buildings.
    rows("EliteDungeonConfig", {"id", "screen", "ratio1"},
         {{1, 1, 1}, {2, 1, 1}, {3, 2, 1}, {4, 2, 1}, {5, 3, 1}});
    rows("DungeonScreenConfig", {"id", "position"}, {{1, "2330_40"}, {2, "1700_90"}});
  }

  void reach(const Progress& chapters) {
    model->updateDungeonInfo(recordsOf<DungeonInfo>(chapters));
  }
  void load(int chapter, const Progress& stages) {
    model->updatePointInfo(chapter, recordsOf<PointInfo>(stages));
  }
  void loadElite(const Progress& stages, const char* attacks = "") {
    auto player = make<PlayerDungeon>();
    player->elitePointInfos = recordsOf<ElitePointInfo>(stages);
    player->eliteAttacksInfo = attacks;
    model->setPlayerDungeonVO(player);
  }
  // The stage must be listed already, as one that was told or as the next one that the model has
  // added.
  void win(int stage, int mode) {
    model->checkOutNormalDungeon(model->getPointInfoByBaseID(stage), mode);
  }
  Progress chapters() { return progressIn(model->getDungeonInfoArr()); }
  // Throws when the chapter's stages were never loaded, so a test can't mistake that for an empty
  // chapter.
  Progress stages(int chapter) {
    return progressIn(model->getPointInfoArrByBaseID(chapter).value());
  }
  Progress elite() { return progressIn(model->playerDungeonVO()->elitePointInfos); }

  const Ref<DungeonModel> model = DungeonModel::ins();
};

// Stages come out sorted by id, and one with 0 stars follows when the last one told has been won.
// If the last one still has 0 stars, it is itself the stage to fight.
TEST_F(CampaignState, AddsTheStageThatCanBeFoughtNext) {
  const std::pair<Progress, Progress> cases[] = {
      {{}, {{41, 0}}},
      {{{42, 0}, {41, 2}}, {{41, 2}, {42, 0}}},
      {{{41, 2}, {42, 1}}, {{41, 2}, {42, 1}, {43, 0}}},
      {{{43, 1}}, {{43, 1}}},  // the next is another chapter's
  };
  for (const auto& [told, kept] : cases) {
    load(2, told);
    EXPECT_EQ(stages(2), kept);
  }
  EXPECT_THAT(topics(), ElementsAre("UPDATE_LOAD_POINT_INFO"));
  // Chapter 9 isn't in the table, and loading it must not create an empty entry.
  load(9, {});
  EXPECT_FALSE(model->getPointInfoArrByBaseID(9));
}

// Others may hold on to a record, so new stars are written into the one that exists. Its
// referenceInfo survives too, although the record that brings the news has none.
TEST_F(CampaignState, AStageThatIsToldAnewStaysTheSameRecord) {
  load(2, {{41, 1}});
  const Ref<PointInfo> won = model->getPointInfoByBaseID(41);
  const Ref<PointInfo> next = model->getPointInfoByBaseID(42);
  // Set on the old record only, to see later whether it was replaced.
  won->referenceInfo = make<PointReferenceVO>();
  load(2, {{41, 2}, {42, 1}});
  EXPECT_EQ(stages(2), (Progress{{41, 2}, {42, 1}, {43, 0}}));
  EXPECT_EQ(model->getPointInfoByBaseID(41), won);
  EXPECT_EQ(model->getPointInfoByBaseID(42), next);
  EXPECT_TRUE(won->referenceInfo);
}

TEST_F(CampaignState, AFirstWinOpensTheNextStageAndOnlyHigherWinsCount) {
  // Chapter 1 has no row in the table and is dropped from the list.
  reach({{1, 3}, {2, 1}});
  load(2, {{41, 1}});
  win(42, 1);
  // The id is taken out and reset to -1, so the check at the end shows that no later win has set
  // it again.
  EXPECT_EQ(std::exchange(model->pointsMovieID, -1), 43);
  win(42, 2);
  win(42, 2);
  win(42, 1);
  // The chapter was told with 1 star. The first win adds one and the win in mode 2 another, which
  // makes 3. Repeating mode 2 or going back to mode 1 adds nothing.
  EXPECT_EQ(stages(2), (Progress{{41, 1}, {42, 2}, {43, 0}}));
  EXPECT_EQ(chapters(), (Progress{{2, 3}}));
  EXPECT_EQ(model->pointsMovieID, -1);
}

// New chapters are put in front. Chapter 3 belongs to the same building as chapter 2, so the
// building's id stays -1 there, and it becomes 2 when the win in chapter 3 opens chapter 4.
TEST_F(CampaignState, TheLastStageOpensTheNextChapterAndPerhapsItsBuilding) {
  reach({{2, 2}});
  load(2, {{43, 0}});
  win(43, 1);
  EXPECT_EQ(chapters(), (Progress{{3, 0}, {2, 3}}));
  EXPECT_EQ(model->passDungeonID, 2);
  EXPECT_EQ(model->buildingLevelMovieID, -1);
  // Opening a chapter lists only the chapter. Its stages are there once they have been loaded.
  EXPECT_FALSE(model->getPointInfoArrByBaseID(3));

  load(3, {});
  win(44, 1);
  EXPECT_EQ(model->buildingLevelMovieID, 2);
  load(4, {});
  win(45, 1);  // the end of the campaign
  EXPECT_EQ(chapters(), (Progress{{4, 1}, {3, 1}, {2, 3}}));
  // No chapter follows the fourth, so the id of the passed one keeps its last value.
  EXPECT_EQ(model->passDungeonID, 3);
}

// Told stages come first, sorted by id. Then comes the one after the highest, with 0 stars if the
// table has it, and then every lower stage that wasn't told, downwards and with 3 stars. Told 4
// and 1, the list goes on with 5, 3 and 2.
TEST_F(CampaignState, CompletesTheEliteStages) {
  const std::pair<Progress, Progress> cases[] = {
      {{}, {{1, 0}}},
      {{{4, 1}, {1, 1}}, {{1, 1}, {4, 1}, {5, 0}, {3, 3}, {2, 3}}},
      {{{32767, 1}}, {{32767, 1}, {5, 3}, {4, 3}, {3, 3}, {2, 3}, {1, 3}}},
      {{{5, 1}, {3, 1}}, {{3, 1}, {5, 1}, {4, 3}, {2, 3}, {1, 3}}},
  };
  for (const auto& [told, kept] : cases) {
    // The attacks are entries of id and count between bars. Empty entries are passed over, and the
    // 9 without a count reads as 0 attacks.
    loadElite(told, "|4_2||9");
    EXPECT_EQ(elite(), kept);
  }
  EXPECT_EQ(model->getNewestElitePointVO()->baseID, 5);
  // Stages 1 and 2 are both on record with 3 stars here, but the building has only 2 to give.
  EXPECT_EQ(DungeonUtil::calEliteScreenStar(1).currentStar, 2) << "more than can be had";
  EXPECT_EQ(model->getEliteInfoAtks(4), 2);
  EXPECT_EQ(model->getEliteInfoAtks(9), 0);
}

// The second win of stage 1 neither adds a star nor lists stage 2 again. Stage 3, which the win of
// stage 2 opens, lies in building 2, and so that building's id is noted.
TEST_F(CampaignState, AnEliteWinGivesOneStarAndOpensTheNextOnce) {
  loadElite({{1, 0}});  // stage 2 is listed already
  model->checkOutEliteDungeon(1, 1);
  model->checkOutEliteDungeon(1, 1);
  EXPECT_EQ(elite(), (Progress{{1, 1}, {2, 0}}));
  EXPECT_EQ(model->buildingEliteMovieID, -1);
  model->checkOutEliteDungeon(2, 1);
  EXPECT_EQ(model->playerDungeonVO()->eliteStars, 2);
  EXPECT_EQ(model->buildingEliteMovieID, 2);
  EXPECT_THAT(DungeonUtil::calEliteScreenID(), ElementsAre(1, 2));
  const LevelScreenStarData stars = DungeonUtil::calEliteScreenStar(2);
  EXPECT_EQ(std::tuple(stars.isOpen, stars.currentStar, stars.totalStar), std::tuple(true, 0, 2));
}

// The sum for building 1 covers chapters 2 and 3: 4 + 1 stars of 6 + 1.
TEST_F(CampaignState, TheMapShowsWhatIsReached) {
  EXPECT_THAT(DungeonUtil::getLevelMap(DungeonUtil::NORMAL), IsEmpty());
  reach({{2, 4}, {3, 1}});
  EXPECT_THAT(DungeonUtil::getLevelMap(DungeonUtil::ELITE),
              ElementsAre("resource/img/levelMap/eliteLevelMap1.img"));
  const LevelScreenStarData stars = DungeonUtil::calNormalScreenStar(1);
  EXPECT_EQ(std::tuple(stars.isOpen, stars.currentStar, stars.totalStar), std::tuple(true, 5, 7));
  EXPECT_FALSE(DungeonUtil::calNormalScreenStar(2).isOpen);

  // Only chapter 4 is told, yet both buildings count as reached, since the first comes before the
  // second.
  reach({{4, 0}});
  EXPECT_THAT(DungeonUtil::calScreenID(), ElementsAre(1, 2));
  EXPECT_EQ(DungeonUtil::getMapWidth(), 1500);
  EXPECT_EQ(DungeonUtil::getLevelMap(DungeonUtil::NORMAL).size(), 3);
}

// The status holds one bit for each of the boxes at 10, 20 and 30 stars. With 30 stars and status
// 6, the second and third are taken and the first is still due, while 7 means that all three are
// taken.
TEST_F(CampaignState, MarksStarBoxesThatAreDue) {
  const std::tuple<int, int, bool> cases[] = {{9, 0, false},  {10, 0, true}, {20, 1, true},
                                              {20, 3, false}, {30, 6, true}, {30, 7, false}};
  for (auto [stars, taken, due] : cases) {
    reach({{3, stars}});
    model->getDungeonInfoVoByBaseID(3)->rewardStatus = taken;
    EXPECT_EQ(DungeonUtil::dungeonBoxGetByScrrenID(1), due) << stars << " " << taken;
    // No chapter of building 2 has been reached, so nothing can be due there.
    EXPECT_FALSE(DungeonUtil::dungeonBoxGetByScrrenID(2));
  }
}

// Chapter 2 counts only with all its 6 stars. Chapter 3 has its single star but an extraAmount of
// 0 in the table, which means that it has no such reward.
TEST_F(CampaignState, CountsForTheExtraRewardOnlyWithAllStars) {
  const std::tuple<int, int, int, int> cases[] = {{2, 41, 5, 0}, {2, 41, 6, 10}, {3, 44, 1, 0}};
  for (auto [chapter, stage, stars, counted] : cases) {
    reach({{chapter, stars}});
    DungeonUtil::handlerDungeonExtraAmount(stage, 10);
    EXPECT_EQ(model->getDungeonInfoVoByBaseID(chapter)->extraAmount, counted);
  }
}

// Levels 1 and 2 are complete and level 3 is under way: 100 + 200 + 50.
TEST_F(CampaignState, SumsTheExperienceOfLowerLevels) {
  rows("ExpConfig", {"id", "exp"}, {{1, 100}, {2, 200}, {3, 400}});
  EXPECT_EQ(DungeonUtil::calExp(3, 50), 350);
}

// The model has 2 purchases on record, the limit for VIP level 0, so level 1 with its limit of 3
// allows one more. It costs 20 + 2 * 10 = 40.
TEST_F(CampaignState, BuysAttacksWhenNoneAreLeft) {
  rows("VIPConfig", {"id", "pointBuyAmount", "pointBuyGold", "pointBuyGoldAdd"},
       {{0, 2, 20, 10}, {1, 3, 20, 10}});
  rows("LanguageConfig", {"id", "desc"}, {{12008, "#1 for #2"}});
  spies.watch<pages::goldShortage>();
  support::Alert alert(*stage, steps);
  load(2, {});
  const Ref<PointInfo> first = model->getPointInfoByBaseID(41);
  model->buyChallengeTimes = 2;

  DungeonUtil::buyAtksTimes(first);
  // More attacks than the daily amount must count as none left, just like exactly five.
  first->acttackTimes = 6;  // a sweep went beyond the day's five
  DungeonUtil::buyAtksTimes(first);
  EXPECT_THAT(toasts.take(), ElementsAre("你的剩余次数没用完,暂时不需购买", "购买战斗次数用完"));

  setAttribute(Keys::VIP_LEVEL, 1);
  // The dialog with the price comes up either way. The gold is looked at after the player has
  // agreed: 39 leads to the shortage page, 40 to the command.
  for (int gold : {39, 40}) {
    setAttribute(Keys::GOLDEN, gold);
    DungeonUtil::buyAtksTimes(first);
    EXPECT_EQ(alert.message(), "5 for 40");
    alert.answer(AFlagType::SURE);
  }
  EXPECT_THAT(spies.take(), ElementsAre("goldShortage"));
  EXPECT_THAT(sent(), ElementsAre("711 41 waits"));
}

// The limit is 3. With no attack used nothing opens, and with 4, which is beyond the limit, the
// shop does.
TEST_F(CampaignState, OffersAnEliteTicketOnlyWhenNothingElseIsLeft) {
  constants({{199, 3}});
  spies.watch<pages::shopBuy>();
  loadElite({});
  DungeonUtil::buytEliteAtksTimes(1);
  EXPECT_THAT(spies.take(), IsEmpty());
  model->playerDungeonVO()->eliteAttacks = 4;
  DungeonUtil::buytEliteAtksTimes(1);
  EXPECT_THAT(spies.take(), ElementsAre("shopBuy 13"));
}

TEST_F(CampaignState, OpensAChapterOnceItsStagesAreLoaded) {
  spies.watch<pages::chapter>([](const pages::Chapter& shown) { return shown.tips; });
  // The chapter is reached but its stages are unknown, so the first call may only ask for them and
  // has to open the page later.
  reach({{2, 0}});
  DungeonUtil::openLevelSelectView(model->getDungeonInfoVoByBaseID(2), "first");
  EXPECT_THAT(sent(), ElementsAre("704 2 waits"));
  EXPECT_THAT(spies.take(), IsEmpty());
  load(2, {});
  // The test filled the model by hand and now calls what the reply would have called, which opens
  // the page that was waiting. The second call finds the stages and opens its page without a
  // command.
  unbox<LoadPointInfo>(connector->lastClientData)->loaded();
  DungeonUtil::openLevelSelectView(model->getDungeonInfoVoByBaseID(2), "again");
  EXPECT_THAT(spies.take(), ElementsAre("chapter first", "chapter again"));
  EXPECT_THAT(sent(), IsEmpty());

  spies.watch<pages::plainStage, pages::dropStage>();
  // The page depends on the type in the table: stage 41 has type 3 and stage 42 type 2.
  for (int id : {41, 42}) DungeonUtil::openLevelInfoWin(nullptr, id);
  EXPECT_THAT(spies.take(), ElementsAre("plainStage 41", "dropStage 42"));
}

// A reward tells the new total and not the gain. The player owns 10 gold, so a total of 10 is no
// gain and 11 is a gain of 1. Silver alone doesn't count as goods, however much it is.
TEST_F(CampaignState, AVictoryShowsGoodsOnlyWhenSomeAreGained) {
  rows("AttributeConfig", {"id", "name"}, {{1, "gold"}, {2, "silver"}});
  spies.watch<pages::stageWon, pages::stageWonNoRewards>();
  setAttribute(Keys::GOLDEN, 10);
  const std::tuple<int, int, const char*> cases[] = {{Keys::SILVER, 500, "stageWonNoRewards"},
                                                     {Keys::GOLDEN, 10, "stageWonNoRewards"},
                                                     {Keys::GOLDEN, 11, "stageWon"}};
  for (auto [key, total, page] : cases) {
    auto rewards = make<RewardsVO>();
    rewards->attrs = {make<AttributeVO>()};
    rewards->attrs[0]->key = key;
    rewards->attrs[0]->value = total;
    DungeonUtil::openLevelBattleWin({.gains = DungeonUtil::gainsOf(rewards)});
    EXPECT_THAT(spies.take(), ElementsAre(page));
    // Each page is closed before the next victory, so the cases don't meet one that is still open.
    DungeonUtil::closeLevelBattleWin();
  }
}

}  // namespace
