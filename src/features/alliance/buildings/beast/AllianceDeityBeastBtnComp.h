/*
 * Declares the view that joins the beast's two actions with their prices and counts. The buttons
 * are kept as members so that each update can change their badge and state without looking them up
 * again.
 */
#pragma once

#include "features/alliance/buildings/beast/NumButton.h"
#include "game/state/alliance/AllianceConfigs.h"
#include "game/state/alliance/AllianceModel.h"

namespace features::alliance {

/// The beast's bonus, and the buttons that feed it and take it for a stroll.
class AllianceDeityBeastBtnComp : public View, public ICareData {
 public:
  void updateData(const Topics& typeStack) override;

 private:
  void showOffers(const AllianceBossRewardConfig& garden);
  void showCounts(const AllianceBossRewardConfig& garden, const DeityBeastVO& beast);
  void feed();
  void stroll();
  static std::string gainsText(int contribution, int fund);

  // Must stay above the two buttons: members are initialized in the order of their declaration,
  // and both buttons are taken from this skin.
  Skin _skin{*this, "Alliance.DeityBeastBtn"};
  const Ref<NumButton> _feedBtn =
      _skin.button<NumButton>("feedBtn", {this, &AllianceDeityBeastBtnComp::feed});
  const Ref<NumButton> _strollBtn =
      _skin.button<NumButton>("strollBtn", {this, &AllianceDeityBeastBtnComp::stroll});
};

}  // namespace features::alliance
