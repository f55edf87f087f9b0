#pragma once

#include <string_view>

namespace runtime::symbols {

/// The texts of assets/skins/looks.xml and builtin.xml, which the build puts into the program.
extern const std::string_view LooksXml, BuiltinXml;

}  // namespace runtime::symbols
