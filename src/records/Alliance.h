#pragma once

#include "records/Record.h"

namespace records {

/// An alliance that the player may join.
struct AllianceVO : Counted {
  int allianceId = 0;
  std::string allianceName;
  int allianceLevel = 0;
  std::string leaderName;
  int playerLevel = 0;
  std::string declaration;
  int members = 0;
  bool applyed = false;  ///< the player has asked to join
};

/// The player's own alliance.
struct AllianceMainInfoVO : Counted {
  std::string name;
  int fund = 0;
  int anger = 0;  ///< in tenths of a percent
  std::string notice;
  int members = 0;
  bool accused = false;  ///< an impeachment of the leader is open
  bool voted = false;    ///< and the player has voted in it
};

struct AllianceMemberVO : Counted {
  double playerId = Unset;
  int level = 0;
  std::string name;
  int fight = 0;              ///< combat power
  int contribute = 0;         ///< today's contribution
  int totalDonate = 0;        ///< all contributions
  int offerFund = 0;          ///< what the fund got from the member
  int allianceTitle = 0;      ///< of `AllianceTitleType`; 0 for one who has left
  double logoutTime = Unset;  ///< 0 while online
};

/// Somebody who asks to join the player's alliance.
struct ApplyInfoVO : Counted {
  double playerId = Unset;
  std::string name;
  int level = 0;
  int fight = 0;  ///< combat power
  double applyTime = Unset;
};

/// One line of the alliance's log.
struct AllianceRecord : Counted {
  int templateId = 0;  ///< of `AllianceRecordConfig`
  double createTime = Unset;
  std::string info;  ///< what the template's marks stand for, joined by "_"
};

struct AllianceTaskVO : Counted {
  int taskId = 0;          ///< of `AllianceTaskConfig`
  double endTime = Unset;  ///< 0 and less until it is started
};

/// A member whom another player holds as a servant.
struct AllianceServantVO : Counted {
  double memberId = Unset;
  std::string name;
  int icon = 0;  ///< the hero that stands for the member
  int vipLevel = 0;
  double masterId = Unset;
  std::string masterName;
  int masterFightCapcity = 0;
};

/// One row of the donation ranking. It has no id: the player's own row is found by the name.
struct DonateRankVO : Counted {
  std::string name;
  int contribution = 0;
};

}  // namespace records
