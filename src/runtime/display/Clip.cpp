/*
 * Moves a clip from frame to frame by changing its children to match. Going to a frame, playing
 * and stepping all end in show(), which notes the wanted frame and builds until the shown one
 * equals it. build() updates the frame's parts, adds new ones among the children and removes those
 * that left. _standing, indexed by part, keeps the nodes from one frame to the next, so that a
 * part on both stays one object.
 */
#include "runtime/display/Clip.h"

#include <algorithm>
#include <limits>

namespace runtime {
namespace {

template <class Parts>
bool holds(const Parts& parts, const Node* node) {
  return std::ranges::any_of(parts, [&](const auto& part) { return part.node == node; });
}

Ref<const ClipFrames> oneEmptyFrame() {
  static const Ref<ClipFrames>* shared = [] {
    auto frames = make<ClipFrames>();
    frames->frames.resize(1);
    return new Ref<ClipFrames>(frames);
  }();
  return *shared;
}

}  // namespace

Clip::Clip() : Clip(oneEmptyFrame()) {}

Clip::Clip(Ref<const ClipFrames> frames)
    : _frames(std::move(frames)), _standing(_frames->parts.size()) {
  show(1);
  if (_frames->plays) play();
}

void Clip::gotoAndStop(int frame) {
  stop();
  show(frame);
}

void Clip::gotoAndPlay(int frame) {
  // Playing starts before the frame is shown, so that a listener that calls stop() while the
  // children change has the last word.
  play();
  show(frame);
}

void Clip::play() {
  if (_playing || totalFrames() < 2) return;
  _playing = true;
  on(Event::Frame, {this, &Clip::step}, std::numeric_limits<int>::max());
}

void Clip::stop() {
  if (!_playing) return;
  _playing = false;
  off(Event::Frame, {this, &Clip::step});
}

void Clip::step() {
  show(_wanted < totalFrames() ? _wanted + 1 : 1);
  // Read after show(), because a listener may have sent the clip to another frame; the stop mark
  // of that one counts.
  if (_frames->frames[_wanted - 1].stop) stop();
}

void Clip::show(int frame) {
  _wanted = std::clamp(frame, 1, std::max(totalFrames(), 1));
  if (_building) return;  // a listener of the change under way asks; the loop below goes there next
  Ref<Clip> kept(this);
  _building = true;
  while (_shown != _wanted && totalFrames() > 0) {
    _shown = _wanted;
    build(_frames->frames[_shown - 1]);
  }
  _building = false;
}

void Clip::build(const ClipFrames::Frame& frame) {
  std::vector<Standing> leaving = _standing;
  for (const ClipFrames::Place& place : frame.places) {
    stand(place);
    leaving[place.part] = {};
  }
  for (std::size_t i = 0; i < leaving.size(); ++i) {
    if (leaving[i].node) _standing[i] = {};
  }
  int index = 0;
  for (const ClipFrames::Place& place : frame.places) {
    Standing& part = _standing[place.part];
    if (std::exchange(part.isNew, false)) {
      index = makeRoom(index, leaving);
      addChildAt(part.node, index);
    }
    // A part that code took out has index -1, which gives 0 here and leaves the position as it
    // was.
    index = std::max(index, indexOf(part.node.get()) + 1);
  }
  for (const Standing& part : leaving) removeChild(part.node.get());
}

void Clip::stand(const ClipFrames::Place& place) {
  Standing& part = _standing[place.part];
  if (!part.node) {
    const ClipFrames::Part& kind = _frames->parts[place.part];
    part = {kind.symbol->make(), {}, true};
    part.node->setName(kind.name);
  }
  Node& node = *part.node;
  // Compared with what the frames asked last, not with the node, so that a matrix set by code
  // stays until the frames call for a different one.
  if (!(part.place.matrix == place.matrix)) node.setMatrix(place.matrix);
  if (part.place.alpha != place.alpha) node.setAlpha(place.alpha);
  if (part.place.visible != place.visible) node.setVisible(place.visible);
  part.place = place;
}

/// Where a new part goes that follows on what stands below `index`: it takes the place of the next
/// part that leaves, so that what code added around that one keeps its order.
int Clip::makeRoom(int index, const std::vector<Standing>& leaving) {
  // With children A, x, B, where A stays, code added x and B leaves, a new part after A starts at
  // index 1, passes x and takes B's index 2.
  for (int i = index; i < numChildren(); ++i) {
    Node* child = childAt(i);
    if (holds(leaving, child)) {
      removeChild(child);
      return i;
    }
    if (holds(_standing, child)) break;
  }
  return index;
}

}  // namespace runtime
