/*
 * Answers questions about the treasures a player owns: which can be refined, strengthened or used
 * as food, how they are ordered, which chips are missing and where their pictures lie. The lists
 * start from ownedTreasures, are narrowed by main type and then sorted by one of two comparators,
 * one for food and one for the bag. Table rows are looked up on every call, so nothing here needs
 * refreshing when the models change.
 */
#include "data/types/ResPath.h"
#include "game/state/goods/rules/BagExtension.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/TreasureDressUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace game {

using namespace lookups;

namespace {

std::string treasurePicture(const std::string& folder, const std::string& file) {
  return ResPath::TREASURE_RES + folder + "/" + file;
}

bool isTreasureFood(const Ref<Treasure>& treasure) {
  constexpr int MostStars = 3;
  const Ref<TreasureConfig> cfg = rowOf(treasure);
  // Experience treasures are food at any star count, others up to three stars: an ordinary one
  // with four stars is kept, an experience one with four is offered. Worn treasures and those
  // without a row are ruled out.
  return cfg && !isWorn(*treasure) && (cfg->expTreasure || cfg->star <= MostStars);
}

}  // namespace

bool TreasureUtil::canRefineByConfig(const Ref<TreasureConfig>& cfg) {
  return cfg && !cfg->expTreasure &&
         OpenLevelUtil::isOpen(playerLevel(), ConstantType::TREASURE_REFINE_OPEN) &&
         OpenLevelUtil::isOpen(cfg->star, ConstantType::TREASURE_MIN_STAR);
}

bool TreasureUtil::canStrengthByConfig(const Ref<TreasureConfig>& cfg) {
  return cfg && !cfg->expTreasure &&
         OpenLevelUtil::isOpen(playerLevel(), ConstantType::TREASURE_STRENGTH_OPEN);
}

Treasures TreasureUtil::getStrengthTreasureByType(int mainType, int len, double currentId) {
  Treasures food = getListByType(mainType, where(ownedTreasures(), [&](auto& treasure) {
                                   // The default currentId is NAN, which is unequal to every
                                   // number, so without an id this test excludes nothing.
                                   return treasure->id != currentId && isTreasureFood(treasure);
                                 }));
  core::sort(food, sortForStrength);
  // Cutting has to follow the sort, otherwise the kept entries would not be the cheapest. With 8
  // found, len 5 keeps five, and len 10 keeps all 8.
  if (len > 0 && len < std::ssize(food)) food.resize(len);
  return food;
}

Treasures TreasureUtil::getStrengthTreasureByBaseId(int baseId, int len, double currentId) {
  const Ref<TreasureConfig> cfg = row<TreasureConfig>(baseId);
  return cfg ? getStrengthTreasureByType(cfg->mainType, len, currentId) : Treasures{};
}

int TreasureUtil::sortForStrength(const Ref<Treasure>& a, const Ref<Treasure>& b) {
  const Ref<TreasureConfig> cfgA = rowOf(a), cfgB = rowOf(b);
  if (!cfgA || !cfgB) return 0;
  // Negating the quality turns the greater-first order round: -2 is greater than -4, so quality 2
  // is used up before quality 4. Experience treasures come ahead of both.
  return greaterFirst(std::pair(cfgA->expTreasure, -cfgA->quality),
                      std::pair(cfgB->expTreasure, -cfgB->quality));
}

std::vector<Ref<TreasureChipConfig>> TreasureUtil::getTreasureChipList(int treasureId) {
  auto chips =
      where(rows<TreasureChipConfig>(), [&](auto& chip) { return chip->treasureId == treasureId; });
  sortBy(chips, [](auto& chip) { return chip->id; });
  return chips;
}

int TreasureUtil::getTreasureBaseIdByChipId(int chipId) {
  return field(row<TreasureChipConfig>(chipId), &TreasureChipConfig::treasureId);
}

int TreasureUtil::getChipNeedCount(int baseId) {
  return row<TreasureConfig>(baseId) ? std::ssize(getTreasureChipList(baseId)) : 0;
}

int TreasureUtil::getDisChipCount(int baseId) {
  const auto owned = std::ranges::count_if(getTreasureChipList(baseId), [](auto& chip) {
    return TreasureModel::getInstance()->getChipCountByBaseId(chip->id) > 0;
  });
  // Owning several chips of one kind counts once. Of 4 kinds, 3 owned gives 1 and all 4 gives 0,
  // while none gives -1 instead of 4, so callers must test for the negative value first.
  return owned == 0 || !row<TreasureConfig>(baseId) ? -1 : getChipNeedCount(baseId) - owned;
}

int TreasureUtil::sortTreasure(const Ref<Treasure>& a, const Ref<Treasure>& b) {
  if (!a || !b) return 0;
  auto worn = [](auto& treasure) { return !!HeroModel::instance()->getHeroById(treasure->heroId); };
  // Worn means here that HeroModel knows the hero. This is settled before the rows are read, so a
  // worn treasure goes first even if its row is missing. Ties then fall to higher quality, lower
  // main type, higher level and higher id.
  if (const int order = greaterFirst(worn(a), worn(b))) return order;
  const Ref<TreasureConfig> cfgA = rowOf(a), cfgB = rowOf(b);
  if (!cfgA || !cfgB) return 0;
  return greaterFirst(std::tuple(cfgA->quality, -cfgA->mainType, a->level, a->id),
                      std::tuple(cfgB->quality, -cfgB->mainType, b->level, b->id));
}

Treasures TreasureUtil::getListByType(int type, const Treasures& source) {
  return where(source, ofMainType(type));
}

Ref<Treasure> TreasureUtil::getTreasureByIndex(int index, int mainType) {
  const Treasures bag = sorted(where(ownedTreasures(), ofMainType(mainType)), sortTreasure);
  // The index counts within the sorted treasures of this main type, so the same index can mean
  // another treasure after anything is put on or levelled.
  return index >= 0 && index < std::ssize(bag) ? bag[index] : nullptr;
}

int TreasureUtil::getCountByMaintype(int mainType) {
  return std::ranges::count_if(ownedTreasures(), ofMainType(mainType));
}

Ref<Treasure> TreasureUtil::getHeroTreasureByMainType(double heroId, int mainType) {
  return firstWhere(TreasureDressUtil::getHeroTreasuresByHeroId(heroId), ofMainType(mainType));
}

void TreasureUtil::extendTreasureBag(AlertHandler callBack) {
  constexpr int OfferText = 7008;
  BagExtension::offer(PlayerAttributeKeys::TREASURE_BAG_SIZE, ConstantType::PLAYER_TREASURE_MAX,
                      OfferText, std::move(callBack));
}

bool TreasureUtil::popTreasureTip() {
  const Ref<TreasureModel> model = TreasureModel::getInstance();
  return model->treasureTips && !model->treasureHash().isEmpty() &&
         OpenLevelUtil::isOpen(playerLevel(), ConstantType::TREASURE_OPEN);
}

std::string TreasureUtil::getTreasurePathl(const std::string& icon, const std::string& extension) {
  return treasurePicture(icon, "l." + extension);
}

std::string TreasureUtil::getTreasurePaths(const std::string& icon, const std::string& extension) {
  return treasurePicture(icon, "s." + extension);
}

std::string TreasureUtil::getTreasurePathsByBaseId(int baseId, const std::string& extension) {
  const Ref<TreasureConfig> cfg = row<TreasureConfig>(baseId);
  return cfg ? getTreasurePaths(cfg->icon, extension) : "";
}

std::string TreasureUtil::getChipPath(int baseId, const std::string& extension) {
  const Ref<TreasureChipConfig> chip = row<TreasureChipConfig>(baseId);
  if (!chip || !row<TreasureConfig>(chip->treasureId)) return "";
  // The baseId given is a chip's, and the folder is the id of the treasure it belongs to, unlike
  // getTreasurePathsByBaseId, whose folder is the treasure's icon.
  return treasurePicture(std::to_string(chip->treasureId), chip->icon + "." + extension);
}

}  // namespace game
