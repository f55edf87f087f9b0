/*
 * Celebrates a new level with an animation, the gifts and the number of heroes for battle. The
 * window is built only after its effect has loaded. Confirming leads either to the guide, which
 * closes all windows, or to the callback given at construction.
 */
#include "game/dialogs/LevelUpWin.h"

#include "data/types/ConstantType.h"
#include "data/types/SoundType.h"
#include "game/guide/GuideConditionUtil.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/Touches.h"
#include "game/widgets/frames/Backdrop.h"
#include "ui/players/EAnt.h"
#include "ui/utilities/LayoutUtil.h"

namespace game {

namespace {
constexpr int LevelUpAnt = 7;
}

LevelUpWin::LevelUpWin(Callback<> closed, const std::string& skinName)
    : _skin(skinName), _closed(std::move(closed)) {
  // Cleared as soon as the window is made, so that one rise opens one window.
  UserModel::getIns()->levelUp = false;
  setModalAble(true);
}

void LevelUpWin::onMade() {
  // build is virtual, so a derived window gets its own version called here.
  Managers::loaders().load(effectFiles({LevelUpAnt}), {this, &LevelUpWin::build});
}

void LevelUpWin::build() {
  constexpr int LevelText = 13000;
  constexpr double LineGap = 10;
  addChild(_skin.root());
  centreModal(*_skin.part<Node>("frame"));
  playAnimation();
  _skin.button("ok", {this, &LevelUpWin::confirm});

  _skin.text("currentLV")->setHtmlText(textOf(LevelText, playerLevel()));
  _skin.text("comp3.member")
      ->setText(std::to_string(BattleModel::instance()->getBattleHeroCount()));
  showGift("comp1", "energy", ConstantType::ENERGY_LV, ConstantType::LEVEL_UP_ENERGY);
  showGift("comp2", "endurance", ConstantType::ENDURANCE_LV, ConstantType::LEVEL_UP_ENDURANCE);

  const std::vector lines{_skin.part("comp1"), _skin.part("comp2"), _skin.part("comp3")};
  // All lines start from the height of the first, whatever the skin had, before they are spread
  // out downwards.
  for (const Ref<Clip>& line : lines) line->setY(lines.front()->y());
  LayoutUtil::layOutMCs(lines, LineGap, Direction::VERTICAL);
}

void LevelUpWin::playAnimation() {
  const Ref<EAnt> crest = _skin.widget<EAnt>("crest");
  letTouchesThrough(*crest);
  crest->updateAnt("ui", LevelUpAnt);
  crest->setLoop(true);
  crest->play();
  SoundManager::instance().normalPlay(SoundType::LEVEL_UP);
}

void LevelUpWin::showGift(Skin::Path line, Skin::Path amount, int fromLevelId, int amountId) {
  constexpr int GainText = 13001;
  // A gift that starts at level 10 shows from level 10 on and is hidden at 9. The amount is filled
  // in either way.
  _skin.show(line, constant(fromLevelId) <= playerLevel());
  _skin.in(line).text(amount)->setHtmlText(textOf(GainText, constant(amountId)));
}

void LevelUpWin::confirm() {
  // When the guide takes over, _closed is not called.
  if (handOverToGuide()) return;
  close();
  _closed();
}

bool LevelUpWin::handOverToGuide() {
  const GuideConditionUtil& conditions = GuideConditionUtil::getIns();
  // This first call, with false, settles whether there is anything to hand over; if not, the
  // windows stay open. The second comes after they are closed, and its result is the one returned.
  if (!conditions.hanlderCondition(GuideConditionUtil::LV_UP, false)) return false;
  leaveResult();
  return conditions.hanlderCondition(GuideConditionUtil::LV_UP);
}

void LevelUpWin::leaveResult() {
  // This takes the calling window along too, so callers must not count on it afterwards.
  Managers::windows().closeAllWindow();
  // Dropped, so that the way back to the level cannot be called once the player has gone
  // elsewhere.
  DungeonModel::ins()->levelQuickGuideCallBackFun = {};
}

}  // namespace game
