/*
 * Adds the price of a new name, read from the constants, to the text the skin already shows. A
 * name that fails a local check only brings a tip, and the window stays open. One that passes goes
 * to the server, and the window closes without waiting for the answer.
 */
#include "home/player/UserChangeNameWin.h"

#include "data/types/ConstantType.h"
#include "game/state/Answer.h"
#include "game/state/player/UserUtil.h"
#include "net/commands/UserCmd.h"

namespace home {

UserChangeNameWin::UserChangeNameWin() {
  _input->setMaxChars(constant(ConstantType::PLAYER_NAME_LENGTH));
  _input->emptyOnFocus();
  const Ref<EmfontTF> info = _skin.text("info");
  info->setText(info->text() + "花费" + std::to_string(constant(ConstantType::CHANGE_NAME)) +
                "元宝");
  _skin.closeButton("close");
  _skin.button("ok", {this, &UserChangeNameWin::rename});
  centreModal(*_skin.root());
}

void UserChangeNameWin::rename() {
  constexpr int ForbiddenName = 12500;
  const std::string name = _input->text();
  if (name.empty() || _input->isInDefaultDesc()) return TipsView::showTips("尚未输入角色名");
  if (UserUtil::isForbiddenName(name)) return TipsView::showTips(textOf(ForbiddenName));
  requestWith(name, UserCmd::UPDATE_PLAYER_NAME, name);
  close();
}

}  // namespace home
