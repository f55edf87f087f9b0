#pragma once

#include "ui/scroll/AbsRoll.h"
#include "ui/scroll/Axis.h"

namespace ui {

/// A scroller along one axis. The content follows the finger, glides on when it is let go, and
/// springs back from beyond its edges.
class AbsScroller : public AbsRoll {
 public:
  /// The axis is fixed: this changes nothing.
  void setOrientation(const std::string&) override {}

  double position() const { return _axis.begin(rollPort()); }
  /// Also goes beyond the edges; the next change of size or the next release brings it back.
  virtual void setPosition(double position);
  using runtime::Container::setPosition;  // the scroller's own place, by x and y

  /// The longest last step of the finger that counts for the glide, in pixels of the stage.
  int limitSpeed() const { return _limitSpeed; }
  void setLimitSpeed(int speed) { _limitSpeed = speed; }
  double retardModulus() const { return _retardModulus; }  ///< slows the glide in each frame
  void setRetardModulus(double modulus) { _retardModulus = modulus; }

 protected:
  AbsScroller(Axis axis, const char* orientation) : AbsRoll(orientation), _axis(axis) {}

  const Axis& axis() const { return _axis; }
  /// The edges between which the position rests: 0, and what the content has more than the window.
  double lowest() const { return 0; }
  double highest() const { return _highest; }
  /// The upper edge for whoever asks for a place in the content; subclasses may narrow it.
  virtual double highestAsked() const = 0;
  /// Measures the content and brings the position within the edges, at once.
  void updateEdges();

  /// Every change of the position comes through here.
  virtual void effectivePos(double position);
  /// The speed with which the content leaves the finger, in pixels a frame.
  virtual double calculateSpeed();
  /// Glides for one frame and tells the next speed; the glide ends when that is no more than 1.
  virtual double autoTween(double speed);

  void onEnterFrame() override;
  void onDownHandler() override;
  void onLeaveHandler() override;

 private:
  bool isBeyondEdge() const { return position() < lowest() || position() > highest(); }
  double finger() const;
  void followFinger();
  void returnToEdge();

  const Axis _axis;
  int _limitSpeed = 50;
  double _retardModulus = 0.8;
  double _highest = 0;
  double _firstTouch = 0, _lastTouch = 0;  // on the stage
  double _touchApart = 0;                  // the last step
  double _speed = 0;
};

}  // namespace ui
