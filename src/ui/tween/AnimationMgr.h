#pragma once

#include <vector>

#include "core/utilities/SerialNumber.h"
#include "runtime/text/TextField.h"
#include "ui/tween/AnimationBase.h"

namespace ui {

/// The kinds of tweens. A display has at most one of each kind.
struct AnimationType {
  enum : int {
    FADEOUT = 1,
    FADEIN = 2,
    MOVE = 3,
    SCALE = 4,
    TF_NUMBER = 5,
    SHAKE = 6,
    TF_GLINT = 7,
    BLUR = 8,
    BRIGHT = 9,
    LOOMING = 10,
    GLINT = 11,
  };

  // How a move goes
  enum : int { MOVE_NORAML = 1, MOVE_FAST_TO_SLOW = 2, MOVE_SLOW_TO_FAST = 3 };
  // Where a shake goes; any other type stands still
  enum : int { SHAKE_BOTH = 1, SHAKE_ONLY_X = 2, SHAKE_ONLY_Y = 3 };
};

/// Moves, fades and blinks what is on the display, in small steps of 32 ms.
///
///     Managers::animations().fadeout(panel, {this, &ShopView::panelGone});
///
/// A new tween ends the one of the same kind on the same display: that jumps to its end and calls
/// back first. Tweens of different kinds run side by side. When a display leaves the stage its
/// tweens end without a call.
class AnimationMgr : public runtime::Counted, public core::IManager {
 public:
  using Display = core::Ref<runtime::Node>;
  using Text = core::Ref<runtime::TextField>;
  /// Receives the `data` that the tween was started with.
  using Callback = core::Callback<const core::Value&>;
  using Value = core::Value;
  using Point = runtime::Point;

  /// `speed` is a number of steps. Both go to any opacity, from wherever the display is.
  void fadeout(Display display, Callback callback = {}, Value data = {}, int speed = 10,
               double toAlpha = 0);
  void fadein(Display display, Callback callback = {}, Value data = {}, int speed = 10,
              double toAlpha = 1);

  /// `speed` is in pixels a step; for the other two move types each step covers that part of the
  /// way left.
  void move(Display display, Point endPoint, Callback callback = {}, Value data = {},
            double speed = 2, int moveType = AnimationType::MOVE_NORAML);
  /// `speed` is a number of steps.
  void moveByCount(Display display, Point endPoint, Callback callback = {}, Value data = {},
                   double speed = 2, int moveType = AnimationType::MOVE_NORAML);

  /// `speed` is in pixels a step. With `isFiexdPoint` the middle stays where it is.
  void scale(Display display, double endWidth, double endHeight, Callback callback = {},
             Value data = {}, double speed = 2, bool isFiexdPoint = false);
  /// `speed` is the change of the scale with a step.
  void scaleBySize(Display display, double endScale, Callback callback = {}, Value data = {},
                   double speed = 0.1, bool isFiexdPoint = false);

  /// From -1, black, over 0, unchanged, to 1, white.
  void bright(Display display, double start, double end, Callback callback = {}, Value data = {},
              double speed = 0.1);
  /// Goes `amount` times round, `distance` pixels to each side.
  void shake(Display display, Callback callback = {}, Value data = {}, int amount = 1,
             int distance = 3, int shakeType = 0);
  /// In the end the display has no filters at all.
  void blur(Display display, int startX, int startY, int endX, int endY, Callback callback = {},
            Value data = {}, int speed = 2);
  /// Moves, scales and fades at once, in `speed` steps. A scale or opacity that is not a number
  /// stays.
  void looming(Display display, Point endPoint, double endScale, double endAlpha,
               Callback callback = {}, Value data = {}, double speed = 12,
               bool isFiexdPoint = true);
  /// Shows filters, by default a red glow, and its own ones in turn, each for `interval` ms;
  /// `amount` changes, or endlessly.
  void glint(Display display, double interval, Callback callback = {}, Value data = {},
             int amount = 0, std::vector<runtime::Filter> glintFilters = {});

  /// Counts from one number to the other; each step covers one `speed`th of what is left.
  void tfNumber(Text tf, int beforNum, int afterNum, Callback callback = {}, Value data = {},
                int speed = 4);
  /// Like `glint`, with the colour of the text.
  void tfGlint(Text tf, double interval = 500, Callback callback = {}, Value data = {},
               int amount = 0, std::uint32_t color = 0xFFFF00);

  /// Ends the display's tween of that kind, if there is one.
  void stopAnimation(int type, Display display, bool callbackAble = true);

  /// Ends every tween without a call.
  void cleanup() override;

 private:
  struct AnimationData {
    int type;
    core::Ref<IAnimation> animation;
    Display display;
    Callback callback;
    Value data;
  };

  template <class Kind, class... Args>
  void start(int type, Display display, Callback callback, Value data, Args... args);
  void removeAnimation(int sn, bool callbackAble = true);

  runtime::OrderedMap<int, AnimationData> _depot;  // by serial number
  core::SerialNumber _serialNumber{50};
};

}  // namespace ui
