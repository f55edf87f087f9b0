#pragma once

#include "features/heroes/HeroSheet.h"

namespace features::heroes {

/// The long text of the info window: skills, fates, talents and story, each as one picture.
class HeroSections : public View {
 public:
  explicit HeroSections(const HeroSheet& sheet);

 private:
  void addSkills(const HeroSheet& sheet);
  void addText(int titleId, const std::string& html);
  void addBlock(int titleId, const Skin& block, double height);

  double _bottom = 0;
};

}  // namespace features::heroes
