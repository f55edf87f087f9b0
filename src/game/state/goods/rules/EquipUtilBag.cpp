/*
 * Answers the bag's questions about equipment: sort order, counts, hints, chip costs, texts and
 * picture paths. What is owned comes from the models, while quality, main type and chips come from
 * the equipment rows. The last two methods act on display nodes instead. setEquipStar leaves a
 * hidden record in the strip on its first call and starts from it on later ones, so a strip can be
 * set again and again without drifting.
 */
#include "data/types/ResPath.h"
#include "game/state/goods/rules/BagExtension.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "ui/utilities/LayoutUtil.h"

namespace game {

using namespace lookups;

namespace {

/// As the main types are numbered, but armour before helmets.
int placeOfMainType(int mainType) {
  if (mainType == EquipType::MAIN_ARMOR) return EquipType::MAIN_ARMET;
  return mainType == EquipType::MAIN_ARMET ? EquipType::MAIN_ARMOR : mainType;
}

bool isMainType(int type) {
  return type >= EquipType::MAIN_WEAPON && type <= EquipType::MAIN_TREASURE;
}

bool isEquipOpen() {
  return OpenLevelUtil::isOpen(playerLevel(), ConstantType::EQUIP_OPEN);
}

std::string equipPicture(const std::string& icon, const std::string& file) {
  return icon.empty() ? "" : ResPath::EQUIP_RES + icon + "/" + file;
}

/// A strip of stars as its skin made it. It stays in the strip, unseen, for as long as that lives.
struct FirstStars : Container {
  // The first call has to come before anything moves or hides a star, because it records the strip
  // as it finds it. The children are read before the record joins them, so it does not list itself
  // as a star. Stars added to the strip later are not in it.
  static const FirstStars& of(Container& strip) {
    if (const auto* kept = strip.child<FirstStars>(Name)) return *kept;
    const auto first = make<FirstStars>();
    first->stripWidth = strip.bounds().width;
    for (const Ref<Node>& star : strip.children()) first->stars.emplace_back(star, star->x());
    first->setName(Name);
    first->setVisible(false);
    strip.addChild(first);
    return *first;
  }

  static constexpr const char* Name = "firstStars";
  double stripWidth = 0;
  std::vector<std::pair<Ref<Node>, double>> stars;  // with their x
};

}  // namespace

// Compares the keys from left to right: worn pieces, higher quality, place of the main type,
// equipment level, base id. The place is negated because a lower one goes first while the other
// keys put the greater first. If either side is null the two count as equal.
int EquipUtil::sortEquip(const Ref<UserEquip>& valueA, const Ref<UserEquip>& valueB) {
  if (!valueA || !valueB) return 0;
  auto keys = [](const Ref<UserEquip>& equip) {
    const Ref<EquipConfig> cfg = rowOf(equip);
    return std::tuple(isWorn(*equip), field(cfg, &EquipConfig::quality),
                      -placeOfMainType(field(cfg, &EquipConfig::mainType)), equip->equipLevel,
                      equip->baseId);
  };
  return greaterFirst(keys(valueA), keys(valueB));
}

int EquipUtil::getCountByMainType(int mainType) {
  return std::ranges::count_if(ownedEquips(), ofMainType(mainType));
}

// Gives the piece itself, not its id.
Ref<UserEquip> EquipUtil::getHeroEquipIdByMainType(double heroId, int mainType) {
  return firstWhere(EquipDressUtil::getHeroEquipsByHeroId(heroId), ofMainType(mainType));
}

void EquipUtil::extendEquipBag(AlertHandler callBack) {
  constexpr int OfferText = 10019;
  BagExtension::offer(PlayerAttributeKeys::EQUIP_BAG_SIZE, ConstantType::PLAYER_EQUIP_MAX,
                      OfferText, std::move(callBack));
}

bool EquipUtil::popEquipTips() {
  const Ref<EquipModel> model = EquipModel::getInstance();
  return model->equipTip && !model->equipHash().isEmpty() && isEquipOpen();
}

bool EquipUtil::popEquipChipTip() {
  const Ref<EquipModel> model = EquipModel::getInstance();
  return model->equipChipTips && !model->equipChipHash().isEmpty() && isEquipOpen();
}

// The chip's base id also finds the equipment row that states the price, and holding exactly that
// number is enough.
bool EquipUtil::canCompound(int chipBaseId) {
  return EquipModel::getInstance()->getChipCountByBaseId(chipBaseId) >=
         getCompoundNeedCount(chipBaseId);
}

int EquipUtil::getCompoundNeedCount(int baseId) {
  return field(row<EquipConfig>(baseId), &EquipConfig::chips);
}

std::string EquipUtil::getequipDescByMainType(int mainType) {
  constexpr int WeaponText = 10013;
  // The texts follow the numbering of the main types: MAIN_WEAPON has 10013, the next type 10014.
  return isMainType(mainType) ? textOf(WeaponText + mainType - EquipType::MAIN_WEAPON) : "";
}

std::string EquipUtil::getEquipPathl(const std::string& icon, const std::string& extension) {
  return equipPicture(icon, "l." + extension);
}

std::string EquipUtil::getEquipPaths(const std::string& icon, const std::string& extension) {
  return equipPicture(icon, "s." + extension);
}

std::string EquipUtil::getEquipPathsByBaseId(int baseId, const std::string& extension) {
  const Ref<EquipConfig> cfg = row<EquipConfig>(baseId);
  return cfg ? getEquipPaths(cfg->icon, extension) : "";
}

void EquipUtil::getMovieTypeByMainType(const Ref<Clip>& movie, int type) {
  // Indexed by the distance from MAIN_WEAPON, so the weapon shows frame 6 and the next type frame
  // 1. A new main type needs an entry here, since isMainType checks only the type's range and not
  // the array's size.
  constexpr std::array Frames{6, 1, 3, 2, 5, 4};
  if (movie && isMainType(type)) movie->gotoAndStop(Frames[type - EquipType::MAIN_WEAPON]);
}

void EquipUtil::setEquipStar(const Ref<Container>& star, int starLevel, bool layout) {
  constexpr double Gap = 5;
  if (!star) return;
  const FirstStars& first = FirstStars::of(*star);
  int count = 0;
  // With five stars and a level of 3 the first three show and count ends at 5. Putting x back
  // undoes the centring of an earlier call.
  for (const auto& [each, x] : first.stars) {
    each->setVisible(++count <= starLevel);
    each->setX(x);
  }
  // Only a strip with hidden stars is centred; a full one keeps the places of its skin.
  if (layout && count > starLevel)
    LayoutUtil::layoutCenter(star->children(), first.stripWidth, Gap);
}

}  // namespace game
