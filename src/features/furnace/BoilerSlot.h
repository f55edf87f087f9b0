#pragma once

#include "game/state/furnace/BoilerData.h"
#include "game/widgets/decor/FadeComp.h"
#include "game/widgets/goods/ItemBox.h"
#include "ui/players/EAnt.h"

namespace features::furnace {

/// A place in the furnace. It holds the very entry that it is given, and emptying it sets that
/// entry's id to 0, for the scenes' history too.
class BoilerBaseItmeBox : public View {
 public:
  /// Dispatched when it wants the picker.
  static constexpr const char* SELECTED = "selectevent_selected";

  const Ref<BoilerData>& viewData() const { return _viewData; }
  bool isFilled() const { return _viewData->id != 0; }
  /// Dispatched when it holds something else.
  static constexpr const char* CHANGED = "slotChanged";

  /// `kind` is a `RebirthAndRefineType`. An entry that is used up is not shown.
  void setImageByBaseIdAndType(const Ref<BoilerData>& entry, int kind);
  /// With `playMC` what it held burns.
  void clean(bool playMC = true);

  double width() const override { return Grid::WIDTH; }
  double height() const override { return Grid::HEIGHT; }

 protected:
  BoilerBaseItmeBox();

  void askForPicker() { dispatch(make<Event>(SELECTED)); }

 private:
  virtual void tapped() = 0;
  void show(int itemType, const std::string& name, int stars);
  void burnt() { _fire->setVisible(false); }

  const Skin _skin{*this, "Boiler.Slot"};
  const Ref<ItemBox> _cell = _skin.widget<ItemBox>("cell");
  const Ref<FadeComp> _plus = _skin.widget<FadeComp>("plus", FadeComp::BMP_GREEN_ADD);
  const Ref<EAnt> _fire = _skin.widget<EAnt>("fire");
  Ref<BoilerData> _viewData = make<BoilerData>();
};

/// A tap takes out what it holds.
class BoilerRefingItemBox : public BoilerBaseItmeBox {
  void tapped() override { isFilled() ? clean(false) : askForPicker(); }
};

/// A tap exchanges what it holds.
class BoilerRebirthItemBox : public BoilerBaseItmeBox {
  void tapped() override { askForPicker(); }
};

/// The animations of the space "ui" that the furnace plays.
constexpr int BurnAnimation = 3, FurnaceAnimation = 4;

}  // namespace features::furnace
