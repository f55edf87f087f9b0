/*
 * Reads the text of an outline and adds it to a cairo path as it goes. PathReader takes commands
 * off the front of the text, and run reads the numbers that a command needs and draws it. A
 * mistake ends the reading, but what was added before it remains in the path.
 */
#include "runtime/symbols/PathData.h"

#include <cctype>
#include <charconv>
#include <cmath>

#include "runtime/display/Geometry.h"

namespace runtime::symbols {
namespace {

class PathReader {
 public:
  PathReader(cairo_t* cairo, std::string_view data) : _cairo(cairo), _rest(data) {}

  bool read() {
    char command = 0;
    while (skip()) {
      if (std::isalpha(static_cast<unsigned char>(_rest.front()))) {
        command = _rest.front();
        _rest.remove_prefix(1);
      } else if (command == 0 || std::toupper(command) == 'Z') {
        return false;
      }
      if (!run(command)) return false;
    }
    return true;
  }

 private:
  bool skip() {
    std::size_t count = std::min(_rest.find_first_not_of(" ,\t\r\n"), _rest.size());
    _rest.remove_prefix(count);
    return !_rest.empty();
  }
  double number() {
    double value = NAN;
    skip();
    // The reading stops at the first character that does not fit, so "10-5" gives 10 and then -5.
    auto [end, error] = std::from_chars(_rest.data(), _rest.data() + _rest.size(), value);
    // The negated test also catches not-a-number. The flag is never set back, so later numbers of
    // the same command cannot hide the mistake.
    if (error != std::errc() || !(std::abs(value) < 1e5)) _sound = false;
    _rest.remove_prefix(end - _rest.data());
    return _sound ? value : 0;
  }
  Point point(Point origin) {
    double x = number();
    return {origin.x + x, origin.y + number()};
  }

  bool run(char command) {
    Point from;
    if (cairo_has_current_point(_cairo)) cairo_get_current_point(_cairo, &from.x, &from.y);
    // Small letters count from the present point: from 10 20, "h 5" leads to 15 20 and "H 5" to 5
    // 20.
    Point origin = std::islower(static_cast<unsigned char>(command)) ? from : Point{};
    switch (std::toupper(command)) {
      case 'M':
        moveTo(point(origin));
        break;
      case 'L':
        lineTo(point(origin));
        break;
      case 'H':
        lineTo({origin.x + number(), from.y});
        break;
      case 'V':
        lineTo({from.x, origin.y + number()});
        break;
      case 'Q': {
        Point pull = point(origin), to = point(origin);
        // Cairo takes cubic curves, so each handle lies two thirds of the way from an end to the
        // pull: from 0 0 over 30 30 to 60 0 the handles are 20 20 and 40 20.
        curveTo({from.x + (pull.x - from.x) * 2 / 3, from.y + (pull.y - from.y) * 2 / 3},
                {to.x + (pull.x - to.x) * 2 / 3, to.y + (pull.y - to.y) * 2 / 3}, to);
        break;
      }
      case 'C': {
        // Separate declarations fix the order of reading, which calls within one argument list
        // would not.
        Point first = point(origin), second = point(origin);
        curveTo(first, second, point(origin));
        break;
      }
      case 'Z':
        cairo_close_path(_cairo);
        break;
      default:
        return false;
    }
    return _sound;
  }
  void moveTo(Point p) { cairo_move_to(_cairo, p.x, p.y); }
  void lineTo(Point p) { cairo_line_to(_cairo, p.x, p.y); }
  void curveTo(Point a, Point b, Point to) {
    cairo_curve_to(_cairo, a.x, a.y, b.x, b.y, to.x, to.y);
  }

  cairo_t* _cairo;
  std::string_view _rest;
  bool _sound = true;
};

}  // namespace

bool addPath(cairo_t* cairo, std::string_view data) {
  return PathReader(cairo, data).read();
}

}  // namespace runtime::symbols
