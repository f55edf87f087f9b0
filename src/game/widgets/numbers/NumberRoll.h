#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace game {

/// One place of a rolling number: a strip of twelve cells, 9, 0, 1 … 9, 0, behind a window one
/// cell high. It moves by half a cell.
struct Reel {
  explicit Reel(char16_t glyph) : glyph(glyph), halves(isDigit() ? 2 * (glyph - u'0' + 1) : 0) {}

  bool isDigit() const { return glyph >= u'0' && glyph <= u'9'; }
  /// One step; true when the strip jumped from its end to its beginning.
  bool turn(bool up);
  /// The digit that is at least half in the window, coming from above or from below.
  int curUpValue() const { return digitOfCell((halves + 1) / 2); }
  int curDownValue() const { return digitOfCell(halves / 2); }

  char16_t glyph;  ///< what it stands for: a digit, 万 or 亿
  int halves;      ///< how far the first cell has moved down from the window

 private:
  static int digitOfCell(int cell) { return (cell + 9) % 10; }
};

/// How a number gets from one value to the next, frame by frame, without anything to see. Below a
/// million its reels turn and stop from the left; from there on it swells and shrinks.
class NumberRoll {
 public:
  using Whole = std::int64_t;
  enum class Status { NORMAL, ROLL_UP, ROLL_DOWN, SCALE_BIG, SCALE_SMALL };
  enum class Tint { None, Rise, Fall };
  /// What a frame brought.
  enum class News { None, BitChange, End };

  static constexpr Whole MILLION = 1'000'000;
  static constexpr double SCALE_BIG = 1.5, SCALE_SPEED = 0.05;

  /// Where it is or is going; nothing before it was given any.
  std::optional<Whole> value() const { return _goal; }
  /// Ends a roll under way.
  void set(std::optional<Whole> value);
  /// From where a roll under way would have ended. The first value is set at once.
  void rollTo(Whole value);
  News step();

  bool isRolling() const { return _isRolling; }
  Status status() const { return _status; }
  Whole shown() const { return _shown; }
  const std::vector<Reel>& reels() const { return _reels; }
  Tint tint() const;
  double scale() const { return 1 + _swell * SCALE_SPEED; }

 private:
  static std::u16string textOf(Whole value);
  void settle(Whole value);
  void retarget();
  News chooseMovement();
  News turnReels(bool up);
  bool turnReel(int place, bool up);
  void pulse();

  std::optional<Whole> _goal;
  Whole _shown = 0;
  Whole _destination = 0;  // of the reels: the goal, or the most that they can show
  std::vector<Reel> _reels;
  Status _status = Status::NORMAL;
  int _turning = 0;  // reels, from the right
  int _swell = 0;    // steps of the pulse
  bool _isRolling = false;
};

}  // namespace game
