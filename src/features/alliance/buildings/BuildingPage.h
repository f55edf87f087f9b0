#pragma once

#include "features/alliance/buildings/AllianceTitleComp.h"
#include "features/alliance/pages/BaseAlliancePage.h"
#include "game/state/alliance/AllianceTypes.h"

namespace features::alliance {

/// The inside of a building, between its title bar and the alliance's menu.
class BuildingPage : public BaseAlliancePage {
 public:
  void updateData(const Topics& typeStack) override;

 protected:
  BuildingPage(int kind, const std::string& skinName, const char* background = UI_BG::NOR_UI)
      : BaseAlliancePage(skinName, background), _kind(kind) {}

  virtual void buildInside() = 0;
  /// A jump leads here past the main page, so the player's title may be known only after building.
  virtual void ownTitleArrived() {}

 private:
  void build() final;

  const int _kind;
  bool _awaitsOwnTitle = false;
};

}  // namespace features::alliance
