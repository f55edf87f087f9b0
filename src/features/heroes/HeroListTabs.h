#pragma once

#include "game/state/goods/heroes/HeroModel.h"
#include "game/widgets/inputs/FunctionButton.h"
#include "ui/scroll/VRollTile.h"

namespace features::heroes {

/// A tab of the hero list: two columns of cells in the scene's skin.
class HeroListTab : public View {
 public:
  /// Fills the tab, or asks for its list if that has not come since the login.
  void onMade();

  /// The list stays where it is scrolled to.
  virtual void fill(const Topics& changes = {}) = 0;
  virtual bool isChangedBy(const Topics& topics) const = 0;
  virtual std::string countText() const = 0;

 protected:
  HeroListTab(const Skin& panel, const ClassInfo& cell, int listCmd);
  void show(const Ids& ids);

  const Ref<HeroModel> _model = HeroModel::instance();

 private:
  const Ref<Node> _emptyHint;
  const Ref<VRollTile> _tile;
  const int _listCmd;
};

class PartnerView : public HeroListTab {
 public:
  explicit PartnerView(const Skin& panel);

  void fill(const Topics&) override { show(_model->listHeros()); }
  bool isChangedBy(const Topics& topics) const override;
  std::string countText() const override;
  /// The new heroes have been seen.
  void destroy() override;
};

class WuhunView : public HeroListTab {
 public:
  explicit WuhunView(const Skin& panel);

  /// Once it has no chips it tells where to get heroes, but not over one that the last chips made.
  void fill(const Topics& changes) override;
  bool isChangedBy(const Topics& topics) const override;
  std::string countText() const override;

 private:
  bool _isEmpty = false;
};

/// The tab of the chips, with a red dot while some make a hero.
class HeroChipBtn : public FunctionButton {
 public:
  void check() override;
};

}  // namespace features::heroes
