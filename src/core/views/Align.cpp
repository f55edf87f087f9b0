/*
 * Turns an alignment code into a position, one axis at a time. A table gives each axis a rule, and
 * the free room, which is the size of the box less that of the node, gives the coordinate.
 */
#include "core/views/Align.h"

#include <array>

#include "runtime/display/Container.h"

namespace core {
namespace {

enum class To { Stay, Begin, Middle, End };

struct Place {
  To x, y;
};

// The code itself is the index, so the rows must stay in the order of the constants in `Align`.
constexpr std::array<Place, 16> Places{{
    {To::Stay, To::Stay},      // no code
    {To::Begin, To::Begin},    // LEFT_TOP
    {To::End, To::Begin},      // RIGHT_TOP
    {To::Begin, To::End},      // LEFT_BOTTOM
    {To::End, To::End},        // RIGHT_BOTTOM
    {To::Begin, To::Middle},   // LEFT_MIDDLE
    {To::Middle, To::Begin},   // TOP_CENTER
    {To::End, To::Middle},     // RIGHT_MIDDLE
    {To::Middle, To::End},     // BOTTOM_CENTER
    {To::Middle, To::Middle},  // CENTER_MIDDLE
    {To::Stay, To::Begin},     // TOP
    {To::Stay, To::End},       // BOTTOM
    {To::Begin, To::Stay},     // LEFT
    {To::End, To::Stay},       // RIGHT
    {To::Middle, To::Stay},    // CNETER
    {To::Stay, To::Middle},    // MIDDLE
}};

double placed(To to, double present, double room) {
  switch (to) {
    case To::Begin:
      return 0;
    case To::Middle:
      // Whole pixels, rounded down: a room of 101 gives 50, and one of -5, for a node larger than
      // its box, gives -3.
      return std::floor(std::trunc(room) / 2);
    case To::End:
      return room;
    default:
      return present;
  }
}

// NaN stands for a size that was not given, so that 0 remains a size one can pass.
double given(double value, double otherwise) {
  return std::isnan(value) ? otherwise : value;
}

}  // namespace

void Align::update(runtime::Node& display, int align, double relativeWidth, double relativeHeight,
                   double realWidth, double realHeight) {
  // Keeps the index inside the table; 0 ends here too.
  if (align < LEFT_TOP || align > MIDDLE) return;
  const runtime::Container* parent = display.parent();
  double roomX =
      given(relativeWidth, parent ? parent->width() : 0) - given(realWidth, display.width());
  double roomY =
      given(relativeHeight, parent ? parent->height() : 0) - given(realHeight, display.height());
  Place place = Places[align];
  display.setPosition(placed(place.x, display.x(), roomX), placed(place.y, display.y(), roomY));
}

}  // namespace core
