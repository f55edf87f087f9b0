#pragma once

#include "core/utilities/Pool.h"
#include "game/Words.h"

namespace fight {

class AllDmgCloseup;
class AngerCloseup;
class AngerSCloseup;
class FightDelay;
class FightEffect;
class FightFlip;
class FightLinksDepot;
class FightRole;
class FightScene;
class FightTimeline;
class FightUI;
class RoleGrave;
class StartCloseup;

// The engine's single objects. They are there from the end of preloading until a restart.
extern Ref<FightTimeline>& FightTimelineVar;
extern Ref<FightDelay>& FightDelayVar;
extern Ref<FightScene>& FightSceneVar;
extern Ref<FightUI>& FightUIVar;
extern Ref<FightLinksDepot>& FightLinksDepotVar;
extern Ref<StartCloseup>& FightStartCUVar;
extern Ref<AngerCloseup>& FightAngerCUVar;
extern Ref<AngerSCloseup>& FightAngerSCUVar;
extern Ref<AllDmgCloseup>& FightAllDmgCUVar;
extern Pool<FightRole>& FightRolePoolVar;
extern Pool<RoleGrave>& FightDeadPoolVar;
extern Pool<FightEffect>& FightEffectPoolVar;
extern Pool<FightFlip>& FightFlipPoolVar;

struct FightGlobals {
  static constexpr int ROLES = 12, GRAVES = 11, EFFECTS = 18, FLIPS = 26;  ///< what the pools keep

  /// Needs the tables, and the files of `FightCache::getStaticLoads`.
  static void init();
  static void dispose();

  /// How many pixels a fighter recoils who loses so many HP.
  static double gethitFormula(double lostHp);
};

}  // namespace fight
