#pragma once

#include "game/Words.h"
#include "game/widgets/Touches.h"
#include "ui/players/ETween.h"

namespace features::campaign {

/// A dot of the path between two buildings or two stages.
class LevelPointMC : public View {
 public:
  static constexpr int LIT = 1, DIM = 2;

  LevelPointMC() { letTouchesThrough(*this); }

  void gotoAndStop(int frame) { _skin.root()->gotoAndStop(frame); }

 private:
  const Skin _skin{*this, "bd"};
};

using PathDots = std::vector<Ref<LevelPointMC>>;

struct LevelPointMovieUtil {
  /// Lit dots at the places of "x_y|x_y".
  static PathDots getPoints(const std::string& points);
};

/// The opening of a path: its dots light one by one, and then its goal may pop in.
class PathMovie : public ETween {
 public:
  PathMovie() { addCompleteScript({this, &PathMovie::nextStep}); }

  void lightDots(const PathDots& dots, int tweenId, Callback<> done);
  /// Plays the tween about the node's middle.
  void popIn(const Ref<Node>& node, int tweenId, Callback<> done);

 protected:
  Matrix getMatrix(const FAFData& faf) const override;

 private:
  void nextStep();

  PathDots _waiting;  // the next one last
  int _dotTween = 0;
  Point _pivot;
  Callback<> _done;
};

}  // namespace features::campaign
