/*
 * Names openers for the windows that tell the player about goods, changes, rules and levels.
 * Simple ones open a page directly, while the others first build their input in a helper. Most
 * helpers only make up data to show, but the level sample writes to the player's own state.
 */
#include "game/dialogs/LevelUpSysWin.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "support/walking/Samples.h"

namespace walking::dialogs {
using namespace game;

// Turns a text such as "0_2008_1" into reward entries, then each entry's type, id and number into
// a goods record for the page.
void receive(std::string_view goods) {
  GoodsList records;
  for (const RewardVO& entry : RewardsUtil::handlerRewards(goods))
    records.push_back(ItemUtil::getVO(entry.type, entry.id, entry.num));
  pages::goodsReceived.open(records, {});
}

void revealHeroes() {
  GetItemMgr::instance().showItems({{ItemType::CARD, 504}, {ItemType::CARD, 402}});
}

void floatChanges() {
  PropertyChangeMgr::instance().showPropertyChange({{"102", 120}, {"108", 2.05}, {"103", -50}});
}

// Joins twelve numbered paragraphs, to give the page a text of many lines.
void showLongRules() {
  std::string rules;
  for (int number = 1; number <= 12; ++number)
    rules +=
        std::to_string(number) + ". 每日可挑战三次，胜利后与对手交换名次，晚间按名次发放奖励。<br>";
  pages::rules.open(rules);
}

// The level is written first, so that LevelOpenMgr and the window both start with level 8 in
// place. Nothing here puts the old level back.
void reachLevelWithFeatures() {
  constexpr int Level = 8;
  UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL, Level);
  LevelOpenMgr::instance().init();
  Managers::windows().open<LevelUpSysWin>();
}

const Samples samples{
    {"goodsReceived", [] { receive("1_402_1|7_601_3|2_2_50000|0_4002_2|4_5301_1"); }},
    {"oneReceived", [] { receive("0_2008_1"); }},
    {"heroReveal", revealHeroes},
    {"propertyChange", floatChanges},
    {"rules", [] { pages::rules.open(textOf(4023)); }},
    {"longRules", showLongRules},
    {"energyShortage", [] { pages::energyShortage.open(PlayerAttributeKeys::ENERGY); }},
    {"whereToGet", [] { QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, 2001); }},
    {"whereToGetChips", [] { QuickGuideUtil::openLevelQuickGuideView(ItemType::CARD_CHIP, 307); }},
    {"levelUp", [] { Managers::windows().open<LevelUpWin>(); }},
    {"levelUpWithFeatures", reachLevelWithFeatures},
};

}  // namespace walking::dialogs
