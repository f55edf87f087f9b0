#pragma once

#include "game/widgets/goods/Grid.h"

namespace game {

/// A cell that is given a `UserEquip` or a `Treasure`. Other records leave it as it is.
class EquipItemBox : public Grid {
 public:
  void update(const Ref<Counted>& data) override;
  /// Html, in the lower right corner.
  void updateText(const std::string& content) { showCount(content); }
};

/// Also takes items and attributes, owned or as the rows of their tables.
class BagItemBox : public EquipItemBox {
 public:
  void update(const Ref<Counted>& data) override;
};

}  // namespace game
