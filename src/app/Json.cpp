#include "app/Json.h"

#include <nlohmann/json.hpp>

namespace app {

using nlohmann::json;
using runtime::Dictionary;
using runtime::List;
using runtime::make;
using runtime::Value;

namespace {

constexpr int MostLevels = 100;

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
  return source.is_number() ? Value(source.get<double>()) : Value();
}

}  // namespace

Value readJson(std::string_view text) {
  bool tooDeep = false;
  auto watchDepth = [&](int depth, json::parse_event_t, json&) {
    tooDeep = tooDeep || depth > MostLevels;
    return !tooDeep;
  };
  json parsed = json::parse(text, watchDepth, false);
  return tooDeep || parsed.is_discarded() ? Value() : valueOf(parsed);
}

}  // namespace app
