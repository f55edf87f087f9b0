/*
 * Holds a message list for each of the four channels; resetHash creates every key, and later calls
 * ignore a channel that has none.
 */
#include "game/state/social/ChatModel.h"

namespace game {

Ref<ChatModel> ChatModel::Ins() {
  return Managers::models().getInstance<ChatModel>();
}

void ChatModel::resetHash() {
  for (int channel = ChannelType::WORLD; channel <= ChannelType::GM; ++channel)
    _channels[channel] = {};
}

ChatLines ChatModel::getChatArrByChanelType(int chanelType) const {
  return _channels.contains(chanelType) ? _channels.at(chanelType) : ChatLines();
}

void ChatModel::updateChatHash(int chanelType, const ChatLines& arr) {
  if (auto kept = _channels.find(chanelType); kept != _channels.end()) {
    if (chanelType != ChannelType::PRIVATE) kept->second.clear();
    kept->second.insert(kept->second.end(), arr.begin(), arr.end());
  }
  updateChatListInfo();
}

// Sends no update, unlike updateChatHash. A list already over MAX stays that long, since one line
// leaves for each that comes: 35 stay 35.
void ChatModel::updateVO(const Ref<ChatVO>& chatVO) {
  if (!chatVO || !_channels.contains(chatVO->channel)) return;
  ChatLines& lines = _channels[chatVO->channel];
  if (lines.size() >= MAX) lines.erase(lines.begin());
  lines.push_back(chatVO);
}

}  // namespace game
