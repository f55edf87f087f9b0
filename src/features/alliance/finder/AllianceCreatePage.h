#pragma once

#include "features/alliance/finder/AllianceListView.h"
#include "features/alliance/pages/BaseAlliancePage.h"

namespace features::alliance {

/// Where a player without an alliance finds one, or founds one.
class AllianceCreatePage : public BaseAlliancePage {
 public:
  AllianceCreatePage() : BaseAlliancePage("Alliance.CreatePanel") {}
  std::vector<int> getMenuProxy(const Value&) override {
    return {MenuParts::POST, MenuParts::MENU};
  }
  void updateData(const Topics& typeStack) override;

 private:
  void build() override;
  void showCoolDown();
  void clearCoolDown();

  std::optional<AllianceListView> _alliances;
  Countdown _coolDown;
};

}  // namespace features::alliance
