#include "features/tower/TowerFormationWin.h"

#include "data/RolePathUtil.h"
#include "fight/replay/figures/RoleMold.h"
#include "game/state/Pages.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::tower {
namespace {

Ref<RoleConfig> roleOfMonster(int monsterId) {
  const auto monster = LocalDataMgr::getCfg<MonsterConfig>(monsterId);
  return monster ? LocalDataMgr::getCfg<RoleConfig>(monster->baseId) : nullptr;
}

/// The card of the fights, without its health.
class TowerHeroCard : public fight::RoleMold {
 public:
  TowerHeroCard() {
    setTouchable(true);
    setTouchChildren(true);
    on(PointerEvent::Click, {this, &TowerHeroCard::showHero});
  }

  void show(const RoleConfig& role) {
    constexpr int FullAnger = 4;
    auto unit = make<FightUnit>();
    unit->baseId = role.id;
    unit->wuxing = role.job;
    const Ref<AttributeVO> anger = unit->attrs.emplace_back(make<AttributeVO>());
    anger->key = PlayerAttributeKeys::POWER;
    anger->value = FullAnger;
    init(unit, fight::TroopType::CHLLG, 0, 0);
    _hpBar->setVisible(false);
  }

 private:
  void showHero() {
    auto hero = make<Hero>();
    hero->base = unitVo()->baseId;
    pages::heroInfo.open({hero, pages::HeroInfoMode::OTHER_PLAYER});
  }
};

}  // namespace

TowerFormationWin::TowerFormationWin(Ref<TowerTarget> team)
    : BaseEquipAlertWin("Tower.FormationView"), _team(std::move(team)) {
  _panel.closeButton("close");
  std::vector<std::string> pictures;
  for (int id : _team->heroBaseIds) {
    if (const Ref<RoleConfig> role = roleOfMonster(id)) {
      pictures.push_back(RolePathUtil::rolePlatURL(role->starLevel));
      pictures.push_back(RolePathUtil::roleCard4URL(role->img));
    }
  }
  Managers::loaders().load(pictures, {this, &TowerFormationWin::placeCards});
}

/// From the last one, at the right of the upper row, backwards.
void TowerFormationWin::placeCards() {
  constexpr int InRow = 3, Right = 440, Step = 165, UpperRow = 200, LowerRow = 400;
  const std::vector<int>& ids = _team->heroBaseIds;
  for (int i = 0; i < std::ssize(ids); ++i) {
    const Ref<RoleConfig> role = roleOfMonster(ids[ids.size() - 1 - i]);
    if (!role) continue;
    const auto card = make<TowerHeroCard>();
    card->show(*role);
    card->setPosition(Right - i % InRow * Step, i < InRow ? UpperRow : LowerRow);
    _panel.root()->addChild(card);
  }
}

}  // namespace features::tower
