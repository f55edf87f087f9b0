#pragma once

#include "data/FAData.h"
#include "ui/players/PlayHead.h"

namespace ui {

/// Moves, turns and colours a node as a frame tween tells, from where the node stands. In the end
/// the node stays as the last frame left it.
class FramePlayer : public runtime::Counted, public PlayHead {
 public:
  void frameHandler() override;
  void destroy() override;

 protected:
  /// Takes another tween, or none, and a node to play it on. Nothing is drawn before the next step,
  /// and playing goes on.
  void update(core::Ref<data::FAData> faData, const core::Ref<runtime::Node>& displayObject);
  /// The place on a frame, counted from where the node stood.
  virtual runtime::Matrix getMatrix(const data::FAFData& faf) const { return faf.matrix; }
  void render(int frame) override;

 private:
  core::Ref<data::FAData> _faData;
  core::Weak<runtime::Node> _displayObject;
  runtime::Matrix _initialMatrix;
};

}  // namespace ui
