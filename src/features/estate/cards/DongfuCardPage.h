/*
 * Joins the card group, two reward lists and the button panel on one skin. The panel calls back
 * into `draw`, and the card group into `showChange`, which hands on to the panel so that the price
 * and the change button are brought up to date. The reward lists and the panel don't know one
 * another: they meet in the shared model.
 */
#pragma once

#include "features/estate/cards/DongfuCardGroup.h"
#include "features/estate/cards/DongfuCardRewardComp.h"
#include "features/estate/cards/DongfuGetCardComp.h"
#include "game/state/estate/DongfuModel.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::estate {

/// The card offering: draw five cards, change some for gold, and claim what both hands are worth.
class DongfuCardPage : public BackdropScene, public ICareData {
 public:
  DongfuCardPage();

  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;

 private:
  using Hands = DongfuCardRewardComp;

  std::string cardOrder() const;
  void draw();
  void shakeSticks();
  void showState();
  void showCounter();
  void showTable();
  void showChange() { _actions->showChange(); }
  void lightBox(bool isLit);
  void toggleAmounts();

  const Ref<DongfuModel> _model = DongfuModel::instance();
  // Must not call back while it is being built: `_actions` is declared further down and does not
  // exist yet.
  DongfuCardGroup _cards{_skin, {this, &DongfuCardPage::showChange}};
  const Ref<Hands> _elements = _skin.widget<Hands>("elements", Hands::WUXING);
  const Ref<Hands> _numbers = _skin.widget<Hands>("numbers", Hands::NUM);
  const Ref<EAnt> _sticks = _skin.widget<EAnt>("sticks.animation");
  const Ref<EAnt> _boxGlow = makeGlow();
  const Ref<DongfuGetCardComp> _actions =
      _skin.widget<DongfuGetCardComp>("actions", Callback<>{this, &DongfuCardPage::draw});
  std::optional<std::string> _shownOrder;  // "" while the next deal is awaited
};

}  // namespace features::estate
