/*
 * Supplies the plunder scene with its texts, frames, treasure lists and backgrounds. Nothing is
 * stored here: each call reads the config tables and, for the list of a tab, the chips that
 * TreasureModel holds. Rates and chip counts outside their range leave a clip on its frame or give
 * an empty result.
 */
#include "game/state/plunder/RobUtil.h"

#include "data/types/ConstantType.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/plunder/RobModel.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace game {
namespace {

constexpr int FewestChips = 3, MostChips = 8;

bool isRate(int rateType) {
  return rateType >= RateType::VERY_LOW_RATE && rateType <= RateType::SKY_HIGH_RATE;
}

bool ownsChipOf(int treasureId) {
  return std::ranges::any_of(TreasureUtil::getTreasureChipList(treasureId), [](const auto& chip) {
    return TreasureModel::getInstance()->getChipCountByBaseId(chip->id) > 0;
  });
}

}  // namespace

// The constant is in seconds, and the integer division drops a begun hour: 9000 gives 2.
int RobUtil::avoidHours() {
  return constant(ConstantType::AVOID_TIME) / 3600;
}

std::string RobUtil::getRobRate(int rateType) {
  constexpr int VeryLow = 9009;
  // The texts lie in the order of the rates, so rate 1 reads text 9009 and rate 7 reads 9015.
  return isRate(rateType) ? textOf(VeryLow + rateType - RateType::VERY_LOW_RATE) : "";
}

void RobUtil::setRateToMC(Clip& mc, int rateType) {
  if (isRate(rateType)) mc.gotoAndStop(rateType);
}

std::vector<Ref<TreasureConfig>> RobUtil::getShowTreasureChipByType(int type) {
  constexpr int Mounts = 5, MagicItems = 6;
  auto rows = LocalDataMgr::getAlikeCfg<TreasureConfig>(
      type == Chiptype::MOUNT ? Mounts : MagicItems, "mainType");
  // A row whose show is 0 stays if the player has at least one chip of it.
  std::erase_if(rows, [](const auto& row) { return row->show == 0 && !ownsChipOf(row->id); });
  std::ranges::sort(rows, {}, [](const Ref<TreasureConfig>& row) {
    // False sorts before true, which puts the owned rows with show 0 in front. The minus signs
    // turn quality and id into descending order.
    return std::tuple(row->show != 0, -row->quality, -row->id);
  });
  return rows;
}

void RobUtil::setChipCountByBaseId(Clip& movie, int baseId) {
  const int count = static_cast<int>(TreasureUtil::getTreasureChipList(baseId).size());
  // The frames start at three chips: 3 goes to frame 1, 5 to frame 3. With fewer the clip stays
  // where it is.
  if (count >= FewestChips) movie.gotoAndStop(count - FewestChips + 1);
}

Ref<Node> RobUtil::getChipBg(int len) {
  if (len < FewestChips || len > MostChips) return nullptr;
  const int points = len == 7 ? MostChips : len;  // there is no circle of seven
  return SymbolLibrary::program().createNode("夺宝法阵" + std::to_string(points) + ".png");
}

}  // namespace game
