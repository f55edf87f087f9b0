#pragma once

#include "features/estate/maze/MazeAvatar.h"
#include "features/estate/maze/MazeNodeComp.h"
#include "ui/players/ETween.h"

namespace features::estate {

/// The board of the stored layer, and the figure's walk over it.
class MazeComp : public View {
 public:
  /// `callback` tells that a walk has ended.
  explicit MazeComp(Callback<> callback);
  /// Lays out the stored layer, unless it lies there, and stands the figure on the stored step.
  void place();
  /// Whether the figure stands on a board; not without a state or a path.
  bool isInit() const { return !_nodes.empty(); }
  /// Walks to the stored step, and shows or fights what waits there.
  void update();

 private:
  void layOut(int layer);
  void standOn(int step);
  void walk();
  void arrive();
  void reset();
  void startFight();
  void announceReward();
  void flyReward(const std::string& icon);
  void hideReward() { _reward->setVisible(false); }

  const Callback<> _callback;
  const Skin _skin{*this, "Dongfu.MazeComp"};
  const Ref<MazeAvatar> _avatar = make<MazeAvatar>();
  const Ref<SimpleImg> _reward = make<SimpleImg>();
  const Ref<ETween> _flight = make<ETween>();
  std::vector<Ref<MazeNodeComp>> _nodes;  // in walking order
  int _layer = 0, _lastStep = 0, _counter = 0, _target = 0;
};

}  // namespace features::estate
