/*
 * Shows the partner slots and, in a scroller, the fates of the heroes in the battle positions.
 * updateRefineHero redraws both: showPartner sets one slot, and showFates builds the whole column
 * of texts anew. In BattleModel the partners share one run of indexes with the battle positions
 * and follow after the first battleArrangeCount of them. A tapped slot leaves its index and the
 * kind of slot in BattleModel, where the hero picker reads them.
 */
#include "features/lineup/scene/BattleRefineView.h"

#include "data/types/ColorType.h"
#include "features/lineup/LineupParts.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/widgets/SkinParts.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::lineup {

namespace {

/// Its pieces stand one below the other.
class FateColumn : public View {
 public:
  // Pieces of height 20.3 and 30 go to 0 and 25, since 20.3 is rounded up to 21 and the gap adds
  // 4; the next one goes to 59. The height is read once, so a piece must have its full content
  // before it is stacked, or it will overlap the one below.
  void stack(const Ref<Node>& piece) {
    constexpr int Gap = 4;
    piece->setY(_bottom);
    addChild(piece);
    _bottom += std::ceil(piece->height()) + Gap;
  }

 private:
  double _bottom = 0;
};

class BattleHeroFateDescRender : public View {
 public:
  BattleHeroFateDescRender(const std::string& name, const std::string& desc) {
    const Skin line(*this, "battle.refineNameItem");
    line.text("nameTxt")->setHtmlText(name);
    line.text("descTxt")->setHtmlText(desc);
  }
};

/// A hero's name, and a line for each of its fates.
class BattleRefineDescribeRender : public FateColumn {
 public:
  BattleRefineDescribeRender(const Ref<Hero>& hero, const RoleConfig& role) {
    constexpr int NoFatesText = 4022;
    const Skin title("battle.refineDesItem");
    // Set before stacking, because stack measures the title.
    title.text("nameTxt")->setHtmlText(role.name);
    stack(title.root());
    // A fate of 0 means that the hero has none, and a line says so. An empty text is another case:
    // fatesOfTheLineup leaves such a hero out.
    if (role.fate == "0") stack(make<BattleHeroFateDescRender>("", textOf(NoFatesText)));
    for (const int id : FateUtil::cardFates(hero->base)) {
      // Ids without a row in the fate table are passed over.
      if (const auto fate = LocalDataMgr::getCfg<FateConfig>(id)) addFate(hero, fate);
    }
  }

 private:
  void addFate(const Ref<Hero>& hero, const Ref<FateConfig>& fate) {
    // White marks a fate for which refineRateByCardId gives a result other than zero, gray the
    // rest.
    const int color = HeroModel::instance()->refineRateByCardId(hero, fate->id) ? ColorType::WHITE
                                                                                : ColorType::GRAY;
    const std::vector<int> none;
    // The worn pieces are looked up only for a fate that names equipment or a treasure; otherwise
    // an empty list is passed.
    const std::string desc = FateUtil::replaceDescByBaseIds(
        fate, fate->desc, _present,
        fate->equipId != 0 ? BattleUtil::getHeroEquipBaseIds(hero->id) : none,
        fate->treasureId != 0 ? BattleUtil::getHeroTreasureBaseIds(hero->id) : none);
    stack(make<BattleHeroFateDescRender>(colored(fate->name, color), colored(desc, color)));
  }

  // Read once for all fates of the hero. As a member initializer it runs before the constructor's
  // body, which already needs it in addFate.
  const std::vector<int> _present = BattleUtil::getBattlesHeroBaseIds();
};

Ref<View> fatesOfTheLineup() {
  const auto column = make<FateColumn>();
  // Runs over the battle positions alone, so partners get no entry of their own. An empty
  // position, or a hero without a row or fate text, adds nothing.
  for (int slot = 0; slot < BattleUtil::battleArrangeCount; ++slot) {
    const Ref<Hero> hero = BattleModel::instance()->getBattleHeroByIndex(slot);
    const Ref<RoleConfig> role = hero ? shownRow(hero) : nullptr;
    if (role && !role->fate.empty()) column->stack(make<BattleRefineDescribeRender>(hero, *role));
  }
  return column;
}

Ref<Hero> partnerIn(int slot) {
  // Slots count from 0 here: slot 2 is index battleArrangeCount + 2 in the model.
  return BattleModel::instance()->getBattleHeroByIndex(BattleUtil::battleArrangeCount + slot);
}

}  // namespace

BattleRefineView::BattleRefineView(const Ref<PropertySingleList>& pages) {
  // The roller has to exist before updateRefineHero, since showFates finds it again by the same
  // name.
  scrollerOver<RefineExpandRoller>(_skin, "fates", _fates)->setPropertySingleList(pages);
  for (int slot = 0; slot < BattleUtil::BATTLE_REFINE_OPEN_COUNT; ++slot)
    _skin.onTap(numbered("partnerMC_", slot), {this, &BattleRefineView::slotTapped, slot});
  updateRefineHero();
}

void BattleRefineView::updateRefineHero() {
  for (int slot = 0; slot < BattleUtil::BATTLE_REFINE_OPEN_COUNT; ++slot) showPartner(slot);
  showFates();
}

void BattleRefineView::showFates() {
  _fates->destroy();
  _fates->addChild(fatesOfTheLineup());
  // Comes last, because the new column may differ in height from the old one.
  scrollerIn<RefineExpandRoller>(_skin, "fates")->contentUpdate();
}

void BattleRefineView::showPartner(int slot) {
  constexpr int ActiveFatesText = 4020;
  const Skin place = _skin.in(numbered("partnerMC_", slot));
  const Ref<Hero> hero = partnerIn(slot);
  const Ref<Grid> cell = cellIn(place, "icon");
  // The slot may have shown another hero before, so an empty one is cleared, as are its texts.
  hero ? cell->setImgSource(ItemType::CARD, hero->base) : cell->clear();
  place.text("nameTxt")->setHtmlText(hero ? shownRow(hero)->name : "");
  place.text("fateTxt")->setHtmlText(
      hero ? textOf(ActiveFatesText, static_cast<int>(hero->fates.size())) : "");
  place.show("shade", hero != nullptr);
  showLock(place, gateOf(slot));
  // A plus invites only where a tap can lead to the picker: the slot is empty and its gate is
  // open.
  showPlus(place, !hero && OpenLevelUtil::isOpened(gateOf(slot), false));
}

void BattleRefineView::slotTapped(int slot) {
  if (!OpenLevelUtil::isOpened(gateOf(slot))) return;
  // Counted from 0 with the battle positions included; the picker adds one before sending. For
  // slot 0 the model gets battleArrangeCount and the server battleArrangeCount + 1. Both fields
  // must be set before the picker can open, as the type tells it which index to read.
  BattleModel::instance()->battleRefineSelectIndex = BattleUtil::battleArrangeCount + slot;
  BattleModel::instance()->battleSelectOpenType = PickerTarget::PARTNER;
  showOrPickHero(partnerIn(slot));
}

}  // namespace features::lineup
