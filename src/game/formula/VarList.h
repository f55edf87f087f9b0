#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "game/formula/Conversions.h"

namespace game::formula {

/// The variables of a run. One that holds no value does not exist. Each name has a place that stays
/// where it is as long as the interpreter lives, so that parsed elements need not search.
class VarList {
 public:
  Value getValue(const std::string& name) const;
  void put(const std::string& name, Value value) { _places[name] = std::move(value); }
  void clear();

  Value& place(const std::string& name) { return _places[name]; }

 private:
  std::unordered_map<std::string, Value> _places;
};

/// The names under which a scoped name is looked up: "f::x" and then "x".
std::vector<std::string> lookupNames(std::string_view scopedName);

}  // namespace game::formula
