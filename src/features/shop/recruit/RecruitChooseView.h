#pragma once

#include "game/guide/IGuide.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::shop {

/// One draw or ten, at the prices of the moment.
class RecruitChooseView : public BaseEquipAlertWin, public IGuide, public ICareData {
 public:
  /// `RecruitType::TYPE_SMALL` or `TYPE_BIG`.
  explicit RecruitChooseView(int type);
  void onMade();

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void updateData(const Topics& typeStack) override;

 private:
  void showPrices();
  void showTokensOwned();
  void showOffers();
  void recruit(int times);

  const int _kind;
  const Skin _sheet;
};

}  // namespace features::shop
