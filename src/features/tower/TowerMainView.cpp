/*
 * Draws the entrance of the tower and starts a run. Building wires the buttons, draws the record
 * from what the model holds and then asks for the tower's info, whose arrival draws it again. The
 * fight button only sends a request: the scene moves on when the enter topic comes in, either to
 * the choice of a starting bonus or straight to the fight.
 */
#include "features/tower/TowerMainView.h"

#include "features/tower/TowerBoardWins.h"
#include "features/tower/TowerBonusViews.h"
#include "features/tower/TowerShopView.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/widgets/icons/IconItem.h"
#include "net/commands/TowerCmd.h"

namespace features::tower {

void TowerMainView::build(const Value&) {
  constexpr int Motto = 19000, Score = 19045;
  labelTexts(_skin, 1, {Motto, Score});
  _skin.widget<SmallItemImg>("scoreIcon")
      ->updateImg(ItemType::PROPERTY, PlayerAttributeKeys::TOWER_SCORE);
  _skin.button("back", [] { pages::trials.visit(); });
  _skin.button("fight", [type = TowerUtil::ownType()] { request(TowerCmd::ENTER_TOWER, type); });
  _skin.button("reward", [] { Managers::windows().open<TowerRewardRuleWin>(); });
  _skin.button("rank", [] { Managers::windows().open<TowerRankWin>(); });
  _skin.button("treasure", [] { Managers::windows().open<TowerShopView>(); });
  showRecord();
  request(TowerCmd::GET_TOWER_INFO);
}

void TowerMainView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_GET_TOWER_INFO, UpdateType::UPDATE_TOWER_SWOP_GOODS}))
    showRecord();
  if (typeStack.contains(UpdateType::UPDATE_ENTER_TOWER)) beginRun();
}

void TowerMainView::showRecord() {
  constexpr int RunsMade = 19001, RunsLeft = 19002, BestLayer = 19003, BestStars = 19004,
                Rank = 19005, NotRanked = 19010;
  const int rank = run().estimateRank;
  _skin.text("challengeTimes")->setHtmlText(textOf(RunsMade, run().challenges));
  _skin.text("surplusChallengeTimes")->setHtmlText(textOf(RunsLeft, TowerUtil::runsLeft()));
  _skin.text("max")->setHtmlText(textOf(BestLayer, run().maxLayer));
  _skin.text("star")->setHtmlText(textOf(BestStars, run().maxStars));
  // A rank of 0 or less counts as none, and the NotRanked text then takes the number's place
  // inside the Rank text.
  _skin.text("predictRank")
      ->setHtmlText(textOf(Rank, rank > 0 ? std::to_string(rank) : textOf(NotRanked)));
  _skin.text("towerScore")->setText(ownScore());
  // With 0 runs left the button still keeps its colour while mayHaveBegun is set, since a run may
  // be waiting to be continued.
  _skin.button("fight")->setPale(TowerUtil::runsLeft() <= 0 &&
                                 !TowerModel::instance()->mayHaveBegun);
}

void TowerMainView::beginRun() {
  const Ref<TowerModel> model = TowerModel::instance();
  model->towerTargetArr.clear();  // of the last run
  // A single entry with a value other than 0 is enough; an empty list, or one of zeros, leads
  // straight to the fight.
  const bool hasBonus = std::ranges::any_of(model->attributeArr, &AttributeVO::value);
  if (hasBonus && !model->isStartBonusChosen)
    return SceneMgr::instance().visit(classOf<TowerAttributeView>(), {}, false);
  pages::towerFight.visit();
}

}  // namespace features::tower
