#pragma once

#include <string>

#include "core/Contracts.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Stage.h"

namespace ui {

/// The base of all touch scrollers: a window on one content, and the presses that move it. The
/// content stays where it is; moving the window over it is what scrolls.
class AbsRoll : public runtime::Container, public core::IDestroy {
 public:
  const std::string& orientation() const { return _orientation; }
  virtual void setOrientation(const std::string& orientation) { _orientation = orientation; }

  /// What is scrolled. It belongs to the caller; none takes it out.
  runtime::Node* content() const { return _content.get(); }
  virtual void setContent(const runtime::Ref<runtime::Node>& content);
  /// To be called when the content has changed its size.
  void contentUpdate();
  /// The same by itself whenever something is added to the content or removed, at any depth.
  bool isResizeOnChildsChange() const { return _isResizeOnChildsChange; }
  void setIsResizeOnChildsChange(bool resize);
  virtual void setSize(double width, double height);

  /// Whether the content can be touched. It cannot while it moves.
  bool interactState() const { return _interactState; }
  void setInteractState(bool interact);
  /// Whether the player can scroll. Turning it off ends a drag where it is.
  bool rollTriggleAble() const { return _rollTriggleAble; }
  void setRollTriggleAble(bool able);

  int baseSpeed() const { return _baseSpeed; }  ///< from the finger's last step to the glide
  void setBaseSpeed(int speed) { _baseSpeed = speed; }
  int rollThreshold() const { return _rollThreshold; }  ///< pixels before a press is a drag
  void setRollThreshold(int threshold) { _rollThreshold = threshold; }
  /// The share of the way back to the edge that each frame covers.
  double elasticModulus() const { return _elasticModulus; }
  void setElasticModulus(double modulus) { _elasticModulus = modulus; }
  double resistModulus() const { return _resistModulus; }  ///< slows what goes beyond an edge
  void setResistModulus(double modulus) { _resistModulus = modulus; }

  /// It stays on the display; who owns it takes it off.
  void destroy() override;

 protected:
  explicit AbsRoll(std::string orientation);

  /// The window in the scroller's own coordinates: its place is the scroll position.
  const runtime::Rect& rollPort() const { return _rollPort; }
  void setRollPort(const runtime::Rect& port);
  runtime::Picture* backplane() const { return _backplane.get(); }
  bool isMouseDown() const { return _isMouseDown; }
  bool isTriggleRoll() const { return _isTriggleRoll; }  ///< the press has become a drag
  bool isTween() const { return _isTween; }

  virtual void onEnterFrame() {}
  virtual void onDownHandler();
  virtual void onLeaveHandler() {}
  void resetMouseDown() { _isMouseDown = _isTriggleRoll = false; }
  /// Makes the press a drag once the finger is far enough from where it began.
  void checkTriggleRoll(double distance);

  /// Around all movement that is not the finger's own.
  virtual void startTween();
  virtual void stopTween();

  virtual void contentResize() {}
  virtual void rollPortResize() {}
  /// The window has moved or changed its size: shows it.
  virtual void viewportChange() { setScrollRect(_rollPort); }

 private:
  void listenToPresses();
  void dropDrag();
  void dragOver();
  void watchContent();

  std::string _orientation;
  runtime::Ref<runtime::Node> _content;
  runtime::Ref<runtime::Picture> _backplane;  // is touched where the content is not
  runtime::Weak<runtime::Stage> _heardStage;
  runtime::Rect _rollPort;
  int _baseSpeed = 3, _rollThreshold = 5;
  double _elasticModulus = 0.5, _resistModulus = 0.5;
  bool _isResizeOnChildsChange = false, _interactState = true, _rollTriggleAble = true;
  bool _isMouseDown = false, _isTriggleRoll = false, _isTween = false;
};

}  // namespace ui
