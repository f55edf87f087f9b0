#include "game/guide/GuideConditionUtil.h"

#include "core/utilities/Split.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"

namespace game {

GuideConditionUtil& GuideConditionUtil::getIns() {
  static GuideConditionUtil conditions;
  return conditions;
}

bool GuideConditionUtil::holds(const GuideConfig& step) const {
  const double level = UserModel::getIns()->getAttributeValue(PlayerAttributeKeys::PLAYER_LEVEL);
  if (!step.cValue2.empty() && Value(step.cValue2).integer() != level) return false;
  switch (step.condition) {
    case ALWAYS:
      return true;
    case ATTRIBUTE: {
      const std::vector<int> least = splitIntegers(step.cValue);  // the key and its value
      return least.size() > 1 && UserModel::getIns()->getAttributeValue(least[0]) >= least[1];
    }
    case CONVERSTATION_BORDER:
      pages::guideTalk.open();
      return false;
    // AWAITS GuideConditionUtil: the other kinds, hanlderCondition, setGuideStepByLv, handlerView
    default:
      return false;
  }
}

}  // namespace game
