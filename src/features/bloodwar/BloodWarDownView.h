#pragma once

#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace features::bloodwar {

/// The bar of the stages beaten, with the three chests that they earn.
class BloodWarDownView {
 public:
  explicit BloodWarDownView(Skin skin);

  void update() const;

 private:
  void buildChest(int chest);
  void showChest(int chest) const;

  const Skin _skin;
  std::vector<Ref<EAnt>> _glows;
};

}  // namespace features::bloodwar
