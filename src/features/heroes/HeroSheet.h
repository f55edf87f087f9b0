#pragma once

#include "game/state/Pages.h"
#include "game/state/goods/rules/Properties.h"

namespace features::heroes {

/// All that the info window says of a hero, and what it offers. Texts are html.
class HeroSheet {
 public:
  struct Actions {
    bool change = false, strengthen = false, rankUp = false, elements = false;
    bool operator==(const Actions&) const = default;
  };

  explicit HeroSheet(pages::HeroInfo info);

  /// A blank row where the table has none.
  const RoleConfig& role() const { return *_role; }
  std::string name() const;
  /// Vitality, strength or wakan by its attribute key; the main card's with its destiny.
  int trait(int key) const;
  Properties properties() const;
  Actions actions() const;

  // Empty without the skill's row
  std::string skill() const { return skillLine(_role->skillName, _role->skillId); }
  std::string angerSkill() const { return skillLine(_role->angerName, _role->angerId); }
  std::string fates() const;
  std::string talents() const;

 private:
  bool isOwned() const;
  bool isOwnView() const;
  bool isMainCard() const;
  static std::string skillLine(const std::string& name, int skillId);

  const pages::HeroInfo _info;
  const Ref<Hero> _hero;
  Ref<RoleConfig> _role;
};

}  // namespace features::heroes
