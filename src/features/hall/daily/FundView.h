#pragma once

#include "features/hall/HallPage.h"

namespace features::hall {

/// The two growth funds: bought once, they pay gold day by day.
class FundView : public HallPage {
 public:
  FundView() : HallPage("Activity.FundView", 2) {}
  void update() override;

 private:
  static constexpr std::array FUNDS{1, 2};

  void build() override;
  void showFund(int id);
};

}  // namespace features::hall
