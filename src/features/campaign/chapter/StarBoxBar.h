#pragma once

#include "features/campaign/CampaignRules.h"
#include "ui/players/EAnt.h"

namespace features::campaign {

/// A chapter's stars as a bar with its star boxes on it, and the hero who waits in one of them.
class StarBoxBar : public Counted {
 public:
  StarBoxBar(Skin skin, const Callback<int>& boxTapped);

  void showStars(const DungeonInfo& chapter);
  /// Places the boxes along the bar, too.
  void showProgress(const DungeonInfo& chapter);
  void showBoxes(const DungeonInfo& chapter);
  /// Gives the box of a featured hero, if the chapter has one.
  Ref<Node> showFeatured(const DungeonInfo& chapter);

  /// Counted from 1; nothing for other numbers.
  Ref<Node> box(int number) const;

 private:
  enum Look : int { LOCKED = 1, REACHED = 3, TAKEN = 4 };

  static std::string nameOf(int number) { return "box" + std::to_string(number); }
  void showGlow(int number, bool glows);

  const Skin _skin;
  std::array<double, StarBox::COUNT> _skinPlaces{};
  std::array<Ref<EAnt>, StarBox::COUNT> _glows;
};

}  // namespace features::campaign
