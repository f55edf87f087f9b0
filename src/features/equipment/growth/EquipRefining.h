#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/rules/EquipUtil.h"

namespace features::equipment {

/// The refinement of one piece. The server's answer holds no record, so it is moved on here.
class EquipRefining {
 public:
  struct Price {
    int gold = 0, silver = 0, stones = 0;
    bool operator==(const Price&) const = default;
  };
  /// Final damage, or its reduction.
  struct Stat {
    int key = 0, now = 0, step = 0, limit = 0;
    int next() const { return std::min(now + step, limit); }
  };

  explicit EquipRefining(Ref<UserEquip> piece);

  const Ref<UserEquip>& piece() const { return _piece; }
  /// Below its limit, and with prices in the tables.
  bool isPossible() const { return _rate && count() < EquipUtil::getRefineLimit(_row); }
  int count() const;
  int progressNeeded() const { return _rate ? _rate->exp : 0; }
  std::array<Stat, 2> stats() const;
  /// Of one attempt; `mode` is of `RefineType`.
  Price price(int mode) const;

  /// Changes the record, and tells what the piece has gained.
  AttributeSum apply(const RefineResult& attempt);

 private:
  int stored(int key) const;

  Ref<UserEquip> _piece;
  Ref<EquipConfig> _row;
  Ref<RefineRateConfig> _rate;
};

}  // namespace features::equipment
