/*
 * Decides for each button whether something is waiting behind it, by asking the models and rules
 * of the features. Nothing is remembered here, so every call reads their current state. A gate
 * that is still closed keeps the estate and campaign dots dark whatever the counts say.
 */
#include "home/buttons/RedDots.h"

#include "data/types/ConstantType.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/activities/DailyActUtil.h"
#include "game/state/activities/GiftTips.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/destiny/DestinyUtil.h"
#include "game/state/escort/EscortUtil.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/estate/DongfuUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/StateType.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/state/social/FriendModel.h"
#include "game/state/social/MailModel.h"

namespace home {
namespace {

bool isOpenQuietly(int feature) {
  return OpenLevelUtil::isOpened(feature, false);
}

}  // namespace

// Gathers the daily limits at the moment of the call, so that estate() itself only compares counts
// with the numbers it is given.
RedDots::EstateLimits RedDots::EstateLimits::now() {
  return {.picks = DongfuUtil::getGainNums(),
          .offerings = constant(ConstantType::MAX_CARD_COUNT),
          .throws = constant(ConstantType::TOUZI_FREE_TIMES),
          .conquests = constant(ConstantType::MAX_CONQUER_TIMES)};
}

bool RedDots::hall() {
  using Rules = DailyActUtil;
  const auto isUnclaimed = [](const Ref<ActivityDetail>& gift) {
    return !ActivityUtil::giftIsGet(*gift);
  };
  // The chain stops at the first rule that holds, so a rule placed later may not run at all and
  // must not be relied on for side effects.
  return RechargeUtil::monthCardTips() || Rules::handlerFund() || Rules::handlerDailyEnergy() ||
         Rules::anyOf(ActivityType::LOGIN, isUnclaimed) ||
         Rules::anyOf(ActivityType::ACHIEVE, &Rules::getAchiveTip) ||
         Rules::anyOf(ActivityType::RANK, &Rules::getRankTips) || Rules::handlerOnceCharge() ||
         Rules::handlerTotalCharge() || Rules::handlerTotalCost() || Rules::handlerRecruitsTip();
}

bool RedDots::loginGift() {
  return GiftTips::continuousLogin() == GiftTips::State::DUE;
}

bool RedDots::welfareGifts() {
  constexpr auto Due = GiftTips::State::DUE;
  return GiftTips::level() == Due || GiftTips::online() == Due || GiftTips::opening() == Due;
}

bool RedDots::estate(const EstateLimits& limits) {
  // Tested before any estate data is read; the parts inside have further gates of their own, apart
  // from the fruit.
  if (!isOpenQuietly(ConstantType::DONGFU_OPEN_LV)) return false;
  const Ref<DongfuModel> used = DongfuModel::instance();
  const Ref<PlayerTree> cards = used->playerTree();
  const Ref<PlayerMaze> maze = used->mazeInfo();
  // One part with tries left is enough. With 5 offerings allowed, 4 used ones light the dot and 5
  // do not. Cards or maze data that are null count as nothing to do.
  return used->getFruitTime() < limits.picks ||
         (isOpenQuietly(ConstantType::QIUQIAN_OPEN) && cards &&
          cards->rewardTimes < limits.offerings) ||
         (isOpenQuietly(ConstantType::MAZE_OPEN) && maze && maze->totalHunts < limits.throws) ||
         (isOpenQuietly(ConstantType::UNDER_TOWN_OPEN) && used->refreshTimes() < limits.conquests);
}

bool RedDots::friends() {
  return FriendUtil::handlerNaili() || FriendUtil::handlerFriendNum();
}

bool RedDots::mail() {
  return MailUtil::hanlderMail();
}

bool RedDots::campaign() {
  constexpr int FreeEliteAttacks = 3;
  const Ref<PlayerDungeon> record = DungeonModel::ins()->playerDungeonVO();
  // Having used 0, 1 or 2 attacks lights the dot, and 3 puts it out. Without a record the chain
  // ends before the count is read.
  return record && record->eliteAttacks < FreeEliteAttacks &&
         isOpenQuietly(ConstantType::ELITE_OPEN_LEVEL);
}

bool RedDots::trials() {
  return DailyActUtil::handlerTowerTip() || ActivityUtil::popActivityTip() ||
         EscortUtil::popEscortTip();
}

bool RedDots::popMenu() {
  // Asks the same rules as the partner, equipment and destiny buttons, so a dot on one of those
  // also shows on the button of the menu.
  return HeroUtil::popPartnerTip() || EquipUtil::popEquipChipTip() ||
         AllianceUtil::popAllianceTip() || DestinyUtil::destinyTip();
}

bool RedDots::alliance() {
  return AllianceUtil::popAllianceTip() || AllianceUtil::popAllianceDeityBeastTip();
}

}  // namespace home
