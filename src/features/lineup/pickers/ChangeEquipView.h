#pragma once

#include "features/lineup/LineupParts.h"
#include "game/guide/IGuide.h"
#include "game/state/Pages.h"
#include "game/widgets/frames/BackdropScene.h"
#include "ui/scroll/VRollTile.h"

namespace features::lineup {

/// The equipment or the treasures that fit one slot of a hero, those of other heroes too.
class ChangeEquipView : public BackdropScene, public ICareData, public IGuide {
 public:
  ChangeEquipView();

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

  /// Asks first where it would be taken from another hero.
  void choose(const Gear& gear);

 private:
  void fill();
  /// If nothing in the list is free.
  void tellWhereToGet() const;
  void putOn(const Gear& gear);
  int firstFreeToRefine() const;

  const Ref<VRollTile> _list;
  pages::ChangeEquip _change;
};

}  // namespace features::lineup
