#pragma once

#include <functional>

#include "core/utilities/ClassUtil.h"

namespace data {

using core::ClassInfo;
using core::Ref;
using core::Value;
using runtime::Counted;

/// The records of one class that the configuration file brought, in the order of its rows.
class Table final : public Counted {
 public:
  /// Makes a record of each row. Rows that the file keeps as a dictionary are found at once by
  /// their `id`. Nothing when the content is no table.
  static Ref<Table> read(const ClassInfo& classInfo, const Value& content);

  explicit Table(const ClassInfo& classInfo) : _classInfo(classInfo) {}

  /// The first record whose field loosely equals the value, or nothing.
  Ref<Counted> find(const Value& value, std::string_view key) const;
  /// Every record whose fields loosely equal the values that stand at the same place; without keys,
  /// every record.
  void eachAlike(const std::vector<Value>& values, const std::vector<std::string_view>& keys,
                 const std::function<void(Counted&)>& func) const;

 private:
  Ref<Counted> record(const Value& row);
  bool matches(const Counted& record, const runtime::Field& field, const Value& value) const;
  void keep(const runtime::Field& id, const Ref<Counted>& record);

  const ClassInfo& _classInfo;
  std::vector<Ref<Counted>> _records;
  /// Texts that a row gives as "". Any other that reads so is absent, and equals only none.
  std::vector<std::pair<Ref<Counted>, const runtime::Field*>> _emptyTexts;
  runtime::OrderedMap<runtime::MapKey, std::size_t, runtime::MapKey::Hash> _places;  // by `id`
};

}  // namespace data
