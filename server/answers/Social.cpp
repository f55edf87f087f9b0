/*
 * Answers a player's chat, friend and mail requests, where the other side is either a made-up
 * acquaintance from a fixed table or a real player on this server. Both kinds are turned into
 * FriendVO entries, so one lookup by id or name serves both; realPlayer then tells whether another
 * player's state has to change too. Chat lines are kept by room in Channels, which the players
 * share, while friends, gifts and mails lie in the Circle of the player who owns them. Whatever
 * one player sends another is written straight into the receiver's Circle, and a state in
 * stateBits marks that it waits there.
 */
#include "core/utilities/BitUtil.h"
#include "game/state/Answer.h"
#include "game/state/player/StateType.h"
#include "game/state/social/ChatModel.h"
#include "game/state/social/FriendModel.h"
#include "game/state/social/MailModel.h"
#include "net/commands/ChatCmd.h"
#include "net/commands/FriendCmd.h"
#include "net/commands/MailCmd.h"
#include "server/Acquaintances.h"
#include "server/Alliances.h"
#include "server/answers/Answers.h"

namespace server {
namespace social {

// Most go to require as the reason of a refusal; NoStaminaLeft is put in the answer where 0 would
// stand. The numbers have a meaning within one feature only: the tower's answers use -301 to -304
// for other refusals.
constexpr int Unknown = -301, FriendsAlready = -302, NoStaminaLeft = -303, NoAlliance = -304;
// The values are ids of MailTemplateConfig rows, which deliver looks up, so the order matters:
// Gift is 1, Arena 2, and so on to Joined at 6.
enum Template : int { Gift = 1, Arena, Application, Message, GoodNews, Joined };

// A double holds whole numbers exactly up to 2^53, so ids counted up from here stay exact and can
// be compared with ==.
constexpr double FirstId = 5'000'000'000;  ///< of mails and gifts: beyond 32 bits

// Makes a new object at each call: two entries of the same index share the playerId but not the
// `sended` mark, so compare them by id. Who is online follows from the index: 0 and 1 are, 2 is
// not, 3 and 4 are, 5 is not.
Ref<FriendVO> acquaintance(int index) {
  const Acquaintance& one = Acquaintances[index];
  auto player = make<FriendVO>();
  player->playerId = FirstAcquaintanceId + index;
  player->name = one.name;
  player->level = one.level;
  player->fight = one.power();
  player->rank = one.rank;
  player->online = index % 3 != 2;
  return player;
}

// A snapshot: an entry that is stored in a friend list does not follow the player's later level or
// fight. The rank is not filled in.
Ref<FriendVO> entryOf(const Player& real) {
  auto player = make<FriendVO>();
  player->playerId = real.id;
  player->name = real.name;
  player->level = real.level();
  player->fight = real.value(Keys::FIGHTING_CAPACITY);
  player->online = true;
  return player;
}

/// The acquaintances, and all who play here but the asker.
Friends othersOf(Request& request) {
  Friends others;
  for (int i = 0; i < Everybody; ++i) others.push_back(acquaintance(i));
  for (const Ref<Player>& real : request.players.all()) {
    if (real->id != request.player.id) others.push_back(entryOf(*real));
  }
  return others;
}

/// Those, and the members of the asker's alliance.
Friends reachable(Request& request) {
  Friends all = othersOf(request);
  // An ownId of 0 means no alliance, so allianceOf is not asked for one.
  if (request.player.state<Alliances>().ownId == 0) return all;
  // Members are added without a look at who is listed already. Somebody known from othersOf may
  // thus stand here twice, and the lookups by id or name take the earlier entry.
  for (const Ref<AllianceMemberVO>& member : allianceOf(request.player).members) {
    const Ref<FriendVO> entry = all.emplace_back(make<FriendVO>());
    entry->playerId = member->playerId;
    entry->name = member->name;
    entry->level = member->level;
    entry->fight = member->fight;
    entry->online = member->logoutTime == 0;
  }
  return all;
}

/// Nobody for the id of one who is made up.
Ref<Player> realPlayer(Request& request, double id) {
  // Callers branch on the null: befriend then adds the friend at once and leaveMessage writes the
  // reply itself, while sendGift and agree leave out the other player's side.
  for (const Ref<Player>& real : request.players.all()) {
    if (real->id == id) return real;
  }
  return nullptr;
}

// Leaves icon and VIP level to the caller: the overload below takes them from the table, `say`
// from the player. The targetId of 0 stands until whisper names a receiver.
Ref<ChatVO> lineOf(const FriendVO& sender, int channel, const std::string& message) {
  auto line = make<ChatVO>();
  line->channel = channel;
  line->playerId = sender.playerId;
  line->playerName = sender.name;
  line->targetId = 0;
  line->level = sender.level;
  line->fightCapcity = sender.fight;
  line->message = message;
  return line;
}

Ref<ChatVO> lineOf(int index, int channel, const std::string& message) {
  const Ref<ChatVO> line = lineOf(*acquaintance(index), channel, message);
  line->icon = Acquaintances[index].icon;
  line->vipLevel = Acquaintances[index].vip;
  return line;
}

// Chat

using Room = std::pair<int, std::string>;  // a channel; and, of theirs, the alliance's name

/// Where a player hears a channel: each alliance has a room of its own, and outsiders have none.
std::optional<Room> roomOf(Player& player, int channel) {
  // Two players hear each other on a channel exactly if this gives them equal rooms, and announce
  // relies on that. On the alliance channel the alliance's name is part of the room; elsewhere the
  // channel alone decides.
  if (channel != ChannelType::ALLIANCE) return Room{channel, ""};
  if (player.state<Alliances>().ownId == 0) return {};
  return Room{channel, allianceOf(player).name};
}

// Belongs to all players together, so it is fetched through request.players and not through one
// player. The constructor gives two rooms their first lines; others come into being when they are
// first looked up.
struct Channels {
  Channels(Players&) {
    const Ref<ChatVO> herald =
        lineOf(1, ChannelType::WORLD, "世界魔王每日都会现身，请各位少侠做好准备。");
    // Turns the line into one of the system. Level, fight, icon and VIP level remain those of
    // acquaintance 1.
    herald->playerId = 0;
    herald->playerName = "系统";
    recent[{ChannelType::WORLD, ""}] = {
        herald, lineOf(5, ChannelType::WORLD, "十连出了两张橙卡[Gif9][Gif9]"),
        lineOf(6, ChannelType::WORLD, "第三章的首领怎么打？卡了一整天了[Gif32]有没有前辈指点一下")};
    // The key has to equal what roomOf builds from the alliance's name, or its members would not
    // see this line.
    recent[{ChannelType::ALLIANCE, "蓬莱仙阁"}] = {
        lineOf(0, ChannelType::ALLIANCE, "今天的捐献别忘了[Gif15]")};
  }
  // The oldest line comes first in a room, as announce appends at the end and drops from the
  // front.
  std::map<Room, ChatLines> recent;
};

// The room is that of the asker, even if the line has another sender, as in somebodySays. The line
// is kept there and pushed to the players with the same room, except the one whose id it bears.
void announce(Request& request, const Ref<ChatVO>& line) {
  const std::optional<Room> room = roomOf(request.player, line->channel);
  require(room.has_value(), NoAlliance);
  ChatLines& recent = request.players.state<Channels>().recent[*room];
  // Drops the oldest line before the new one is added, so a full room stays at ChatModel::MAX.
  if (recent.size() >= ChatModel::MAX) recent.erase(recent.begin());
  recent.push_back(line);
  for (const Ref<Player>& hearer : request.players.all()) {
    if (hearer->id != line->playerId && roomOf(*hearer, line->channel) == room)
      request.pushTo(*hearer, ChatCmd::PUSH_CHAT_MESSAGE, list(line));
  }
}

/// A private message comes back to its sender, and is not kept.
void whisper(Request& request, const Ref<ChatVO>& line, const std::string& name) {
  const Friends others = reachable(request);
  // The first of that name is taken: acquaintances stand before real players, and these before
  // alliance members.
  const auto target = std::ranges::find_if(others, [&](auto& one) { return one->name == name; });
  require(target != others.end(), Unknown);
  line->targetId = (*target)->playerId;
  line->targetName = name;
  // For a made-up target no player has the targetId, so the line just returns to its sender.
  for (const Ref<Player>& hearer : request.players.all()) {
    if (hearer->id == line->playerId || hearer->id == line->targetId)
      request.pushTo(*hearer, ChatCmd::PUSH_CHAT_MESSAGE, list(line));
  }
}

// Takes the channel, the text and, for a private message, the receiver's name. On a shared channel
// the sender gets no push, just the 0 of this answer.
Ref<List> say(Request& request) {
  const Player& player = request.player;
  const Ref<ChatVO> line = lineOf(*entryOf(player), request.integer(0), request[1].text());
  line->vipLevel = player.value(Keys::VIP_LEVEL);
  // An icon of 0 means that none is set, and the main card stands in.
  line->icon = player.icon ? player.icon : player.mainCard()->base;
  line->channel == ChannelType::PRIVATE ? whisper(request, line, request[2].text())
                                        : announce(request, line);
  return list(0);
}

// An outsider who asks for the alliance channel gets an empty list, where announce would refuse.
// The answer holds the lines alone, with no 0 before them.
Ref<List> recentMessages(Request& request) {
  const std::optional<Room> room = roomOf(request.player, request.integer(0));
  return list(room ? listOf(request.players.state<Channels>().recent[*room]) : list());
}

/// `server says CHANNEL TEXT`
void somebodySays(Request& request) {
  // Acquaintance 4 speaks. A private line goes to the asker alone; on other channels the asker
  // hears it through announce, since the line bears a different id.
  const Ref<ChatVO> line = lineOf(4, request.integer(0), request[1].text());
  if (line->channel != ChannelType::PRIVATE) return announce(request, line);
  request.push(ChatCmd::PUSH_CHAT_MESSAGE, list(line));
}

// Friends and their mails

struct Circle {
  // Starts empty for everybody; setUp fills it for veterans.
  Circle(Player&) {}
  // An entry also keeps whether its owner has sent a gift today, so it must not be shared between
  // two players' lists.
  Friends friends;
  std::vector<Ref<FriendNaili>> gifts;
  // Stamina gained from gifts since the last newDay, held against FRIEND_NAILI_MAX.
  int staminaTaken = 0;
  std::vector<Ref<Mail>> mails;  // the newest first
};

// Gives the listed object itself, not a copy, so a change through the result stays in the list;
// sendGift needs this for its mark.
Ref<FriendVO> withId(const Friends& players, double id) {
  const auto found = std::ranges::find_if(players, [&](auto& one) { return one->playerId == id; });
  return found == players.end() ? nullptr : *found;
}

// Refuses an unknown id, so callers need no null check. The entry is freshly built; for the one in
// the friend list, with its mark, use friendOf.
Ref<FriendVO> playerOf(Request& request, double id) {
  const Ref<FriendVO> player = withId(reachable(request), id);
  require(player != nullptr, Unknown);
  return player;
}

// Null if the id is not that of a friend.
Ref<FriendVO> friendOf(Player& player, double id) {
  return withId(player.state<Circle>().friends, id);
}

// Adding somebody twice keeps the first entry and its `sended` mark, so agree may call this
// without asking whether one side has the friend already.
void addFriend(Player& player, const Ref<FriendVO>& other) {
  if (!friendOf(player, other->playerId)) player.state<Circle>().friends.push_back(other);
}

// Switches one state on or off. It stays on until it is taken back: listMails does so for the mail
// states, takeGift for the gifts when the last one is gone.
void tell(Player& player, int state, bool waits = true) {
  player.stateBits = BitUtil::updateNumberByIndex(player.stateBits, state, waits);
}

// Searches othersOf and not reachable, so an alliance member who is neither an acquaintance nor
// playing here does not turn up, though befriend accepts the id. Any part of a name matches, with
// upper and lower case kept apart.
Ref<List> strangers(Request& request, const std::string& namePart) {
  Friends found = othersOf(request);
  std::erase_if(found, [&](auto& one) {
    return friendOf(request.player, one->playerId) || one->name.find(namePart) == std::string::npos;
  });
  return listOf(found);
}

// Puts the mail at the head of the list, so several mails must be delivered with falling age to
// keep the newest first. The age is subtracted from the player's clock. It has no sender and
// raises no waiting state; deliverFrom adds both.
Ref<Mail> deliver(Player& player, int templateId, const std::string& message, double age = 0) {
  auto mail = make<Mail>();
  mail->id = FirstId + player.newId();
  mail->senderId = 0;
  mail->mailType = rowOf<MailTemplateConfig>(templateId)->type;
  mail->templateId = templateId;
  mail->message = message;
  mail->createDate = player.clock.now() - age;
  std::vector<Ref<Mail>>& mails = player.state<Circle>().mails;
  mails.insert(mails.begin(), mail);
  return mail;
}

/// The sender's name is the mail's first value.
void deliverFrom(const FriendVO& sender, Player& player, int templateId, const std::string& value,
                 double age = 0) {
  // An underscore parts the values: a sender named N who applies at level 49 gives N_49.
  const Ref<Mail> mail = deliver(player, templateId, sender.name + "_" + value, age);
  mail->senderId = sender.playerId;
  mail->senderName = sender.name;
  tell(player, StateType::FRIEND_MAIL);
}

// Keeps the sender's data as they are now. The amount of stamina is not part of the gift; takeGift
// reads it from the constants when the gift is taken.
void deliverGift(const FriendVO& sender, Player& player, double age = 0) {
  const Ref<FriendNaili> gift = player.state<Circle>().gifts.emplace_back(make<FriendNaili>());
  gift->id = FirstId + player.newId();
  gift->playerId = sender.playerId;
  gift->name = sender.name;
  gift->level = sender.level;
  gift->fight = sender.fight;
  gift->rank = sender.rank;
  gift->sendDate = player.clock.now() - age;
  tell(player, StateType::FRIEND_NAILI);
}

/// An acquaintance agrees at once; a player gets a mail.
Ref<List> befriend(Request& request) {
  // With a real player neither friend list changes yet: the application, with the asker's level as
  // its value, waits among the other's mails until handleMail agrees to it.
  Player& player = request.player;
  const Ref<FriendVO> other = playerOf(request, request[0].number());
  require(!friendOf(player, other->playerId), FriendsAlready);
  if (const Ref<Player> real = realPlayer(request, other->playerId)) {
    deliverFrom(*entryOf(player), *real, Application, std::to_string(player.level()));
  } else {
    addFriend(player, other);
  }
  return list(0);
}

Ref<List> deleteFriend(Request& request) {
  // Changes the asker's list alone; a real player on the other side keeps the asker as a friend.
  // For an unknown id `former` is null, nothing is erased, and the count of 0 leads to the
  // refusal.
  const Ref<FriendVO> former = friendOf(request.player, request[0].number());
  require(std::erase(request.player.state<Circle>().friends, former) > 0, Unknown);
  return list(0);
}

/// An acquaintance writes back.
Ref<List> leaveMessage(Request& request) {
  // The receiver need not be a friend. An alliance member who is not playing here replies just as
  // an acquaintance does.
  const Ref<FriendVO> receiver = playerOf(request, request[0].number());
  if (const Ref<Player> real = realPlayer(request, receiver->playerId)) {
    deliverFrom(*entryOf(request.player), *real, Message, request[1].text());
  } else {
    deliverFrom(*receiver, request.player, Message, "收到，改日再叙！");
  }
  return list(0);
}

Ref<List> sendGift(Request& request) {
  const Ref<FriendVO> receiver = friendOf(request.player, request[0].number());
  // One gift a day for a friend: exchange sets the mark and returns the old one, so a second try
  // is refused until newDay clears it. A null receiver ends the test before the mark is touched.
  require(receiver && !std::exchange(receiver->sended, true));
  if (const Ref<Player> real = realPlayer(request, receiver->playerId))
    deliverGift(*entryOf(request.player), *real);
  return list(0);
}

// Says false when the daily limit would be passed, but refuses an id that is not there. The limit
// is checked before anything is erased, so the gift stays for another day: at 5 a gift and a limit
// of 50, the eleventh would make 55 and is left.
bool takeGift(Player& player, double id) {
  Circle& circle = player.state<Circle>();
  const int stamina = toInt32(constant(ConstantType::FRIEND_NAILI));
  if (circle.staminaTaken + stamina > constant(ConstantType::FRIEND_NAILI_MAX)) return false;
  require(std::erase_if(circle.gifts, [&](auto& gift) { return gift->id == id; }) > 0);
  if (circle.gifts.empty()) tell(player, StateType::FRIEND_NAILI, false);
  circle.staminaTaken += stamina;
  player.give({money(Keys::NAI_LI, stamina)});
  return true;
}

Ref<List> takeAllGifts(Request& request) {
  auto taken = make<List>();
  // Walks a copy, because takeGift erases from the player's own vector, which would invalidate the
  // loop's iterators.
  for (const Ref<FriendNaili>& gift : std::vector(request.player.state<Circle>().gifts)) {
    if (takeGift(request.player, gift->id)) taken->push(gift->id);
  }
  return list(0, taken);
}

// Takes the mail type, the first index and the page's size. All mail states are switched off,
// whichever type or page was asked for.
Ref<List> listMails(Request& request) {
  const int kind = request.integer(0), first = request.integer(1);
  for (int unread : StateType::MailStateArray) tell(request.player, unread, false);
  auto page = make<List>();
  for (int index = 0; const Ref<Mail>& mail : request.player.state<Circle>().mails) {
    if (kind != MailType::TOTAL && kind != mail->mailType) continue;
    // The index counts the mails of the wanted type alone: first 10 and size 10 give the matches
    // 10 to 19, counted from 0, whatever lies between them.
    if (index >= first && index < first + request.integer(2)) page->push(mail);
    ++index;
  }
  return list(0, page);
}

// Makes the friendship mutual, with a separate entry for either side. An applicant who can no
// longer be reached is refused by playerOf.
void agree(Request& request, double applicantId) {
  addFriend(request.player, playerOf(request, applicantId));
  if (const Ref<Player> real = realPlayer(request, applicantId))
    addFriend(*real, entryOf(request.player));
}

// Takes the mail's id and, as the third value, the operation. An operation other than the two
// below just removes the mail. Agreeing changes friends and not mails, so the iterator still holds
// for the erase at the end.
Ref<List> handleMail(Request& request) {
  Circle& circle = request.player.state<Circle>();
  const auto mail =
      std::ranges::find_if(circle.mails, [&](auto& one) { return request[0] == one->id; });
  require(mail != circle.mails.end());
  if (request.integer(2) == MailOperateType::AGREE_FRIEND_APPLY) agree(request, (*mail)->senderId);
  if (request.integer(2) == MailOperateType::CONGRATULATE)
    request.player.give(
        {money(Keys::SILVER, toInt32(constant(ConstantType::CONGRATULATE_SILVER)))});
  circle.mails.erase(mail);
  return list(0, list(request.player.attribute(Keys::SILVER)));
}

void setUp(Player& player) {
  // For a player who is no veteran, this state is all that is set up.
  tell(player, StateType::FRIEND_NOT_FULL);
  if (!player.isVeteran) return;
  for (int i = 0; i < OldFriends; ++i) {
    addFriend(player, acquaintance(i));
    // The gifts are 12, 82, 152 minutes old and so on.
    deliverGift(*acquaintance(i), player, (i * 70 + 12) * Minute);
  }
  // From here on the ages fall, from seven days to five minutes, since deliver puts each mail
  // before the last.
  for (int days = 7; days > 0; --days) deliver(player, Gift, "竞技场每日奖励", days * 24 * Hour);
  deliver(player, Joined, "蓬莱仙阁", 9 * Hour);
  deliverFrom(*acquaintance(1), player, Arena, "53", 3 * Hour);
  deliverFrom(*acquaintance(2), player, GoodNews, "谢孤鸿", 90 * Minute);
  deliverFrom(*acquaintance(0), player, Message, "今晚一起去打世界魔王吗？", 40 * Minute);
  deliverFrom(*acquaintance(10), player, Application, "49", 5 * Minute);
}

// Opens both gift limits again, for taking and for sending. Gifts not yet taken stay.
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
                     // Turns the false of a reached limit into a code for the client.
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
