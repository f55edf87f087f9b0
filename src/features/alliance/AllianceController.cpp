/*
 * Takes the server's answers on alliance matters and carries them into the shared AllianceModel,
 * the player's totals and the screen. regist ties commands to handlers; a handler typically checks
 * the result, reads the answer by numbered places and combines it with the data sent along with
 * the request. Where that data is missing, several handlers ask the server for the full state
 * instead of changing the model by one step. When an answer checked by succeededAsMember says that
 * the player is no member, the model leaves the alliance first.
 */
#include "features/alliance/AllianceController.h"

#include "features/alliance/AllianceRequests.h"
#include "features/alliance/rescue/AllianceSaveWin.h"
#include "fight/results/RobBattleVO.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {
namespace {

void tellPlayer(int textId) {
  TipsView::showTips(textOf(textId));
}

void showSentToast(const Answer& answer) {
  const std::string toast = answer.sent<std::string>().value_or("");
  if (!toast.empty()) TipsView::showTips(toast);
}

// The type of the sent data alone marks a request for further rows; its content is not looked at.
bool asksForMore(const Answer& answer) {
  return answer.sent<MoreRows>().has_value();
}

// Compares the sizes of the lists: 10 held and 20 found tells the player that there are more, 10
// and 10 that there are no more.
void tellGrowth(const AllianceModel::Alliances& held, const AllianceModel::Alliances& found) {
  constexpr int FoundMore = 2559, NoMore = 2560;
  tellPlayer(found.size() > held.size() ? FoundMore : NoMore);
}

std::vector<AllianceVice> vicesOf(const Ref<List>& rows) {
  std::vector<AllianceVice> vices;
  if (!rows) return vices;
  for (const Value& row : rows->items) {
    // An entry that is not itself a list is skipped, and a missing outer list gives no vices at
    // all.
    if (const Ref<List> vice = row.list())
      vices.push_back({vice->at(0).number(), vice->at(1).heldText()});
  }
  return vices;
}

Ref<DeityBeastVO> beastOf(const Answer& answer) {
  auto beast = make<DeityBeastVO>();
  beast->level = answer.integer(1);
  beast->exp = answer.integer(2);
  beast->feedTimes = answer.integer(3);
  beast->isFeed = answer[4].flag();
  beast->strollTimes = answer.integer(5);
  return beast;
}

void robCallBack(bool win, const Value& data) {
  fight::openRobResult(win, data.as<fight::RobBattleVO>(), fight::FightType::ALLIANCE_SAVE);
}

/// To a player for whom alliances are still closed the fight's scene would offer nothing more.
void leaveRescue() {
  // Either condition is enough, so a member goes back to the alliance even if isOpened says no.
  const bool isOpen = AllianceModel::instance()->hasAlliance ||
                      OpenLevelUtil::isOpened(ConstantType::ALLIANCE_OPEN);
  isOpen ? OpenPageUtil::enterAlliance() : OpenPageUtil::openMainScene();
}

// The fight is started last, since play takes no arguments and has only these fields to go by.
// Both callbacks are free functions that hold nothing of the answer or the controller, so they can
// run after this call has returned.
void playRescue(const std::string& master, const Ref<FightReport>& report,
                const Ref<LettoryVO>& draw) {
  auto rescue = make<fight::RobBattleVO>();
  rescue->targetVO.name = master;
  rescue->fightReport = report;
  rescue->lettory = draw;
  rescue->fightCallBack = &robCallBack;
  rescue->callBack = &leaveRescue;
  rescue->play();
}

}  // namespace

// Handlers bear the names of their commands to the letter, odd spellings such as LRARN and ACCPET
// included, so a wrong pairing shows when a line is read across.
void AllianceController::regist() {
  using Self = AllianceController;
  registHandle(AllianceCmd::LIST_ALLIANCE, &Self::LIST_ALLIANCE);
  registHandle(AllianceCmd::SEARCH_ALLIANCE, &Self::SEARCH_ALLIANCE);
  registHandle(AllianceCmd::QUICK_TO_JOIN_ALLIANCE, &Self::QUICK_TO_JOIN_ALLIANCE);
  registHandle(AllianceCmd::APPLY_FOR_ALLIANCE, &Self::APPLY_FOR_ALLIANCE);
  registHandle(AllianceCmd::CANCEL_ALLIANCE_APPLY, &Self::CANCEL_ALLIANCE_APPLY);
  registHandle(AllianceCmd::CREATE_ALLIANCE, &Self::CREATE_ALLIANCE);
  registHandle(AllianceCmd::GET_PLAYER_STATE, &Self::GET_PLAYER_STATE);
  registHandle(AllianceCmd::ALLIANCE_MAIN_INTERFACE, &Self::ALLIANCE_MAIN_INTERFACE);
  registHandle(AllianceCmd::EDIT_ALLIANCE_NOTICE, &Self::EDIT_ALLIANCE_NOTICE);
  registHandle(AllianceCmd::EDIT_ALLIANCE_DECLARATION, &Self::EDIT_ALLIANCE_DECLARATION);
  registHandle(AllianceCmd::LIST_ALLIANCE_EVENT, &Self::LIST_ALLIANCE_EVENT);
  registHandle(AllianceCmd::ALLIANCE_ACCUSE, &Self::ALLIANCE_ACCUSE);
  registHandle(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO, &Self::LIST_ALLIANCE_MEMBER_INFO);
  registHandle(AllianceCmd::APPOINT_TITLE, &Self::APPOINT_TITLE);
  registHandle(AllianceCmd::DISMISSED_OR_QUIT, &Self::DISMISSED_OR_QUIT);
  registHandle(AllianceCmd::DISSOLVE_ALLIANCE, &Self::DISSOLVE_ALLIANCE);
  registHandle(AllianceCmd::LIST_JOIN_MEMBER_INFO, &Self::LIST_JOIN_MEMBER_INFO);
  registHandle(AllianceCmd::JOIN_ALLIANCE_AUDIT, &Self::JOIN_ALLIANCE_AUDIT);
  registHandle(AllianceCmd::EDIT_AUTO_APPLY, &Self::EDIT_AUTO_APPLY);
  registHandle(AllianceCmd::GET_WELFARE_INFO, &Self::GET_WELFARE_INFO);
  registHandle(AllianceCmd::SEEK_WELFARE, &Self::SEEK_WELFARE);
  registHandle(AllianceCmd::GET_ALLIANCE_REWARD, &Self::GET_ALLIANCE_REWARD);
  registHandle(AllianceCmd::GETANDGRANT_GOLDEN, &Self::GETANDGRANT_GOLDEN);
  registHandle(AllianceCmd::UPGRADE_ALLIANCE_BUILD, &Self::UPGRADE_ALLIANCE_BUILD);
  registHandle(AllianceCmd::GET_HALL_INFO, &Self::GET_HALL_INFO);
  registHandle(AllianceCmd::INCENCE, &Self::INCENCE);
  registHandle(AllianceCmd::GET_DEITYBEAST_INFO, &Self::GET_DEITYBEAST_INFO);
  registHandle(AllianceCmd::FEED_DEITYBEAST, &Self::FEED_DEITYBEAST);
  registHandle(AllianceCmd::STROLL_DEITYBEAST, &Self::STROLL_DEITYBEAST);
  registHandle(AllianceCmd::GET_ALLIANCE_SHOP_INFO, &Self::GET_ALLIANCE_SHOP_INFO);
  registHandle(AllianceCmd::SWOP_ALLIANCE_ITEM, &Self::SWOP_ALLIANCE_ITEM);
  registHandle(AllianceCmd::LOAD_MAGIC_ALTAR_INFO, &Self::LOAD_MAGIC_ALTAR_INFO);
  registHandle(AllianceCmd::LRARN_TECHNOLOGY_SKILL, &Self::LRARN_TECHNOLOGY_SKILL);
  registHandle(AllianceCmd::UPDATE_TECHNOLOGY_SKILL, &Self::UPDATE_TECHNOLOGY_SKILL);
  registHandle(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS, &Self::GET_PLAYER_ALLIANCE_TASKS);
  registHandle(AllianceCmd::FRESH_ALLIANCE_TASKS, &Self::FRESH_ALLIANCE_TASKS);
  registHandle(AllianceCmd::ACCPET_ALLIANCE_TASK, &Self::ACCPET_ALLIANCE_TASK);
  registHandle(AllianceCmd::COMPLETE_ALLIANCE_TASK, &Self::COMPLETE_ALLIANCE_TASK);
  registHandle(AllianceCmd::LIST_ENSLAVE_MEMBERS, &Self::LIST_ENSLAVE_MEMBERS);
  registHandle(AllianceCmd::RESCUES_ALLIANCE_MEMBER, &Self::RESCUES_ALLIANCE_MEMBER);
}

void AllianceController::LIST_ALLIANCE(const Answer& answer) {
  // The rows stand at place 0 here; a search answer has them at place 1 and is checked for success
  // first.
  const auto found = answer.records<AllianceVO>(0);
  // Growth is told before the update, because afterwards the held list would already contain the
  // found rows and the comparison would be lost.
  if (asksForMore(answer)) tellGrowth(_model->allianceList(), found);
  _model->updateAllianceList(found, !asksForMore(answer));
}

void AllianceController::SEARCH_ALLIANCE(const Answer& answer) {
  if (!answer.succeeded()) return;
  const auto found = answer.records<AllianceVO>(1);
  if (asksForMore(answer)) tellGrowth(_model->allianceSearchList(), found);
  _model->updateSearchList(found, !asksForMore(answer));
}

void AllianceController::QUICK_TO_JOIN_ALLIANCE(const Answer& answer) {
  if (answer.succeeded()) _model->updateJoinAlliance();
}

void AllianceController::APPLY_FOR_ALLIANCE(const Answer& answer) {
  constexpr int Applied = 2536;
  if (!answer.succeeded()) return;
  tellPlayer(Applied);
  // Place 1 tells whether the player was taken in at once; if not, the alliance is just marked as
  // applied for.
  const bool joined = answer[1].flag();
  joined ? _model->updateJoinAlliance() : markApplied(answer, true);
}

void AllianceController::CANCEL_ALLIANCE_APPLY(const Answer& answer) {
  constexpr int Withdrawn = 2537;
  if (!answer.succeeded()) return;
  tellPlayer(Withdrawn);
  markApplied(answer, false);
}

void AllianceController::CREATE_ALLIANCE(const Answer& answer) {
  constexpr int Founded = 2534;
  if (!answer.succeeded()) return;
  storeTotals(answer.records<AttributeVO>(1));
  _model->updateCreateAlliance();
  tellPlayer(Founded);
  OpenPageUtil::enterAlliance();
}

void AllianceController::GET_PLAYER_STATE(const Answer& answer) {
  if (answer.succeeded()) _model->updateAllianceState(answer[1].flag(), answer.number(2));
}

void AllianceController::ALLIANCE_MAIN_INTERFACE(const Answer& answer) {
  // Every login asks, also that of a player who is in no alliance.
  const bool isLogin = !std::exchange(_model->isFirstInterface, true);
  // The flag was set by the exchange above even if this answer failed, so one answer at most is
  // judged quietly: the first finds false, the second finds true and goes straight to succeeded().
  if (isLogin && !answer.succeededQuietly()) return;
  if (!answer.succeeded()) return;
  _model->updateMainInfo(answer.record<AllianceMainInfoVO>(1));
  _model->updateBuildInfo(answer.pairs(2));
  CmdReqMgr::instance().cmdReqCheck(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS);
  CmdReqMgr::instance().cmdReqCheck(AllianceCmd::GET_DEITYBEAST_INFO);
}

void AllianceController::EDIT_ALLIANCE_NOTICE(const Answer& answer) {
  if (!answer.succeeded()) return;
  if (auto notice = answer.sent<std::string>())
    _model->updateMainInfoByKey(AllianceMainInfoKey::NOTICE, *notice);
}

void AllianceController::EDIT_ALLIANCE_DECLARATION(const Answer& answer) {
  constexpr int Declared = 2535;
  if (!answer.succeeded()) return;
  if (auto declaration = answer.sent<std::string>()) _model->updateDeclaration(*declaration);
  tellPlayer(Declared);
}

void AllianceController::LIST_ALLIANCE_EVENT(const Answer& answer) {
  _model->updateEventList(answer.records<AllianceRecord>(0), !asksForMore(answer));
}

void AllianceController::ALLIANCE_ACCUSE(const Answer& answer) {
  constexpr int Voted = 2544;
  if (!succeededAsMember(answer)) return;
  if (const auto& info = _model->mainInfo()) info->voted = true;
  tellPlayer(Voted);
  request(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO);
}

void AllianceController::LIST_ALLIANCE_MEMBER_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  _model->updateMember(answer.records<AllianceMemberVO>(1), /*dispose*/ true);
  // Reached after success alone, so a failed answer stays unmarked.
  answer.markAnswered();
}

void AllianceController::APPOINT_TITLE(const Answer& answer) {
  if (!answer.succeeded()) return;
  const auto sent = answer.sent<Appoint>();
  const auto member = sent ? _model->getMemberById(sent->playerId) : nullptr;
  if (!member) return;
  AllianceModel::Members changed{member};
  // Handing over the lead changes two records: if leader 7 appoints 12, then 12 becomes LEADER, 7
  // drops to NORMAL, and both go into one update. The question whether the player leads has to
  // come before the titles change.
  if (sent->title == AllianceTitleType::LEADER && _model->isAllianceLeader()) {
    changed.push_back(_model->mySelf());
    _model->mySelf()->allianceTitle = AllianceTitleType::NORMAL;
  }
  member->allianceTitle = sent->title;
  _model->updateMember(changed);
}

void AllianceController::DISMISSED_OR_QUIT(const Answer& answer) {
  const auto sent = answer.sent<Dismiss>();
  if (!answer.succeeded() || !sent) return;
  // An id of 0 or below stands for the player's own departure, a positive id for a member who is
  // sent away.
  if (sent->playerId <= 0) {
    _model->exitAlliance();
    request(AllianceCmd::GET_PLAYER_STATE);
  } else if (const auto member = _model->getMemberById(sent->playerId)) {
    member->allianceTitle = AllianceTitleType::NONE;
    _model->updateMember({member});
  }
}

void AllianceController::DISSOLVE_ALLIANCE(const Answer& answer) {
  if (!answer.succeeded()) return;
  _model->quitAllianceCD = Managers::maintimes().time();
  _model->updateDisolveAlliance();
}

void AllianceController::LIST_JOIN_MEMBER_INFO(const Answer& answer) {
  const auto asked = answer.sent<ApplicationPage>();
  if (!answer.succeeded() || !asked) return;
  const auto page = answer.records<ApplyInfoVO>(1);
  _model->isAutoAgree = answer[2].flag();
  // A page from 0 starts the list anew. A later one is appended and moves the index on by its
  // size: 10 held and a page of 8 give 18.
  if (asked->start == 0) return replaceApplications(page);
  _model->aduitIndex += static_cast<int>(page.size());
  _model->updateApplyList(page, false);
}

void AllianceController::JOIN_ALLIANCE_AUDIT(const Answer& answer) {
  // Read before the result is checked, because a refusal for want of room brings the open
  // applications too.
  const auto stillOpen = answer.records<ApplyInfoVO>(1);
  if (answer.result() == AllianceResult::NO_ROOM) {
    replaceApplications(stillOpen);
    request(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO);
  }
  // There is no return after NO_ROOM, so that result also goes through succeeded() below.
  const auto sent = answer.sent<Audit>();
  if (!answer.succeeded() || !sent) return;
  // After a decision on all, agreeing leaves those the server still lists and refusing leaves
  // none. A single decision removes its one application, so sent->apply must be set for
  // SINGLE_OPERATION.
  if (sent->mode != AuditType::SINGLE_OPERATION) {
    replaceApplications(sent->agree ? stillOpen : AllianceModel::Applications());
  } else if (_model->deleteApply(*sent->apply)) {
    // The server counts only what is still open, so the next page has moved up.
    _model->aduitIndex = std::max(0, _model->aduitIndex - 1);
  }
  // Refusals leave the members as they are, so they need no new list.
  if (sent->agree) request(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO);
}

void AllianceController::EDIT_AUTO_APPLY(const Answer& answer) {
  if (answer.succeeded()) _model->isAutoAgree = answer.sent<bool>().value_or(_model->isAutoAgree);
}

void AllianceController::GET_WELFARE_INFO(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  _model->seekTime = answer.integer(1);
  _model->setSeekGold(answer.integer(2));
  _model->updateWelfareList(answer.values<int>(3));
  _model->updateViceList(vicesOf(answer[4].list()));
}

void AllianceController::SEEK_WELFARE(const Answer& answer) {
  constexpr int Sought = 2538;
  if (!answer.succeeded()) return;
  // A repeated answer carries no sent data. Counting it as well would raise seekTime from 2 to 4
  // for one request, so the real number is fetched instead.
  if (answer.sent<SeekWelfare>()) {
    ++_model->seekTime;
  } else {
    request(AllianceCmd::GET_WELFARE_INFO);
  }
  _model->setSeekGold(answer.integer(2));
  _model->updateMainInfoByKey(AllianceMainInfoKey::FUND, answer.integer(1));
  tellPlayer(Sought);
}

void AllianceController::GET_ALLIANCE_REWARD(const Answer& answer) {
  constexpr int GoldReceived = 2556;
  if (!succeededAsMember(answer)) return;
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(1));
  if (auto sent = answer.sent<ClaimWelfare>()) {
    // The claimed level is known from the request alone; without it the whole welfare state is
    // fetched again and no toast appears.
    _model->updateWelfareList(sent->level);
    TipsView::showTips(textOf(GoldReceived, sent->gold));
  } else {
    request(AllianceCmd::GET_WELFARE_INFO);
  }
}

void AllianceController::GETANDGRANT_GOLDEN(const Answer& answer) {
  constexpr int Granted = 2539;
  if (!answer.succeeded()) return;
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(1));
  _model->setSeekGold(0);
  tellPlayer(Granted);
}

void AllianceController::UPGRADE_ALLIANCE_BUILD(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  const auto type = answer.sent<int>();
  // Without the type it is unknown which building rose, so the whole main interface is loaded
  // again; that also brings the fund.
  if (!type) return request(AllianceCmd::ALLIANCE_MAIN_INTERFACE);
  _model->upgradeBuildingByType(*type);
  setFundQuietly(answer.integer(1));
  // One update serves building and fund together: setFundQuietly has only written the field, and
  // the record is passed back to the model as it stands.
  _model->updateMainInfo(_model->mainInfo());
}

void AllianceController::GET_HALL_INFO(const Answer& answer) {
  if (succeededAsMember(answer)) _model->updateRankList(answer.records<DonateRankVO>(1));
}

void AllianceController::INCENCE(const Answer& answer) {
  constexpr int IncenseBurnt = 2540;
  if (!answer.succeeded()) return;
  storeTotals(answer.records<AttributeVO>(1));
  setFundQuietly(answer.integer(2));
  _model->updateRankList(answer.records<DonateRankVO>(3));
  const auto sent = answer.sent<Incense>();
  // Totals, fund and ranking come from the answer and are already stored; the toast and the
  // analytics entry depend on the sent offering.
  if (!sent) return;
  TipsView::showTips(textOf(IncenseBurnt, sent->fundText, sent->contributionText));
  if (sent->tier != IncenseType::TEN_MILE_SMELL)
    AnalyticsMgr::instance().OnUse("帮派上香", sent->gold);
}

void AllianceController::GET_DEITYBEAST_INFO(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  _model->updateDeityBeast(beastOf(answer));
  answer.markAnswered();
  if (AllianceUtil::popAllianceDeityBeastTip()) _model->updatePop();
}

void AllianceController::FEED_DEITYBEAST(const Answer& answer) {
  constexpr int BeastIsFull = 2542;
  // Caught before the general check, so this result gets its own text.
  if (answer.result() == AllianceResult::BEAST_IS_FULL) return tellPlayer(BeastIsFull);
  if (!succeededAsMember(answer)) return;
  storeTotals(answer.records<AttributeVO>(1));
  // The sent text doubles as the sign of a first answer: without it the beast is loaded afresh,
  // since raising feedTimes again would count one feeding twice.
  if (!answer.sent<std::string>()) return request(AllianceCmd::GET_DEITYBEAST_INFO);
  if (const Ref<DeityBeastVO> beast = _model->deityBeast()) {
    beast->level = answer.integer(2);
    beast->exp = answer.integer(3);
    beast->isFeed = true;
    ++beast->feedTimes;
    _model->updateDeityBeast(beast);
  }
  requestQuietly(AllianceCmd::ALLIANCE_MAIN_INTERFACE);  // for the fund, which has grown too
  showSentToast(answer);
}

void AllianceController::STROLL_DEITYBEAST(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  storeTotals(answer.records<AttributeVO>(1));
  // Here the answer brings the fund itself, so unlike after feeding the main interface is not
  // requested.
  setFundQuietly(answer.integer(2));
  if (!answer.sent<std::string>()) return request(AllianceCmd::GET_DEITYBEAST_INFO);
  if (const Ref<DeityBeastVO> beast = _model->deityBeast()) {
    ++beast->strollTimes;
    _model->updateDeityBeast(beast);
  }
  showSentToast(answer);
}

void AllianceController::GET_ALLIANCE_SHOP_INFO(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  _model->updateShopList(answer.pairs(1), answer.pairs(2));
  answer.markAnswered();
}

void AllianceController::SWOP_ALLIANCE_ITEM(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  if (auto sent = answer.sent<BuyArticle>()) {
    // The conditional below yields the field itself, so the id is written to updateSnapId for
    // SNAP_TAB and to updateShopId for any other tab.
    const bool isSnap = sent->tab == AllianceShopType::SNAP_TAB;
    (isSnap ? _model->updateSnapId : _model->updateShopId) = sent->articleId;
    _model->setShopItemAmount(sent->tab, sent->articleId, 1);
  } else {
    request(AllianceCmd::GET_ALLIANCE_SHOP_INFO);
  }
  storeTotal(PlayerAttributeKeys::CONTRIBUTION, answer.integer(1));
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(2));
}

void AllianceController::LOAD_MAGIC_ALTAR_INFO(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  answer.markAnswered();
  _model->updateSkillList(answer.pairs(1), answer.pairs(2));
}

void AllianceController::LRARN_TECHNOLOGY_SKILL(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  storeTotal(PlayerAttributeKeys::CONTRIBUTION, answer.integer(1));
  storeTotals(answer.records<AttributeVO>(2));
  const auto sent = answer.sent<RaiseSkill>();
  sent ? _model->updateLearnSkillByKey(sent->attrKey, sent->level)
       : request(AllianceCmd::LOAD_MAGIC_ALTAR_INFO);
  storeTotal(PlayerAttributeKeys::FIGHTING_CAPACITY, answer.integer(3));
  HeroModel::instance()->updateHeroInfos(answer.records<Hero>(4), false);
}

void AllianceController::UPDATE_TECHNOLOGY_SKILL(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Place 1 is the alliance's fund here, whereas for LRARN_TECHNOLOGY_SKILL it is the player's own
  // contribution.
  _model->updateMainInfoByKey(AllianceMainInfoKey::FUND, answer.integer(1));
  const auto sent = answer.sent<RaiseSkill>();
  sent ? _model->updateStudySkillByKey(sent->attrKey, sent->level)
       : request(AllianceCmd::LOAD_MAGIC_ALTAR_INFO);
}

void AllianceController::GET_PLAYER_ALLIANCE_TASKS(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  // Times and type are in place before the list is passed on, so whatever updateTaskList sets off
  // finds them current.
  _model->taskTimes = answer.integer(1);
  _model->taskType = answer.integer(3);
  _model->updateTaskList(answer.records<AllianceTaskVO>(2));
  answer.markAnswered();
  if (AllianceUtil::popAllianceTip()) _model->updatePop();
}

void AllianceController::FRESH_ALLIANCE_TASKS(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(1));
  _model->updateTaskList(answer.records<AllianceTaskVO>(2));
  // The price is known from the request alone, so a repeated answer is not counted in the
  // analytics twice.
  if (auto price = answer.sent<int>()) AnalyticsMgr::instance().OnUse("刷新帮派任务", *price);
}

void AllianceController::ACCPET_ALLIANCE_TASK(const Answer& answer) {
  if (!succeededAsMember(answer)) return;
  _model->updateTask = answer.record<AllianceTaskVO>(1);
  _model->updateTaskList(_model->updateTask);
  // The opposite test to the one after loading the tasks: there an update is due when
  // popAllianceTip says yes, here when it says no.
  if (!AllianceUtil::popAllianceTip()) _model->updatePop();
}

void AllianceController::COMPLETE_ALLIANCE_TASK(const Answer& answer) {
  constexpr int ContributionGained = 2574, FundGained = 2575;
  if (!succeededAsMember(answer)) return;
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(1));
  storeTotal(PlayerAttributeKeys::CONTRIBUTION, answer.integer(2));
  _model->updateMainInfoByKey(AllianceMainInfoKey::FUND, answer.integer(3));
  if (auto sent = answer.sent<CompleteTask>()) {
    // The sent index tells which task gives way to the new one. For a repeated answer it is
    // unknown, so all tasks are loaded and taskTimes is not raised.
    ++_model->taskTimes;
    _model->updateTask = answer.record<AllianceTaskVO>(4);
    _model->replaceTask(_model->updateTask, sent->index);
    TipsView::showTips(textOf(ContributionGained, sent->reward) + "<br/>" +
                       textOf(FundGained, sent->reward));
  } else {
    request(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS);
  }
  if (!AllianceUtil::popAllianceTip()) _model->updatePop();
}

void AllianceController::LIST_ENSLAVE_MEMBERS(const Answer& answer) {
  if (answer.succeeded()) _model->updateServant(answer.records<AllianceServantVO>(1));
}

void AllianceController::RESCUES_ALLIANCE_MEMBER(const Answer& answer) {
  if (!answer.succeeded()) return;
  storeTotals(answer.records<AttributeVO>(1));
  Managers::windows().close<AllianceSaveWin>();
  const auto draw = answer.record<LettoryVO>(3);
  // The draw is settled even if no fight follows, and before the fight is shown.
  RewardsUtil::handlerLettoryVO(draw);
  const auto master = answer.sent<std::string>();  // a second answer has none
  if (master) playRescue(*master, answer.record<FightReport>(2), draw);
}

// Leaving the alliance is a side effect; the return value is that of succeeded() in each case, so
// callers can use it in its place.
bool AllianceController::succeededAsMember(const Answer& answer) {
  if (answer.result() == AllianceResult::NOT_A_MEMBER) _model->exitAlliance();
  return answer.succeeded();
}

// The record sent with the request is itself changed and then passed on as a single row, with
// false so that the list is not begun anew. Without a record nothing is marked.
void AllianceController::markApplied(const Answer& answer, bool applied) {
  const Ref<AllianceVO> alliance = answer.sent<Ref<AllianceVO>>().value_or(nullptr);
  if (!alliance) return;
  alliance->applyed = applied;
  _model->updateAllianceList({alliance}, false);
}

// The index is where the next page starts, so it has to equal the number of applications held: 8
// open ones set it to 8.
void AllianceController::replaceApplications(const AllianceModel::Applications& open) {
  _model->aduitIndex = static_cast<int>(open.size());
  _model->updateApplyList(open);
}

// Writes the field without an update of the main info, so the caller has to follow with one if the
// change must be seen at once; without main info the value is dropped.
void AllianceController::setFundQuietly(int fund) {
  if (const auto& info = _model->mainInfo()) info->fund = fund;
}

}  // namespace features::alliance
