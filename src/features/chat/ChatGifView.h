#pragma once

#include "game/Words.h"

namespace features::chat {

/// The emoticons to choose from. A tap on one raises `GIF_CLICK` with its name, as "Gif12", and
/// hides them.
class ChatGifView : public View {
 public:
  static constexpr const char* GIF_CLICK = "gifClick";

  ChatGifView();

 private:
  void chosen(int number);

  const Skin _skin{*this, "Chat.GifView"};
};

}  // namespace features::chat
