#pragma once

#include "data/tables/Configs.h"
#include "game/dialogs/GetItemInterf.h"
#include "game/widgets/cards/HeroCard.h"
#include "ui/players/EAnt.h"
#include "ui/players/ETween.h"

namespace game {

/// A new hero comes down; then the light, the stars and the name appear.
class GetItemHeroView : public GetItemInterf {
 public:
  GetItemHeroView();

  void updateItem(int itemType, int itemId) override;
  int itemType() const override { return _itemType; }
  int itemId() const override { return _itemId; }
  Paths resourcePath() const override;
  void resetView() override;
  void showEffect(Callback<> effectEnd) override;

  void destroy() override;

 private:
  void showStars(int count);
  void arrived();
  void openInfo();

  int _itemType = 0, _itemId = 0;
  Ref<RoleConfig> _role;
  Callback<> _effectEnd;
  const Ref<EAnt> _light = make<EAnt>();
  const Ref<HeroCard> _card;
  const Ref<ETween> _entrance = make<ETween>();
  Skin _skin{"getItem.getItemGetHeroView"};
};

}  // namespace game
