#pragma once

#include "data/tables/Table.h"

namespace data {

/// The configuration tables, one a record class. Every class described as "com.dat.lo.<Name>" gets
/// the table <Name> of the configuration file; fields are filled by their names.
///
///     Ref<RoleConfig> role = LocalDataMgr::getCfg<RoleConfig>(hero->baseId);
///
/// Values match loosely: 292 finds "292", and a text that the file lacks reads as "" but matches
/// only none.
class LocalDataMgr {
 public:
  static constexpr const char* PATH = "resource/kbf/localData/total.kbf";

  /// Fills all tables anew from the configuration file, which must have been loaded. Without it the
  /// earlier tables stay.
  static void init();

  /// The first record whose field `key` equals the value, or nothing. By `id` it is found at once
  /// in tables that the file keeps by id.
  template <class T>
  static Ref<T> getCfg(const Value& value, std::string_view key = "id") {
    return Ref<T>(static_cast<T*>(getCfg(runtime::classOf<T>(), value, key).get()));
  }
  /// For rules that know the class only at run time.
  static Ref<Counted> getCfg(const ClassInfo& classInfo, const Value& value,
                             std::string_view key = "id");

  /// All records whose field `key` equals the value, in the order of the file.
  template <class T>
  static std::vector<Ref<T>> getAlikeCfg(const Value& value, std::string_view key = "type") {
    return getAlikeCfgs<T>({value}, {key});
  }
  /// All records whose field `keys[i]` equals `values[i]`, for every i.
  template <class T>
  static std::vector<Ref<T>> getAlikeCfgs(const std::vector<Value>& values,
                                          const std::vector<std::string_view>& keys) {
    std::vector<Ref<T>> found;
    if (Ref<Table> all = wanted(runtime::classOf<T>())) {
      all->eachAlike(values, keys, [&](Counted& each) { found.push_back(static_cast<T*>(&each)); });
    }
    return found;
  }
  /// The whole table in the order of the file; empty when there is none.
  template <class T>
  static std::vector<Ref<T>> getAllCfgsByName() {
    return getAlikeCfgs<T>({}, {});
  }

  template <class T>
  static bool isCfgLoaded() {
    return table(runtime::classOf<T>()) != nullptr;
  }
  /// Drops the table until the next `init`.
  template <class T>
  static void deleteAllCfgs() {
    deleteAllCfgs(runtime::classOf<T>());
  }

  /// The table itself, for who must keep it beyond the next `init`; nothing when there is none.
  static Ref<Table> table(const ClassInfo& classInfo);

  /// All tables of a configuration file.
  using Tables = runtime::OrderedMap<const ClassInfo*, Ref<Table>>;
  static Tables read(const core::Dictionary& file);
  /// Exchanges the tables for others, as a server in the same process does while it answers.
  static void swap(Tables& others);

 private:
  /// As `table`, but one that is not there is reported as missing.
  static Ref<Table> wanted(const ClassInfo& classInfo);
  static void deleteAllCfgs(const ClassInfo& classInfo);
};

}  // namespace data
