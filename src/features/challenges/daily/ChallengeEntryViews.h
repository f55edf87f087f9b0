#pragma once

#include "game/state/activities/ActivityConfigs.h"
#include "game/widgets/lists/ListRow.h"

namespace features::challenges {

/// What the windows before a daily challenge share. They send nothing: the trials hub gives them
/// the callback that enters, and closes them.
class ChallengeEntryView : public Window {
 protected:
  /// `openFlag` is 0 while entering is free.
  ChallengeEntryView(const std::string& skinName, int activityId, int openFlag);
  /// Shows the costs now, and again whenever the free time ends or begins.
  void followCosts();
  virtual void showCosts() const = 0;
  /// In the parts "goldMC" and "freeTxt" with that suffix.
  void showCost(const std::string& suffix, bool offered) const;
  /// The difficulties that are won.
  int modesWon() const;

  const Skin _skin;

 private:
  void freeTimeTurned();

  const int _activityId;
  bool _isFree;
  Countdown _freeTime;
};

/// Before silver and wakan: what each tier of damage earns.
class ActivityDamageRewardView : public ChallengeEntryView {
 public:
  ActivityDamageRewardView(int activityId, Callback<> enterFunction, int activityType);

 private:
  void showCosts() const override { showCost("", true); }
};

struct DamageTier {
  int index = 0;
  Ref<DamageRewardConfig> config;
};

class ActivityDamageRewardRender : public ListRow<DamageTier> {
 public:
  ActivityDamageRewardRender() : ListRow("acitvity.activityRewardItem") {}

 private:
  void show(const DamageTier& tier) override;
};

/// Before treasure and horse: the three difficulties, each open once the one before is won.
class ActivityPatternView : public ChallengeEntryView {
 public:
  static constexpr int PATTERN_COUNT = 3;

  ActivityPatternView(int activityId, const Callback<int>& enterFunction, int activityType);

 private:
  void showCosts() const override;
};

}  // namespace features::challenges
