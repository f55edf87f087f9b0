/*
 * Fills the rows of the lineup scene's three lists: heads, hero cards and pages. The rows look
 * heroes up by their index in BattleModel, and taps write back to it: a head stores the new
 * selection and announces it, a card notes that a position is to be filled. The order that
 * headEntries gives the strip is also the meaning of battleSelectIndex, so the two must change
 * together.
 */
#include "features/lineup/scene/BattleRenders.h"

#include "features/lineup/LineupParts.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/goods/Cells.h"

namespace features::lineup {

// The index of an entry is its place in the strip. With 3 of 6 positions open the entries are 0 to
// 2 open, 3 closed and 4 partners; with all 6 open there is no closed one and the partners get 6.
std::vector<HeadEntry> headEntries() {
  const int open = BattleUtil::getMaxBattleHero();
  std::vector<HeadEntry> entries;
  for (int i = 0; i < open; ++i)
    entries.push_back({i, HeadEntry::OPEN, BattleModel::instance()->getBattleHeroByIndex(i)});
  if (open < BattleUtil::battleArrangeCount) entries.push_back({open, HeadEntry::CLOSE});
  entries.push_back({static_cast<int>(entries.size()), HeadEntry::PARTNER});
  return entries;
}

// Heads

void BattleHeadRender::build() {
  on(PointerEvent::Click, {this, &BattleHeadRender::tapped});
}

void BattleHeadRender::show(const HeadEntry& entry) {
  const Ref<Grid> cell = cellIn(skin(), "icon");
  entry.hero ? cell->setImgSource(ItemType::CARD, entry.hero->base) : cell->clear();
  skin().text("levelTxt")->setHtmlText(label());
  skin().show("shade", entry.hero != nullptr);
  skin().show("partnerMC", entry.state == HeadEntry::PARTNER);
  showPlus(skin(), entry.state == HeadEntry::OPEN && !entry.hero);
  entry.state == HeadEntry::CLOSE ? showLock(skin(), gateId()) : skin().show("lock", false);
}

// The partners show their count of active fates, a filled position its hero's level, and an empty
// or closed one nothing.
std::string BattleHeadRender::label() const {
  constexpr int ActiveFatesText = 4020;
  if (row().state == HeadEntry::PARTNER)
    return textOf(ActiveFatesText, FateUtil::partnerFateActiveCount());
  return row().hero ? levelText(row().hero->level) : "";
}

// Asked for closed heads only. Index 1 maps to BATTLE_OPEN_ID itself, so index 3 gives
// BATTLE_OPEN_ID + 2.
int BattleHeadRender::gateId() const {
  return ConstantType::BATTLE_OPEN_ID + row().index - 1;
}

void BattleHeadRender::tapped() {
  constexpr int PositionOpensText = 5;
  if (row().state == HeadEntry::CLOSE)
    return TipsView::showTips(textOf(PositionOpensText, OpenLevelUtil::getOpenLevel(gateId())));
  const Ref<BattleModel> model = BattleModel::instance();
  // The index is stored before the change is announced, because listeners read it from the model.
  // A second tap on the same head announces nothing, yet still moves the guide on.
  if (std::exchange(model->battleSelectIndex, row().index) != row().index)
    model->battleSelectChange();
  GuideMgr::instance().nextStep();
}

// Cards

void BattleHeroCardRender::build() {
  skin().onTap("cardMC", {this, &BattleHeroCardRender::tapped});
}

void BattleHeroCardRender::show(const int& slot) {
  const Ref<Hero> hero = BattleModel::instance()->getBattleHeroByIndex(slot);
  const auto role = hero ? LocalDataMgr::getCfg<RoleConfig>(hero->base) : nullptr;
  const Ref<HeroCard> card = heroCardIn(skin(), "cardMC.figure");
  // An empty slot and a hero without a configuration row both get the default picture.
  role ? card->update(role->img) : card->setDefaultBmp("battle.replaceHeroBmp");
}

void BattleHeroCardRender::tapped() {
  const Ref<Hero> hero = BattleModel::instance()->getBattleHeroByIndex(row());
  BattleModel::instance()->battleSelectOpenType = PickerTarget::POSITION;
  GuideMgr::instance().nextStep();
  showOrPickHero(hero);
}

// Pages

void BattlePropertyRender::show(const int& page) {
  // The panel is made once and fits the first page number shown, so a row must not be given
  // another page later. TYPE_PARTNER gets the panel that BattleView fills with a position's hero;
  // the other type gets the one with the partners and fates.
  if (_partner || _fate) return;
  if (page == pages::Lineup::TYPE_PARTNER) {
    addChild(_partner = make<BattlePartnerView>());
  } else {
    addChild(_fate = make<BattleRefineView>(owner<PropertySingleList>()));
  }
}

}  // namespace features::lineup
