#pragma once

#include "game/Words.h"

namespace features::alliance {

/// The head of a building's page: its name and level, its rules, the leader's way to raise it, and
/// what is spent in it.
class AllianceTitleComp : public View, public ICareData {
 public:
  explicit AllianceTitleComp(int kind);
  void updateData(const Topics& typeStack) override;

 private:
  /// With the button that raises it, if the player is the leader.
  void showLevel();
  void showCurrencies();
  void openRules();

  const int _kind;
  Skin _skin{*this, "Alliance.AllianceTitle"};
};

}  // namespace features::alliance
