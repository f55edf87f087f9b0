/*
 * Drives one card through a fight: its buffs, its motions and its colour. Each kind of motion has
 * its own object, which is started here with the role itself. standAtHome ends them all and
 * restores place, colour, blending and visibility; revert builds on it, then gives back the buffs
 * and leaves the parent.
 */
#include "fight/replay/figures/FightRole.h"

#include "data/AntData.h"
#include "fight/replay/FightGlobals.h"

namespace fight {

void FightRole::addBuff(int buffId, int effectId) {
  // A second buff of the same id replaces the first, whose effect would otherwise stay on the card
  // with no entry to remove it by.
  if (_buffs.contains(buffId)) removeBuff(buffId);
  Console::print(position(), " 添加BUFF：", buffId, ", BUFF特效ID：", effectId);
  const Ref<FightEffect> effect = FightEffectPoolVar.getIns();
  _buffs[buffId] = {effectId, effect};
  addChild(effect);
  effect->circu(AntDataSpace::BUFF, effectId);
}

void FightRole::removeBuff(int buffId) {
  Console::print(position(), " 移除BUFF：", buffId);
  // An unknown id gives an empty handle, so removing twice does no harm.
  if (const auto buff = _buffs.extract(buffId)) FightEffectPoolVar.inject(buff.mapped().effect);
}

bool FightRole::delBuffWithAct(int buffId) const {
  constexpr std::array ShakenOff{1, 5, 6, 9, 12};
  const auto buff = _buffs.find(buffId);
  // Matched by the effect id, not by the buff id it was found with.
  return buff != _buffs.end() && std::ranges::count(ShakenOff, buff->second.effectId);
}

void FightRole::walk(Point end, Callback<> completeCallback) {
  _walkAnt->start(*this, end, std::move(completeCallback), FightConst::ROLE_MOVE_SPEED);
}

void FightRole::doAction(int faDataId, Callback<int> triggleCallback, Callback<> completeCallback,
                         bool loop) {
  ++_actionsBegun;
  _actionAnt->setLoop(loop);
  _actionAnt->action(*this, troopType() != TroopType::CHLLG, faDataId, std::move(triggleCallback),
                     std::move(completeCallback));
}

void FightRole::doGethit(double damage, Callback<> complete, bool isBlock) {
  _gethitAnt->start(*this, damage, std::move(complete), isBlock);
}

void FightRole::doScale(double endScale, Callback<> completeCallback) {
  _scaleAnt->start(*this, endScale, std::move(completeCallback), FightConst::ROLE_MOVE_SPEED);
}

void FightRole::discolor(const ColorTransform& colorTransform) {
  // standAtHome calls tint directly, because this check would leave a dead role in its last
  // colour.
  if (!isDie()) tint(colorTransform);
}

void FightRole::tint(const ColorTransform& colorTransform) {
  _plate->setColorTransform(colorTransform);
  _card->setColorTransform(colorTransform);
  _angerBar->setColorTransform(colorTransform);
}

void FightRole::standAtHome() {
  // Motions end before the reset, so that whatever they do while being stopped is overwritten
  // below.
  stopWalk();
  stopScale();
  stopAction();
  stopGethit();
  tint(FightConst::COLOR_INITIAL);
  setTransform({.matrix = {.tx = troopX(), .ty = troopY()}, .color = FightConst::COLOR_INITIAL});
  setBlendMode(BlendMode::Normal);
  setVisible(true);
}

void FightRole::revert() {
  standAtHome();
  setPosition(0, 0);
  while (!_buffs.empty()) removeBuff(_buffs.begin()->first);
  clear();
  removeFromParent();
}

void FightRole::destroy() {
  // revert takes it from its parent, which may hold the last other reference.
  const Ref<FightRole> kept = this;
  revert();
  _actionAnt->destroy();
  RoleMold::destroy();
}

}  // namespace fight
