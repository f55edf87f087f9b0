#pragma once

#include "features/estate/servants/UnderTownRevoltComp.h"
#include "features/estate/servants/UnderTownServantComp.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::estate {

/// The servant town: the player's master above, the player's own servants below.
class UnderTownPage : public BackdropScene, public ICareData {
 public:
  UnderTownPage();
  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  const Ref<UnderTownRevoltComp> _master = _skin.widget<UnderTownRevoltComp>("master");
  const Ref<UnderTownServantComp> _servants = _skin.widget<UnderTownServantComp>("servants");
};

}  // namespace features::estate
