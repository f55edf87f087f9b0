/*
 * Lays the emoticons out in a grid of seven columns and reports the one tapped. Pictures and
 * events both count from 1, while the loop counts from 0.
 */
#include "features/chat/ChatGifView.h"

#include "game/state/social/ChatUtil.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace features::chat {
namespace {

/// A square that takes taps, with an emoticon in its middle.
class ChatGif : public View {
 public:
  static constexpr double Side = 72;

  void update(const std::string& gifName) {
    const Ref<Node> face = SymbolLibrary::program().createNode(gifName);
    // A face 48 wide gets 12 on either side; one larger than the square gets a negative offset and
    // sticks out evenly.
    face->setPosition((Side - face->width()) / 2, (Side - face->height()) / 2);
    _cell.root()->addChild(face);
    _cell.root()->setName(gifName);
  }

 private:
  const Skin _cell{*this, "Chat.GifCell"};
};

}  // namespace

ChatGifView::ChatGifView() {
  constexpr int Columns = 7;
  constexpr Point First{5, 6}, Step{ChatGif::Side + 6, ChatGif::Side + 5};
  // For i = 9 the column is 2 and the row 1, so "Chat.Gif10" stands at 5 + 2 * 78 = 161 and 6 + 77
  // = 83.
  for (int i = 0; i < ChatUtil::GIF_MAX_COUNT; ++i) {
    const int column = i % Columns, row = i / Columns;
    const auto cell = make<ChatGif>();
    cell->update("Chat.Gif" + std::to_string(i + 1));
    cell->setPosition(First.x + column * Step.x, First.y + row * Step.y);
    cell->on(PointerEvent::Click, {this, &ChatGifView::chosen, i + 1});
    addChild(cell);
  }
}

void ChatGifView::chosen(int number) {
  setVisible(false);
  dispatch(make<ClickEvent>(GIF_CLICK, "Gif" + std::to_string(number)));
}

}  // namespace features::chat
