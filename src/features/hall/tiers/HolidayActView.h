/*
 * Declares the page for a single holiday gift and the row that draws one of its goods with cell,
 * name and description.
 */
#pragma once

#include "features/hall/HallPage.h"
#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/lists/ListRow.h"

namespace features::hall {

/// A holiday's one gift.
class HolidayActView : public ActivityPage {
 public:
  explicit HolidayActView(Ref<ActivityDetail> detail)
      : ActivityPage(std::move(detail), "dailyAct.holidayView", 2) {}
  void update() override;

 private:
  // Ends by calling update and starting the countdown that leads to expire.
  void build() override;
  void claim();
  void expire();
};

class HolidayActItemRender : public ListRow<RewardVO> {
 public:
  HolidayActItemRender() : ListRow("dailyAct.holidayItem") {}

 private:
  void show(const RewardVO& goods) override;
};

}  // namespace features::hall
