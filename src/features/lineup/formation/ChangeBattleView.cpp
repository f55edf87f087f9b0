/*
 * Wraps the formation editor in a window and links it to the buttons and to the data topics. The
 * figures' files are loaded before the base class's `onMade`, and `build` then makes the editor.
 * Confirming goes through `onSureBattle`; leaving asks first if the editor reports a change.
 */
#include "features/lineup/formation/ChangeBattleView.h"

#include "data/types/MenuConsts.h"
#include "features/lineup/BattleStep.h"
#include "features/lineup/LineupParts.h"
#include "game/guide/GuideMgr.h"
#include "net/CmdReqMgr.h"
#include "net/commands/HeroCmd.h"

namespace features::lineup {

ChangeBattleView::ChangeBattleView() : BackdropWindow("battle.changeBattleView") {
  _skin.root()->setY(MenuConsts::ANNOUNCE_HEIGHT);
}

/// The window opens with its figures in place.
void ChangeBattleView::onMade() {
  Managers::loaders().load(BattleChangeView::figurePaths(), {this, &BackdropWindow::onMade});
}

void ChangeBattleView::build() {
  _skin.button("closeBtn", {this, &ChangeBattleView::leave});
  _skin.button("okBtn", {this, &ChangeBattleView::confirm});
  _editor = _skin.widget<BattleChangeView>("editor");
  // When this check fails, the editor is not given the saved cards until `UPDATE_ELEMENTS_INFOS`
  // reaches `updateData`.
  if (CmdReqMgr::instance().cmdReqCheck(HeroCmd::LOAD_ZHENFA_INFO)) _editor->resetElementsIds();
  initView();
}

void ChangeBattleView::updateData(const Topics& typeStack) {
  using Topic = UpdateType;
  // The editor is null until `build` has run, so topics that come earlier are dropped here.
  if (!_editor) return;
  for (const std::string& topic : typeStack) {
    if (topic == Topic::UPDATE_ELEMENTS_INFOS) _editor->resetElementsIds();
    if (topic == Topic::UPDATE_ELEMENTS_SETTING) _editor->elementsSetting();
    if (topic == Topic::UPDATE_BATTLE_HERO || topic == Topic::UPDATE_HERO_ELEMENTS_RESP ||
        topic == Topic::UPDATE_HERO_STRENGTH_ROLE_RESP ||
        topic == Topic::UPDATE_HERO_STRENGTH_WAKAN_RESP)
      _editor->updateInfo();
  }
}

Ref<Node> ChangeBattleView::switchFun(const std::string& key, const std::string&) {
  return key == BattleStep::BATTLE_SURE ? _skin.part<Node>("okBtn") : nullptr;
}

void ChangeBattleView::confirm() {
  GuideMgr::instance().nextStep();
  _editor->onSureBattle();
  close();
}

void ChangeBattleView::leave() {
  constexpr int DropChangesText = 4009;
  // With changes, the window stays open and `close` is handed to the question as its callback.
  if (!_editor->isBattleChange()) return close();
  Managers::alerts().ask(textOf(DropChangesText), {this, &Window::close}, {.modalAble = true});
}

}  // namespace features::lineup
