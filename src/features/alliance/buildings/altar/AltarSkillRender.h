#pragma once

#include "game/state/alliance/AllianceConfigs.h"
#include "game/widgets/lists/ListRow.h"

namespace features::alliance {

/// A skill of the altar, with the price of its next level.
class AltarSkillRender : public ListRow<Ref<AllianceTechConfig>> {
 protected:
  using ListRow::ListRow;

  struct Standing {
    int level, limit;
    std::string price;  ///< html
    bool isAtLimit() const { return level >= limit; }
  };
  void showSkill(const AllianceTechConfig& skill, const Standing& standing);
};

/// The leader raises its limit for everybody, from the fund.
class AltarStudyRender : public AltarSkillRender {
 public:
  AltarStudyRender() : AltarSkillRender("Alliance.AllianceStudyComp") {}

 private:
  void build() override;
  void show(const Ref<AllianceTechConfig>& skill) override;
  void study();
};

/// A member raises it with contribution.
class AltarLearnRender : public AltarSkillRender {
 public:
  AltarLearnRender() : AltarSkillRender("Alliance.AllianceLearnComp") {}

 private:
  void build() override;
  void show(const Ref<AllianceTechConfig>& skill) override;
  void learn();
};

}  // namespace features::alliance
