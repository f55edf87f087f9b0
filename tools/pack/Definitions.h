#pragma once

#include <filesystem>
#include <map>
#include <pugixml.hpp>
#include <set>
#include <string>
#include <vector>

/// The element as it is written.
std::string textOf(pugi::xml_node element);
/// Every .xml file in a folder and below it, by their names.
std::vector<std::filesystem::path> xmlFilesIn(const std::filesystem::path& folder);
/// Throws when the file holds no `<skins>`.
pugi::xml_document readSkins(const std::filesystem::path& file);

/// Knows what an element is made of, so that a changed look touches only those that use it.
class Definitions {
 public:
  /// Takes a colour, a look, or a skin that others may use.
  void add(pugi::xml_node element);
  /// A text that changes when the element does, or anything that it uses.
  std::string markOf(pugi::xml_node element) const;

 private:
  using Names = std::set<std::string>;
  struct Definition {
    std::string digest;
    Names uses;
  };

  void addReached(const Names& names, Names& reached) const;

  std::map<std::string, Definition> _byName;
};
