/*
 * Reads pictures described in XML, fills in values from tables where asked, and draws them with a
 * symbol library. The constructor does all the reading: read() hands elements to take(), directly
 * or through writeOut(), and take() parts looks and colours from what is to be drawn. addTo() then
 * offers each element to the tree with its mark and a function that draws it. The library is made
 * at the first drawing from the looks gathered by then. _written owns the nodes that _elements
 * points to, so it has to stay as long as they do.
 */
#include "Drawings.h"

#include <cctype>
#include <pugixml.hpp>
#include <set>
#include <stdexcept>

#include "Sheet.h"

namespace fs = std::filesystem;

namespace {

/// The first signs of a text. Two letters count as one, and words are not cut.
std::string beginning(const std::string& text, int signs) {
  std::size_t end = 0;
  bool inWord = false;
  // Room is counted in half signs: a letter takes one, anything else two. With 2 signs "12345"
  // becomes "12", while "abcdef 1" becomes "abcdef", as a word that has begun may overrun.
  for (int room = 2 * signs; end < text.size();) {
    bool isLetter = std::isalpha(static_cast<unsigned char>(text[end]));
    room -= isLetter ? 1 : 2;
    if (room < 0 && !(isLetter && inWord)) break;
    inWord = isLetter;
    // Bytes of the form 10xxxxxx continue a UTF-8 character; they go along with its first byte, so
    // it is neither split nor counted twice.
    do ++end;
    while (end < text.size() && (text[end] & 0xC0) == 0x80);
  }
  return text.substr(0, end);
}

/// What "column", "column:1" or "column|otherwise" stands for.
std::string cellFor(const std::string& mark, const Sheet& sheet, const Sheet::Row& row) {
  // The first of the two signs decides, so in "name|a:b" the whole "a:b" is the replacement for an
  // empty cell.
  std::size_t end = mark.find_first_of(":|");
  const std::string& cell = sheet.cell(row, mark.substr(0, end));
  if (end == mark.npos) return cell;
  if (mark[end] == ':') return beginning(cell, std::stoi(mark.substr(end + 1)));
  return cell.empty() ? mark.substr(end + 1) : cell;
}

/// Replaces what stands in square brackets, the inner ones first.
std::string filled(std::string text, const Sheet& sheet, const Sheet::Row& row) {
  // The last "[" has no other behind it, so the next "]" is its own. "[a|[b]]" with "x" in b
  // becomes "[a|x]" first. The search goes on to the left only, so a "[" that came from a cell is
  // not filled again.
  for (std::size_t open = text.size();
       open > 0 && (open = text.rfind('[', open - 1)) != text.npos;) {
    std::size_t close = text.find(']', open);
    if (close == text.npos)
      throw std::runtime_error("a [ does not end in " + text.substr(open, 40));
    text.replace(open, close + 1 - open,
                 cellFor(text.substr(open + 1, close - open - 1), sheet, row));
  }
  return text;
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

}  // namespace

Drawings::Drawings(const fs::path& assets, const std::string& kind) {
  if (fs::path shared = assets / "skins" / "looks.xml"; fs::exists(shared)) {
    pugi::xml_document document = readSkins(shared);
    for (pugi::xml_node element : document.child("skins")) _definitions.add(element);
  }
  // Read for every kind, since other folders may use looks and colours that are declared among the
  // pictures.
  for (const fs::path& file : xmlFilesIn(assets / "pictures")) read(file, assets / "tables");
  if (kind == "pictures") return;
  _elements.clear();  // only their looks are wanted
  for (const fs::path& file : xmlFilesIn(assets / kind)) read(file, assets / "tables");
}

void Drawings::read(const fs::path& file, const fs::path& tables) {
  pugi::xml_document document = readSkins(file);
  for (pugi::xml_node element : document.child("skins").children()) {
    if (std::string_view(element.name()) == "rows") {
      writeOut(element, Sheet::read(tables / element.attribute("table").value()));
    } else {
      // The node is copied because document, which owns the original, ends with this call.
      take(_written.append_copy(element), file.string());
    }
  }
}

/// What stands in `<rows table="ItemConfig" each="icon">`, once for each value of that column.
void Drawings::writeOut(pugi::xml_node rows, const Sheet& sheet) {
  // The empty text counts as drawn, so rows with an empty cell are skipped. Of rows with the same
  // value the first one fills the picture: 5, 5, "", 7 draws from the first and the fourth.
  std::set<std::string> drawn = {""};
  for (const Sheet::Row& row : sheet.rows) {
    if (!drawn.insert(sheet.cell(row, rows.attribute("each").value())).second) continue;
    for (pugi::xml_node element : rows.children()) {
      // Each row fills its own copy, as the brackets must remain in the original for the next row.
      pugi::xml_node filledIn = _written.append_copy(element);
      fill(filledIn, sheet, row);
      take(filledIn, row.place);
    }
  }
}

void Drawings::take(pugi::xml_node element, const std::string& place) {
  if (std::string_view name = element.name(); name == "look" || name == "color") {
    _looks += textOf(element);
    _definitions.add(element);
  } else {
    _elements.emplace_back(element, place);
  }
}

void Drawings::addTo(Tree& tree, const std::function<Tree::Files(const Pictures&)>& pack) {
  for (const auto& element : _elements) {
    // Errors from marking, drawing or packing do not know their source, so the file or the row is
    // put in front here.
    try {
      tree.add(_definitions.markOf(element.first),
               [&] { return pack(draw(textOf(element.first))); });
    } catch (const std::exception& error) {
      throw std::runtime_error(element.second + ": " + error.what());
    }
  }
}

void Drawings::load(const std::string& elements) {
  if (!_library->load("<skins>" + elements + "</skins>"))
    throw std::runtime_error(_library->error());
}

Drawings::Pictures Drawings::draw(const std::string& element) {
  if (!_library) {
    _library = runtime::make<runtime::SymbolLibrary>();
    load(_looks);
  }
  // The library keeps the names of earlier elements, so only those from this position on belong to
  // the new one.
  std::size_t known = _library->names().size();
  load(element);
  Pictures pictures;
  std::vector<std::string> names = _library->names();
  for (std::size_t i = known; i < names.size(); ++i) {
    // "gear@-4,12" is the picture "gear" at x -4 and y 12. Without an "@" both positions are npos,
    // the whole name is kept and the place stays 0, 0.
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
