/*
 * Turns chat records into html lines and the player's input into records, and works out where
 * emoticons stand in a text. insetGif writes emoticon tokens, and one pattern finds them again for
 * calGifPlaceholder and getRichString. tamed cuts a text with beginningOf before it strips the
 * tags. ChatOpenUtil gives the window a tab number, which is the channel less one.
 */
#include "game/state/social/ChatUtil.h"

#include "core/utilities/Split.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "runtime/display/Stage.h"
#include "runtime/text/Pattern.h"
#include "runtime/text/StyledText.h"

namespace game {
namespace {

/// Opens a colour and leaves it open.
std::string linkedName(double id, const std::string& name, bool isOwnName) {
  constexpr int You = 6508;
  const char* colour = id == UserModel::getIns()->playerId ? "ffffff" : "ff00";
  return StringUtil::replaceWidthPoundSign("<font color='###1'><a href='event:#2'>#3</a>", colour,
                                           id,
                                           isOwnName ? textOf(You) : StringUtil::escapeHTML(name));
}

/// A template's marks are all found first, so that none that a player typed is filled.
template <class... T>
std::string filledLine(int textId, const T&... pieces) {
  return StringUtil::replaceWidthPoundSign(textOf(textId), pieces...);
}

const Pattern& gifToken() {
  // Takes 1 to 35 without leading zeros, so [Gif36] and [Gif07] stay ordinary text. GIF_MAX_COUNT
  // has to agree with it.
  static const Pattern token(R"(\[Gif([12][0-9]|3[0-5]|[1-9])\])");
  return token;
}

}  // namespace

std::string ChatUtil::handlerChatVO(const ChatVO& vo) {
  constexpr int Says = 6509, Whispers = 6510;
  const std::string& own = UserModel::getIns()->playerName;
  const std::string sender =
      linkedName(vo.playerId, vo.playerName, vo.playerName == own) + "</font>";
  const std::string message = "<font color='#ffff00'>" + vo.message + "</font>";
  if (vo.channel == ChannelType::WORLD || vo.channel == ChannelType::ALLIANCE)
    return filledLine(Says, sender, message);
  if (vo.channel != ChannelType::PRIVATE) return "";
  // In a whisper to oneself only the sender gets the text of You; the addressee keeps the name.
  const std::string addressee =
      linkedName(vo.targetId, vo.targetName, vo.playerName != own && vo.targetName == own);
  // linkedName left the addressee's colour open. With the marks in order, the template's words
  // after the addressee take that colour until the third piece closes it, and those before are in
  // f986ff.
  return filledLine(Whispers, sender + "<font color='#f986ff'>", "</font>" + addressee,
                    "</font>" + message);
}

Ref<ChatVO> ChatUtil::handlerInputTxt(int type, const std::string& info) {
  const Ref<UserModel> user = UserModel::getIns();
  auto line = make<ChatVO>();
  line->icon = user->userIcon();
  if (type != ChannelType::WORLD && type != ChannelType::ALLIANCE) return line;
  line->channel = type;
  line->playerId = user->playerId;
  line->playerName = user->playerName;
  line->vipLevel = toInt32(user->getAttributeValue(PlayerAttributeKeys::VIP_LEVEL));
  line->message = info;
  return line;
}

ChatLines ChatUtil::filtrateChatVO(const ChatLines& oldChatVO, ChatLines newChatoVO) {
  std::erase_if(newChatoVO,
                [&](const Ref<ChatVO>& line) { return std::ranges::count(oldChatVO, line) > 0; });
  return newChatoVO;
}

// The cut comes first and may split a tag, so the pattern's closing bracket is optional and the
// broken rest goes too. Stripping repeats until a pass changes nothing: "<<p>p>" becomes "<p>",
// then empty. It ends because each pass that changes the text shortens it.
std::string ChatUtil::tamed(std::string_view html, std::size_t longest) {
  static const Pattern unwanted(
      R"(<(?!/?[biu]>|/font>|/a>|font color=['"]#[0-9a-fA-F]+['"]>|a href='event:\w*'>)/?[a-zA-Z][^>]*>?)"
      R"(|&#\w*;)");
  static const Pattern lineBreak("[\n\v\f\r]|\u0085|\u2028|\u2029");
  std::string text = lineBreak.replaceAll(beginningOf(html, longest), " ");
  // What stands around a tag may make a new one once that is gone
  for (std::string before; before != text;) text = unwanted.replaceAll(before = text, "");
  return text;
}

std::string ChatUtil::beginningOf(std::string_view text, std::size_t length) {
  std::u16string units = runtime::shownUnits(text).substr(0, length);
  // A last unit that is only the first half of a pair would not convert to a character. A letter
  // and an emoji cut at 2 leave just the letter.
  if (!units.empty() && isHighSurrogate(units.back())) units.pop_back();
  return toUtf8(units);
}

void ChatUtil::insetGif(TextField& inputText, const std::string& gif) {
  const std::string token = "[" + gif + "]";
  // Counts bytes, which match characters as long as the token is ASCII: [Gif12] moves the caret by
  // 7.
  const int caret = inputText.caretIndex(), behind = caret + static_cast<int>(token.size());
  inputText.replaceText(caret, caret, token);
  if (inputText.stage()) inputText.stage()->setFocus(&inputText);
  inputText.setSelection(behind, behind);
}

// The text keeps its html, while positions are counted without it. A \x01 in the message becomes a
// space first, or it would pass for a token's border and shift the pieces.
ChatUtil::RichString ChatUtil::getRichString(const std::string& serverStr) {
  RichString rich{calGifPlaceholder(serverStr, "")};
  // Between two of these stands the number of a token
  const std::string marked = gifToken().replaceAll(
      Pattern("\x01").replaceAll(StringUtil::removeHTML(serverStr), " "), "\x01$1\x01");
  const std::vector<std::string> pieces = split(marked, '\x01');
  int index = 0;
  // Odd pieces are token numbers: "Hi[Gif3]yo[Gif12]" gives Hi, 3, yo, 12 and an empty rest, so
  // Chat.Gif3 stands at 2 and Chat.Gif12 at 4.
  for (std::size_t i = 1; i < pieces.size(); i += 2) {
    index += static_cast<int>(textLength(pieces[i - 1]));
    rich.elements.push_back({"Chat.Gif" + pieces[i], index});
  }
  return rich;
}

std::string ChatUtil::calGifPlaceholder(std::string_view str, std::string_view placeholder) {
  return gifToken().replaceAll(str, placeholder);
}

void ChatOpenUtil::openChatWin(int type, const std::string& partner) {
  if (const auto open = pages::chat.view().as<IChatWin>()) return open->switchTo(type - 1, partner);
  pages::chat.open(type - 1, partner);
}

void ChatOpenUtil::openAddFreindView(const Ref<ChatVO>& chatVO) {
  if (chatVO->playerId != UserModel::getIns()->playerId) pages::chatCard.open(chatVO);
}

}  // namespace game
