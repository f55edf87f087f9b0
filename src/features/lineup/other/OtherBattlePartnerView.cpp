/*
 * Fills a panel with a hero's facts, totals and gear from `UserModel`'s data on the other player.
 * `setInfo` replaces all of it, and since no hero is kept here, it must be called again when the
 * data changes.
 */
#include "features/lineup/other/OtherBattlePartnerView.h"

#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/Touches.h"
#include "game/widgets/goods/Cells.h"

namespace features::lineup {

namespace {

template <class T>
std::vector<T> firstOf(std::vector<T> all, std::size_t count) {
  // The minimum keeps `resize` from padding a short list with blank entries.
  all.resize(std::min(all.size(), count));
  return all;
}

}  // namespace

OtherBattlePartnerView::OtherBattlePartnerView(Skin panel, int type)
    : _panel(std::move(panel)), _type(type) {
  letTouchesThrough(*_panel.part("headMC"));
  // Here `type` is the slot's number and hides the parameter of that name.
  for (int type = 1; type <= std::ssize(GearSet{}); ++type)
    cellIn(_panel.in(numbered("equipItemMC_", type)), "icon")->clickToOpenView();
}

void OtherBattlePartnerView::setInfo(const Ref<Hero>& hero, const Ref<RoleConfig>& role) const {
  const Ref<Hero> mainCard = UserModel::getIns()->getOtherPlayerMainRole();
  // `totalsOf` reads the hero unchecked, so a role may be passed only together with its hero.
  showHeroFacts(_panel, role ? HeroFacts{hero, role, totalsOf(hero), mainCard} : HeroFacts{});
  // For a robot no gear is looked up and the slots are shown empty.
  updateGrid(role && _type != HeroUtil::MONSTER ? hero : nullptr);
}

Properties OtherBattlePartnerView::totalsOf(const Ref<Hero>& hero) const {
  if (!hero->attrs.empty()) return HeroUtil::cardTotalPropertyByHero(hero);
  // The ids are cleared on a clone, since the hero itself belongs to the shared model.
  const Ref<Hero> bare = HeroUtil::heroClone(hero);
  bare->id = bare->index = bare->position = 0;
  return HeroUtil::cardPropertyValues(bare, hero->level, hero->ranks, _type);
}

void OtherBattlePartnerView::updateGrid(const Ref<Hero>& hero) const {
  constexpr int Pieces = 4, TreasureSlots = 2;
  const Ref<UserModel> user = UserModel::getIns();
  const GearSet worn =
      hero ? gearSetOf(firstOf(user->getOtherPlayerEquipById(hero->id), Pieces),
                       firstOf(user->getOtherPlayerTreasureById(hero->id), TreasureSlots))
           : GearSet{};
  for (int type = 1; type <= std::ssize(worn); ++type)
    showSlot(_panel.in(numbered("equipItemMC_", type)), lookOf(worn[type - 1]));
}

}  // namespace features::lineup
