#pragma once

#include "features/hall/HallPage.h"

namespace features::hall {

/// The month card: bought for money, it gives a gift each day.
class MonthCardView : public HallPage {
 public:
  MonthCardView() : HallPage("Activity.MonthCardView", 21) {}
  void update() override;

 private:
  void build() override;
  static void buy();
};

}  // namespace features::hall
