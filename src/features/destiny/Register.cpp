/*
 * Binds the destiny scene and the skill window to their page handles, through which other code
 * opens them.
 */
#include "features/destiny/Register.h"

#include "features/destiny/DestinyChangeSkillView.h"
#include "features/destiny/DestinyView.h"
#include "game/state/Pages.h"

namespace features::destiny {

void registerDestinyScreens() {
  pages::destiny.bind<DestinyView>();
  pages::destinySkill.bind<DestinyChangeSkillView>();
}

}  // namespace features::destiny
