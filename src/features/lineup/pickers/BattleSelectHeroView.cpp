/*
 * Lets the player pick a hero for one slot of the lineup. refresh takes the candidates from the
 * scene data, fill drops those no longer owned, sorts the rest and hands them to the list, and a
 * row looks its hero up by id when it needs him. The slot itself is not passed along: it stands in
 * BattleModel, and a row reads it there only when its button is tapped. The change of the lineup
 * goes out as a request to the server.
 */
#include "features/lineup/pickers/BattleSelectHeroView.h"

#include "core/utilities/Sort.h"
#include "features/lineup/BattleStep.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::lineup {

namespace {

/// Counted from 1; 0 when none is being filled.
int slotBeingFilled() {
  // Both indexes count from 0, hence the added one. The partner index already has the battle
  // positions counted in, so the first partner slot gives battleArrangeCount + 1. Any other open
  // type gives 0, which putIn takes as nothing to fill.
  const Ref<BattleModel> model = BattleModel::instance();
  if (model->battleSelectOpenType == PickerTarget::POSITION) return model->battleSelectIndex + 1;
  return model->battleSelectOpenType == PickerTarget::PARTNER ? model->battleRefineSelectIndex + 1
                                                              : 0;
}

class BattleSelectHeroRender : public ListRow<HeroCandidate> {
 public:
  BattleSelectHeroRender() : ListRow("battle.selectHeroItem") {}

  Ref<Node> battleBtn() { return skin().part<Node>("battleBtn"); }

 private:
  // Looked up on each use, so the row keeps no outdated hero. Null once he is gone, which show and
  // openInfo check.
  Ref<Hero> hero() const { return HeroModel::instance()->getHeroById(row().heroId); }

  void build() override {
    skin().button("battleBtn", {this, &BattleSelectHeroRender::putIn});
    cellIn(skin(), "icon")->on(PointerEvent::Click, {this, &BattleSelectHeroRender::openInfo});
  }

  void show(const HeroCandidate& candidate) override {
    const Ref<Hero> card = hero();
    if (!card) return;
    const Ref<RoleConfig> role = shownRow(card);
    cellIn(skin(), "icon")->setImgSource(ItemType::CARD, card->base);
    skin().text("nameTxt")->setHtmlText(withRanks(role->name, card->ranks));
    skin().text("levelTxt")->setText(levelText(card->level));
    skin().text("fateTxt")->setHtmlText(fateCountLabel(candidate.fateCount));
    skin().show("jobMC", role->job != ElementsType::NOTHING);
    showElement(skin(), role->job);
    showPotential(skin(), role->potential);
  }

  void openInfo() {
    if (const Ref<Hero> card = hero()) pages::heroInfo.open({card});
  }

  // Without a slot nothing happens at all, so the guide moves on only together with a request.
  void putIn() {
    const int slot = slotBeingFilled();
    if (slot == 0) return;
    GuideMgr::instance().nextStep();
    HeroRequests::changeFightHero(row().heroId, slot);
  }
};

}  // namespace

BattleSelectHeroView::BattleSelectHeroView()
    : BackdropScene("battle.selectHeroView"),
      _list(tilesIn<BattleSelectHeroRender>(_skin, "list", 2, 0, 0)) {
  _skin.backButton("closeBtn");
}

void BattleSelectHeroView::refresh(const Value& sceneData) {
  // Scene data without candidates gives an empty list, not the one from the opening before.
  _candidates = pages::heroPicker.dataOf(sceneData).value_or(std::vector<HeroCandidate>{});
  fill();
  initView();
}

// The topics only filter and reorder the candidates given at opening. A hero gained meanwhile, or
// a new fateCount, comes in with the next refresh.
void BattleSelectHeroView::updateData(const Topics& typeStack) {
  using Topic = UpdateType;
  if (typeStack.containsAny({Topic::UPDATE_HERO_LIST_HEROS, Topic::UPDATE_HERO_STRENGTH_ROLE_RESP,
                             Topic::UPDATE_HERO_STRENGTH_WAKAN_RESP,
                             Topic::UPDATE_HERO_PHASE_UP_RESP}))
    fill();
}

/// From a hero's window others may have been eaten, or he has grown.
void BattleSelectHeroView::fill() {
  // Done before sorting, since sortHero and the rows get only ids and have to find the heroes by
  // them.
  std::erase_if(_candidates, [](const HeroCandidate& candidate) {
    return !HeroModel::instance()->getHeroById(candidate.heroId);
  });
  core::sort(_candidates,
             [heroes = HeroModel::instance()](const HeroCandidate& a, const HeroCandidate& b) {
               // A negative result puts a first: 3 fates against 1 give 1 - 3 = -2, so a leads.
               // Equal counts fall back on sortHero.
               return a.fateCount != b.fateCount ? b.fateCount - a.fateCount
                                                 : heroes->sortHero(a.heroId, b.heroId);
             });
  _list->updateData(listOf(_candidates));
}

Ref<Node> BattleSelectHeroView::switchFun(const std::string& key, const std::string&) {
  // Only the first row can be pointed at; with an empty list the guide gets no button.
  const auto first = _list->getItem(0).as<BattleSelectHeroRender>();
  return key == BattleStep::CHOOSE_ROLE && first ? first->battleBtn() : nullptr;
}

}  // namespace features::lineup
