#pragma once

#include "data/RolePathUtil.h"
#include "game/Words.h"
#include "records/Goods.h"
#include "records/Recharge.h"

namespace game {

struct RecruitType {
  enum : int { SMALL_RECRUIT = 1, MEDIUM_RECRUIT = 2, BIG_RECRUIT = 3, ACTIVITY_RECRUIT = 4 };
  /// Places of the small and the big kind where a screen offers these two.
  enum : int { TYPE_SMALL = 0, TYPE_BIG = 1 };
  static constexpr int MOVE_COUNT = 8;  ///< steps of the slide before the result
};

/// The state of each kind of draw, and the heroes of the last one.
class RecruitModel : public Model {
 public:
  static constexpr int ANY_STAR = -1;
  /// The light behind a drawn hero, an animation in the space "ui", by star level.
  static constexpr std::array QUALITY_ANT{0, 0, 0, 15, 16, 17, 18};
  /// The same for any number.
  static int qualityAnt(int star);

  static Ref<RecruitModel> instance();

  Ref<RecruitInfo> getRecruitInfo(int kind) const { return recruitInfo.getValue(kind); }
  /// Kinds that are not among them keep their record.
  void updateRecruitInfo(const std::vector<Ref<RecruitInfo>>& infos);
  void updateRecruitInfo(const Ref<RecruitInfo>& info) { updateRecruitInfo(std::vector{info}); }
  void updateRecruitViewInfo() { updateData({UpdateType::UPDATE_RECRUIT_INFO}); }

  /// Loads what the reveal of `recruitHero` needs, and then announces the result.
  void updateResult();
  /// The files of the animations that reveal a hero of that star level.
  static std::vector<std::string> getOneAntPath(int star = ANY_STAR);
  /// All that the reveal of these heroes needs, with that picture of each.
  static std::vector<std::string> revealFiles(
      const std::vector<Ref<Hero>>& heroes,
      std::string (*picture)(int img) = &RolePathUtil::roleCard2URL);
  void viewMoveOut() { updateData({UpdateType::UPDATE_RECRUIT_RESULT_MOVE}); }

  HashMap<int, Ref<RecruitInfo>> recruitInfo;
  bool isRecuritInfoSend = false;  ///< the server has told the records
  int curResultType = 0;           ///< the kind of the last draw
  std::vector<Ref<Hero>> recruitHero;

  void destroy() override;

 private:
  void revealLoaded() { updateData({UpdateType::UPDATE_RECRUIT_RESULT}); }
};

}  // namespace game
