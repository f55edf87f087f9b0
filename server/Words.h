#pragma once

#include "data/types/ConstantType.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Answer.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "records/Login.h"

/// The server speaks the game's words, and uses its tables, its formulas and those of its rules
/// that read nothing but tables and their arguments. It never touches a model: those are the
/// client's.
namespace server {

using namespace game;
using formula::ExpressionUtil;
using Keys = PlayerAttributeKeys;

/// Thrown by an answer, or by whatever it calls, in place of its fields.
struct Refusal {
  enum : int { Impossible = -2, Energy = -15, Gold = -22, Silver = -23, Stamina = -34 };
  int code = Impossible;
};

inline void require(bool condition, int code = Refusal::Impossible) {
  if (!condition) throw Refusal{code};
}

/// The row of a table; a request that names none is refused.
template <class T>
Ref<T> rowOf(const Value& value, std::string_view key = "id") {
  Ref<T> row = LocalDataMgr::getCfg<T>(value, key);
  require(row != nullptr);
  return row;
}

template <class T>
std::vector<Ref<T>> allRows() {
  return LocalDataMgr::getAllCfgsByName<T>();
}

constexpr double Second = 1000, Minute = 60 * Second, Hour = 60 * Minute, Day = 24 * Hour;

}  // namespace server
