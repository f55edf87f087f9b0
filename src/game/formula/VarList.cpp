/*
 * Keeps variables by name and lists the names under which a scoped one is tried.
 */
#include "game/formula/VarList.h"

namespace game::formula {

Value VarList::getValue(const std::string& name) const {
  auto found = _places.find(name);
  return found == _places.end() ? Value() : found->second;
}

void VarList::clear() {
  // The entries are emptied, not erased, because references given out by place() must stay valid
  // for later runs.
  for (auto& [name, value] : _places) value = Value();
}

std::vector<std::string> lookupNames(std::string_view scopedName) {
  std::vector<std::string> names;
  for (std::size_t mark = 0; mark != scopedName.npos;) {
    names.emplace_back(scopedName);
    mark = scopedName.find("::");
    scopedName.remove_prefix(mark == scopedName.npos ? 0 : mark + 2);
  }
  return names;
}

}  // namespace game::formula
