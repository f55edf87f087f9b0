#pragma once

#include "game/Words.h"
#include "game/state/goods/GoodsConfigs.h"
#include "records/Goods.h"

namespace features::souls {

/// A soul with its row, as the screens tell of it. A row that the table lacks is one of zeros.
struct SoulLook {
  explicit SoulLook(Ref<Muhon> soul);

  std::string htmlName() const;
  std::string attributeName() const;
  /// So much of its attribute, as a percentage where the attribute is one.
  std::string amountText(double amount) const;
  std::string attributeText() const {
    return amountText(row->attrValue + row->addAttrValue * soul->level);
  }
  int nextExp() const;
  int shownExp() const { return isAtTop() ? nextExp() : soul->exp; }
  bool isAtTop() const { return soul->level >= row->maxLevel; }
  bool canGrow() const { return !isAtTop() && !row->expMuhon; }
  /// Html; empty when nobody bears it.
  std::string wearerName() const;

  /// "icon" and "nameTxt".
  void showIn(const Skin& skin) const;
  /// All that the rows of the two lists share.
  void showInRow(const Skin& skin) const;
  /// All that the info window and the scene that strengthens share.
  void showInPanel(const Skin& skin) const;

  const Ref<Muhon> soul;
  const Ref<MuhonConfig> row;
};

}  // namespace features::souls
