#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

#include "Definitions.h"
#include "Formats.h"
#include "Sheet.h"
#include "Tree.h"
#include "runtime/symbols/SymbolLibrary.h"

/// Pictures that are written like skins, as assets/pictures/README.md tells.
class Drawings {
 public:
  using Pictures = std::vector<std::pair<std::string, Image>>;  ///< by their names, in their order

  /// Reads every .xml file of the folder `kind`, and the looks of the pictures; throws when
  /// something in them is wrong.
  Drawings(const std::filesystem::path& assets, const std::string& kind);

  /// Adds the files that `pack` makes of the pictures that stand together.
  void addTo(Tree& tree, const std::function<Tree::Files(const Pictures&)>& pack);

 private:
  void read(const std::filesystem::path& file, const std::filesystem::path& tables);
  void writeOut(pugi::xml_node rows, const Sheet& sheet);
  void take(pugi::xml_node element, const std::string& place);
  void load(const std::string& elements);
  Pictures draw(const std::string& element);

  std::string _looks;
  Definitions _definitions;
  pugi::xml_document _written;
  std::vector<std::pair<pugi::xml_node, std::string>> _elements;  // and where they come from
  runtime::Ref<runtime::SymbolLibrary> _library;                  // once something is drawn
};
