/*
 * Fills a row with a target's name, level, rate and hero cards, and starts the robbery from its
 * button. Ids of a robot's heroes are looked up as monsters, whose baseId gives the card; those of
 * other targets are card ids already. A robbery goes out at once, unless the target is a player
 * and the shield still holds: then the player is asked first.
 */
#include "features/plunder/RobTargetRender.h"

#include "features/plunder/RobRequests.h"
#include "game/state/plunder/RobModel.h"
#include "game/state/plunder/RobUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::plunder {
namespace {

/// Of the first few, those that the tables know.
std::vector<int> cardsOf(const RobTarget& target) {
  std::vector<int> cards;
  for (int seen = 0; int id : target.heros) {
    // The limit counts ids tried, not cards found: of five ids with the second unknown, three
    // cards remain and the fifth is not tried.
    if (++seen > RobTargetRender::MAX_VISIBEL_COUNT) break;
    if (target.type != RobType::ROBOT) {
      if (LocalDataMgr::getCfg<RoleConfig>(id)) cards.push_back(id);
    } else if (const auto monster = LocalDataMgr::getCfg<MonsterConfig>(id)) {
      cards.push_back(monster->baseId);
    }
  }
  return cards;
}

}  // namespace

void RobTargetRender::show(const Ref<RobTarget>& target) {
  const bool isRobot = target->type == RobType::ROBOT;
  skin().text("nameTF")->setHtmlText(isRobot ? target->name : StringUtil::escapeHTML(target->name));
  levelIn(skin(), "level")->setValue(target->level);
  RobUtil::setRateToMC(*skin().part("rate"), target->rateType);
  const std::vector<int> cards = cardsOf(*target);
  for (int i = 0; i < MAX_VISIBEL_COUNT; ++i) {
    const Ref<Grid> cell = cellIn(skin(), "hero" + std::to_string(i + 1));
    cell->setVisible(i < std::ssize(cards));
    if (cell->visible()) cell->setImgSource(ItemType::CARD, cards[i]);
  }
}

void RobTargetRender::attack() {
  constexpr int EndsShield = 9000;
  const Ref<RobModel> model = RobModel::instance();
  if (!row() || model->currentRobChipId == RobModel::NO_CHIP) return;
  if (row()->type != RobType::PLAYER || !model->isInAvoid())
    return rob(row(), model->currentRobChipId);
  // The target is held from the click on, whatever the row shows later, while the chip id is read
  // once the player agrees.
  Managers::alerts().ask(textOf(EndsShield),
                         [target = row()] { rob(target, RobModel::instance()->currentRobChipId); },
                         {.modalAble = true});
}

}  // namespace features::plunder
