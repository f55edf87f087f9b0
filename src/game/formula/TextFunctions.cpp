/*
 * Holds the text functions of the language, of which length and indexOf also take arrays. Where
 * positions matter, a text is converted to UTF-16, cut or searched there, and converted back to
 * UTF-8 for the result. Positions go through positionIn(), which keeps them within the text or
 * array.
 */
#include <glib.h>
#include <limits>

#include "game/formula/SystemFunctions.h"
#include "runtime/objects/Numbers.h"
#include "runtime/text/Pattern.h"

namespace game::formula {
namespace {

/// Positions and lengths count 16-bit units.
std::u16string units(const Arguments& a, std::size_t i) {
  return runtime::toUtf16(a.text(i));
}

Value length(const Arguments& a) {
  if (a[0].isText()) return runtime::textLength(a[0].heldText());
  Ref<List> array = a.list(0);
  return array ? Value(array->size()) : Value();
}

Value subStr(const Arguments& a) {
  if (a.size() == 0) return {};
  std::u16string text = units(a, 0);
  std::size_t start = a.size() > 1 ? positionIn(text.size(), a.number(1)) : 0;
  double count = a.size() > 2 ? a.number(2) : std::numeric_limits<double>::infinity();
  // Written as a negation so that not-a-number is caught too. A negative count must not reach
  // positionIn(), which would count it from the end.
  if (!(count > 0)) return "";
  std::size_t rest = text.size() - start;
  // For "hello", -3 and 2 the start is 2 and the rest 3 units long, which gives "ll". A missing
  // count is infinite and is cut down to the rest.
  return runtime::toUtf8(text.substr(start, positionIn(rest, count)));
}

Value indexOf(const Arguments& a) {
  double start = a.size() > 2 ? a.number(2) : 0;
  std::ptrdiff_t found = -1;
  if (a[0].isText()) {
    std::u16string text = units(a, 0);
    // In a text a negative start means 0, while in an array it counts from the end. If nothing is
    // found, npos becomes -1 in the signed type.
    found = text.find(units(a, 1), positionIn(text.size(), std::max(start, 0.0)));
  } else if (Ref<List> array = a.list(0); array && a.size() > 1) {
    auto begin = array->items.begin(), end = array->items.end();
    auto element = std::find(begin + positionIn(array->size(), start), end, a[1]);
    if (element != end) found = element - begin;
  } else {
    return {};
  }
  return static_cast<double>(found);
}

Value replace(const Arguments& a) {
  return runtime::Pattern::untrusted(a.text(1)).replaceAll(a.text(0), a.text(2));
}

template <gchar* (*Convert)(const gchar*, gssize)>
Value inCase(const Arguments& a) {
  std::string text = runtime::toUtf8(units(a, 0));  // nothing but whole characters
  // GLib allocates the converted text, so g_free has to release it.
  std::unique_ptr<gchar, decltype(&g_free)> converted(Convert(text.data(), text.size()), g_free);
  return converted.get();
}

Value split(const Arguments& a) {
  if (a.size() < 2) return {};
  std::u16string text = units(a, 0), separator = units(a, 1);
  // Checked before any piece is made, since an empty separator makes one for each unit.
  checkSize(text.size());
  // The conversion to unsigned turns a limit of -1 into 4294967295.
  std::size_t most = a.size() > 2 ? static_cast<std::uint32_t>(runtime::toInt32(a.number(2)))
                                  : std::numeric_limits<std::size_t>::max();
  auto pieces = make<List>();
  auto add = [&](std::size_t start, std::size_t end) {
    if (pieces->size() < most) pieces->push(runtime::toUtf8(text.substr(start, end - start)));
  };
  std::size_t start = 0;
  // An empty separator would be found at start again and again without moving on, so the units are
  // split off here one by one.
  if (separator.empty()) {
    for (; start < text.size(); ++start) add(start, start + 1);
    return pieces;
  }
  for (std::size_t end; (end = text.find(separator, start)) != text.npos;) {
    add(start, end);
    start = end + separator.size();
  }
  // What follows the last separator is a piece even when empty: "a,b," split at "," gives "a", "b"
  // and "".
  add(start, text.size());
  return pieces;
}

constexpr SystemFunction TextTable[] = {
    {"length", length},
    {"subStr", subStr},
    {"indexOf", indexOf},
    {"replace", replace},
    {"toUpperCase", inCase<g_utf8_strup>},
    {"toLowerCase", inCase<g_utf8_strdown>},
    {"split", split},
};

}  // namespace

std::span<const SystemFunction> textFunctions() {
  return TextTable;
}

}  // namespace game::formula
