#pragma once

#include "game/guide/GuideBubble.h"
#include "game/guide/IGuide.h"
#include "runtime/display/Shape.h"
#include "ui/players/EAnt.h"
#include "ui/scroll/AbsRoll.h"

namespace game {

/// The overlay of a guided step: clear glass with a hole over the control, an arrow and a bubble.
class GuideView : public Gui, public IGuideOverlay {
 public:
  GuideView();

  void initBackGround(const Ref<Node>& control) override;
  void guideVis(bool hidden) override;
  bool delayShow() const { return _delayShow; }
  /// What the hole lies over.
  Ref<Node> control() const { return _control.lock(); }

 private:
  void build();
  void layout();
  void cutHole(const Node& control);
  void playArrow(int type);
  void entered();
  void left();
  void makeWay();
  void holdLists();
  void releaseLists();
  bool isUnderHole(const Node& control) const;
  void used();
  void awaitTheNextStep();

  Weak<Node> _control;
  Rect _hole;
  std::vector<Weak<ui::AbsRoll>> _heldLists;
  Ref<Shape> _glass;  // these three once the arrows' art is there
  Ref<GuideBubble> _bubble;
  Ref<EAnt> _arrow;
  int _arrowType = 0;
  bool _delayShow = false;
  std::optional<int> _idleFrames;  // since the control was used and nothing came of it
};

}  // namespace game
