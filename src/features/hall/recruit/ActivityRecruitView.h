#pragma once

#include "features/hall/HallPage.h"
#include "game/widgets/lists/HSingleList.h"
#include "game/widgets/lists/ListRow.h"

namespace features::hall {

/// A limited recruiting: its featured heroes, the two draws and the ranking by score.
class ActivityRecruitView : public ActivityPage {
 public:
  /// Asks for the ranking at once.
  explicit ActivityRecruitView(Ref<ActivityDetail> detail);
  void updateData(const Topics& typeStack) override;

 private:
  void build() override;
  void updateInfo();
  void updateIntegrals();
  void showScore();
  void showFreeTime(double left);
  void showEnded();
  void showHero(int index);
  void turn(int by);
  void draw(int type);
  void showRules();

  std::vector<int> _featured;
  Ref<HSingleList> _carousel;
  Countdown _freeCountdown;
};

/// A featured hero, by its base id.
class ActivityRecruitPartnerRender : public ListRow<int> {
 public:
  ActivityRecruitPartnerRender() : ListRow("dailyAct.recruitPartnerItem") {}

 private:
  void build() override;
  void show(const int& baseId) override;
  void openInfo();
};

class ActivityRecruitRankRender : public ListRow<Ref<PlayerActivityRankVO>> {
 public:
  ActivityRecruitRankRender() : ListRow("dailyAct.recruitRankItem") {}

 private:
  void show(const Ref<PlayerActivityRankVO>& vo) override;
};

}  // namespace features::hall
