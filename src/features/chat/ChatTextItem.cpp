#include "features/chat/ChatTextItem.h"

#include "ui/text/FontEmbed.h"

namespace features::chat {

ChatTextItem::ChatTextItem() {
  _text->setHtml(true);
  _text->setDefaultTextFormat({.size = 26, .color = 0x99FF99});
}

void ChatTextItem::update(const Ref<ChatVO>& chatVo) {
  revert();
  _chatVO = chatVo;
  ChatUtil::RichString rich = ChatUtil::getRichString(ChatUtil::tamed(chatVo->message));
  const bool hasGlyphs = FontEmbed::hasGlyphs(rich.text);
  FontEmbed::setFont(hasGlyphs, field());
  _text->append(FontEmbed::getHtml(rich.text, hasGlyphs), std::move(rich.elements), true);
}

void ChatTextItem::revert() {
  _text->clear();
  _chatVO = nullptr;
}

}  // namespace features::chat
