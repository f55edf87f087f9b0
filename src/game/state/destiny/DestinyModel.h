#pragma once

#include "game/Words.h"

namespace game {

/// An anger skill that the main card may use.
struct DestinySkillData : Counted {
  int skillId = 0;  ///< 0: the card's own
  std::string skillName;
  int destinyId = 0;  ///< the node that unlocks it; 0 for the card's own
  int icon = 0;
};

/// How far the main card's destiny is lit, and the skill chosen from it.
class DestinyModel : public Model {
 public:
  static Ref<DestinyModel> instance();

  int curStar = 0;
  int curDestinyId = 0;     ///< the last node that is lit
  int curSkillId = 0;       ///< 0: the card's own, which the server may also call `roleConfigId`
  bool destinyTip = false;  ///< the red dot; set once after the login
  int roleConfigId = 0;     ///< the card's own anger skill, once the skills have been read

  /// The card's own skill, then those of the whole chain. Empty until the main card is known.
  const std::vector<int>& destinySkills();
  Ref<DestinySkillData> getDestinySkillById(int id);

  void activate(int starLevel, int destinyId);
  void destinyInfo(int starLevel, int destinyId, int skillId);
  /// The choice was accepted, so the window in which it was made closes.
  void destinySkillId(int skillId);

  void destroy() override;

 private:
  void readSkills();
  void addSkill(int skillId, const std::string& name, int destinyId, int icon);

  std::vector<int> _skillIds;
  HashMap<int, Ref<DestinySkillData>> _skills;
};

}  // namespace game
