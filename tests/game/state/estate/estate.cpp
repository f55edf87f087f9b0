/*
 * Checks the estate: what a hand of five is worth, what a fruit yields, how many can be picked,
 * how log lines are filled, and how the model keeps fruits and friends. The helpers read the
 * player's level and the tree from shared models, so each test sets these before it asks.
 */
#include "game/state/estate/DongfuModel.h"
#include "game/state/estate/DongfuUtil.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"
#include "ui/utilities/OverTimeUtil.h"

namespace game {
namespace {

struct EstateRules : support::TablesTest {
  static void become(int level, int vip) {
    UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL, level);
    UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::VIP_LEVEL, vip);
  }
  static Ref<Fruit> fruit(int id, int stage = 1) {
    auto made = make<Fruit>();
    made->fruitId = id;
    made->amount = stage;
    return made;
  }
  std::vector<int> slots() const {
    std::vector<int> ids;
    for (const Ref<Fruit>& held : model->fruitList()) ids.push_back(held->fruitId);
    return ids;
  }
  const Ref<DongfuModel> model = DongfuModel::instance();
};

TEST_F(EstateRules, AHandIsWorthItsSetsInAnyOrder) {
  // The values follow the pattern of equal numbers, not the numbers: a pair gives 1, two pairs 2,
  // three alike 3, three and a pair 5, four 7 and five 8. Five different ones give 6, and so does
  // an empty hand.
  const std::pair<const char*, int> hands[] = {{"5_2_5_3_4", 1}, {"4_4_1_1_5", 2}, {"3_3_1_2_3", 3},
                                               {"1_1_2_2_2", 5}, {"2_2_2_1_1", 5}, {"1_2_3_4_5", 6},
                                               {"2_2_2_2_1", 7}, {"5_5_5_5_5", 8}, {"", 6}};
  for (const auto& [hand, value] : hands) EXPECT_EQ(DongfuUtil::getOffer(hand), value) << hand;
  EXPECT_TRUE(DongfuUtil::isActiveBox("1_1_2_2_2|3_3_3_4_4"));
  // Two hands of three and a pair light the box; weaker hands, a single hand or none leave it
  // dark.
  for (const char* dark : {"1_1_2_3_4|1_1_2_2_3", "1_1_2_2_2", ""})
    EXPECT_FALSE(DongfuUtil::isActiveBox(dark)) << dark;
  EXPECT_EQ(DongfuUtil::share(580, 100), 58);
}

TEST_F(EstateRules, AFruitGivesByLevelTreeAndGrade) {
  using Kind = DongfuFruitType;
  become(40, 0);  // 10000 silver, 180 experience
  EXPECT_EQ(DongfuUtil::getFruitReward(Kind::SILVER_FRUIT, 3), "") << "before the tree is known";
  model->updateTreeInfo(2, {}, 0);
  EXPECT_EQ(DongfuUtil::getFruitRewardName(Kind::SILVER_FRUIT, 3), "银币6600");
  // 75.6 becomes 76, so the fraction is not simply cut off.
  EXPECT_EQ(DongfuUtil::getFruitReward(Kind::EXP_FRUIT, 2), "76") << "of 75.6";
  EXPECT_EQ(DongfuUtil::getFruitRewardName(Kind::ITEM_FRUIT, 5), "竹签x2");
  for (const auto& [kind, grade] : {std::pair{0, 3}, {6, 1}, {7, 3}, {2, 99}})
    EXPECT_EQ(DongfuUtil::getFruitReward(kind, grade), "") << kind;
}

TEST_F(EstateRules, TheTreeGrowsByLevelOrByVipLevel) {
  model->updateTreeInfo(1, {}, 0);
  // Level 35 without VIP gives a fourth pick, and VIP 9 gives six even at level 1, so either one
  // is enough.
  for (const auto& [level, vip, picks] : {std::tuple{34, 1, 3}, {35, 0, 4}, {1, 9, 6}}) {
    become(level, vip);
    EXPECT_EQ(DongfuUtil::getGainNums(), picks);
    EXPECT_EQ(DongfuUtil::isTreeUpgrade(), picks > 3);
  }
  EXPECT_EQ(DongfuUtil::getFruitOpenByIndex(2)->id, 1);
  EXPECT_EQ(DongfuUtil::getFruitOpenByIndex(4)->id, 2);
  EXPECT_FALSE(DongfuUtil::getFruitOpenByIndex(8));
}

TEST_F(EstateRules, ALogLineTellsItsAgeAndTakesNoTagsFromNames) {
  const auto row = make<FruitRecordConfig>();
  row->content = "#1:#2";
  // A number in the first place is told as an age, while a word there is kept as it is.
  EXPECT_EQ(DongfuUtil::getFruitRecord(row, "1_abc"), OverTimeUtil::handlerTimeTxt(1) + ":abc");
  EXPECT_EQ(DongfuUtil::getFruitRecord(row, "word_<b>"), "word:&lt;b&gt;");
  EXPECT_EQ(DongfuUtil::getFruitRecord(nullptr, "1"), "");
}

TEST_F(EstateRules, FruitsKeepTheirSlots) {
  const Ref<Fruit> first = fruit(4);
  model->updateTreeInfo(1, {first, fruit(2)}, 0);
  // Fruit 4 is updated in its slot, through the object already held, 9 goes to the end, and 2
  // stays although this update doesn't name it.
  model->updateTreeInfo(1, {fruit(9), fruit(4, 3)}, 0);
  EXPECT_EQ(slots(), (std::vector{4, 2, 9}));
  EXPECT_EQ(first->amount, 3);
  model->updateReplaceFruit(fruit(7), 2);
  // Fruit 2 has already made way for 7, so this finds nothing to replace and 7 stays the last
  // replacement.
  model->updateReplaceFruit(fruit(8), 2);
  EXPECT_EQ(slots(), (std::vector{4, 7, 9}));
  EXPECT_EQ(model->replaceFruit()->fruitId, 7);
}

TEST_F(EstateRules, TheMasterIsNoFriendToCall) {
  using Ids = std::vector<double>;
  // The same model serves all rounds: friend 1, left out in the first, is back once 3 is the
  // master. A master with id 0 means there is none.
  for (const auto& [masterId, left] : {std::pair{1, Ids{2, 3}}, {3, {1, 2}}, {0, {1, 2, 3}}}) {
    const auto master = make<ServantVO>();
    master->playerId = masterId;
    model->updateUnderTownInfo({}, {}, master, 0, 0, 0, 0, 0, {});
    DongfuModel::Friends friends;
    for (const int id : {1, 2, 3}) friends.emplace_back(make<FriendFighter>())->playerId = id;
    model->updateFirendList(friends);
    Ids listed;
    for (const Ref<FriendFighter>& each : model->friendList()) listed.push_back(each->playerId);
    EXPECT_EQ(listed, left);
    EXPECT_EQ(model->hasMaster(), masterId > 0);
  }
}

}  // namespace
}  // namespace game
