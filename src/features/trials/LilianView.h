#pragma once

#include "features/trials/LilianListRender.h"
#include "game/guide/IGuide.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::trials {

/// The hub's keys in the new player's guide.
struct LilianStep : GuideStep {
  static constexpr const char *LILIAN_VIEW = "V8", *VIEW_BTN = "V8_1";
};

/// The trials hub, from which the player reaches every fight beside the campaign.
class LilianView : public BackdropScene, public ICareData, public IGuide {
 public:
  LilianView();

  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& slotName) override;

 private:
  void build();

  std::vector<Ref<LilianListRender>> _slots;
};

}  // namespace features::trials
