/*
 * Follows a table of references, whose rows name a table, a column and what its cells point to,
 * and reports the entries that lead nowhere. A target with "*" is the path of a picture, any other
 * one means tables or goods; each of the two public functions takes its own sort and skips the
 * other. Both let complaints() walk through the cells and give it a check for a single entry. What
 * is missing is gathered and thrown at the end, so that one run shows all of it.
 */
#include "References.h"

#include <set>
#include <sstream>
#include <stdexcept>

#include "data/types/ItemType.h"

namespace fs = std::filesystem;

namespace {

using Fields = std::vector<std::string>;
/// Says what is missing of one entry of a cell, or nothing.
using Check = std::function<std::string(const Fields& entry)>;

Fields fieldsOf(const std::string& text, char separator) {
  Fields fields;
  std::istringstream stream(text);
  // Empty fields in the middle are kept, but a separator at the end adds none: "a||b|" gives "a",
  // "" and "b". An empty text gives no fields at all.
  for (std::string field; std::getline(stream, field, separator);) fields.push_back(field);
  return fields;
}

bool isPicture(const std::string& target) {
  return target.find('*') != target.npos;
}

bool isNone(const std::string& id) {
  return id.empty() || id == "0";
}

/// The table of a kind of goods; "" for kinds that have none.
std::string tableOfGoods(const std::string& kind) {
  using data::ItemType;
  // Cards and equipment share a table with their chips, while the chips of treasures have one of
  // their own.
  static const std::map<int, std::string> Tables = {
      {ItemType::ITEM, "ItemConfig"},          {ItemType::CARD, "RoleConfig"},
      {ItemType::PROPERTY, "AttributeConfig"}, {ItemType::EQUIP, "EquipConfig"},
      {ItemType::TREASURE, "TreasureConfig"},  {ItemType::CARD_CHIP, "RoleConfig"},
      {ItemType::EQUIP_CHIP, "EquipConfig"},   {ItemType::TREASURE_CHIP, "TreasureChipConfig"},
      {ItemType::MUHON, "MuhonConfig"},        {ItemType::ICON, "IconConfig"}};
  auto found = Tables.find(std::atoi(kind.c_str()));
  return found == Tables.end() ? "" : found->second;
}

/// The values that stand in the columns of the tables.
class Index {
 public:
  explicit Index(const std::map<std::string, Sheet>& tables) : _tables(tables) {}

  std::string missing(const std::string& target, const Fields& entry) {
    if (target == "goods") {
      // An entry of goods is a kind and an id; fields after them are not checked. A kind without a
      // table passes.
      if (entry.size() < 2) return "the id of the goods";
      std::string table = tableOfGoods(entry[0]);
      return table.empty() ? "" : missingValue(table, entry[1]);
    }
    Fields targets = fieldsOf(target, '_');
    for (std::size_t i = 0; i < entry.size(); ++i) {
      // Fields and targets are paired by position, and the last target serves all further fields.
      // With "RoleConfig_any" the entry "5_20" looks up 5 and lets 20 pass; with "ItemConfig"
      // alone all fields of "1_2_3" are looked up there. The target must not be empty, or size() -
      // 1 would wrap around.
      const std::string& table = targets[std::min(i, targets.size() - 1)];
      if (isNone(entry[i]) || table == "any") continue;
      if (std::string what = missingValue(table, entry[i]); !what.empty()) return what;
    }
    return "";
  }

 private:
  /// `target` is a table, or "table.column".
  std::string missingValue(const std::string& target, const std::string& value) {
    // The values of a target are gathered at the first question and kept for later ones. For an
    // unknown table the set stays empty, so every value is missing.
    auto [values, isNew] = _values.try_emplace(target);
    // The added ".id" is the default column: "RoleConfig" splits into RoleConfig and id, while
    // "RoleConfig.icon" gives a third field that is not used.
    Fields names = fieldsOf(target + ".id", '.');
    if (auto table = _tables.find(names[0]); isNew && table != _tables.end()) {
      const Sheet& sheet = table->second;
      for (const Sheet::Row& row : sheet.rows) values->second.insert(sheet.cell(row, names[1]));
    }
    return values->second.contains(value) ? "" : target + " " + value;
  }

  // Only a reference, so the tables have to outlive the index.
  const std::map<std::string, Sheet>& _tables;
  std::map<std::string, std::set<std::string>> _values;
};

/// One line for each entry of a column that misses something.
std::string complaints(const Sheet& references, const Sheet::Row& reference, const Sheet& table,
                       const Check& check) {
  const std::string& column = references.cell(reference, "column");
  // An unknown table arrives as a sheet without columns, so it ends here too. The complaint names
  // the row of the reference, as no row of data is to blame.
  if (!table.has(column)) return reference.place + ": there is no such column\n";
  // "type=3" keeps the rows with exactly "3" in type. A cell that does not split into two fields
  // keeps them all.
  Fields where = fieldsOf(references.cell(reference, "where"), '=');
  std::string all;
  for (const Sheet::Row& row : table.rows) {
    if (where.size() == 2 && table.cell(row, where[0]) != where[1]) continue;
    // Entries are joined by "|" and their fields by "_", so "1_5|2_7" is checked as two entries.
    // Those that reach the check have at least one field.
    for (const std::string& entry : fieldsOf(table.cell(row, column), '|')) {
      std::string what = isNone(entry) ? "" : check(fieldsOf(entry, '_'));
      if (!what.empty()) all += row.place + ": " + column + " misses " + what + "\n";
    }
  }
  return all;
}

}  // namespace

void checkReferredRows(const fs::path& assets, const std::map<std::string, Sheet>& tables) {
  const Sheet references = Sheet::read(assets / "references"), none;
  Index index(tables);
  std::string all;
  for (const Sheet::Row& reference : references.rows) {
    const std::string& target = references.cell(reference, "to");
    // A fault in the references themselves ends the check at once and is not gathered with the
    // others.
    if (target.empty()) throw std::runtime_error(reference.place + ": it refers to nothing");
    if (isPicture(target)) continue;
    auto table = tables.find(references.cell(reference, "table"));
    all += complaints(references, reference, table == tables.end() ? none : table->second,
                      [&](const Fields& entry) { return index.missing(target, entry); });
  }
  if (!all.empty()) throw std::runtime_error(all);
}

void checkReferredPictures(const fs::path& assets,
                           const std::function<bool(const std::string& picture)>& exists) {
  const Sheet references = Sheet::read(assets / "references");
  std::string all;
  for (const Sheet::Row& reference : references.rows) {
    const std::string& target = references.cell(reference, "to");
    if (!isPicture(target)) continue;
    // A table that does not exist reads as an empty sheet, which complaints() then reports.
    Sheet table = Sheet::read(assets / "tables" / references.cell(reference, "table"));
    all += complaints(references, reference, table, [&](const Fields& entry) {
      std::string picture = std::string(target).replace(target.find('*'), 1, entry[0]);
      return exists(picture) ? "" : "the picture " + picture;
    });
  }
  if (!all.empty()) throw std::runtime_error(all);
}
