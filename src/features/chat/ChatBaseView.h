#pragma once

#include "features/chat/ChatGifView.h"
#include "features/chat/ChatLineList.h"
#include "game/widgets/inputs/InputText.h"

namespace features::chat {

/// The page of one channel: its lines, and the means to write one.
class ChatBaseView : public View {
 public:
  int channel() const { return _channel; }
  ChatLineList& lines() const { return *_lines; }
  void hideGif() const;

 protected:
  ChatBaseView(const std::string& skinName, int channel, Skin::Path inputName);
  /// The name of whom a message is for.
  virtual std::string target() const { return ""; }

  const Skin _skin;

 private:
  static constexpr int MostCharacters = 30;

  void send();
  void cutBeforeTyping();
  void showGif();
  void insertGif(Event& event);
  void showChangeIconWin();
  void listenToVoice();

  const int _channel;
  const Ref<ChatLineList> _lines;
  const Ref<InputEmfontTF> _input;
  Ref<ChatGifView> _chatGifView;
};

class ChatWorldSubView : public ChatBaseView {
 public:
  ChatWorldSubView() : ChatBaseView("Chat.WorldSubView", ChannelType::WORLD, "input") {}
};

class ChatArmyGroupSubView : public ChatBaseView {
 public:
  ChatArmyGroupSubView() : ChatBaseView("Chat.ArmyGroupSubView", ChannelType::ALLIANCE, "input") {}
};

class ChatPrivateChatSubView : public ChatBaseView {
 public:
  ChatPrivateChatSubView();
  void setPartner(const std::string& name);

 private:
  std::string target() const override;

  const Ref<InputText> _partner = inputIn(_skin, "inputName");
  std::string _name, _shownName;  // of the partner that was set; signs that nobody sees may differ
};

}  // namespace features::chat
