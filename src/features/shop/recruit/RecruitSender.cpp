/*
 * Turns a wish to draw into a request, once the price is known to be covered. The price is worked
 * out here from type and count, so callers pass no amount. The guide moves on only after a request
 * has been sent.
 */
#include "features/shop/recruit/RecruitSender.h"

#include "features/shop/recruit/RecruitPrice.h"
#include "game/guide/GuideMgr.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"

namespace features::shop {

namespace {

bool canPay(const RecruitPrice& price) {
  if (price.lacksTokens()) {
    QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, price.tokenId);
    return false;
  }
  // Despite its name, handlerResourceError() gives true when the gold suffices. Means other than
  // gold need no further check.
  return price.means != RecruitPrice::Means::GOLD ||
         ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price.amount);
}

}  // namespace

bool RecruitSender::heroRecruit(int type, int times) {
  // Activity draws skip the price check and the guide step.
  if (type == RecruitType::ACTIVITY_RECRUIT) {
    HeroRequests::recruit(type, times, true);
    return true;
  }
  if (type != RecruitType::SMALL_RECRUIT && !RecruitModel::instance()->getRecruitInfo(type))
    return false;
  const RecruitPrice price = RecruitPrice::of(type, times);
  if (!canPay(price)) return false;
  HeroRequests::recruit(type, times, price.means == RecruitPrice::Means::TOKENS);
  if (type != RecruitType::MEDIUM_RECRUIT) GuideMgr::instance().nextStep();
  return true;
}

}  // namespace features::shop
