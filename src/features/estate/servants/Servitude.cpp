/*
 * Works out release times, remaining tries and service yields from constants, the level table and
 * DongfuModel.
 */
#include "features/estate/servants/Servitude.h"

#include "data/types/ConstantType.h"

namespace features::estate {

double releaseTime(double takenAt) {
  constexpr double Hour = 3'600'000;
  // The constant counts hours, the result milliseconds: 24 adds 86'400'000.
  return takenAt + constant(ConstantType::UNDERTOWN_AUTO_RELEASE) * Hour;
}

int conquestsLeft() {
  return constant(ConstantType::MAX_CONQUER_TIMES) - DongfuModel::instance()->refreshTimes();
}

std::string revoltsLeftText() {
  constexpr int RevoltsLeft = 1549;
  return textOf(RevoltsLeft,
                constant(ConstantType::REVOLT_TIMES) - DongfuModel::instance()->revoltTimes());
}

std::optional<int> serviceYield(int kind, int level) {
  const auto row = LocalDataMgr::getCfg<TreeConfig>(level);
  if (!row) return std::nullopt;
  // Any kind besides the two named here is paid in xianHun.
  if (kind == ServeType::PERFORMERS) return row->silver;
  return kind == ServeType::BACK_RUBS ? row->lingQi : row->xianHun;
}

int keptYield(int yield) {
  if (!DongfuModel::instance()->hasMaster()) return yield;
  const double percent = constant(ConstantType::PUNISH_REWARD_PRESENT);
  // Multiplied before the division, and as a double: 33 at 80 of 100 is 26.4 and becomes 26.
  return toInt32(yield * percent / DongfuConstant::PUNISH_PERSENT);
}

}  // namespace features::estate
