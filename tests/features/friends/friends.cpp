/*
 * Plays the friends screen: recommended players, search, messages and stamina gifts. Each test
 * starts logged in with the friend list loaded. Row counts are read from the screen and list sizes
 * from FriendModel, which shows whether a refusal or a missing answer touched the right list.
 */
#include <gmock/gmock.h>

#include "game/state/player/UserModel.h"
#include "game/state/social/FriendModel.h"
#include "net/commands/FriendCmd.h"
#include "support/GameTest.h"

namespace features::friends {
namespace {

struct FriendScreen : support::GameTest {
  void SetUp() override { play("login veteran \n open friends \n wait 柳如烟"); }
  std::size_t rows() { return sight().find("FriendInviteComp").size(); }
  static std::size_t listed(int kind) {
    return FriendModel::ins()->getFriendListByType(kind).size();
  }
};

TEST_F(FriendScreen, RecommendedPlayersComeRoundAgain) {
  play("tap recommend \n rest 1s");
  std::vector<std::size_t> pages;
  for (int i = 0; i < 4; ++i) {
    pages.push_back(rows());
    play("tap more");
  }
  // The pages are counted before each tap: 3, 3 and 1 make seven players, then the first page
  // returns.
  EXPECT_THAT(pages, testing::ElementsAre(3, 3, 1, 3));
}

TEST_F(FriendScreen, ARefusedMessageCanBeCorrected) {
  play("tap 柳如烟/menu \n tap message \n tap info \n type 今晚八点，带上系统 \n tap send");
  // Opening the field again must bring back the refused text, so the player need not type it anew.
  play("wait 包含非法字符 \n tap info \n wait 今晚八点，带上系统");
}

TEST_F(FriendScreen, SearchStaysOnItsLastPage) {
  play("tap recommend \n tap searchName \n type 东 \n tap search \n wait 醉东风");
  // With no further page, each tap brings a message to confirm and the two rows stay.
  play("tap more \n tap 确定 \n tap more \n tap 确定");
  EXPECT_EQ(rows(), 2u);
}

TEST_F(FriendScreen, RefusedRequestTakesThePlayerOutOfTheListOnly) {
  play("tap recommend \n fault SEND_ADDFRIEND_REQUEST refused -302 \n tap invite \n rest 1s");
  // One of the seven recommended players is gone, while the friends remain four.
  EXPECT_EQ(listed(FriendType::RECOMMEND_FRIENDS), 6u);
  EXPECT_EQ(listed(FriendType::FRIENDLY), 4u);
}

TEST_F(FriendScreen, GiftsGiveTheirStaminaOnceHoweverTheAnswerComes) {
  play("tap getNaili");
  // The requests are answered late or twice. Adding a gift twice would put the client's stamina
  // above the server's.
  for (const std::string steps :
       {"fault GET_AND_SEND_NAILI late \n tap 柳如烟/response \n rest 30s \n tap 重发",
        "fault GET_AND_SEND_NAILI doubled \n tap response:1 \n rest 1s",
        "fault GET_FRIEND_NAILI doubled \n tap downComp/response \n tap 确定 \n rest 1s"}) {
    // Read anew for each gift, as the one before has already lowered it.
    const int left = FriendUtil::nailiLeft();
    play(steps);
    EXPECT_EQ(playerHas(PlayerAttributeKeys::NAI_LI), player().value(PlayerAttributeKeys::NAI_LI))
        << steps;
    EXPECT_LT(FriendUtil::nailiLeft(), left) << steps;
  }
}

TEST_F(FriendScreen, TabShowsItsLastListUntilTheAnswerComes) {
  play("tap getNaili \n fault SEARCH_TEAMMATE never \n tap FriendView/friend");
  EXPECT_TRUE(shows("FriendFriendComp"));
  // The request is still open, so the rows on screen must come from the earlier list.
  EXPECT_TRUE(CmdReqMgr::instance().cmdReqState(FriendCmd::SEARCH_TEAMMATE));
}

TEST_F(FriendScreen, EmptiedSearchGoesBackToTheRecommended) {
  play("tap recommend \n tap searchName \n type 东 \n tap search \n wait 醉东风");
  // The search text is cleared by opening the field without typing; more then has to show the
  // first recommended page of three.
  play("tap searchName \n tap more \n wait 请输入玩家名");
  EXPECT_EQ(rows(), 3u);
}

}  // namespace
}  // namespace features::friends
