/*
 * Turns a text of places into path dots, and plays one tween on them in turn. PathMovie runs
 * nextStep whenever a tween completes: it takes the next waiting dot, or calls the stored callback
 * once none is left. popIn queues nothing, so it relies on an empty queue to reach its callback
 * after one tween.
 */
#include "features/campaign/map/LevelPointMC.h"

#include "core/utilities/Split.h"

namespace features::campaign {

PathDots LevelPointMovieUtil::getPoints(const std::string& points) {
  PathDots dots;
  for (const auto& place : splitEntries(points, 2)) {
    dots.push_back(make<LevelPointMC>());
    dots.back()->setPosition(place[0], place[1]);
  }
  return dots;
}

void PathMovie::lightDots(const PathDots& dots, int tweenId, Callback<> done) {
  // Stored in reverse, so that pop_back hands the dots out in path order.
  _waiting.assign(dots.rbegin(), dots.rend());
  _dotTween = tweenId;
  _pivot = {};
  _done = std::move(done);
  nextStep();
}

void PathMovie::popIn(const Ref<Node>& node, int tweenId, Callback<> done) {
  _pivot = {node->width() / 2, node->height() / 2};
  _done = std::move(done);
  node->setPosition(node->x() + _pivot.x, node->y() + _pivot.y);
  updateTween(node, tweenId);
  play();
}

Matrix PathMovie::getMatrix(const FAFData& faf) const {
  Matrix matrix = faf.matrix;
  // Offsets the pivot that popIn added to the position. For a node of 40 by 20 at half scale, the
  // corner is at (-10, -5) from a position moved by (20, 10), so the node shrinks about its
  // middle.
  const Point corner = matrix.apply(Point{-_pivot.x, -_pivot.y});
  matrix.tx = corner.x;
  matrix.ty = corner.y;
  return matrix;
}

void PathMovie::nextStep() {
  // The callback is emptied before it runs, so it may start another movie with a callback of its
  // own.
  if (_waiting.empty()) return std::exchange(_done, nullptr)();
  const Ref<LevelPointMC> dot = _waiting.back();
  _waiting.pop_back();
  dot->setVisible(true);
  dot->gotoAndStop(LevelPointMC::LIT);
  updateTween(dot, _dotTween);
  play();
}

}  // namespace features::campaign
