#pragma once

#include "features/campaign/map/LevelBaseMap.h"
#include "game/state/rules/MenuParts.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/inputs/FunctionButton.h"

namespace features::campaign {

/// The tab of the elite map. Its dot asks for the day's first attacks.
class LevelEliteBtn : public FunctionButton {
 public:
  LevelEliteBtn() : FunctionButton(ConstantType::ELITE_OPEN_LEVEL) {}
  void check() override;
};

/// What the scenes of both world maps share: the map, the header bar over it and a skin with tabs.
class WorldMapScene : public Scene {
 public:
  std::vector<int> getMenuProxy(const Value&) override {
    return {MenuParts::MENU, MenuParts::POST};
  }
  std::vector<std::string> getPreloads(const Value&) override;

 protected:
  WorldMapScene(std::string mapName, const std::string& skinName);
  /// Puts it under all else, in place of the last one.
  void showMap(const Ref<LevelBaseMap>& map);

  const Skin _skin;

 private:
  const std::string _mapName;
  std::vector<std::string> _slices;
  const Ref<PlayerAttackEnergyInfo> _header = make<PlayerAttackEnergyInfo>();
  Ref<LevelBaseMap> _map;
};

/// The world map of the chapters.
class LevelView2 : public WorldMapScene, public IGuide {
 public:
  LevelView2();
  void refresh(const Value&) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;
};

/// The world map of the elite stages.
class LevelEliteView2 : public WorldMapScene, public ICareData {
 public:
  LevelEliteView2();
  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;

 private:
  void showStars();
};

}  // namespace features::campaign
