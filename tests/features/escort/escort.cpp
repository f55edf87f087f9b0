/*
 * Plays scripted steps through the escort screens and checks the outcome on screen and in
 * EscortModel. The list tests first install their own answer to LIST_TARGET, which has to happen
 * before the screen opens and asks. Later tests push messages or set a fault ahead of the tap it
 * concerns. EscortModel is reached through instance(), so tests that reuse it within a loop set
 * its state or count from a value read beforehand.
 */
#include <gmock/gmock.h>

#include "features/escort/EscortRequests.h"
#include "features/escort/EscortRole.h"
#include "support/GameTest.h"
#include "support/Toasts.h"

namespace features::escort {
namespace {

struct Escort : support::GameTest {
  /// By name and lifetime in seconds; "me" is the player.
  void listOnly(const std::vector<std::pair<std::string, int>>& caravans) {
    // Only the first request gets the caravans; later ones get an empty list, so a figure still
    // seen after a refresh was kept by the client. The handler outlives this call, hence the copy
    // of caravans.
    gameServer().answers[EscortCmd::LIST_TARGET] = [=, this](server::Request& request) {
      auto rows = make<List>();
      if (lists++ > 0) return list(0, rows);
      for (const auto& [name, seconds] : caravans) {
        auto row = make<EscortPlayer>();
        // The lifetime doubles as the player id, except for "me".
        row->playerId = name == "me" ? request.player.id : seconds;
        row->name = name;
        row->type = name == "unknown" ? 9 : 1;
        row->robbeds = name == "empty" ? 9 : 0;
        row->endTime = request.now() + seconds * 1000;
        rows->push(row);
      }
      return list(0, rows);
    };
  }
  std::size_t figures() { return sight().find("EscortRole").size(); }
  static Ref<EscortInvitee> invitee(double id) {
    auto made = make<EscortInvitee>();
    made->playerId = id;
    return made;
  }
  int lists = 0;
};

// The check box hides "empty" for a while, which must not count as its departure.
TEST_F(Escort, MapAsksAgainOnlyWhenItsLastCaravanHasLeft) {
  listOnly({{"past", -5}, {"unknown", 200}, {"first", 150}, {"empty", 200}});
  play("open escort \n wait first");
  // Four rows came, two are drawn: "past" ended 5 seconds ago and "unknown" has type 9.
  EXPECT_EQ(figures(), 2u);
  play("tap check \n gone empty \n tap check \n wait empty \n clock +160s \n gone first");
  // At 160 seconds "first" (150) has left but "empty" (200) has not, so no new list is due. A
  // further 60 seconds end that one too.
  EXPECT_EQ(lists, 1);
  play("clock +60s \n gone empty \n rest 5s");
  EXPECT_EQ(lists, 2);
}

// The server never lists the own caravan here, so the refresh would wipe it out if the client
// trusted the list alone.
TEST_F(Escort, OwnCaravanOutlivesAListThatLacksIt) {
  listOnly({});
  play(
      "open escort \n tap transportBtn \n tap goBtn \n gone transportBtn \n tap refreshBtn \n rest "
      "1s");
  EXPECT_EQ(figures(), 1u);
  EXPECT_FALSE(shows("transportBtn"));
  play("clock +5m \n wait transportBtn");
  EXPECT_EQ(figures(), 0u);
}

TEST_F(Escort, EachVisitShowsTheOwnCaravanAndThenLeavesTheViewAlone) {
  const auto isInView = [this] {
    const walking::Sight now = sight();
    const auto own = now.find("EscortRole");
    // Without a figure there is nothing to measure, and front() must not be called on an empty
    // result.
    if (own.empty()) return false;
    const Rect area = now.areaOf(*own.front());
    return area.x >= 0 && area.x + area.width <= 640;
  };
  listOnly({});
  play("open escort \n tap transportBtn \n tap goBtn \n gone transportBtn \n clock +200s");
  EXPECT_FALSE(isInView());
  play("open shop \n open escort \n rest 1s");
  EXPECT_TRUE(isInView());
  // Still the same visit: neither the refresh nor its answer may move the view back to the caravan
  // after the drag.
  play("drag 100 500 500 0 \n rest 1s \n tap refreshBtn \n rest 1s");
  EXPECT_FALSE(isInView());
}

TEST_F(Escort, AnInvitationWaitsForTheEndOfAStoryAndThenHasItsTimeLeft) {
  const std::string invite =
      "open dialogue \n push PUSH_ESCORT_INVITE 0, 1, 2, \"剑心\" \n rest 10s";
  play(invite);
  EXPECT_FALSE(shows("EscortFriendInviteWin"));
  play("leave \n wait EscortFriendInviteWin \n rest 1s");
  EXPECT_LT(std::stoi(textAt("EscortFriendInviteWin/timeTF")), 20);
  // This time 10 seconds pass in the script and 25 more before the story ends, so the invitation
  // has run out and no window may follow.
  play("leave \n " + invite + " \n rest 25s \n leave \n rest 2s");
  EXPECT_FALSE(shows("EscortFriendInviteWin"));
}

// Friend 2 is the one asked. A yes from 2 makes 2 the protector and closes the question, a no only
// closes it. A yes from friend 1 is booked to 1 while 2 stays asked, and a no from 1 changes
// nothing.
TEST_F(Escort, BooksAnAnswerToTheFriendWhoGaveIt) {
  struct Case {
    const char* push;
    double protector, stillAsked;
  };
  const Ref<EscortModel> model = EscortModel::instance();
  // No friend reads as 0, which is what a 0 in the table means.
  auto idOf = [](const Ref<EscortInvitee>& one) { return one ? one->playerId : 0; };
  for (const Case& row :
       {Case{"1, 2", 2, 0}, Case{"0, 2", 0, 0}, Case{"1, 1", 1, 2}, Case{"0, 1", 0, 2}}) {
    // The model keeps its state between rows, so both friends are set afresh.
    model->updateInviteFriend(nullptr);
    model->updateInvitingFriend(invitee(2));
    play(std::string("push PUSH_ACCEPT_INVITE 0, ") + row.push + ", \"<b>\"");
    EXPECT_EQ(idOf(model->inviteFriend()), row.protector) << row.push;
    EXPECT_EQ(idOf(model->invitingFriend()), row.stillAsked) << row.push;
  }
}

TEST_F(Escort, OnlyAnAcceptedInvitationUsesUpAProtection) {
  play("open escort \n rest 1s");
  const int before = EscortModel::instance()->myInfo()->protects;
  // The count is compared with the one from before the loop, so the refusal has to come first: 0
  // used, then 1.
  for (const auto& [button, used] : {std::pair("refuseBtn", 0), {"acceptBtn", 1}}) {
    play("push PUSH_ESCORT_INVITE 0, 1, 220005, \"醉东风\" \n tap " + std::string(button));
    EXPECT_EQ(EscortModel::instance()->myInfo()->protects - before, used) << button;
  }
}

TEST_F(Escort, EveryEndOfALostRobberyLeadsBackToTheMap) {
  const auto loseRobbery = [this] {
    constexpr double Protected = 220005;
    // The request goes out directly, which lets the test choose an opponent it loses to without
    // finding his figure.
    requestWith(Robbery{"醉东风", {}}, EscortCmd::ROB, Protected);
    play("tap skipBtn \n wait EscortBattleLoseWin");
  };
  play("open escort \n wait transportBtn");
  loseRobbery();
  play("tap replayBtn \n tap skipBtn \n tap okBtn \n wait EscortPage");
  loseRobbery();
  play("tap detectBtn \n wait powerCheck");
  SceneMgr::instance().back();
  play("wait EscortPage");
}

TEST_F(Escort, ARobberyThatIsAnsweredTwiceIsFoughtOnce) {
  play("open escort \n fault EscortCmd::ROB doubled \n tap 铁无双/roleBtn");
  support::Toasts toasts;
  play("tap robBtn \n tap skipBtn \n wait EscortBattleWin/铁无双 \n agree");
  EXPECT_THAT(toasts.take(), testing::IsEmpty());  // no second replay was tried
}

// A missing place is rank 0, so a plain ascending sort would wrongly put it first.
TEST_F(Escort, BoardPutsThoseWithoutAPlaceLast) {
  play("open escort \n rest 1s");
  std::vector<int> places;
  for (const Ref<EscortRank>& row : EscortModel::instance()->rankList())
    places.push_back(row->rank);
  EXPECT_THAT(places, testing::ElementsAre(1, 2, 3, 4, 5, 6, 0));
}

}  // namespace
}  // namespace features::escort
