#pragma once

#include "features/lineup/LineupParts.h"
#include "game/guide/IGuide.h"
#include "ui/scroll/VRollTile.h"

namespace features::lineup {

/// The heroes who may go into the slot that `BattleModel` names, the best first.
class BattleSelectHeroView : public Scene, public IGuide {
 public:
  BattleSelectHeroView();

  std::vector<int> getMenuProxy(const Value&) override;
  std::vector<std::string> getPreloads(const Value&) override { return {PLAIN_BACKGROUND}; }
  void refresh(const Value& sceneData) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  const Skin _skin{*this, "battle.selectHeroView"};
  const Ref<VRollTile> _list;
};

}  // namespace features::lineup
