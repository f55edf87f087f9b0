#pragma once

#include "features/lineup/LineupParts.h"
#include "game/guide/IGuide.h"
#include "game/widgets/frames/BackdropScene.h"
#include "ui/scroll/VRollTile.h"

namespace features::lineup {

/// The heroes who may go into the slot that `BattleModel` names, the best first.
class BattleSelectHeroView : public BackdropScene, public ICareData, public IGuide {
 public:
  BattleSelectHeroView();

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void fill();

  const Ref<VRollTile> _list;
  std::vector<HeroCandidate> _candidates;
};

}  // namespace features::lineup
