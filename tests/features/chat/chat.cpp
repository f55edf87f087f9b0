/*
 * Tests the chat from the parsing of a single line up to two clients talking through one server.
 * Lines made by lineOf() go either straight into ChatUtil and the line components or, through
 * hear(), into ChatModel and on to the open screen, while scripts type and tap as the player
 * would. ChatModel holds the lines of each channel, so expectations on counts depend on what a
 * test has heard or sent before.
 */
#include <gmock/gmock.h>

#include "HostileLines.h"
#include "features/chat/ChatLineList.h"
#include "features/chat/ChatText.h"
#include "game/state/player/UserModel.h"
#include "game/state/social/ForbidWordUtil.h"
#include "net/ShortlinkSocket.h"
#include "net/commands/ChatCmd.h"
#include "support/GameTest.h"

namespace features::chat {
namespace {

// The name carries an open tag on purpose, so a test that leaves it alone also checks that names
// are not read as markup. The id 7 stands for a stranger.
Ref<ChatVO> lineOf(const std::string& message, int channel = ChannelType::WORLD) {
  auto line = make<ChatVO>();
  line->channel = channel;
  line->playerId = 7;
  line->playerName = "<b>x";
  line->message = message;
  return line;
}

struct Chat : support::GameTest {
  // The model takes the line first and then announces it; run() lets the screen catch up before
  // anything is measured.
  void hear(const Ref<ChatVO>& line) {
    ChatModel::Ins()->updateVO(line);
    ChatModel::Ins()->updatePushChatMessage();
    run();
  }
  // Looked up at each call and only usable while the chat is open: without a list at(0) throws.
  ChatLineList& lines() { return dynamic_cast<ChatLineList&>(*sight().find("ChatLineList").at(0)); }
  static std::size_t kept(int channel) {
    return ChatModel::Ins()->getChatArrByChanelType(channel).size();
  }
};

TEST_F(Chat, KeepsHostileLinesWithinTheWindow) {
  for (const std::string& message : HostileLines) {
    const auto line = make<ChatComponent>();
    const Ref<ChatVO> said = lineOf(message);
    // The same text serves as name and as message, because both are supplied by the sender and
    // both end up in the line.
    said->playerName = message;
    line->updateVO(said);
    run();
    EXPECT_LE(line->width(), 577) << message.substr(0, 40);
    EXPECT_LE(line->height(), 510) << message.substr(0, 40);
    line->destroy();
  }
}

/// Another player, on a connection of their own to the same server.
class Partner : public Counted {
 public:
  Partner(int port, double playerId) : _line(make<net::ShortlinkSocket>("127.0.0.1", port)) {
    _line->setReceive({this, &Partner::receive});
    _line->setSilentState(false);
    _line->setCloseState(false);
    _line->updateSessionId(toInt32(playerId));
  }
  // The line is closed together with the partner, as it holds a handler that points to him.
  ~Partner() override { _line->destroy(); }

  void say(int channel, const std::string& words, const std::string& target = "") {
    _line->send(ChatCmd::SEND_MESSAGE, list(channel, words, target), {}, false);
  }

  std::vector<std::string> heard;

 private:
  // Keeps only pushed chat messages; answers to his own commands pass by unnoticed.
  void receive(int cmd, const Message& message) {
    if (cmd == ChatCmd::PUSH_CHAT_MESSAGE)
      heard.push_back(message.serverData()->at(0).as<ChatVO>()->message);
  }

  const Ref<net::ShortlinkSocket> _line;
};

TEST_F(Chat, TwoPlayersTalkThroughOneServer) {
  // The tables are held just while the partner is created and are given back at the end of the
  // lambda, before his connection begins to talk.
  const double partnerId = [this] {
    const server::OwnTables tables = gameServer().useTables();
    return gameServer().players.create("partner", "云中子", 1)->id;
  }();
  const auto partner = make<Partner>(gameServer().port(), partnerId);
  const std::string ownName = player().name;
  play("tap MainScene/chat \n wait 青衫客");
  partner->say(ChannelType::WORLD, "有人吗");
  play("wait 云中子 \n tap input \n type 在呢 \n tap send");
  partner->say(ChannelType::PRIVATE, "悄悄话", ownName);
  run();
  // His own world line is not pushed back to him, but his whisper is. The order is that of
  // sending.
  EXPECT_EQ(partner->heard, (std::vector<std::string>{"在呢", "悄悄话"}));
  const auto whispers = ChatModel::Ins()->getChatArrByChanelType(ChannelType::PRIVATE);
  // Has to stop the test, since front() on an empty list is undefined.
  ASSERT_EQ(whispers.size(), 1);
  EXPECT_EQ(whispers.front()->message, "悄悄话");
}

// A place is the number of visible characters before the emoticon, counted after earlier marks are
// taken out: in ab[Gif12]cd[Gif3]ef they are 2 and 4. Tags do not count, and 好 counts as one
// despite its three bytes. Marks such as [Gif36], [Gif0], [Gif05] and [gif3] are no emoticons and
// stay in the text.
TEST_F(Chat, PlacesEmoticonsAmongTheCharactersThatShow) {
  struct Case {
    const char *message, *text;
    std::vector<int> places;
  };
  for (const Case& row :
       {Case{"ab[Gif12]cd[Gif3]ef", "abcdef", {2, 4}},
        Case{"[Gif35][Gif36][Gif0][Gif05][gif3]", "[Gif36][Gif0][Gif05][gif3]", {0}},
        Case{"<b>好</b>[Gif7]", "<b>好</b>", {1}}}) {
    const ChatUtil::RichString rich = ChatUtil::getRichString(row.message);
    std::vector<int> places;
    for (const RichElement& element : rich.elements) places.push_back(element.index);
    EXPECT_EQ(rich.text, row.text);
    EXPECT_EQ(places, row.places) << row.message;
  }
}

TEST_F(Chat, MasksWholeForbiddenWordsOnly) {
  // The four characters 外挂私服 shrink to a single pair of stars, so the result does not keep the
  // length of the message.
  EXPECT_EQ(ForbidWordUtil::checkForbidWords1("卖外挂私服 加微 代练"), "卖** 加微 **");
  EXPECT_TRUE(ForbidWordUtil::hasForbidWords("卖外挂"));
  EXPECT_FALSE(ForbidWordUtil::hasForbidWords("加微"));
}

TEST_F(Chat, NamesThePlayerAsYouAndFillsNoMarkOfAStranger) {
  // Both message and name look like marks of the template. They must come out as written, with the
  // bracket escaped, while the player's own name is replaced by 你.
  const Ref<ChatVO> line = lineOf("#1", ChannelType::PRIVATE);
  line->playerName = "<#3";
  line->targetId = player().id;
  line->targetName = player().name;
  EXPECT_EQ(ChatUtil::handlerChatVO(*line),
            "<font color='#ff00'><a href='event:7'>&lt;#3</a></font><font color='#f986ff'>悄悄对"
            "</font><font color='#ffffff'><a href='event:" +
                numberToText(player().id) + "'>你</a>说：</font><font color='#ffff00'>#1</font>");
}

TEST_F(Chat, WhispersToWhomItWasOpenedForThoughHisNameLooksLikeAnother) {
  std::string target;
  gameServer().answers[ChatCmd::SEND_MESSAGE] = [&](server::Request& request) {
    target = request[2].text();
    return list(0);
  };
  // The name contains a character of no width. The whisper has to go to exactly this name, and
  // only typing in the name field may change the target.
  ChatOpenUtil::openChatWin(ChannelType::PRIVATE, "清\u200B风");
  play("tap inputInfo \n type 在吗 \n tap send \n rest 500");
  EXPECT_EQ(target, "清\u200B风");
  play("tap inputName \n type 霍山 \n tap inputInfo \n type 在吗 \n tap send \n rest 500");
  EXPECT_EQ(target, "霍山");
  play("tap world \n tap privateChat \n tap inputInfo \n type 在吗 \n tap send \n rest 500");
  EXPECT_EQ(target, "霍山") << "also after a look at another tab";
}

TEST_F(Chat, OpensNoCardForTheSystemThePlayerOrTheTicker) {
  play("open chat \n drag 320 300 0 200 \n tap 系统 \n gone chatCard");
  play("tap input \n type 在 \n tap send \n rest 1s \n tap ChatLineList/云中客 \n gone chatCard");
  play("tap close \n server says 1 在 \n rest 1s \n tap 100 826 \n gone chatCard");
}

TEST_F(Chat, TheTickerCutsNoEmoticonInTwo) {
  const std::string fifteen = "一二三四五六七八九十一二三四五";
  // The cut falls before an emoticon that no longer fits: after fifteen characters [Gif12] is
  // dropped whole, and of two emoticons after six characters the first remains. The unfinished [Gi
  // is plain text and stays.
  for (const auto& [message, shown] : {std::pair{fifteen + "[Gif12]", fifteen},
                                       {fifteen + "啊啊[Gif1]", fifteen + "啊啊"},
                                       {"大家一起来啊[Gif1][Gif23]", "大家一起来啊[Gif1]"},
                                       {"一[Gi", "一[Gi"}}) {
    hear(lineOf(message));
    EXPECT_THAT(newestWorldLine().at(0)->message, testing::HasSubstr(">" + shown + "<")) << message;
  }
}

TEST_F(Chat, TheTickerShowsTheSystemsWordsAndOneLineOfAnybody) {
  const Ref<ChatVO> system = lineOf("<font color='#ff0000'>系统维护</font>");
  // A playerId of 0 makes the line one of the system.
  system->playerId = 0;
  system->playerName = "系统";
  const Ref<ChatVO> player = lineOf("第三章的首领怎么打卡了一整天了有没有");
  player->playerName = "东方不败徒弟";
  for (const auto& [line, shown] : {std::pair{system, "系统维护"}, {player, "第三章的首领"}}) {
    hear(line);
    const ChatLines newest = newestWorldLine();
    const auto ticker = make<ChatText>();
    ticker->setSize(606, 50);
    ticker->update(newest);
    EXPECT_THAT(newest.at(0)->message, testing::HasSubstr(shown));
    ChatTextItem item;
    item.setTextWidth(606);
    item.update(newest.at(0));
    // One line of text fits into this height, so a second one would show here.
    EXPECT_LE(item.height(), 50) << shown;
  }
}

TEST_F(Chat, KeepsThePortraitWhenNoneIsChosen) {
  play("open chat \n tap changeIcon \n tap star6 \n tap ok \n wait 没有选择头像");
  play("tap star5 \n tap ChatIconItemBox:2 \n tap choiceBtn \n tap ok \n wait 修改成功");
  EXPECT_EQ(player().icon, player().mainCard()->base);
}

TEST_F(Chat, LooksAtWhatIsLeftWithoutTags) {
  play("open chat \n wait 青衫客");
  const std::size_t before = kept(ChannelType::WORLD);
  // Taken as a tag, <你好> leaves nothing, which counts as no input. In the next line the tag hides
  // a forbidden word that appears once it is removed. Neither may reach the channel.
  play("tap input \n type <你好> \n tap send \n wait 请输入 \n rest 4s");
  play("tap input \n type 外<b>挂 \n tap send \n wait 非法字符 \n rest 1s");
  EXPECT_EQ(kept(ChannelType::WORLD), before);
  play("tap input \n type 你<b>好 \n tap send \n rest 1s");
  EXPECT_EQ(ChatModel::Ins()->getChatArrByChanelType(ChannelType::WORLD).back()->message, "你好");
}

TEST_F(Chat, TakesAnEmoticonOnlyBelowTheLimit) {
  play("open chat \n tap input \n type " + std::string(29, 'a'));
  // The limit is checked before the emoticon is added: 29 characters are below 30, so [Gif12] goes
  // in and makes 36. From there the next one is refused.
  play("tap gif \n tap Chat.Gif12 \n tap gif \n tap Chat.Gif3 \n wait 最多输入30个字");
  EXPECT_EQ(textAt("input"), std::string(29, 'a') + "[Gif12]");
}

TEST_F(Chat, KeepsTheReadersPlaceUntilHeWritesHimself) {
  play("open chat \n wait 青衫客");
  for (int i = 0; i < 10; ++i) hear(lineOf("line"));
  const double end = lines().position();
  play("drag 320 300 0 200 \n rest 3s");
  const double reading = lines().position();
  // Makes sure the list really was dragged away from its end; otherwise the comparison below would
  // prove nothing.
  ASSERT_LT(reading, end - 50);
  hear(lineOf("another"));
  EXPECT_EQ(lines().position(), reading);
  hear(ChatUtil::handlerInputTxt(ChannelType::WORLD, "mine"));
  EXPECT_GT(lines().position(), end);
}

TEST_F(Chat, AppendsPrivateMessagesAndReplacesTheOthers) {
  const Ref<ChatModel> model = ChatModel::Ins();
  // Two loads of 20 lines leave 20 in the world channel, and the single line makes 21. The private
  // channel adds them up to 40 and stays there when one more comes. A line for channel 5, which
  // was never loaded, is not kept.
  for (int channel : {ChannelType::WORLD, ChannelType::PRIVATE}) {
    for (int visit = 0; visit < 2; ++visit)
      model->updateChatHash(channel, ChatLines(20, lineOf("")));
    model->updateVO(lineOf("", channel));
  }
  model->updateVO(lineOf("", 5));
  EXPECT_EQ(kept(ChannelType::WORLD), 21u);
  EXPECT_EQ(kept(ChannelType::PRIVATE), 40u);
  EXPECT_EQ(kept(5), 0u);
}

}  // namespace
}  // namespace features::chat
