#pragma once

namespace app {

/// The progress of work that is done in equal stages, one after the other.
struct Stages {
  int total = 1;
  int done = 0;

  bool isOver() const { return done == total; }
  /// All of it from 0 to 1, when the present stage stands at `ratio`.
  double ratio(double ratio = 0) const { return (done + ratio) / total; }
};

}  // namespace app
