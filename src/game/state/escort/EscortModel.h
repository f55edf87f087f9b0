#pragma once

#include "game/Words.h"
#include "records/Journey.h"

namespace game {

/// The player's own escort, the caravans on the shared map, the board, and who protects. No topic
/// tells that a trip has ended: it is under way while its `endTime` lies ahead.
class EscortModel : public Model {
 public:
  static Ref<EscortModel> instance();

  const Ref<PlayerEscort>& myInfo() const { return _myInfo; }  ///< nothing until it has come
  void updateEscort(const Ref<PlayerEscort>& record);
  void updateEscortType(int kind);

  const std::vector<Ref<EscortPlayer>>& escortList() const { return _escortList; }
  void updateEscortList(std::vector<Ref<EscortPlayer>> caravans);
  void updateTargetEscort(const Ref<EscortPlayer>& caravan);
  Ref<EscortPlayer> UpdateEscort;  ///< the caravan that is looked at

  /// By place; those without one last.
  const std::vector<Ref<EscortRank>>& rankList() const { return _rankList; }
  void updateRank(std::vector<Ref<EscortRank>> rows);

  const std::vector<Ref<EscortInvitee>>& inviteList() const { return _inviteList; }
  void updateInviteList(std::vector<Ref<EscortInvitee>> friends);
  /// Who was asked and has not answered.
  const Ref<EscortInvitee>& invitingFriend() const { return _invitingFriend; }
  void updateInvitingFriend(const Ref<EscortInvitee>& asked) { _invitingFriend = asked; }
  /// Who protects the next caravan.
  const Ref<EscortInvitee>& inviteFriend() const { return _inviteFriend; }
  void updateInviteFriend(const Ref<EscortInvitee>& protector);

  // What the screens remember until a restart
  bool isUseSpeedUp = false;
  bool isHideCantRob = false;
  double refreshCDEndTime = 0;

 private:
  Ref<PlayerEscort> _myInfo;
  std::vector<Ref<EscortPlayer>> _escortList;
  std::vector<Ref<EscortRank>> _rankList;
  std::vector<Ref<EscortInvitee>> _inviteList;
  Ref<EscortInvitee> _invitingFriend, _inviteFriend;
};

}  // namespace game
