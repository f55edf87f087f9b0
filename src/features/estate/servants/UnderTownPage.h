#pragma once

#include "features/estate/servants/UnderTownRevoltComp.h"
#include "features/estate/servants/UnderTownServantComp.h"
#include "game/widgets/frames/HeaderBars.h"

namespace features::estate {

/// The servant town: the player's master above, the player's own servants below.
class UnderTownPage : public Scene, public ICareData {
 public:
  UnderTownPage();
  std::vector<int> getMenuProxy(const Value&) override;
  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  const Skin _skin{*this, "Dongfu.UndertownPanel"};
  const Ref<HeaderBar> _header = make<PlayerAttackInfo>();
  const Ref<UnderTownRevoltComp> _master = _skin.widget<UnderTownRevoltComp>("master");
  const Ref<UnderTownServantComp> _servants = _skin.widget<UnderTownServantComp>("servants");
};

}  // namespace features::estate
