/*
 * Switches between the chat's pages and passes model updates to the one shown. A tab tap or
 * `switchTo` leads through `onButtonGroupHandler` to `showPage`, and a newly shown channel then
 * asks for its recent messages. Hidden pages get no updates, which is why that request is repeated
 * on each return.
 */
#include "features/chat/ChatWin.h"

#include "features/chat/ChatGmSubView.h"
#include "game/state/Answer.h"
#include "net/commands/ChatCmd.h"

namespace features::chat {

ChatWin::ChatWin(int channelType, const std::string& partner) : BaseEquipAlertWin("Chat.ChatView") {
  _panel.closeButton("close");
  // Qualified, because a virtual call from a constructor can't reach a derived class anyway.
  ChatWin::switchTo(channelType, partner);
}

void ChatWin::switchTo(int tab, const std::string& partner) {
  // Must be set before `select`, whose handler reads it.
  _partner = partner;
  _tabs->select(tab);
}

void ChatWin::onButtonGroupHandler(int tab) {
  if (tab < World || tab > GameMaster) return;
  if (channelPage()) channelPage()->hideGif();
  const Ref<View> before = _shown;
  showPage(tab);
  // The partner is handed over once; coming back to the tab later keeps whomever the page has
  // then.
  if (tab == Private && !_partner.empty())
    _shown.as<ChatPrivateChatSubView>()->setPartner(std::exchange(_partner, ""));
  // Tapping the tab of the page already shown sends no second request.
  if (const Ref<ChatBaseView> page = channelPage(); page && _shown != before)
    requestWith(page->channel(), ChatCmd::RECENT_MESSAGES, page->channel());
}

Ref<View> ChatWin::makePage(int page) {
  switch (page) {
    case World:
      return make<ChatWorldSubView>();
    case Private:
      return make<ChatPrivateChatSubView>();
    case Alliance:
      return make<ChatArmyGroupSubView>();
    case GameMaster:
      return make<ChatGmSubView>(Callback<>{this, &ChatWin::showPage, Answers});
    default:
      return make<ChatGmResponseSubView>(Callback<>{this, &ChatWin::showPage, GameMaster});
  }
}

void ChatWin::showPage(int page) {
  if (!_pages[page]) _panel.root()->addChild(_pages[page] = makePage(page));
  if (_shown) _shown->setVisible(false);
  _shown = _pages[page];
  _shown->setVisible(true);
}

// Null for the game master's two pages, which aren't a `ChatBaseView`.
Ref<ChatBaseView> ChatWin::channelPage() const {
  return _shown.as<ChatBaseView>();
}

void ChatWin::updateData(const Topics& typeStack) {
  const Ref<ChatBaseView> page = channelPage();
  if (!page) return;
  // Rebuilding takes in new messages as well, so appending after it would be needless.
  if (typeStack.contains(UpdateType::UPDATE_LIST_CHATINFO)) return page->lines().update();
  if (typeStack.containsAny(
          {UpdateType::UPDATE_PUSH_CHAT_MESSAGE, UpdateType::UPDATE_SEND_MESSAGE}))
    page->lines().appendVO();
}

}  // namespace features::chat
