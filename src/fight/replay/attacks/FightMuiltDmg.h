#pragma once

#include <set>

#include "game/Words.h"
#include "records/FightReport.h"

namespace fight {

/// Splits the one change of HP that a report tells into the blows of a skill.
class FightMuiltDmg {
 public:
  struct Blow {
    std::int64_t damage;
    Attributes attrChanges;  ///< the hit's own, with the HP that this blow leaves
  };

  /// Reads a `PlaySkillConfig::triggles`.
  explicit FightMuiltDmg(std::string_view triggles);

  const std::set<int>& triggleFrames() const { return _frames; }
  /// A blow for each entry. They add up to the change, unless the weights are no good: then all are
  /// 0.
  std::vector<Blow> muiltDamage(int currentHp, const Attributes& attrChanges) const;

 private:
  std::int64_t share(std::int64_t change, double rate) const;

  std::set<int> _frames;
  std::vector<double> _rates;
  double _totalRate = 0;
};

}  // namespace fight
