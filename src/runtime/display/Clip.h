#pragma once

#include <string>
#include <vector>

#include "runtime/display/Container.h"

namespace runtime {

/// Makes nodes of one kind, as often as it is asked.
class Symbol : public Counted {
 public:
  virtual Ref<Node> make() const = 0;
};

/// What a clip shows on each of its frames; shared by all clips of one kind.
struct ClipFrames : Counted {
  struct Part {
    Ref<const Symbol> symbol;
    std::string name;
    friend bool operator==(const Part&, const Part&) = default;
  };
  /// Where a part stands on one frame. A part on several frames is one object on all of them.
  struct Place {
    int part = 0;
    Matrix matrix;
    double alpha = 1;
    bool visible = true;
    friend bool operator==(const Place&, const Place&) = default;
  };
  struct Frame {
    std::vector<Place> places;  // the first at the bottom
    bool stop = false;          // a clip that plays stops here
  };

  std::vector<Part> parts;
  std::vector<Frame> frames;
  bool plays = false;  // by itself, as soon as it is made
};

/// A container with numbered frames, counted from 1. Going to a frame changes its children at once,
/// on or off the stage: parts that stand on both frames stay the same objects, and are moved only
/// where the frames place them differently; children that code added stay, and parts that code took
/// out stay out as long as they would stand. It plays one frame with each frame event.
class Clip : public Container {
 public:
  Clip();  ///< with one empty frame
  explicit Clip(Ref<const ClipFrames> frames);

  int totalFrames() const { return static_cast<int>(_frames->frames.size()); }
  int currentFrame() const { return _wanted; }
  bool playing() const { return _playing; }

  void gotoAndStop(int frame);  ///< numbers outside mean the first or the last frame
  void gotoAndPlay(int frame);
  void play();
  void stop();
  void nextFrame() { gotoAndStop(_wanted + 1); }
  void prevFrame() { gotoAndStop(_wanted - 1); }

 private:
  /// A part of the frame shown.
  struct Standing {
    Ref<Node> node;
    ClipFrames::Place place;
    bool isNew = false;
  };

  void show(int frame);
  void build(const ClipFrames::Frame& frame);
  void stand(const ClipFrames::Place& place);
  int makeRoom(int index, const std::vector<Standing>& leaving);
  void step();

  Ref<const ClipFrames> _frames;
  std::vector<Standing> _standing;  // by part; empty where the frame lacks it
  int _shown = 0, _wanted = 1;
  bool _building = false, _playing = false;
};

}  // namespace runtime
