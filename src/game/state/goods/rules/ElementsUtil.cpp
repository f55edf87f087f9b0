/*
 * Works out what the formation cards on the three columns of the battle grid give: which heroes
 * match a card's front or back element, what damage that adds and which element the main card's
 * place asks for. `HeroModel` holds the card ids by column and `BattleModel` the heroes by place,
 * both counted from 0 here. The damage sum and the placing of a new card share one test of whether
 * a hero matches. Placing a card ends in a request that carries the cards of all columns.
 */
#include "game/state/goods/rules/ElementsUtil.h"

#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/rules/Lookups.h"

namespace game {

using namespace lookups;

namespace {

/// 0 for none.
int cardIdOfColumn(int column) {
  // The list can be shorter than the number of columns, and `joinAttackProperty` can pass -1, so
  // both ends are checked.
  const std::vector<int>& ids = HeroModel::instance()->elementsIds();
  return column >= 0 && column < std::ssize(ids) ? ids[column] : 0;
}

/// Places are counted from 0.
Ref<Hero> heroAt(int place) {
  return HeroModel::instance()->getHeroById(BattleModel::instance()->heroIdAtPlace(place));
}

Ref<Hero> frontOf(int column) {
  return heroAt(column);
}

// The back row follows the front row in the numbering: column 1 has its front at place 1 and its
// back at place 4.
Ref<Hero> backOf(int column) {
  return heroAt(column + ElementsUtil::ELEMENTS_QUEUE_COUNT);
}

bool isOfElement(const Ref<Hero>& hero, int type) {
  const Ref<RoleConfig> role = rowOf(hero);
  return role && role->job == type;
}

// The card only decides whether the hero counts; the amount comes from the hero's own element
// level.
int damageIfMatching(const Ref<Hero>& hero, int type) {
  if (!isOfElement(hero, type)) return 0;
  return field(row<WuXingLevelConfig>(ElementsUtil::heroElementsLevel(hero)),
               &WuXingLevelConfig::addFinalDamage);
}

}  // namespace

int ElementsUtil::maxElementsLevel() {
  int highest = -1;
  for (const auto& level : rows<WuXingLevelConfig>()) highest = std::max(highest, level->id);
  return highest;
}

// The first entry that is set decides the level, and later ones are not looked at.
int ElementsUtil::heroElementsLevel(const Ref<Hero>& hero) {
  if (!hero) return 0;
  return field(firstWhere(hero->wuXing, [](auto& each) { return each != nullptr; }),
               &WuXingInfo::level);
}

bool ElementsUtil::heroIsMaxElementsLevel(const Ref<Hero>& hero) {
  return !row<WuXingLevelConfig>(heroElementsLevel(hero));
}

std::string ElementsUtil::getElementNameByType(int type) {
  // The names are expected to lie one after another in the order of the types, so the type after
  // `GOLDEN` reads text 1021.
  constexpr int FirstName = 1020, NoElement = 1025;
  const bool known = holds(ElementsType::ELEMENTS_ORDER, type);
  return textOf(known ? FirstName + type - ElementsType::GOLDEN : NoElement);
}

std::vector<int> ElementsUtil::getElementsPropertyByType(int type) {
  using Keys = PlayerAttributeKeys;
  switch (type) {
    case ElementsType::GOLDEN:
      return {Keys::ATTACK};
    case ElementsType::WOOD:
      return {Keys::HP};
    case ElementsType::SOIL:
      return {Keys::PHYSICAL_DEFENSE, Keys::SPELL_DEFENSE};
    case ElementsType::WATER:
      return {Keys::FINAL_REDUCE_DAMAGE};
    case ElementsType::FIRE:
      return {Keys::FINAL_DAMAGE};
    default:
      return {};
  }
}

std::vector<int> ElementsUtil::getElementsIdsByType(int type) {
  std::vector<int> ids;
  for (const Ref<ZhenFaCardConfig>& card : rows<ZhenFaCardConfig>()) {
    if (card->front != type || card->back < 1 || card->back > ElementsType::NOTHING) continue;
    // The list only ever grows, as shrinking it would drop ids already placed. Gaps are filled
    // with 0: cards 12 and 14 with backs 2 and 4 give 0, 12, 0, 14. The length therefore depends
    // on the highest back found.
    if (std::ssize(ids) < card->back) ids.resize(card->back);
    ids[card->back - 1] = card->id;
  }
  return ids;
}

int ElementsUtil::getDefaultOpenType(int index) {
  const int front = field(row<ZhenFaCardConfig>(cardIdOfColumn(index)), &ZhenFaCardConfig::front);
  return holds(ElementsType::ELEMENTS_ORDER, front) ? front : ElementsType::GOLDEN;
}

// Front and back count separately, so a column where only one hero matches still adds that hero's
// damage.
int ElementsUtil::joinAttackDamage() {
  int damage = 0;
  for (int column = 0; column < ELEMENTS_QUEUE_COUNT; ++column) {
    if (const auto card = row<ZhenFaCardConfig>(cardIdOfColumn(column))) {
      damage += damageIfMatching(frontOf(column), card->front);
      damage += damageIfMatching(backOf(column), card->back);
    }
  }
  return damage;
}

int ElementsUtil::joinAttackProperty() {
  // The hero's position counts from 1, unlike the places above. Position 5 gives column (5 - 1) %
  // 3 = 1 and, being above 3, the card's back. Position 0 gives a remainder of -1, for which there
  // is no card.
  const int position = field(HeroModel::instance()->getMainRoleCard(), &Hero::position);
  const auto card = row<ZhenFaCardConfig>(cardIdOfColumn((position - 1) % ELEMENTS_QUEUE_COUNT));
  if (!card) return -1;
  return position > ELEMENTS_QUEUE_COUNT ? card->back : card->front;
}

std::string ElementsUtil::joinAttackPropertyName() {
  return getElementNameByType(joinAttackProperty());
}

// The match is tested on `openZhenfa`, while `selectedElementsIndex` is what gets placed, so both
// have to name the same card. Nothing is sent if that card already lies on the column.
void ElementsUtil::setElementsSelected(int openZhenfa) {
  const Ref<HeroModel> model = HeroModel::instance();
  const int column = model->elementsChangeIndex;
  const auto card = row<ZhenFaCardConfig>(openZhenfa);
  if (!card || !isOfElement(frontOf(column), card->front)) return;
  if (!isOfElement(backOf(column), card->back)) return;
  if (cardIdOfColumn(column) == model->selectedElementsIndex) return;

  // Works on a copy, so the model's own list is not touched here. The resize gives each column an
  // entry, 0 where it had none, before `at` writes to one.
  std::vector<int> ids = model->elementsIds();
  ids.resize(ELEMENTS_QUEUE_COUNT);
  ids.at(column) = model->selectedElementsIndex;
  HeroRequests::setFormationCards(ids);
}

}  // namespace game
