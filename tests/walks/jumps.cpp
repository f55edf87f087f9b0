/*
 * Names openers that go to views by their id, as the game's own jumps do, and one that shows a tip
 * about fates. Two small factories make the jump openers, one with goods to look for and one
 * without. The ids are fixed when the table is built, but the jump itself happens only when an
 * opener runs.
 */
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "support/walking/Samples.h"

namespace walking::jumps {
using namespace game;

/// As a row of the where-to-get window jumps.
Samples::Opener seek(int uiId, int type, int baseId) {
  // Captures by copy, since the parameters are gone when the opener runs. Each run makes a fresh
  // GainConfig.
  return [=] {
    const auto goods = make<GainConfig>();
    goods->type = type;
    goods->baseID = baseId;
    UIModelIDUtil::openViewById(uiId, goods);
  };
}

Samples::Opener jump(int uiId) {
  return [=] { UIModelIDUtil::openViewById(uiId); };
}

/// As if every hero of the lineup had come into the first of its fates.
void gainFates() {
  // Heroes without fates are left out, because front() needs a list that is not empty. Each of the
  // others gets one change: its id, an empty list, and a list with its first fate.
  std::vector<FateChange> changes;
  for (const Ref<Hero>& hero : BattleModel::instance()->getBattleHeros()) {
    std::vector<int> fates = FateUtil::cardFates(hero->base);
    if (!fates.empty()) changes.push_back({hero->id, {}, {fates.front()}});
  }
  FateUtil::showRefineChangeTip(changes);
}

using Id = UIModelIDType;

const Samples samples{
    {"seekInShop", seek(Id::SHOP_ITEM, ItemType::ITEM, 4052)},
    {"seekInArena", seek(Id::ARENA_RECHARGE, ItemType::CARD_CHIP, 401)},
    {"seekInEliteExchange", seek(Id::DUNGEON_ELITE_SHOP, ItemType::CARD, 307)},
    {"seekSilver", jump(Id::ACTIVITY_SILVER)},
    {"seekWakan", jump(Id::ACTIVITY_WAKAN)},
    {"seekMounts", jump(Id::ACTIVITY_HORSE)},
    {"seekTreasures", jump(Id::ACTIVITY_TREASURE)},
    {"jumpToBoss", jump(Id::ACTIVITY_BOSS)},
    {"jumpToAllianceCity", jump(Id::ALLIANCE_MAIN_CITY)},
    {"jumpToAllianceTasks", jump(Id::ALLIANCE_TASK)},
    {"jumpToAllianceBeast", jump(Id::ALLIANCE_DEITY_BEAST)},
    {"jumpToAllianceShop", jump(Id::ALLIANCE_SHOP)},
    {"jumpToAllianceAltar", jump(Id::ALLIANCE_MAGIC_ALTAR)},
    {"jumpToTower", jump(Id::TOWER)},
    {"jumpToTasks", jump(Id::DAILY_TASK)},
    {"fatesGained", gainFates},
};

}  // namespace walking::jumps
