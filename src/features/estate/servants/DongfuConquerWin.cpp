/*
 * Fills a fixed set of slots with candidates from DongfuModel and turns a tap on one into a
 * conquest. The slots are built once and refilled on UPDATE_SERVANT_LIST; the refresh button only
 * sends a request.
 */
#include "features/estate/servants/DongfuConquerWin.h"

#include "features/estate/DongfuRequests.h"
#include "features/estate/results/EstateFight.h"
#include "game/state/Texts.h"
#include "game/state/estate/DongfuModel.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {
namespace {

bool isRefreshLocked() {
  // The stored time is the end of the lock, not its start: the lock holds while it lies ahead of
  // now.
  return DongfuModel::instance()->lastTimeRefreshTime > Managers::maintimes().time();
}

}  // namespace

ConquerServantComp::ConquerServantComp() {
  _skin.onTap("touch", {this, &ConquerServantComp::attack});
}

// Null empties the slot, and attack() then returns at once.
void ConquerServantComp::update(const Ref<ServantVO>& value) {
  _data = value;
  _skin.text("nameTF")->setText(value ? value->name : "");
  _skin.text("levelTF")->setText(value ? shortLevelText(value->level) : "");
  const Ref<Grid> card = cellIn(_skin, "bg");
  value ? card->setImgSource(ItemType::CARD, value->baseId) : card->clear();
}

void ConquerServantComp::attack() const {
  constexpr int Conquered = 1517, Resisted = 1518;
  if (!_data) return;
  // Built before the request goes out, so a later update() of this slot can't change the name in
  // the toast.
  const EstateFight fight{EstateFight::CONQUEST,
                          textOf(Conquered, StringUtil::escapeHTML(_data->name)), textOf(Resisted)};
  conquer(_data->playerId, {[fight](const Ref<FightReport>& report) { fight.play(report); }});
}

DongfuConquerWin::DongfuConquerWin() : BaseEquipAlertWin("Dongfu.ConquerPanel") {
  constexpr int Description = 1546;
  _panel.label("descTF", Description);
  _panel.closeButton("closeBtn");
  _panel.button("refreshBtn", [] {
    if (!isRefreshLocked()) request(DongfuCmd::FRESH_TARGET_ENSLAVE);
  });
  // The skin counts from 1: "servant1" becomes _cells[0].
  for (int cell = 1; cell <= DongfuConstant::MAX_SERVANT_COUNT; ++cell)
    _cells.push_back(_panel.widget<ConquerServantComp>("servant" + std::to_string(cell)));
  showCandidates();
}

void DongfuConquerWin::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_SERVANT_LIST)) showCandidates();
}

void DongfuConquerWin::showCandidates() {
  const Ref<DongfuModel> model = DongfuModel::instance();
  const DongfuModel::Servants& candidates = model->servantList();
  // With three candidates, slots 0 to 2 are filled and the later ones get null, which wipes what a
  // longer list left there.
  for (std::size_t i = 0; i < _cells.size(); ++i)
    _cells[i]->update(i < candidates.size() ? candidates[i] : nullptr);
  if (isRefreshLocked()) _lock.start(model->lastTimeRefreshTime, _panel.text("timeTF"));
}

}  // namespace features::estate
