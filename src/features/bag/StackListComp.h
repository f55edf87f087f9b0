#pragma once

#include "features/bag/BagRules.h"
#include "game/widgets/frames/BaseEquipListView.h"

namespace features::bag {

/// A tab of the bag. It is sorted when it is filled; after that its rows keep their places, and
/// what comes new stands at the end.
class StackListComp : public BaseEquipListView {
 public:
  void update(const Value& = {}) override;
  void updateSingle(const Value& = {}) override;
  /// Without rows it tells where items can be had.
  void addToStage() override;

 protected:
  using Stacks = ItemModel::Items;

  StackListComp(const Skin& panel, int emptyTextId);

  /// The player's stacks that belong on this tab, in any order.
  virtual Stacks owned() const = 0;
  virtual bool goesBefore(const UserItem& a, const UserItem& b) const = 0;
  /// Whether the last use has changed what that stack's row shows.
  virtual bool isTouched(const UserItem& stack) const;

  // The list follows `_stacks`
  virtual void showAll() = 0;
  virtual void showChanged(int index) = 0;
  virtual void showRemoved(int index) = 0;
  virtual void showAdded(int index) = 0;

  void setTips(const std::string& html) override;
  /// Gives the list the place of the panel's "list".
  void place(const Ref<Node>& list);

  Stacks _stacks;

 private:
  const Skin _panel;
  const int _emptyTextId;
};

}  // namespace features::bag
