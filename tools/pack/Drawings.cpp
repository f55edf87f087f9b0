#include "Drawings.h"

#include <cctype>
#include <pugixml.hpp>
#include <set>
#include <sstream>
#include <stdexcept>

#include "Sheet.h"

namespace fs = std::filesystem;

namespace {

std::string textOf(pugi::xml_node element) {
  std::ostringstream text;
  element.print(text, "", pugi::format_raw);
  return text.str();
}

/// The first signs of a text. Two letters count as one, and words are not cut.
std::string beginning(const std::string& text, int signs) {
  std::size_t end = 0;
  bool inWord = false;
  for (int room = 2 * signs; end < text.size();) {
    bool isLetter = std::isalpha(static_cast<unsigned char>(text[end]));
    room -= isLetter ? 1 : 2;
    if (room < 0 && !(isLetter && inWord)) break;
    inWord = isLetter;
    do ++end;
    while (end < text.size() && (text[end] & 0xC0) == 0x80);
  }
  return text.substr(0, end);
}

/// Replaces "[column]" by the row's cell, and "[column:1]" by its first sign.
std::string filled(const std::string& text, const Sheet& sheet, const Sheet::Row& row) {
  std::string result;
  std::size_t at = 0;
  for (std::size_t open; (open = text.find('[', at)) != text.npos;) {
    std::size_t close = text.find(']', open), colon = text.rfind(':', close);
    if (close == text.npos)
      throw std::runtime_error("a [ does not end in " + text.substr(open, 40));
    bool isShort = colon != text.npos && colon > open;
    std::string column = text.substr(open + 1, (isShort ? colon : close) - open - 1);
    std::string cell = sheet.cell(row, column);
    if (isShort) cell = beginning(cell, std::stoi(text.substr(colon + 1)));
    result += text.substr(at, open - at) + cell;
    at = close + 1;
  }
  return result + text.substr(at);
}

/// Fills a row in, and makes `<draw look="gear-1" .../>` the look itself; only so a cell can choose
/// one.
void fill(pugi::xml_node element, const Sheet& sheet, const Sheet::Row& row) {
  for (pugi::xml_attribute attribute : element.attributes()) {
    attribute.set_value(filled(attribute.value(), sheet, row).c_str());
  }
  for (pugi::xml_node inner : element.children()) fill(inner, sheet, row);
  if (std::string_view(element.name()) != "draw") return;
  element.set_name(element.attribute("look").value());
  element.remove_attribute("look");
}

/// What stands in `<rows table="ItemConfig" each="icon">`, once for each value of that column. A
/// table that is not there yet has no rows.
void writeOut(pugi::xml_node rows, const fs::path& tables, std::vector<std::string>& elements) {
  fs::path table = tables / (std::string(rows.attribute("table").value()) + ".csv");
  if (!fs::exists(table)) return;
  Sheet sheet = Sheet::read(table);
  std::set<std::string> drawn = {""};
  for (const Sheet::Row& row : sheet.rows) {
    if (!drawn.insert(sheet.cell(row, rows.attribute("each").value())).second) continue;
    for (pugi::xml_node element : rows.children()) {
      pugi::xml_document filledIn;
      fill(filledIn.append_copy(element), sheet, row);
      elements.push_back(textOf(filledIn.first_child()));
    }
  }
}

}  // namespace

Drawings::Drawings(const fs::path& assets, const std::string& kind) {
  std::set<fs::path> files = {assets / "pictures" / "looks.xml"};
  for (const auto& entry : fs::directory_iterator(assets / kind)) {
    if (entry.path().extension() == ".xml") files.insert(entry.path());
  }
  for (const fs::path& file : files) {
    pugi::xml_document document;
    pugi::xml_parse_result read = document.load_file(file.c_str());
    if (!read) throw std::runtime_error(file.string() + ": " + read.description());
    for (pugi::xml_node element : document.child("skins").children()) {
      std::string name = element.name();
      if (name == "rows") {
        writeOut(element, assets / "tables", _elements);
      } else if (name == "look" || name == "color") {
        _looks += textOf(element);
      } else {
        _elements.push_back(textOf(element));
      }
    }
  }
  if (!_library->load("<skins>" + _looks + "</skins>")) throw std::runtime_error(_library->error());
}

void Drawings::addTo(Tree& tree, const std::function<Tree::Files(const Pictures&)>& pack) {
  for (const std::string& element : _elements) {
    tree.add(_looks + element, [&] { return pack(draw(element)); });
  }
}

Drawings::Pictures Drawings::draw(const std::string& element) {
  std::size_t known = _library->names().size();
  if (!_library->load("<skins>" + element + "</skins>"))
    throw std::runtime_error(_library->error());
  Pictures pictures;
  std::vector<std::string> names = _library->names();
  for (std::size_t i = known; i < names.size(); ++i) {
    std::size_t sign = names[i].find('@'), comma = names[i].find(',', sign);
    Image image{_library->create<runtime::BitmapData>(names[i])};
    if (!image.bitmap) throw std::runtime_error(names[i] + " is no picture");
    if (comma != std::string::npos) {
      image.x = std::stoi(names[i].substr(sign + 1));
      image.y = std::stoi(names[i].substr(comma + 1));
    }
    pictures.emplace_back(names[i].substr(0, sign), image);
  }
  return pictures;
}
