/*
 * Runs the page of a chat channel: its lines, the input field and the buttons for sending,
 * emoticons and the portrait. Text passes from the field through send, which strips and checks it
 * before the request; target names the recipient, which only the private page fills in. The length
 * limit is kept in several places, because emoticons enter the field as text without being typed.
 */
#include "features/chat/ChatBaseView.h"

#include "data/tables/ForbidWordMgr.h"
#include "features/chat/ChatChangeIconWin.h"
#include "features/chat/ChatController.h"
#include "features/chat/ChatMscWin.h"
#include "game/widgets/SkinParts.h"
#include "net/commands/ChatCmd.h"

namespace features::chat {
namespace {

constexpr int SaySomething = 6500, Forbidden = 6501, NameHint = 6506, TooLong = 6511;

}  // namespace

ChatBaseView::ChatBaseView(const std::string& skinName, int channel, Skin::Path inputName)
    : _skin(*this, skinName),
      _channel(channel),
      _lines(make<ChatLineList>(channel)),
      _input(make<InputEmfontTF>(_skin.part<TextField>(inputName))) {
  addChild(_lines);
  keepWith(_skin, _input);
  _input->tf()->setMaxChars(MostCharacters);
  _input->tf()->on(TextInputEvent::Input, {this, &ChatBaseView::cutBeforeTyping});
  _skin.button("send", {this, &ChatBaseView::send});
  _skin.button("gif", {this, &ChatBaseView::showGif});
  _skin.button("changeIcon", {this, &ChatBaseView::showChangeIconWin});

  const Ref<Button> soundBtn = _skin.button("soundBtn");
  soundBtn->on(PointerEvent::Down, {this, &ChatBaseView::listenToVoice});
  soundBtn->on(PointerEvent::Up, [] { ChatMscUtil::iosMscEnd(); });
  soundBtn->setVisible(false);  // no platform recognises speech for us
}

void ChatBaseView::send() {
  const std::string typed = _input->text(), text = StringUtil::removeHTML(typed);
  const ForbidWordMgr& words = ForbidWordMgr::instance();
  if (text.empty()) return TipsView::showTips(textOf(SaySomething));
  // Both forms are checked: a word split by markup shows up only in the stripped text, and one
  // inside a tag only in what was typed.
  if (words.hasForbid(typed) || words.hasForbid(text)) return TipsView::showTips(textOf(Forbidden));
  // The field is cleared before the request goes out; text is a separate copy and is not affected.
  _input->setText("");
  requestWith(SentLine{_channel, text}, ChatCmd::SEND_MESSAGE, _channel, text, target());
}

/// An emoticon's token may have taken the text beyond its limit.
void ChatBaseView::cutBeforeTyping() {
  if (_input->tf()->length() > MostCharacters)
    _input->setText(ChatUtil::beginningOf(_input->text(), MostCharacters));
}

void ChatBaseView::showGif() {
  if (!_chatGifView) {
    addChild(_chatGifView = make<ChatGifView>());
    _chatGifView->on(ChatGifView::GIF_CLICK, {this, &ChatBaseView::insertGif});
    // A new panel starts hidden so that the toggle at the end shows it on the first tap.
    hideGif();
  }
  const Ref<Node> button = _skin.button("gif");
  // Set on each tap, so that the panel's bottom edge meets the top of the button.
  _chatGifView->setPosition(button->x(), button->y() - _chatGifView->height());
  _chatGifView->setVisible(!_chatGifView->visible());
}

void ChatBaseView::hideGif() const {
  if (_chatGifView) _chatGifView->setVisible(false);
}

void ChatBaseView::insertGif(Event& event) {
  // Only a full field refuses. At 29 characters a longer token still goes in whole, and
  // cutBeforeTyping trims the excess at the next input.
  if (_input->tf()->length() >= MostCharacters)
    return TipsView::showTips(textOf(TooLong, MostCharacters));
  // The cast holds only while GIF_CLICK is sent as a ClickEvent.
  ChatUtil::insetGif(*_input->tf(), static_cast<ClickEvent&>(event).param.text());
}

void ChatBaseView::showChangeIconWin() {
  Managers::windows().open<ChatChangeIconWin>();
}

void ChatBaseView::listenToVoice() {
  Managers::windows().open<ChatMscWin>(_input);
}

ChatPrivateChatSubView::ChatPrivateChatSubView()
    : ChatBaseView("Chat.PrivateChatSubView", ChannelType::PRIVATE, "inputInfo") {
  _partner->showHint(textOf(NameHint));
}

void ChatPrivateChatSubView::setPartner(const std::string& name) {
  _partner->setText(name);
  _name = name;
  // Read back from the field, which may not return the name exactly as it was set.
  _shownName = _partner->text();
}

// As long as the field is untouched, the exact name is used, including signs the field does not
// show. Once the player edits it, what he typed counts.
std::string ChatPrivateChatSubView::target() const {
  const std::string typed = _partner->text();
  return typed == _shownName ? _name : typed;
}

}  // namespace features::chat
