/*
 * Looks a text up by id among the LanguageConfig records and puts the arguments in place of its
 * numbered marks; the table is fetched at the first lookup and kept.
 */
#include "data/tables/LanguageMgr.h"

#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"
#include "runtime/objects/Report.h"

namespace data {

std::string LanguageMgr::text(int id) {
  if (!_table) _table = LocalDataMgr::table(runtime::classOf<LanguageConfig>());
  Ref<Counted> row = _table ? _table->find(id, "id") : nullptr;
  if (!row) runtime::reportMissing("text", std::to_string(id));
  return row ? static_cast<LanguageConfig&>(*row).desc : "";
}

std::string LanguageMgr::fill(std::string text, const std::vector<Value>& args) {
  for (std::size_t i = 0; i < args.size(); ++i) {
    if (args[i].isNone()) continue;
    // Arguments count from 0, marks from 1: args[0] fills #1.
    std::string mark = "#" + std::to_string(i + 1);
    std::size_t at = text.find(mark);
    if (at != std::string::npos) text.replace(at, mark.size(), args[i].text());
  }
  return text;
}

}  // namespace data
