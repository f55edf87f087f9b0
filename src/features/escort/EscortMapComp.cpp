/*
 * Puts caravans on the road and keeps them in step with EscortModel. A list update empties the
 * road and rebuilds it, while a player update touches only the own caravan. Roles move between
 * _roles, which are in use, and _pool, which are spare; _own is one of _roles or null. When an
 * arrival leaves the road empty, a new list is requested.
 */
#include "features/escort/EscortMapComp.h"

#include "features/escort/Looks.h"
#include "game/state/Answer.h"
#include "net/commands/EscortCmd.h"
#include "runtime/devices/Device.h"

namespace features::escort {

EscortMapComp::EscortMapComp(double min, double max, OwnCaravan ownCaravan)
    : _min(min), _max(max), _ownCaravan(std::move(ownCaravan)) {
  const Skin skin(*this, "Escort.MapComp");
  skin.background(MapPicture);
  _road = skin.part("road");
  updateEscortList();
}

void EscortMapComp::updateData(const Topics& typeStack) {
  for (const std::string& topic : typeStack) {
    if (topic == UpdateType::UPDATE_ESCORT_LIST) updateEscortList();
    if (topic == UpdateType::UPDATE_ESCORT_PLAYER) updateSelf();
  }
}

void EscortMapComp::updateEscortList() {
  const bool hadOwn = _own != nullptr;
  // Runs over a copy, because recycleRole erases from _roles and would invalidate the loop's
  // iterators.
  for (const Ref<EscortRole>& role : std::vector(_roles)) recycleRole(role);
  for (const Ref<EscortPlayer>& caravan : EscortModel::instance()->escortList()) {
    const Ref<EscortConfig> kind = LocalDataMgr::getCfg<EscortConfig>(caravan->type);
    // Skips kinds without a config and trips that are already over. The negated comparison would
    // also reject an end time that is NaN.
    if (!kind || !(caravan->endTime >= Managers::maintimes().time())) continue;
    const Ref<EscortRole> role = addRole();
    role->setData(caravan, *kind);
    if (role->isOwn()) takeAsOwn(role);
  }
  hideCantRobPlayer(EscortModel::instance()->isHideCantRob);
  // These roles are children already. Adding them again brings them to the front, so enemies stand
  // above the others and the own caravan, added last, above them.
  for (const Ref<EscortRole>& role : _roles) {
    if (role->isEnemy()) _road->addChild(role);
  }
  if (!_own && EscortUtil::isUnderWay()) updateSelf();  // the list may lack it
  if (_own) _road->addChild(_own);
  // recycleRole drops _own without telling the owner, so a caravan that has not come back in the
  // rebuild is reported as gone here.
  if (hadOwn && !_own) _ownCaravan(true);
}

void EscortMapComp::updateSelf() {
  const Ref<EscortPlayer> caravan =
      EscortUtil::isUnderWay() ? EscortUtil::getSelfEscortPlayer() : nullptr;
  const Ref<EscortConfig> kind =
      caravan ? LocalDataMgr::getCfg<EscortConfig>(caravan->type) : nullptr;
  if (kind) {
    // takeAsOwn calls the owner before setData fills a new role, so that callback must not read
    // the role's data.
    if (!_own) takeAsOwn(addRole());
    _own->setData(caravan, *kind);
    _road->addChild(_own);
  } else if (_own) {
    // Passes a copy, because recycleRole sets _own to null while it still needs the role.
    moveCompleteHandler(Ref(_own));
  }
}

Ref<EscortRole> EscortMapComp::addRole() {
  if (_pool.empty())
    _pool.push_back(
        make<EscortRole>(Width, EscortRole::Arrived{this, &EscortMapComp::moveCompleteHandler}));
  // The move leaves an empty slot at the back of the pool, which pop_back then removes.
  const Ref<EscortRole> role = _roles.emplace_back(std::move(_pool.back()));
  _pool.pop_back();
  role->setVisible(true);
  // With the 0 and 437 that EscortPage passes, this gives whole heights from 0 to 436.
  role->setY(std::floor(_min + randomNumber() * _max));
  _road->addChild(role);
  return role;
}

void EscortMapComp::takeAsOwn(const Ref<EscortRole>& role) {
  _own = role;
  _ownCaravan(false);
}

void EscortMapComp::moveCompleteHandler(const Ref<EscortRole>& role) {
  // Noted first, because recycleRole forgets _own.
  const bool wasOwn = role == _own;
  recycleRole(role);
  if (wasOwn) _ownCaravan(true);
  if (_roles.empty()) request(EscortCmd::LIST_TARGET);
}

void EscortMapComp::recycleRole(const Ref<EscortRole>& role) {
  role->clear();
  role->removeFromParent();
  _pool.push_back(role);
  if (role == _own) _own = nullptr;
  // Compares with the pool's copy: if role were a reference to _own, the line above would have
  // emptied it.
  std::erase(_roles, _pool.back());
}

void EscortMapComp::hideCantRobPlayer(bool hide) {
  for (const Ref<EscortRole>& role : _roles) {
    role->setVisible(!hide || role->isOwn() || EscortUtil::isCanRob(*role->data()));
  }
}

}  // namespace features::escort
