/*
 * Draws a `NumberRoll` and drives it from the frame event. Values go into `_roll`; `show()` then
 * matches the columns to its reels, picks the skin and calls `layout()`. The end of a roll or a
 * change of places is reported after that, so that listeners measure the new width.
 */
#include "game/widgets/numbers/RollingNumber.h"

#include "game/widgets/SkinParts.h"

namespace game {

RollingNumber::RollingNumber(double value, RollingLook look)
    : _look(std::move(look)),
      _glyphs(_look.numName, _look.isMutileFrame),
      _itemHeight(_glyphs.pictureOf(u'0')->height()) {
  addChild(_window);
  setValue(value);
}

void RollingNumber::destroy() {
  _rollEndFunc = _bitChangeCall = nullptr;
  stopRoll(false);
  View::destroy();
}

double RollingNumber::value() const {
  return _roll.value() ? static_cast<double>(*_roll.value()) : NAN;
}

void RollingNumber::rollToValue(double value, bool rolling) {
  constexpr double Most = 1e15;
  // Not a number passes both tests, as comparisons with it are false. Without rolling, an equal
  // value goes on too and ends a roll under way.
  if (value < 0 || (rolling && value == this->value())) return;
  if (std::isnan(value)) {
    _roll.set(std::nullopt);
  } else {
    // The limit keeps the cast within 64 bits; a fraction is cut off, 12.9 to 12.
    const auto whole = static_cast<NumberRoll::Whole>(std::min(value, Most));
    rolling ? _roll.rollTo(whole) : _roll.set(whole);
  }
  show();
}

void RollingNumber::stopRoll(bool call) {
  if (!isRolling()) return;
  _roll.set(_roll.value());
  show();
  if (call) _rollEndFunc();
}

void RollingNumber::onFrame() {
  const NumberRoll::News news = _roll.step();
  show();
  if (news == NumberRoll::News::BitChange) _bitChangeCall();
  if (news == NumberRoll::News::End) _rollEndFunc();
}

/// It hears of frames only while it rolls.
void RollingNumber::show() {
  const Listener frame{this, &RollingNumber::onFrame};
  isRolling() ? on(Event::Frame, frame) : off(Event::Frame, frame);

  const int count = static_cast<int>(_roll.reels().size());
  while (_window->numChildren() > count) _window->removeChildAt(count);
  while (_window->numChildren() < count) _window->addChild(make<RollingComp>());
  // Set before the reels are drawn, since pictures are looked up by this name.
  _glyphs.numName = skinInForce();
  for (int i = 0; i < count; ++i) {
    static_cast<RollingComp*>(_window->childAt(i))->show(_roll.reels()[i], _glyphs, _itemHeight);
  }
  layout();
}

const std::string& RollingNumber::skinInForce() const {
  if (_roll.tint() == NumberRoll::Tint::None) return _look.numName;
  return _roll.tint() == NumberRoll::Tint::Rise ? _look.addName : _look.subName;
}

/// A pulse swells around the middle.
void RollingNumber::layout() {
  double x = 0, width = 0;
  for (const Ref<Node>& column : _window->children()) {
    column->setX(x);
    // The gap after the last column does not count.
    width = x + column->width();
    x = width + _look.gap;
  }
  // With a room of 90, a width of 120 fits at 0.75; a full pulse draws it at 1.125 while
  // `_restWidth` stays 90. Without reels the width is 0, and a positive room gives a fit of 1.
  const double fit = std::min(1.0, _room / width), scale = fit * _roll.scale();
  _restWidth = fit * width;
  _window->setSize(width, _itemHeight);
  _window->setScale(scale);
  _window->setPosition(-std::floor((scale - fit) * width / 2),
                       -std::floor((scale - 1) * _itemHeight / 2));
}

Ref<RollingNumber> rollingNumberIn(const Skin& skin, Skin::Path path) {
  if (Ref<RollingNumber> made = skin.find<RollingNumber>(path)) return made;
  auto number = make<RollingNumber>();
  // A placeholder without width sets no limit.
  if (const double room = skin.area(path).width; room > 0) number->setRoom(room);
  replaceCentred(skin, path, number, number->height());
  return number;
}

}  // namespace game
