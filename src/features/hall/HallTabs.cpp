/*
 * Describes the kinds of tab in one table and answers the hall's questions from it. hallTabs()
 * matches the table against the live activities, openingTab() settles what a visit starts with,
 * and makePage(), skinNumberOf() and hasRedDot() look up the row of a given tab. The table is made
 * at first use and stays constant, so the order of its rows is the order of the tabs.
 */
#include "features/hall/HallTabs.h"

#include "features/hall/daily/BaigujingView.h"
#include "features/hall/daily/DailyEnergySubView.h"
#include "features/hall/daily/FundView.h"
#include "features/hall/daily/MonthCardView.h"
#include "features/hall/race/RankActivityPage.h"
#include "features/hall/recruit/ActivityRecruitView.h"
#include "features/hall/sale/ActivityShopView.h"
#include "features/hall/sale/MysteryShopView.h"
#include "features/hall/tiers/HolidayActView.h"
#include "features/hall/tiers/TierPages.h"
#include "features/hall/wheel/NewTurnTableActivityView.h"
#include "game/state/activities/ActivityConditionUtil.h"
#include "game/state/activities/DailyActUtil.h"
#include "game/state/shop/RechargeUtil.h"

namespace features::hall {

namespace {

using Detail = Ref<ActivityDetail>;

// Gives both sorts of page one signature for the table: an ActivityPage is made with the record,
// another page without it.
template <class Page>
Ref<HallPage> pageFor(const Detail& detail) {
  if constexpr (std::derived_from<Page, ActivityPage>) {
    return make<Page>(detail);
  } else {
    return make<Page>();
  }
}

// Fits a rule without arguments to the redDot signature. The rule is a template argument, so a
// plain function pointer is enough.
template <bool (*Rule)()>
bool fixedRule(const Detail&) {
  return Rule();
}

// A row with activityType FIXED gives one tab without a record; another row gives a tab for each
// live activity of that type. A null page or redDot means that the tab has none.
struct TabKind {
  static constexpr int FIXED = 0;
  int kind;
  int activityType;
  int skinNumber;
  Ref<HallPage> (*page)(const Detail&) = nullptr;
  bool (*redDot)(const Detail&) = nullptr;
};

// The first row also stands in for unknown kinds, whose tabs may lack a record, so it has to be a
// fixed one with a page.
const std::vector<TabKind>& tabKinds() {
  using Type = ActivityType;
  using Rules = DailyActUtil;
  constexpr int Fixed = TabKind::FIXED;
  static const std::vector<TabKind> kinds{
      {Type::ENERGY, Fixed, 1, pageFor<DailyEnergySubView>, fixedRule<Rules::handlerDailyEnergy>},
      {Type::FUND, Fixed, 2, pageFor<FundView>, fixedRule<Rules::handlerFund>},
      {Type::MYSTERY_SHOP, Fixed, 3, pageFor<MysteryShopView>},
      {Type::MONTH_CARD, Fixed, 4, pageFor<MonthCardView>, fixedRule<RechargeUtil::monthCardTips>},
      {Type::BAI_GU_JING, Fixed, 20, pageFor<BaigujingView>},
      {Type::HOLIDAY_ACT, Type::LOGIN, 5, pageFor<HolidayActView>, Rules::handlerHoliday},
      {Type::ACHIEVE, Type::ACHIEVE, 10, pageFor<UpgradeActivityPage>, Rules::getAchiveTip},
      {Type::ONCE_CHARGE, Type::SINGLE_RECHARGE, 6, pageFor<OnceChargeView>,
       Rules::handlerOnceCharge},
      {Type::CHARGE_TOTAL, Type::CUMULATIVE_RECHARGE, 7, pageFor<TotalChargeView>,
       Rules::handlerTotalCharge},
      {Type::CHARGE_COST_TOTAL, Type::CUMULATIVE_COST, 8, pageFor<TotalCostView>,
       Rules::handlerTotalCost},
      {Type::RANK, Type::RANK, 9, pageFor<RankActivityPage>, Rules::getRankTips},
      {Type::TURNTABLE, Type::TURNTABLE, 12},
      {Type::ACT_SHOP, Type::SECRET_STORE, 13, pageFor<ActivityShopView>},
      {Type::ACT_RECRUIT, Type::RECRUIT, 18, pageFor<ActivityRecruitView>,
       Rules::handlerRecruitTip},
      {Type::ACT_RANK_TURN, Type::ROULETTE_RANK, 19, pageFor<NewTurnTableActivityView>},
  };
  return kinds;
}

/// The first one for a kind that does not exist.
const TabKind& kindOfTab(const HallTab& tab) {
  const auto found = std::ranges::find(tabKinds(), tab.kind, &TabKind::kind);
  return found == tabKinds().end() ? tabKinds().front() : *found;
}

}  // namespace

std::vector<HallTab> hallTabs() {
  const ActivityDetails live = DailyActUtil::liveActivities();
  std::vector<HallTab> tabs;
  for (const TabKind& each : tabKinds()) {
    if (each.activityType == TabKind::FIXED) {
      tabs.push_back({each.kind});
      continue;
    }
    // Two live activities of type LOGIN give two HOLIDAY_ACT tabs, in the order of the live list;
    // without one the row adds nothing.
    for (const Detail& detail : live) {
      if (detail->type == each.activityType) tabs.push_back({each.kind, detail});
    }
  }
  return tabs;
}

HallTab openingTab(const Value& sceneData) {
  const HallTab wanted = pages::hall.dataOf(sceneData).value_or(HallTab());
  const TabKind& kind = kindOfTab(wanted);
  // Takes the kind from the row rather than from the wanted tab, so an unknown kind becomes the
  // first tab's.
  if (kind.activityType == TabKind::FIXED) return {kind.kind};
  return kind.page && wanted.detail ? wanted : HallTab();
}

bool isSameTab(const HallTab& one, const HallTab& other) {
  // Compares ids because a reload replaces the records. When either tab lacks a record, the kinds
  // decide.
  if (one.detail && other.detail) return one.detail->activityId == other.detail->activityId;
  return one.kind == other.kind;
}

Ref<HallPage> makePage(const HallTab& tab) {
  const TabKind& kind = kindOfTab(tab);
  return kind.page ? kind.page(tab.detail) : nullptr;
}

int skinNumberOf(const HallTab& tab) {
  using Conditions = ActivityConditionUtil;
  const int byCondition =
      tab.detail ? Conditions::getActivityIndex(tab.detail->type, Conditions::kindOf(*tab.detail))
                 : 0;
  // An ACHIEVE tab shows skin 11 if its condition gives 11, but the table's 10 if it gives 0. A
  // fixed tab has no record and takes the table's number.
  return byCondition > 0 ? byCondition : kindOfTab(tab).skinNumber;
}

bool hasRedDot(const HallTab& tab) {
  const TabKind& kind = kindOfTab(tab);
  return kind.redDot && kind.redDot(tab.detail);
}

}  // namespace features::hall
