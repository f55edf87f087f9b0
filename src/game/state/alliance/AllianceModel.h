#pragma once

#include "game/Words.h"
#include "game/state/alliance/AllianceTypes.h"
#include "records/Alliance.h"

namespace game {

/// The deity beast, and what the player has done with it today.
struct DeityBeastVO : Counted {
  int level = 0;
  int exp = 0;
  int feedTimes = 0;
  bool isFeed = false;  ///< by the player
  int strollTimes = 0;
};

struct AllianceListVO {
  int currentIndex = 0;
};
struct AllianceSearchVO {
  std::string name;  ///< "" while the plain list shows
  int currentIndex = 0;
};

struct AllianceVice {
  double playerId = 0;
  std::string name;
};

/// The fields of the main information that change one by one.
struct AllianceMainInfoKey {
  static constexpr auto NAME = &AllianceMainInfoVO::name;
  static constexpr auto FUND = &AllianceMainInfoVO::fund;
  static constexpr auto ANGER = &AllianceMainInfoVO::anger;
  static constexpr auto NOTICE = &AllianceMainInfoVO::notice;
  static constexpr auto MEMBERS = &AllianceMainInfoVO::members;
};

/// The player's alliance, and those that could be joined. With `dispose` a list takes the place of
/// the held one; without, it is merged into it.
class AllianceModel : public Model {
 public:
  using Alliances = std::vector<Ref<AllianceVO>>;
  using Members = std::vector<Ref<AllianceMemberVO>>;
  using Applications = std::vector<Ref<ApplyInfoVO>>;
  using Events = std::vector<Ref<AllianceRecord>>;
  using Ranks = std::vector<Ref<DonateRankVO>>;
  using Tasks = std::vector<Ref<AllianceTaskVO>>;
  using Servants = std::vector<Ref<AllianceServantVO>>;
  /// An id with its count or level.
  using Pairs = std::vector<std::pair<int, int>>;

  static Ref<AllianceModel> instance();

  /// The server's day has ended: nothing is used up any more.
  void nextDay();

  // Joining and leaving
  bool hasAlliance = false;
  double quitAllianceCD = 0;      ///< when the player last left one; 0 for never
  bool isFirstInterface = false;  ///< the main information has been answered once, well or not
  /// Also takes the player to the alliance, or to the page that finds one.
  void updateAllianceState(bool isMember, double cdTime);
  void updateCreateAlliance();
  void updateJoinAlliance();
  void updateDisolveAlliance();
  /// Does nothing for the leader, who leaves only by dissolving.
  void exitAlliance();

  // The finder
  AllianceListVO allianceListVO;
  AllianceSearchVO serachVO;
  const Alliances& allianceList() const { return _allianceList; }
  const Alliances& allianceSearchList() const { return _searchList; }
  void updateAllianceList(const Alliances& list, bool dispose = true);
  void updateSearchList(const Alliances& list, bool dispose = true);
  void resetAllianceList() { allianceListVO = {}; }
  void resetSearch() { serachVO = {}; }

  // The alliance and its buildings
  const Ref<AllianceMainInfoVO>& mainInfo() const { return _own.mainInfo; }
  int fund() const { return mainInfo() ? mainInfo()->fund : 0; }
  void updateMainInfo(Ref<AllianceMainInfoVO> info);
  template <class T>
  void updateMainInfoByKey(T AllianceMainInfoVO::* key, T value) {
    if (!mainInfo()) return;
    (*mainInfo()).*key = std::move(value);
    updateData({UpdateType::UPDATE_ALLIANCE_MAIN_KEY});
  }
  const std::string& declaration() const { return _own.declaration; }
  void updateDeclaration(std::string value);
  int getBuildingLevel(int type) const { return _own.buildingLevels.getValue(type); }
  void updateBuildInfo(const Pairs& levels);
  void upgradeBuildingByType(int type);

  // Members
  /// Who left the game last comes first; those who are online come last.
  Members members() const;
  Ref<AllianceMemberVO> getMemberById(double id) const { return _own.members.getValue(id); }
  int getMemberCount() const { return _own.members.length(); }
  const Ref<AllianceMemberVO>& mySelf() const { return _own.mySelf; }
  bool isAllianceLeader() const { return hasTitle(AllianceTitleType::LEADER); }
  bool isAllianceVice() const { return hasTitle(AllianceTitleType::VICE); }
  /// One without a title is removed.
  void updateMember(const Members& changed, bool dispose = false);

  // Applications
  bool isAutoAgree = false;
  int aduitIndex = 0;  ///< where their next page starts
  /// The newest first.
  Applications applyList() const;
  void updateApplyList(const Applications& applications, bool dispose = true);
  /// Tells whether it was held.
  bool deleteApply(const ApplyInfoVO& apply);

  // The log
  const Events& eventList() const { return _own.events; }
  void updateEventList(const Events& list, bool dispose = true);

  // Welfare
  int seekTime = 0;  ///< today
  /// The levels of the main city whose gold the player has claimed.
  const std::vector<int>& welfareList() const { return _own.welfare; }
  void updateWelfareList(std::vector<int> claimed);
  void updateWelfareList(int claimed);
  /// What waits for the leader's grant; -1 until it is known.
  int seekGold() const { return _own.seekGold.value_or(-1); }
  int oldSeekGold() const { return _own.oldSeekGold; }
  void setSeekGold(int gold);
  const std::vector<AllianceVice>& viceList() const { return _own.vices; }
  void updateViceList(std::vector<AllianceVice> list);

  // Donations, the highest first
  const Ranks& rankList() const { return _own.ranks; }
  Ranks getRankThree() const;
  Ref<DonateRankVO> getSelfRankInfo() const;
  /// From 1; 0 without a place.
  int getSelfRank() const;
  void updateRankList(Ranks list);

  // The deity beast
  const Ref<DeityBeastVO>& deityBeast() const { return _own.deityBeast; }
  void updateDeityBeast(const Ref<DeityBeastVO>& beast);

  // The shop
  int updateSnapId = 0, updateShopId = 0;  ///< last bought; the view that shows it sets it to 0
  /// `SNAP_TAB`: the articles on sale, with what the alliance has bought of each. `PERSON_TAB`: the
  /// player's own purchases, of both tabs. Empty for any other.
  const Pairs& getShopListByType(int type) const;
  void updateShopList(Pairs snap, Pairs shop);
  void setShopItemAmount(int type, int id, int changeValue);

  // The altar's skills, by their attributes
  int getLearnedLevelByKey(int key) const { return _own.learned.getValue(key); }
  int getStudyLevelByKey(int key) const { return _own.studied.getValue(key); }
  void updateSkillList(const Pairs& learnList, const Pairs& studyList);
  void updateLearnSkillByKey(int key, int value) { updateSkillList({{key, value}}, {}); }
  void updateStudySkillByKey(int key, int value) { updateSkillList({}, {{key, value}}); }

  // Tasks
  int taskTimes = 0;               ///< finished today
  int taskType = 0;                ///< today's topic
  Ref<AllianceTaskVO> updateTask;  ///< last started or replaced; the view that shows it drops it
  /// An entry may be empty.
  Tasks& taskList() { return _own.tasks; }
  void updateTaskList(const Tasks& tasks);
  void updateTaskList(const Ref<AllianceTaskVO>& task);
  void replaceTask(const Ref<AllianceTaskVO>& task, int index);

  // Members whom other players hold
  const Servants& servantList() const { return _own.servants; }
  void updateServant(Servants list);

  /// Has the main screen look at its red dot again.
  void updatePop() { updateData({UpdateType::UPDATE_TIP_POP_MENU}); }

  void destroy() override;

 private:
  bool hasTitle(int title) const;
  void leave();

  /// What goes when the player leaves.
  struct Own {
    Ref<AllianceMainInfoVO> mainInfo;
    HashMap<int, int> buildingLevels, learned, studied;
    HashMap<double, Ref<AllianceMemberVO>> members;
    Ref<AllianceMemberVO> mySelf;
    HashMap<double, Ref<ApplyInfoVO>> applications;
    Servants servants;
    std::string declaration;
    std::optional<int> seekGold;
    int oldSeekGold = 0;
    Ref<DeityBeastVO> deityBeast;
    Events events;
    std::vector<int> welfare;
    std::vector<AllianceVice> vices;
    Ranks ranks;
    Pairs snap, shop;
    Tasks tasks;
  } _own;

  Alliances _allianceList, _searchList;
};

}  // namespace game
