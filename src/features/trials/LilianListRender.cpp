/*
 * Stands for one entry of the trials list, with its type deciding the level that unlocks it, the
 * attempts on its badge and the page that a touch opens. The boss entry has a countdown instead of
 * a badge. While the boss time lasts, its ticks compare the boss's health in the model with what
 * the card shows; in the phase between, they show the time left and take down the mark.
 */
#include "features/trials/LilianListRender.h"

#include "data/types/ConstantType.h"
#include "data/types/EffectType.h"
#include "game/guide/GuideMgr.h"
#include "game/state/activities/ActivityMgr.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/arena/ArenaMgr.h"
#include "game/state/escort/EscortModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/tower/TowerUtil.h"
#include "game/widgets/Discard.h"
#include "game/widgets/decor/LoopingEffect.h"

namespace features::trials {
namespace {

using ChallengePair = std::array<int, 2>;
constexpr ChallengePair Treasures{ActivityType::ACTIVITY_TREASURE, ActivityType::ACTIVITY_HORSE};
constexpr ChallengePair Resources{ActivityType::ACTIVITY_SLIVER, ActivityType::ACTIVITY_WAKAN};

// The shared entry opens with the earlier of its two challenges: with levels 20 and 30 it opens at
// 20, and attemptsAt leaves the second challenge out until 30.
int lowerLevelOf(ChallengePair ids) {
  return std::min(ActivityUtil::challenge(ids[0])->openLevel,
                  ActivityUtil::challenge(ids[1])->openLevel);
}

int attemptsAt(ChallengePair ids) {
  int sum = 0;
  for (int id : ids) {
    if (!isAbovePlayer(ActivityUtil::challenge(id)->openLevel))
      sum += ActivityUtil::challengesLeft(id);
  }
  return sum;
}

/// Who has reached the level since the login has no record yet, and has sent none.
int escortsLeft() {
  const Ref<PlayerEscort> own = EscortModel::instance()->myInfo();
  return constant(ConstantType::ESCORT_TIME) - (own ? own->amount : 0);
}

}  // namespace

LilianListRender::LilianListRender(const Skin& clip, int type)
    : _card(clip, "slot" + std::to_string(type)), _type(type) {
  clip.root()->on(PointerEvent::Click, {this, &LilianListRender::enter});
}

void LilianListRender::update() {
  if (_card.lockBelow(openLevel())) return;
  // The boss entry never reaches attemptsLeft, as its card is driven by the countdown.
  _type == TYPE_BOSS ? countDown() : _card.showBadge(attemptsLeft());
}

int LilianListRender::openLevel() const {
  switch (_type) {
      // clang-format off
    case TYPE_JINGJICHANG: return constant(ConstantType::ARENA_OPEN_LEVEL);
    case TYPE_DUOBAO:      return constant(ConstantType::ROB_OPEN_LV);
    case TYPE_TONGTIANTA:  return constant(ConstantType::TOWER_OPEN_LV);
    case TYPE_SHILIAN:     return constant(ConstantType::BLOOD_OPEN_LEVEL_ID);
    case TYPE_BOSS:        return ActivityUtil::boss()->openLevel;
    case TYPE_ESCORT:      return constant(ConstantType::ESCORT_OPEN_LV);
    case TYPE_TREASUER:    return lowerLevelOf(Treasures);
    case TYPE_RESOURCE:    return lowerLevelOf(Resources);
    default:               return 0;
      // clang-format on
  }
}

// Types without a count here, such as TYPE_JINGJICHANG and TYPE_SHILIAN, give their badge a 0.
int LilianListRender::attemptsLeft() const {
  switch (_type) {
      // clang-format off
    case TYPE_TONGTIANTA: return TowerUtil::runsLeft();
    case TYPE_ESCORT:     return escortsLeft();
    case TYPE_TREASUER:   return attemptsAt(Treasures);
    case TYPE_RESOURCE:   return attemptsAt(Resources);
    default:              return 0;
      // clang-format on
  }
}

void LilianListRender::enter() {
  constexpr int OpensAt = 5;
  // The guide moves on with every touch, even one that the level check below turns away.
  GuideMgr::instance().nextStep();
  // These three have gates of their own
  if (_type == TYPE_JINGJICHANG) return ArenaMgr::instance().openArenaView();
  if (_type == TYPE_DUOBAO) return OpenPageUtil::enterRob();
  if (_type == TYPE_BOSS) return ActivityMgr::instance().openBossActivityView();

  // From here on the level is high enough, and since the type is fixed, at most one of the lines
  // below applies.
  if (isAbovePlayer(openLevel())) return TipsView::showTips(textOf(OpensAt, openLevel()));
  if (_type == TYPE_TONGTIANTA) TowerUtil::openTowerView();
  if (_type == TYPE_SHILIAN) pages::bloodWar.visit();
  if (_type == TYPE_ESCORT) pages::escort.visit();
  if (_type == TYPE_TREASUER) pages::treasureTrials.open();
  if (_type == TYPE_RESOURCE) pages::resourceTrials.open();
}

void LilianListRender::countDown() {
  const Phase phase = phaseOf(ActivityUtil::bossWindows());
  _isBossTime = phase.isOpen;
  // The skin may lack this node, so it is looked up and tested before use.
  if (const auto mark = _card.skin().find<Node>("goldMC")) mark->setVisible(!_isBossTime);
  if (phase.end == 0) return;
  _countdown.start(phase.end, {this, &LilianListRender::tick}, {this, &LilianListRender::expire});
}

// During the boss time checkBoss takes over and the time left is not drawn; the last tick, with
// nothing left, draws it in either phase.
void LilianListRender::tick(double left) {
  if (left > 0 && _isBossTime) return checkBoss();
  _card.showTimeLeft(left);
  // The first tick outside the boss time that still finds the mark takes it down and clears
  // _hasAsked, so that the next boss time asks for the boss afresh.
  if (left > 0 && _liveMark) {
    showLiveMark(false);
    _hasAsked = false;
  }
}

// countDown goes first, so the next phase is already running; checkBoss then acts at once instead
// of waiting for a tick.
void LilianListRender::expire() {
  countDown();
  checkBoss();
}

// The first call sends the request but draws with the health known so far; later ticks pick up a
// changed value from the model. At a health of 0 or less the mark goes and no status is written.
void LilianListRender::checkBoss() {
  constexpr int Fighting = 2027;
  const bool lives = ActivityModel::ins()->bossHP > 0;
  if (lives) _card.showStatus(textOf(Fighting));
  if (!std::exchange(_hasAsked, true)) ActivityRequests::loadBossInfo();
  showLiveMark(lives);
}

void LilianListRender::showLiveMark(bool wanted) {
  constexpr double FromTop = 72;
  if (!wanted) return discard(_liveMark);
  // Ticks call this again and again, so a mark that is already up is kept and its effect does not
  // start over.
  if (_liveMark) return;
  const Rect button = _card.skin().area("btn");
  // The mark is centred across the button: with x at 10 and a width of 100 it stands at 60.
  _liveMark = loopEffect(*_card.skin().root(), EffectType::FIGHT_MARKER,
                         {button.x + button.width / 2, button.y + FromTop});
  _liveMark->setName("liveMark");
}

}  // namespace features::trials
