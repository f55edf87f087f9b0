#pragma once

#include "data/types/ConstantType.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/goods/rewards/RewardData.h"

namespace features::campaign {

/// One of the three star boxes of a chapter.
struct StarBox {
  static constexpr int COUNT = 3;
  static constexpr int EXTRA_REWARD = 4;  ///< the flag that follows those of the boxes

  /// Nothing where the chapter has no such box.
  static std::optional<StarBox> of(int dungeonId, int number);
  /// The first that the chapter's stars reach and that is not taken.
  static std::optional<StarBox> firstDue(const DungeonInfo& chapter);

  bool isReached(const DungeonInfo& chapter) const { return chapter.starLevel >= stars; }
  bool isTaken(const DungeonInfo& chapter) const;
  /// As its window is given it.
  std::string text() const { return std::to_string(stars) + "_" + std::to_string(number); }

  int number = 0;  ///< from 1; also its flag in `rewardStatus`
  int stars = 0;
  int dropId = 0;
};

/// The hero who waits in one of a chapter's boxes.
struct FeaturedHero {
  static std::optional<FeaturedHero> of(int dungeonId);
  /// Until the chapter has a star, or a box of it was looked at.
  static bool isNews(const DungeonInfo& chapter);

  int img = 0;
  int box = 0;  ///< 0 when no box holds the hero's drop
  int textId = 0;
  Point place, speechPlace;
};

struct CampaignRules {
  static constexpr int MAX_SWEEPS = 10;
  static constexpr int SWEEP_ENERGY = 5;  ///< asked for each try, whatever the stage costs

  static Ref<DungeonInfo> chapter(int dungeonId);
  static bool isPassed(int dungeonId) { return chapter(dungeonId + 1) != nullptr; }

  static int sweepTries(const PointInfo& stage);
  /// With no attacks left, those that a purchase would bring.
  static int shownSweepTries(const PointInfo& stage);
  /// To be asked before the fights' rewards are stored.
  static double expGainedBy(const std::vector<Ref<RewardsVO>>& fights);

  static std::vector<RewardVO> goodsOf(const std::string& goodsText);
  static std::vector<RewardVO> dropsOf(int dropId);
  /// Each kind of goods once.
  static std::vector<RewardVO> distinctDropsOf(int dropId);
  /// Those of the first win, until the stage has a star.
  static int eliteDropId(const EliteDungeonConfig& stage);

  /// "Pass this chapter first"; empty for one that the table lacks.
  static std::string passFirstText(int dungeonId);
  /// "7/30", as html: green while stars are missing.
  static std::string starCountText(int stars, int total);
};

}  // namespace features::campaign
