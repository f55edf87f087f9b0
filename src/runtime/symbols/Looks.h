#pragma once

#include <functional>
#include <map>
#include <pugixml.hpp>
#include <string>

#include "runtime/symbols/Problems.h"
#include "runtime/symbols/Scope.h"

namespace runtime::symbols {

/// What every part may carry beside what its kind or its look takes.
inline constexpr std::string_view PlaceAttributes[] = {"name", "at",    "scale",
                                                       "turn", "alpha", "visible"};

/// The shared looks, by name. A look is one element with parameters; its use stands for that
/// element.
class Looks {
 public:
  /// A later look replaces an earlier one of its name. The element's document must outlive this.
  void define(pugi::xml_node look, Problems& problems);
  pugi::xml_node find(std::string_view name) const;  ///< an empty node when there is none

  /// Appends the element to `target` in plain words: looks replaced by what they stand for, braces
  /// by their values, repeated elements written out.
  void expand(pugi::xml_node element, const Scope& scope, pugi::xml_node target,
              Problems& problems) const;

 private:
  std::map<std::string, pugi::xml_node, std::less<>> _looks;
};

/// Calls `visit` for every round of an `<each>` element, with the scope of that round. Each of its
/// attributes lists one word a round, or a range such as "1..10".
void eachRound(pugi::xml_node each, const Scope& scope, Problems& problems,
               const std::function<void(const Scope&)>& visit);

}  // namespace runtime::symbols
