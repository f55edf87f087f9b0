/*
 * Maps the type numbers to fixed RGB colours through one switch, from which the text form is
 * derived as well.
 */
#include "data/types/ColorType.h"

#include "runtime/objects/Numbers.h"

namespace data {

std::uint32_t ColorType::colorIntValue(int type) {
  switch (type) {
    case GRAY:
      return 0x999999;
    case GREEN:
      return 0x00FF00;
    case BLUE:
      return 0x00FFFF;
    case PURPLE:
      return 0xFF00FF;
    case ORANGE:
      return 0xFF6600;
    case GOLDEN:
      return 0xFFFF00;
    case BROWN:
      return 0x996600;
    case LIGHT_YELLOW:
      return 0xFFFFCC;
    case RED:
      return 0xFF0000;
    case GRAY2:
      return 0x333333;
    case GRAY3:
      return 0x666666;
    default:
      // WHITE has no case and lands here, together with unassigned numbers such as 9.
      return 0xFFFFFF;
  }
}

std::string ColorType::colorStringValue(int type) {
  return runtime::integerToHex(colorIntValue(type));
}

}  // namespace data
