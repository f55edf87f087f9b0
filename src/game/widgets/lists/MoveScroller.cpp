/*
 * Brings one child of the content into view, either with a jump or by steps taken on each frame.
 * An index becomes a stretch along the scroll axis, the stretch a target position within the
 * bounds, and onEnterFrame then walks there. While _target is set a move is under way; touches are
 * off until it ends.
 */
#include "game/widgets/lists/MoveScroller.h"

namespace game {

template <class Scroller>
void MoveScroller<Scroller>::showViewportChildIndex(int index, bool move,
                                                    std::string_view position) {
  const auto* content = dynamic_cast<Container*>(this->content());
  const Node* child = content ? content->childAt(index) : nullptr;
  if (child) showStretch(this->axis().begin(*child), this->axis().size(*child), move, position);
}

template <class Scroller>
void MoveScroller<Scroller>::showStretch(double begin, double size, bool move,
                                         std::string_view position) {
  // The position at which the stretch ends with the window: begin 300, size 50 and a window of 200
  // give 150, so positions 150 to 300 show it whole.
  const double atFarEdge = begin + size - this->axis().size(this->rollPort());
  double target = begin;
  if (position == ShowPosition::RIGHT || position == ShowPosition::BOTTOM) {
    target = atFarEdge;
  } else if (position != ShowPosition::LEFT && position != ShowPosition::TOP) {
    if (atFarEdge <= this->position() && this->position() <= begin) return;
    if (atFarEdge > this->position()) target = atFarEdge;
  }
  checkBounds();
  target = withinBounds(target);
  if (move || _target) _target = target;  // a jump also ends a move under way
  move ? this->setInteractState(false) : this->setPosition(target);
}

template <class Scroller>
void MoveScroller<Scroller>::onEnterFrame() {
  Scroller::onEnterFrame();
  if (!_target) return;
  constexpr double Step = ShowPosition::MOVE_SPEED;
  const double target = withinBounds(*_target), from = this->position();
  this->effectivePos(from + std::clamp(target - from, -Step, Step));
  if (std::abs(target - this->position()) >= 1) return;
  _target.reset();
  // A glide or a drag still going on keeps touches off.
  if (!this->isTween() && !this->isTriggleRoll()) this->setInteractState(true);
}

template <class Scroller>
void MoveScroller<Scroller>::destroy() {
  _target.reset();
  Scroller::destroy();
}

template class MoveScroller<HLimited<HScroller>>;
template class MoveScroller<VScroller>;

}  // namespace game
