#include "core/utilities/BitUtil.h"
#include "game/state/Answer.h"
#include "game/state/player/StateType.h"
#include "game/state/social/ChatModel.h"
#include "game/state/social/FriendModel.h"
#include "game/state/social/MailModel.h"
#include "server/answers/Answers.h"

namespace server {
namespace social {

constexpr int Unknown = -301, FriendsAlready = -302, NoStaminaLeft = -303;
enum Template : int { Gift = 1, Arena, Application, Message, GoodNews, Joined };

/// Those whom nobody plays. The first are a veteran's friends, the others recommended.
struct Acquaintance {
  const char* name;
  int level, rank, icon, vip;
};
constexpr Acquaintance Acquaintances[] = {
    {"柳如烟", 41, 86, 201, 3},    {"铁无双", 46, 52, 301, 0},  {"南山樵", 44, 0, 202, 1},
    {"白鹤童子", 38, 240, 302, 0}, {"醉东风", 35, 511, 203, 5}, {"司空摘月", 58, 3, 303, 12},
    {"一叶知秋", 52, 17, 201, 7},  {"青衫客", 27, 0, 301, 0},   {"小桃红", 9, 0, 202, 0},
    {"东篱散人", 33, 702, 302, 2}, {"听雪", 49, 38, 203, 4},
};
constexpr int OldFriends = 4, Everybody = std::size(Acquaintances);
constexpr double FirstId = 5'000'000'000;  // beyond 32 bits

Ref<FriendVO> acquaintance(int index) {
  const Acquaintance& one = Acquaintances[index];
  auto player = make<FriendVO>();
  player->playerId = FirstId + index;
  player->name = one.name;
  player->level = one.level;
  player->fight = one.level * one.level * 17;
  player->rank = one.rank;
  player->online = index % 3 != 2;
  return player;
}

Ref<ChatVO> lineOf(int index, int channel, const std::string& message) {
  const Ref<FriendVO> sender = acquaintance(index);
  auto line = make<ChatVO>();
  line->channel = channel;
  line->playerId = sender->playerId;
  line->playerName = sender->name;
  line->targetId = 0;
  line->level = sender->level;
  line->fightCapcity = sender->fight;
  line->icon = Acquaintances[index].icon;
  line->vipLevel = Acquaintances[index].vip;
  line->message = message;
  return line;
}

// Chat

struct Channels {
  Channels(Players&) {
    const Ref<ChatVO> herald =
        lineOf(1, ChannelType::WORLD, "世界首领将在今晚八点现身，请各位少侠做好准备。");
    herald->playerId = 0;
    herald->playerName = "系统";
    recent[ChannelType::WORLD] = {
        herald, lineOf(5, ChannelType::WORLD, "十连出了两张橙卡[Gif9][Gif9]"),
        lineOf(7, ChannelType::WORLD, "第三章的首领怎么打？卡了一整天了[Gif32]有没有前辈指点一下")};
    recent[ChannelType::ALLIANCE] = {lineOf(0, ChannelType::ALLIANCE, "今天的捐献别忘了[Gif15]")};
  }
  std::map<int, ChatLines> recent;
};

void keep(Request& request, const Ref<ChatVO>& line) {
  ChatLines& recent = request.players.state<Channels>().recent[line->channel];
  if (recent.size() >= ChatModel::MAX) recent.erase(recent.begin());
  recent.push_back(line);
}

/// A private message comes back to its sender, and is not kept.
Ref<List> say(Request& request) {
  Player& player = request.player;
  const Ref<ChatVO> line = lineOf(0, request.integer(0), request[1].text());
  line->playerId = player.id;
  line->playerName = player.name;
  line->targetName = request[2].text();
  line->level = player.level();
  line->vipLevel = player.value(Keys::VIP_LEVEL);
  line->icon = player.icon ? player.icon : player.mainCard()->base;
  if (line->channel != ChannelType::PRIVATE) return keep(request, line), list(0);
  require(std::ranges::count(Acquaintances, line->targetName, &Acquaintance::name) > 0, Unknown);
  request.push(ChatCmd::PUSH_CHAT_MESSAGE, list(line));
  return list(0);
}

Ref<List> recentMessages(Request& request) {
  return list(listOf(request.players.state<Channels>().recent[request.integer(0)]));
}

/// `server says CHANNEL TEXT`
void somebodySays(Request& request) {
  const Ref<ChatVO> line = lineOf(4, request.integer(0), request[1].text());
  if (line->channel != ChannelType::PRIVATE) keep(request, line);
  request.push(ChatCmd::PUSH_CHAT_MESSAGE, list(line));
}

// Friends and their mails

struct Circle {
  Circle(Player&) {}
  Friends friends;
  std::vector<Ref<FriendNaili>> gifts;
  int staminaTaken = 0;
  std::vector<Ref<Mail>> mails;  // the newest first
};

Ref<FriendVO> playerOf(const Value& id) {
  require(id.number() >= FirstId && id.number() < FirstId + Everybody, Unknown);
  return acquaintance(toInt32(id.number() - FirstId));
}

Ref<FriendVO> friendOf(Circle& circle, double id) {
  const auto found =
      std::ranges::find_if(circle.friends, [&](auto& one) { return one->playerId == id; });
  return found == circle.friends.end() ? nullptr : *found;
}

Ref<List> strangers(Request& request, const std::string& namePart) {
  auto found = make<List>();
  for (int i = 0; i < Everybody; ++i) {
    const Ref<FriendVO> player = acquaintance(i);
    if (!friendOf(request.player.state<Circle>(), player->playerId) &&
        player->name.find(namePart) != std::string::npos)
      found->push(player);
  }
  return found;
}

void deliver(Player& player, int templateId, int sender, const std::string& message,
             double age = 0) {
  auto mail = make<Mail>();
  mail->id = FirstId + player.newId();
  mail->senderId = FirstId + sender;
  mail->senderName = Acquaintances[sender].name;
  mail->mailType = rowOf<MailTemplateConfig>(templateId)->type;
  mail->templateId = templateId;
  mail->message = message;
  mail->createDate = player.clock.now() - age;
  std::vector<Ref<Mail>>& mails = player.state<Circle>().mails;
  mails.insert(mails.begin(), mail);
}

/// Everybody agrees at once.
Ref<List> befriend(Request& request) {
  Circle& circle = request.player.state<Circle>();
  const Ref<FriendVO> player = playerOf(request[0]);
  require(!friendOf(circle, player->playerId), FriendsAlready);
  circle.friends.push_back(player);
  return list(0);
}

Ref<List> deleteFriend(Request& request) {
  Circle& circle = request.player.state<Circle>();
  require(std::erase(circle.friends, friendOf(circle, request[0].number())) > 0, Unknown);
  return list(0);
}

/// The receiver writes back.
Ref<List> leaveMessage(Request& request) {
  const Ref<FriendVO> receiver = playerOf(request[0]);
  deliver(request.player, Message, toInt32(receiver->playerId - FirstId),
          receiver->name + "_收到，改日再叙！");
  return list(0);
}

Ref<List> sendGift(Request& request) {
  const Ref<FriendVO> receiver = friendOf(request.player.state<Circle>(), request[0].number());
  require(receiver && !std::exchange(receiver->sended, true));
  return list(0);
}

bool takeGift(Player& player, double id) {
  Circle& circle = player.state<Circle>();
  const int stamina = toInt32(constant(ConstantType::FRIEND_NAILI));
  if (circle.staminaTaken + stamina > constant(ConstantType::FRIEND_NAILI_MAX)) return false;
  require(std::erase_if(circle.gifts, [&](auto& gift) { return gift->id == id; }) > 0);
  circle.staminaTaken += stamina;
  player.give({money(Keys::NAI_LI, stamina)});
  return true;
}

Ref<List> takeAllGifts(Request& request) {
  auto taken = make<List>();
  for (const Ref<FriendNaili>& gift : std::vector(request.player.state<Circle>().gifts)) {
    if (takeGift(request.player, gift->id)) taken->push(gift->id);
  }
  return list(0, taken);
}

Ref<List> listMails(Request& request) {
  const int kind = request.integer(0), first = request.integer(1);
  auto page = make<List>();
  for (int index = 0; const Ref<Mail>& mail : request.player.state<Circle>().mails) {
    if (kind != MailType::TOTAL && kind != mail->mailType) continue;
    if (index >= first && index < first + request.integer(2)) page->push(mail);
    ++index;
  }
  return list(0, page);
}

Ref<List> handleMail(Request& request) {
  Circle& circle = request.player.state<Circle>();
  const auto mail =
      std::ranges::find_if(circle.mails, [&](auto& one) { return request[0] == one->id; });
  require(mail != circle.mails.end());
  if (request.integer(2) == MailOperateType::AGREE_FRIEND_APPLY &&
      !friendOf(circle, (*mail)->senderId))
    circle.friends.push_back(playerOf((*mail)->senderId));
  if (request.integer(2) == MailOperateType::CONGRATULATE)
    request.player.give(
        {money(Keys::SILVER, toInt32(constant(ConstantType::CONGRATULATE_SILVER)))});
  circle.mails.erase(mail);
  return list(0, list(request.player.attribute(Keys::SILVER)));
}

void addOldFriend(Player& player, int index) {
  Circle& circle = player.state<Circle>();
  const Ref<FriendVO> sender = circle.friends.emplace_back(acquaintance(index));
  const Ref<FriendNaili> gift = circle.gifts.emplace_back(make<FriendNaili>());
  gift->id = FirstId + player.newId();
  gift->playerId = sender->playerId;
  gift->name = sender->name;
  gift->level = sender->level;
  gift->fight = sender->fight;
  gift->rank = sender->rank;
  gift->sendDate = player.clock.now() - (index * 70 + 12) * Minute;
}

void setUp(Player& player) {
  const auto tell = [&](int state) {
    player.stateBits = BitUtil::updateNumberByIndex(player.stateBits, state, 1);
  };
  tell(StateType::FRIEND_NOT_FULL);
  if (!player.isVeteran) return;
  tell(StateType::FRIEND_NAILI);
  tell(StateType::FRIEND_MAIL);
  for (int i = 0; i < OldFriends; ++i) addOldFriend(player, i);
  for (int days = 7; days > 0; --days) deliver(player, Gift, 0, "竞技场每日奖励", days * 24 * Hour);
  deliver(player, Joined, 0, "凌霄阁", 9 * Hour);
  deliver(player, Arena, 1, "铁无双_53", 3 * Hour);
  deliver(player, GoodNews, 2, "南山樵_谢孤鸿", 90 * Minute);
  deliver(player, Message, 0, "柳如烟_今晚一起去打世界首领吗？", 40 * Minute);
  deliver(player, Application, 10, "听雪_49", 5 * Minute);
}

void newDay(Player& player) {
  Circle& circle = player.state<Circle>();
  circle.staminaTaken = 0;
  for (const Ref<FriendVO>& one : circle.friends) one->sended = false;
}

}  // namespace social

Feature socialAnswers() {
  using namespace social;
  return {.answers =
              {
                  {ChatCmd::SEND_MESSAGE, say},
                  {ChatCmd::RECENT_MESSAGES, recentMessages},
                  {FriendCmd::ADD_OR_DEL_FRIEND, deleteFriend},
                  {FriendCmd::SEND_ADDFRIEND_REQUEST, befriend},
                  {FriendCmd::SEARCH_TEAMMATE_BY_KEYWORDS,
                   [](Request& request) { return list(0, strangers(request, request[0].text())); }},
                  {FriendCmd::RECOMMEND_FRIENDS,
                   [](Request& request) { return list(strangers(request, "")); }},
                  {FriendCmd::SEARCH_TEAMMATE,
                   [](Request& request) {
                     return list(0, listOf(request.player.state<Circle>().friends));
                   }},
                  {FriendCmd::LEAVE_A_MESSAGE, leaveMessage},
                  {FriendCmd::LIST_FRIEND_NAILI,
                   [](Request& request) {
                     const Circle& circle = request.player.state<Circle>();
                     return list(0, listOf(circle.gifts), circle.staminaTaken);
                   }},
                  {FriendCmd::SEND_NAILI, sendGift},
                  {FriendCmd::GET_AND_SEND_NAILI,
                   [](Request& request) {
                     return list(takeGift(request.player, request[0].number()) ? 0 : NoStaminaLeft);
                   }},
                  {FriendCmd::GET_FRIEND_NAILI, takeAllGifts},
                  {MailCmd::LIST_MAIL_INFOS, listMails},
                  {MailCmd::HANDLE_MAIL, handleMail},
              },
          .hooks = {{"says", somebodySays}},
          .setUp = social::setUp,
          .newDay = social::newDay};
}

}  // namespace server
