/*
 * Feeds server answers into the user commands and checks what follows: requests, toasts, alerts,
 * stored attributes, and the links noted in done. Many answers lean on client data, which the
 * request left behind to say what it was about, such as the player, the bag or the new name. Tests
 * therefore also answer without it, as happens when a repeated request is answered a second time.
 * In those cases nothing may be applied twice.
 */
#include "game/state/Pages.h"
#include "game/state/player/PlayerTest.h"
#include "net/commands/UserCmd.h"
#include "support/Alert.h"
#include "support/PageBinding.h"

namespace game {
namespace {

using core::Managers;
using net::UserCmd;
using runtime::list;
using testing::ElementsAre;
using testing::IsEmpty;

struct Answers : PlayerTest {
  void SetUp() override {
    PlayerTest::SetUp();
    // The three links just add their names to done, so one string shows which ran and in what
    // order.
    links().restart = [this] { done += "restart "; };
    links().requestPreData = [this] { done += "requestPreData "; };
    links().initGameMgrs = [this] { done += "initGameMgrs "; };
  }
  void answer(int cmd, const Ref<List>& fields, const Value& clientData = {}) {
    connector->answer(cmd, fields, clientData);
  }
  static Ref<records::LoginVO> somebody(double id) {
    auto player = make<records::LoginVO>();
    player->id = id;
    player->name = "剑心";
    return player;
  }
  void confirm() { alert.answer(ui::AFlagType::SURE); }

  support::Alert alert{*stage, steps};
  const Ref<UserModel> user = UserModel::getIns();
  std::string done;
};

TEST_F(Answers, LogInTheFirstPlayerOfTheAccount) {
  answer(UserCmd::FETCH_PLAYERS, list(list(somebody(7), somebody(8))));
  EXPECT_THAT(sent(), ElementsAre("203 7 waits"));
  // The login takes the first of the two players and keeps its record as client data, from which
  // the answer later learns who logs in.
  EXPECT_EQ(connector->lastData->size(), 10);
  EXPECT_EQ(connector->lastData->at(5), Value("640*960"));
  EXPECT_EQ(connector->lastClientData.as<records::LoginVO>()->id, 7);
}

TEST_F(Answers, OpenRoleCreationForAnAccountWithoutPlayers) {
  // Static because a local class cannot use an ordinary local variable of the function around it.
  static int visits;
  struct Creation : Scene {
    std::vector<std::string> getPreloads(const Value&) override { return ++visits, Paths{"a"}; }
  };
  const support::PageBinding kept(pages::roleCreation);
  pages::roleCreation.bind<Creation>();
  // Loading does nothing here, so the test goes no further than the request for preloads, which
  // counts the visit.
  core::links().load = [](const Paths&, const Callback<const Paths&>&) {};
  // An empty list of players and an answer without fields both lead to role creation.
  for (const Ref<List>& fields : {list(list()), Ref<List>()})
    answer(UserCmd::FETCH_PLAYERS, fields);
  EXPECT_THAT(sent(), IsEmpty());
  EXPECT_EQ(visits, 2);

  // Code -201 is shown with the text of -2201, and the players are fetched again, since the
  // account may have one after all.
  answer(UserCmd::CREATE_PLAYER, list(-201));
  EXPECT_THAT(toasts.take(), ElementsAre("error -2201"));
  EXPECT_FALSE(user->isCreateJustNow);
  EXPECT_THAT(sent(), ElementsAre("202  waits"));
  // Once a creation has succeeded, a late refusal neither undoes it nor fetches the players again:
  // the login of player 9 is the one request.
  for (const Ref<List>& fields : {list(0, somebody(9)), list(-201)})
    answer(UserCmd::CREATE_PLAYER, fields);
  EXPECT_TRUE(user->isCreateJustNow);
  EXPECT_THAT(sent(), ElementsAre("203 9 waits"));
}

TEST_F(Answers, LetThePlayerIn) {
  answer(UserCmd::ACCOUNT_LOGIN, list(0));  // nobody knows who it is about
  EXPECT_EQ(done, "");
  EXPECT_EQ(alert.message(), "12506");
  confirm();

  // Confirming the alert has added a restart to done, which must not count below.
  done = "";
  // Result -52 lets the player in just as 0 does. The ids differ, 40 and 92, so the second round
  // cannot pass on what the first one stored.
  for (int result : {0, -52}) {
    answer(UserCmd::ACCOUNT_LOGIN, list(result), somebody(40 - result));
    EXPECT_EQ(user->playerId, 40 - result);
    EXPECT_EQ(connector->sessionId, 40 - result);
  }
  answer(UserCmd::ACCOUNT_LOGIN, list(0));  // the second answer to a repeated request
  EXPECT_EQ(done, "requestPreData requestPreData ");
  EXPECT_EQ(alert.message(), "");
  EXPECT_THAT(toasts.take(), IsEmpty());
}

/// The player would be left on a scene without a window.
TEST_F(Answers, OfferToBeginAnewWhenTheLoginIsRefused) {
  for (int cmd : {UserCmd::ACCOUNT_LOGIN, UserCmd::GET_LOGINMGR}) {
    SCOPED_TRACE(cmd);
    done = "";
    answer(cmd, list(-5), somebody(7));
    EXPECT_THAT(toasts.take(), ElementsAre("error -5"));
    EXPECT_EQ(alert.message(), "12506");
    // The restart waits for the confirmation, so the player can read the alert first.
    EXPECT_EQ(done, "");
    confirm();
    EXPECT_EQ(done, "restart ");
  }
}

TEST_F(Answers, EndTheGameWhenTheServerSaysSo) {
  struct {
    // Code 9 stands for a value without a text of its own; it shares 12507 with code 4. Two of the
    // cases also close the connection: offline code 0 and the failed reconnect.
    int cmd, code;
    const char* text;
    bool closes;
  } cases[] = {
      {UserCmd::PUSH_OFFLINE, 0, "12502", true},  {UserCmd::PUSH_OFFLINE, 1, "12503", false},
      {UserCmd::PUSH_OFFLINE, 2, "12504", false}, {UserCmd::PUSH_OFFLINE, 3, "12505", false},
      {UserCmd::PUSH_OFFLINE, 4, "12507", false}, {UserCmd::PUSH_OFFLINE, 9, "12507", false},
      {UserCmd::RECONNECT, -32, "12506", true}};
  for (const auto& each : cases) {
    SCOPED_TRACE(each.text);
    done = "";
    // The flag stays set after a closing case and would spoil the next one.
    connector->closed = false;
    answer(each.cmd, list(each.code));
    Managers::alerts().show("a later alert", {ui::AFlagType::SURE});  // has to wait
    EXPECT_EQ(alert.message(), each.text);
    EXPECT_EQ(connector->closed, each.closes);
    confirm();
    EXPECT_EQ(done, "restart ");
  }
  // For a reconnect, too, 0 and -52 both count as success and pass without a word.
  for (int result : {0, -52}) answer(UserCmd::RECONNECT, list(result));
  EXPECT_EQ(alert.message(), "");
  EXPECT_THAT(toasts.take(), IsEmpty());
}

TEST_F(Answers, ExtendTheBagThatWasAskedFor) {
  struct {
    int kind, key;
  } cases[] = {{1, Keys::ITEM_BAG_SIZE},
               {2, Keys::EQUIP_BAG_SIZE},
               {3, Keys::HERO_BAG_SIZE},
               {4, Keys::TREASURE_BAG_SIZE}};
  for (auto [kind, key] : cases) {
    user->updateAttributeKeyByValue(key, 60);
    // The bag comes from the client data, while the second field is the new total of gold, not its
    // price. Each bag grows from 60 to 65.
    answer(UserCmd::EXTEND_BAG, list(0, 100 * kind), kind);
    EXPECT_EQ(value(key), 65);
    EXPECT_EQ(value(Keys::GOLDEN), 100 * kind);
  }
  // Without client data no bag grows, but the gold is still taken over, because a total can be
  // stored twice without harm.
  answer(UserCmd::EXTEND_BAG, list(0, 7));  // it came twice
  EXPECT_EQ(value(Keys::ITEM_BAG_SIZE), 65);
  EXPECT_EQ(value(Keys::GOLDEN), 7);
}

TEST_F(Answers, StoreWhatWasBoughtBack) {
  // After the result come three numbers and then three times, stored separately.
  answer(UserCmd::GET_BACK_RESOURCES, list(0, 1, 2, 3, 4, 5, 6));
  EXPECT_THAT(user->backResNum.values(), ElementsAre(1, 2, 3));
  EXPECT_THAT(user->backResTimes.values(), ElementsAre(4, 5, 6));
  for (int kind : {1, 2, 3, 4}) {
    answer(UserCmd::BACK_RESOURCES, list(0, 900, 80, 20, 6, 5, 4, 3, 2, 1), kind);
  }
  // The amounts in the toasts, 60 and 15, match no field of the answer. This fifth answer names no
  // kind, and the toasts stay at four. Its last three fields replace the times.
  answer(UserCmd::BACK_RESOURCES, list(0, 900, 80, 20, 6, 5, 4, 3, 2, 1));
  EXPECT_THAT(toasts.take(), ElementsAre("找回体力60", "找回耐力15", "找回体力60", "找回耐力15"));
  EXPECT_EQ(value(Keys::NAI_LI), 20);
  EXPECT_THAT(user->backResTimes.values(), ElementsAre(3, 2, 1));
}

TEST_F(Answers, ChangeWhatThePlayerAskedFor) {
  // Hero 7 has to be owned, or the icon would fall back to another hero.
  own({hero(1, 1), hero(7, 0)});
  answer(UserCmd::UPDATE_PLAYER_NAME, list(0, 50), "新名字");
  answer(UserCmd::UPDATE_ICON, list(0), 7);
  answer(UserCmd::SAVE_GUIDE, list(0), 300);
  EXPECT_EQ(user->playerName, "新名字");
  EXPECT_EQ(user->userIcon(), 7);
  EXPECT_EQ(value(Keys::GUIDE), 300);
  EXPECT_EQ(value(Keys::GOLDEN), 50);

  // A refusal must leave the name alone and also ignore the 0 in the place of the gold.
  for (int cmd : {UserCmd::UPDATE_PLAYER_NAME, UserCmd::UPDATE_ICON, UserCmd::SAVE_GUIDE}) {
    answer(cmd, list(-1, 0), "坏");
  }
  EXPECT_EQ(user->playerName, "新名字");
  EXPECT_EQ(value(Keys::GOLDEN), 50);
  // Contains lets other toasts pass, so this counts the refusals alone.
  EXPECT_THAT(toasts.take(), testing::Contains("error -1").Times(3));
}

TEST_F(Answers, ShowAnotherPlayer) {
  auto worn = make<records::UserEquip>();
  worn->heroId = 12;
  // Asking before any details have come gives an empty list.
  EXPECT_THAT(user->getOtherPlayerEquipById(12), IsEmpty());
  user->otherPlayerInfoRequire(77, "对手");
  EXPECT_THAT(sent(), ElementsAre("251 77 waits"));
  answer(UserCmd::VIEW_PLAYER_DETAIL_INFO,
         list(0, list(hero(9, 2), hero(2, 1)), list(worn, make<records::UserEquip>()), list(),
              list(), "蓬莱"));
  // The main role is the hero with index 1, although it comes second in the list. The equipment
  // without a hero is left out below.
  EXPECT_EQ(user->getOtherPlayerMainRole()->base, 2);
  EXPECT_EQ(user->getOtherPlayerHeroByPosition(2)->base, 9);
  EXPECT_THAT(user->getOtherPlayerEquipById(12), ElementsAre(worn));
  EXPECT_EQ(user->otherPlayerAllianceName, "蓬莱");
}

}  // namespace
}  // namespace game
