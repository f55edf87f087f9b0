/*
 * Fills the parts that the result windows share: names and fighting power of both sides, gains and
 * stamina. The texts come from the player's model, the constants table and the record, which may
 * be absent; then the enemy's fields are left as they are.
 */
#include "fight/results/RobResultWin.h"

#include "fight/results/ResultParts.h"
#include "game/state/player/UserModel.h"

namespace fight {

RobResultWin::RobResultWin(Ref<RobBattleVO> data, int type, bool modalAble)
    : _data(std::move(data)), _type(type) {
  setModalAble(modalAble);
}

void RobResultWin::showSides(const Skin& skin, double enemyPercent) const {
  skin.text("selfNameTF")->setText(UserModel::getIns()->playerName);
  skin.text("selfFightTF")
      ->setText(std::to_string(playerHas(PlayerAttributeKeys::FIGHTING_CAPACITY)));
  if (!_data) return;
  skin.text("enemyNameTF")->setText(_data->targetVO.name);
  if (!_data->fightReport) return;
  // A percentage below 100 shows a weaker enemy: 5000 at 80 becomes 4000.
  const double power = _data->fightReport->defenseFightingCapacity * enemyPercent / 100;
  skin.text("enemyFightTF")->setText(Value(power).text());
}

std::optional<int> RobResultWin::findConstant(int id) {
  const auto row = LocalDataMgr::getCfg<KeyConfig>(id);
  return row ? std::optional(row->val) : std::nullopt;
}

std::optional<int> RobResultWin::staminaCost() const {
  if (_type == FightType::ROB) return findConstant(ConstantType::ROB_NAILI);
  if (_type == FightType::ARENA) return findConstant(ConstantType::ARENA_NAILI);
  // Other types have no cost here, which showGains() writes as "0", while a cost of 5 becomes
  // "-5".
  return {};
}

void RobResultWin::showGains(const Skin& skin, Skin::Path silverPart, int silver, int exp,
                             std::optional<int> stamina) {
  using Keys = PlayerAttributeKeys;
  results::showIcons(skin,
                     {{"txt1", Keys::SILVER}, {"txt2", Keys::PLAYER_EXP}, {"txt3", Keys::NAI_LI}});
  skin.text(silverPart)->setText(std::to_string(silver));
  skin.text("expTF")->setText(std::to_string(exp));
  skin.text("nailiTF")->setText(stamina ? "-" + std::to_string(*stamina) : "0");
}

void RobResultWin::replay() {
  if (_data) _data->play();
  close();
}

}  // namespace fight
