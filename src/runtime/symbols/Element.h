#pragma once

#include <map>
#include <optional>
#include <pugixml.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/display/Geometry.h"
#include "runtime/symbols/Problems.h"

namespace runtime::symbols {

/// The colours of the game by name.
class Palette {
 public:
  struct Color {
    std::uint32_t rgb = 0;
    double alpha = 1;
  };
  bool define(const std::string& name, std::string_view color);  ///< false when it is no colour
  /// "jade", "#3FA58A", and either with an opacity behind it, as "jade@0.5".
  std::optional<Color> find(std::string_view text) const;

 private:
  std::map<std::string, Color, std::less<>> _colors;
};

/// Reads the attributes of a plain element. What cannot be read is a problem and counts as absent.
class Element {
 public:
  Element(pugi::xml_node node, Problems& problems) : node(node), _problems(problems) {}

  /// Reports every attribute that is not among these words.
  void expect(std::string_view known) const;
  void complain(const std::string& what) const;

  bool has(const char* name) const { return node.attribute(name); }
  std::string_view text(const char* name) const { return node.attribute(name).value(); }
  double number(const char* name, double otherwise = 0) const;
  /// "x y", or one number for both.
  Point pair(const char* name, Point otherwise = {}) const;
  bool flag(const char* name, bool otherwise = false) const;  ///< "yes" or "no"
  /// The place of the attribute's word among these; the first when it is absent.
  int choice(const char* name, std::initializer_list<std::string_view> words) const;
  /// Colours from the palette, separated by blanks.
  std::vector<Palette::Color> colors(const char* name, const Palette& palette) const;

  const pugi::xml_node node;

 private:
  std::vector<double> numbers(const char* name, std::size_t most) const;

  Problems& _problems;
};

/// The element as XML in the shortest form.
std::string sourceOf(pugi::xml_node element);
/// Splits at blanks.
std::vector<std::string_view> splitWords(std::string_view text);

}  // namespace runtime::symbols
