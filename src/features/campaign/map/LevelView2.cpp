/*
 * Runs the scenes of the two world maps and the reminder on the elite tab. getPreloads stores the
 * slice list that showMap later gives to the map, so it must have run before refresh. Each refresh
 * puts a new map in place of the last one, while the elite scene's star and attack counts are also
 * renewed when their topics arrive.
 */
#include "features/campaign/map/LevelView2.h"

#include "features/campaign/CampaignParts.h"
#include "game/guide/GuideMgr.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace features::campaign {

void LevelEliteBtn::check() {
  constexpr int RemindedAttacks = 3;
  constexpr bool ShowTip = false;
  const Ref<PlayerDungeon> player = DungeonModel::ins()->playerDungeonVO();
  // With 2 eliteAttacks the reminder shows if the elite level is open; with 3 it is off. Without a
  // player record it is off as well, and the null test must come first.
  setTipsVis(player && player->eliteAttacks < RemindedAttacks &&
             OpenLevelUtil::isOpened(ConstantType::ELITE_OPEN_LEVEL, ShowTip));
}

WorldMapScene::WorldMapScene(std::string mapName, const std::string& skinName)
    : _skin(*this, skinName), _mapName(std::move(mapName)) {
  constexpr double SkinTop = 75;
  _skin.root()->setY(SkinTop);
  addChild(_header);
}

std::vector<std::string> WorldMapScene::getPreloads(const Value&) {
  // The list is both kept and returned, so the map is built from the same pictures that were asked
  // for as preloads.
  return _slices = DungeonUtil::getLevelMap(_mapName);
}

void WorldMapScene::showMap(const Ref<LevelBaseMap>& map) {
  discard(_map);
  // Index 0 keeps each new map under the skin and the header, which were added in the constructor.
  addChildAt(_map = map, 0);
  // The fog hangs from the header's lower edge, so the header must have its place and height by
  // now.
  _map->init(_slices, _header->y() + _header->height());
}

LevelView2::LevelView2() : WorldMapScene(DungeonUtil::NORMAL, "Level.LevelView2") {
  _skin.button("level")->setSelected(true);
  _skin.button<LevelEliteBtn>("eliteLevel", [] {
    GuideMgr::instance().nextStep();
    pages::eliteMap.visit();
  });
}

void LevelView2::refresh(const Value&) {
  showMap(make<LevelMap>());
  initView();
}

Ref<Node> LevelView2::switchFun(const std::string& key, const std::string&) {
  return key == "levelEliteBtn" ? _skin.part<Node>("eliteLevel") : nullptr;
}

LevelEliteView2::LevelEliteView2() : WorldMapScene(DungeonUtil::ELITE, "Level.EliteLevelView2") {
  _skin.button("level", [] { pages::campaignMap.visit(); });
  _skin.button<LevelEliteBtn>("eliteLevel", {})->setSelected(true);
  _skin.button("exchange", [] { pages::eliteExchange.open(); });
}

void LevelEliteView2::refresh(const Value&) {
  showMap(make<LevelEliteMap>());
  showStars();
  showEliteAttacks(_skin);
}

void LevelEliteView2::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_LEVEL_ELITE_STAR)) showStars();
  if (typeStack.contains(UpdateType::UPDATE_BUY_ELITE_POINT_AMOUNT)) showEliteAttacks(_skin);
}

void LevelEliteView2::showStars() {
  const Ref<PlayerDungeon> player = DungeonModel::ins()->playerDungeonVO();
  // Without a player record the count reads 0.
  _skin.text("starNum")->setText(std::to_string(player ? player->eliteStars : 0));
}

}  // namespace features::campaign
