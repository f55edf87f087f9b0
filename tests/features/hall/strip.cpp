/*
 * Runs the hall with its strip of tabs and checks how the strip scrolls, what it marks as
 * selected, and that a purchase on one page reaches another. The first test picks an activity from
 * the middle of the list and feeds the model shorter or equal lists, as a new answer would.
 */
#include "features/hall/HallTabs.h"
#include "game/state/activities/ActivityModel.h"
#include "support/GameTest.h"
#include "ui/scroll/HList.h"

namespace features::hall {
namespace {

struct HallStrip : support::GameTest {
  ui::HList& strip() { return dynamic_cast<ui::HList&>(*sight().find("tabs").at(0)); }
  /// As an answer to the hall's question does.
  void reload(const ActivityDetails& details) {
    ActivityModel::ins()->updateActivityDetail(details);
    ActivityModel::ins()->updateActivityInfos();
    run();
  }
};

TEST_F(HallStrip, ScrollsNoFurtherThanNeededAndFollowsItsActivity) {
  run();
  ActivityDetails live;
  for (const HallTab& tab : hallTabs()) {
    if (tab.detail) live.push_back(tab.detail);
  }
  const Ref<ActivityDetail> shown = live[live.size() / 2];
  for (const HallTab& tab : hallTabs()) {
    if (tab.detail == shown) pages::hall.visit(tab);
  }
  run(1000);
  const int place = strip().selectedIndex();
  const Ref<Node> tab = strip().getItem(place).as<Node>();
  // The tab's right edge meets the strip's right edge, the least scrolling that shows all of it.
  EXPECT_EQ(strip().position(), tab->x() + tab->width() - strip().width());

  strip().setPosition(0);
  reload(live);
  EXPECT_EQ(strip().position(), 0) << "the player has scrolled away";
  EXPECT_EQ(strip().selectedIndex(), place);

  std::erase(live, shown);
  reload(live);
  // The node's old place is scrolled back into view, so a selection left on the neighbour would be
  // seen.
  strip().setPosition(tab->x());
  run();
  EXPECT_FALSE(shows("selection")) << "its neighbour stands there now";
}

TEST_F(HallStrip, WhatOnePageSpendsCountsOnAnother) {
  play("open hall \n tap 成长基金 \n tap buy2 \n scroll tabs to 累计消费 \n tap 累计消费");
  play("wait money/2300");
  // Holding the node keeps its address from being used again, so an equal pointer proves that it
  // is the same node.
  const Ref<Node> sum = sight().find("money").at(0);
  play("tap 累计消费 \n rest 1s");
  EXPECT_EQ(sight().find("money").at(0), sum.get()) << "the page that shows was made anew";
}

}  // namespace
}  // namespace features::hall
