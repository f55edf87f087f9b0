#pragma once

#include "game/state/goods/rules/Properties.h"

namespace game {

/// The rules of war souls. Each raises one attribute, and a hero wears one of an attribute at most.
struct MuhonUtil {
  static constexpr int MUHON_GRID_COUNT = 8;  ///< slots of a hero

  static Ref<Muhon> getHeroMuhonByPosition(double id, int position);
  static int muhonBagMaxCount();

  static int muhonNextLevelExp(const Ref<Muhon>& muhon);
  /// What it gives as food: its whole levels only.
  static int muhonProviderExp(const Ref<Muhon>& muhon);
  /// The level that a gain reaches.
  static int muhonGetExpToLevel(const Ref<Muhon>& muhon, int getExp);

  static std::string muhonImageSourceById(int baseId, const std::string& extension = "img");
  static std::string muhonImageSourceByIcon(const std::string& icon,
                                            const std::string& extension = "img");

  static bool popMuhonTip() { return isFreeHuntMuhon(); }
  /// No hunt is free.
  static bool isFreeHuntMuhon() { return false; }

  /// What the souls give together, on top of `propertyDic`. For ids there is `muhonsByIds`.
  static AttributeSum getMuhonsProperty(const Muhons& muhons, AttributeSum propertyDic = {});
  static AttributeSum getMuhonsChangeProperty(const Muhons& oldMuhons, const Muhons& muhons,
                                              AttributeSum propertyDic = {});
  /// Those that are owned.
  static Muhons muhonsByIds(const std::vector<double>& ids);

  /// The souls that may go into the slot which `BattleModel` names as being changed.
  static Muhons getChangeMuhonList(const Ref<Hero>& hero);
  /// Lets the player choose among them, or tells where to get some.
  static void openChangeMuhon(const Ref<Hero>& hero, int position);
};

}  // namespace game
