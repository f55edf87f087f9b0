/*
 * Lays out one hit, a name above a centred minus and number, and plays its flight. The owner
 * passes showEffect a callback, which receives the line when the animation has ended.
 */
#include "features/challenges/boss/BossDamageInfoRender.h"

#include "game/widgets/numbers/NumberComp.h"

namespace features::challenges {

BossDamageInfoRender::BossDamageInfoRender(const BossDamageInfo& hit) {
  _skin.text("nameTxt")->setText(hit.playerName);
  const double band = _skin.area("damageTxt").width;
  const Ref<Node> minus = _skin.part<Node>("minus");
  const Ref<NumberComp> digits = numberIn(_skin, "damageTxt", "activity.bossDamageNum");
  // The sign is dropped because the minus is a picture of its own.
  digits->setDigits(std::to_string(std::llabs(hit.damage)));
  // In a band of 200, a minus of 20 and digits of 80 start at 50 and 70.
  minus->setX(std::trunc((band - minus->width() - digits->width()) / 2));
  digits->setX(minus->x() + minus->width());
}

void BossDamageInfoRender::showEffect(Callback<Node&> endCallBack) {
  constexpr int FallIn = 22;
  _endCallBack = std::move(endCallBack);
  _tween->updateTween(_skin.root(), FallIn);
  _tween->addCompleteScript({this, &BossDamageInfoRender::effectEnded});
  _tween->gotoAndPlay(0);
}

void BossDamageInfoRender::effectEnded() {
  // Emptied before the call, since the callback may destroy this line.
  std::exchange(_endCallBack, {})(*this);
}

}  // namespace features::challenges
