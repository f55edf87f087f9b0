/*
 * Checks the rules of the shop, the vip levels, the recruiting and the recharges against small
 * config tables. The tests put server data such as purchase counts, draw times or card times into
 * the shared models, then ask the utility classes for limits, prices, rewards or the state of a
 * red dot. Some also read the topics that a model has sent out. Several loops build on what the
 * case before left in a model.
 */
#include "game/state/shop/RechargeUtil.h"
#include "game/state/shop/RecruitUtil.h"
#include "game/state/shop/ShopUtil.h"
#include "game/state/shop/VipUtil.h"
#include "support/StateTest.h"
#include "ui/players/AntDataMgr.h"

namespace {

using namespace game;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

struct ShopState : support::StateTest {
  ShopState() {
    rows("MallConfig",
         {"id", "baseId", "dailyLimit", "accountLimit", "order", "price", "addPrice", "priceLimit"},
         {{1, 7, 0, 0, 10, 20, 10, 50}, {2, 7, 3, 0, 9}, {3, 9, 0, 1, 2}, {4, 9, 5, 8, 30}});
    rows("VIPConfig", {"id", "goods", "itemID", "backResources"},
         {{0, "", 100, 0}, {2, "7_1", 100, 1}, {1, "7_4|9_2|8|7_5", 101, 1}});
    rows("FormulaConfig", {"id", "expression"}, {{15, "Math.min(n1 + n2 * n3, n4)"}});
  }
  static Ref<MallConfig> row(int id) { return LocalDataMgr::getCfg<MallConfig>(id); }
  template <class T>
  static std::vector<int> idsOf(const std::vector<Ref<T>>& rows) {
    std::vector<int> ids;
    for (const auto& each : rows) ids.push_back(each->id);
    return ids;
  }

  static constexpr double Hour = 3600000, Day = 24 * Hour;
  static constexpr double Midnight = 1393948800000;  // today's, on the server
  const Ref<ShopModel> model = ShopModel::instance();
};

TEST_F(ShopState, LimitsGrowWithTheVipLevel) {
  // At vip 1 the goods name 7 twice and the last entry counts, so row 2 goes from 3 to 3 + 5 = 8.
  // Row 4 has both limits, and it is the account limit 8 that grows, to 10. Row 1 has no limit, so
  // its 0 must stay 0. Vip 9 has no row and leaves the plain limits.
  const std::pair<int, std::vector<int>> cases[] = {
      {0, {0, 3, 1, 8}}, {1, {0, 8, 3, 10}}, {2, {0, 4, 1, 8}}, {9, {0, 3, 1, 8}}};
  for (const auto& [vip, limits] : cases) {
    setAttribute(Keys::VIP_LEVEL, vip);
    for (int id : {1, 2, 3, 4}) EXPECT_EQ(ShopUtil::getLimitById(id), limits[id - 1]) << vip;
  }
  model->updateItem({mallItem(2, 4), mallItem(4, 1)});
  // Without a limit there is no value at all, since 0 means sold out. Row 2 has 4 bought against 3
  // and stops at 0 instead of going negative.
  EXPECT_EQ(ShopUtil::getRemaining(row(1)), std::nullopt);
  EXPECT_EQ(ShopUtil::getRemaining(row(2)), 0);
  EXPECT_EQ(ShopUtil::getRemaining(row(4)), 7);
}

TEST_F(ShopState, KeepsCountsByTheKindOfLimit) {
  model->updateItem({mallItem(99, 1)});
  EXPECT_THAT(topics(), IsEmpty());
  // Row 4 has both kinds of limit and is filed as daily; row 1 has neither, and one topic covers
  // the pair.
  const Ref<MallItemVO> both = mallItem(4, 2);
  model->updateItem({both, mallItem(1, 1)});
  EXPECT_THAT(topics(), ElementsAre("UPDATE_SHOP_DAILY_ITEM"));
  model->updateItem({mallItem(3, 1)});
  EXPECT_THAT(topics(), ElementsAre("UPDATE_SHOP_ACCOUNT_ITEM"));
  EXPECT_EQ(model->getDailyItem(4), both);
  EXPECT_EQ(ShopUtil::getMallItemById(3), model->getAccountItem(3));
  EXPECT_FALSE(model->getItemByMallId(99));
}

TEST_F(ShopState, PricesRiseWithEachPurchase) {
  // With 2 bought, three more cost min(20 + 10 * 2, 50) = 40, then 50, then 50 again since 60 is
  // over the limit: 140 together. A count of 0 or less costs 0.
  const std::tuple<int, int, int> cases[] = {{0, 1, 20}, {2, 3, 140}, {2, 0, 0}, {2, -1, 0}};
  for (auto [before, count, price] : cases) {
    model->updateItem({mallItem(1, before)});
    EXPECT_EQ(ShopUtil::getItemsPriceByMallCfg(row(1), count), price);
  }
  EXPECT_EQ(ShopUtil::getItemPrice(99, 20, 0), 0);

  // Four at 1 << 30 come to 2 to the power of 32, which would wrap to 0 in 32 bits.
  rows("MallConfig", {"id", "price", "priceLimit"}, {{5, 1 << 30, 1 << 30}});
  EXPECT_GT(ShopUtil::getItemsPriceByMallCfg(row(5), 4), 1 << 30);  // it must not come out cheap
}

TEST_F(ShopState, ASaleRunsBetweenTwoMidnightsOfTheDevice) {
  auto clock = device<Clock>().as<SteppedClock>();
  // Server midnight is 16:00 UTC. A device at -60 is an hour ahead of UTC, so its midnight comes
  // at 23:00 UTC, seven hours later. The old zone is put back before the list is checked.
  const int zone = std::exchange(clock->zone, -60);
  const double start = Midnight + 7 * Hour;
  const std::pair<double, bool> cases[] = {
      {start - 1, false}, {start, true}, {start + 2 * Day, true}, {start + 2 * Day + 1, false}};
  for (auto [now, open] : cases) EXPECT_EQ(ShopUtil::isOpen("20140305_20140307", now), open) << now;
  clock->zone = zone;

  // Row 6 has already closed and row 7 names no closing day, so both are left out; the rest go by
  // the order column, not by id.
  rows("MallConfig", {"id", "openTime", "order"},
       {{5, "20140305_20140306", 1}, {6, "20140301_20140305"}, {7, "20140305"}});
  EXPECT_THAT(idsOf(ShopUtil::getShopItem()), ElementsAre(5, 3, 2, 1, 4));
}

TEST_F(ShopState, TheVipGiftIsTheFirstRechargesUntilThatIsMade) {
  // A vip row leads by itemID to an ItemConfig row, whose actionValue picks the DropConfig row:
  // vip 0 goes to item 100 and drop 1. Item 101 has no row, so vip 1 gets nothing.
  rows("ItemConfig", {"id", "actionValue"}, {{100, 1}, {3199, 2}});
  rows("DropConfig", {"id", "rewards"}, {{1, "2_2_500"}, {2, "1_301_1"}});
  EXPECT_THAT(VipUtil::getVipReward(), ElementsAre(RewardVO{2, 2, 500}));
  EXPECT_THAT(VipUtil::getVipReward(1), IsEmpty());
  // With the flag set, vip 1 gets the drop of item 3199 instead, while vip 3, which has no row,
  // still gets nothing.
  RechargeModel::instance()->playerRecharge->firstRecharge = true;
  EXPECT_THAT(VipUtil::getVipReward(1), ElementsAre(RewardVO{1, 301, 1}));
  EXPECT_THAT(VipUtil::getVipReward(3), IsEmpty());
  EXPECT_EQ(VipUtil::getMaxVip(), 2);
  EXPECT_EQ(VipUtil::getBackResOpenLV(), 1);
}

TEST_F(ShopState, OnlyAFreeBigDrawLightsTheDot) {
  // The cases build on each other: the last one is lit by the free kind 3 stored just before it,
  // while kind 1 itself is an hour away.
  const std::tuple<int, double, bool> cases[] = {
      {2, Now, false}, {3, Now + Hour, false}, {3, Now, true}, {1, Now + Hour, true}};
  for (auto [kind, due, lit] : cases) {
    auto info = make<RecruitInfo>();
    info->type = kind;
    info->endTime = due;
    RecruitModel::instance()->updateRecruitInfo(info);
    EXPECT_EQ(ShopUtil::menuShopTip(), lit);
  }
  EXPECT_THAT(topics(), UnorderedElementsAre("UPDATE_RECRUIT_INFO", "UPDATE_TIP_SHOP_MENU"));
}

TEST_F(ShopState, ARevealNeedsTheLightOfItsStarLevel) {
  auto animations = make<AntDataMap>();
  AntDataMap::Space space;
  for (int id : {8, 14, 15, 16, 17, 18}) {
    AntData::Materials materials;
    materials.put(1, std::to_string(id));
    space.put(id, make<AntData>(std::vector<AntChildDataSet>(), materials));
  }
  animations->spaces.put("ui", space);
  AntDataMgr::instance().setMaterialDir("");
  AntDataMgr::instance().setAntDataMap(animations);

  EXPECT_THAT(RecruitModel::getOneAntPath(),
              ElementsAre("8.am", "14.am", "15.am", "16.am", "17.am", "18.am"));
  EXPECT_THAT(RecruitModel::getOneAntPath(5), ElementsAre("8.am", "14.am", "17.am"));
  for (int star : {2, 7})
    EXPECT_THAT(RecruitModel::getOneAntPath(star), ElementsAre("8.am", "14.am"));
}

TEST_F(ShopState, TheMonthCardGoesByTheServersDays) {
  // One millisecond before midnight is already day -1, so the quotient has to be floored;
  // truncation would give 0.
  const std::pair<double, int> days[] = {
      {Midnight - 1, -1}, {Midnight, 0}, {Midnight + Day - 1, 0}, {Midnight + 30 * Day, 30}};
  for (auto [time, count] : days) EXPECT_EQ(RechargeUtil::calDays(time), count);

  EXPECT_FALSE(RechargeUtil::monthCardTips());  // before the server has told anything
  const std::tuple<double, double, bool> cases[] = {{Now + Hour, 0, true},
                                                    {Now + Hour, Midnight - 1, true},
                                                    {Now + Hour, Midnight, false},
                                                    {Now - 1, 0, false}};
  for (auto [end, taken, lit] : cases) {
    RechargeModel::instance()->playerRecharge->endTime = end;
    RechargeModel::instance()->playerRecharge->receiveTime = taken;
    EXPECT_EQ(RechargeUtil::monthCardTips(), lit);
  }
}

TEST_F(ShopState, ListsRechargeOptionsOfATypeById) {
  rows("RechargeConfig", {"id", "type", "extra"}, {{2, 2, "30"}, {10, 2}, {3, 1}, {1, 2}});
  const RechargeOptions options = RechargeUtil::getRechargeConfigsByType(2);
  // Ids sort as numbers; as text, 10 would come before 2. The assert ends the test before a list
  // that is too short is indexed.
  ASSERT_THAT(idsOf(options), ElementsAre(1, 2, 10));
  EXPECT_EQ(options[1]->extra, 30);
  const Ref<RechargeModel> recharge = RechargeModel::instance();
  // The model answers from what it was given, so type 1 is empty although the table has row 3.
  recharge->updateRechargeConfig({options[2], options[0]});
  EXPECT_THAT(idsOf(recharge->getRechargeConfigArrayByType(2)), ElementsAre(1, 10));
  EXPECT_THAT(recharge->getRechargeConfigArrayByType(1), IsEmpty());
}

}  // namespace
