#pragma once

#include "features/lineup/other/OtherBattlePartnerView.h"
#include "game/state/Pages.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/lists/HSingleList.h"

namespace features::lineup {

/// The lineup of another player, which the server tells, or of a robot, which its row does.
class OtherPlayerBattleView : public BaseEquipAlertWin, public ICareData {
 public:
  explicit OtherPlayerBattleView(pages::OtherPlayer player);

  void updateData(const Topics& typeStack) override;

  // For its rows. Positions are counted from 0
  /// The row of the hero there, as it is shown; none for an empty position.
  Ref<RoleConfig> roleAt(int position) const;
  void openHeroAt(int position) const;

 private:
  bool isRobot() const;
  void takeRobot() const;
  void showTitle(const std::string& alliance);
  void showLineup();
  int headCount() const;
  void showPosition(int position, bool tween);
  void cardSettled(int position);

  const pages::OtherPlayer _player;
  const OtherBattlePartnerView _hero{_panel.in("infoMC"), _player.type};
  Ref<HList> _heads;
  Ref<HSingleList> _cards;
  int _shown = 0;
};

}  // namespace features::lineup
