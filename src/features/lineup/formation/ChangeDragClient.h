#pragma once

#include "fight/replay/figures/Role.h"
#include "game/widgets/gestures/DragClient.h"
#include "records/Goods.h"

namespace features::lineup {

/// A hero's card on the formation's grid. It takes no touches.
class FormationCard : public View {
 public:
  FormationCard();

  /// Its files must be loaded. Without a hero it hides.
  void show(const Ref<Hero>& hero);
  /// Around the hero's element, while that suits the place.
  void setShining(bool shining);

 private:
  const Skin _skin{*this, "battle.modelItem"};
  const Ref<fight::Role> _figure = _skin.widget<fight::Role>("figure");
};

/// One of the six places: its card can be lifted, and another dropped on it. It stays where it is;
/// the heroes move.
class ChangeDragClient : public DragClient {
 public:
  /// On the numbered parts of the editor's skin.
  ChangeDragClient(const Skin& editor, int index);

  int index() const { return _index; }
  const Ref<FormationCard>& face() const { return _face; }
  Point home() const { return _home; }

  void updateModel(const Ref<Hero>& hero);
  /// The element that the place asks for, and how the hero there suits it.
  void updateElementStatus(int element, int job, int elementLevel);

 private:
  const int _index;
  const Skin _status;
  const Ref<Clip> _ground;
  const Ref<FormationCard> _face;
  const Point _home{_face->x(), _face->y()};
};

}  // namespace features::lineup
