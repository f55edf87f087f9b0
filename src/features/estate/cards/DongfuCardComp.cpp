/*
 * Shows one card and turns it by running three animations together, forwards to turn it up and
 * backwards to turn it down. A tap goes through toggle, which turns the card, adds its index to
 * the model's changes or takes it out, and then calls back. The faces are set before a card is
 * turned up, and a clear card can't be chosen.
 */
#include "features/estate/cards/DongfuCardComp.h"

#include "data/types/EffectType.h"
#include "game/state/estate/DongfuModel.h"

namespace features::estate {
namespace {

void playForwards(EAnt& turning, int frame) {
  turning.setSpeed(1);
  turning.gotoAndPlay(frame);
}

void playBackwards(EAnt& turning) {
  turning.setSpeed(-1);
  // Frames count from 0, so the last of 20 is 19.
  turning.gotoAndPlay(turning.totalFrames() - 1);
}

void dressFace(EAnt& face, int firstAnimation, int value) {
  constexpr int Values = 5;
  const bool isKnown = value >= 1 && value <= Values;
  // Value 1 takes the first animation itself and 5 the fourth after it; 0 or any other value
  // leaves the face empty.
  isKnown ? face.updateAnt("ui", firstAnimation + value - 1) : face.clear();
}

}  // namespace

DongfuCardComp::DongfuCardComp(int index, Callback<> toggled)
    : _index(index), _toggled(std::move(toggled)) {
  for (const Ref<EAnt>& part : {_ground, _elementFace, _numberFace}) part->setSmoothEnable(true);
  _ground->updateAnt("ui", EffectType::DRAW_FRONT);
  _skin.onTap("touch", {this, &DongfuCardComp::toggle});
  mark(false);
}

void DongfuCardComp::updateCard(int element, int number) {
  takeFaces(element, number);
  turnUp(1);
}

void DongfuCardComp::changeCard(int element, int number) {
  takeFaces(element, number);
  turnUp(0);
}

void DongfuCardComp::reset() {
  takeFaces(0, 0);
  mark(false);
  _ground->gotoAndStop(0);
}

void DongfuCardComp::setSelected(bool selected) {
  if (_element == 0 || _number == 0) return;
  if (!selected) return turnUp(0);
  mark(true);
  for (const Ref<EAnt>& part : {_ground, _elementFace, _numberFace}) playBackwards(*part);
}

void DongfuCardComp::toggle() {
  setSelected(!_isSelected);
  const Ref<DongfuModel> model = DongfuModel::instance();
  // Asks the flag afresh, because setSelected ignores a clear card; going by the wish alone would
  // save a card that was never chosen.
  _isSelected ? model->saveChange(_index) : model->removeChange(_index);
  _toggled();
}

void DongfuCardComp::mark(bool isSelected) {
  _isSelected = isSelected;
  _skin.show("chosen", isSelected);
}

void DongfuCardComp::takeFaces(int element, int number) {
  dressFace(*_elementFace, EffectType::GOLD_FRONT, _element = element);
  dressFace(*_numberFace, EffectType::ONE_FRONT, _number = number);
}

void DongfuCardComp::turnUp(int groundFrame) {
  mark(false);
  playForwards(*_ground, groundFrame);
  playForwards(*_elementFace, 1);
  playForwards(*_numberFace, 1);
}

}  // namespace features::estate
