#pragma once

#include "features/lineup/LineupParts.h"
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
  Properties totalsOf(const Ref<Hero>& hero) const;
  void showGear(const Ref<Hero>& hero);

  const pages::OtherPlayer _player;
  const Skin _info = _panel.in("infoMC");
  Ref<HList> _heads;
  Ref<HSingleList> _cards;
  int _shown = 0;
};

}  // namespace features::lineup
