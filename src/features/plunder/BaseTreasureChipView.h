#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/widgets/lists/Lists.h"

namespace features::plunder {

/// One tab of the plunder's scene: a strip of icons and a page for each treasure, which follow each
/// other. A treasure is named by any of its chips; one that is not listed stands for the first.
class BaseTreasureChipView : public View {
 public:
  explicit BaseTreasureChipView(int type);
  int type() const { return _type; }  ///< of `Chiptype`

  /// Lists the treasures anew.
  void update(int chipId);
  void setSelected(int chipId);
  void iconTouched(const Ref<TreasureConfig>& treasure);
  /// Shows the treasure that the server has just made.
  void compoundHand();

  // For the guide; the list that it points into then holds still
  Ref<Node> getItemByBaseid(int treasureId);
  /// A chip's cell, by "treasure_place".
  Ref<Node> getItemByIndex(const std::string& index);
  Ref<Node> getCompoundBtn() const { return _skin.button("compoundBtn"); }

 private:
  int indexOfTreasure(int treasureId) const;
  int indexOfChip(int chipId) const;
  void turned(int page);
  void choose(int index);
  void showWhetherComplete();
  void compound();
  void updateSingle();

  const int _type;
  const Skin _skin{*this, "Rob.ChipView"};
  const Ref<HList> _icons;
  const Ref<HSingleList> _pages;
  std::vector<Ref<TreasureConfig>> _source;
  Ref<TreasureConfig> _currentCfg;
};

}  // namespace features::plunder
