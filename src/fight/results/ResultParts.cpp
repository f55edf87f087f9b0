/*
 * Gives the result windows their common pieces: the row of a stage, the difficulty with its stars,
 * the attribute icons and the way back. These functions keep no state; the stage type passed in
 * decides which table is read and whether the elite list may reopen.
 */
#include "fight/results/ResultParts.h"

#include "game/state/Pages.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/cards/StarComp.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace fight::results {

Ref<StageConfig> stageOf(int type, int baseID) {
  if (type == DungeonType::NORMAL) return LocalDataMgr::getCfg<PointConfig>(baseID);
  if (type == DungeonType::ELITE) return LocalDataMgr::getCfg<EliteDungeonConfig>(baseID);
  return nullptr;
}

void showDifficulty(const Skin& skin, int mode, int litStars, int totalStar) {
  skin.show("mode", mode > 0);
  if (mode > 0) {
    skin.part("mode")->gotoAndStop(mode);
  } else {
    // The stars alone stand in the middle of the line
    const double start = skin.area("mode").x, stars = skin.area("starContainer").x;
    // Halfway between badge and stars: 100 and 180 give 140. The present position goes into it, so
    // a second call on the same skin would move the stars again.
    skin.part<Node>("starContainer")->setX((start + stars) / 2);
  }
  starsIn(skin, "starContainer", std::max(litStars, 0), totalStar, true);
}

void showIcons(const Skin& skin, std::initializer_list<std::pair<const char*, int>> attributes) {
  for (const auto& [part, key] : attributes)
    skin.in(part).image("icon")->setSource(ImageResPathUtil::getAttributeImageByBaseID(key));
}

void leaveStage(int type, int baseID) {
  SceneMgr::instance().back();
  // The quick guide gets the first chance for every type; the elite list follows only if the guide
  // did not reopen.
  if (QuickGuideUtil::reopenLevelQuickGuideWin() || type != DungeonType::ELITE) return;
  const int building = DungeonModel::ins()->levelEliteListWinData.getBaseID();
  const auto stage = LocalDataMgr::getCfg<EliteDungeonConfig>(baseID);
  // The list opens only if the stage lies on the same screen as the list window's data.
  if (stage && stage->screen == building) pages::eliteStageList.open(building);
}

}  // namespace fight::results
