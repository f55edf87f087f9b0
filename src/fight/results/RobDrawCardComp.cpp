/*
 * Turns one reward card and runs its swelling and its glowing border. The goods are filled in
 * beforehand while the face is hidden; playDrawAnimat() starts the turn, a frame script uncovers
 * the face midway, and turned() shows the name and reports to whoever gave a callback. Scaling and
 * placing both work on the panel's root, so stopAnimat() restores the resting state before a turn.
 */
#include "fight/results/RobDrawCardComp.h"

#include "game/state/goods/items/ItemUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/GridDigital.h"
#include "ui/tween/AnimationMgr.h"

namespace fight {

namespace {
constexpr int BORDER_FADE_STEPS = 25;
}

RobDrawCardComp::RobDrawCardComp() {
  constexpr int TurnTween = 15;
  addChild(_layer);
  stopAnimat();
  _layer->updateAnt(TurnTween);
  _layer->registEnterFrameScript(DrawCardConstant::DRAW_CARD_FRAME,
                                 {this, &RobDrawCardComp::showFace});
  _layer->addListenComplete({this, &RobDrawCardComp::turned});

  addChild(_name);  // it does not turn along
  // The name now hangs on the card, whose origin is its middle, and no longer on the panel. With a
  // panel 160 wide, a name at x 20 moves to -60 and so stays in the same spot.
  _name->setX(_name->x() - _width / 2);
  _name->setY(_name->y() - _height / 2);
  _name->setVisible(false);
}

void RobDrawCardComp::setGoods(const Ref<GoodsVO>& goods, bool addToStage) {
  if (!goods) return;
  const auto cell =
      cellIn<GridDigital>(_panel, "face.cell", GridDigital::TYPE_DIGITAL, Align::RIGHT_BOTTOM);
  cell->setImgSource(goods->type, goods->rewardID);
  cell->setCount(goods->num);
  const std::optional<ItemInfo> info = ItemUtil::getItemInfo(
      StringUtil::replaceWidthPoundSign("#1_#2_#3", goods->type, goods->rewardID, goods->num));
  if (info) _name->setHtmlText(StringUtil::setHtmlString(info->name, info->color));
  if (!addToStage) return;
  showFace();
  _name->setVisible(true);
}

void RobDrawCardComp::playDrawAnimat(Callback<> callBack) {
  // A swell may be under way; the turn has to start at scale 1 and centred.
  stopAnimat();
  _callBack = std::move(callBack);
  _layer->play();
}

void RobDrawCardComp::turned() {
  // This is set before the callback, which turns the cards where isDraw() is still false and would
  // otherwise turn this one again.
  _isDraw = true;
  _name->setVisible(true);
  if (!_callBack) return;
  std::exchange(_callBack, {})();
  // The callback may have taken the card off the display; then the endless fading is not begun.
  if (stage()) setGlowFilterAnimat();
}

void RobDrawCardComp::playAnimat() {
  constexpr double Swollen = 1.1, PixelsAStep = 5;
  Managers::animations().scale(_panel.root(), _width * Swollen, _height * Swollen,
                               {this, &RobDrawCardComp::shrink}, {}, PixelsAStep, true);
}

void RobDrawCardComp::shrink() {
  constexpr double PixelsAStep = 2;
  Managers::animations().scale(_panel.root(), _width, _height, {}, {}, PixelsAStep, true);
}

void RobDrawCardComp::stopAnimat() {
  Managers::animations().stopAnimation(AnimationType::SCALE, _panel.root(), false);
  _panel.root()->setScale(1);
  _panel.root()->setX(-_width / 2);
  _panel.root()->setY(-_height / 2);
}

void RobDrawCardComp::setGlowFilterAnimat() {
  _border->setVisible(true);
  dimBorder();
}

void RobDrawCardComp::dimBorder() {
  // Each fade starts the other when it ends, which keeps the border pulsing.
  Managers::animations().fadeout(_border, {this, &RobDrawCardComp::lightBorder}, {},
                                 BORDER_FADE_STEPS);
}

void RobDrawCardComp::lightBorder() {
  Managers::animations().fadein(_border, {this, &RobDrawCardComp::dimBorder}, {},
                                BORDER_FADE_STEPS);
}

}  // namespace fight
