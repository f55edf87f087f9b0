#pragma once

#include "features/furnace/BoilerRequest.h"
#include "features/furnace/BoilerSlot.h"
#include "game/guide/IGuide.h"

namespace features::furnace {

/// A tab of the furnace: the burning furnace, slots around it, and buttons below.
class BoilerSubView : public View {
 public:
  /// Fills the slots, once it is on the display.
  virtual void update(int operateType, const BoilerList& selectArr) = 0;

 protected:
  BoilerSubView(const std::string& skinName, int boilerType);

  void addSlot(const Ref<BoilerBaseItmeBox>& slot);
  void fillSlots(const BoilerList& entries);
  BoilerList chosen() const;
  virtual void openPicker();
  void waitForAnswer();
  /// The answer has come: what went in burns, and then the result is shown.
  virtual void burn();
  /// The fire is out, or the server has refused or kept silent.
  void rest() { _isMovie = false; }

  /// The button that lights the fire: pale while nothing lies in the furnace.
  void setFireButton(Skin::Path path, const Callback<>& clicked);

  const Skin _skin;
  const int _boilerType;
  int _operateType = RebirthAndRefineType::CARD;
  std::vector<Ref<BoilerBaseItmeBox>> _slots;
  const Ref<BoilerHolder> _holder = make<BoilerHolder>(Callback<>{this, &BoilerSubView::burn},
                                                       Callback<>{this, &BoilerSubView::rest});
  bool _isMovie = false;

 private:
  void slotChanged();

  Ref<Button> _fireButton;
};

class BoilerRefiningSubView : public BoilerSubView, public IGuide {
 public:
  BoilerRefiningSubView();
  void update(int operateType, const BoilerList& selectArr) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void openPicker() override;
  void fillAutomatically(int kind);
  void askToSmelt();
  void answered(int answer);
  void smelt();

  int _curIndex = 0;  // the next page of the automatic filling
};

class BoilerRebirthSubView : public BoilerSubView {
 public:
  BoilerRebirthSubView();
  void update(int operateType, const BoilerList& selectArr) override;

 private:
  void rebirth();
  void burn() override;

  double _cost = 0;
};

}  // namespace features::furnace
