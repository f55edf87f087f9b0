#pragma once

#include "data/ResourceMgr.h"
#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"

namespace support {

/// The configuration tables for the time of a test: rows by column, as in assets/tables.
///
///     Tables tables;
///     tables.add("KeyConfig", {{"id", 292}, {"val", 10000}});
///     tables.fill();
class Tables {
 public:
  using Row = std::vector<std::pair<const char*, core::Value>>;

  Tables() { data::registerConfigs(); }
  ~Tables() {
    _file = core::make<core::Dictionary>();
    fill();
  }
  Tables(const Tables&) = delete;

  /// A row of a table that the file keeps by id, or as a list where the rows have none.
  void add(const char* table, const Row& row) {
    auto fields = core::make<core::Dictionary>(core::Dictionary::Form::Record);
    for (const auto& [name, value] : row) fields->put(name, value);
    if (!_file->contains(table)) {
      core::Value rows = core::make<core::Dictionary>();
      if (!fields->contains("id")) rows = core::make<core::List>();
      _file->put(table, rows);
    }
    core::Value rows = _file->at(table);
    rows.list() ? rows.list()->push(fields) : rows.dictionary()->put(fields->at("id"), fields);
  }
  /// Stands for a table in whatever form.
  void put(const char* table, const core::Value& rows) { _file->put(table, rows); }

  void fill() {
    auto& resources = core::Managers::resources();
    resources.saveResource(data::LocalDataMgr::PATH, core::make<data::Resource>(_file));
    data::LocalDataMgr::init();
    resources.removeResource(data::LocalDataMgr::PATH, true);
  }

 private:
  core::Ref<core::Dictionary> _file = core::make<core::Dictionary>();
};

}  // namespace support
