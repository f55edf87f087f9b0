#pragma once

#include "game/state/social/ChatModel.h"
#include "ui/richtext/RichText.h"

namespace game {

/// The texts of the chat. An emoticon travels as a token, "[Gif1]" to "[Gif35]".
struct ChatUtil {
  static constexpr int GIF_MAX_COUNT = 35;

  /// The html line of a message, as the ticker shows it.
  static std::string handlerChatVO(const ChatVO& vo);
  /// What the player said, as a record. Only the world's and the alliance's have a channel.
  static Ref<ChatVO> handlerInputTxt(int type, const std::string& info);
  /// Those of the second list that the first lacks.
  static ChatLines filtrateChatVO(const ChatLines& oldChatVO, ChatLines newChatoVO);

  /// Html that a stranger wrote, made fit to show: no longer than that, in one paragraph, and
  /// without the tags that could change its size or characters written as numbers.
  static std::string tamed(std::string_view html, std::size_t longest);
  /// The first so many 16-bit units, less half a character.
  static std::string beginningOf(std::string_view text, std::size_t length);

  /// Puts the token of "Gif12" in at the caret.
  static void insetGif(TextField& inputText, const std::string& gif);
  struct RichString {
    std::string text;  ///< without its tokens
    std::vector<RichElement> elements;
  };
  static RichString getRichString(const std::string& serverStr);
  static std::string calGifPlaceholder(std::string_view str, std::string_view placeholder);
};

/// What the chat's window lets the opener do.
class IChatWin {
 public:
  virtual ~IChatWin() = default;
  virtual void switchTo(int tab, const std::string& partner) = 0;
};

struct ChatOpenUtil {
  /// Opens the window on a channel, or switches the open one to it. A partner is for the private
  /// one.
  static void openChatWin(int type = ChannelType::WORLD, const std::string& partner = {});
  /// The card of whoever wrote that, unless it was the player.
  static void openAddFreindView(const Ref<ChatVO>& chatVO);
};

}  // namespace game
