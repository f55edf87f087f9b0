#pragma once

#include "game/state/goods/Owned.h"

namespace game {

/// The commands about heroes and the lineup, with what their answers find again.
struct HeroRequests {
  struct Feed {
    Ids foodIds;
  };
  struct TrainElement {
    double heroId = 0;
  };
  struct Combine {
    double chipId = 0;
  };
  struct Recruit {
    int kind = 0;
  };
  struct ChangePosition {
    Ids heroIds;
    std::vector<int> elementsIds;
  };
  struct ChangeFightHero {
    double heroId = 0;
    int slot = 0;
  };
  struct OpenCard {
    int cardId = 0;
  };
  struct SetCards {
    std::vector<int> cardIds;
  };

  static void feed(double heroId, const Ids& foodIds);
  static void strengthenWithSpirit(double heroId, int levels);
  static void rankUp(double heroId);
  /// The essences are attributes, each with how much of it to spend.
  static void trainElement(double heroId, const std::vector<Ref<AttributeVO>>& essences);
  static void combine(double chipId);
  static void recruit(int kind, int count, bool withItem);

  /// Six heroes by place, 0 for none. The formation cards follow if they differ from those placed.
  static void changePosition(const Ids& heroIds, const std::vector<int>& elementsIds);
  /// The slot is counted from 1.
  static void changeFightHero(double heroId, int slot);
  static void openFormationCard(int cardId, bool withGold);
  /// One for each column.
  static void setFormationCards(const std::vector<int>& cardIds);
};

}  // namespace game
