#pragma once

#include "data/RolePathUtil.h"
#include "game/Words.h"
#include "ui/pictures/Img.h"

namespace fight {

/// Shows a picture that is loaded already, and keeps it in the cache meanwhile.
class HeldImg : public Img {
 public:
  HeldImg();
  void clear();
  void destroy() override { clear(); }
  void setImgData(const Ref<ImgData>&) override {}  ///< it takes its own

 protected:
  void hold(const std::string& path);

 private:
  std::string _path;  // while it has a reference
};

/// The hero on a card.
class Card final : public HeldImg {
 public:
  void update(int img) { hold(RolePathUtil::roleCard4URL(img)); }
};

/// The ground of a card, in the colour of its quality.
class Plate final : public HeldImg {
 public:
  static constexpr int shadeX = 6, shadeY = 6;     ///< the picture's margin for its shadow
  static constexpr int flootX = 84, flootY = 180;  ///< where the hero's feet are

  void update(int quality) { hold(RolePathUtil::rolePlatURL(quality)); }
  double realWidth() const { return width() - shadeX; }
  double realHeight() const { return height() - shadeY; }
};

/// One line of bold text with an outline, as wide as it needs.
class NameBox final : public EmfontTF {
 public:
  explicit NameBox(double size = 26);
  /// In the colour of the quality.
  void update(const std::string& name, int quality);

 private:
  std::optional<int> _quality;
};

}  // namespace fight
