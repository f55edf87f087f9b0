#pragma once

#include "game/widgets/frames/BaseEquipListView.h"
#include "records/Goods.h"

namespace features::equipment {

/// A bag's tab of tiles in two columns. An empty one offers where to get its goods.
class GearTab : public BaseEquipListView {
 public:
  void addToStage() override;
  /// Writes the bag's count line.
  virtual void updateBagSize() const = 0;

 protected:
  /// `category` is of `QuickGuideType`; `emptyText` shows where that has no entry.
  GearTab(const Skin& bag, const ClassInfo& tile, int category, int emptyText);
  void fill(const Ref<List>& records);
  /// Likewise for goods that came or went before the player's eyes: no offer then.
  void refill(const Ref<List>& records);

 private:
  bool isShown() const { return _roll->parent() != nullptr; }
  void list(const Ref<List>& records);
  void offerIfEmpty();
  void tellIfEmpty();

  const Ref<Node> _emptyMark;
  const int _category, _emptyText;
};

class EquipListView : public GearTab {
 public:
  explicit EquipListView(const Skin& bag);
  void update(const Value& = {}) override;
  void updateBagSize() const override;
};

class EquipChipListView : public GearTab {
 public:
  explicit EquipChipListView(const Skin& bag);
  void update(const Value& = {}) override;
  /// After a compound the stacks keep their places; any other change lists them anew.
  void updateSingle(const Value& = {}) override;
  void updateBagSize() const override { setBagSize(""); }

 private:
  void collect();
  int sort(const Ref<Counted>& a, const Ref<Counted>& b) const override;

  std::vector<Ref<EquipChip>> _source;
};

/// The mounts or the magic items.
class BaseTreasureTabView : public GearTab {
 public:
  BaseTreasureTabView(const Skin& bag, int mainType);
  void update(const Value& = {}) override;
  void updateBagSize() const override;
  /// For the guide: the first tile with at least that star, in view. The list stands still for
  /// good.
  Ref<Node> getItem(int star) const;

 private:
  const int _mainType;
  std::vector<Ref<Treasure>> _source;
};

}  // namespace features::equipment
