/*
 * Turns the rows of one configuration table into records and searches them by field. Rows that
 * come as a list are appended in order; rows from a dictionary also get an index from id to
 * position, which find uses in place of a scan. While records are made, the texts given as "" are
 * noted, since matches needs that to tell an empty text from an absent one.
 */
#include "data/tables/Table.h"

#include "core/utilities/ObjectUtil.h"

namespace data {

Ref<Table> Table::read(const ClassInfo& classInfo, const Value& content) {
  auto table = core::make<Table>(classInfo);
  if (Ref<core::List> rows = content.list()) {
    table->_records.reserve(rows->size());
    for (const Value& row : rows->items) table->_records.push_back(table->record(row));
    return table;
  }
  Ref<core::Dictionary> rows = content.dictionary();
  const runtime::Field* id = classInfo.field("id");
  if (!rows || !id) return nullptr;
  for (const auto& [ignored, row] : rows->items) table->keep(*id, table->record(row));
  return table;
}

Ref<Counted> Table::record(const Value& row) {
  Ref<Counted> made = core::ObjectUtil::alikePropertyAssign(row, _classInfo);
  if (const Ref<core::Dictionary> cells = row.dictionary()) {
    for (const auto& [name, cell] : cells->items) {
      if (cell.isText() && cell.heldText().empty())
        _emptyTexts.emplace_back(made, _classInfo.field(name.value().heldText()));
    }
  }
  return made;
}

// A text that the row left out reads as "" and matches a none value but not ""; one that the row
// gives as "" does the opposite. A field of another type does not match none, because isAbsent is
// true for texts alone.
bool Table::matches(const Counted& record, const runtime::Field& field, const Value& value) const {
  const Value held = field.get(record);
  if (!value.isNone() && !runtime::looselyEqual(held, value)) return false;
  auto isThis = [&](const auto& given) { return given.first == &record && given.second == &field; };
  const bool isAbsent =
      held.isText() && held.heldText().empty() && std::ranges::none_of(_emptyTexts, isThis);
  return isAbsent == value.isNone();
}

// A repeated id overwrites the earlier record at its position, so with ids 5, 7, 5 two records
// stay and the last 5 stands first.
void Table::keep(const runtime::Field& id, const Ref<Counted>& record) {
  runtime::MapKey key = id.get(*record);
  if (const std::size_t* place = _places.find(key)) {
    _records[*place] = record;
  } else {
    _places.put(key, _records.size());
    _records.push_back(record);
  }
}

Ref<Counted> Table::find(const Value& value, std::string_view key) const {
  if (key == "id" && !_places.empty()) {
    const std::size_t* place = _places.find(value);
    return place ? _records[*place] : nullptr;
  }
  const runtime::Field* field = _classInfo.field(key);
  if (!field) return nullptr;
  for (const Ref<Counted>& record : _records) {
    if (matches(*record, *field, value)) return record;
  }
  return nullptr;
}

void Table::eachAlike(const std::vector<Value>& values, const std::vector<std::string_view>& keys,
                      const std::function<void(Counted&)>& func) const {
  std::vector<const runtime::Field*> fields;
  for (std::string_view key : keys) {
    fields.push_back(_classInfo.field(key));
    // One unknown key rules out every record.
    if (!fields.back()) return;
  }
  auto alike = [&](const Counted& record) {
    for (std::size_t i = 0; i < fields.size(); ++i) {
      Value wanted = i < values.size() ? values[i] : Value();
      if (!matches(record, *fields[i], wanted)) return false;
    }
    return true;
  };
  for (const Ref<Counted>& record : _records) {
    if (alike(*record)) func(*record);
  }
}

}  // namespace data
