/*
 * Turns the chat command's answers and pushes into changes of `ChatModel`. Each handler stores
 * what it was given and leaves the display to whoever watches the model.
 */
#include "features/chat/ChatController.h"

#include "game/state/social/ChatUtil.h"
#include "net/commands/ChatCmd.h"

namespace features::chat {

void ChatController::regist() {
  registHandle(ChatCmd::SEND_MESSAGE, &ChatController::sendMessageHandler);
  registHandle(ChatCmd::RECENT_MESSAGES, &ChatController::recentMessagesHandler);
  registHandle(ChatCmd::PUSH_CHAT_MESSAGE, &ChatController::pushChatMessageHandler);
}

void ChatController::sendMessageHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  // The player's own line is built from the `SentLine` that the request carried, so a request
  // without one adds no line here but is still announced.
  if (const auto sent = answer.sent<SentLine>())
    ChatModel::Ins()->updateVO(ChatUtil::handlerInputTxt(sent->channel, sent->text));
  ChatModel::Ins()->updateSendMessage();
}

// The answer is filed under the channel number sent along with the request, as `ChatWin` does;
// without it the list is dropped.
void ChatController::recentMessagesHandler(const Answer& answer) {
  const auto channel = answer.sent<int>();
  if (answer[0].list() && channel)
    ChatModel::Ins()->updateChatHash(*channel, answer.records<ChatVO>(0));
}

void ChatController::pushChatMessageHandler(const Answer& push) {
  if (const Ref<ChatVO> line = push.record<ChatVO>(0)) ChatModel::Ins()->updateVO(line);
  ChatModel::Ins()->updatePushChatMessage();
}

}  // namespace features::chat
