/*
 * Feeds server answers to the alliance feature and checks what they leave in the shared
 * AllianceModel, the toasts, the topics and the commands sent. A test uses answer to settle a
 * request it has just made, and answerLate for an answer that none of its requests is waiting for;
 * several handlers must treat the two differently. Most answers are lists that start with a result
 * code, 0 for success and a negative number for a refusal. Reading toasts, topics or sent commands
 * also empties them, so each check covers what happened since the last one.
 */
#include "features/alliance/AllianceController.h"
#include "features/alliance/AllianceRequests.h"
#include "net/commands/AllianceCmd.h"
#include "support/StateTest.h"

namespace {

using namespace features::alliance;
using namespace game;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::Pair;
using testing::StartsWith;

/// Every text is its own id. The player is member 1.
struct AllianceAnswers : support::StateTest {
  using Title = AllianceTitleType;

  AllianceAnswers() {
    // A toast can thus be checked by the id of its text.
    for (int id : {2536, 2537, 2538, 2542, 2544, 2559, 2560, 2574, 2575})
      rows("LanguageConfig", {"id", "desc"}, {{id, std::to_string(id)}});
    // Answers carry the short codes -302 and -307, while the error table has the 19 of the
    // alliance commands in front: -302 is looked up as -19302.
    rows("ErrorCfg", {"errorID", "errorInfo"}, {{-19302, "out"}, {-19307, "full"}});
    UserModel::getIns()->playerId = 1;
    // The result is dropped; the call is there so that the controller exists before the first
    // answer arrives.
    Managers::controllers().getInstance<AllianceController>();
  }
  // Makes the player a member with the given title beside a vice leader with id 2. The last call
  // throws away the topics raised by this setup, so that a test sees just its own.
  void belongAs(int title) {
    model->updateMainInfo(make<AllianceMainInfoVO>());
    model->updateMember({member(1, title), member(2, Title::VICE)});
    topics();
  }
  static Ref<AllianceMemberVO> member(double id, int title) {
    auto made = make<AllianceMemberVO>();
    made->playerId = id;
    made->allianceTitle = title;
    return made;
  }
  /// Records with the ids from 1 on.
  template <class T, class Id>
  static Ref<List> numbered(Id T::* id, int count) {
    // The id field comes in as a pointer to member, so one helper serves alliances, applicants and
    // tasks. A count of 0 gives an empty list.
    const Ref<List> all = list();
    for (int i = 1; i <= count; ++i) {
      auto made = make<T>();
      (*made).*id = i;
      all->push(made);
    }
    return all;
  }
  static Ref<List> applicants(int count) { return numbered(&ApplyInfoVO::playerId, count); }

  const Ref<AllianceModel> model = AllianceModel::instance();
};

TEST_F(AllianceAnswers, SaysNothingOfTheLoginsRefusal) {
  // The first answer to this command counts as part of the login, so its refusal stays silent. The
  // same refusal is shown the second time.
  answerLate(AllianceCmd::ALLIANCE_MAIN_INTERFACE, list(Refused));
  EXPECT_THAT(toasts.take(), IsEmpty());
  answerLate(AllianceCmd::ALLIANCE_MAIN_INTERFACE, list(Refused));
  EXPECT_THAT(toasts.take(), ElementsAre("refused"));
}

TEST_F(AllianceAnswers, AsksForTasksAndTheBeastUntilTheyAreAnswered) {
  // The last item holds pairs of building and level, so list(1, 2) puts building 1 at level 2.
  const auto info = list(0, make<AllianceMainInfoVO>(), list(list(0, 3), list(1, 2)));
  answerLate(AllianceCmd::ALLIANCE_MAIN_INTERFACE, info);
  EXPECT_TRUE(model->hasAlliance);
  EXPECT_EQ(model->getBuildingLevel(1), 2);
  EXPECT_THAT(sent(), ElementsAre(StartsWith("1934"), StartsWith("1941")));
  answerLate(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS, list(0, 4, list(), 2));
  EXPECT_THAT(topics(), Contains(UpdateType::UPDATE_TIP_POP_MENU));
  // The tasks have been answered by now and are not asked for again. The other request is still
  // open and is repeated.
  answerLate(AllianceCmd::ALLIANCE_MAIN_INTERFACE, info);
  EXPECT_THAT(sent(), ElementsAre(StartsWith("1941")));
}

TEST_F(AllianceAnswers, MergesMoreAlliancesButReplacesByALateAnswer) {
  answerLate(AllianceCmd::LIST_ALLIANCE, list(numbered(&AllianceVO::allianceId, 2)));
  // Starting from two alliances, the first answer adds one and toasts 2559. The next two bring no
  // new id and toast 2560; the short one must not shrink the list.
  for (int count : {3, 3, 1}) {
    requestMoreAlliances();
    answer(AllianceCmd::LIST_ALLIANCE, list(numbered(&AllianceVO::allianceId, count)));
  }
  EXPECT_THAT(toasts.take(), ElementsAre("2559", "2560", "2560"));
  EXPECT_EQ(model->allianceList().size(), 3u);
  // With no request for more behind it, the answer is taken as the whole list and replaces the
  // three.
  answerLate(AllianceCmd::LIST_ALLIANCE, list(numbered(&AllianceVO::allianceId, 1)));
  EXPECT_EQ(model->allianceList().size(), 1u);
}

TEST_F(AllianceAnswers, ShowsTheLatestApplicationFirst) {
  const Ref<List> three = applicants(3);
  // Index 0 holds applicant 1, so the times are 20, 30 and 10 for the ids 1, 2 and 3. Latest
  // first, that gives 2, 1, 3.
  for (const auto& [index, time] : {std::pair(0, 20), {1, 30}, {2, 10}})
    three->at(index).as<ApplyInfoVO>()->applyTime = time;
  requestApplications();
  answer(AllianceCmd::LIST_JOIN_MEMBER_INFO, list(0, three, true));
  std::vector<double> shown;
  for (const Ref<ApplyInfoVO>& each : model->applyList()) shown.push_back(each->playerId);
  EXPECT_THAT(shown, ElementsAre(2, 1, 3));
}

TEST_F(AllianceAnswers, StartsTheNextPageAtWhatIsStillOpen) {
  requestApplications();
  answer(AllianceCmd::LIST_JOIN_MEMBER_INFO, list(0, applicants(10), true));
  EXPECT_TRUE(model->isAutoAgree);
  // The record is held here because it leaves the list with the first decision but is decided a
  // second time.
  const auto decided = model->applyList().front();
  // The second decision on the same applicant must not lower the index again: ten minus one stays
  // 9.
  for (int twice = 0; twice < 2; ++twice) {
    requestAudit(decided, false);
    answer(AllianceCmd::JOIN_ALLIANCE_AUDIT, list(0, list()));
    EXPECT_EQ(model->aduitIndex, 9);
  }
  EXPECT_THAT(sent(), Not(Contains(StartsWith("1911"))));

  requestAuditAll(true);
  EXPECT_EQ(connector->lastData->at(3).integer(), 0) << "the answer replaces all of the list";
  // Even a refusal brings a list, and its four applicants replace the nine. The index follows the
  // new length, and the error text is shown as well.
  answer(AllianceCmd::JOIN_ALLIANCE_AUDIT, list(-307, applicants(4)));
  EXPECT_EQ(model->aduitIndex, 4);
  EXPECT_THAT(toasts.take(), ElementsAre("full"));
  EXPECT_THAT(sent(), Contains(StartsWith("1911")));

  requestAuditAll(false);
  // Once all are refused successfully, the list ends up empty although the answer brings two
  // applicants.
  answer(AllianceCmd::JOIN_ALLIANCE_AUDIT, list(0, applicants(2)));
  EXPECT_EQ(model->aduitIndex, 0);
  EXPECT_THAT(model->applyList(), IsEmpty());
}

TEST_F(AllianceAnswers, DropsWhoWasThrownOutButNeverTheLeader) {
  belongAs(Title::LEADER);
  // The same code that throws out a vice leader below leaves a leader in the alliance.
  answerLate(AllianceCmd::GET_HALL_INFO, list(-302));
  EXPECT_TRUE(model->hasAlliance);

  belongAs(Title::VICE);
  // Neither this command with -302 nor the next with -355 ends the membership. It takes -302 from
  // the hall request, as the third answer shows.
  answerLate(AllianceCmd::INCENCE, list(-302));
  answerLate(AllianceCmd::FEED_DEITYBEAST, list(-355));
  EXPECT_TRUE(model->hasAlliance);
  answerLate(AllianceCmd::GET_HALL_INFO, list(-302));
  EXPECT_FALSE(model->hasAlliance);
  EXPECT_FALSE(model->mainInfo());
  EXPECT_EQ(model->getMemberCount(), 0);
  EXPECT_THAT(topics(), ElementsAre(UpdateType::UPDATE_QUIT_ALLIANCE));
  // One toast for each of the four refusals in order; the third, -355, has a text of its own.
  EXPECT_THAT(toasts.take(), ElementsAre("out", "out", "2542", "out"));

  // Successful answers that arrive after the membership has ended must not bring the alliance
  // back.
  answerLate(AllianceCmd::UPGRADE_ALLIANCE_BUILD, list(0, 500));
  answerLate(AllianceCmd::STROLL_DEITYBEAST, list(0, list(), 500));
  EXPECT_FALSE(model->hasAlliance);
}

TEST_F(AllianceAnswers, NothingOfAnAllianceOutlivesTheMembership) {
  belongAs(Title::LEADER);
  answerLate(AllianceCmd::GET_DEITYBEAST_INFO, list(0, 1, 2, 3, false, 4));
  // The false says that the player is in no alliance, which clears the member and the beast set up
  // above.
  answerLate(AllianceCmd::GET_PLAYER_STATE, list(0, false, 0));
  EXPECT_FALSE(model->mySelf());
  EXPECT_FALSE(model->deityBeast());
  // The request must count as unanswered again, or the beast of a later alliance would never be
  // asked for.
  EXPECT_FALSE(CmdReqMgr::instance().cmdReqState(AllianceCmd::GET_DEITYBEAST_INFO));

  model->updateMainInfo(make<AllianceMainInfoVO>());
  // The second list is shorter on purpose: members missing from an answer must go, and the count
  // in the main info has to follow from 2 to 1.
  for (const auto& members :
       {list(member(1, Title::NORMAL), member(3, Title::LEADER)), list(member(1, Title::NORMAL))}) {
    answerLate(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO, list(0, members));
    EXPECT_EQ(model->getMemberCount(), std::ssize(members->items));
    EXPECT_EQ(model->mainInfo()->members, std::ssize(members->items));
  }
}

TEST_F(AllianceAnswers, HandsOverAndExpelsOnlyWhenItKnowsWhom) {
  belongAs(Title::LEADER);
  // These answers hold a result code but not whom they concern. With no request to tell, nothing
  // may change and no topic may be raised.
  answerLate(AllianceCmd::APPOINT_TITLE, list(0));
  answerLate(AllianceCmd::DISMISSED_OR_QUIT, list(0));
  EXPECT_THAT(topics(), IsEmpty());

  // There is one leader at a time, so giving the title to member 2 also makes the player a normal
  // member.
  requestAppoint(2, Title::LEADER);
  answer(AllianceCmd::APPOINT_TITLE, list(0));
  EXPECT_EQ(model->mySelf()->allianceTitle, Title::NORMAL);
  EXPECT_EQ(model->getMemberById(2)->allianceTitle, Title::LEADER);
  // The kick removes member 2 but must leave the player's own membership alone.
  requestKick(2);
  answer(AllianceCmd::DISMISSED_OR_QUIT, list(0));
  EXPECT_FALSE(model->getMemberById(2));
  EXPECT_TRUE(model->hasAlliance);
}

TEST_F(AllianceAnswers, ShowsWhatASeekHasGained) {
  belongAs(Title::LEADER);
  // The first report of 40 gold sets the old and the new amount alike, so opening the view shows
  // no gain.
  answerLate(AllianceCmd::GET_WELFARE_INFO, list(0, 0, 40, list(2, 3), list(list(2, "青"))));
  EXPECT_EQ(model->seekGold() - model->oldSeekGold(), 0);
  EXPECT_THAT(model->welfareList(), ElementsAre(2, 3));
  EXPECT_EQ(model->viceList().at(0).name, "青");
  requestMoreWelfare();
  // Fund and gold arrive as totals, not as increases: 140 after 40 is a gain of 100.
  answer(AllianceCmd::SEEK_WELFARE, list(0, 900, 140));
  EXPECT_EQ(model->seekGold() - model->oldSeekGold(), 100);
  // Repeating totals does no harm, but the number of seeks is counted on this side and must stay
  // at 1.
  answerLate(AllianceCmd::SEEK_WELFARE, list(0, 900, 140));  // doubled
  EXPECT_EQ(model->fund(), 900);
  EXPECT_EQ(model->seekTime, 1);
}

TEST_F(AllianceAnswers, CountsASnapPurchaseInBothLists) {
  // A purchase in tab 0 counts in both lists, one in tab 1 in its own alone. Two of article 7 and
  // one of article 8 give the counts below.
  for (auto [tab, id] : {std::pair(0, 7), {1, 8}, {0, 7}}) {
    requestArticle(tab, id);
    answer(AllianceCmd::SWOP_ALLIANCE_ITEM, list(0, 60, make<RewardsVO>()));
  }
  // Without a request the article is unknown, so no count moves. The contribution is still taken
  // over, since the answer gives the amount left.
  answerLate(AllianceCmd::SWOP_ALLIANCE_ITEM, list(0, 50, make<RewardsVO>()));
  EXPECT_THAT(model->getShopListByType(0), ElementsAre(Pair(7, 2)));
  EXPECT_THAT(model->getShopListByType(1), ElementsAre(Pair(7, 2), Pair(8, 1)));
  EXPECT_EQ(attribute(Keys::CONTRIBUTION), 50);
}

TEST_F(AllianceAnswers, KeepsTheRewardOfATaskThatItCannotFind) {
  belongAs(Title::NORMAL);
  answerLate(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS,
             list(0, 3, numbered(&AllianceTaskVO::taskId, 2), 1));
  const auto next = make<AllianceTaskVO>();
  topics();
  // The list holds tasks 1 and 2, so 9 is not found. The contribution and the toast must come
  // through all the same, while the follow-up task has no place to go.
  requestCompleteTask(9, false, 30);
  answer(AllianceCmd::COMPLETE_ALLIANCE_TASK, list(0, 10, 20, 30, next));
  EXPECT_THAT(model->taskList(), Not(Contains(next)));
  EXPECT_EQ(attribute(Keys::CONTRIBUTION), 20);
  EXPECT_THAT(toasts.take(), ElementsAre("2574<br/>2575"));
  EXPECT_THAT(topics(), Not(Contains(UpdateType::UPDATE_TIP_POP_MENU)));

  requestCompleteTask(2, true, 30);
  answer(AllianceCmd::COMPLETE_ALLIANCE_TASK, list(0, 10, 20, 60, next));
  // Task 2 stood at index 1, and its successor takes that very place, so the list keeps its order.
  EXPECT_EQ(model->taskList()[1], next);
  EXPECT_THAT(topics(), Contains(UpdateType::UPDATE_TIP_POP_MENU));
}

}  // namespace
