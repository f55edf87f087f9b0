#pragma once

#include "features/hall/HallPage.h"
#include "ui/players/EAnt.h"

namespace features::hall {

/// The peach feast: twice a day one peach, for energy or for stamina.
class DailyEnergySubView : public HallPage {
 public:
  DailyEnergySubView() : HallPage("Activity.PowerView", 16) {}
  Paths getResPath() const override;
  void update() override;

 private:
  struct Peach {
    int fruit, animation;
    const char *figure, *tapArea;
  };
  static const std::array<Peach, 2> PEACHES;

  void build() override;
  void pick(int fruit);

  bool _isServed = false;
  Countdown _turn;
};

}  // namespace features::hall
