#pragma once

#include "features/furnace/BoilerSelectComps.h"
#include "game/guide/IGuide.h"
#include "ui/scroll/VRollTile.h"

namespace features::furnace {

/// All goods of a kind that the furnace would take, to be marked.
class BoilerMaterialSubView : public View, public IGuide {
 public:
  explicit BoilerMaterialSubView(int boilerType);

  /// Those of `selectArr` begin marked.
  void update(int operateType, const BoilerList& selectArr);
  BoilerList getSelectArr() const;
  std::size_t MaxNum() const { return _rows.size(); }
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  static constexpr std::size_t REBIRTH_MAX = 1, REFINE_MAX = 6;

  std::size_t most() const { return _boilerType == BoilerType::REBIRTH ? REBIRTH_MAX : REFINE_MAX; }
  void buildTiles();
  void marked(Event& event);
  void showCount();
  void confirm();

  const Skin _skin{*this, "Boiler.MaterialList"};
  const int _boilerType;
  int _operateType = RebirthAndRefineType::CARD;
  std::vector<Ref<Material>> _rows;
  Ref<VRollTile> _tiles;
};

}  // namespace features::furnace
