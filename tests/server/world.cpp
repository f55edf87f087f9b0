/*
 * Tests the rules of the game server by playing against it, mostly as a veteran player. Some tests
 * send commands through `ask`, as the client would, while others call the server's handlers or the
 * player's methods directly, to reach several players or skip the login. Direct calls such as
 * `pay`, `give` and `contribute` run while an `OwnTables` is held, and no test uses `ask` during
 * that time. Expected values come from earlier answers or the player's state, so they do not
 * depend on what the veteran starts with.
 */
#include <gmock/gmock.h>

#include "core/utilities/Split.h"
#include "data/tables/Configs.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/furnace/BoilerData.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/social/ChatModel.h"
#include "records/Arena.h"
#include "server/Alliances.h"
#include "server/Game.h"

// What the screens tell the player, the server does.
namespace server {
namespace {

using namespace net;

struct World : Game {
  /// How often a daily task has been done, as the client is told.
  int timesDone(int task) {
    // Entries are parted by '|' and begin with the task's id and its count: one with 1 and 10
    // yields 10 for task 1. A task that is not listed counts as 0.
    for (const std::string& entry : split(ask(DailyTaskCmd::LOAD_TASK_INFO)->at(1).text(), '|')) {
      if (const auto fields = splitIntegers(entry); fields[0] == task) return fields[1];
    }
    return 0;
  }
};

TEST_F(World, NamesWhateverAPriceLacks) {
  Player& player = playVeteran();
  const OwnTables tables = world.game->useTables();
  for (const Goods& lacking :
       {money(Keys::SILVER, 0), money(Keys::CONTRIBUTION, 0), money(Keys::PRESTIGE, 0), item(2001),
        Goods{ItemType::CARD_CHIP, 401}, Goods{ItemType::EQUIP, 401}}) {
    Goods price = lacking;
    // One more than the player owns, so the price is just out of reach: 31 for an owner of 30, and
    // 1 for an owner of none.
    price.num = player.count(price.type, price.id) + 1;
    try {
      player.pay({price});
      ADD_FAILURE() << "paid " << price.type << "_" << price.id;
    } catch (const Refusal& refusal) {
      EXPECT_NE(refusal.code, Refusal::Impossible) << price.type << "_" << price.id;
      EXPECT_TRUE(LocalDataMgr::getCfg<ErrorCfg>(refusal.code, "errorID")) << refusal.code;
    }
  }
}

TEST_F(World, CountsChallengesForTheDailyTasksAndNotCommands) {
  constexpr int Stages = 1, EliteStages = 5;
  playVeteran();
  const int stages = timesDone(Stages), elites = timesDone(EliteStages);
  // One command with ten battles must count ten, while the three waves below, three commands, make
  // up a single elite challenge.
  EXPECT_EQ(ask(DungeonCmd::BATCH_ATTACK_POINT, list(2, 1, 10))->at(0), 0);
  EXPECT_EQ(timesDone(Stages), stages + 10);
  for (int wave : {1, 2, 3})
    EXPECT_EQ(ask(DungeonCmd::ATTACK_ELITE_DUNGEON, list(1, 1, wave))->at(0), 0);
  EXPECT_EQ(timesDone(EliteStages), elites + 1);
}

TEST_F(World, GivesThePackOfTheFirstStageOnce) {
  const auto created = ask(UserCmd::CREATE_PLAYER, newPlayer("a", "云", 1))->at(1).as<LoginVO>();
  // From here on `ask` has to speak for the newcomer, whose id is also the key for `ofSession`
  // below.
  core::Managers::sockets().updateSessionId(created->id);
  for (int win = 1; win <= 2; ++win)
    EXPECT_EQ(ask(DungeonCmd::ATTACK_POINT, list(1, 1, 1))->at(0), 0);
  EXPECT_EQ(world.game->players.ofSession(created->id).count(ItemType::ITEM, 3003), 1);
}

TEST_F(World, LetsSilverHuntInEveryRealmAndKeepsTheCountdown) {
  using Realm = MuhonRealmType;
  Player& player = playVeteran();
  const OwnTables tables = world.game->useTables();
  const int most = constant(ConstantType::MUHON_BLUE_PURPLE_ID);
  std::map<int, int> counts;
  std::set<int> promised;
  for (int hunt = 0, realm = Realm::TYPE_GRAY; hunt < 1000; ++hunt) {
    // Refilled for each hunt, so that a thousand of them never fail for lack of silver.
    player.attributes[Keys::SILVER] = 100000;
    Request request{list(int{HuntType::ORDINARY}), player, world.game->players};
    const Ref<List> answer = world.game->answers.at(MuhonCmd::CATCH_MUHON)(request);
    // `counts` still holds what the previous answer told, which is what the player saw before this
    // hunt. Once it has reached `most` for the realm, the soul must be exactly one quality higher:
    // in realm 2, quality 3 instead of 2. The counts of this answer are taken over only
    // afterwards.
    const bool isCertain = counts[realm] >= most;
    const auto soul = answer->at(3).list()->at(0).as<Muhon>();
    ASSERT_EQ(rowOf<MuhonConfig>(soul->baseId)->quality, realm + isCertain);
    if (isCertain) promised.insert(realm);
    for (const Value& pair : answer->at(8).list()->items)
      counts[pair.list()->at(0).integer()] = pair.list()->at(1).integer();
    realm = answer->at(4).integer();
  }
  // The loop must have met a certain catch in both of these realms, and in no other.
  EXPECT_EQ(promised, (std::set<int>{Realm::TYPE_BLUE, Realm::TYPE_PURPLE}));
}

TEST_F(World, LetsOnlyMembersTalkInAnAlliance) {
  const OwnTables tables = world.game->useTables();
  const auto create = [&](const char* name) { return world.game->players.create(name, name, 1); };
  const Ref<Player> speaker = create("a"), member = create("b"), outsider = create("c");
  for (const auto& player : {speaker, member}) {
    Alliances& alliances = player->state<Alliances>();
    alliances.byId(2).name = std::to_string(ChannelType::WORLD);  // any name will do
    alliances.join(*player, alliances.byId(2));
  }
  const auto run = [&](int cmd, Player& player) {
    Request request{list(int{ChannelType::ALLIANCE}, "hello", ""), player, world.game->players};
    return world.game->answers.at(cmd)(request);
  };
  const auto heardBy = [&](Player& player) {
    return run(ChatCmd::RECENT_MESSAGES, player)->at(0).list()->size();
  };
  // The refused message comes first, so the single push counted below also proves that it reached
  // nobody. The speaker gets no push of his own words.
  EXPECT_THROW(run(ChatCmd::SEND_MESSAGE, *outsider), Refusal);
  run(ChatCmd::SEND_MESSAGE, *speaker);
  ASSERT_EQ(world.game->players.pushes.size(), 1u);
  EXPECT_EQ(world.game->players.pushes[0].onlyTo, member->id);
  EXPECT_EQ(heardBy(*member), 1u);
  EXPECT_EQ(heardBy(*outsider), 0u);
}

TEST_F(World, BeginsTheDaysContributionsAndAFinishedBloodWarAnew) {
  Player& player = playVeteran();
  {
    // The inner block releases the tables before the first `ask`.
    const OwnTables tables = world.game->useTables();
    contribute(player, 5, 0);
  }
  player.layer = 1000;
  world.game->clock->advance(Day);
  ask(SystemCmd::HEART_BEAT);
  EXPECT_EQ(membershipOf(player)->contribute, 0);
  EXPECT_EQ(player.layer, 1);
  EXPECT_THAT(commandsHeard(), testing::Contains(int{BloodWarCmd::GET_BLOODWAR_INFO}));
  ask(SystemCmd::HEART_BEAT);
  EXPECT_EQ(heard.size(), 1u);
}

TEST_F(World, TakesOffTheBossWhatItTellsButLeavesATenth) {
  playVeteran();
  world.game->clock->set(world.game->clock->midnight() + 12 * Hour);
  const int full = ask(ActivityCmd::LOAD_BOSS_INFO)->at(3).integer();
  int left = ask(ActivityCmd::LOAD_BOSS_INFO)->at(4).integer();
  for (int feed = 0; feed < 200; ++feed) {
    const Ref<List> told = ask(ActivityCmd::GET_DAMAGE_LIST);
    // Repeats the client's sum: take off the hits told, but stop at a tenth of the full strength.
    // With 1000 in full, 130 left and hits of 50, the result is 100 and not 80.
    for (const Value& hit : told->at(4).list()->items) left -= hit.as<BossDamageInfo>()->damage;
    left = std::max(left, full / 10);
    ASSERT_EQ(told->at(1), left);
  }
  EXPECT_EQ(left, full / 10);
}

TEST_F(World, GivesBackTheSilverThatLevelsHaveCost) {
  Player& player = playVeteran();
  // Called on the spot, so that the tables are released before the commands below. Two treasures
  // are given because the second is fed to the first.
  const Ref<RewardsVO> given = [&] {
    const OwnTables tables = world.game->useTables();
    return player.give(
        {{ItemType::CARD, 401}, {ItemType::EQUIP, 401}, {ItemType::TREASURE, 5101, 2}});
  }();
  const double hero = given->heros[0]->id, piece = given->equips[0]->id,
               treasure = given->treasures[0]->id, food = given->treasures[1]->id;
  struct Case {
    int strengthen;
    Ref<List> order;
    int kind;
    double id;
    int stars;
  };
  for (const Case& row : {
           Case{HeroCmd::HERO_STRENGTH_2, list(hero, 20), RebirthAndRefineType::CARD, hero, 5},
           Case{EquipCmd::EQUIP_STRENG, list(piece, int{StrengType::AUTO_STRENG}),
                RebirthAndRefineType::EQUIP, piece, 4},
           Case{TreasureCmd::TREASURE_STRENG, list(treasure, list(food)),
                RebirthAndRefineType::TREASURE, treasure, 2},
       }) {
    const int silver = player.value(Keys::SILVER);
    EXPECT_EQ(ask(row.strengthen, row.order)->at(0), 0);
    EXPECT_LT(player.value(Keys::SILVER), silver);
    const Ref<List> smelting = list(int{BoilerType::REFINE}, row.kind, list(row.id));
    EXPECT_EQ(ask(BoilerCmd::REFINING_OR_REBIRTH, smelting)->at(0), 0);
    // Refining must return all the silver that strengthening took, and 500 for each star on top:
    // 2500 for the hero, 2000 for the equipment and 1000 for the treasure.
    EXPECT_EQ(player.value(Keys::SILVER), silver + 500 * row.stars) << row.kind;
  }
}

TEST_F(World, KeepsTheMirrorALevelAboveThePlayer) {
  constexpr int Mirror = 5;
  Player& player = playVeteran();
  for (int level : {60, 61}) {
    // The level changes between two requests, so a mirror whose level was fixed at the first would
    // fail: 60 must give 61, then 61 must give 62.
    player.attributes[Keys::PLAYER_LEVEL] = level;
    const Ref<List> ladder = ask(ArenaCmd::LIST_TARGETS)->at(1).list();
    const auto mirror = std::ranges::find_if(
        ladder->items, [](const Value& entry) { return entry.as<ArenaTarget>()->id == Mirror; });
    ASSERT_NE(mirror, ladder->items.end());
    EXPECT_EQ(mirror->as<ArenaTarget>()->level, level + 1);
  }
}

}  // namespace
}  // namespace server
