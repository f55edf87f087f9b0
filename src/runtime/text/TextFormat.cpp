/*
 * Merges and compares formats setting by setting, with one list of members that both operations
 * walk. A setting left out of that list would be neither taken over by with() nor cleared by
 * commonWith().
 */
#include "runtime/text/TextFormat.h"

namespace runtime {
namespace {

template <class Visit>
void eachSetting(Visit visit) {
  visit(&TextFormat::font), visit(&TextFormat::size), visit(&TextFormat::color);
  visit(&TextFormat::bold), visit(&TextFormat::italic), visit(&TextFormat::underline);
  visit(&TextFormat::letterSpacing), visit(&TextFormat::leading);
  visit(&TextFormat::align), visit(&TextFormat::url);
}

}  // namespace

TextFormat TextFormat::with(const TextFormat& other) const {
  TextFormat merged = *this;
  eachSetting([&](auto setting) {
    if (other.*setting) merged.*setting = other.*setting;
  });
  return merged;
}

TextFormat TextFormat::commonWith(const TextFormat& other) const {
  TextFormat common = *this;
  eachSetting([&](auto setting) {
    // Set against not set counts as different too: bold true and no bold give no bold.
    if (common.*setting != other.*setting) common.*setting = std::nullopt;
  });
  return common;
}

}  // namespace runtime
