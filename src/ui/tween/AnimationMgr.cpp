/*
 * Starts tweens on displays and keeps a record of each running one under a serial number. The
 * public methods pick a type, a kind and its arguments, and hand over to start, which ends the
 * tween of the same type on the same display, records the new one and launches it. Tweens that end
 * by themselves report to removeAnimation, and stopAnimation and cleanup go there too: it drops
 * the record, destroys the tween and, if wanted, runs the caller's callback.
 */
#include "ui/tween/AnimationMgr.h"

#include <algorithm>

#include "core/Managers.h"
#include "runtime/objects/Report.h"
#include "ui/tween/BlurAnimation.h"
#include "ui/tween/BrightenessAnimation.h"
#include "ui/tween/FadeAnimation.h"
#include "ui/tween/GlintAnimation.h"
#include "ui/tween/LoomingAnimation.h"
#include "ui/tween/MoveAnimation.h"
#include "ui/tween/ScaleAnimation.h"
#include "ui/tween/ShakeAnimation.h"
#include "ui/tween/TFNumberAnimation.h"

namespace core {

ui::AnimationMgr& Managers::animations() {
  return getInstance<ui::AnimationMgr>();
}

}  // namespace core

namespace ui {

void AnimationMgr::fadeout(Display display, Callback callback, Value data, int speed,
                           double toAlpha) {
  start<FadeoutAnimation>(AnimationType::FADEOUT, display, callback, data, speed, toAlpha);
}

// Has a type of its own, so it does not end a fadeout that is still running on the display; both
// would then change the same opacity.
void AnimationMgr::fadein(Display display, Callback callback, Value data, int speed,
                          double toAlpha) {
  start<FadeinAnimation>(AnimationType::FADEIN, display, callback, data, speed, toAlpha);
}

void AnimationMgr::move(Display display, Point endPoint, Callback callback, Value data,
                        double speed, int moveType) {
  start<MoveAnimation>(AnimationType::MOVE, display, callback, data, endPoint, speed, moveType);
}

// Shares its type with move, so either of them ends the other on the same display.
void AnimationMgr::moveByCount(Display display, Point endPoint, Callback callback, Value data,
                               double speed, int moveType) {
  start<MoveAnimation2>(AnimationType::MOVE, display, callback, data, endPoint, speed, moveType);
}

void AnimationMgr::scale(Display display, double endWidth, double endHeight, Callback callback,
                         Value data, double speed, bool isFiexdPoint) {
  start<ScaleAnimation>(AnimationType::SCALE, display, callback, data, endWidth, endHeight, speed,
                        isFiexdPoint);
}

// Shares its type with scale, so the two replace each other as well.
void AnimationMgr::scaleBySize(Display display, double endScale, Callback callback, Value data,
                               double speed, bool isFiexdPoint) {
  start<ScaleAnimation2>(AnimationType::SCALE, display, callback, data, endScale, speed,
                         isFiexdPoint);
}

void AnimationMgr::bright(Display display, double begin, double end, Callback callback, Value data,
                          double speed) {
  start<BrightenessAnimation>(AnimationType::BRIGHT, display, callback, data, begin, end, speed);
}

void AnimationMgr::shake(Display display, Callback callback, Value data, int amount, int distance,
                         int shakeType) {
  start<ShakeAnimation>(AnimationType::SHAKE, display, callback, data, amount, distance, shakeType);
}

void AnimationMgr::blur(Display display, int startX, int startY, int endX, int endY,
                        Callback callback, Value data, int speed) {
  start<BlurAnimation>(AnimationType::BLUR, display, callback, data, startX, startY, endX, endY,
                       speed);
}

void AnimationMgr::looming(Display display, Point endPoint, double endScale, double endAlpha,
                           Callback callback, Value data, double speed, bool isFiexdPoint) {
  start<LoomingAnimation>(AnimationType::LOOMING, display, callback, data, endPoint, endScale,
                          endAlpha, speed, isFiexdPoint);
}

void AnimationMgr::glint(Display display, double interval, Callback callback, Value data,
                         int amount, std::vector<runtime::Filter> glintFilters) {
  start<GlintAnimation>(AnimationType::GLINT, display, callback, data, interval, amount,
                        glintFilters);
}

void AnimationMgr::tfNumber(Text tf, int beforNum, int afterNum, Callback callback, Value data,
                            int speed) {
  start<TFNumberAnimation>(AnimationType::TF_NUMBER, tf, callback, data, beforNum, afterNum, speed);
}

void AnimationMgr::tfGlint(Text tf, double interval, Callback callback, Value data, int amount,
                           std::uint32_t color) {
  start<TFGlintAnimation>(AnimationType::TF_GLINT, tf, callback, data, interval, amount, color);
}

// The extra arguments are handed on in the order in which the kind's constructor takes them after
// the tween.
template <class Kind, class... Args>
void AnimationMgr::start(int type, Display display, Callback callback, Value data, Args... args) {
  // Without a display nothing starts, and the callback is not called either.
  if (!display) return;
  // This must come before the new tween is made, because ending the old one puts the display into
  // its end state and the new one starts from there. A fade to 0 that is replaced at 0.4 leaves
  // the opacity at 0, and a following fadein rises from 0.
  stopAnimation(type, display);
  // Silent this time, so that no further callback can start yet another tween before the new one
  // is recorded.
  stopAnimation(type, display, false);  // one that the call has just started
  int sn = _serialNumber.getSn();
  AnimationBase::Tween tween{sn, display, {this, &AnimationMgr::removeAnimation}};
  core::Ref<IAnimation> animation = core::make<Kind>(std::move(tween), args...);
  // Recorded before the launch, since a tween with nothing to do ends inside launch;
  // removeAnimation must then find the record to call back. The local reference keeps the tween
  // alive until launch returns.
  _depot.put(sn, {type, animation, display, callback, data});
  animation->launch();
}

void AnimationMgr::stopAnimation(int type, Display display, bool callbackAble) {
  // The depot is ordered by serial number, so a tween is found by going through the records. The
  // first match is enough, as start leaves at most one for a type and display.
  auto found = std::ranges::find_if(_depot, [&](const auto& entry) {
    return entry.second.type == type && entry.second.display == display;
  });
  if (found == _depot.end()) return;
  int sn = found->first;
  // This only takes the timer off; the jump to the end state follows when removeAnimation destroys
  // the tween.
  found->second.animation->stop();
  _serialNumber.disposeSn(sn);
  removeAnimation(sn, callbackAble);
}

void AnimationMgr::removeAnimation(int sn, bool callbackAble) {
  const AnimationData* found = _depot.find(sn);
  // A number that is no longer recorded is ignored, so a tween cannot be ended or call back twice.
  if (!found) return;
  // A copy, because the record goes away in the next step while the tween, the callback and its
  // data are still needed.
  AnimationData ended = *found;
  _depot.remove(sn);
  ended.animation->destroy();
  // Runs last, when the record is gone and the display is in its end state. The callback can
  // therefore start a tween of the same type on the same display without meeting this one.
  if (callbackAble) runtime::guard([&] { ended.callback(ended.data); });
}

void AnimationMgr::cleanup() {
  // Goes by the keys, as each call takes a record out of the depot.
  for (int sn : _depot.keys()) removeAnimation(sn, false);
  // The numbers begin anew only after the last record that uses an old one is gone.
  _serialNumber.reset();
}

}  // namespace ui
