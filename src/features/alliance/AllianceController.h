/*
 * Declares private handlers for alliance answers, named after the AllianceCmd commands that the
 * requests go out under. A value that requestWith sent beside a command, such as an Audit or an
 * ApplicationPage, is meant for the handler of that same command. The handlers share one
 * AllianceModel, and the small helpers at the end of the class serve them.
 */
#pragma once

#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"

namespace features::alliance {

/// Takes every answer about alliances.
class AllianceController : public Controller {
 protected:
  void regist() override;

 private:
  // Finding and joining
  void LIST_ALLIANCE(const Answer& answer);
  // Answers both a fresh search and a request for more rows. Only the latter carries MoreRows, and
  // without it the answer replaces the held rows.
  void SEARCH_ALLIANCE(const Answer& answer);
  void QUICK_TO_JOIN_ALLIANCE(const Answer& answer);
  void APPLY_FOR_ALLIANCE(const Answer& answer);
  void CANCEL_ALLIANCE_APPLY(const Answer& answer);
  void CREATE_ALLIANCE(const Answer& answer);

  // The player's own alliance
  void GET_PLAYER_STATE(const Answer& answer);
  void ALLIANCE_MAIN_INTERFACE(const Answer& answer);
  void EDIT_ALLIANCE_NOTICE(const Answer& answer);
  void EDIT_ALLIANCE_DECLARATION(const Answer& answer);
  void LIST_ALLIANCE_EVENT(const Answer& answer);
  void ALLIANCE_ACCUSE(const Answer& answer);

  // Members
  void LIST_ALLIANCE_MEMBER_INFO(const Answer& answer);
  void APPOINT_TITLE(const Answer& answer);
  // One command serves both cases: the Dismiss carried along has playerId 0 when the player quits
  // and a member's id when that member is dismissed.
  void DISMISSED_OR_QUIT(const Answer& answer);
  void DISSOLVE_ALLIANCE(const Answer& answer);

  // Applications
  void LIST_JOIN_MEMBER_INFO(const Answer& answer);
  void JOIN_ALLIANCE_AUDIT(const Answer& answer);
  void EDIT_AUTO_APPLY(const Answer& answer);

  // Welfare
  void GET_WELFARE_INFO(const Answer& answer);
  void SEEK_WELFARE(const Answer& answer);
  void GET_ALLIANCE_REWARD(const Answer& answer);
  void GETANDGRANT_GOLDEN(const Answer& answer);

  // Upgrades and the main city
  void UPGRADE_ALLIANCE_BUILD(const Answer& answer);
  void GET_HALL_INFO(const Answer& answer);
  void INCENCE(const Answer& answer);

  // The deity beast
  void GET_DEITYBEAST_INFO(const Answer& answer);
  void FEED_DEITYBEAST(const Answer& answer);
  void STROLL_DEITYBEAST(const Answer& answer);

  // The shop
  void GET_ALLIANCE_SHOP_INFO(const Answer& answer);
  void SWOP_ALLIANCE_ITEM(const Answer& answer);

  // The altar
  void LOAD_MAGIC_ALTAR_INFO(const Answer& answer);
  // AllianceCmd spells this command the same way, so a search for the name finds both the sender
  // and the handler.
  void LRARN_TECHNOLOGY_SKILL(const Answer& answer);
  void UPDATE_TECHNOLOGY_SKILL(const Answer& answer);

  // Tasks
  void GET_PLAYER_ALLIANCE_TASKS(const Answer& answer);
  void FRESH_ALLIANCE_TASKS(const Answer& answer);
  void ACCPET_ALLIANCE_TASK(const Answer& answer);
  void COMPLETE_ALLIANCE_TASK(const Answer& answer);

  // The rescue
  void LIST_ENSLAVE_MEMBERS(const Answer& answer);
  void RESCUES_ALLIANCE_MEMBER(const Answer& answer);

  /// As `Answer::succeeded`; a refusal may also tell that the player has been thrown out.
  bool succeededAsMember(const Answer& answer);
  void markApplied(const Answer& answer, bool applied);
  void replaceApplications(const AllianceModel::Applications& open);
  void setFundQuietly(int fund);

  // Fetched when the controller is constructed. The handle is const, so it stays on that one
  // model.
  const Ref<AllianceModel> _model = AllianceModel::instance();
};

}  // namespace features::alliance
