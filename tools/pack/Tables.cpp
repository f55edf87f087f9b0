/*
 * Packs all tables into one compressed AMF3 file. Each sheet becomes a dictionary by id, or a list
 * without that column, and its rows become records; packTables puts them under the names of their
 * sheets. The serialized bytes are themselves the source given to the tree, so the file is made
 * anew as soon as a value in them differs.
 */
#include <stdexcept>

#include "Pack.h"
#include "References.h"
#include "Sheet.h"
#include "runtime/formats/Amf3.h"
#include "runtime/formats/Compress.h"
#include "runtime/objects/Numbers.h"

using runtime::Dictionary;
using runtime::make;
using runtime::Ref;
using runtime::Value;

namespace {

/// A number where the text is written as numbers are, so that "007" stays a text.
Value valueOf(const std::string& text) {
  double number = runtime::textToNumber(text);
  // "1.50" would come back as "1.5" and stays a text; so does NaN, the one number unequal to
  // itself.
  if (runtime::numberToText(number) != text || number != number) return text;
  // 12 becomes an integer; 0.5 and 3000000000, which 32 bits cannot hold, stay doubles.
  return number == runtime::toInt32(number) ? Value(runtime::toInt32(number)) : Value(number);
}

Ref<Dictionary> record(const Sheet& sheet, const Sheet::Row& row) {
  auto record = make<Dictionary>(Dictionary::Form::Record);
  for (std::size_t i = 0; i < row.size(); ++i) {
    bool isNote = sheet.columns[i].starts_with('#');
    if (!row[i].empty() && !isNote) record->put(sheet.columns[i], valueOf(row[i]));
  }
  return record;
}

/// By id where there is a column `id`, else a list.
Value tableOf(const Sheet& sheet) {
  if (!sheet.has("id")) {
    auto list = make<runtime::List>();
    for (const Sheet::Row& row : sheet.rows) list->push(record(sheet, row));
    return list;
  }
  auto dictionary = make<Dictionary>();
  std::map<std::string, std::string> places;
  for (const Sheet::Row& row : sheet.rows) {
    const std::string& id = sheet.cell(row, "id");
    // emplace keeps the first place, so the error can name both rows.
    if (auto [first, isNew] = places.emplace(id, row.place); !isNew) {
      throw std::runtime_error(row.place + ": the id " + id + " stands in " + first->second +
                               " too");
    }
    dictionary->put(valueOf(id), record(sheet, row));
  }
  return dictionary;
}

}  // namespace

void packTables(const std::filesystem::path& assets, Tree& tree) {
  const std::map<std::string, Sheet> sheets = Sheet::readFolder(assets / "tables");
  auto tables = make<Dictionary>();
  for (const auto& [name, sheet] : sheets) tables->put(name, tableOf(sheet));
  // Stands outside of add, so it runs even when the tables did not change.
  checkReferredRows(assets, sheets);
  std::string content = runtime::writeAmf3(tables);
  tree.add(content, [&] {
    return Tree::Files{{"resource/kbf/localData/total.kbf", runtime::deflated(content)}};
  });
}
