/*
 * Decides whether a soul hunt may start and sends it. tryHunt() asks first for an obstacle, which
 * it shows as a tip, then for the payment, and only then makes the request. Realm, bag and used
 * hunts are read afresh from MuhonModel at each call, so nothing is kept here between hunts.
 */
#include "features/souls/HuntRules.h"

#include "data/types/ConstantType.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/souls/MuhonRequests.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/shop/ShopConfigs.h"

namespace features::souls {
namespace {

bool hasGoldFor(int realm) {
  const auto row = LocalDataMgr::getCfg<MuhonRealmConfig>(realm);
  // Takes a realm's config id, unlike hasSilverFor(), which takes a position in TYPE_ORDER. A
  // missing row counts as free in both.
  return !row || ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, row->costGolden);
}

bool hasSilverFor(int quality) {
  const Ref<MuhonRealmConfig> row = realmRow(quality);
  return !row || ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::SILVER, row->costSilver);
}

bool canPayFor(int kind) {
  const Ref<MuhonModel> model = MuhonModel::instance();
  switch (kind) {
    case HuntType::ORDINARY:
      return hasSilverFor(model->muhonQuility);
    case HuntType::TENCATCH:
      return true;
    case HuntType::PURPLE:
      return hasGoldFor(MuhonRealmType::BUY_PRUPLE) && model->canCallPurpleMuhon;
    // Blue, and whatever kind is not named above, needs gold and a hunt left.
    default:
      return hasGoldFor(MuhonRealmType::BLIGHT_BLUE) && blueHuntsLeft() > 0;
  }
}

}  // namespace

Ref<MuhonRealmConfig> realmRow(int quality) {
  // The quality is an index into TYPE_ORDER, and one outside it gives null instead of reading past
  // the end.
  if (quality < 0 || quality >= std::ssize(MuhonRealmType::TYPE_ORDER)) return nullptr;
  return LocalDataMgr::getCfg<MuhonRealmConfig>(MuhonRealmType::TYPE_ORDER[quality]);
}

int blueHuntsLeft() {
  const auto vip = LocalDataMgr::getCfg<VIPConfig>(playerHas(PlayerAttributeKeys::VIP_LEVEL));
  // Without a VIP row the allowance is 0, so the result can be negative; callers should test for
  // more than 0.
  return (vip ? vip->huntTimes : 0) - MuhonModel::instance()->vipUsedTimes;
}

std::string countdownLine() {
  constexpr int UntilPurple = 5004, UntilOrange = 5006;  // the text after each says "now"
  const Ref<MuhonModel> model = MuhonModel::instance();
  const int realm = model->muhonQuility;
  if (realm != MuhonRealmType::TYPE_BLUE && realm != MuhonRealmType::TYPE_PURPLE) return "";
  const int until = realm == MuhonRealmType::TYPE_BLUE ? UntilPurple : UntilOrange;
  const double left =
      constant(ConstantType::MUHON_BLUE_PURPLE_ID) - model->muhonStarCount.getValue(realm);
  // If the constant is 20 and 17 stars are counted, text 5004 tells of 3 left in the blue realm;
  // at 20 or more it is 5005.
  return left > 0 ? textOf(until, left) : textOf(until + 1);
}

std::optional<int> obstacleToHunt(int kind) {
  constexpr int BagFull = 5001, BlueAlready = 5002, NoRoomForTen = 5003;
  const Ref<MuhonModel> model = MuhonModel::instance();
  // A blue hunt depends only on the realm reached; room in the bag is not looked at.
  if (kind == HuntType::BLUE)
    return model->muhonQuility >= MuhonRealmType::TYPE_BLUE ? std::optional(BlueAlready)
                                                            : std::nullopt;
  const int room = MuhonUtil::muhonBagMaxCount() - model->getMuhonCount();
  if (room <= 0) return BagFull;
  // With 44 of 50 places taken, 6 are left: a single hunt may go on, ten may not. A full bag has
  // already been reported above, for ten too.
  return kind == HuntType::TENCATCH && room < 10 ? std::optional(NoRoomForTen) : std::nullopt;
}

bool tryHunt(int kind) {
  if (const auto obstacle = obstacleToHunt(kind)) {
    TipsView::showTips(textOf(*obstacle));
    return false;
  }
  if (!canPayFor(kind)) return false;
  MuhonRequests::hunt(kind);
  return true;
}

}  // namespace features::souls
