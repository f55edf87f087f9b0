#include "server/Game.h"

#include <gmock/gmock.h>

#include "server/Samples.h"
#include "support/Turns.h"

namespace server {
namespace {

using core::Managers;
using net::AllianceCmd;
using net::HeroCmd;
using net::SystemCmd;
using net::UserCmd;
using runtime::make;
using testing::ElementsAre;
using testing::IsEmpty;

TEST_F(Game, CarriesEveryCommandBothWaysOverARealConnection) {
  // Must come before the server is made and the client connects again, as both take the network
  // from here. Port 0 lets the system pick a free one.
  runtime::device<runtime::Network>() = runtime::Network::standard();
  world.game =
      make<GameServer>(runtime::device<runtime::Network>()->listen(0), support::packedGame());
  world.connect();

  Samples samples;
  std::map<int, std::string> asked, understood, meant;
  std::vector<int> pushes;
  std::map<int, Ref<List>> answers;
  for (int cmd : table.commands()) {
    answers[cmd] = samples.fields(*table.getReceivePact(cmd));
    meant[cmd] = textOf(answers[cmd]);
    // Negative numbers are pushes: they have no request, so they are kept for later.
    if (cmd < 0) {
      pushes.push_back(cmd);
      continue;
    }
    Ref<List> data = samples.fields(*table.getSendPact(cmd));
    asked[cmd] = textOf(data);
    // Takes the place of the feature's own answer, so the test sees exactly the data that came off
    // the line and sends back its sample.
    world.game->answers[cmd] = [&, cmd](Request& request) {
      understood[cmd] = textOf(request.data);
      return answers[cmd];
    };
    send(cmd, data);
  }
  ASSERT_TRUE(support::turnUntil([&] { return heard.size() == asked.size(); }));
  EXPECT_EQ(understood, asked);
  // Sent after all the answers are in, so that the two counts can be waited for one after the
  // other.
  for (int cmd : pushes) world.game->push(cmd, answers[cmd]);
  ASSERT_TRUE(support::turnUntil([&] { return heard.size() == meant.size(); }));

  for (const auto& [cmd, message] : heard) {
    EXPECT_EQ(message.type(), cmd < 0 ? net::MessageType::PUSH : net::MessageType::RECIEVE) << cmd;
    Ref<List> fields = message.serverData() ? message.serverData() : make<List>();
    // The padding makes a missing field and an empty one read alike in the comparison.
    fields->items.resize(answers[cmd]->size());  // one that carries nothing may be missing
    EXPECT_EQ(textOf(fields), meant[cmd]) << cmd;
  }
}

constexpr int IsPaid = net::RechargeCmd::GET_RECHARGE_INFO;

TEST_F(Game, KnowsTheBillsThatWerePaid) {
  EXPECT_NE(ask(IsPaid, list("17_1"))->at(0), 0);
  world.game->players.paidBills.emplace("17_1", 0);
  EXPECT_EQ(ask(IsPaid, list("17_1"))->at(0), 0);
}

TEST_F(Game, AnswersEveryCommandWhateverItCarries) {
  Samples samples;
  Managers::sockets().updateSessionId(veteran().id);
  for (int cmd : table.commands()) {
    if (cmd < 0) continue;
    heard.clear();
    // The fields have the right types but senseless contents, such as ids that belong to nobody,
    // and still there must be an answer, be it a refusal.
    send(cmd, samples.fields(*table.getSendPact(cmd)));
    steps.run(200, 50);
    // Looks for the answer among the messages, as pushes may come along with it.
    EXPECT_THAT(commandsHeard(), testing::Contains(cmd));
  }
}

TEST_F(Game, AnswersWithSuccessAndDefaultsWhatNoFeatureAnswers) {
  world.game->answers.erase(net::TowerCmd::GET_TOWER_INFO);
  Ref<List> tower = ask(net::TowerCmd::GET_TOWER_INFO);
  EXPECT_EQ(tower->at(0), 0);
  ASSERT_TRUE(tower->at(1).as<records::PlayerTower>());
  EXPECT_THAT(tower->at(1).as<records::PlayerTower>()->swopInfo, IsEmpty());
}

TEST_F(Game, TakesAllOfAPriceOrNothing) {
  Player& player = veteran();
  const OwnTables tables = world.game->useTables();
  const int silver = player.attributes[Keys::SILVER], gold = player.attributes[Keys::GOLDEN];
  EXPECT_THROW(
      player.pay({money(Keys::SILVER, 5), money(Keys::GOLDEN, gold), money(Keys::GOLDEN, 1)}),
      Refusal);
  EXPECT_EQ(player.attributes[Keys::SILVER], silver);
  EXPECT_EQ(player.pay({money(Keys::SILVER, 5)})->attrVOList.at(0)->value, silver - 5);
}

TEST_F(Game, LetsTheVeteranGrowInEveryWay) {
  Player& player = veteran();
  Managers::sockets().updateSessionId(player.id);
  const double hero = player.lineup().at(1)->id, spare = player.heroList.back()->id;
  // The element is read without a check, so the veteran must own a piece of equipment, and in the
  // next line a treasure, for this hero.
  const double piece = std::ranges::find(player.userEquipList, hero, &UserEquip::heroId)[0]->id;
  const double treasure = std::ranges::find(player.treasureList, hero, &Treasure::heroId)[0]->id;
  const std::vector<std::pair<int, Ref<List>>> steps = {
      {HeroCmd::HERO_STRENGTH_2, list(hero, 5)},
      {HeroCmd::HERO_PHASE, list(hero)},
      {EquipCmd::EQUIP_STRENG, list(piece, 2)},
      {TreasureCmd::TREASURE_REFINE, list(treasure)},
      {EquipCmd::ONE_KEY_EQUIPMENT, list(player.lineup().at(5)->id, 1, 1)},
  };
  player.mainCard()->ranks = player.lineup().at(1)->ranks = 0;
  ask(HeroCmd::ZHENFA_CARD_SETTING, list(list(1, 0, 0)));
  for (const auto& [cmd, data] : steps) {
    // Read anew before each request, so each one has to raise the power by itself. The list named
    // steps hides the fixture's clock here.
    const int power = player.value(Keys::FIGHTING_CAPACITY);
    EXPECT_EQ(ask(cmd, data)->at(0), 0) << cmd;
    EXPECT_GT(player.value(Keys::FIGHTING_CAPACITY), power) << cmd;
  }
  EXPECT_EQ(ask(HeroCmd::HERO_STRENGTH_1, list(hero, list(spare)))->at(0), 0);
  // The same request again is refused, because the spare hero was used up by the first.
  EXPECT_LT(ask(HeroCmd::HERO_STRENGTH_1, list(hero, list(spare)))->at(0).integer(), 0);
  EXPECT_LE(std::ssize(player.heroList), player.value(Keys::HERO_BAG_SIZE));
  EXPECT_LE(std::ssize(player.userEquipList), player.value(Keys::EQUIP_BAG_SIZE));
  EXPECT_LE(std::ssize(player.treasureList), player.value(Keys::TREASURE_BAG_SIZE));
}

TEST_F(Game, CarriesChatToThoseWhomItIsFor) {
  const auto create = [&](const char* name) { return world.game->players.create(name, name, 1); };
  const OwnTables tables = world.game->useTables();
  const Ref<Player> hearer = create("a"), speaker = create("b"), third = create("c");
  Managers::sockets().updateSessionId(hearer->id);
  // The one connection belongs to the hearer, so the others speak by calling the server's handler
  // directly, and the count is what the hearer receives.
  const auto pushesAfter = [&](Player& sender, int channel, const char* target) {
    Request request{list(channel, "hello", target), sender, world.game->players};
    world.game->answers.at(net::ChatCmd::SEND_MESSAGE)(request);
    ask(IsPaid, list(""));  // pushes leave with the next answer
    return std::ranges::count(commandsHeard(), int{net::ChatCmd::PUSH_CHAT_MESSAGE});
  };
  // Channel 1 reaches the others but not the speaker. On channel 2 the message goes to the one
  // named, and the sender gets a copy, which is why the hearer's own message to b counts 1.
  EXPECT_EQ(pushesAfter(*speaker, 1, ""), 1);
  EXPECT_EQ(pushesAfter(*hearer, 1, ""), 0);
  EXPECT_EQ(pushesAfter(*speaker, 2, "a"), 1);
  EXPECT_EQ(pushesAfter(*hearer, 2, "b"), 1);
  EXPECT_EQ(pushesAfter(*speaker, 2, "c"), 0);
}

TEST_F(Game, KeepsPlayersByTheirAccount) {
  auto players = [&](const char* account) {
    return ask(UserCmd::FETCH_PLAYERS, list(account, "4", 1))->at(0).list()->items;
  };
  EXPECT_THAT(players("a"), IsEmpty());
  EXPECT_LT(ask(UserCmd::CREATE_PLAYER, newPlayer("a", Players::TAKEN_NAME, 1))->at(0).integer(),
            0);
  auto created = ask(UserCmd::CREATE_PLAYER, newPlayer("a", "云", 2));
  EXPECT_EQ(created->at(0), 0);
  EXPECT_LT(ask(UserCmd::CREATE_PLAYER, newPlayer("b", "云", 1))->at(0).integer(), 0);

  ASSERT_EQ(players("a").size(), 1u);
  EXPECT_EQ(textOf(players("a")[0]), textOf(created->at(1)));
  // The refused name has left no player behind under this account.
  EXPECT_THAT(players("b"), IsEmpty());

  // The account finds the player, so a new name changes nothing.
  veteran().name = "another name";
  EXPECT_EQ(players(Players::VETERAN).size(), 1u);
}

TEST_F(Game, GivesALoggedInPlayerAllThatTheFirstScreensNeed) {
  for (int sex : {-1, 2}) {
    // The account is the same both times, but a name may be used only once.
    auto created = ask(UserCmd::CREATE_PLAYER, newPlayer("a", sex == 2 ? "她" : "他", sex));
    double id = created->at(1).as<records::LoginVO>()->id;
    EXPECT_EQ(ask(UserCmd::ACCOUNT_LOGIN, list(id))->at(0), 0);
    Managers::sockets().updateSessionId(id);
    // Saves 99 and then 102, which must come back below as the second value, under key 26.
    EXPECT_EQ(ask(UserCmd::SAVE_GUIDE, list(100 + sex))->at(0), 0);
    world.network->breakConnections();  // the session outlives the connection
    // Leaves the client time to connect again before it asks.
    steps.run(3000);

    auto answer = ask(UserCmd::GET_LOGINMGR, list(list(50, 26, 16, 4, 1)));
    ASSERT_EQ(answer->at(0), 0);
    auto bundle = answer->at(1).as<records::LoginMsg>();
    ASSERT_EQ(bundle->heroList.size(), 1u);
    EXPECT_EQ(bundle->heroList[0]->index, 1);
    EXPECT_EQ(bundle->heroList[0]->position, 1);
    EXPECT_EQ(bundle->heroList[0]->base, sex == 2 ? 2 : 1);
    std::vector<int> keys, values;
    for (const auto& attribute : bundle->attrVOList) {
      keys.push_back(attribute->key);
      values.push_back(attribute->value);
    }
    // The attributes come in the order in which they were asked for.
    EXPECT_THAT(keys, ElementsAre(50, 26, 16, 4, 1));
    EXPECT_THAT(values, ElementsAre(1, 100 + sex, 120, 120, 200));
    EXPECT_EQ(bundle->energy, 120);
  }
}

TEST_F(Game, TellsTheTimeAndWhoIsInNoAlliance) {
  // The answer is up to 50 old, as that is how long ask lets time run.
  EXPECT_NEAR(ask(SystemCmd::GET_SERVER_TIME)->at(0).number(), steps.clock->date(), 50);

  // Empty here means that nothing came in time. The refusal arrives within the next 100, with its
  // code as the only field.
  EXPECT_THAT(ask(AllianceCmd::ALLIANCE_MAIN_INTERFACE)->items, IsEmpty());
  steps.run(100);
  ASSERT_EQ(heard.size(), 1u);
  EXPECT_EQ(heard[0].message.serverData()->size(), 1u);
  EXPECT_LT(heard[0].message.serverData()->at(0).integer(), 0);
}

TEST_F(Game, MisbehavesWhenToldTo) {
  int timeouts = 0;
  connector->on(net::SocketEvent::REQUEST_TIMEOUT, [&] { ++timeouts; });
  auto& faults = world.game->faults;
  // Each assignment replaces the whole fault, so nothing of the one before stays in force.
  faults[HeroCmd::LIST_HEROS] = {.code = -22};
  EXPECT_EQ(textOf(ask(HeroCmd::LIST_HEROS)), "[-22,]");
  faults[HeroCmd::LIST_HEROS] = {.copies = 2};
  ask(HeroCmd::LIST_HEROS);
  EXPECT_EQ(heard.size(), 2u);
  faults[HeroCmd::LIST_HEROS] = {.delay = 11000};
  ask(HeroCmd::LIST_HEROS);
  EXPECT_THAT(heard, IsEmpty());
  // At 10550 the client has given up, while the answer is due at 11000. It is still delivered when
  // it comes.
  steps.run(10500);
  EXPECT_EQ(timeouts, 1);
  steps.run(1000);
  EXPECT_EQ(heard.size(), 1u);
  faults[HeroCmd::LIST_HEROS] = {.copies = 0};
  ask(HeroCmd::LIST_HEROS);
  steps.run(12000);
  EXPECT_EQ(timeouts, 2);
  EXPECT_THAT(heard, IsEmpty());
}

TEST_F(Game, LetsNothingOvertakeALateAnswerOnASlowLine) {
  playVeteran();
  // Finding the veteran has already left an answer in the record.
  heard.clear();
  world.game->faults[UserCmd::GET_PLAYER_STATE] = {.delay = 3000.7, .holdsUp = true};
  world.game->faults[HeroCmd::LIST_HEROS] = {.delay = 4000};  // by itself
  send(UserCmd::GET_PLAYER_STATE), send(HeroCmd::LIST_HEROS);
  steps.run(1000);
  std::vector<int> order{UserCmd::GET_PLAYER_STATE};
  for (int i = 0; i < 20; ++i) {
    send(SystemCmd::HEART_BEAT);
    // Twenty rounds of 47.3 after the first 1000 come to 1946, well before the held answer is due
    // at 3000.7.
    steps.run(47.3);
    world.game->run("set-attribute 2 5");  // is pushed
    order.insert(order.end(), {SystemCmd::HEART_BEAT, UserCmd::PLAYER_ATTRIBUTES});
  }
  EXPECT_THAT(heard, IsEmpty());
  steps.run(1500);
  // At 3446 all that waited behind the held answer has come, in the order of sending. The heroes,
  // due at 4000, were delayed without holding up the others and come last.
  EXPECT_EQ(commandsHeard(), order);
  steps.run(1000);
  EXPECT_EQ(commandsHeard().back(), HeroCmd::LIST_HEROS);
}

TEST_F(Game, CutsFramesAndClosesConnectionsWhenToldTo) {
  world.game->cutFrames = true;
  send(UserCmd::GET_PLAYER_STATE), send(SystemCmd::HEART_BEAT);
  steps.run(50);
  // Both were asked for at once, but the second answer is not complete yet.
  EXPECT_THAT(commandsHeard(), ElementsAre(UserCmd::GET_PLAYER_STATE));
  steps.run(150);
  EXPECT_THAT(commandsHeard(), ElementsAre(UserCmd::GET_PLAYER_STATE, SystemCmd::HEART_BEAT));

  world.game->cutFrames = false;
  world.game->closeAfter = 3;
  ask(SystemCmd::HEART_BEAT);
  world.game->push(UserCmd::PUSH_OFFLINE, list(1));  // nobody is left to hear it
  steps.run(50);
  EXPECT_THAT(commandsHeard(), ElementsAre(SystemCmd::HEART_BEAT));

  // The client has connected again by now. The push of 1 was not kept for it, so the next one
  // heard is 2.
  EXPECT_EQ(ask(UserCmd::GET_PLAYER_STATE)->size(), 1u);
  world.game->push(UserCmd::PUSH_OFFLINE, list(2));
  steps.run(50);
  ASSERT_EQ(heard.size(), 2u);
  EXPECT_EQ(heard[1].message.type(), net::MessageType::PUSH);
  EXPECT_EQ(heard[1].message.serverData()->at(0), 2);
}

}  // namespace
}  // namespace server
