/*
 * Holds the player's state and tells listeners about changes through updateData. Attribute changes
 * run through store(), which keeps the new value first and then sets off what depends on it, such
 * as level effects, guide steps or recovery. Energy and stamina recover by deadlines on the server
 * clock: restartRecovery() sets one, recovered() adds the points due and starts the next period,
 * and a value at its maximum has none running. The free functions at the end are short ways to the
 * same single instance.
 */
#include "game/state/player/UserModel.h"

#include "core/models/ModelMgr.h"
#include "core/time/MaintimeMgr.h"
#include "core/utilities/BitUtil.h"
#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "game/Words.h"
#include "game/state/Links.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/player/UserUtil.h"
#include "net/SocketMgr.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/NoticeCmd.h"
#include "net/commands/UserCmd.h"

namespace game {

using core::Managers;
using data::ConstantType;
using data::UpdateType;
using records::Hero;
using Keys = PlayerAttributeKeys;

namespace {

/// The player's own card comes in two forms.
bool isMainCard(int base) {
  // The same 1 or 2 is taken over as the player's sex in updatePlayerSex().
  return base == 1 || base == 2;
}

// Keeps the order of the goods and shares the records instead of copying them; the result is empty
// if the hero wears nothing.
template <class T>
std::vector<Ref<T>> wornBy(const std::vector<Ref<T>>& goods, double heroId) {
  std::vector<Ref<T>> worn;
  std::ranges::copy_if(goods, std::back_inserter(worn),
                       [&](const Ref<T>& piece) { return piece->heroId == heroId; });
  return worn;
}

}  // namespace

Ref<UserModel> UserModel::getIns() {
  return Managers::models().getInstance<UserModel>();
}

void UserModel::setLoginVerifyData(Ref<LoginVerifyData> loginVerifyData) {
  _loginVerifyData = std::move(loginVerifyData);
  // Listeners to this update still find the previous server, since the new one is chosen below.
  // Passing null clears the login and the server, and both updates are sent.
  updateData({UpdateType::UPDATE_USER_LOGIN_VERIFY});
  const LoginVerifyData* login = _loginVerifyData.get();
  setServerInfo(login ? ServerInfoUtil::getServer(*login, login->defaultsid) : nullptr);
}

void UserModel::setServerInfo(Ref<ServerInfoData> serverInfo) {
  _serverInfo = std::move(serverInfo);
  updateData({UpdateType::UPDATE_USER_SELECT_SERVER});
}

// The record must not be null. No update is sent from here.
void UserModel::setLoginVO(const Ref<records::LoginVO>& loginVO) {
  _loginVO = loginVO;
  playerName = loginVO->name;
  playerId = loginVO->id;
}

void UserModel::updateAttributeKeyByValue(int key, double value, bool sendUpdate) {
  store(key, value);
  if (sendUpdate) updateData({UpdateType::UPDATE_PLAYER_ATTRIBUTES});
}

void UserModel::updateAttributesKey(const std::vector<Ref<records::AttributeVO>>& arr,
                                    bool sendUpdate) {
  // Effects run for each attribute in list order, before the common notification. An energy value
  // listed ahead of its new maximum is therefore compared with the old one.
  for (const auto& attribute : arr) store(attribute->key, attribute->value);
  if (sendUpdate) updateData({UpdateType::UPDATE_PLAYER_ATTRIBUTES});
}

void UserModel::store(int key, double value) {
  // Stays empty for the first value of a key, so what arrives at login is not taken for a rise or
  // a change.
  std::optional<double> before;
  if (_attributes.containsKey(key)) before = _attributes.getValue(key);
  // Stored before the switch, because isBelowMaximum() and the other effects read the model and
  // must find the new value.
  _attributes.put(key, value);

  switch (key) {
    case Keys::PLAYER_LEVEL:
      return levelStored(before, toInt32(value));
    case Keys::VIP_LEVEL:
      if (before && *before < value) UserUtil::vipUpPushQuick(toInt32(value));
      return;
    case Keys::ENERGY:
    case Keys::NAI_LI:
      // At the maximum a running period goes on, and counts if the maximum rises meanwhile.
      if (isBelowMaximum(key)) restartRecovery(key, Managers::maintimes().time());
      return;
    case Keys::GUIDE:
      return links().initStepID(toInt32(value));
    case Keys::FIGHTING_CAPACITY:
      if (before) PropertyChangeUtil::playerAttackChange(toInt32(*before), toInt32(value));
  }
}

// The main hero's level follows on each call, also for the first value. levelUp is set on a rise
// and not cleared here, so the part below it also runs for a level stored while an earlier rise is
// still untold.
void UserModel::levelStored(std::optional<double> before, int level) {
  if (before && *before < level) {
    AnalyticsMgr::instance().setAccountLevel(level);
    levelUp = true;
  }
  if (Ref<Hero> mainRole = HeroModel::instance()->getMainRoleCard()) mainRole->level = level;
  if (levelUp) {
    if (level == data::constant(ConstantType::ELEMENTS_OPEN_LEVEL)) {
      Managers::sockets().send(net::HeroCmd::LOAD_ZHENFA_INFO);
    }
    UserUtil::levelUpPushQuick(level);
  }
  BattleModel::instance()->updateFormationTip();
}

void UserModel::updateTime(double energyTime, double nailiTime) {
  restartRecovery(Keys::ENERGY, energyTime);
  restartRecovery(Keys::NAI_LI, nailiTime);
  updateData({UpdateType::UPDATE_LOAD_ATTRIBUTE_RECOVER_INFO});
}

double UserModel::getRecoverTime(int key) const {
  auto recovery = std::ranges::find(_recoveries, key, &Recovery::key);
  return recovery == _recoveries.end() ? 0 : recovery->start;
}

// False for keys that don't recover. A maximum not yet told counts as 0, so a stored 5 is not
// below it and no period starts.
bool UserModel::isBelowMaximum(int key) const {
  auto recovery = std::ranges::find(_recoveries, key, &Recovery::key);
  return recovery != _recoveries.end() &&
         getAttributeValue(key) < getAttributeValue(recovery->maxKey);
}

void UserModel::restartRecovery(int key, double from) {
  auto recovery = std::ranges::find(_recoveries, key, &Recovery::key);
  if (recovery == _recoveries.end()) return;
  core::MaintimeMgr& clock = Managers::maintimes();
  // The old deadline goes before the check for the maximum, so an attribute that has become full
  // leaves no deadline behind. Setting the field to 0 also keeps a late call with the old number
  // from matching it.
  clock.removeTime(std::exchange(recovery->deadline, 0));
  if (!isBelowMaximum(key)) return;

  recovery->start = from;
  // Times are in milliseconds, the constant in seconds: from 1,000,000 with an interval of 300
  // gives 1,300,000.
  double deadline = from + data::constant(recovery->interval) * 1000.0;
  if (deadline > clock.time()) {
    recovery->deadline = clock.setDeadline(deadline, {this, &UserModel::recovered},
                                           {this, &UserModel::secondPassed});
  }
}

void UserModel::secondPassed(double remaining, std::uint32_t deadline) {
  // The last second counts as over, so a point can come up to a second early. recovered() then
  // removes the deadline, and a second call with the same number finds nothing.
  if (remaining < 1000) recovered(deadline);
}

/// After a long pause all the periods at once; the server knows what else happened meanwhile.
void UserModel::recovered(std::uint32_t deadline) {
  auto recovery = std::ranges::find(_recoveries, deadline, &Recovery::deadline);
  if (recovery == _recoveries.end() || !isBelowMaximum(recovery->key)) return;
  const int key = recovery->key;
  // The start is copied because storing the new value below lets store() restart the period at the
  // present time, which overwrites the field.
  const double period = data::constant(recovery->interval) * 1000.0, start = recovery->start;
  // With a period of 300,000 and 950,000 passed, three points are due and the next period starts
  // at 900,000. Called half a second early, at 299,500, the floor is 0 and the lower bound makes
  // it one point.
  const double periods = std::max(1.0, std::floor((Managers::maintimes().time() - start) / period));
  Managers::maintimes().removeTime(std::exchange(recovery->deadline, 0));
  updateAttributeKeyByValue(
      key, std::min(getAttributeValue(key) + periods, getAttributeValue(recovery->maxKey)));
  // Going on from the period's exact end instead of the present time keeps the part already
  // waited, 50,000 in the example above.
  restartRecovery(key, start + periods * period);
  updateData({UpdateType::UPDATE_LOAD_ATTRIBUTE_RECOVER_INFO});
  constexpr bool ShowLoading = false;
  if (periods > 1)
    Managers::sockets().send(net::UserCmd::LOAD_ATTRIBUTE_RECOVER_INFO, nullptr, {}, ShowLoading);
}

void UserModel::updateState(int state) {
  for (int type : StateType::StateArray) {
    // The type is the index of its bit in the state. Types outside StateArray keep their value.
    _states.put(type, core::BitUtil::getNumberByIndex(state, type) != 0);
  }
  if (getStateByType(StateType::NOTICE_UPDATE)) {
    constexpr bool ShowLoading = false;
    Managers::sockets().send(net::NoticeCmd::LIST_NOTICE_INFO, nullptr, {}, ShowLoading);
  }
  updateGetPlayerState();
}

// Changes the flag locally; unlike updateState(), it doesn't ask for the notices.
void UserModel::changeState(int type, bool state) {
  _states.put(type, state);
  updateGetPlayerState();
}

int UserModel::userIcon() {
  Ref<Hero> mainRole = HeroModel::instance()->getMainRoleCard();
  if (!mainRole) return _userIcon;  // the heroes are not there yet
  std::vector<Ref<Hero>> heroes = HeroModel::instance()->heroHash().values();
  bool isOwned =
      std::ranges::any_of(heroes, [&](const auto& hero) { return hero->base == _userIcon; });
  // The fallback is stored too, so a picture whose hero is gone does not return if that hero is
  // owned again later.
  if (!isOwned) _userIcon = mainRole->base;
  return _userIcon;
}

void UserModel::updatePlayerSex() {
  Ref<Hero> mainRole = HeroModel::instance()->getMainRoleCard();
  // Without a main card the previous value stays, which is -1 at first.
  if (mainRole && isMainCard(mainRole->base)) sex = mainRole->base;
}

void UserModel::otherPlayerInfoRequire(double playerId, const std::string& name) {
  // Kept now, since viewPlayerHandler fills in the lists and the alliance but not the name.
  otherPlayerName = name;
  Managers::sockets().send(net::UserCmd::VIEW_PLAYER_DETAIL_INFO, runtime::list(playerId));
}

Ref<Hero> UserModel::getOtherPlayerMainRole() const {
  constexpr std::size_t Lineup = 6;
  // Looks at no more than the first six entries, fewer if the list is shorter, and skips empty
  // places.
  for (std::size_t i = 0; i < std::min(Lineup, otherPlayerHero.size()); ++i) {
    const Ref<Hero>& hero = otherPlayerHero[i];
    if (hero && isMainCard(hero->base)) return hero;
  }
  return nullptr;
}

Ref<Hero> UserModel::getOtherPlayerHeroByPosition(int index) const {
  for (const Ref<Hero>& hero : otherPlayerHero) {
    if (hero && hero->index == index) return hero;
  }
  return nullptr;
}

std::vector<Ref<records::UserEquip>> UserModel::getOtherPlayerEquipById(double id) const {
  return wornBy(otherPlayerEquip, id);
}

std::vector<Ref<records::Treasure>> UserModel::getOtherPlayerTreasureById(double id) const {
  return wornBy(otherPlayerTreasure, id);
}

void UserModel::destroy() {
  _attributes.clear();
  // With no recoveries left, a deadline that still fires matches nothing in recovered() and ends
  // there.
  _recoveries.clear();
  backResNum.clear();
  backResTimes.clear();
  _loginVerifyData = nullptr;
  _serverInfo = nullptr;
  _loginVO = nullptr;
}

int playerHas(int attribute) {
  // Attributes are stored as doubles; this gives them as whole numbers, and 0 for one not told
  // yet.
  return toInt32(UserModel::getIns()->getAttributeValue(attribute));
}

int playerLevel() {
  return playerHas(PlayerAttributeKeys::PLAYER_LEVEL);
}

int experienceNeededAt(int level) {
  const auto row = LocalDataMgr::getCfg<ExpConfig>(level);
  return row && row->exp > 0 ? row->exp : playerHas(PlayerAttributeKeys::PLAYER_EXP);
}

void storeTotal(int attribute, double total) {
  UserModel::getIns()->updateAttributeKeyByValue(attribute, total);
}

void storeTotals(const std::vector<Ref<records::AttributeVO>>& totals) {
  UserModel::getIns()->updateAttributesKey(totals);
}

}  // namespace game
