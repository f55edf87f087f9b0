#pragma once

#include "fight/replay/Continuing.h"
#include "fight/replay/FightMand.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/scene/DeathAnt.h"
#include "fight/replay/scene/ForeignAnt.h"
#include "fight/replay/scene/MarchAnt.h"
#include "fight/replay/scene/SceneLiving.h"
#include "fight/replay/scene/ShakeAnt.h"
#include "records/FightReport.h"

namespace fight {

/// The one scene on which all fights are shown. Leaving it ends the fight.
class FightScene final : public SceneLiving, public Continuing {
 public:
  using Units = std::vector<Ref<FightUnit>>;

  FightScene();

  /// Places both troops, lets the story speak and the attackers march, and calls back.
  void initScene(const Ref<FightMand>& mand, Callback<> callback);
  /// These place units, each in the place of whoever stands there, and call back when the aids
  /// among them have entered.
  void updateChllgTroop(const Units& troops, Callback<> callback = {});
  void updateDfenTroop(const Units& troops, Callback<> callback = {});

  /// From now on the role is not among the living; a grave follows it.
  void roleDeath(int position);
  /// Shows who has come dead, and so is no longer dying.
  void grayedDie();
  void shake();
  /// Ends all that is under way; the living stand at their places.
  void skipHandler();
  void clear();
  void destroy() override;

 private:
  /// How the defenders come onto the scene.
  enum class Arrival { Standing, MetOnTheMarch, OneByOne };

  Arrival placeBackground();
  void placeDefenders(Arrival arrival);
  void letStorySpeak();
  void march();
  void begin();
  void hideWindows();
  void showWindows();
  void placeTroop(int troop, Units units, Arrival arrival, Callback<> callback);
  Ref<FightRole> addFightRole(const Ref<FightUnit>& unitVo);
  void left();

  const Ref<ShakeAnt> _shakeAnt = make<ShakeAnt>();
  const Ref<MarchAnt> _marchAnt = make<MarchAnt>();
  const std::array<Ref<ForeignAnt>, 2> _foreignAnts{make<ForeignAnt>(),
                                                    make<ForeignAnt>()};  // by troop
  const Ref<DeathAnt> _deathAnt = make<DeathAnt>();
  Ref<FightMand> _mand;  // while the scene is being set up
  Callback<> _initCallback;
  std::vector<Weak<Window>> _hidden;  // that the fight began under
};

}  // namespace fight
