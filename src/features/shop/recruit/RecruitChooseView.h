#pragma once

#include "game/guide/IGuide.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::shop {

/// One draw or ten, at the prices of the moment in which it opens.
class RecruitChooseView : public BaseEquipAlertWin, public IGuide {
 public:
  /// `RecruitType::TYPE_SMALL` or `TYPE_BIG`.
  explicit RecruitChooseView(int type);
  void onMade();

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void showTokensOwned(const Skin& line);
  void showOffers(const Skin& sheet);
  void recruit(int times);

  const int _kind;
};

}  // namespace features::shop
