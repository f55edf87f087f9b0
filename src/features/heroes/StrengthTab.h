#pragma once

#include "features/heroes/Effects.h"
#include "game/widgets/bars/BarMask.h"
#include "records/Goods.h"

namespace features::heroes {

/// Base of the two tabs of the strengthening window: the hero with its values and experience, and
/// over them a preview of what strengthening would bring.
class StrengthTab : public View {
 public:
  virtual void show(const Ref<Hero>& hero);
  virtual void close();
  /// Plays the answer, which has made this of the hero.
  virtual void strengthUp(const Ref<Hero>& hero) = 0;

 protected:
  /// Takes that part of the window's skin into itself; hidden until it is shown.
  StrengthTab(const Skin& panel, Skin::Path part, Ref<Hero> hero);

  virtual void redraw() = 0;
  virtual void effectEnded() { redraw(); }

  void showHero();
  /// What the bar stands for: the present level, or at full level the last one.
  int expOfBar() const;
  /// The preview's bar reaches that much further than the hero's own; 0 shows none.
  void showPreview(int gainedExp, int level);
  /// Whether the preview fades with `_blink`, its number changing between the two levels.
  void setPreviewBlinks(bool blinks);
  /// Takes the hero's new record and floats its gains.
  void takeRisen(const Ref<Hero>& hero);
  /// Whether the player has that much of an attribute; if not, shows where to get more.
  static bool affords(int attribute, int cost);

  const Skin _skin;
  Ref<Hero> _hero;
  const Ref<StrengthRoleAntView> _effect;
  const Ref<Blink> _blink;

 private:
  void showLevel(int level);
  void turnLevel();

  const Skin _values = _skin.in("propertyMC"), _preview = _values.in("fadeMC");
  BarMask _bar{_values.part<Node>("expBarMC")}, _previewBar{_preview.part<Node>("expProBar")};
  int _previewLevel = 0;
  bool _showsPreviewLevel = false;
};

}  // namespace features::heroes
