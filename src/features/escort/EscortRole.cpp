/*
 * Draws one caravan and places it on the road by the time left on its trip. setData starts a
 * countdown that drives step and, at its end, arrive. _data is null before setData and after
 * clear, so isOwn, isEnemy and lookAt need a role that has been given a caravan.
 */
#include "features/escort/EscortRole.h"

#include "features/escort/EscortRobWin.h"
#include "features/escort/Looks.h"
#include "game/state/player/UserModel.h"

namespace features::escort {

void EscortRole::setData(const Ref<EscortPlayer>& caravan, const EscortConfig& kind) {
  // The role may still be on a trip, so its former countdown and figure have to go first.
  clear();
  _data = caravan;
  // At least one second, so that getCrtPos does not divide by zero.
  _tripTime = std::max(1, kind.tripSeconds(caravan->flag & EscortFlag::SPED_UP)) * 1000.0;
  draw();
  _trip.start(caravan->endTime, {this, &EscortRole::step}, {this, &EscortRole::arrive});
}

bool EscortRole::isOwn() const {
  return _data->playerId == UserModel::getIns()->playerId;
}

void EscortRole::draw() {
  const Skin figure = caravanSkin(_data->type, isEnemy());
  addChild(figure.root());
  figure.button("roleBtn", {this, &EscortRole::lookAt});
  figure.text("nameTF")->setText(isOwn() ? "" : _data->name);
  if (!isOwn()) return;
  const Ref<Clip> arrow = Skin("Escort.Arrow").root();
  arrow->setRotation(180);
  figure.replace("below", arrow);
}

void EscortRole::step(double remaining) {
  setX(remaining > 0 ? getCrtPos(remaining) : 0);
}

double EscortRole::getCrtPos(double remaining) const {
  // On a road of 1280 and a trip of 60000 ms, 15000 ms left give 1280 * (1 - 0.25) = 960.
  return std::round(_distance * (1 - remaining / _tripTime));
}

void EscortRole::lookAt() {
  Managers::windows().open<EscortRobWin>(_data->playerId);
}

void EscortRole::clear() {
  _trip.stop();
  DisplayRemover::thoroughClearContainer(this);
  _data = nullptr;
}

}  // namespace features::escort
