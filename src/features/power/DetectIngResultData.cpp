/*
 * Looks up what a player of a given level could have reached in an item, and rates the actual
 * result against it.
 */
#include "features/power/DetectIngResultData.h"

#include "game/state/goods/rules/DetectCapacityUtil.h"
#include "game/state/player/UserModel.h"

namespace features::power {
namespace {

using Row = DetectCapacityConfig;
// The order matters: item 1 reads the first entry, and the table's column names are numbered from
// the same positions.
constexpr std::array ValueFields{
    &Row::value1,  &Row::value2,  &Row::value3,  &Row::value4,  &Row::value5,  &Row::value6,
    &Row::value7,  &Row::value8,  &Row::value9,  &Row::value10, &Row::value11, &Row::value12,
    &Row::value13, &Row::value14, &Row::value15, &Row::value16, &Row::value17, &Row::value18};

}  // namespace

int DetectCapacityConfig::valueOf(int item) const {
  return item >= 1 && item <= std::ssize(ValueFields) ? this->*ValueFields[item - 1] : 0;
}

void describeDetectCapacityConfig() {
  auto&& description = describe<Row>("com.dat.lo.DetectCapacityConfig");
  description.field("id", &Row::id).field("level", &Row::level);
  for (int item = 1; int Row::* field : ValueFields)
    description.field("value" + std::to_string(item++), field);
}

int referenceOf(int item) {
  const int level = playerLevel();
  for (const Ref<Row>& row : LocalDataMgr::getAllCfgsByName<Row>()) {
    if (row->level == level)
      return row->valueOf(item) * DetectCapacityUtil::getBestResultScale(item);
  }
  return 0;
}

int DetectIngResultData::progress() const {
  if (waiting() || bestResult == 0) return 0;
  // A result above the reference earns no more than the item's share: with a share of 20, 50 of
  // 200 gives 5, and 300 of 200 gives 20.
  return toInt32(std::min(1.0 * curResult / bestResult, 1.0) * rate);
}

int DetectIngResultData::tipStatus() const {
  // The status is the number of thresholds reached: a ratio of 0.6 passes two and gives 2, a full
  // 1.0 gives 4. Without a reference the ratio counts as 1, which also avoids dividing by zero.
  constexpr std::array Thresholds{0.11, 0.51, 0.81, 1.0};
  const double ratio = bestResult == 0 ? 1 : 1.0 * curResult / bestResult;
  return static_cast<int>(
      std::ranges::count_if(Thresholds, [&](double least) { return ratio >= least; }));
}

}  // namespace features::power
