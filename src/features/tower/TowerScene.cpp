/*
 * Gives the tower's scenes their common frame and helpers. The first refresh sets the preloaded
 * background and calls build; later ones do nothing, so a scene must follow changes through its
 * topics.
 */
#include "features/tower/TowerScene.h"

#include "data/types/ResPath.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"

namespace features::tower {

void labelTexts(const Skin& skin, int firstPart, std::initializer_list<int> textIds) {
  // The part number counts on from firstPart: 2 with three ids fills txt2, txt3 and txt4.
  for (int id : textIds) skin.label("txt" + std::to_string(firstPart++), id);
}

std::string ownScore() {
  return std::to_string(playerHas(PlayerAttributeKeys::TOWER_SCORE));
}

std::vector<std::string> TowerScene::getPreloads(const Value&) {
  return {UI_BG::TONG_TIAN_TA};
}

void TowerScene::refresh(const Value& sceneData) {
  // The flag is set before build runs, so a refresh from inside build cannot start a second one.
  if (std::exchange(_isBuilt, true)) return;
  _skin.background(UI_BG::TONG_TIAN_TA);
  build(sceneData);
}

void TowerRunScene::updateData(const Topics& typeStack) {
  const bool isOver =
      run().layer == 0 && run().status == TowerStatus::CLIMBING && run().challenges == 0;
  if (isOver && typeStack.contains(UpdateType::UPDATE_GET_TOWER_INFO)) pages::tower.visit();
}

void TowerScene::showRun() const {
  _skin.text("starNum")->setText(std::to_string(run().totalStars));
  _skin.text("surplusStarNum")->setText(std::to_string(run().stars));
  for (const Bonus& bonus : Bonuses) {
    const int percent = TowerModel::instance()->ownedBonus(bonus.key);
    _skin.text(bonus.ownedText)->setText(std::to_string(percent) + "%");
  }
}

}  // namespace features::tower
