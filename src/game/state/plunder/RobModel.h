#pragma once

#include "game/Words.h"
#include "records/Arena.h"

namespace game {

struct TreasureConfig;

struct RobType {
  enum : int { PLAYER, ROBOT };
};

/// The tabs of the plunder's scene.
struct Chiptype {
  enum : int { MOUNT, FABAO };
};

/// How likely a target is to yield the chip.
struct RateType {
  enum : int {
    VERY_LOW_RATE = 1,
    LOW_RATE,
    LOWER_RATE,
    ORDINARY_RATE,
    SUPERIOR_RATE,
    HIGH_RATE,
    SKY_HIGH_RATE,
  };
};

/// Who can be robbed of the wanted chip, and the player's peace shield. No topic tells that the
/// shield has run out.
class RobModel : public Model {
 public:
  static Ref<RobModel> instance();
  RobModel();
  ~RobModel() override;

  const HashMap<double, Ref<RobTarget>>& robTargetList() const { return _targets; }
  /// An empty list raises no topic.
  void updateRobTarget(const std::vector<Ref<RobTarget>>& targets);
  static constexpr int NO_CHIP = -1;
  int currentRobChipId = NO_CHIP;  ///< what the targets are for

  double avoidTime() const { return _avoidTime; }  ///< the shield's end
  void updateAvoidTime(double time);
  bool isInAvoid() const;

  int skipFightLV() const;
  bool maySkipFight() const;
  bool getSkipFight() const { return _skipFight; }
  /// Tells what it is now: below the VIP level it stays off.
  bool setSkipFight(bool value);

  Ref<TreasureConfig> updateConfig;  ///< just compounded, until its icon has been redrawn
  void updateRobCombine() { updateData({UpdateType::UPDATE_ROB_COMBINE_PLAY_COMPLETE}); }

  // What the scene shows when it is visited again
  int selectedIndex = Chiptype::MOUNT;
  int selectedChipBaseId = 0;  ///< 0 for the first treasure

  // The draw after a won fight against a player, kept for the window after its replay
  bool isReplay = false;
  int drawRewardIndex = 0;  ///< the position of the card that was touched

  void destroy() override { _targets.clear(); }

 private:
  HashMap<double, Ref<RobTarget>> _targets;
  double _avoidTime = NAN;
  bool _skipFight = false;
};

}  // namespace game
