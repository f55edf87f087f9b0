/*
 * Binds the lineup's pages, from the lineup itself and its pickers to the formation, the
 * strengthening result and another player's lineup, to the windows that show them.
 */
#include "features/lineup/Register.h"

#include "features/lineup/formation/ChangeBattleView.h"
#include "features/lineup/other/OtherPlayerBattleView.h"
#include "features/lineup/pickers/BattleSelectHeroView.h"
#include "features/lineup/pickers/ChangeEquipView.h"
#include "features/lineup/scene/BattleStrengthView.h"
#include "features/lineup/scene/BattleView.h"
#include "game/state/Pages.h"

namespace features::lineup {

void registerLineup() {
  pages::lineup.bind<BattleView>();
  pages::heroPicker.bind<BattleSelectHeroView>();
  pages::changeEquip.bind<ChangeEquipView>();
  pages::formation.bind<ChangeBattleView>();
  pages::strengthResult.bind<BattleStrengthView>();
  pages::otherLineup.bind<OtherPlayerBattleView>();
}

}  // namespace features::lineup
