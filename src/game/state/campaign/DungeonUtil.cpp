/*
 * Works out what the campaign's screens show and what the player may do, by joining the config
 * tables with the progress in `DungeonModel`. Stars are summed from stages to chapters to
 * buildings, and the buildings reached decide how much of the map is shown. Buying attacks runs
 * through a check, a question, the same check again once the player agrees, and then the request.
 * The remaining methods open and close windows, and a chapter's stages are loaded before its page
 * when they are not held.
 */
#include "game/state/campaign/DungeonUtil.h"

#include <set>

#include "core/utilities/Split.h"
#include "game/state/Answer.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/shop/VipUtil.h"
#include "net/commands/DungeonCmd.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace game {
namespace {

template <class Stage>
std::vector<int> troopsOf(int stageId) {
  auto row = LocalDataMgr::getCfg<Stage>(stageId);
  return row ? splitIntegers(row->troopIds) : std::vector<int>();
}

std::vector<Ref<DungeonConfig>> chaptersUnder(int screenId) {
  return LocalDataMgr::getAlikeCfg<DungeonConfig>(screenId, "screen");
}

// The price climbs by a fixed step: with a base of 10 and a step of 5, the third purchase has 2
// before it and costs 10 + 2 * 5 = 20.
int attacksPrice(const VIPConfig& vip, int purchases) {
  return vip.pointBuyGold + purchases * vip.pointBuyGoldAdd;
}

/// By the rules and at the price of this moment: the VIP level may have changed while the question
/// stood, and a new day begun.
void payForAttacks(const Ref<PointInfo>& stage, int purchases) {
  if (const std::string told = DungeonUtil::obstacleToBuying(*stage); !told.empty())
    return TipsView::showTips(told);
  const Ref<VIPConfig> vip = VipUtil::row();
  if (!vip) return;
  const int price = attacksPrice(*vip, purchases);
  // A false answer ends the purchase before a request is sent.
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price)) return;
  requestWith(stage, DungeonCmd::BUY_POINT_AMOUNT, stage->baseID);
}

}  // namespace

// Each comparison adds 0 or 1, so ratios of 50, 30 and 0 give 2 stars. A missing row gives 0.
int DungeonUtil::calPointStarNum(const Ref<StageConfig>& stage) {
  return stage ? (stage->ratio1 > 0) + (stage->ratio2 > 0) + (stage->ratio3 > 0) : 0;
}

int DungeonUtil::calDungeonStarNum(int dungeonId) {
  int stars = 0;
  for (const auto& stage : LocalDataMgr::getAlikeCfg<PointConfig>(dungeonId, "dungeonId")) {
    stars += calPointStarNum(stage);
  }
  return stars;
}

int DungeonUtil::getEliteStar(int eliteId) {
  auto stage = DungeonModel::ins()->findElitePointVO(eliteId);
  return stage ? stage->starLevel : 0;
}

// The total covers all chapters under the building, while the current stars come from those
// reached. One reached chapter is enough to open the building.
LevelScreenStarData DungeonUtil::calNormalScreenStar(int screenId) {
  LevelScreenStarData stars{screenId};
  for (const auto& row : chaptersUnder(screenId)) {
    stars.totalStar += calDungeonStarNum(row->id);
    if (auto chapter = DungeonModel::ins()->getDungeonInfoVoByBaseID(row->id)) {
      stars.isOpen = true;
      stars.currentStar += chapter->starLevel;
    }
  }
  return stars;
}

LevelScreenStarData DungeonUtil::calEliteScreenStar(int screenId) {
  LevelScreenStarData stars{screenId};
  for (const auto& row : LocalDataMgr::getAlikeCfg<EliteDungeonConfig>(screenId, "screen")) {
    const int most = calPointStarNum(row);
    stars.totalStar += most;
    if (auto stage = DungeonModel::ins()->findElitePointVO(row->id)) {
      stars.isOpen = true;
      // A stage that offers one difficulty but was filled in with 3 stars counts min(3, 1) = 1, so
      // the current stars cannot exceed the total.
      stars.currentStar += std::min(stage->starLevel, most);  // the model takes 3 for granted
    }
  }
  return stars;
}

bool DungeonUtil::dungeonBoxGetByDungeonID(int dungeonId) {
  constexpr int StarsPerBox = 10;
  auto chapter = DungeonModel::ins()->getDungeonInfoVoByBaseID(dungeonId);
  // The boxes stand at 10, 20 and 30 stars. With 23 stars and only box 1 marked in `rewardStatus`,
  // box 2 makes this true; box 3 is still out of reach.
  return chapter && std::ranges::any_of(std::array{1, 2, 3}, [&](int box) {
           return chapter->starLevel >= box * StarsPerBox &&
                  !BitUtil::getNumberByIndex(chapter->rewardStatus, box);
         });
}

bool DungeonUtil::dungeonBoxGetByScrrenID(int screenId) {
  return std::ranges::any_of(chaptersUnder(screenId), dungeonBoxGetByDungeonID, &DungeonConfig::id);
}

std::vector<int> DungeonUtil::calScreenID() {
  // Several chapters can share a building; the set drops the repeats and puts the ids in ascending
  // order.
  std::set<int> screens;
  for (const auto& chapter : DungeonModel::ins()->getDungeonInfoArr()) {
    if (auto row = LocalDataMgr::getCfg<DungeonConfig>(chapter->baseID))
      screens.insert(row->screen);
  }
  return {screens.begin(), screens.end()};
}

std::vector<int> DungeonUtil::calEliteScreenID() {
  auto newest = DungeonModel::ins()->getNewestElitePointVO();
  auto row = newest ? LocalDataMgr::getCfg<EliteDungeonConfig>(newest->baseID) : nullptr;
  std::vector<int> screens;
  // Buildings are taken as numbered from 1 without gaps: a newest stage under building 3 gives 1,
  // 2, 3. Without a newest stage or its row the list stays empty.
  for (int id = 1; row && id <= row->screen; ++id) screens.push_back(id);
  return screens;
}

int DungeonUtil::getMapWidth() {
  int leftmost = std::numeric_limits<int>::max();
  for (int screenId : calScreenID()) {
    auto building = LocalDataMgr::getCfg<DungeonScreenConfig>(screenId);
    if (!building || building->position.empty()) continue;
    // The first number of a position is x. The smallest x among the reached buildings decides how
    // far left the map goes.
    leftmost = std::min(leftmost, splitIntegers(building->position).front());
  }
  return leftmost - MAX_SCROLLER;
}

std::vector<std::string> DungeonUtil::getLevelMap(const std::string& name) {
  const int left = getMapWidth();
  std::vector<std::string> paths;
  // Strips run from the right end of the map to the left, and their pictures are numbered from 1.
  // With a `MAX_WIDTH` of 3000, a `WIDTH` of 1000 and an edge at 1500, strips begin at 3000 and
  // 2000, and the one at 1000 is left out.
  for (int strip = 0; strip < MAP_NUM && MAX_WIDTH - WIDTH * strip > left; ++strip) {
    paths.push_back(ImageResPathUtil::getLevelMap(name + std::to_string(strip + 1)));
  }
  return paths;
}

std::vector<int> DungeonUtil::getNpcLength(int pointId) {
  return troopsOf<PointConfig>(pointId);
}

std::vector<int> DungeonUtil::getEliteNpcLength(int eliteId) {
  return troopsOf<EliteDungeonConfig>(eliteId);
}

int DungeonUtil::attacksLeft(const PointInfo& stage) {
  auto row = LocalDataMgr::getCfg<PointConfig>(stage.baseID);
  // Never below 0, even if more attacks were used than the row allows: 3 - 5 gives 0.
  return row ? std::max(row->dailyAmount - stage.acttackTimes, 0) : 0;
}

int DungeonUtil::eliteAttacksLeft() {
  const Ref<PlayerDungeon> player = DungeonModel::ins()->playerDungeonVO();
  // All elite stages draw on this one allowance. It counts as unused until the player's record is
  // there.
  const int used = player ? player->eliteAttacks : 0;
  return std::max(constant(ConstantType::DAILY_EILTE_LEVEL) - used, 0);
}

// Turns the experience within a level into a total by adding the rows below that level. At level 3
// with 40 points, the rows with ids 1 and 2 are added to the 40.
double DungeonUtil::calExp(int level, double exp) {
  for (const auto& row : LocalDataMgr::getAllCfgsByName<ExpConfig>()) {
    if (row->id < level) exp += row->exp;
  }
  return exp;
}

// One full bag of the three is enough to forbid a fight.
bool DungeonUtil::canFight() {
  return !HeroUtil::isRoleBagFull() && !EquipModel::getInstance()->isFull() &&
         !TreasureModel::getInstance()->isFull();
}

// An empty text means that attacks may be bought. A missing VIP row counts as having no purchases
// left.
std::string DungeonUtil::obstacleToBuying(const PointInfo& stage) {
  if (attacksLeft(stage) > 0) return "你的剩余次数没用完,暂时不需购买";
  const Ref<VIPConfig> vip = VipUtil::row();
  const bool areLeft = vip && DungeonModel::ins()->buyChallengeTimes < vip->pointBuyAmount;
  return areLeft ? "" : "购买战斗次数用完";
}

void DungeonUtil::buyAtksTimes(const Ref<PointInfo>& stage) {
  constexpr int BuyAttacksQuestion = 12008;
  auto row = LocalDataMgr::getCfg<PointConfig>(stage->baseID);
  if (!row) return;
  if (const std::string told = obstacleToBuying(*stage); !told.empty())
    return TipsView::showTips(told);
  // Not null here, because `obstacleToBuying` gives a text when the row is missing.
  const Ref<VIPConfig> vip = VipUtil::row();
  const int purchases = DungeonModel::ins()->buyChallengeTimes;
  // The question is answered later, so the callback holds the stage by a reference of its own and
  // the count by value.
  Managers::alerts().ask(
      textOf(BuyAttacksQuestion, row->dailyAmount, attacksPrice(*vip, purchases)),
      [stage, purchases] { payForAttacks(stage, purchases); });
}

// The shop opens for a ticket only when the day's attacks are used up and the player owns no
// ticket.
void DungeonUtil::buytEliteAtksTimes(int /*eliteId*/) {
  if (eliteAttacksLeft() > 0) return;
  if (ItemModel::instance()->getItemCountByBaseId(ELITE_TICKET_ID) > 0) return;
  pages::shopBuy.open(ELITE_TICKET_MALL_ID);
}

void DungeonUtil::handlerDungeonExtraAmount(int pointId, int count) {
  auto stage = LocalDataMgr::getCfg<PointConfig>(pointId);
  auto row = stage ? LocalDataMgr::getCfg<DungeonConfig>(stage->dungeonId) : nullptr;
  if (!row || row->extraAmount == 0) return;
  const Ref<DungeonModel> model = DungeonModel::ins();
  auto chapter = model->getDungeonInfoVoByBaseID(row->id);
  // Attacks count towards the extra reward once the chapter has all the stars it offers; before
  // that they are ignored.
  if (!chapter || chapter->starLevel != calDungeonStarNum(row->id)) return;
  chapter->extraAmount += count;
  model->updateDungeonAtkTimes();
}

void DungeonUtil::loadPointInfo(int dungeonId, Callback<> loaded) {
  // The callback travels with the request, so that it is at hand when the answer comes.
  requestWith(LoadPointInfo{dungeonId, std::move(loaded)}, DungeonCmd::LOAD_POINT_INFO, dungeonId);
}

void DungeonUtil::openLevelSelectView(const Ref<DungeonInfo>& chapter, const std::string& tips) {
  // Captures copies, since the page may open long after this call has returned.
  auto visit = [chapter, tips] { pages::chapter.visit({chapter, tips}, {.forceRefresh = true}); };
  // An empty optional means the stages were not loaded, so the page waits for them; otherwise it
  // opens at once.
  if (DungeonModel::ins()->getPointInfoArrByBaseID(chapter->baseID)) return visit();
  loadPointInfo(chapter->baseID, visit);
}

void DungeonUtil::openLevelInfoWin(const Ref<PointInfo>& stage, int pointId) {
  auto row = LocalDataMgr::getCfg<PointConfig>(pointId);
  if (!row) return;
  // `DOGFACE` stages get the plain window, and all other types the one for drops.
  OpenPageUtil::openInFront(
      row->type == PointConfig::DOGFACE ? pages::plainStage : pages::dropStage, stage, pointId);
}

void DungeonUtil::handlerPointIconPosByType(int type, Node& figure) {
  constexpr Point Places[] = {{90, 83}, {72, 71}, {54, 65}};
  // The type less one is the index into `Places`, so anything outside 1 to 3 must stop here.
  // `BOSS` is 1 and takes the first place, 90 and 83.
  if (type < PointConfig::BOSS || type > PointConfig::DOGFACE) return;
  figure.setX(Places[type - 1].x);
  figure.setY(Places[type - 1].y);
}

/// Silver, spirit and experience have their own places in the window, and are no goods here.
Gains DungeonUtil::gainsOf(const Ref<RewardsVO>& rewards) {
  using Keys = PlayerAttributeKeys;
  return RewardsUtil::gainsOf(
      rewards,
      {Keys::GOLDEN, Keys::XIAN_HUN, Keys::PRESTIGE, Keys::ELEMENTS_FIRE, Keys::ELEMENTS_GOLDEN,
       Keys::ELEMENTS_SOIL, Keys::ELEMENTS_WATER, Keys::ELEMENTS_WOOD});
}

void DungeonUtil::openLevelBattleWin(const pages::StageResult& result) {
  (result.gains.empty() ? pages::stageWonNoRewards : pages::stageWon).open(result);
}

void DungeonUtil::closeLevelBattleWin() {
  // Both are closed, because which of the two was opened is not remembered.
  pages::stageWon.close();
  pages::stageWonNoRewards.close();
}

}  // namespace game
