/*
 * Shows one piece of equipment in a window and leads on to the pages that change it. The
 * constructor settles which record and config row are shown, and build() stacks the blocks in a
 * scrolled column before it sets up the bottom bar. The button handlers work on that same record,
 * and each closes the window once it has handed over to another page or request. A guide can ask
 * switchFun() for the button it should point at.
 */
#include "features/equipment/info/EquipSuitWin.h"

#include "features/equipment/growth/EquipRefinePage.h"
#include "features/equipment/growth/EquipStrengthPage.h"
#include "features/equipment/growth/EquipUpgradePage.h"
#include "features/equipment/info/SuitBlocks.h"
#include "features/equipment/parts/GearLook.h"
#include "features/equipment/parts/StrengCardComp.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/Texts.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::equipment {

namespace {

// The bare record carries nothing but the base id, so the window can show a piece the player
// doesn't own. Its other fields keep their defaults.
Ref<UserEquip> ownedOrBareEquip(double id, int baseId) {
  if (Ref<UserEquip> owned = EquipModel::getInstance()->getEquip(id)) return owned;
  auto bare = make<UserEquip>();
  bare->baseId = baseId;
  return bare;
}

}  // namespace

// The row is found through the record's base id, not the parameter, so for an owned piece the
// record decides. This needs _piece to be declared before _row, since members are initialised in
// the order of declaration.
EquipSuitWin::EquipSuitWin(double id, int baseId)
    : BackdropWindow("Equip.SuitInfoPanel"),
      _piece(ownedOrBareEquip(id, baseId)),
      _row(EquipModel::getInstance()->getEquipCfg(_piece->baseId)) {}

// The order of the calls is the order on the page: the piece, its dressing buttons, the set, then
// the description. The column is filled before scrollerOver() receives it.
void EquipSuitWin::build() {
  const auto page = make<InfoColumn>();
  showPiece(page->add("Equip.SuitInfoComp"));
  offerDressing(*page);
  if (EquipUtil::isSuitByCfg(_row)) addSuit(*page);
  page->addText("Equip.SuitDescComp", _row ? _row->desc : "");
  scrollerOver(_skin, "page", page);
  _skin.closeButton("closeBtn");
  offerGrowth();
  initView();
}

void EquipSuitWin::showPiece(const Skin& block) const {
  constexpr int LevelLabel = 27;
  const int level = _piece->equipLevel;
  block.widget<StrengCardComp>("card")->update(_piece);
  // The row can be missing for an unknown base id; the name then stays empty, as the description
  // does in build().
  block.text("nameTF")->setHtmlText(_row ? GearLook::of(*_row).htmlName() : "");
  block.text("rankTF")->setText(plus(_piece->ranks));
  block.text("propertiesTF")
      ->setText(textOf(LevelLabel) + ":" + outOf(level, EquipUtil::getEquipMaxLevel()) + "\n" +
                EquipUtil::getEquipBasePropertiesDesc(level, _piece->ranks, _piece->baseId));
  block.text("growthTF")->setText(EquipUtil::getEquipAddPropertiesDesc(_piece->baseId));
}

// Reads _row without a test, so it must be called just for a piece whose row was found to belong
// to a set.
void EquipSuitWin::addSuit(InfoColumn& page) const {
  constexpr double Gap = 8;
  page.add(make<EquipSuitComp>(*_piece));
  page.add(make<SuitPropertiesComp>(*_piece), Gap);
  page.add(make<EquipSuitTextGroup>(*_piece, _row->suitId));
}

// Two separate conditions act on a button. The gates decide whether it is shown at all, while
// canUpgrade() and canRefine() merely make it pale. A pale button keeps its handler, which answers
// a press with a tip.
void EquipSuitWin::offerGrowth() {
  using Id = ConstantType;
  // A NaN id marks a piece that isn't owned, and that hides all three growth buttons whatever the
  // player's level.
  auto byLevel = [&](int gate) {
    return !std::isnan(_piece->id) && OpenLevelUtil::isOpened(gate, false);
  };
  auto byStar = [&](int gate) { return _row && OpenLevelUtil::isOpen(_row->star, gate); };
  _skin.button("strengthBtn", {this, &EquipSuitWin::strengthen});
  _skin.button("upgradeBtn", {this, &EquipSuitWin::upgrade});
  _skin.button("refineBtn", {this, &EquipSuitWin::refine});
  _skin.button("upgradeBtn")->setPale(!canUpgrade());
  _skin.button("refineBtn")->setPale(!canRefine());
  fillBottomBar(_skin, {{"strengthBtn", byLevel(Id::STRENGTH_OPEN)},
                        {"upgradeBtn", byLevel(Id::EQUIP_UPGRADE) && byStar(Id::UPGRADE_MIN_STAR)},
                        {"refineBtn", byLevel(Id::REFINE_OPEN) && byStar(Id::REFINE_MIN_STAR)}});
}

// A piece without a wearer gets no block, so the column leaves no gap for it. _changeButton then
// stays empty and switchFun() returns null for its key.
void EquipSuitWin::offerDressing(InfoColumn& page) {
  if (!HeroModel::instance()->getHeroById(_piece->heroId)) return;
  const Skin block = page.add("Equip.DressButtons");
  _changeButton = block.button("changeBtn", {this, &EquipSuitWin::change});
  block.button("takeOffBtn", {this, &EquipSuitWin::takeOff});
}

Ref<Node> EquipSuitWin::switchFun(const std::string& key, const std::string&) {
  // This button lies in a block of the scrolled column and not in the window's own skin, so it
  // can't be found through guidedPart() and is kept in a field.
  if (key == "V2_11") return _changeButton;
  // fillBottomBar() may have hidden the button, and a guide must not point at something the player
  // can't see.
  if (key == "V3_5" && !_skin.part<Node>("refineBtn")->visible()) return nullptr;
  return guidedPart(_skin, key, {{"V5_1", "strengthBtn"}, {"V3_5", "refineBtn"}});
}

void EquipSuitWin::strengthen() {
  GuideMgr::instance().nextStep();
  Managers::windows().open<EquipStrengthPage>(_piece->id);
  close();
}

// The limit itself is excluded: with updateRankLimit 5, a piece of rank 4 can still be upgraded
// and one of rank 5 can't.
bool EquipSuitWin::canUpgrade() const {
  return EquipModel::getInstance()->hasEquipById(_piece->id) && _row &&
         _piece->ranks < _row->updateRankLimit;
}

bool EquipSuitWin::canRefine() const {
  return _row && EquipUtil::getRefineTimes(_piece->id, _row) < EquipUtil::getRefineLimit(_row);
}

// The check is repeated here because a pale button still calls its handler. After the tip the
// window stays open.
void EquipSuitWin::upgrade() {
  constexpr int CannotUpgradeText = 10024;
  if (!canUpgrade()) return TipsView::showTips(textOf(CannotUpgradeText));
  SceneMgr::instance().visit(&classOf<EquipUpgradePage>(), _piece->id);
  close();
}

void EquipSuitWin::refine() {
  constexpr int CannotRefineText = 10025;
  if (!canRefine()) return TipsView::showTips(textOf(CannotRefineText));
  GuideMgr::instance().nextStep();
  SceneMgr::instance().visit(&classOf<EquipRefinePage>(), _piece->id);
  close();
}

// The wearer is looked up again at the press, since the hero found while building isn't stored.
// The window closes even if there is no wearer any more.
void EquipSuitWin::change() {
  GuideMgr::instance().nextStep();
  const Ref<Hero> wearer = HeroModel::instance()->getHeroById(_piece->heroId);
  if (wearer && _row) BattleUtil::openChangeEquipView(wearer, _row->mainType, _piece);
  close();
}

void EquipSuitWin::takeOff() {
  EquipRequests::takeOff(_piece->id);
  close();
}

}  // namespace features::equipment
