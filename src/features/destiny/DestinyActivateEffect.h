#pragma once

#include "features/destiny/DestinyNode.h"

namespace features::destiny {

/// The chain of stars on its curved path: five to come, the next one to light in front, and the
/// last three that are lit.
class DestinyActivateEffect : public View {
 public:
  static constexpr int EFFECT_COUNT = 9, CUR_EFFECT_INDEX = 5;
  static constexpr int HINT_ANIMATION = 52;

  DestinyActivateEffect();

  /// `id` is the last node that is lit.
  void updateByDestinyId(int id);
  /// The node in front takes its colour, and all move on by one place. `endCallFun` then has to
  /// tell the new id.
  void activateDestiny(Callback<> endCallFun);
  bool playing() const { return _playing; }

 private:
  struct Slot {
    Point place;
    double scale;
  };
  static constexpr std::array<Slot, EFFECT_COUNT> EFFECT_CFG{{
      {{437, 213}, 0.25},
      {{500, 214}, 0.3},
      {{570, 233}, 0.45},
      {{520, 281}, 0.55},
      {{433, 325}, 0.85},
      {{322, 363}, 1},
      {{205, 354}, 0.85},
      {{118, 328}, 0.6},
      {{149, 282}, 0.4},
  }};
  static constexpr int MOVE_SPEED = 10;  // steps of the slide
  static constexpr int NO_NODE = -1;

  void put(const Ref<Node>& node, int slot);
  void showHint(bool shown);
  void slide();
  void slideEnded();

  std::array<Ref<DestinyNode>, EFFECT_COUNT> _nodes;  // by slot
  const Ref<DestinyNode> _fading = make<DestinyNode>();
  const Ref<EAnt> _hint = make<EAnt>();
  int _next = NO_NODE;  // the id of the node in front
  bool _playing = false;
  Callback<> _endCallFun;
};

}  // namespace features::destiny
