#include "ui/text/ColorStringUtil.h"

#include "data/types/ColorType.h"
#include "runtime/objects/Numbers.h"

namespace ui {
namespace {

/// The digits of the mark that the text begins with; nothing when it begins with none.
std::string_view markAt(std::string_view text) {
  if (!text.starts_with('$')) return {};
  std::size_t end = text.find_first_not_of("0123456789", 1);
  return end != text.npos && text[end] == '$' ? text.substr(1, end - 1) : std::string_view();
}

}  // namespace

std::string ColorStringUtil::setColor(std::string_view info) {
  std::string html;
  for (std::size_t i = 0; i < info.size();) {
    std::string_view digits = markAt(info.substr(i));
    if (digits.empty()) {
      html += info[i++];
      continue;
    }
    i += digits.size() + 2;
    int color = runtime::toInt32(runtime::textToNumber(digits));
    html +=
        color == 0 ? "</font>" : "<font color='#" + data::ColorType::colorStringValue(color) + "'>";
  }
  return html;
}

}  // namespace ui
