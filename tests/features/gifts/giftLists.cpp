/*
 * Builds gift lists from a few hand-written table rows and checks where the player would land in
 * them. The fixture fills the tables and the activity model, which the list functions then read,
 * so each test sets the model first and asks for a list afterwards. A list is compared as one
 * string with a letter for each gift.
 */
#include "features/gifts/Gifts.h"
#include "game/state/activities/ActivityModel.h"
#include "support/StateTest.h"

namespace features::gifts {
namespace {

struct GiftLists : support::StateTest {
  GiftLists() {
    rows("LanguageConfig", {"id", "desc"}, {{11500, "#1"}, {11502, "#1"}});
    // Id 8 stands first on purpose. With gifts 1 and 2 claimed the string must begin "rrc", which
    // holds only if the list is put in order of id.
    for (const char* table : {"KaiFuRewardConfig", "ContinueLoginRewardConfig"})
      rows(table, {"id"}, {{8}, {1}, {2}, {3}, {4}, {5}, {6}, {7}});
    model->playerActivity = make<PlayerActivity>();
  }
  /// "-" not yet, "r" received, "c" claimable.
  static std::string statesOf(const Gifts& gifts) {
    std::string states;
    for (const Ref<Gift>& gift : gifts) states += "-rc"[static_cast<int>(gift->state)];
    return states;
  }

  const Ref<ActivityModel> model = ActivityModel::ins();
};

TEST_F(GiftLists, OpenWhereThePlayerIs) {
  const struct {
    int days;
    std::vector<int> claimed;
    const char* loginStates;
    int loginPlace, openingPlace;
  } cases[] = {{0, {}, "--------", 0, 0},
               {3, {1, 2}, "rrc-----", 2, 2},
               {3, {3, 1, 2}, "rrr-----", 2, 2},
               {12, {1, 3}, "rcrcccc-", 6, 1}};
  for (const auto& each : cases) {
    model->cLoingDays = model->loginDays = each.days;
    model->playerActivity->dailyReward = model->playerActivity->kaifuReward = each.claimed;
    EXPECT_EQ(statesOf(loginGifts()), each.loginStates);
    EXPECT_EQ(placeOfToday(loginGifts()), each.loginPlace) << each.loginStates;
    EXPECT_EQ(placeOfInterest(openingGifts()), each.openingPlace) << each.loginStates;
  }
}

TEST_F(GiftLists, OfferOnlyTheNextOnlineGiftWhenItIsDue) {
  rows("OnlineGiftConfig", {"id", "onlineTime"}, {{1, 60}, {2, 600}, {3, 60}});
  model->onLineAwardId = 1;
  model->onLineTime = 120;
  // Gift 2 needs 600 s and 120 are already counted, so 480000 ms must pass. At 479000 it is still
  // closed. Gift 3 needs just 60 s but has to wait its turn.
  model->onLineAwardTime = Now - 479000;
  EXPECT_EQ(statesOf(onlineGifts()), "--");
  model->onLineAwardTime = Now - 480000;
  EXPECT_EQ(statesOf(onlineGifts()), "c-");
}

TEST(RewardCentre, CountsWholeDaysDownToNone) {
  constexpr double Day = 86400000;
  const auto entry = make<RewardEntity>();
  entry->sendTime = 0;
  // Ages are in days. Part of a day does not count, and past the end the result stays at 0 instead
  // of going negative.
  for (auto [age, left] : {std::pair{0.1, 13}, {13.5, 0}, {14.9, 0}, {18, 0}})
    EXPECT_EQ(daysLeft(*entry, age * Day), left) << age;
}

}  // namespace
}  // namespace features::gifts
