#pragma once

#include "game/Words.h"

namespace game {

/// A strip of the player's currencies across the top of a screen, which adds it to itself.
class HeaderBar : public Window, public ICareData {
 public:
  void onMade() { refresh(); }
  void updateData(const Topics& typeStack) override;

 protected:
  HeaderBar(const std::string& skinName, double y);

  virtual void refresh() = 0;
  /// Rolls the number in that place to an attribute of the player's.
  void roll(Skin::Path path, int key) const;
  void showPower(Skin::Path path) const;
  double lowerEdge() const { return y() + _height; }

  const Skin _skin;

 private:
  const double _height = _skin.root()->height();
};

/// Level, VIP level, gold and silver.
class SceneInfoComp : public HeaderBar {
 public:
  SceneInfoComp() : HeaderBar("Shop.InfoComp", 33) {}
  /// Where it ends.
  double getHeight() const { return lowerEdge(); }

 private:
  void refresh() override;
};

/// Combat power, gold and silver.
class PlayerAttackInfo : public HeaderBar {
 public:
  PlayerAttackInfo() : HeaderBar("activity.attackView", 36) { bottom = lowerEdge() - 8; }
  static inline double bottom = NAN;  ///< of the last one made

 private:
  void refresh() override;
};

/// Combat power, stamina, gold and silver.
class PlayerAttackNailiInfo : public HeaderBar {
 public:
  PlayerAttackNailiInfo() : HeaderBar("lilian.lilianFightNailiView", 34) { bottom = lowerEdge(); }
  static inline double bottom = NAN;  ///< of the last one made

 private:
  void refresh() override;
};

/// Combat power, energy and gold.
class PlayerAttackEnergyInfo : public HeaderBar {
 public:
  PlayerAttackEnergyInfo() : HeaderBar("PlayerInfo.AtkEngGoldView", 36) {}

 private:
  void refresh() override;
};

}  // namespace game
