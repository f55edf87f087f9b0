/*
 * Answers from the current scene and the open pages whether the player may be taken elsewhere; a
 * fight or one of four pages forbids it.
 */
#include "game/state/rules/Calls.h"

#include "core/Links.h"
#include "game/state/Pages.h"

namespace game {

bool mayBeCalledAway() {
  const Ref<Scene> scene = SceneMgr::instance().currentScene();
  // There may be no scene yet, so it is tested before it is dereferenced.
  const bool inFight = core::links().fighting() || (scene && core::links().isFightScene(*scene));
  const PageBase* const Told[] = {&pages::dialogue, &pages::storyEffect, &pages::towerReward,
                                  &pages::towerBonus};
  return !inFight && std::ranges::none_of(Told, &PageBase::shown);
}

}  // namespace game
