/*
 * Keeps the records of the draws and prepares the reveal of drawn heroes. A result goes out in two
 * steps: updateResult loads the files for recruitHero, and only when they are there does
 * revealLoaded tell the views. So recruitHero must be filled before updateResult is called.
 */
#include "game/state/shop/RecruitModel.h"

#include "data/tables/Configs.h"
#include "data/types/EffectType.h"
#include "data/types/SoundType.h"
#include "game/state/shop/ShopModel.h"
#include "ui/players/AntDataMgr.h"

namespace game {

int RecruitModel::qualityAnt(int star) {
  // Star 3 gives 15 and star 6 gives 18; 7 or a negative star gives 0 instead of reading outside
  // the array.
  return star >= 0 && star < std::ssize(QUALITY_ANT) ? QUALITY_ANT[star] : 0;
}

Ref<RecruitModel> RecruitModel::instance() {
  return Managers::models().getInstance<RecruitModel>();
}

void RecruitModel::updateRecruitInfo(const std::vector<Ref<RecruitInfo>>& infos) {
  for (const auto& info : infos) {
    if (info) recruitInfo.put(info->type, info);
  }
  updateRecruitViewInfo();
  // The shop's red dot depends on the big draw's record, so it has to be looked at again.
  ShopModel::instance()->updateMenuTip();
}

void RecruitModel::updateResult() {
  Managers::loaders().load(revealFiles(recruitHero), {this, &RecruitModel::revealLoaded});
}

std::vector<std::string> RecruitModel::revealFiles(const std::vector<Ref<Hero>>& heroes,
                                                   std::string (*picture)(int img)) {
  std::vector<std::string> paths;
  int star = ANY_STAR;
  for (const auto& hero : heroes) {
    auto role = LocalDataMgr::getCfg<RoleConfig>(hero->base);
    if (!role) continue;
    paths.push_back(picture(role->img));
    // A single hero needs only the light of its own star; for several, ANY_STAR stays and all
    // lights are loaded.
    if (heroes.size() == 1) star = role->starLevel;
  }
  std::ranges::copy(getOneAntPath(star), std::back_inserter(paths));
  paths.push_back(SoundManager::getSoundPath(SoundType::RECRUIT_NANTIANMEN));
  return paths;
}

std::vector<std::string> RecruitModel::getOneAntPath(int star) {
  std::vector<int> animations{EffectType::RECRUIT, EffectType::RECRUIT_FADE};
  if (star == ANY_STAR) {
    // The zeros stand for stars without a light, which leaves 15 to 18.
    std::ranges::remove_copy(QUALITY_ANT, std::back_inserter(animations), 0);
  } else {
    animations.push_back(qualityAnt(star));
  }
  std::vector<std::string> paths;
  for (int id : animations) {
    std::ranges::copy(AntDataMgr::instance().getMateralPathList("ui", id),
                      std::back_inserter(paths));
  }
  return paths;
}

void RecruitModel::destroy() {
  recruitInfo.clear();
  recruitHero.clear();
}

}  // namespace game
