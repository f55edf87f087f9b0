#pragma once

#include <algorithm>
#include <string>

#include "runtime/objects/Numbers.h"

namespace ui {

struct NumberUtil {
  /// With so many decimals, but only where there is a fraction: 12.5 is 12.50 and 12 is 12.
  static std::string toFixed(double num, int count) {
    std::string text = runtime::numberToText(num);
    return text.find('.') == text.npos ? text : runtime::numberToFixed(num, std::min(count, 20));
  }
};

}  // namespace ui
