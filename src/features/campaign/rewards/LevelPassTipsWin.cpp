/*
 * Celebrates a passed chapter with a looping effect and leads on to the next one. levelLacking
 * decides both the pale look of the "ok" button and, asked again at each press, whether enter
 * opens the chapter or just names the level needed.
 */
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
  _skin.button("ok", {this, &LevelPassTipsWin::enter})->setPale(levelLacking().has_value());
  Managers::loaders().load(effectFiles({CampaignEffect::CHAPTER_PASSED}),
                           {this, &LevelPassTipsWin::celebrate});
}

void LevelPassTipsWin::celebrate() {
  // The effect is placed at the middle of the area: x 100 and width 40 give 120.
  const Rect place = _skin.area("effect");
  loopEffect(*this, CampaignEffect::CHAPTER_PASSED,
             {place.x + place.width / 2, place.y + place.height / 2});
}

// The opening level itself is enough: for level 30, a player at 29 gets 30 back and one at 30 gets
// nothing. A chapter with no config row counts as lacking nothing.
std::optional<int> LevelPassTipsWin::levelLacking() const {
  const auto row = LocalDataMgr::getCfg<DungeonConfig>(_next->baseID);
  return row && playerLevel() < row->openLevel ? std::optional(row->openLevel) : std::nullopt;
}

void LevelPassTipsWin::enter() {
  constexpr int NextOpensAtLevel = 12011;
  if (const auto level = levelLacking())
    return TipsView::showTips(textOf(NextOpensAtLevel, *level));
  DungeonUtil::openLevelSelectView(_next);
  close();
}

}  // namespace features::campaign
