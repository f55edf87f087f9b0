#pragma once

#include "core/utilities/Pool.h"
#include "game/state/social/ChatUtil.h"

namespace features::chat {

/// The words of one message with their emoticons, wrapped.
class ChatTextItem : public Counted, public IReuseInstance {
 public:
  static constexpr int LINE_HEIGHT = 34;

  ChatTextItem();

  void update(const Ref<ChatVO>& chatVo);
  const Ref<ChatVO>& getChatVO() const { return _chatVO; }
  const Ref<RichText>& render() const { return _text; }

  void setTextWidth(double width) { _text->setSize(width, field().height()); }
  /// No emoticon is higher.
  void setLineHeight(int value) { _text->setLineHeight(value); }
  double textWidth() const { return field().textWidth(); }
  /// Of the words alone: emoticons come to their places only in the next frame.
  double height() const { return field().height(); }

  void revert() override;
  void destroy() override { _text->destroy(); }

 private:
  TextField& field() const { return static_cast<TextField&>(_text->txtRender().render()); }

  const Ref<RichText> _text = make<RichText>();
  Ref<ChatVO> _chatVO;
};

}  // namespace features::chat
