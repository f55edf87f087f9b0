/*
 * Shows a team of monsters as fight cards. The constructor looks up the hero behind each monster
 * and loads the card pictures; placeCards() then builds and places all the cards in one go.
 */
#include "fight/replay/figures/TeamCards.h"

#include "data/RolePathUtil.h"
#include "fight/replay/figures/RoleMold.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace fight {
namespace {

// Goes through two tables, from the monster to the hero that its baseId names. Null if either row
// is missing, which both callers take as an empty place.
Ref<RoleConfig> roleOfTeamMonster(int monsterId) {
  const auto monster = LocalDataMgr::getCfg<MonsterConfig>(monsterId);
  return monster ? LocalDataMgr::getCfg<RoleConfig>(monster->baseId) : nullptr;
}

class TeamCard : public RoleMold {
 public:
  // Builds a bare unit with just the hero, the element and a full anger of 4, as there is no
  // report to take one from.
  void show(const RoleConfig& role) {
    constexpr int FullAnger = 4;
    auto unit = make<FightUnit>();
    unit->baseId = role.id;
    unit->wuxing = role.job;
    const Ref<AttributeVO> anger = unit->attrs.emplace_back(make<AttributeVO>());
    anger->key = PlayerAttributeKeys::POWER;
    anger->value = FullAnger;
    init(unit, TroopType::CHLLG, 0, 0);
    _hpBar->setVisible(false);
  }
};

}  // namespace

TeamCards::TeamCards(std::vector<int> monsterIds, Callback<int> tapped)
    : _monsterIds(std::move(monsterIds)), _tapped(std::move(tapped)) {
  std::vector<std::string> pictures;
  for (int id : _monsterIds) {
    if (const Ref<RoleConfig> role = roleOfTeamMonster(id)) {
      pictures.push_back(RolePathUtil::rolePlatURL(role->starLevel));
      pictures.push_back(RolePathUtil::roleCard4URL(role->img));
    }
  }
  Managers::loaders().load(pictures, {this, &TeamCards::placeCards});
}

/// From the last one, at the right of the upper row, backwards.
void TeamCards::placeCards() {
  constexpr int InRow = 3, Right = 440, Step = 165, UpperRow = 200, LowerRow = 400;
  for (int i = 0; i < std::ssize(_monsterIds); ++i) {
    const Ref<RoleConfig> role = roleOfTeamMonster(_monsterIds[_monsterIds.size() - 1 - i]);
    // The index still counts here, so a missing hero leaves a gap and moves no other card.
    if (!role) continue;
    const auto card = make<TeamCard>();
    card->show(*role);
    // With six ids, i = 0 is the last id at (440, 200), i = 2 is at (110, 200), and i = 3 starts
    // the lower row at (440, 400).
    card->setPosition(Right - i % InRow * Step, i < InRow ? UpperRow : LowerRow);
    // Without a callback the card takes no touches, so the empty one is not called.
    card->setTouchable(bool(_tapped));
    card->setTouchChildren(bool(_tapped));
    card->on(PointerEvent::Click, [tapped = _tapped, id = role->id] { tapped(id); });
    addChild(card);
  }
}

}  // namespace fight
