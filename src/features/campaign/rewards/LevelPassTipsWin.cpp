#include "features/campaign/rewards/LevelPassTipsWin.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/CampaignRules.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/frames/Backdrop.h"

namespace features::campaign {

LevelPassTipsWin::LevelPassTipsWin(Ref<DungeonInfo> next) : _next(std::move(next)) {
  centreModal(*_skin.root());
  _skin.closeButton("close");
  _skin.closeButton("cancel");
  _skin.button("ok", {this, &LevelPassTipsWin::enter});
  Managers::loaders().load(effectFiles({CampaignEffect::CHAPTER_PASSED}),
                           {this, &LevelPassTipsWin::celebrate});
}

void LevelPassTipsWin::celebrate() {
  const Rect place = _skin.area("effect");
  loopEffect(*this, CampaignEffect::CHAPTER_PASSED,
             {place.x + place.width / 2, place.y + place.height / 2});
}

void LevelPassTipsWin::enter() {
  constexpr int NextOpensAtLevel = 12011;
  const auto row = LocalDataMgr::getCfg<DungeonConfig>(_next->baseID);
  if (row && playerLevel() < row->openLevel) {
    return TipsView::showTips(textOf(NextOpensAtLevel, row->openLevel));
  }
  DungeonUtil::openLevelSelectView(_next);
  close();
}

}  // namespace features::campaign
