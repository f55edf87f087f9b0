/*
 * Holds what the client knows of the player's alliance and of those that can be joined. What
 * belongs to the current alliance lives in `_own`, so leave drops it all in one assignment; the
 * finder's lists lie outside and last until destroy. The list updaters replace or merge what is
 * held, then pass an UpdateType to updateData. Some readers depend on that work: donation places
 * rest on the order that updateRankList gives, and the player's title on the rows that
 * updateMember keeps.
 */
#include "game/state/alliance/AllianceModel.h"

#include "game/state/alliance/AllianceUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "net/commands/AllianceCmd.h"

namespace game {
namespace {

/// Each record takes the place of the held one of its id, or goes to the end.
template <class T>
void mergeRecords(std::vector<Ref<T>>& held, const std::vector<Ref<T>>& records, int T::* id) {
  for (const Ref<T>& record : records) {
    auto same = std::ranges::find_if(
        held, [&](const Ref<T>& each) { return each && (*each).*id == (*record).*id; });
    if (same == held.end()) {
      held.push_back(record);
    } else {
      *same = record;
    }
  }
}

// `change` is added to the count, it does not replace it; an id not yet counted starts at
// `change`.
void countPurchase(AllianceModel::Pairs& counts, int id, int change) {
  auto count = std::ranges::find(counts, id, &std::pair<int, int>::first);
  if (count == counts.end()) {
    counts.emplace_back(id, change);
  } else {
    count->second += change;
  }
}

}  // namespace

Ref<AllianceModel> AllianceModel::instance() {
  return Managers::models().getInstance<AllianceModel>();
}

void AllianceModel::nextDay() {
  seekTime = taskTimes = 0;
  updateData({UpdateType::UPDATE_ALLIANCE_WELFARE});
  if (const Ref<DeityBeastVO> beast = deityBeast()) {
    beast->feedTimes = beast->strollTimes = 0;
    beast->isFeed = false;
    // The beast was changed in place, so storing it again alters nothing; the call is there to
    // announce the change.
    updateDeityBeast(beast);
  }
}

void AllianceModel::updateAllianceState(bool isMember, double cdTime) {
  if (!isMember) leave();  // perhaps without a word: the others can throw one out
  hasAlliance = isMember;
  quitAllianceCD = cdTime;
  // Comes last, so that the membership and the time of leaving are already up to date when a page
  // is opened.
  OpenPageUtil::enterAlliance();
}

void AllianceModel::updateCreateAlliance() {
  hasAlliance = true;
  updateData({UpdateType::UPDATE_CREATE_ALLIANCE_SUCCEED});
}

void AllianceModel::updateJoinAlliance() {
  hasAlliance = true;
  updateData({UpdateType::UPDATE_JOIN_ALLIANCE_SUCCEED});
}

void AllianceModel::updateDisolveAlliance() {
  leave();
  updateData({UpdateType::UPDATE_ALLIANCE_DISSOLVE});
}

void AllianceModel::exitAlliance() {
  // Must be asked before leave, which empties the member list that the title is read from. A
  // player who is not in that list does not count as leader and gets through.
  if (isAllianceLeader()) return;
  leave();
  updateData({UpdateType::UPDATE_QUIT_ALLIANCE});
}

// Announces nothing itself; callers that want the views told do so afterwards. The day's counters
// seekTime and taskTimes are not part of `_own`, so they survive a change of alliance on the same
// day.
void AllianceModel::leave() {
  using Cmd = net::AllianceCmd;
  _own = {};
  hasAlliance = false;
  // These requests are cleared together with the members, shop, tasks, skills and beast just
  // dropped.
  for (const int cmd :
       {Cmd::LIST_ALLIANCE_MEMBER_INFO, Cmd::GET_ALLIANCE_SHOP_INFO, Cmd::GET_PLAYER_ALLIANCE_TASKS,
        Cmd::LOAD_MAGIC_ALTAR_INFO, Cmd::GET_DEITYBEAST_INFO})
    CmdReqMgr::instance().clearCmdReq(cmd);
}

void AllianceModel::updateAllianceList(const Alliances& list, bool dispose) {
  if (dispose) _allianceList.clear();
  // A further page, sent without `dispose`, goes to the end, while an alliance already listed is
  // refreshed in its place and not shown twice.
  mergeRecords(_allianceList, list, &AllianceVO::allianceId);
  updateData({UpdateType::UPDATE_ALLIANCE_LIST});
}

void AllianceModel::updateSearchList(const Alliances& list, bool dispose) {
  if (dispose) _searchList.clear();
  mergeRecords(_searchList, list, &AllianceVO::allianceId);
  updateData({UpdateType::UPDATE_ALLIANCE_SEARCH_LIST});
}

void AllianceModel::updateMainInfo(Ref<AllianceMainInfoVO> info) {
  _own.mainInfo = std::move(info);
  // An empty answer drops the held information but leaves hasAlliance as it was and tells no one.
  // A filled one is proof of membership, so it also sets the flag.
  if (!mainInfo()) return;
  hasAlliance = true;
  updateData({UpdateType::UPDATE_ALLIANCE_MAIN_INFO});
}

void AllianceModel::updateDeclaration(std::string value) {
  _own.declaration = std::move(value);
  updateData({UpdateType::UPDATE_ALLIANCE_DECLARATION});
}

void AllianceModel::updateBuildInfo(const Pairs& levels) {
  // Buildings that are not named keep their level, so a partial list will do.
  for (auto [type, level] : levels) _own.buildingLevels.put(type, level);
  if (!levels.empty()) updateData({UpdateType::UPDATE_ALLIANCE_BUILD_INFO});
}

void AllianceModel::upgradeBuildingByType(int type) {
  const int level = getBuildingLevel(type);
  if (_own.buildingLevels.containsKey(type) && level < AllianceUtil::getBuildingMaxLevel())
    _own.buildingLevels.put(type, level + 1);
}

// The map is keyed by player, so the order is made afresh in a copy on each call; changing the
// copy does not touch the model.
AllianceModel::Members AllianceModel::members() const {
  Members all = _own.members.values();
  sortBy(all, descending(&AllianceMemberVO::logoutTime));
  return all;
}

// Reads the member list, not mySelf, so until the player's own row has arrived both title checks
// are false.
bool AllianceModel::hasTitle(int title) const {
  const auto self = getMemberById(UserModel::getIns()->playerId);
  return self && self->allianceTitle == title;
}

void AllianceModel::updateMember(const Members& changed, bool dispose) {
  if (dispose) _own.members.clear();
  for (const auto& member : changed) {
    if (member->allianceTitle == AllianceTitleType::NONE) {
      _own.members.remove(member->playerId);
      continue;
    }
    _own.members.put(member->playerId, member);
    if (member->playerId == UserModel::getIns()->playerId) _own.mySelf = member;
  }
  // Done after the loop, so that the count in the main information agrees with the list once all
  // additions and removals are in.
  if (mainInfo()) mainInfo()->members = getMemberCount();
  if (!changed.empty()) updateData({UpdateType::UPDATE_ALLIANCE_MEMBER_LIST});
}

AllianceModel::Applications AllianceModel::applyList() const {
  Applications all = _own.applications.values();
  sortBy(all, descending(&ApplyInfoVO::applyTime));
  return all;
}

void AllianceModel::updateApplyList(const Applications& applications, bool dispose) {
  if (dispose) _own.applications.clear();
  for (const auto& apply : applications) _own.applications.put(apply->playerId, apply);
  updateData({UpdateType::UPDATE_ALLIANCE_APPLY_LIST});
}

bool AllianceModel::deleteApply(const ApplyInfoVO& apply) {
  updateData({UpdateType::UPDATE_ALLIANCE_APPLY_LIST});
  return _own.applications.remove(apply.playerId) != nullptr;
}

void AllianceModel::updateEventList(const Events& list, bool dispose) {
  if (dispose) _own.events.clear();
  for (const auto& event : list) {
    if (!std::ranges::count(_own.events, event)) _own.events.push_back(event);
  }
  updateData({UpdateType::UPDATE_ALLIANCE_EVENT});
}

void AllianceModel::updateWelfareList(std::vector<int> claimed) {
  _own.welfare = std::move(claimed);
  updateData({UpdateType::UPDATE_ALLIANCE_WELFARE});
}

void AllianceModel::updateWelfareList(int claimed) {
  // A level reported twice is kept once.
  if (!std::ranges::count(_own.welfare, claimed)) _own.welfare.push_back(claimed);
  updateData({UpdateType::UPDATE_ALLIANCE_WELFARE});
}

void AllianceModel::setSeekGold(int gold) {
  // The old amount has to be taken before the new one overwrites it. The first known amount serves
  // as its own predecessor: 500 gives 500 and 500, and a following 800 gives 500 and 800.
  _own.oldSeekGold = _own.seekGold.value_or(gold);
  _own.seekGold = gold;
  updateData({UpdateType::UPDATE_ALLIANCE_GRANT_WELFARE});
}

void AllianceModel::updateViceList(std::vector<AllianceVice> list) {
  _own.vices = std::move(list);
  updateData({UpdateType::UPDATE_ALLIANCE_VICE_LIST});
}

AllianceModel::Ranks AllianceModel::getRankThree() const {
  const auto first = _own.ranks.begin();
  // With fewer than three donors the copy is just shorter; with none it is empty.
  return {first, first + std::min<std::ptrdiff_t>(3, std::ssize(_own.ranks))};
}

Ref<DonateRankVO> AllianceModel::getSelfRankInfo() const {
  const int place = getSelfRank();
  // Places count from 1 and the vector from 0, so place 1 is entry 0. Place 0 must not get
  // through, as it would index before the start.
  return place > 0 ? _own.ranks[place - 1] : nullptr;
}

int AllianceModel::getSelfRank() const {
  // Rows are matched by the player's name, not by an id. The place is simply the position in the
  // sorted list, so equal contributions still get different places.
  auto own = std::ranges::find(_own.ranks, UserModel::getIns()->playerName, &DonateRankVO::name);
  return own == _own.ranks.end() ? 0 : static_cast<int>(own - _own.ranks.begin()) + 1;
}

void AllianceModel::updateRankList(Ranks list) {
  _own.ranks = std::move(list);
  // getRankThree and getSelfRank take positions as places and do no sorting of their own, so the
  // list must be put in order here.
  sortBy(_own.ranks, descending(&DonateRankVO::contribution));
  updateData({UpdateType::UPDATE_ALLIANCE_RANK_LIST});
}

void AllianceModel::updateDeityBeast(const Ref<DeityBeastVO>& beast) {
  // An empty answer keeps the beast already held.
  if (!beast) return;
  _own.deityBeast = beast;
  updateData({UpdateType::UPDATE_DEITY_BEAST_INFO});
}

const AllianceModel::Pairs& AllianceModel::getShopListByType(int type) const {
  // The result is a reference, so the empty list must outlive the call; hence it is static.
  static const Pairs none;
  if (type == AllianceShopType::SNAP_TAB) return _own.snap;
  return type == AllianceShopType::PERSON_TAB ? _own.shop : none;
}

void AllianceModel::updateShopList(Pairs snap, Pairs shop) {
  _own.snap = std::move(snap);
  _own.shop = std::move(shop);
  updateData({UpdateType::UPDATE_ALLIANCE_SHOP_LIST});
}

void AllianceModel::setShopItemAmount(int type, int id, int changeValue) {
  // The player's own count grows for either tab, the alliance's only for the snap sale. Buying 2
  // of a snap article of which the player had 1 and the alliance 5 leaves 3 and 7.
  countPurchase(_own.shop, id, changeValue);
  if (type == AllianceShopType::SNAP_TAB) countPurchase(_own.snap, id, changeValue);
  updateData({UpdateType::UPDATE_ALLIANCE_SWOP});
}

// Levels are set, not added, and keys that are not listed keep theirs. That lets the two
// single-key updaters pass an empty list for the half they do not change.
void AllianceModel::updateSkillList(const Pairs& learnList, const Pairs& studyList) {
  for (auto [key, level] : learnList) _own.learned.put(key, level);
  for (auto [key, level] : studyList) _own.studied.put(key, level);
  updateData({UpdateType::UPDATE_ALLIANCE_SKILL_LIST});
}

void AllianceModel::updateTaskList(const Tasks& tasks) {
  _own.tasks = tasks;
  updateData({UpdateType::UPDATE_ALLIANCE_TASK_LIST});
}

void AllianceModel::updateTaskList(const Ref<AllianceTaskVO>& task) {
  if (!task) return;
  // The task takes the place of the held one with its taskId; with none, it goes to the end. Empty
  // entries in the list are passed over.
  mergeRecords(_own.tasks, {task}, &AllianceTaskVO::taskId);
  updateData({UpdateType::UPDATE_ALLIANCE_TASK});
}

// Goes by position, because the new task can have another taskId than the one it replaces, and a
// merge by id would then add it at the end. An index outside the list is ignored, and an empty
// `task` leaves an empty entry.
void AllianceModel::replaceTask(const Ref<AllianceTaskVO>& task, int index) {
  if (index < 0 || index >= std::ssize(_own.tasks)) return;
  _own.tasks[index] = task;
  updateData({UpdateType::UPDATE_ALLIANCE_TASK});
}

void AllianceModel::updateServant(Servants list) {
  _own.servants = std::move(list);
  updateData({UpdateType::UPDATE_ALLIANCE_SERVANT_LIST});
}

// Goes further than leave: the finder's lists, its page positions and search text, and the last
// updated task are outside `_own` and have to be cleared one by one.
void AllianceModel::destroy() {
  leave();
  isFirstInterface = false;
  _allianceList.clear();
  _searchList.clear();
  resetAllianceList();
  resetSearch();
  updateTask = nullptr;
}

}  // namespace game
