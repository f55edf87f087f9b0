/*
 * Keeps the rows of one channel and stacks them once they are measured. `appendVO` makes rows for
 * messages not yet in `_known`, each row reports `COMPLETE` later, and the last report starts
 * `stackLines`, which places the rows and then decides whether to scroll.
 */
#include "features/chat/ChatLineList.h"

#include "game/state/player/UserModel.h"
#include "game/widgets/Discard.h"

namespace features::chat {
namespace {

constexpr Rect LinePort{33, 135, 577, 510};

/// As high as it is told: lines outside the port are hidden, and still count.
class ChatCanvas : public VOptCanvas {
 public:
  double height() const override { return stacked; }
  double stacked = 0;
};

}  // namespace

ChatLineList::ChatLineList(int channel)
    : _channel(channel), _roller(make<VOptRoller>(make<ChatCanvas>())) {
  _roller->setPosition(LinePort.x, LinePort.y);
  _roller->setSize(LinePort.width, LinePort.height);
  addChild(_roller);
}

void ChatLineList::update() {
  while (!_lines.empty()) dropOldest();
  // With nothing known, the whole channel counts as new for `appendVO`.
  _known.clear();
  _unmeasured = 0;
  appendVO();
  // Without rows no `COMPLETE` will come, so the empty notice has to be brought up from here.
  if (_lines.empty()) stackLines();
}

void ChatLineList::appendVO() {
  ChatLines all = ChatModel::Ins()->getChatArrByChanelType(_channel);
  const ChatLines fresh = ChatUtil::filtrateChatVO(_known, all);
  _known = std::move(all);
  // Skips the oldest of a large batch, which would be dropped again at once: were `MAX` 50, 70 new
  // messages would skip 20. The inner `min` keeps the unsigned difference from wrapping below
  // zero.
  const std::size_t tooMany = fresh.size() - std::min(fresh.size(), ChatModel::MAX);
  for (const Ref<ChatVO>& message : std::span(fresh).subspan(tooMany)) {
    const Ref<ChatComponent> line = _lines.emplace_back(make<ChatComponent>());
    line->on(ChatComponent::COMPLETE, {this, &ChatLineList::lineComplete});
    line->updateVO(message);
    // Relies on `COMPLETE` coming after this loop; an earlier one would find the count too low.
    ++_unmeasured;
  }
}

void ChatLineList::lineComplete() {
  if (--_unmeasured == 0) stackLines();
}

void ChatLineList::stackLines() {
  constexpr double Top = 20, Gap = 5;
  while (_lines.size() > ChatModel::MAX) dropOldest();
  auto& canvas = static_cast<ChatCanvas&>(*_roller->canvas());
  canvas.stacked = Top;
  for (const Ref<ChatComponent>& line : _lines) {
    line->setY(canvas.stacked);
    canvas.stacked += line->height() + Gap;
    if (!line->parent()) canvas.addChild(line);
  }
  _skin.show("empty", _lines.empty());
  _roller->contentUpdate();
  if (!_lines.empty()) followEnd(std::max(0.0, canvas.stacked - LinePort.height));
  // Comes after the scrolling, because it needs the final position to tell which rows are in the
  // port.
  canvas.checkItems({0, position(), LinePort.width, LinePort.height});
}

// With the last end at 190, a position of 150 still follows and one of 100 counts as reading. The
// player's own newest message scrolls down regardless. While he reads, `_lastBottom` stays as it
// was, so growth below him doesn't alter the distance.
void ChatLineList::followEnd(double bottom) {
  constexpr double NearTheEnd = 50;
  const bool isReading = _lastBottom && *_lastBottom - position() > NearTheEnd;
  if (isReading && _lines.back()->chatVO()->playerName != UserModel::getIns()->playerName) return;
  _roller->setPosition(bottom);
  _lastBottom = bottom;
}

void ChatLineList::dropOldest() {
  discard(_lines.front());
  _lines.pop_front();
}

void ChatLineList::destroy() {
  while (!_lines.empty()) dropOldest();
  View::destroy();
}

}  // namespace features::chat
