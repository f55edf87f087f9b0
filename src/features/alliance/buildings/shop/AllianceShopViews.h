#pragma once

#include "game/state/Answer.h"
#include "game/state/alliance/AllianceConfigs.h"
#include "game/widgets/lists/Lists.h"

namespace features::alliance {

/// The articles of one tab of the shop, in the page's skin. A tab's `update` stocks and shows it;
/// its `updateSingle` redraws the article that was just bought.
class ShopShelf {
 public:
  void redrawAll() const { _list->updateData(listOf(_articles)); }
  virtual void removeFromStage() { _list->setVisible(false); }

 protected:
  using Articles = std::vector<Ref<AllianceShopConfig>>;

  ShopShelf(Skin panel, Ref<VList> list);
  ~ShopShelf() = default;

  void show(Articles articles);
  void redraw(int articleId) const;

  const Skin _panel;

 private:
  const Ref<VList> _list;
  Articles _articles;
};

/// What the shop's level always has.
class AllianceShopView final : public ShopShelf {
 public:
  explicit AllianceShopView(const Skin& panel);

  void update();
  void updateSingle();
};

/// The snap sale, under the time until the next one.
class AllianceSnapView final : public ShopShelf {
 public:
  AllianceSnapView(const Skin& panel, Callback<> saleOver);

  void update();
  void updateSingle();
  void removeFromStage() override;

 private:
  void updateCountDown();
  void showTime(bool shown) const;

  const Callback<> _saleOver;
  Countdown _renewal;
};

}  // namespace features::alliance
