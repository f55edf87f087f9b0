/*
 * Draws a map building from its config row, whose clsName names both the skin and the picture, and
 * adds a star count and an effect. onMade puts the picture at the bottom and _decor on top, and
 * stops there when the star data says that the screen is not open. The elite subclass changes only
 * the source of the stars and the rule for the effect.
 */
#include "features/campaign/map/LevelMapBtn.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/CampaignRules.h"
#include "game/widgets/SkinParts.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace features::campaign {

// Kept out of the constructor because it calls virtual methods: during base construction the elite
// overrides would not be reached.
void LevelMapBtn::onMade() {
  Button::onMade();
  setName(_row->clsName);
  // Has to be set before showStars, which places the star row by width() and height().
  _size = skinSize(_row->clsName);
  setSkinByMovie(Skin(_row->clsName).root(), false);

  auto picture = make<SimpleImg>();
  picture->setSource(ImageResPathUtil::getLevelMap(_row->clsName));
  addChildAt(_picture = picture, 0);
  addChild(_decor);

  const LevelScreenStarData stars = initScreenStarData(_row->id);
  if (!stars.isOpen) return;
  showStars(stars);
  handlerAnt(stars);
}

void LevelMapBtn::showStars(const LevelScreenStarData& stars) {
  constexpr double Overlap = 10;
  const Skin row(*_decor, "Level.MapStars");
  row.text("count")->setHtmlText(CampaignRules::starCountText(stars.currentStar, stars.totalStar));
  _starRow = row.root();
  // Centres the row and lets it overlap the building's foot: a building 200 wide with a row of 120
  // puts it at x 40.
  _starRow->setPosition((width() - _starRow->width()) / 2, height() - Overlap);
}

void LevelMapBtn::setEnabled(bool enabled) {
  Button::setEnabled(enabled);
  _picture->setFilters(enabled ? std::vector<Filter>() : std::vector{Filter::grey()});
  // There is no star row on a screen that is not open.
  if (_starRow) _starRow->setVisible(enabled);
}

LevelScreenStarData LevelMapBtn::initScreenStarData(int screenId) const {
  return DungeonUtil::calNormalScreenStar(screenId);
}

void LevelMapBtn::handlerAnt(const LevelScreenStarData& stars) {
  if (!DungeonUtil::dungeonBoxGetByScrrenID(stars.screenID)) return;
  loopEffect(*_decor, CampaignEffect::BOX_DUE, {60, 50});
}

LevelScreenStarData LevelEliteMapBtn::initScreenStarData(int screenId) const {
  return DungeonUtil::calEliteScreenStar(screenId);
}

void LevelEliteMapBtn::handlerAnt(const LevelScreenStarData& stars) {
  if (stars.currentStar == stars.totalStar) return;
  loopEffect(*_decor, CampaignEffect::STARS_MISSING, {50, 50});
}

}  // namespace features::campaign
