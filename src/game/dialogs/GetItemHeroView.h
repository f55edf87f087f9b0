#pragma once

#include "data/tables/Configs.h"
#include "game/dialogs/GetItemInterf.h"
#include "game/widgets/cards/HeroCard.h"
#include "records/Goods.h"
#include "ui/players/EAnt.h"
#include "ui/players/ETween.h"

namespace game {

/// A new hero comes down; then the light, the stars and the name appear.
class GetItemHeroView : public GetItemInterf {
 public:
  explicit GetItemHeroView(const std::string& skinName = "getItem.getItemGetHeroView");

  void updateItem(int itemType, int itemId) override;
  int itemType() const override { return _itemType; }
  int itemId() const override { return _itemId; }
  Paths resourcePath() const override;
  void resetView() override;
  void showEffect(Callback<> effectEnd) override;

 protected:
  /// Whose window a tap opens: by default a hero as the table has it.
  virtual Ref<Hero> hero() const;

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
  Skin _skin;
};

}  // namespace game
