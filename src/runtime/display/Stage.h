#pragma once

#include <map>

#include "runtime/display/BitmapData.h"
#include "runtime/display/Container.h"
#include "runtime/display/Damage.h"

namespace runtime {

/// The top of the display: as large as the screen, it takes the player's input from the window and
/// draws the tree. What no node takes is sent to the stage itself.
class Stage : public Container {
 public:
  Stage(int width, int height);
  ~Stage() override { removeChildren(); }

  int stageWidth() const { return _frame->width(); }
  int stageHeight() const { return _frame->height(); }
  void resize(int width, int height);

  // Input, fed by the window or by a test. Finger 0 is the pointer, the others only touch.
  void pressPointer(double x, double y, int finger = 0);
  void movePointer(double x, double y, int finger = 0);
  void releasePointer(double x, double y, int finger = 0);
  /// A key went down; false when a listener prevented what the platform does with it.
  bool pressKey(int key, bool shift = false);
  void enterText(std::string_view text);
  void setActive(bool active);  ///< the app came to the foreground or left it

  /// What a touch there would mean; the stage itself where nothing takes it.
  Ref<Node> nodeAt(Point point);
  Point pointerOnStage() const { return _pointer; }
  /// Whether touch events are sent beside those of the pointer.
  bool touchSupported() const { return _touchSupported; }
  void setTouchSupported(bool supported) { _touchSupported = supported; }
  /// The node that typing goes to. A press anywhere else takes it away.
  Node* focus() const { return _focus.get(); }
  void setFocus(Node* node);
  /// What a phone's keyboard covers; empty while it is away. The window sets it.
  const Rect& softKeyboard() const { return _softKeyboard; }
  void setSoftKeyboard(const Rect& covered);

  // Drawing
  /// Draws what changed since the last call and returns the areas that were drawn.
  const std::vector<Rect>& render();
  const Ref<BitmapData>& frame() const { return _frame; }

 private:
  friend class Container;
  void makeFrame(int width, int height);
  void nodeLeft(Node& node);

  struct Finger {
    Weak<Node> over, pressed;
    bool down = false;
  };

  void sendPointer(Node& target, const char* type, Point at);
  void sendTouch(Node& target, const char* type, Point at);
  Finger& trackOver(int finger, Point at);

  Ref<BitmapData> _frame;
  Damage _damage;
  std::vector<Rect> _drawnAreas;
  Point _pointer;
  std::map<int, Finger> _fingers;
  Weak<Node> _focus;
  Rect _softKeyboard;
  bool _touchSupported = false;
  bool _active = true;
};

}  // namespace runtime
