#include "features/chat/ChatTextItem.h"

#include "ui/text/FontEmbed.h"

namespace features::chat {

ChatTextItem::ChatTextItem() {
  _text->setHtml(true);
  _text->setDefaultTextFormat({.size = 26, .color = 0x99FF99});
}

void ChatTextItem::update(const Ref<ChatVO>& chatVo) {
  constexpr std::size_t Longest = 180;  // a bubble of so many characters still fits the window
  revert();
  _chatVO = chatVo;
  ChatUtil::RichString rich = ChatUtil::getRichString(ChatUtil::tamed(chatVo->message, Longest));
  rich.text = ChatUtil::tamed(rich.text, Longest);  // a token may have hidden a tag
  const bool hasGlyphs = FontEmbed::hasGlyphs(rich.text);
  FontEmbed::setFont(hasGlyphs, field());
  _text->append(FontEmbed::getHtml(rich.text, hasGlyphs), std::move(rich.elements), true);
}

void ChatTextItem::revert() {
  _text->clear();
  _chatVO = nullptr;
}

}  // namespace features::chat
