#pragma once

#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/shop/ShopUtil.h"
#include "home/buttons/Buttons.h"
#include "home/buttons/RedDots.h"

/// The feature buttons of the bottom menu and the pop-up menu.
namespace home {

using LevelBtn = DotButton<&RedDots::campaign>;
using ShopBtn = DotButton<&ShopUtil::menuShopTip>;
using ExeperienceBtn = DotButton<&RedDots::trials>;
using PopMenuBtn = DotButton<&RedDots::popMenu>;

using PartnerBtn = DotButton<&HeroUtil::popPartnerTip>;
using EquipBtn = DotButton<&EquipUtil::popEquipChipTip>;
using TreasureBtn = FunctionButton;
using DestinyBtn = DotButton<&DestinyUtil::destinyTip>;
using AllianceBtn = DotButton<&RedDots::alliance>;
using BagBtn = FunctionButton;
using MuhonBtn = DotButton<&MuhonUtil::popMuhonTip>;

/// The lineup: a marker when better gear lies in the bag, else the dot for an empty place.
class FormationBtn : public FunctionButton {
 public:
  void check() override;

 private:
  void checkDress();

  Ref<Node> _marker;
};

}  // namespace home
