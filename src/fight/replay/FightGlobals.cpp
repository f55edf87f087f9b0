/*
 * Owns the objects and pools that a replay shares, from `init` to `dispose`. The references are
 * bound once to holders that are never deleted; `init` fills the holders and `dispose` empties
 * them, so the references stay valid while the objects behind them come and go. The recoil formula
 * is kept the same way, but privately.
 */
#include "fight/replay/FightGlobals.h"

#include "data/tables/Configs.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/closeups/AllDmgCloseup.h"
#include "fight/replay/closeups/AngerCloseup.h"
#include "fight/replay/closeups/AngerSCloseup.h"
#include "fight/replay/closeups/StartCloseup.h"
#include "fight/replay/effects/FightEffect.h"
#include "fight/replay/effects/FightFlip.h"
#include "fight/replay/effects/FightLinksDepot.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/figures/RoleGrave.h"
#include "fight/replay/panel/FightUI.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightDelay.h"
#include "fight/replay/time/FightTimeline.h"
#include "game/formula/Compiler.h"

namespace fight {

namespace {

/// Outlasts the program's end, at which the display may be gone before it.
template <class T>
T& lasting() {
  // There is one holder for each type T, not for each call. Two globals of the same type would
  // therefore share one object.
  static T* const kept = new T();
  return *kept;
}

template <class T>
void createCloseup(Ref<T>& global) {
  // The scene must exist by now, since the close-up is added to it at once.
  global = make<T>();
  FightSceneVar->addFeature(global);
}

template <class... T>
void disposeOf(Ref<T>&... globals) {
  const auto dispose = [](auto& global) {
    // The global is emptied before the object is destroyed, so whatever `destroy` sets off already
    // finds null there. A global that is already null is passed over.
    if (const auto old = std::exchange(global, nullptr)) old->destroy();
  };
  (dispose(globals), ...);
}

Ref<formula::Compiler>& recoilFormula = lasting<Ref<formula::Compiler>>();

}  // namespace

Ref<FightTimeline>& FightTimelineVar = lasting<Ref<FightTimeline>>();
Ref<FightDelay>& FightDelayVar = lasting<Ref<FightDelay>>();
Ref<FightScene>& FightSceneVar = lasting<Ref<FightScene>>();
Ref<FightUI>& FightUIVar = lasting<Ref<FightUI>>();
Ref<FightLinksDepot>& FightLinksDepotVar = lasting<Ref<FightLinksDepot>>();
Ref<StartCloseup>& FightStartCUVar = lasting<Ref<StartCloseup>>();
Ref<AngerCloseup>& FightAngerCUVar = lasting<Ref<AngerCloseup>>();
Ref<AngerSCloseup>& FightAngerSCUVar = lasting<Ref<AngerSCloseup>>();
Ref<AllDmgCloseup>& FightAllDmgCUVar = lasting<Ref<AllDmgCloseup>>();
Pool<FightRole>& FightRolePoolVar = lasting<Pool<FightRole>>();
Pool<RoleGrave>& FightDeadPoolVar = lasting<Pool<RoleGrave>>();
Pool<FightEffect>& FightEffectPoolVar = lasting<Pool<FightEffect>>();
Pool<FightFlip>& FightFlipPoolVar = lasting<Pool<FightFlip>>();

void FightGlobals::init() {
  constexpr int RecoilFormula = 45;
  FightMgr::instance();  // from now on a restart reaches it, and it disposes of all this
  // Without this row the formula stays null and `gethitFormula` answers 0, so nobody recoils.
  if (const auto row = LocalDataMgr::getCfg<FormulaConfig>(RecoilFormula)) {
    recoilFormula = make<formula::Compiler>(row->expression);
  }
  FightLinksDepotVar = make<FightLinksDepot>();
  FightRolePoolVar.init(ROLES);
  FightDeadPoolVar.init(GRAVES);
  FightEffectPoolVar.init(EFFECTS);
  FightFlipPoolVar.init(FLIPS);
  FightUIVar = make<FightUI>();
  // The scene comes before the four close-ups, because `createCloseup` puts each of them into it.
  FightSceneVar = make<FightScene>();
  createCloseup(FightStartCUVar);
  createCloseup(FightAngerCUVar);
  createCloseup(FightAngerSCUVar);
  createCloseup(FightAllDmgCUVar);
  FightTimelineVar = make<FightTimeline>();
  FightDelayVar = make<FightDelay>();
}

void FightGlobals::dispose() {
  recoilFormula = nullptr;
  // The arguments are disposed of from left to right: the panel first, then the scene, then the
  // close-ups. The pools follow, and the links depot, the delay and the timeline go last.
  disposeOf(FightUIVar, FightSceneVar, FightStartCUVar, FightAngerCUVar, FightAngerSCUVar,
            FightAllDmgCUVar);
  FightRolePoolVar.destroy();
  FightDeadPoolVar.destroy();
  FightEffectPoolVar.destroy();
  FightFlipPoolVar.destroy();
  disposeOf(FightLinksDepotVar, FightDelayVar, FightTimelineVar);
}

double FightGlobals::gethitFormula(double lostHp) {
  if (!recoilFormula) return 0;
  // The formula knows the lost HP as `n1`; it is set anew before each evaluation.
  recoilFormula->addParam({{"n1", lostHp}});
  return recoilFormula->result().number();
}

}  // namespace fight
