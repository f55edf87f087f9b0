#pragma once

#include "game/Words.h"
#include "ui/scroll/ScrollContainer.h"

namespace game {

/// A background of any height: a picture file again and again, one below the other.
class VStretchSimpleImg : public ScrollContainer {
 public:
  /// Without a height it shows nothing.
  explicit VStretchSimpleImg(std::string source, double height = NAN);

  /// It takes effect when the picture is there; never, when that cannot be loaded.
  void setHeight(double height) override;
  void destroy() override;

 private:
  void cover();
  void addTile();

  std::string _source;
  double _height;
  bool _isRequested = false;
};

}  // namespace game
