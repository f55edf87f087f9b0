#pragma once

#include "game/state/activities/ActivityConditionUtil.h"
#include "game/widgets/lists/ListRow.h"

namespace features::hall {

/// A tier with its title, its goods, and a claim button that gives way to a mark.
class TierRow : public ListRow<ActivityTier> {
 protected:
  using ListRow::ListRow;
  void show(const ActivityTier& tier) override;

 private:
  virtual std::string titleOf(const ActivityTier& tier) const = 0;
  void build() override;
  void claim();
};

class OnceChargeComp : public TierRow {
 public:
  OnceChargeComp() : TierRow("Activity.OnceChargeComp") {}

 private:
  std::string titleOf(const ActivityTier& tier) const override;
};

/// Of a total that is recharged or spent; it has a bar.
class AccmulateComp : public TierRow {
 public:
  AccmulateComp() : TierRow("Activity.AccmulateComp") {}

 private:
  void show(const ActivityTier& tier) override;
  std::string titleOf(const ActivityTier& tier) const override;
};

/// Of a race to a level or a power.
class UpgradeActivityRender : public TierRow {
 public:
  UpgradeActivityRender() : TierRow("GeneralActivity.UpgradeComp") {}

 private:
  std::string titleOf(const ActivityTier& tier) const override;
};

}  // namespace features::hall
