#pragma once

#include "core/time/Timeline.h"
#include "game/Words.h"
#include "ui/players/FrameTween.h"
#include "ui/players/SequenceAnt.h"

namespace fight {

/// Base of the short shows that lie over a fight. One is hidden until it is started.
class CloseupAbs : public View, public IAnt {
 public:
  CloseupAbs();
  void frameHandler() override;
  /// Hides it; its callback never comes.
  virtual void clear();
  void destroy() override;

 protected:
  /// Adds an animation of the space "feature", on top.
  Ref<SequenceAnt> addAnimation(int id);
  /// Adds a node on top, which a frame tween moves from where it stands now.
  Ref<FrameTween> addTweened(const Ref<Node>& node, int tweenId);
  /// The close-up is over when this piece is.
  void endWith(PlayHead& piece) { piece.addCompleteScript({this, &CloseupAbs::end}); }

  /// Shows it and plays all its pieces from their start.
  void begin(Callback<> completeCallback);
  virtual bool staysShown() const { return false; }

 private:
  void end();

  std::vector<Ref<PlayHead>> _pieces;
  Callback<> _completeCallback;
};

}  // namespace fight
