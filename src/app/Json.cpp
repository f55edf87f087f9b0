/*
 * Turns JSON text into the runtime's own values: the nesting is measured first, then the library
 * parses, and its tree is copied over recursively.
 */
#include "app/Json.h"

#include <nlohmann/json.hpp>

namespace app {

using nlohmann::json;
using runtime::Dictionary;
using runtime::List;
using runtime::make;
using runtime::Value;

namespace {

/// Brackets within texts are mere signs.
bool isTooDeep(std::string_view text) {
  constexpr int MostLevels = 100;
  bool inText = false;
  int depth = 0;
  for (std::size_t at = 0; at < text.size() && depth <= MostLevels; ++at) {
    const char sign = text[at];
    if (sign == '"') inText = !inText;
    // Steps over the escaped sign, so that \" does not end the text.
    if (inText && sign == '\\') ++at;
    if (!inText) depth += (sign == '{' || sign == '[') - (sign == '}' || sign == ']');
  }
  return depth > MostLevels;
}

Value valueOf(const json& source) {
  if (source.is_object()) {
    auto dictionary = make<Dictionary>();
    for (const auto& [key, value] : source.items()) dictionary->put(key, valueOf(value));
    return dictionary;
  }
  if (source.is_array()) {
    auto list = make<List>();
    for (const json& element : source) list->push(valueOf(element));
    return list;
  }
  if (source.is_string()) return source.get_ref<const std::string&>();
  if (source.is_boolean()) return source.get<bool>();
  // A number becomes a `double`, which is exact for integers up to 2^53; `null` becomes none.
  return source.is_number() ? Value(source.get<double>()) : Value();
}

}  // namespace

Value readJson(std::string_view text) {
  // `valueOf` calls itself once a level, so the depth must be bounded before it runs: 100 levels
  // pass, 101 do not.
  if (isTooDeep(text)) return {};
  const json parsed = json::parse(text, nullptr, false);
  return parsed.is_discarded() ? Value() : valueOf(parsed);
}

}  // namespace app
