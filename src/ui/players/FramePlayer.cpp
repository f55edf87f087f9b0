/*
 * Writes the matrix, colour and blend mode of each tween frame to a node. The node is held weakly:
 * once it is gone, the head still runs to its end but nothing is drawn.
 */
#include "ui/players/FramePlayer.h"

namespace ui {

using core::Ref;

void FramePlayer::update(Ref<data::FAData> faData, const Ref<runtime::Node>& displayObject) {
  _faData = std::move(faData);
  _displayObject = displayObject;
  _initialMatrix = displayObject ? displayObject->matrix() : runtime::Matrix();
  setTotalFrames(_faData ? static_cast<int>(_faData->frameDatas.size()) : 0);
}

void FramePlayer::frameHandler() {
  // A script may drop the last outside reference to this player during the step.
  Ref<FramePlayer> kept(this);
  // The head moves on before the scripts run, so a position that a script sets is kept.
  if (prepareStep()) enterFrame(_currentFrame++);
}

void FramePlayer::render(int frame) {
  Ref<runtime::Node> display = _displayObject.lock();
  if (!display || frame < 0 || frame >= totalFrames()) return;
  const data::FAFData& faf = _faData->frameDatas[frame];
  runtime::Matrix matrix = getMatrix(faf);
  // Only the node's starting offset is added: from x 100, a frame with x 5 gives 105. Its starting
  // scale and turn are replaced.
  matrix.tx += _initialMatrix.tx;
  matrix.ty += _initialMatrix.ty;
  display->setMatrix(matrix);
  display->setColorTransform(faf.colorTransform ? *faf.colorTransform : runtime::ColorTransform());
  display->setBlendMode(faf.blendMode);
}

void FramePlayer::destroy() {
  PlayHead::destroy();
  update(nullptr, nullptr);
}

}  // namespace ui
