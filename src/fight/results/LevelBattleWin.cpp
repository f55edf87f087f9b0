/*
 * Shows a won stage with its stars, goods, amounts and experience. onMade() calls init(), which
 * builds the skin and the tiles and then runs update(); that fills the goods, the experience bar
 * and the texts in this order. A normal stage animates the bar and reports the completion, while
 * the other types just show the present experience. Derived windows replace single virtual steps
 * and rely on the parts that init() has made. For campaign stages OK leads through the bonus view
 * back to where the fight was started.
 */
#include "fight/results/LevelBattleWin.h"

#include "data/types/SoundType.h"
#include "fight/results/LevelRewardItemBox.h"
#include "fight/results/ResultParts.h"
#include "game/dialogs/DungeonOpenUtil.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Answer.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/player/UserModel.h"
#include "game/state/story/DialogueModel.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/numbers/NumberComp.h"

namespace fight {

void LevelBattleWin::onMade() {
  // Called here and not in the constructor, where a virtual call would not reach the override of a
  // derived class.
  init("Level.WinView");
  // Follows init(), since width() and height() are zero until it has measured the skin.
  centreModal(*this);
  SoundManager::instance().normalPlay(SoundType::LEVEL_BATTLE_WIN);
}

void LevelBattleWin::init(const std::string& skinName) {
  constexpr int Columns = 3, GapX = 48, GapY = 0;
  using Keys = PlayerAttributeKeys;
  _view.emplace(*this, skinName);
  _size = {0, 0, view().root()->width(), view().root()->height()};
  view().button("ok", {this, &LevelBattleWin::onClickHandler});
  // An elite stage is shown as HARD whatever mode the result carries.
  const int mode = _result.type == DungeonType::ELITE ? DungeonMode::HARD : _result.mode;
  results::showDifficulty(view(), mode, mode, _result.totalStar);
  view().show("starContainer", mode > 0);
  // Without a difficulty the stars are hidden and the name takes their place: stars at y 100 put
  // it at 84.
  if (mode == 0) view().part<Node>("levelName")->setY(view().area("starContainer").y - 16);
  results::showIcons(view(),
                     {{"txt1", Keys::SILVER}, {"txt2", Keys::LING_QI}, {"txt3", Keys::PLAYER_EXP}});
  // Must exist before update(), which fills it through updateComp().
  rip = tilesIn<LevelRewardItemBox>(view(), "rewards", Columns, GapX, GapY);
  update();
}

bool LevelBattleWin::isCampaign() const {
  return _result.type == DungeonType::NORMAL || _result.type == DungeonType::ELITE;
}

void LevelBattleWin::update() {
  updateComp();
  if (_result.type == DungeonType::NORMAL) {
    if (const auto stage = results::stageOf(_result.type, _result.baseID))
      AnalyticsMgr::instance().onMissionCompleted(stage->name);
    growExperience();
  } else {
    showExperience();
  }
  updateInfo();
}

void LevelBattleWin::updateComp() {
  view().show("noRewards", _result.gains.empty());
  view().show("goodsBox", !_result.gains.empty());
  rip->updateData(listOf(_result.gains));
}

int LevelBattleWin::levelBeforeFight() const {
  // A rise counts as one level: now 10 and risen means 9 before the fight.
  return playerLevel() - (_result.hasRisen ? 1 : 0);
}

int LevelBattleWin::experienceFor(int energy) const {
  using formula::ExpressionUtil;
  return ExpressionUtil::expression(ExpressionUtil::COST_ENERGY_LEVEL_WIN_EXP, energy,
                                    levelBeforeFight());
}

void LevelBattleWin::growExperience() {
  const int needed = experienceNeededAt(levelBeforeFight());
  // After a rise the bar runs to the end of the old level, as the player's present experience
  // already belongs to the new one.
  const int end = _result.hasRisen ? needed : playerHas(PlayerAttributeKeys::PLAYER_EXP);
  // The gain is taken back from the end: 100 needed, risen and 30 gained starts at 70. Without a
  // rise, 20 now and 30 gained would give -10, so it starts at 0.
  const int start = std::max(end - experienceFor(constant(ConstantType::EXP)), 0);
  showLevel(levelBeforeFight());
  // Only a rise passes a callback, which switches the display to the new level and its experience.
  barIn<MovieProcessBar>(view(), "expProBar", "expTxt")
      ->setValue(
          end - start, start, needed,
          _result.hasRisen ? Callback<>(this, &LevelBattleWin::showExperience) : Callback<>());
}

void LevelBattleWin::showExperience() {
  const int level = playerLevel();
  showLevel(level);
  // An increase of 0 puts the bar at the present experience without any growth to show.
  barIn<MovieProcessBar>(view(), "expProBar", "expTxt")
      ->setValue(0, playerHas(PlayerAttributeKeys::PLAYER_EXP), experienceNeededAt(level));
}

void LevelBattleWin::showLevel(int level) {
  numberIn(view(), "level", "NUM.YellowNum")->setValue(level);
}

void LevelBattleWin::updateInfo() {
  const Ref<StageConfig> stage = results::stageOf(_result.type, _result.baseID);
  // Other features have no row and override this step to call showInfo() with their own values.
  if (!stage) return;
  showInfo(stage->name, stage->silver(_result.mode), stage->lingqi(_result.mode),
           experienceFor(stage->costEnergy));
}

void LevelBattleWin::showInfo(const std::string& levelName, int silver, int xianhun, int exp) {
  view().text("levelName")->setHtmlText(levelName);
  // As long as no amount is negative, a sum of 0 means that all three are 0.
  if (silver + xianhun + exp == 0) hideGains();
  view().text("silver")->setText(std::to_string(silver));
  view().text("xianhun")->setText(std::to_string(xianhun));
  view().text("exp")->setText(std::to_string(exp));
}

/// The head of the window moves into the middle of the room that they leave.
void LevelBattleWin::hideGains() {
  for (const char* part : {"txt1", "txt2", "txt3", "silver", "xianhun", "exp"})
    view().show(part, false);
  // Half the height of one line: 40 moves the three head parts down by 20.
  const double shift = view().area("txt1").height / 2;
  for (const char* part : {"levelName", "mode", "starContainer"}) {
    const auto node = view().part<Node>(part);
    node->setY(node->y() + shift);
  }
}

void LevelBattleWin::onClickHandler() {
  close();
  // Other features only close here; going back is up to their own override.
  if (!isCampaign()) return;
  DungeonOpenUtil::openBonusRewardView(
      _result.bonus,
      [type = _result.type, baseID = _result.baseID] { results::leaveStage(type, baseID); });
}

void LevelBattleWin::destroy() {
  DialogueModel::instance()->updatePointInfo(nullptr);
  Window::destroy();
}

void LevelBattleWinNoRewardsWin::init(const std::string&) {
  // The name passed in is ignored; the base still builds everything, so this skin needs the same
  // parts.
  LevelBattleWin::init("Level.WinView2");
  // Comes after the base call, which creates the tiles.
  rip->setTouchChildren(false);
}

}  // namespace fight
