/*
 * Shows one stage with its cost, the attacks left and a row for each difficulty it has. An empty
 * _skin marks the time of waiting for the stage's record: onMade either calls init at once or
 * starts a timeout, updateData tries init when the record arrives, and giveUpWaiting closes the
 * window if nothing was built. Afterwards updateData refills the whole view or just the difficulty
 * rows, depending on the topic.
 */
#include "features/campaign/stages/BaseLevelInfoWin.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/CampaignRules.h"
#include "features/campaign/DungeonRequests.h"
#include "features/campaign/stages/LevelComp.h"
#include "features/campaign/stages/LevelItemListBox.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/lists/Lists.h"
#include "net/SendPacket.h"

namespace features::campaign {

// The record passed in serves here just as a sign that it is loaded; init looks the stage up again
// by its config id.
BaseLevelInfoWin::BaseLevelInfoWin(const Ref<PointInfo>& vo, int pointID, std::string mcPath)
    : _row(LocalDataMgr::getCfg<PointConfig>(pointID)),
      _mcPath(std::move(mcPath)),
      _wasLoaded(vo != nullptr) {}

// init reaches the virtual update(), which a base constructor could not pass on to
// LevelEliteInfoWin, so the filling starts here and not there.
void BaseLevelInfoWin::onMade() {
  if (_wasLoaded) return init();
  Managers::timers().add({this, &BaseLevelInfoWin::giveUpWaiting}, net::SendPacket::TIMEOUT, 1);
}

void BaseLevelInfoWin::giveUpWaiting() {
  // The timer is not stopped when the record arrives, so a window already built must be left open.
  if (!_skin) close();
}

void BaseLevelInfoWin::init() {
  _stage = _row ? DungeonModel::ins()->getPointInfoByBaseID(_row->id) : nullptr;
  // Returning before _skin is made keeps the window in its waiting state, so a later topic can try
  // again.
  if (!_stage) return;
  const Ref<Clip> border = Skin(*this, _mcPath + "Border").root();
  border->gotoAndStop(DungeonUtil::calPointStarNum(_row));
  centreModal(*border);

  _skin.emplace(*this, _mcPath);
  _skin->closeButton("close");
  _skin->button("formation", &BattleUtil::openChangeBattleView);
  _skin->button("addBtn", [stage = _stage] { DungeonUtil::buyAtksTimes(stage); });
  update();
  // The rows are already drawn without the reference; updateData remakes them on
  // UPDATE_GET_POINT_REFERENCE.
  if (!_stage->referenceInfo) DungeonRequests::loadReference(_row->id);
}

void BaseLevelInfoWin::updateData(const Topics& typeStack) {
  if (!_skin) {
    if (typeStack.contains(UpdateType::UPDATE_LOAD_POINT_INFO)) init();
    if (_skin) Managers::windows().open(this);  // only now it gets its backdrop
  } else if (typeStack.contains(UpdateType::UPDATE_BUY_POINT_AMOUNT)) {
    update();
  } else if (typeStack.containsAny({UpdateType::UPDATE_CLEAR_BATCH_ATTACK_COOLTIME,
                                    UpdateType::UPDATE_GET_POINT_REFERENCE})) {
    hanlderLevelComp();
  }
}

void BaseLevelInfoWin::update() {
  _skin->text("levelName")->setText(_row->name);
  cellIn(*_skin, "enemy")->setImgSource(ItemType::CARD, _row->icon);
  starsIn(*_skin, "stars", _stage->starLevel, DungeonUtil::calPointStarNum(_row));
  _skin->text("challenge")->setText(outOf(DungeonUtil::attacksLeft(*_stage), _row->dailyAmount));
  _skin->text("energy")->setHtmlText(priceText(PlayerAttributeKeys::ENERGY, _row->costEnergy));
  _skin->button("addBtn")->setPale(!DungeonUtil::obstacleToBuying(*_stage).empty());
  hanlderLevelComp();
}

void BaseLevelInfoWin::hanlderLevelComp() {
  constexpr double Gap = -3;
  // The rows take their state when they are made, so a change of cooling, attacks or reference is
  // shown by replacing them all.
  discard(_rows);
  addChild(_rows = make<View>());
  Rect place = _skin->area("rows");
  for (int mode = DungeonMode::EASY; mode <= DungeonMode::HARD; ++mode) {
    // A difficulty without a ratio is skipped before the place moves down, so it leaves no hole
    // between the others.
    if (_row->ratio(mode) <= 0) continue;
    auto row =
        make<LevelComp>(_stage, _row, mode, Callback<>{this, &BaseLevelInfoWin::closeForFight});
    row->setPosition(place.x, place.y);
    // The negative gap makes neighbours overlap: with a skin 100 high, rows at y 0 are followed by
    // one at 97.
    place.y += skinSize(LevelComp::SKIN).height + Gap;
    _rows->addChild(row);
    row->initView();
  }
}

void BaseLevelInfoWin::closeForFight() {
  close();
  QuickGuideUtil::closeLevelQuickGuideWinForBattle();
}

void LevelEliteInfoWin::update() {
  constexpr int Gap = 30;
  BaseLevelInfoWin::update();
  hListIn<LevelItemListBox>(*_skin, "drops", Gap)
      ->updateData(listOf(CampaignRules::distinctDropsOf(_row->dropId)));
}

}  // namespace features::campaign
