/*
 * Declares a tab row that also listens to data news, so its red dot can change between two calls
 * of show().
 */
#pragma once

#include "features/hall/HallTabs.h"
#include "game/widgets/inputs/FunctionButton.h"
#include "game/widgets/lists/ListRow.h"
#include "ui/players/EAnt.h"

namespace features::hall {

/// One tab of the hall.
class DailyActItemRender : public ListRow<HallTab>, public ICareData {
 public:
  DailyActItemRender() : ListRow("dailyAct.tab") {}
  void updateData(const Topics&) override { checkTip(); }

 private:
  void build() override;
  void checkTip();
  void show(const HallTab& tab) override;
  void showSelected(bool selected) override;
  void showButton(int skinNumber);
  void showGlow(bool glows);
  void choose();

  Ref<FunctionButton> _button;
  // Null until the row first shows a big event; later it is cleared rather than dropped.
  Ref<EAnt> _glow;
  int _skinNumber = 0;
};

}  // namespace features::hall
