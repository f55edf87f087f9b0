/*
 * Lists the targets for one chip, and keeps the stamina, the skip box and the shield in step with
 * the topics that it hears. The chip id and the targets live in RobModel; the page copies the
 * targets into _targets whenever they change. It asks for targets when it opens with none, and
 * again on the refresh button. The answer comes back as a topic, which leads to showTargets.
 */
#include "features/plunder/RobListPage.h"

#include "data/types/ResPath.h"
#include "features/plunder/RobPage.h"
#include "features/plunder/RobTargetRender.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobModel.h"
#include "game/widgets/frames/HeaderBars.h"
#include "net/commands/RobCmd.h"

namespace features::plunder {

RobListPage::RobListPage(int baseId)
    : _baseId(baseId), _list(listIn<RobTargetRender>(_skin, "list", 6)) {
  constexpr int SkipFights = 9023;
  const Ref<RobModel> model = RobModel::instance();
  _skin.background(UI_BG::NOR_UI);
  addChild(make<SceneInfoComp>());
  _skin.button("returnBtn", {this, &RobListPage::leave});
  _skin.button("bottom.refreshBtn", {this, &RobListPage::askForTargets});
  _skin.label("bottom.fightDescTF", SkipFights);
  showStamina();
  showSkipping();
  _shield.restart();

  // Targets found for another chip are dropped before showTargets reads the model. With 7 stored
  // and 9 opened, the list is emptied and asked for anew; opened with 9 again, it is shown as it
  // was.
  if (std::exchange(model->currentRobChipId, baseId) != baseId) model->updateRobTarget({});
  showTargets();
  if (_targets.empty()) askForTargets();
}

void RobListPage::askForTargets() const {
  if (_baseId != 0) request(RobCmd::LIST_ROB_TARGETS, _baseId);
}

void RobListPage::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_AVOID_TIME)) _shield.restart();
  if (typeStack.contains(UpdateType::UPDATE_PLAYER_ATTRIBUTES)) {
    showStamina();
    showSkipping();
  }
  if (typeStack.contains(UpdateType::UPDATE_LIST_ROB_TARGETS)) {
    showTargets();
    _shield.restart();
    initView();
  }
}

void RobListPage::showTargets() {
  _targets = RobModel::instance()->robTargetList().values();
  // Highest rate first; targets of equal rate stay in the order in which the model gives them.
  std::ranges::stable_sort(_targets, std::greater(), &RobTarget::rateType);
  _list->updateData(listOf(_targets));
  _skin.show("empty", _targets.empty());
}

void RobListPage::showStamina() {
  _skin.text("bottom.nailiTF")
      ->setText(outOf(playerHas(PlayerAttributeKeys::NAI_LI),
                      playerHas(PlayerAttributeKeys::MAX_NAI_LI)));
  _skin.text("bottom.costTF")
      ->setHtmlText(priceText(PlayerAttributeKeys::NAI_LI, constant(ConstantType::ROB_NAILI)));
}

void RobListPage::showSkipping() {
  const Ref<RobModel> model = RobModel::instance();
  _skip->setSelected(model->getSkipFight());
  _skip->setPale(!model->maySkipFight());
}

void RobListPage::chooseSkipping() {
  constexpr int NeedsVip = 9022;
  const Ref<RobModel> model = RobModel::instance();
  // The model has the last word: if the state it returns differs from the box, the wish was
  // refused, so the tip names the level needed and the box is cleared.
  if (model->setSkipFight(_skip->selected()) == _skip->selected()) return;
  TipsView::showTips(textOf(NeedsVip, model->skipFightLV()));
  _skip->setSelected(false);
}

/// The scene under it has heard nothing of the chips that were won meanwhile.
void RobListPage::leave() {
  const Ref<RobPage> scene = pages::plunder.view().as<RobPage>();
  // After a fight there may be no plunder scene to uncover, so it is visited anew.
  if (!scene) return pages::plunder.visit();
  close();
  scene->updateChips();
}

Ref<Node> RobListPage::switchFun(const std::string& key, const std::string&) {
  const bool wantsRow = key == GuideStep::key(8, 5);
  if (!wantsRow && key != GuideStep::key(8, 6)) return nullptr;
  // Both steps mean the first robot in sorted order. Its position in _targets serves as its row
  // number, so the list must be filled from the same sorted vector.
  const auto robot = std::ranges::find(_targets, int{RobType::ROBOT}, &RobTarget::type);
  if (robot == _targets.end()) return nullptr;
  const int index = static_cast<int>(robot - _targets.begin());
  _list->accessItem(index, false, {}, true, false);
  const Ref<RobTargetRender> row = _list->getItem(index).as<RobTargetRender>();
  return wantsRow ? Ref<Node>(row) : row->robBtn();
}

}  // namespace features::plunder
