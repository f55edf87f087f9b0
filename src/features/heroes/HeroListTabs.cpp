/*
 * Fills the hero and chip tabs of the hero list and updates the dot on the chip tab's button. The
 * base class holds the tile list and the empty hint; each tab supplies its cell class, list
 * command, count text and the topics that concern it, and passes its ids through fill() to show().
 */
#include "features/heroes/HeroListTabs.h"

#include "features/heroes/PartnerRender.h"
#include "features/heroes/WuhunRender.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "net/commands/HeroCmd.h"

namespace features::heroes {

HeroListTab::HeroListTab(const Skin& panel, const ClassInfo& cell, int listCmd)
    : _emptyHint(panel.part<Node>("empty")),
      _tile(make<VRollTile>(cell, 2, 0, 0)),
      _listCmd(listCmd) {
  const Rect place = panel.area("list");
  _tile->setPosition(place.x, place.y);
  _tile->setSize(place.width, place.height);
  addChild(_tile);
  panel.root()->addChild(this);
  // Hidden until show() knows the list, so that it does not claim emptiness while the answer is
  // still awaited.
  _emptyHint->setVisible(false);
}

void HeroListTab::onMade() {
  if (CmdReqMgr::instance().cmdReqCheck(_listCmd)) fill();
}

void HeroListTab::show(const Ids& ids) {
  _tile->updateData(listOf(ids));
  _emptyHint->setVisible(ids.empty());
}

PartnerView::PartnerView(const Skin& panel)
    : HeroListTab(panel, classOf<PartnerRender>(), HeroCmd::LIST_HEROS) {}

bool PartnerView::isChangedBy(const Topics& topics) const {
  // Besides the list itself, rises in strength and rank count, as they can change a listed hero
  // while the ids stay the same.
  return topics.containsAny(
      {UpdateType::UPDATE_HERO_LIST_HEROS, UpdateType::UPDATE_HERO_STRENGTH_ROLE_RESP,
       UpdateType::UPDATE_HERO_STRENGTH_WAKAN_RESP, UpdateType::UPDATE_HERO_PHASE_UP_RESP});
}

std::string PartnerView::countText() const {
  constexpr int HeroesText = 1017;
  return colored(textOf(HeroesText), ColorType::WHITE) +
         outOf(_model->listHeros().size(), HeroUtil::maxRoleCount());
}

void PartnerView::destroy() {
  // Cleared here and not in fill(), so that refills while the tab is open still find the new
  // heroes.
  _model->heroNewList.clear();
  HeroListTab::destroy();
}

WuhunView::WuhunView(const Skin& panel)
    : HeroListTab(panel, classOf<WuhunRender>(), HeroCmd::LIST_HEROCLIPS) {}

void WuhunView::fill(const Topics& changes) {
  show(_model->listHeroClips());
  // The exchange stores the new state and yields the old, so the guide opens on the change to
  // empty and not on each refill. As _isEmpty starts out false, a first fill without chips opens
  // it too. After a combination it stays shut, and since the state is stored all the same, the
  // next empty fill is quiet as well.
  const bool wasEmpty = std::exchange(_isEmpty, _model->listHeroClips().empty());
  if (_isEmpty && !wasEmpty && !changes.contains(UpdateType::UPDATE_HERO_COMBINE))
    QuickGuideUtil::openLevelQuickGuideView(QuickGuideType::NONE_CARD, QuickGuideType::NONE_CARD);
}

bool WuhunView::isChangedBy(const Topics& topics) const {
  return topics.containsAny(
      {UpdateType::UPDATE_HERO_LIST_HEROCLIPS, UpdateType::UPDATE_HERO_COMBINE});
}

std::string WuhunView::countText() const {
  constexpr int ChipsText = 1016;
  return colored(textOf(ChipsText), ColorType::WHITE) +
         std::to_string(_model->listHeroClips().size());
}

void HeroChipBtn::check() {
  setTipsVis(HeroUtil::partnerChipTip());
}

}  // namespace features::heroes
