#pragma once

#include "game/Words.h"

namespace game {

/// A whole number in picture digits. The skin is a clip with 0 to 9 on its first ten frames.
class NumberComp : public View {
 public:
  static constexpr const char* LEFT = "left";
  static constexpr const char* RIGHT = "right";
  static constexpr const char* CENTER = "center";

  /// It shows nothing until it is given a value.
  explicit NumberComp(std::string className, double width = 150, double height = 30,
                      std::string align = LEFT);

  /// The skins have no minus: less than 0 shows as 0.
  int value() const { return _value; }
  void setValue(int value);
  /// The digits of a text as they stand, as "05".
  void setDigits(std::string_view digits);

  const std::string& align() const { return _align; }
  void setAlign(std::string align);
  /// For the digits that are made from now on.
  void setSkinByName(std::string className) { _className = std::move(className); }

  /// These size the box and scale nothing; `width()` and `height()` tell what is drawn.
  void setWidth(double width) override { _box.width = width; }
  void setHeight(double height) override { _box.height = height; }

  void destroy() override;

  // They count from the next value on
  double offsetX = 0, offsetY = 0;  ///< between digits, and between lines
  bool wordWrap = true;             ///< at the box's width

 private:
  Clip& digitAt(int place);
  void layout();

  std::string _className, _align;
  Rect _box;
  int _value = 0;
  const Ref<Container> _line = make<Container>();
  std::vector<Ref<Clip>> _digits;  // the shown ones, then the spare ones
};

/// On one line in a placeholder, in the middle of its height; asking again gives the same one.
Ref<NumberComp> numberIn(const Skin& skin, Skin::Path path, const std::string& digits,
                         const std::string& align = NumberComp::LEFT, double offsetX = 0);

/// In the digits of a level.
inline Ref<NumberComp> levelIn(const Skin& skin, Skin::Path path) {
  constexpr double Overlap = 3;
  return numberIn(skin, path, "battle.levelNumberItem", NumberComp::LEFT, -Overlap);
}

}  // namespace game
