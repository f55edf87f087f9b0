#pragma once

#include "game/Words.h"
#include "records/Social.h"

namespace game {

struct ChannelType {
  enum : int { WORLD = 1, PRIVATE = 2, ALLIANCE = 3, GM = 4 };
};

using ChatLines = std::vector<Ref<ChatVO>>;

/// The recent messages of each channel, the oldest first.
class ChatModel : public Model {
 public:
  static constexpr std::size_t MAX = 30;  ///< single messages make no list longer
  static inline std::string MscTmp;       ///< what the voice input has recognised
  static Ref<ChatModel> Ins();

  ChatModel() { resetHash(); }
  void resetHash();

  /// Empty for what is no channel.
  ChatLines getChatArrByChanelType(int chanelType) const;
  /// What the server sent takes the place of the channel's list; private messages are appended.
  void updateChatHash(int chanelType, const ChatLines& arr);
  void updateVO(const Ref<ChatVO>& chatVO);

  void updateChatListInfo() { updateData({UpdateType::UPDATE_LIST_CHATINFO}); }
  void updateSendMessage() { updateData({UpdateType::UPDATE_SEND_MESSAGE}); }
  void updatePushChatMessage() { updateData({UpdateType::UPDATE_PUSH_CHAT_MESSAGE}); }

 private:
  std::map<int, ChatLines> _channels;
};

}  // namespace game
