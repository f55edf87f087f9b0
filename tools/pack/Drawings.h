#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

#include "Formats.h"
#include "Tree.h"
#include "runtime/symbols/SymbolLibrary.h"

/// Pictures that are written like skins, as assets/pictures/README.md tells.
class Drawings {
 public:
  using Pictures = std::vector<std::pair<std::string, Image>>;  ///< by their names, in their order

  /// Reads every .xml file of the folder `kind`, and the looks that all share; throws when
  /// something in them is wrong.
  Drawings(const std::filesystem::path& assets, const std::string& kind);

  /// Adds the files that `pack` makes of the pictures that stand together.
  void addTo(Tree& tree, const std::function<Tree::Files(const Pictures&)>& pack);

 private:
  Pictures draw(const std::string& element);

  std::string _looks;
  std::vector<std::string> _elements;
  runtime::Ref<runtime::SymbolLibrary> _library = runtime::make<runtime::SymbolLibrary>();
};
