/*
 * Keeps one process-wide set of tables by record class and answers lookups from it. Loading builds
 * a whole new set first and then puts it in place of the held one. Record lookups pass through
 * wanted, which reports a missing table, while table itself stays silent.
 */
#include "data/tables/LocalDataMgr.h"

#include "core/Console.h"
#include "data/ResourceMgr.h"
#include "runtime/objects/Report.h"

namespace data {
namespace {

LocalDataMgr::Tables& tables() {
  static LocalDataMgr::Tables all;
  return all;
}

}  // namespace

void LocalDataMgr::init() {
  Value content = core::Managers::resources().getResource(PATH);
  Ref<core::Dictionary> file = content.dictionary();
  if (!file) return core::Console::print("LocalDataMgr: no configuration in", PATH);
  tables() = read(*file);
}

void LocalDataMgr::swap(Tables& others) {
  std::swap(tables(), others);
}

LocalDataMgr::Tables LocalDataMgr::read(const core::Dictionary& file) {
  Tables filled;
  for (const auto& [name, rows] : file.items) {
    // An entry named RoleConfig is sought as com.dat.lo.RoleConfig; one without such a class, or
    // whose content is no table, is left out.
    const ClassInfo* classInfo = runtime::findClass("com.dat.lo." + name.value().text());
    Ref<Table> table = classInfo ? Table::read(*classInfo, rows) : nullptr;
    if (table) filled.put(classInfo, table);
  }
  return filled;
}

Ref<Counted> LocalDataMgr::getCfg(const ClassInfo& classInfo, const Value& value,
                                  std::string_view key) {
  Ref<Table> all = wanted(classInfo);
  return all ? all->find(value, key) : nullptr;
}

Ref<Table> LocalDataMgr::table(const ClassInfo& classInfo) {
  const Ref<Table>* found = tables().find(&classInfo);
  return found ? *found : nullptr;
}

Ref<Table> LocalDataMgr::wanted(const ClassInfo& classInfo) {
  Ref<Table> found = table(classInfo);
  if (!found) runtime::reportMissing("table", std::string(classInfo.name()));
  return found;
}

// Only the map's reference goes; a table that someone else holds by Ref lives on.
void LocalDataMgr::deleteAllCfgs(const ClassInfo& classInfo) {
  tables().remove(&classInfo);
}

}  // namespace data
