/*
 * Draws the ticker as a single picture and builds the short line that it can show for the world
 * channel. `update` fills pooled items and puts `draw` off through `callLater`, since emoticons
 * reach their places in the next frame. The items stay in `_items` afterwards, because `tapped`
 * finds the sender by their positions, although the player sees just the picture.
 */
#include "features/chat/ChatText.h"

#include "core/time/EnterFrameMgr.h"
#include "game/state/social/ForbidWordUtil.h"
#include "runtime/text/Pattern.h"

namespace features::chat {

ChatText::ChatText() {
  constexpr int Pooled = 20;
  _pool.init(Pooled);
  const auto tappable = make<Container>();
  tappable->addChild(_picture);
  tappable->on(PointerEvent::Click, {this, &ChatText::tapped});
  setContent(tappable);
}

void ChatText::update(const ChatLines& chatVos) {
  clear();
  for (const Ref<ChatVO>& line : chatVos) {
    const Ref<ChatTextItem> item = _items.emplace_back(_pool.getIns());
    item->setTextWidth(rollPort().width);
    item->setLineHeight(ChatTextItem::LINE_HEIGHT);
    if (line->playerId != 0)  // the system may say anything
      line->message = ForbidWordUtil::checkForbidWords1(line->message);
    item->update(line);
    _lines->addChild(item->render());
  }
  Managers::enterframes().callLater({this, &ChatText::draw});
}

void ChatText::draw() {
  if (_items.empty()) return;
  double top = 0;
  for (const Ref<ChatTextItem>& item : _items) {
    item->render()->setY(top);
    top += item->height() + gap;
  }
  const auto pixels = make<BitmapData>(toInt32(rollPort().width), toInt32(std::ceil(top - gap)));
  pixels->draw(*_lines);
  _picture->setBitmapData(pixels);
  contentUpdate();
  setPosition(highest());
}

void ChatText::clear() {
  _lines->removeChildren();
  // `_items` is emptied before the items go back to the pool, so no item is both listed and free.
  for (const Ref<ChatTextItem>& item : std::exchange(_items, {})) _pool.inject(item);
  _picture->setBitmapData(nullptr);
}

void ChatText::tapped(Event& event) {
  const double y = _picture->fromStage({0, static_cast<PointerEvent&>(event).stageY}).y;
  for (const Ref<ChatTextItem>& item : _items) {
    const double top = item->render()->y();
    if (top < y && y < top + item->height())
      return ChatOpenUtil::openAddFreindView(item->getChatVO());
  }
}

void ChatText::destroy() {
  // Items must be back in the pool before the pool is destroyed.
  clear();
  _pool.destroy();
  VScroller::destroy();
}

/// As much of the beginning as one line has room for behind the sender's name, without an
/// emoticon's token that the cut has opened.
static std::string shortened(const std::string& message, const std::string& sender) {
  constexpr std::size_t Line = 22, Longest = 18;
  // Matches an unclosed token at the very end, from "[" through "[Gif" to "[Gif12".
  static const Pattern opened(R"(\[(G(i(f\d{0,2})?)?)?$)");
  // A sender of length 8 leaves room for 14, one of length 2 would leave 20 but is held at 18, and
  // from 22 on nothing is left.
  const std::size_t room = Line - std::min(Line, textLength(sender));
  const std::string text = ChatUtil::beginningOf(message, std::min(room, Longest));
  // A message that wasn't cut keeps a trailing "[", as the player wrote it himself.
  return text == message ? text : opened.replaceAll(text, "");
}

ChatLines newestWorldLine() {
  const ChatLines world = ChatModel::Ins()->getChatArrByChanelType(ChannelType::WORLD);
  if (world.empty()) return {};
  // A new object, so that shortening doesn't touch the message kept in the model.
  const auto line = make<ChatVO>();
  line->channel = ChannelType::WORLD;
  line->playerName = world.back()->playerName;
  line->targetName = world.back()->targetName;
  // Tags go before the cut, which could otherwise leave half a tag behind.
  line->message = shortened(StringUtil::removeHTML(world.back()->message), line->playerName);
  line->message = ChatUtil::handlerChatVO(*line);
  line->playerId = world.back()->playerId;
  return {line};
}

}  // namespace features::chat
