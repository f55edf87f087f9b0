#pragma once

#include "features/hall/HallPage.h"

namespace features::hall {

/// An activity whose tiers are listed in rows of that class.
class TierPage : public ActivityPage {
 public:
  void update() override;

 protected:
  TierPage(Ref<ActivityDetail> detail, std::string skinName, const ClassInfo& rowClass)
      : ActivityPage(std::move(detail), std::move(skinName), 7), _rowClass(rowClass) {}
  /// The description, the countdown and the recharge button.
  void buildChargeHead(int descText);

 private:
  const ClassInfo& _rowClass;
};

/// Each tier rewards one recharge within its range.
class OnceChargeView : public TierPage {
 public:
  explicit OnceChargeView(Ref<ActivityDetail> detail);

 private:
  void build() override;
};

/// The tiers reward a total of gold.
class TotalPage : public TierPage {
 public:
  void update() override;

 protected:
  TotalPage(Ref<ActivityDetail> detail, std::string skinName, int descText);

 private:
  void build() override;

  const int _descText;
};

class TotalChargeView : public TotalPage {
 public:
  explicit TotalChargeView(Ref<ActivityDetail> detail)
      : TotalPage(std::move(detail), "Activity.TotalChargeView", 8518) {}
};

class TotalCostView : public TotalPage {
 public:
  explicit TotalCostView(Ref<ActivityDetail> detail)
      : TotalPage(std::move(detail), "Activity.TotalCostView", 8519) {}
};

/// A race to levels or to combat powers.
class UpgradeActivityPage : public TierPage {
 public:
  explicit UpgradeActivityPage(Ref<ActivityDetail> detail);

 private:
  void build() override;
};

}  // namespace features::hall
