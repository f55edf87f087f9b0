#pragma once

#include "game/Words.h"

namespace game {

/// What the reveal window shows of one kind of goods.
class GetItemInterf : public View {
 public:
  virtual void updateItem(int itemType, int itemId) = 0;
  virtual int itemType() const = 0;
  virtual int itemId() const = 0;
  /// The files that must be loaded before the goods can be shown.
  virtual Paths resourcePath() const = 0;
  /// Hides everything and stops the effects.
  virtual void resetView() = 0;
  /// The goods make their entrance.
  virtual void showEffect(Callback<> effectEnd) = 0;
};

}  // namespace game
