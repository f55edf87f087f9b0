#include "game/formula/FormulaUtil.h"

#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"
#include "runtime/objects/Report.h"

namespace game::formula {
namespace {

/// The interpreter that keeps this formula parsed, or nothing when the tables lack it. Tables with
/// another text make it parse anew.
Compiler* compilerOf(int type) {
  struct Kept {
    Ref<data::FormulaConfig> row;
    Ref<Compiler> compiler = make<Compiler>();
  };
  static auto* all = new std::unordered_map<int, Kept>;
  const Ref<data::FormulaConfig> row = data::LocalDataMgr::getCfg<data::FormulaConfig>(type);
  if (!row) return runtime::reportMissing("formula", std::to_string(type)), nullptr;
  Kept& kept = (*all)[type];
  if (kept.row != row) kept.compiler->script = (kept.row = row)->expression;
  return kept.compiler.get();
}

}  // namespace

Value FormulaUtil::getFormlua(int type, std::initializer_list<Variable> param) {
  Compiler* compiler = compilerOf(type);
  if (!compiler) return {};
  compiler->addParam(param);
  return compiler->result();
}

Value FormulaUtil::numbered(int type, std::initializer_list<double> arguments) {
  Compiler* compiler = compilerOf(type);
  if (!compiler) return {};
  compiler->addNumbered(arguments);
  return compiler->result();
}

}  // namespace game::formula
