/*
 * Moves a line of text leftwards on each frame and calls back once after its last pass.
 */
#include "home/parts/BroadcastContent.h"

namespace home {

void BroadcastContent::update(const std::string& html, Callback<> completeCall, int loops,
                              double speed) {
  setHtmlText(html);
  setX(_startX);
  _speed = speed;
  _passesLeft = loops;
  _complete = std::move(completeCall);
  on(Event::Frame, {this, &BroadcastContent::step});
}

void BroadcastContent::step() {
  setX(x() - _speed);
  if (x() > -width()) return;
  if (--_passesLeft > 0) return setX(_startX);
  // Kept aside because clear() empties it; clearing after the call would stop a line that the
  // callback had just started.
  const Callback<> complete = _complete;
  clear();
  complete();
}

void BroadcastContent::clear() {
  off(Event::Frame, {this, &BroadcastContent::step});
  _complete = {};
}

}  // namespace home
