/*
 * Turns the player's alliance actions into commands. Most functions use requestWith, whose first
 * argument is kept for the answer's handler while the arguments after the command are its
 * parameters. Paging depends on state in AllianceModel: the held lists, the search name and
 * aduitIndex decide which rows are asked for next.
 */
#include "features/alliance/AllianceRequests.h"

#include "data/types/ConstantType.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceUtil.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {
namespace {

constexpr int RowsAPage = AllianceConstant::MAX_PAGE_VISIBLE_COUNT;

// The finder grows its list by asking again from row 0 with a larger count. If a page were 10 rows
// and 20 were held, this gives 30; with nothing held it gives one page.
int aPageMoreThan(const AllianceModel::Alliances& held) {
  return static_cast<int>(held.size()) + RowsAPage;
}

/// The answer replaces the whole list, so it is asked for from its beginning.
void sendAudit(const Audit& audit) {
  // A bulk audit has no single applicant, so apply is null and 0 goes out as the player id; the
  // mode tells the cases apart.
  requestWith(audit, AllianceCmd::JOIN_ALLIANCE_AUDIT, audit.mode,
              audit.apply ? audit.apply->playerId : 0, audit.agree, 0, RowsAPage);
}

}  // namespace

// The resets come first because currentIndex is read from the model afterwards. The search is
// reset too, since a name left in serachVO would make requestMoreAlliances continue that search
// instead of this list.
void requestAlliances() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  model->resetAllianceList();
  model->resetSearch();
  request(AllianceCmd::LIST_ALLIANCE, model->allianceListVO.currentIndex, RowsAPage);
}

// Sent without MoreRows, so the answer replaces the held rows. The name is stored for
// requestMoreAlliances to repeat; an empty one counts there as no search.
void requestSearch(const std::string& name) {
  const Ref<AllianceModel> model = AllianceModel::instance();
  request(AllianceCmd::SEARCH_ALLIANCE, name, 0, aPageMoreThan(model->allianceSearchList()));
  model->serachVO.name = name;
}

void requestMoreAlliances() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  if (model->serachVO.name.empty()) {
    requestWith(MoreRows{}, AllianceCmd::LIST_ALLIANCE, 0, aPageMoreThan(model->allianceList()));
  } else {
    requestWith(MoreRows{}, AllianceCmd::SEARCH_ALLIANCE, model->serachVO.name, 0,
                aPageMoreThan(model->allianceSearchList()));
  }
}

void requestApply(const Ref<AllianceVO>& alliance) {
  requestWith(alliance, AllianceCmd::APPLY_FOR_ALLIANCE, alliance->allianceId);
}

void requestCancelApply(const Ref<AllianceVO>& alliance) {
  requestWith(alliance, AllianceCmd::CANCEL_ALLIANCE_APPLY, alliance->allianceId);
}

// The index must be zeroed before the call, which reads it: a start of 0 makes the answer replace
// the held list.
void requestApplications() {
  AllianceModel::instance()->aduitIndex = 0;
  requestMoreApplications();
}

// The start is both sent and carried, so the handler can tell a first page from a later one. The
// index is not advanced here.
void requestMoreApplications() {
  const int start = AllianceModel::instance()->aduitIndex;
  requestWith(ApplicationPage{start}, AllianceCmd::LIST_JOIN_MEMBER_INFO, start, RowsAPage);
}

void requestAudit(const Ref<ApplyInfoVO>& apply, bool agree) {
  sendAudit({AuditType::SINGLE_OPERATION, agree, apply});
}

void requestAuditAll(bool agree) {
  // The choice is expressed twice, in the mode and in the flag, and both are sent; they have to
  // agree.
  sendAudit({agree ? AuditType::ALL_AGREE : AuditType::ALL_REFUSE, agree, nullptr});
}

void requestAutoAgree(bool on) {
  requestWith(on, AllianceCmd::EDIT_AUTO_APPLY, on);
}

void requestAppoint(double playerId, int title) {
  requestWith(Appoint{playerId, title}, AllianceCmd::APPOINT_TITLE, playerId, title);
}

void requestKick(double playerId) {
  requestWith(Dismiss{playerId}, AllianceCmd::DISMISSED_OR_QUIT, playerId);
}

// Player id 0 stands for the player, so quitting shares the command and the handler with
// dismissing.
void requestQuit() {
  requestKick(0);
}

void requestNotice(const std::string& notice) {
  requestWith(notice, AllianceCmd::EDIT_ALLIANCE_NOTICE, notice);
}

void requestDeclaration(const std::string& declaration) {
  requestWith(declaration, AllianceCmd::EDIT_ALLIANCE_DECLARATION, declaration);
}

// The member's id is sent, while the master's name only travels along for the handler.
void requestRescue(const AllianceServantVO& servant) {
  requestWith(servant.masterName, AllianceCmd::RESCUES_ALLIANCE_MEMBER, servant.memberId);
}

void requestMoreWelfare() {
  requestWith(SeekWelfare{}, AllianceCmd::SEEK_WELFARE);
}

// Only the level is sent; the gold is carried for the handler.
void requestWelfareReward(int level, int gold) {
  requestWith(ClaimWelfare{level, gold}, AllianceCmd::GET_ALLIANCE_REWARD, level);
}

void requestUpgrade(int buildingType) {
  requestWith(buildingType, AllianceCmd::UPGRADE_ALLIANCE_BUILD, buildingType);
}

void requestIncense(const Incense& incense) {
  requestWith(incense, AllianceCmd::INCENCE, incense.tier);
}

// The command has no parameters; the toast is just carried until the answer comes.
void requestFeed(const std::string& toast) {
  requestWith(toast, AllianceCmd::FEED_DEITYBEAST);
}

void requestStroll(const std::string& toast) {
  requestWith(toast, AllianceCmd::STROLL_DEITYBEAST);
}

void requestArticle(int tab, int articleId) {
  requestWith(BuyArticle{tab, articleId}, AllianceCmd::SWOP_ALLIANCE_ITEM, articleId);
}

// Only the key is sent. The level carried along is the one being reached: with level 3 learned,
// the handler gets 4.
void requestLearn(int attrKey) {
  const int level = AllianceModel::instance()->getLearnedLevelByKey(attrKey) + 1;
  requestWith(RaiseSkill{attrKey, level}, AllianceCmd::LRARN_TECHNOLOGY_SKILL, attrKey);
}

void requestStudy(int attrKey) {
  const int level = AllianceModel::instance()->getStudyLevelByKey(attrKey) + 1;
  requestWith(RaiseSkill{attrKey, level}, AllianceCmd::UPDATE_TECHNOLOGY_SKILL, attrKey);
}

// The price is read from the constants and carried, but it is not a parameter of the command.
void requestFreshTasks() {
  const int price = constant(ConstantType::ALLIANCE_REFRESH_TASK_GOLD);
  requestWith(price, AllianceCmd::FRESH_ALLIANCE_TASKS);
}

// The task's index is looked up now and carried with the reward; the command itself gets just the
// id and whether to finish at once.
void requestCompleteTask(int taskId, bool finishNow, int reward) {
  requestWith(CompleteTask{AllianceUtil::getTaskIndexById(taskId), reward},
              AllianceCmd::COMPLETE_ALLIANCE_TASK, taskId, finishNow);
}

}  // namespace features::alliance
