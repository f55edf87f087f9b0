#pragma once

#include "features/bag/StackListComp.h"

namespace features::bag {

/// The bag's tab of items: tiles, two in a row.
class ItemListComp : public StackListComp {
 public:
  explicit ItemListComp(const Skin& panel);

  /// For the guide: brings the first stack of that item into view.
  Ref<Node> revealUseButton(int baseId);

 private:
  Stacks owned() const override;
  bool goesBefore(const UserItem& a, const UserItem& b) const override {
    return a.baseID > b.baseID;
  }
  void showAll() override;
  void showChanged(int index) override { _roll->updateItem(index, _stacks[index]); }
  void showRemoved(int) override { showAll(); }
  void showAdded(int) override { showAll(); }
};

}  // namespace features::bag
