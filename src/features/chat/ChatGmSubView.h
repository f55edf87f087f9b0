#pragma once

#include "game/Words.h"

namespace features::chat {

/// The form for a question to the game master. No command carries one, so it cannot be sent.
class ChatGmSubView : public View {
 public:
  /// `check` leads to the answers.
  explicit ChatGmSubView(const Callback<>& check);

 private:
  void showQuestionText();

  const Skin _skin{*this, "Chat.GmSubView"};
};

class ChatGmResponseSubView : public View {
 public:
  explicit ChatGmResponseSubView(const Callback<>& back) {
    Skin(*this, "Chat.kResponseView").button("back", back);
  }
};

}  // namespace features::chat
