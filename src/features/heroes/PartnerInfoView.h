#pragma once

#include "features/heroes/HeroSheet.h"
#include "features/heroes/HeroWindow.h"
#include "game/guide/IGuide.h"

namespace features::heroes {

/// A hero in full, as it was when the window opened: one of the player's with the ways to raise it,
/// or any other to look at.
class PartnerInfoView : public HeroWindow, public IGuide {
 public:
  explicit PartnerInfoView(const pages::HeroInfo& info);

  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void build() override;
  void showValues();
  void offerActions();
  void showSections();

  void change();
  void strengthen();
  void rankUp();
  void trainElement();

  const HeroSheet _sheet;
  const int _playerType;
};

}  // namespace features::heroes
