#pragma once

#include "features/chat/ChatTextItem.h"
#include "game/widgets/goods/Grid.h"
#include "ui/pictures/NineGridUtil.h"

namespace features::chat {

/// One message in the chat's window: portrait, name and speech bubble, the player's own on the
/// right.
class ChatComponent : public View {
 public:
  static constexpr const char* COMPLETE = "complete";  ///< it has its size

  ChatComponent();

  void updateVO(const Ref<ChatVO>& chatVO);
  const Ref<ChatVO>& chatVO() const { return _words->getChatVO(); }

  double height() const override { return _height; }

 private:
  static constexpr double MAX_WIDTH = 425, ICON_GAP = 10, BOUNDS_BORDER_WIDTH = 25;
  static constexpr int SYSTEM_TYPE = 7;

  void showSender(const ChatVO& line);
  void takeSide(bool isOwn);
  void fitBubble();
  void tapped();

  const Ref<Grid> _portrait = make<Grid>();
  const Skin _skin{"Chat.ChatComponent"};
  const Ref<ChatTextItem> _words = make<ChatTextItem>();
  NineGridUtil::Panel _bubble;
  bool _isOwn = false;
  double _height = 0;
};

}  // namespace features::chat
