/*
 * Fills one chat row and lays it out in two steps. `updateVO` sets the sender, the words and, the
 * first time, the side; the bubble depends on the measured text, so `fitBubble` is put off through
 * `callLater`. That second step sets `_height` and raises `COMPLETE`, and a new row's `height()`
 * is 0 until then, so an owner that stacks rows has to wait for the event.
 */
#include "features/chat/ChatComponent.h"

#include "core/time/EnterFrameMgr.h"
#include "data/types/ColorType.h"
#include "data/types/ItemType.h"
#include "game/state/Texts.h"
#include "game/state/player/UserModel.h"

namespace features::chat {

ChatComponent::ChatComponent() {
  constexpr int PlainBorder = 5, WrapWidth = 407;
  _portrait->setBorder(PlainBorder);
  addChild(_portrait);
  addChild(_skin.root());
  _skin.root()->addChild(_words->render());
  _words->setTextWidth(WrapWidth);
  _words->setLineHeight(ChatTextItem::LINE_HEIGHT);
  on(PointerEvent::Click, {this, &ChatComponent::tapped});
}

void ChatComponent::updateVO(const Ref<ChatVO>& chatVO) {
  const Ref<UserModel> user = UserModel::getIns();
  const bool isOwn = chatVO->playerId == user->playerId;
  if (isOwn && chatVO->channel == ChannelType::PRIVATE)
    chatVO->vipLevel = toInt32(user->getAttributeValue(PlayerAttributeKeys::VIP_LEVEL));
  showSender(*chatVO);
  _words->update(chatVO);
  // A null `_bubble` marks the first update. The side is taken once, so a row has to stay with
  // messages of the same side.
  if (!_bubble) takeSide(isOwn);
  Managers::enterframes().callLater({this, &ChatComponent::fitBubble});
}

void ChatComponent::showSender(const ChatVO& line) {
  constexpr std::size_t LongestName = 16;
  // Cut first and escaped afterwards: the other way round, the cut could split an entity such as
  // `&amp;`.
  std::string name = StringUtil::escapeHTML(ChatUtil::beginningOf(line.playerName, LongestName));
  if (line.playerId == 0) {
    _portrait->setSource("resource/img/ui/activity/0.img");
    _portrait->setBorder(SYSTEM_TYPE);
    name = colored(name, SYSTEM_TYPE);
  } else {
    _portrait->setImgSource(ItemType::CARD, line.icon);
  }
  _skin.text("playerName")->setHtmlText(name);
  // Level 0 goes to frame 1 and is hidden, level 3 shows frame 4.
  _skin.part("vipMC")->gotoAndStop(line.vipLevel + 1);
  _skin.show("vipMC", line.vipLevel > 0);
}

void ChatComponent::takeSide(bool isOwn) {
  constexpr double OwnPortrait = 445, BubbleTop = 6, WordsTop = 10.75;
  _isOwn = isOwn;
  _bubble = NineGridUtil::getChatMsgBorder(isOwn ? "R" : "L");
  _bubble->setY(BubbleTop);
  _skin.root()->addChildAt(_bubble, 0);
  _words->render()->setY(WordsTop);
  const Ref<Clip> badge = _skin.part("vipMC");
  // Centres the badge on the portrait's edge that faces the bubble: the left one at 445 for the
  // player's own row, the right one at `Grid::WIDTH` for others.
  badge->setX((isOwn ? OwnPortrait : Grid::WIDTH) - badge->width() / 2);
  if (!isOwn) return;
  _portrait->setX(OwnPortrait);
  const Ref<EmfontTF> name = _skin.text("playerName");
  name->setX(OwnPortrait + Grid::WIDTH - name->width());
}

// A text 300 wide gives a bubble of 325; one of 410 would give 435 and is held at 425. On the
// player's own side the 325 wide bubble starts at 445 - 10 - 325 = 110, and its words at 117.
void ChatComponent::fitBubble() {
  constexpr double OwnIndent = 7, OthersIndent = 15, Padding = 10;
  constexpr double ClearFoot = 28;  // of the bubble's picture
  const double width = std::min(_words->textWidth() + BOUNDS_BORDER_WIDTH, MAX_WIDTH);
  _bubble->setSize(width, _words->height() + Padding + ClearFoot);
  _bubble->setX(_isOwn ? _portrait->x() - ICON_GAP - width : Grid::WIDTH + ICON_GAP);
  _words->render()->setX(_bubble->x() + (_isOwn ? OwnIndent : OthersIndent));
  const Ref<EmfontTF> name = _skin.text("playerName");
  // The foot belongs to the picture but not to the row's height, so the next row may overlap it. A
  // short message still leaves room for the name.
  _height = std::max(_bubble->y() + _bubble->height() - ClearFoot, name->y() + name->height());
  dispatch(make<Event>(COMPLETE));
}

void ChatComponent::tapped() {
  if (chatVO() && chatVO()->playerId != 0) ChatOpenUtil::openAddFreindView(chatVO());
}

}  // namespace features::chat
