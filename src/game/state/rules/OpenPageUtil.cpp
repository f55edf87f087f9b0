#include "game/state/rules/OpenPageUtil.h"

#include "core/SystemMgr.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "net/commands/AllianceCmd.h"

namespace game {
namespace {

bool isAllianceMember() {
  return AllianceModel::instance()->hasAlliance;
}

void enterAllianceFinder() {
  if (OpenLevelUtil::isOpened(ConstantType::ALLIANCE_OPEN))
    pages::allianceFinder.visit({.toHistory = false});
}

}  // namespace

void OpenPageUtil::openMainScene() {
  // A visit while the main scene shows would start it anew, so nothing happens then, and no
  // collection is attempted either.
  if (pages::mainScene.shown()) return;
  pages::mainScene.visit();
  Managers::systems().attemptGC();
}

// Goods

void OpenPageUtil::openTreasureInfoWin(double id, int baseId, const Callback<>& callBack) {
  openInFront(pages::treasureInfo, id, baseId);
  // Runs straight after the window has been opened; it does not wait for it to close.
  callBack();
}

void OpenPageUtil::openEquipInfoWin(double id, int baseId) {
  openInFront(pages::equipInfo, id, baseId);
}

void OpenPageUtil::openHeroInfoView(double id, int baseId, int type) {
  Ref<Hero> hero = HeroModel::instance()->getHeroById(id);
  // The window is given a hero in either case. For one that is not owned, a temporary hero with id
  // 0 carries the base id and is not added to the model.
  if (!hero) {
    hero = make<Hero>();
    hero->id = 0;
    hero->base = baseId;
  }
  using Mode = pages::HeroInfoMode;
  openInFront(pages::heroInfo,
              {hero, type == ItemType::CARD_CHIP ? Mode::HEROCHIP : Mode::RECRUIT});
}

void OpenPageUtil::openMuhonInfoView(double id, int baseId) {
  Ref<Muhon> soul = MuhonModel::instance()->getMuhonById(id);
  const int mode = soul ? pages::SoulInfoMode::TYPE_STRENGTH : pages::SoulInfoMode::TYPE_CLOSE;
  if (!soul) {
    soul = make<Muhon>();
    soul->id = 0;
    soul->baseId = baseId;
  }
  openInFront(pages::soulInfo, soul, mode);
}

// Features

void OpenPageUtil::enterBag(int type, bool forceRefresh) {
  if (!OpenLevelUtil::isOpened(ConstantType::BAG_OPEN)) return;
  // The flag is cleared first, so that updatePop already works with the new value.
  ItemModel::instance()->itemTip = false;
  ItemModel::instance()->updatePop();
  pages::bag.visit(type, {.toHistory = false, .forceRefresh = forceRefresh});
}

void OpenPageUtil::enterEquip(int type, bool forceRefresh) {
  if (!OpenLevelUtil::isOpened(ConstantType::EQUIP_OPEN)) return;
  // As with the bag, the flag changes before updatePop is called.
  EquipModel::getInstance()->equipTip = false;
  EquipModel::getInstance()->updatePop();
  pages::equipBag.visit(type, {.forceRefresh = forceRefresh});
}

void OpenPageUtil::enterTreasure(int type, bool forceRefresh) {
  if (!OpenLevelUtil::isOpened(ConstantType::TREASURE_OPEN)) return;
  TreasureModel::getInstance()->treasureTips = false;
  TreasureModel::getInstance()->updatePop();
  pages::treasureBag.visit(type, {.forceRefresh = forceRefresh});
}

void OpenPageUtil::enterDongfu() {
  if (OpenLevelUtil::isOpened(ConstantType::DONGFU_OPEN_LV)) pages::estate.visit();
}

void OpenPageUtil::enterRob(const pages::Plunder& param) {
  // The visit is left to the request: param travels with it, and this method opens no page itself.
  if (OpenLevelUtil::isOpened(ConstantType::ROB_OPEN_LV)) TreasureRequests::listChipsAndRob(param);
}

void OpenPageUtil::enterEscort() {
  if (OpenLevelUtil::isOpened(ConstantType::ESCORT_OPEN_LV)) pages::escort.visit();
}

void OpenPageUtil::enterAlliance() {
  // Membership comes first: a member gets in without a level check here.
  if (!isAllianceMember()) return enterAllianceFinder();
  pages::alliance.visit();
  // Both are asked for on every entry, after the visit.
  request(AllianceCmd::ALLIANCE_MAIN_INTERFACE);
  request(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO);
}

void OpenPageUtil::enterAllianceBuild(int type) {
  if (!isAllianceMember()) return enterAllianceFinder();
  // Answered with a toast before the table below is used, so this type needs no page there.
  if (type == BuildingType::ALLIANCE_FIGHT) return TipsView::showTips("功能暂未开放");
  // The type itself is the index, so the order must follow the values of BuildingType. A type
  // outside the table does nothing.
  const ScenePage<>* buildings[] = {&pages::allianceCity, &pages::allianceShop,
                                    &pages::allianceBeast, &pages::allianceAltar,
                                    &pages::allianceTasks};
  if (type >= 0 && type < std::ssize(buildings)) buildings[type]->visit({.toHistory = false});
}

void OpenPageUtil::openShopView(int type, bool forceRefresh) {
  // The shop has no level gate here; callers that need one must check it themselves.
  pages::shop.visit(type, {.forceRefresh = forceRefresh});
}

}  // namespace game
