#include "game/formula/FormulaUtil.h"

#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"
#include "runtime/objects/Report.h"

namespace game::formula {
namespace {

/// The interpreter that keeps this formula parsed. Tables with another text make it parse anew.
Compiler& compilerOf(const data::FormulaConfig& row) {
  static auto* compilers = new std::unordered_map<int, Ref<Compiler>>;
  Ref<Compiler>& compiler = (*compilers)[row.id];
  if (!compiler) compiler = make<Compiler>();
  compiler->script = row.expression;
  return *compiler;
}

}  // namespace

Value FormulaUtil::getFormlua(int type, std::initializer_list<Variable> param) {
  auto row = data::LocalDataMgr::getCfg<data::FormulaConfig>(type);
  if (!row) {
    runtime::reportMissing("formula", std::to_string(type));
    return {};
  }
  Compiler& compiler = compilerOf(*row);
  compiler.addParam(param);
  return compiler.result();
}

}  // namespace game::formula
