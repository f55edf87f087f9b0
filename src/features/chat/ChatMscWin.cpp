/*
 * Collects recognised speech in `ChatModel::MscTmp`, shows it, and on acceptance replaces the
 * input's text with it. Both buttons end in `finish`, which stops the recognition and closes the
 * window.
 */
#include "features/chat/ChatMscWin.h"

#include "game/state/social/ChatModel.h"

namespace features::chat {

ChatMscWin::ChatMscWin(Ref<InputEmfontTF> input)
    : BaseEquipAlertWin("Chat.MscView"), _input(std::move(input)) {
  _panel.button("ok", {this, &ChatMscWin::finish, true});
  _panel.button("cancel", {this, &ChatMscWin::finish, false});
  ChatMscUtil::iosMscStart({this, &ChatMscWin::recognised});
}

void ChatMscWin::recognised(const std::string& text) {
  _panel.text("info")->setText(ChatModel::MscTmp = text);
}

void ChatMscWin::finish(bool isAccepted) {
  // Emptied on cancel too, so that the next window doesn't begin with these words.
  const std::string heard = std::exchange(ChatModel::MscTmp, "");
  if (isAccepted) _input->setText(heard);
  ChatMscUtil::iosMscEnd();
  Managers::windows().close<ChatMscWin>();
}

}  // namespace features::chat
