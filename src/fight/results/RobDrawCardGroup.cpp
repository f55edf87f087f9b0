/*
 * Lets the player touch one of the cards and deals the goods so that the prize lies under it.
 * Until then a timer makes the cards swell in turn. The position is kept in RobModel, from which
 * setRewards() lays the same draw open after a replay.
 */
#include "fight/results/RobDrawCardGroup.h"

#include "game/state/plunder/RobModel.h"

namespace fight {

RobDrawCardGroup::RobDrawCardGroup(Callback<> drawn) : _drawn(std::move(drawn)) {
  constexpr Point FirstMiddle{80, 104};
  constexpr int Pitch = 184, PulsePeriod = 1000;
  for (int position = 0; position < CARDS; ++position) {
    const Ref<RobDrawCardComp> card = _cards[position] = make<RobDrawCardComp>();
    card->setX(FirstMiddle.x + position * Pitch);
    card->setY(FirstMiddle.y);
    card->on(PointerEvent::Click, {this, &RobDrawCardGroup::touch, position});
    addChild(card);
  }
  _isOpen = !RobModel::instance()->isReplay;
  _isOpen ? Managers::timers().add({this, &RobDrawCardGroup::pulse}, PulsePeriod) : _drawn();
}

void RobDrawCardGroup::setRewards(std::vector<Ref<GoodsVO>> rewards) {
  _rewards = std::move(rewards);
  const Ref<RobModel> model = RobModel::instance();
  if (!model->isReplay || _rewards.empty()) return;
  deal(model->drawRewardIndex, true);
  _cards.at(model->drawRewardIndex)->setGlowFilterAnimat();
}

void RobDrawCardGroup::pulse() {
  _cards[_pulsing]->playAnimat();
  _pulsing = (_pulsing + 1) % CARDS;
}

void RobDrawCardGroup::touch(int position) {
  if (!_isOpen) return;
  // With no goods, or more than there are cards, nothing is dealt and the touch goes straight on
  // to the callback.
  if (_rewards.empty() || _rewards.size() > CARDS) return _drawn();
  _isOpen = false;
  Managers::timers().remove({this, &RobDrawCardGroup::pulse});
  RobModel::instance()->drawRewardIndex = position;
  deal(position, false);
  _cards[position]->playDrawAnimat({this, &RobDrawCardGroup::prizeTurned});
}

void RobDrawCardGroup::deal(int prizePosition, bool faceUp) {
  std::size_t missed = 0;
  for (int position = 0; position < CARDS; ++position) {
    // The prize takes entry 0 and the others count up from 1: with the prize at position 1,
    // positions 0, 1 and 2 get entries 1, 0 and 2.
    const std::size_t entry = position == prizePosition ? 0 : ++missed;
    if (entry < _rewards.size()) _cards[position]->setGoods(_rewards[entry], faceUp);
  }
}

void RobDrawCardGroup::prizeTurned() {
  for (const Ref<RobDrawCardComp>& card : _cards) {
    if (!card->isDraw()) card->playDrawAnimat();
  }
  std::exchange(_drawn, {})();
}

}  // namespace fight
