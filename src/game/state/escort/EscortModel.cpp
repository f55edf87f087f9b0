/*
 * Holds the latest escort data and announces each change under a topic of its own. Every updater
 * that sends a topic stores first, so listeners already read the new state from the getters.
 */
#include "game/state/escort/EscortModel.h"

#include "game/state/escort/EscortConfigs.h"

namespace game {

Ref<EscortModel> EscortModel::instance() {
  return Managers::models().getInstance<EscortModel>();
}

void EscortModel::updateEscort(const Ref<PlayerEscort>& record) {
  _myInfo = record;
  // The record passed in is itself corrected, so a kind of 0 becomes 1 for its other holders too.
  if (record && record->baseId <= 0) record->baseId = EscortType::SHA;
  updateData({UpdateType::UPDATE_ESCORT_PLAYER});
}

void EscortModel::updateEscortType(int kind) {
  // Without an own record there is nothing to change, and no topic is sent.
  if (!_myInfo) return;
  _myInfo->baseId = kind;
  updateData({UpdateType::UPDATE_ESCORT_TYPE});
}

void EscortModel::updateEscortList(std::vector<Ref<EscortPlayer>> caravans) {
  _escortList = std::move(caravans);
  updateData({UpdateType::UPDATE_ESCORT_LIST});
}

void EscortModel::updateTargetEscort(const Ref<EscortPlayer>& caravan) {
  // A caravan with a known player id takes over that entry's place; an unknown one is appended.
  // Either way it also becomes the one looked at.
  auto known = std::ranges::find(_escortList, caravan->playerId, &EscortPlayer::playerId);
  (known != _escortList.end() ? *known : _escortList.emplace_back()) = UpdateEscort = caravan;
  updateData({UpdateType::UPDATE_TARGET_ESCORT});
}

void EscortModel::updateRank(std::vector<Ref<EscortRank>> rows) {
  _rankList = std::move(rows);
  std::ranges::stable_sort(_rankList, {}, [](const Ref<EscortRank>& row) {
    // Pairs compare the flag first, so places 3, 0, 1 come out as 1, 3, 0; equal places keep their
    // order.
    return std::pair(row->rank <= 0, row->rank);
  });
  updateData({UpdateType::UPDATE_ESCORT_RANK});
}

void EscortModel::updateInviteList(std::vector<Ref<EscortInvitee>> friends) {
  _inviteList = std::move(friends);
  updateData({UpdateType::UPDATE_ESCORT_INVITE_LIST});
}

void EscortModel::updateInviteFriend(const Ref<EscortInvitee>& protector) {
  _inviteFriend = protector;
  updateData({UpdateType::UPDATE_ESCORT_INVITE_FRIEND});
}

}  // namespace game
