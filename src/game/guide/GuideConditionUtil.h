#pragma once

#include <span>

#include "data/tables/Configs.h"
#include "game/Words.h"
#include "records/Goods.h"

namespace game {

/// The conditions under which a step of the guide shows.
class GuideConditionUtil {
 public:
  /// The kinds of `GuideConfig::condition`.
  enum : int {
    ALWAYS = 0,
    DUNGEON_POINT = 1,
    ITEM = 2,
    HERO_NUM = 3,
    HERO_POS = 4,
    LV_GIFT = 5,
    HERO_IN_FORMATION = 6,
    ELEMENTS = 7,
    EQUIP_LV = 8,
    DESTINY = 9,
    DESTINY_SKILL = 10,
    ELITE_LEVEL = 11,
    HERO_RANK = 12,
    ATTRIBUTE = 13,
    EQUIP = 14,
    TREARSURE_CHIP = 15,
    TREARSURE = 16,
    TREARSURE_LV = 17,
    EQUIP_REFINEATTRS = 18,
    TREARSURE_REFINEATTRS = 19,
    HERO_EXP_CARD = 20,
    HERO_BAG = 21,
    LV_UP = 100,
    CONVERSTATION_BORDER = 101,
  };

  static GuideConditionUtil& getIns();

  /// Checks a step's own condition. That changes nothing, but for a talk: it opens, and never
  /// holds.
  bool holds(const GuideConfig& step) const;

  /// Whether that kind holds for a step; 0 is the current one. `run` completes a level-up. Given
  /// the heroes of the grid's places, `HERO_POS` moves the guide on once the asked move is made.
  bool hanlderCondition(int condition, bool run = true, std::span<const Ref<Hero>> formation = {},
                        int stepID = 0) const;
  /// Makes the step current that begins the sequence of the player's level, if there is one.
  static void setGuideStepByLv();

 private:
  /// Leads to where the sequence of a level-up step goes on.
  static void handlerView(const GuideConfig& levelUp);
};

}  // namespace game
