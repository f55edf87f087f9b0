/*
 * Moves a number to its goal one `step()` at a time, by turning reels or by a pulse. From NORMAL,
 * `chooseMovement()` ends the roll or starts a movement, which falls back to NORMAL when done, so
 * a long way can take several movements. `_shown` is the value reached so far; `_reels` hold its
 * text from the left, while places count from the right.
 */
#include "game/widgets/numbers/NumberRoll.h"

#include "game/Words.h"

namespace game {

namespace {

NumberRoll::Whole unitOfPlace(int place) {
  return place == 0 ? 1 : 10 * unitOfPlace(place - 1);
}

int digitOfPlace(NumberRoll::Whole value, int place) {
  return static_cast<int>(value / unitOfPlace(place) % 10);
}

}  // namespace

// Cells ten apart show the same digit, so a jump of 20 halves is not seen. Going up, a 9 at 20
// steps to 21 and lands on 1, halfway to 0; going down, a 0 at 2 steps to 1 and lands on 21,
// halfway to 9.
bool Reel::turn(bool up) {
  constexpr int Round = 20, Zero = 2;
  halves += up ? 1 : -1;
  const bool wraps = up ? halves >= Round : halves <= Zero;
  if (wraps) halves += up ? -Round : Round;
  return wraps;
}

std::u16string NumberRoll::textOf(Whole value) {
  return toUtf16(StringUtil::formatWithChinese(static_cast<double>(value)));
}

// The value is taken by copy, since `set(_goal)` would otherwise lose it in the reset.
void NumberRoll::set(std::optional<Whole> value) {
  *this = {};
  _goal = value;
  if (value) settle(*value);
}

// A roll under way first jumps to its old goal. Without a goal, `_shown` becomes the value itself
// and nothing rolls.
void NumberRoll::rollTo(Whole value) {
  if (_goal == value) return;
  set(_goal.value_or(value));
  _isRolling = _shown != value;
  _goal = value;
}

void NumberRoll::settle(Whole value) {
  _shown = value;
  _reels.clear();
  retarget();
}

/// The reels that are there stay where they have turned to.
void NumberRoll::retarget() {
  const std::u16string text = textOf(_shown);
  while (_reels.size() > text.size()) _reels.pop_back();
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (i == _reels.size()) _reels.emplace_back(text[i]);
    _reels[i].glyph = text[i];
  }
}

NumberRoll::Tint NumberRoll::tint() const {
  if (_status != Status::SCALE_BIG && _status != Status::SCALE_SMALL) return Tint::None;
  return *_goal > _shown ? Tint::Rise : Tint::Fall;
}

NumberRoll::News NumberRoll::step() {
  if (!_isRolling) return News::None;
  if (_status == Status::NORMAL) return chooseMovement();
  if (tint() == Tint::None) return turnReels(_status == Status::ROLL_UP);
  const std::size_t places = _reels.size();
  pulse();
  return _reels.size() == places ? News::None : News::BitChange;
}

NumberRoll::News NumberRoll::chooseMovement() {
  if (_shown == *_goal) {
    set(_goal);
    return News::End;
  }
  settle(_shown);
  _destination = std::min(*_goal, MILLION - 1);
  // From a million on, the pulse makes the change. 3,000,000 to 500 pulses to 999,999 and then
  // turns down; 999,990 to 2,000,000 turns up to 999,999 and then pulses.
  if (_shown >= MILLION || _shown == _destination) {
    _status = Status::SCALE_BIG;
    return News::None;
  }
  _status = _destination > _shown ? Status::ROLL_UP : Status::ROLL_DOWN;
  const std::u16string from = textOf(_shown), to = textOf(_destination);
  // From 1234 to 1278 the two right-most reels turn; when the lengths differ, they all do.
  const auto firstTurning =
      from.size() == to.size() ? std::ranges::mismatch(from, to).in1 : from.begin();
  _turning = static_cast<int>(from.end() - firstTurning);
  return News::None;
}

NumberRoll::News NumberRoll::turnReels(bool up) {
  const int count = static_cast<int>(_reels.size());
  const int turning = _turning = std::min(_turning, count);
  const Whole shown = _shown;
  bool isBitChanged = false;
  for (int place = 0; place < turning; ++place) isBitChanged |= turnReel(place, up);
  if (isBitChanged) {
    const Whole lead = unitOfPlace(count - 1);
    // 95 becomes 195 with a new place, and 105 becomes 5 without its first; the destination then
    // limits both.
    _shown = up ? shown + 10 * lead : shown % lead;
    _turning += up ? 1 : -1;
  }
  _shown = up ? std::min(_shown, _destination) : std::max(_shown, _destination);

  if (turning == 1) {
    // A copy, since `retarget()` may drop this reel.
    const Reel units = _reels.back();
    retarget();
    if ((up ? units.curUpValue() : units.curDownValue()) == _shown % 10) _status = Status::NORMAL;
    if (_status == Status::NORMAL && *_goal > _destination) settle(_destination);
  } else if (_turning != turning) {
    _reels[count - turning] = Reel(textOf(_shown)[count - turning]);
    retarget();
  }
  return isBitChanged ? News::BitChange : News::None;
}

/// The left-most turning reel stops at its digit. True when the number is to gain or lose a place.
bool NumberRoll::turnReel(int place, bool up) {
  Reel& reel = _reels[_reels.size() - 1 - place];
  const bool wrapped = reel.turn(up), isLeftMost = place == _turning - 1;
  // While the lengths differ no reel stops, and a wrap decides when a place comes or goes.
  if (std::to_string(_destination).size() != _reels.size()) {
    return wrapped && (up ? place == 0 : isLeftMost);
  }
  const int wanted = digitOfPlace(_destination, place);
  if (isLeftMost && (up ? reel.curUpValue() : reel.curDownValue()) == wanted) {
    // One digit is replaced: 1234 with a wanted 7 in the tens becomes 1274.
    _shown += (wanted - digitOfPlace(_shown, place)) * unitOfPlace(place);
    // It stays at least 1, as `turnReels()` notices the end on the units reel alone.
    _turning = std::max(_turning - 1, 1);
  }
  return false;
}

/// It rests for a frame at each turn.
void NumberRoll::pulse() {
  const auto steps = std::lround((SCALE_BIG - 1) / SCALE_SPEED);
  if (_status == Status::SCALE_BIG && _swell < steps) {
    ++_swell;
  } else if (_status == Status::SCALE_BIG) {
    _status = Status::SCALE_SMALL;
  } else if (_swell > 0) {
    --_swell;
  } else {
    settle(std::max(*_goal, MILLION - 1));
    _status = Status::NORMAL;
  }
}

}  // namespace game
