/*
 * Sends the typed code to the server and stays open, so that another can follow; an empty field
 * brings a tip and sends nothing.
 */
#include "home/settings/SettingConvertView.h"

#include "game/state/Answer.h"
#include "game/widgets/inputs/InputText.h"
#include "net/commands/ActivityCmd.h"

namespace home {

SettingConvertView::SettingConvertView() {
  inputIn(_skin, "numTxt");
  _skin.closeButton("cancelBtn");
  _skin.button("okBtn", {this, &SettingConvertView::redeem});
  centreModal(*_skin.root());
}

void SettingConvertView::redeem() {
  constexpr int EnterACode = 13600;
  const std::string code = inputIn(_skin, "numTxt")->text();
  if (code.empty()) return TipsView::showTips(textOf(EnterACode));
  request(ActivityCmd::RECEIVE_CDKEY_GIFT, code);
}

}  // namespace home
