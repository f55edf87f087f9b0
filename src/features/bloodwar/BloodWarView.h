#pragma once

#include "features/bloodwar/BloodWarDownView.h"
#include "features/bloodwar/BloodWarLvButton.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::bloodwar {

/// The six stages of the current layer, over the bar with its three chests.
class BloodWarView : public BackdropScene, public ICareData {
 public:
  BloodWarView();

  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value&) override { update(); }
  void updateData(const Topics& typeStack) override;

 private:
  void buildStage(int stage);
  void update();

  const BloodWarDownView _chests{_skin.in("downComp")};
  std::vector<Ref<BloodWarLvButton>> _stages;
};

}  // namespace features::bloodwar
