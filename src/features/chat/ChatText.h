#pragma once

#include "features/chat/ChatTextItem.h"
#include "ui/scroll/VScroller.h"

namespace features::chat {

/// The ticker: lines of the chat, with forbidden words masked, drawn once into one picture and
/// scrolled to their end. A tap on a line opens its sender's card.
class ChatText : public VScroller {
 public:
  ChatText();

  void update(const ChatLines& chatVos);
  void clear();
  void destroy() override;

  double gap = 0;  ///< between two lines

 private:
  void draw();
  void tapped(Event& event);

  Pool<ChatTextItem> _pool;
  std::vector<Ref<ChatTextItem>> _items;
  const Ref<Container> _lines = make<Container>();  // never on the display
  const Ref<Picture> _picture = make<Picture>();
};

/// The ticker's line about the newest message of the world; none while there is no message.
ChatLines newestWorldLine();

}  // namespace features::chat
