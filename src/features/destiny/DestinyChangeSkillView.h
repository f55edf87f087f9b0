#pragma once

#include "game/guide/IGuide.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::destiny {

/// Tells what an anger skill does, and lets the player use it once it is unlocked. The model closes
/// it when the server has agreed.
class DestinyChangeSkillView : public BaseEquipAlertWin, public IGuide {
 public:
  /// Of a `DestinySkillData`.
  explicit DestinyChangeSkillView(const Value& skill);
  void onMade();

  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void change();

  const Ref<DestinySkillData> _data;
};

}  // namespace features::destiny
