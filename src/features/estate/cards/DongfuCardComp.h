#pragma once

#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace features::estate {

/// A card with an element and a number, each 1 to 5. One that is chosen lies face down.
///
/// Its ground and its two faces are animations of turning up, which run backwards to turn it down.
class DongfuCardComp : public View {
 public:
  /// `toggled` is called when the player has chosen it, or no longer does.
  DongfuCardComp(int index, Callback<> toggled);

  int index() const { return _index; }
  int wuxin() const { return _element; }  ///< 0 while the card is clear
  int num() const { return _number; }
  bool selected() const { return _isSelected; }
  void setSelected(bool selected);

  void updateCard(int element, int number);
  void changeCard(int element, int number);
  void reset();

 private:
  void toggle();
  void mark(bool isSelected);
  void takeFaces(int element, int number);
  void turnUp(int groundFrame);

  const int _index;
  const Callback<> _toggled;
  int _element = 0, _number = 0;
  bool _isSelected = false;
  const Skin _skin{*this, "Dongfu.CardComp"};
  const Ref<EAnt> _ground = _skin.widget<EAnt>("ground");
  const Ref<EAnt> _elementFace = _skin.widget<EAnt>("element");
  const Ref<EAnt> _numberFace = _skin.widget<EAnt>("number");
};

}  // namespace features::estate
