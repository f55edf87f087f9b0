#pragma once

#include "game/state/rules/QuickGuideUtil.h"
#include "ui/scroll/OptRoller.h"

namespace game {

/// Tells where goods can be had: the stages that drop them, and the features that give them.
class QuickGuideWin : public Window, public ICareData, public IQuickGuideWin {
 public:
  QuickGuideWin(Ref<GainConfig> config, double listPosition);

  void updateData(const Topics& typeStack) override;
  /// Makes the rows anew. The list stays where it is; at first that is where it was opened.
  void update();

  Ref<GainConfig> config() const override { return _config; }
  double listPosition() const override { return _vList->position(); }

  void destroy() override;

 private:
  void showGoods();
  void showEnergy();
  void showEliteAttacks();
  template <class Row, class Second>
  void addRows(const std::string& ids, const Second& second);
  void removeRows();
  void dismiss();

  const Ref<GainConfig> _config;
  const double _firstPosition;
  Skin _skin{*this, "Level.QuickGuideWin"};
  const Ref<VOptRoller> _vList;
  std::vector<Ref<View>> _rows;
};

}  // namespace game
