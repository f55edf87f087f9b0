/*
 * Shows one elite stage with its cost, gains and drops, and starts its fight. The constructor
 * fills the window once, and updateData later refreshes just the ticket and attack counts.
 * attack() checks in turn whether a fight is possible, whether an attack or a ticket is left and
 * whether the energy suffices. Then it starts the fight and closes this window, the elite stage
 * list and the quick guide.
 */
#include "features/campaign/stages/LevelSelectEliteLevelWin.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/CampaignRules.h"
#include "features/campaign/stages/LevelItemListBox.h"
#include "fight/results/DungeonFightMgr.h"
#include "game/formula/ExpressionUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::campaign {

LevelSelectEliteLevelWin::LevelSelectEliteLevelWin(int baseID)
    : _row(LocalDataMgr::getCfg<EliteDungeonConfig>(baseID)) {
  centreModal(*_skin.part<Node>("border"));
  _skin.closeButton("close");
  _skin.button("formation", &BattleUtil::openChangeBattleView);
  showEliteAttacks(_skin);
  // Without a config row the window keeps its frame, its close and formation buttons and the
  // attack counts. The attack button is not connected then, which is why attack() can use _row
  // without a test.
  if (!_row) return;
  _skin.button("atkComp.atk", {this, &LevelSelectEliteLevelWin::attack});
  showStage();
  showDrops();
}

void LevelSelectEliteLevelWin::showStage() {
  using formula::ExpressionUtil;
  // The experience is not in the config row but comes from a formula on the energy cost and the
  // player's present level. The fraction is cut off below, so 45.9 is shown as 45.
  const double exp = ExpressionUtil::expression(ExpressionUtil::COST_ENERGY_LEVEL_WIN_EXP,
                                                _row->costEnergy, playerLevel());
  _skin.text("levelName")->setText(_row->name);
  cellIn(_skin, "enemy")->setImgSource(ItemType::CARD, _row->icon);
  _skin.text("atkComp.energy")
      ->setHtmlText(priceText(PlayerAttributeKeys::ENERGY, _row->costEnergy));
  _skin.text("atkComp.silver")->setText(std::to_string(_row->silver(MODE)));
  _skin.text("atkComp.lingqi")->setText(std::to_string(_row->lingqi(MODE)));
  _skin.text("atkComp.exp")->setText(numberToText(std::trunc(exp)));
}

void LevelSelectEliteLevelWin::showDrops() {
  // These frames run the other way round from the Title enum of the list rows, where the first win
  // is 1, so the two must not be shared.
  constexpr int OrdinaryTitle = 1, FirstWinTitle = 2;
  constexpr int Columns = 4, ColumnGap = 5, RowGap = 40;
  _skin.part("title")->gotoAndStop(DungeonUtil::getEliteStar(_row->id) == 0 ? FirstWinTitle
                                                                            : OrdinaryTitle);
  tilesIn<LevelItemRollTileBox>(_skin, "drops", Columns, ColumnGap, RowGap)
      ->updateData(listOf(CampaignRules::distinctDropsOf(CampaignRules::eliteDropId(*_row))));
}

void LevelSelectEliteLevelWin::updateData(const Topics& typeStack) {
  // Two separate tests, not an else, since both topics may arrive together and each refreshes its
  // own part.
  if (typeStack.contains(UpdateType::UPDATE_ITEM_LIST)) showEliteTickets(_skin);
  if (typeStack.contains(UpdateType::UPDATE_BUY_ELITE_POINT_AMOUNT)) showEliteAttacks(_skin);
}

void LevelSelectEliteLevelWin::attack() {
  if (!DungeonUtil::canFight()) return;
  const bool hasTicket =
      ItemModel::instance()->getItemCountByBaseId(DungeonUtil::ELITE_TICKET_ID) > 0;
  // A ticket stands in for an attack: with 0 attacks left and 1 ticket the fight goes on, and
  // buying is offered when both are used up.
  if (DungeonUtil::eliteAttacksLeft() == 0 && !hasTicket)
    return DungeonUtil::buytEliteAtksTimes(_row->id);
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::ENERGY, _row->costEnergy)) return;

  // Placed after all the checks, so a press that is refused does not move the guide on.
  GuideMgr::instance().nextStep();
  fight::DungeonFightMgr::instance().enter(_row->id, MODE, DungeonType::ELITE);
  close();
  pages::eliteStageList.close();
  QuickGuideUtil::closeLevelQuickGuideWinForBattle();
}

Ref<Node> LevelSelectEliteLevelWin::switchFun(const std::string& key,
                                              const std::string& compValue) {
  // The name has the form id_mode. _row is tested first because a guide may ask even when the
  // stage has no config row.
  const bool isMeant = _row && compValue == std::to_string(_row->id) + "_" + std::to_string(MODE);
  return key == "levelEliteComp" && isMeant ? _skin.part<Node>("atkComp.atk") : nullptr;
}

}  // namespace features::campaign
