/*
 * Checks the plain rules behind the alliance screens on small literal tables, with no game
 * running. Members are sorted into list order, pairs of titles are turned into allowed actions,
 * and log texts get their marks filled. Whole results are compared, so both order and completeness
 * count.
 */
#include <gmock/gmock.h>

#include "features/alliance/events/EventText.h"
#include "features/alliance/members/MemberRules.h"

namespace {

using namespace features::alliance;
using namespace game;

TEST(AllianceMembers, StandByTitleBehindThePlayerWithTheOnlineLast) {
  // The ids are the positions in this table, and player 5 is the one looking. He comes first, then
  // titles 1 and 2 (ids 4 and 2), then title 3 by falling logout time: 90, 50, 0 give ids 3, 1, 0.
  // A time of 0 therefore sorts last instead of as the oldest.
  const std::pair<int, double> titlesAndLogouts[] = {{3, 0},  {3, 50}, {2, 10},
                                                     {3, 90}, {1, 0},  {3, 0}};
  AllianceModel::Members members;
  for (auto [title, logoutTime] : titlesAndLogouts) {
    auto member = make<AllianceMemberVO>();
    member->playerId = static_cast<double>(members.size());
    member->allianceTitle = title;
    member->logoutTime = logoutTime;
    members.push_back(member);
  }
  std::vector<double> ids;
  for (const auto& member : inListOrder(members, 5)) ids.push_back(member->playerId);
  EXPECT_THAT(ids, testing::ElementsAre(5, 4, 2, 3, 1, 0));
}

TEST(AllianceMembers, AreRuledOnlyByHigherTitles) {
  using enum MemberAction;
  // The lower number is the higher title, so 1 may expel a 2 but not the other way round. The
  // order of the actions is part of the expectation.
  const struct {
    int shown, own;
    std::vector<MemberAction> actions;
  } cases[] = {{1, 0, {Friend, Chat}},
               {1, 2, {Friend, Chat}},
               {2, 0, {}},
               {2, 1, {Friend, Chat, RemoveVice, HandOver, Expel}},
               {2, 2, {Friend, Chat}},
               {3, 1, {Friend, Chat, AppointVice, Expel}},
               {3, 2, {Friend, Chat, Expel}},
               {3, 3, {Friend, Chat}}};
  for (const auto& each : cases)
    EXPECT_EQ(actionsOn(each.shown, each.own), each.actions) << each.shown << " by " << each.own;
}

TEST(AllianceLog, FillsMarksInTheirOrderOfAppearance) {
  // Values go to marks by position, not by number: "#2胜#1" gives its first value to #2. The #1
  // inside #12 is not replaced, a mark without a value stays as it is, and a filled-in "#2" is not
  // filled again.
  const char* cases[][3] = {{"#2胜#1", "甲_乙", "甲胜乙"},    {"#1和#12", "甲", "甲和#12"},
                            {"#1和#2", "甲_乙_丙", "甲和乙"}, {"#1和#2", "#2_乙", "#2和乙"},
                            {"[#1]#2", "", "[]#2"},           {"# 10##1#", "甲", "# 10#甲#"}};
  for (auto [content, info, text] : cases) EXPECT_EQ(eventText(content, info), text);
}

}  // namespace
