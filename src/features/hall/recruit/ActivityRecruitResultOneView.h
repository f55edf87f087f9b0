#pragma once

#include "game/Words.h"
#include "records/Goods.h"
#include "ui/players/EAnt.h"
#include "ui/players/ETween.h"

namespace features::hall {

/// The drawn hero: its card comes in, then light, name and stars appear.
class ActivityRecruitResultOneView : public View {
 public:
  explicit ActivityRecruitResultOneView(Callback<> entered);
  /// From the beginning, whatever was shown before.
  void playRoleAnt(Ref<Hero> hero);

 private:
  void showTrimmings(bool shown);
  void arrived();
  void openInfo();

  const Callback<> _entered;
  const Skin _skin{*this, "dailyAct.recruitResultOneView"};
  const Ref<EAnt> _light = _skin.widget<EAnt>("light");
  const Ref<ETween> _entrance = make<ETween>();
  Ref<Hero> _hero;
};

}  // namespace features::hall
