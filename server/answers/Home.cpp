/*
 * Answers three requests: the notices, the broadcasts and the redeeming of a gift code, which
 * homeAnswers ties to their commands. Notices and broadcasts are built anew per request and leave
 * nothing behind, while a redeemed code leaves a mark in the player's state.
 */
#include "net/commands/ActivityCmd.h"
#include "net/commands/NoticeCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace homepage {

constexpr int UnknownCode = -271, CodeUsed = -272;

struct GiftCodes {
  bool redeemed = false;
};

Ref<List> notices(Request& request) {
  const std::pair<const char*, const char*> texts[] = {
      {"云隐山开服庆典",
       "山门已开，恭迎各位少侠！庆典期间<font color='#5CC3A0'>连续登录七天</font>，每天都有好礼。"
       "<br>在设置中输入礼包码 <font color='#F7D445'>WELCOME</font>，还可领取一份见面礼。"},
      {"世界魔王来袭",
       "魔王每日<font "
       "color='#F3795A'>零点三十分</font>降临。伤害越高，奖励越丰厚，给出最后一击的少侠另有重赏。"},
      {"例行维护", "每周四清晨五点至六点维护，请提前下线。"}};
  const Ref<List> all = list();
  double date = request.now();
  for (const auto& [title, content] : texts) {
    auto notice = make<Notice>();
    notice->title = title;
    notice->content = content;
    // The date is lowered first and carried into the next turn, so the three notices are 1500,
    // 3000 and 4500 minutes old, newest first.
    notice->createDate = date -= 1500 * Minute;
    all->push(notice);
  }
  return list(0, all);
}

Ref<List> broadcasts(Request& request) {
  const std::string rival = "50_" + request.players.rival().name;
  const Ref<List> all = list();
  for (const auto& [id, content] : {std::pair{3, rival + "|1_401"}, {5, "50_独孤客"}}) {
    auto broadcast = make<Broadcast>();
    broadcast->id = id;
    broadcast->content = content;
    all->push(broadcast);
  }
  return list(all);
}

Ref<List> redeem(Request& request) {
  require(request[0].text() == "WELCOME", UnknownCode);
  // The exchange sets the mark and hands back its old value, so a second try is met with CodeUsed.
  // It comes after the check of the text, so a mistyped code doesn't use up the gift.
  require(!std::exchange(request.player.state<GiftCodes>().redeemed, true), CodeUsed);
  return list(0, request.player.give({money(Keys::GOLDEN, 200), money(Keys::SILVER, 50000)}));
}

}  // namespace homepage

Feature homeAnswers() {
  return {.answers = {{NoticeCmd::LIST_NOTICE_INFO, homepage::notices},
                      {NoticeCmd::SYSTEM_BROADCAST, homepage::broadcasts},
                      {ActivityCmd::RECEIVE_CDKEY_GIFT, homepage::redeem}}};
}

}  // namespace server
