#pragma once

#include "game/state/goods/rewards/PropertyChangeData.h"
#include "game/state/goods/rules/Properties.h"

namespace game {

/// Builds the lists of gains and losses that float over the screen. `closeCallFunc` is called when
/// the list has been shown; where nothing changed there is no list, and it is not called.
struct PropertyChangeUtil {
  // Keys that are no attributes
  static constexpr std::string_view RANK = "f001";  ///< in the arena; a gain is a climb
  static constexpr std::string_view JOIN_ATTACK = "f002";

  template <std::size_t Count>
  using Keys = std::array<std::string_view, Count>;
  /// The keys that the floater has pictures for.
  static constexpr Keys<18> SUPPORT_KEY{"101", "102", "103", "104", "106", "107",
                                        "108", "109", "110", "111", "112", "113",
                                        "114", "115", "121", "80",  RANK,  JOIN_ATTACK};
  /// These are shown as percentages of the keys at the same places of the next list.
  static constexpr Keys<4> PERCENT_KEY{"122", "123", "124", "125"};
  static constexpr Keys<4> PERCENT_ORIGINAL_KEY{"101", "102", "103", "104"};
  /// These are always percentages.
  static constexpr Keys<9> MUST_PERCENT_KEY{"106", "107", "108", "109", "110",
                                            "111", "112", "113", "121"};
  static bool isMustPercent(int attribute);

  using Changes = std::vector<PropertyChangeData>;
  using Closed = Callback<>;

  // Each is given the record as it is after the step.
  static void heroPhaseUp(const Ref<Hero>& hero, Closed closeCallFunc = {});
  static void heroStrengthUp(const Ref<Hero>& hero, int oldLevel, Closed closeCallFunc = {});
  static void muhonStrengthChange(const Ref<Muhon>& info, int oldLevel, Closed closeCallFunc = {});

  static void heroElementsUp(int oldAttack, int attack, Closed closeCallFunc = {});
  static void playerAttackChange(int oldAttack, int attack, Closed closeCallFunc = {});
  static void arenaRankChange(int oldRank, int rank, Closed closeCallFunc = {});
  static void destinyActivate(int destinyId, Closed closeCallFunc = {});
  /// The losses float first, then the gains.
  static void heroFateChange(const std::vector<int>& delFateIds, const std::vector<int>& addFateIds,
                             Closed closeCallFunc = {});

  static Changes dictionayToVOArray(const AttributeSum& dic);
  /// `propertyDic` with what `dic` has more than `oldDic`.
  static AttributeSum changePropertyDic(const AttributeSum& oldDic, const AttributeSum& dic,
                                        AttributeSum propertyDic = {});
  static void openPropertyChangeView(Changes data, Closed closeCallFunc = {});
};

}  // namespace game
