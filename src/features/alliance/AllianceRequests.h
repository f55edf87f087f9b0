#pragma once

#include "game/state/alliance/AllianceModel.h"

// The alliance's requests that carry something along for their handlers. The others are sent by
// `request`.
namespace features::alliance {

/// Adds to the list that is held; an answer without it takes that list's place.
struct MoreRows {};
/// The finder's lists are always asked for from their start, a page longer each time.
void requestAlliances();
void requestSearch(const std::string& name);
/// Of the search while there is one, else of the plain list.
void requestMoreAlliances();

void requestApply(const Ref<AllianceVO>& alliance);
void requestCancelApply(const Ref<AllianceVO>& alliance);

struct ApplicationPage {
  int start;  ///< 0 takes the place of the list that is held, others add to it
};
void requestApplications();
void requestMoreApplications();

struct Audit {
  int mode;
  bool agree;
  Ref<ApplyInfoVO> apply;
};
void requestAudit(const Ref<ApplyInfoVO>& apply, bool agree);
void requestAuditAll(bool agree);
void requestAutoAgree(bool on);

struct Appoint {
  double playerId;
  int title;
};
void requestAppoint(double playerId, int title);

struct Dismiss {
  double playerId;  ///< 0 for the player
};
void requestKick(double playerId);
void requestQuit();

void requestNotice(const std::string& notice);
void requestDeclaration(const std::string& declaration);
void requestRescue(const AllianceServantVO& servant);

struct SeekWelfare {};
void requestMoreWelfare();
struct ClaimWelfare {
  int level, gold;
};
void requestWelfareReward(int level, int gold);

void requestUpgrade(int buildingType);

struct Incense {
  std::string fundText, contributionText;  ///< the rewards, as the page shows them
  int tier, gold;
};
void requestIncense(const Incense& incense);

/// With what the player reads once it is done.
void requestFeed(const std::string& toast);
void requestStroll(const std::string& toast);

struct BuyArticle {
  int tab, articleId;
};
void requestArticle(int tab, int articleId);

struct RaiseSkill {
  int attrKey, level;
};
/// The level after the one that is learned, or studied.
void requestLearn(int attrKey);
void requestStudy(int attrKey);

void requestFreshTasks();

struct CompleteTask {
  int index, reward;
};
/// `reward` is the fund that its row shows.
void requestCompleteTask(int taskId, bool finishNow, int reward);

}  // namespace features::alliance
