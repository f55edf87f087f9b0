/*
 * Draws a fruit as a plain picture or as a live slot of the tree. In a slot, update draws the
 * fruit and starts its countdown; at the end askForGrowth asks the server, and a new state reaches
 * the slot through update again. Each change of skin stops the countdown, so update has to restart
 * it, while _asked outlives updates and spaces out the questions.
 */
#include "features/estate/tree/FruitComp.h"

#include "features/estate/EstateGlow.h"
#include "features/estate/tree/DongfuFruitInfoWin.h"
#include "features/estate/tree/GrowthClock.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/estate/DongfuUtil.h"
#include "net/commands/DongfuCmd.h"
#include "net/commands/SystemCmd.h"

namespace features::estate {

FruitComp::FruitComp(bool openInfoWin, int index) : _isSlot(openInfoWin), _index(index) {
  setSkinByType(DongfuFruitType::SMALL_FRUIT);
  if (!_isSlot) return;
  _ripeEffect = makeGlow();
  _ripeEffect->setX(80);
  _ripeEffect->setY(35);
  addChild(_ripeEffect);
  Skin(*this, "Dongfu.FruitTouch").onTap("touch", {this, &FruitComp::openInfo});
}

void FruitComp::setSkinByType(int type, int level, int amount) {
  constexpr int Stage = 1555;
  // A running tick writes into the text of the old skin, so it ends before that skin is removed.
  _countdown.stop();
  if (_skin) _skin->root()->removeFromParent();
  const Ref<Clip> look = DongfuUtil::getFruitSkin(type, level);
  // Levels 1 and 2 both show frame 1 and level 3 shows frame 2; a level past the last frame falls
  // back to frame 1.
  const int gradeFrame = level - 1;
  look->gotoAndStop(gradeFrame >= 1 && gradeFrame <= look->totalFrames() ? gradeFrame : 1);
  // Goes to the bottom, so the glow and the touch area from the constructor stay above every new
  // look.
  addChildAt(look, 0);
  _skin.emplace(look);
  _skin->show("border", _isSlot);
  if (!_isSlot) return;
  const bool hasKind = type != DongfuFruitType::SMALL_FRUIT;
  _skin->text("jiduTF")->setText(textOf(Stage, hasKind ? amount : 1));
  if (hasKind) _skin->text("lvTF")->setText(levelText(level));
}

void FruitComp::update(const Ref<Fruit>& fruit) {
  _fruit = fruit;
  if (fruit) setSkinByType(fruit->fruitType, fruit->level, fruit->amount);
  // A picture ends here, as it has no glow to switch; without a fruit it keeps its last look.
  if (!_isSlot) return;
  if (!fruit) return showLocked();
  showRipe(DongfuUtil::isRipe(*fruit));
  watchGrowth();
}

void FruitComp::showLocked() {
  constexpr double Faint = 0.45;
  setSkinByType(DongfuFruitType::SMALL_FRUIT);
  showGlow(*_ripeEffect, false);
  _skin->show("border", false);
  _skin->part<Node>("fruit")->setAlpha(Faint);
  _skin->text("jiduTF")->setText("");
  if (const Ref<TreeLevelConfig> opening = DongfuUtil::getFruitOpenByIndex(_index)) {
    _skin->show("lock", true);
    _skin->text("descTF")->setText(shortLevelText(opening->level) + "或VIP" +
                                   std::to_string(opening->vipLevel));
  }
}

void FruitComp::showRipe(bool isRipe) {
  _skin->text("timeTF")->setText(isRipe ? ripeText() : "00:00");
  showGlow(*_ripeEffect, isRipe);
}

void FruitComp::watchGrowth() {
  const std::optional<double> end = DongfuUtil::periodEnd(*_fruit);
  if (!end) return;
  const double now = Managers::maintimes().time();
  // A period that ends at this very instant is not overdue, so only the growth is asked for, not
  // the clock.
  if (*end <= now) return askForGrowth(*end < now);
  _countdown.start(*end, growthClock(_skin->text("timeTF")),
                   {this, &FruitComp::askForGrowth, false});
}

/// A server that keeps telling of a period that is over is asked at ever longer gaps.
void FruitComp::askForGrowth(bool isOverdue) {
  constexpr double FirstGap = 10'000;
  if (DongfuUtil::isRipe(*_fruit)) return showRipe(true);
  const double now = Managers::maintimes().time();
  const std::tuple state{_fruit->fruitId, _fruit->amount, _fruit->startTime};
  // The gaps start afresh once the fruit's id, amount or start time differs. For an unchanged
  // state first asked about at time 0, the next question may go out at 10000, then at 30000 and
  // 70000. A call before that only starts a wait, which calls this method again.
  const bool isRepeat = _asked && _asked->about == state;
  if (isRepeat && now < _asked->repeatAt) {
    return _countdown.start(_asked->repeatAt, Countdown::Tick{},
                            {this, &FruitComp::askForGrowth, true});
  }
  const double gap = isRepeat ? 2 * _asked->gap : FirstGap;
  _asked = Question{state, gap, now + gap};
  if (isOverdue) request(SystemCmd::HEART_BEAT);  // Its answer sets the clock
  request(DongfuCmd::GET_FRUIT_INFO, _fruit->fruitId);
}

void FruitComp::openInfo() {
  // The window needs a fruit that the model still holds, and a slot may show one that is gone.
  if (_fruit && DongfuModel::instance()->getFruit(_fruit->fruitId))
    Managers::windows().open<DongfuFruitInfoWin>(_fruit->fruitId);
}

}  // namespace features::estate
