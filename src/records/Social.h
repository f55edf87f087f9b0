#pragma once

#include "records/Record.h"

/// What players and the server tell each other: chat, friends, mail, notices and records.
namespace records {

struct ChatVO : Counted {
  int channel = 0;          ///< of `ChannelType`
  double playerId = Unset;  ///< the sender; 0 for the system
  std::string playerName;
  double targetId = Unset;  ///< whom a private message is for
  std::string targetName;
  int vipLevel = 0;
  std::string message;
  int fightCapcity = 0;
  int sex = 0;
  int level = 0;
  int icon = 0;  ///< the hero on the portrait
};

struct FriendVO : Counted {
  double playerId = Unset;
  std::string name;
  int level = 0;
  int fight = 0;  ///< combat power
  int rank = 0;   ///< in the arena, 0 for none
  bool online = false;
  bool sended = false;  ///< got stamina from the player today
};

/// Stamina that a friend has given.
struct FriendNaili : Counted {
  double id = Unset;
  double playerId = Unset;
  std::string name;
  int level = 0;
  int fight = 0;  ///< combat power
  int rank = 0;   ///< in the arena, 0 for none
  double sendDate = Unset;
};

struct Mail : Counted {
  double id = Unset;
  double senderId = Unset;
  std::string senderName;
  int mailType = 0;
  int templateId = 0;   ///< of `MailTemplateConfig`; a mail with 0 is not shown
  std::string message;  ///< what the template's marks stand for, joined by "_"
  int state = 0;
  double createDate = Unset;
};

/// An announcement of the game's operators, in html.
struct Notice : Counted {
  std::string title;
  std::string content;
  double createDate = Unset;
};

/// One line of the strip at the top of the main screen.
struct Broadcast : Counted {
  int id = 0;           ///< of `NoticeTemplateConfig`
  std::string content;  ///< what the template's marks stand for, joined by "|"
};

/// One line about a past fight or purchase.
struct RecordInfoVO : Counted {
  int templateId = 0;  ///< of `RecordConfig`
  std::string info;    ///< what the template's marks stand for, joined by "_"
  int reportId = 0;    ///< the fight that it tells of
  double createTime = Unset;
};

}  // namespace records
