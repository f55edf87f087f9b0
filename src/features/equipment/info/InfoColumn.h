#pragma once

#include "game/Words.h"

namespace features::equipment {

/// A piece of an `InfoColumn` that is as high as its skin.
class InfoBlock : public View {
 public:
  double height() const override { return _height; }

 protected:
  explicit InfoBlock(const std::string& skinName);

  const Skin _skin;

 private:
  const double _height;
};

/// The scrolled page of an info window: blocks from top to bottom, each as high as what it shows.
class InfoColumn : public View {
 public:
  double height() const override { return _bottom; }

  void add(const Ref<Node>& block, double gapBelow = 0);
  /// A block of its skin's height.
  Skin add(const std::string& skinName);
  /// A heading and html of any length.
  void addText(const std::string& skinName, const std::string& html);

 private:
  double _bottom = 0;
};

/// Shows those of the parts that are offered, spread over the screen's width, and hides the others.
void spread(const Skin& skin, const std::vector<std::pair<Skin::Path, bool>>& offers);
/// The same for a window's bottom bar, where `doneBtn` stands if nothing is offered.
void fillBottomBar(const Skin& skin, std::vector<std::pair<Skin::Path, bool>> offers);

}  // namespace features::equipment
