#pragma once

#include "game/Words.h"

namespace home {

/// A line that runs from right to left, until it has wholly passed the origin of its parent.
class BroadcastContent : public EmfontTF {
 public:
  BroadcastContent(Ref<TextField> field, double startX)
      : EmfontTF(std::move(field)), _startX(startX) {}

  /// `speed` is in pixels a frame.
  void update(const std::string& html, Callback<> completeCall, int loops = 1, double speed = 1);
  /// Stops where it is, and calls nobody.
  void clear();

 private:
  void step();

  const double _startX;
  double _speed = 1;
  int _passesLeft = 0;
  Callback<> _complete;
};

}  // namespace home
