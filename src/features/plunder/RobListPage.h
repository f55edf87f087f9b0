#pragma once

#include "features/plunder/ShieldCountdown.h"
#include "game/guide/IGuide.h"
#include "game/widgets/lists/Lists.h"
#include "records/Arena.h"
#include "ui/buttons/CheckBox.h"

namespace features::plunder {

/// Those who have a chip that the player lacks. It fills the screen, and waits hidden through a
/// fight; after that there may be no scene under it.
class RobListPage : public Window, public ICareData, public IGuide {
 public:
  explicit RobListPage(int baseId);
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void askForTargets() const;
  void showTargets();
  void showStamina();
  void showSkipping();
  void chooseSkipping();
  void leave();

  const int _baseId;
  const Skin _skin{*this, "Rob.ListPanel"};
  const Ref<CheckBox> _skip =
      _skin.button<CheckBox>("bottom.check", {this, &RobListPage::chooseSkipping});
  const Ref<VList> _list;
  ShieldCountdown _shield{_skin};
  std::vector<Ref<RobTarget>> _targets;
};

}  // namespace features::plunder
