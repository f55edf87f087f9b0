/*
 * Builds one stage's button from its config row and the player's progress: the row's type picks
 * the skin, the row gives the name and figure, and the progress gives the star level. A tap opens
 * the stage's info window, provided that canFight() agrees.
 */
#include "features/campaign/chapter/SelectLevelComp.h"

#include "game/guide/GuideMgr.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/widgets/cards/StarComp.h"

namespace features::campaign {

SelectLevelComp::SelectLevelComp(Ref<PointInfo> vo, const Ref<PointConfig>& row)
    : _vo(std::move(vo)) {
  const Skin skin(*this, "Level.SelectBorder" + std::to_string(row->type));
  // Taken from the border alone, so name, stars and figure do not alter the reported width and
  // height.
  _size = skin.area("border");
  skin.text("name")->setText(row->name);
  starsIn(skin, "stars", _vo->starLevel, DungeonUtil::calPointStarNum(row), true);
  showFigure(skin, *row);
  setTouchChildren(false);
  on(PointerEvent::Click, {this, &SelectLevelComp::open});
}

void SelectLevelComp::showFigure(const Skin& skin, const PointConfig& row) {
  skin.image("figure.picture")->setSource(HeroUtil::heroImageSource(row.icon));
  DungeonUtil::handlerPointIconPosByType(row.type, *skin.part("figure"));
}

void SelectLevelComp::open() {
  constexpr const char* OpenSound = "1014";
  if (!DungeonUtil::canFight()) return;
  GuideMgr::instance().nextStep();
  DungeonUtil::openLevelInfoWin(_vo, _vo->baseID);
  SoundManager::instance().normalPlay(OpenSound);
}

}  // namespace features::campaign
