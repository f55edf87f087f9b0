#pragma once

#include <deque>

#include "features/chat/ChatComponent.h"
#include "ui/scroll/OptRoller.h"

namespace features::chat {

/// The messages of one channel, the newest at the end. It follows the end unless the player has
/// scrolled back to read.
class ChatLineList : public View {
 public:
  explicit ChatLineList(int channel);

  /// All lines anew.
  void update();
  /// Lines for the messages that have come since.
  void appendVO();

  double position() const { return _roller->position(); }
  void destroy() override;

 private:
  void lineComplete();
  void stackLines();
  void followEnd(double bottom);
  void dropOldest();

  const int _channel;
  const Skin _skin{*this, "Chat.NoLines"};
  const Ref<VOptRoller> _roller;
  std::deque<Ref<ChatComponent>> _lines;
  ChatLines _known;
  int _unmeasured = 0;  // lines that the layout waits for
  std::optional<double> _lastBottom;
};

}  // namespace features::chat
