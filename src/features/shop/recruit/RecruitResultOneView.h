#pragma once

#include "game/dialogs/GetItemHeroView.h"
#include "records/Goods.h"

namespace features::shop {

/// The single hero of a draw comes down before the gate.
class RecruitResultOneView : public GetItemHeroView {
 public:
  RecruitResultOneView(Ref<Hero> hero, Callback<> ended)
      : GetItemHeroView("recruit.onePreview"), _hero(std::move(hero)), _ended(std::move(ended)) {}

  void playRoleAnt() {
    resetView();
    updateItem(ItemType::CARD, _hero->base);
    showEffect(_ended);
  }

 private:
  Ref<Hero> hero() const override { return _hero; }

  const Ref<Hero> _hero;
  const Callback<> _ended;
};

}  // namespace features::shop
