#pragma once

#include "data/types/ConstantType.h"
#include "features/lineup/scene/PropertySingleList.h"

namespace features::lineup {

/// The partners, who do not fight but complete fates, and all fates of those who do.
class BattleRefineView : public View {
 public:
  /// It is a page of that list.
  explicit BattleRefineView(const Ref<PropertySingleList>& pages);

  /// With the fates, which change with what the heroes wear too.
  void updateRefineHero();

 private:
  static int gateOf(int slot) { return ConstantType::PARTNER_OPEN + slot; }
  void showPartner(int slot);
  void slotTapped(int slot);

  void showFates();

  const Skin _skin{*this, "battle.refineView"};
  const Ref<View> _fates = make<View>();
};

}  // namespace features::lineup
