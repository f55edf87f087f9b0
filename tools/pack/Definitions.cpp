/*
 * Works out what an element depends on, directly or through others, and turns that into a text to
 * compare. add() keeps a digest and the names used under each definition's own name; markOf()
 * follows those names from an element and joins its text with the digests it reaches. Names are
 * gathered generously from tags and attributes, and those without a definition are passed over.
 * Definitions have to be added before a mark is taken, or the mark lacks them.
 */
#include "Definitions.h"

#include <algorithm>
#include <cctype>
#include <sstream>
#include <stdexcept>

#include "Files.h"
#include "runtime/formats/Md5.h"

namespace fs = std::filesystem;

namespace {

/// Names of colours are often put together, as "job{n}-light", so they go by their first letters.
std::string familyOf(std::string_view colour) {
  auto end =
      std::ranges::find_if_not(colour, [](unsigned char sign) { return std::isalpha(sign); });
  return "color " + std::string(colour.begin(), end);
}

// A name may begin at the start, after a space or after a brace: "red job{n}-light" gives "color
// red", "color job" and, from "-light", a bare "color ".
void addFamilies(std::string_view value, std::set<std::string>& names) {
  for (std::size_t i = 0; i < value.size(); ++i) {
    if (i == 0 || value[i - 1] == ' ' || value[i - 1] == '}')
      names.insert(familyOf(value.substr(i)));
  }
}

void addUsed(pugi::xml_node element, std::set<std::string>& names) {
  names.insert(element.attribute("skin").as_string(element.name()));
  names.insert(element.name());
  for (pugi::xml_attribute attribute : element.attributes()) {
    if (std::string_view(attribute.name()) != "d") addFamilies(attribute.value(), names);
  }
  for (pugi::xml_node inner : element.children()) addUsed(inner, names);
}

}  // namespace

std::string textOf(pugi::xml_node element) {
  std::ostringstream text;
  element.print(text, "", pugi::format_raw);
  return text.str();
}

std::vector<fs::path> xmlFilesIn(const fs::path& folder) {
  std::vector<fs::path> files;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (entry.path().extension() == ".xml") files.push_back(entry.path());
  }
  // A directory is walked in no fixed order, so sorting keeps the result the same everywhere.
  std::ranges::sort(files);
  return files;
}

pugi::xml_document readSkins(const fs::path& file) {
  std::string xml = readFile(file);
  pugi::xml_document document;
  pugi::xml_parse_result read = document.load_buffer(xml.data(), xml.size());
  if (read && document.child("skins")) return document;
  auto line = std::count(xml.begin(), xml.begin() + read.offset, '\n') + 1;
  throw std::runtime_error(file.string() + ":" + std::to_string(line) + ": " +
                           (read ? "there is no <skins>" : read.description()));
}

void Definitions::add(pugi::xml_node element) {
  std::string name = element.attribute("name").value();
  Definition& definition =
      _byName[std::string_view(element.name()) == "color" ? familyOf(name) : name];
  // Colours of one family share an entry, so their digests add up and a change to one marks the
  // users of all.
  definition.digest += runtime::md5(textOf(element));
  addUsed(element, definition.uses);
}

std::string Definitions::markOf(pugi::xml_node element) const {
  Names used, reached;
  addUsed(element, used);
  addReached(used, reached);
  std::string mark = textOf(element);
  for (const std::string& name : reached) mark += _byName.at(name).digest;
  return mark;
}

void Definitions::addReached(const Names& names, Names& reached) const {
  for (const std::string& name : names) {
    auto found = _byName.find(name);
    // A name reached before is not followed again, which ends the recursion when definitions use
    // themselves or each other.
    if (found != _byName.end() && reached.insert(name).second)
      addReached(found->second.uses, reached);
  }
}
