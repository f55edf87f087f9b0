#pragma once

#include "game/state/goods/rules/Properties.h"

namespace game {

/// The five elements. Each column of the battle grid holds a formation card that names an element
/// for its front and its back; heroes who match add to the damage of the joint attack.
struct ElementsUtil {
  static constexpr int ELEMENTS_QUEUE_COUNT = 3;  ///< columns
  /// The player's essences, in the order of the elements.
  static constexpr std::array ELEMENTS_PROPERTYS{21, 22, 23, 24, 25};

  /// -1 without a table.
  static int maxElementsLevel();
  static int heroElementsLevel(const Ref<Hero>& hero);
  static bool heroIsMaxElementsLevel(const Ref<Hero>& hero);

  static std::string getElementNameByType(int type);
  /// The attributes that training in the element raises.
  static std::vector<int> getElementsPropertyByType(int type);
  /// The cards with that front, placed by their back element from 1 on; 0 where there is none.
  static std::vector<int> getElementsIdsByType(int type);
  /// The front element at which the card chooser of that column opens.
  static int getDefaultOpenType(int index);

  static int joinAttackDamage();
  /// The element that the main card's place asks for; -1 without a card there.
  static int joinAttackProperty();
  static std::string joinAttackPropertyName();

  /// Places a card that was just opened on the column being edited, if both its heroes match.
  static void setElementsSelected(int openZhenfa);
};

}  // namespace game
