#pragma once

#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace features::destiny {

/// A star of the chain with its name above it; hidden for an id that the table lacks.
class DestinyNode : public View {
 public:
  DestinyNode();

  /// A lit node shines in one of four colours, by its id; the others stand still and pale.
  void show(int nodeId, bool lit);

 private:
  /// The animation of each look. A name is in the `ColorType` of its look plus one.
  static constexpr std::array EFFECT_TYPE{19, 19, 20, 21, 22, 23};
  static constexpr int UNLIT = 1, FIRST_LIT = 2, LIT_LOOKS = 4;

  void setLook(int look);

  const Ref<EAnt> _ant = make<EAnt>();
  const Skin _skin{*this, "destiny.nodeName"};
  int _look = -1;
};

}  // namespace features::destiny
