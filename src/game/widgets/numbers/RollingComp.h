#pragma once

#include "game/widgets/numbers/NumberRoll.h"
#include "game/widgets/numbers/RollingResourceManager.h"

namespace game {

/// Shows a reel: one glyph, or the halves of two. Its number cuts off what overhangs.
class RollingComp : public Container {
 public:
  RollingComp();
  void show(const Reel& reel, RollingResourceManager& glyphs, double itemHeight);

 private:
  const Ref<Picture> _lower = make<Picture>(nullptr, true), _upper = make<Picture>(nullptr, true);
};

}  // namespace game
